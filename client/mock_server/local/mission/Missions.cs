using MockServer.Logic;
using Kelm.Core.Utils;

namespace MockServer.Local;

/// <summary>A mission of any kind, and how far the player is.</summary>
sealed record Mission(uint Id, MissionType Type, IMissionMaster Master, DateTime StartAt, DateTime EndAt)
{
    public static IEnumerable<Mission> Normal => MissionMaster.Table.All.Select(static m => new Mission(m.MissionId, m.MissionType, m, m.StartAt, m.EndAt));

    public MissionData Data => new()
    {
        MissionMasterId = Id,
        MissionType = Type,
        Progress = Progress,
        MissionStatus = Status,
        StartAt = TimeUtility.ToUnixTime(StartAt),
        EndAt = TimeUtility.ToUnixTime(Period == Period.None || EndAt < Counts.EndOf(Period) ? EndAt : Counts.EndOf(Period)),
    };

    public MissionStatus Status =>
        Counts.Get(CountKind.ReceivedMission, Key, Period) != 0 ? MissionStatus.ClearReceived
        : Progress >= Master.GetCondition().ClearCount ? MissionStatus.ClearNotReceived : MissionStatus.Playing;

    uint Progress => Math.Min(Counts.Get(CountKind.Mission, Key, Period), Master.GetCondition().ClearCount);
    ulong Key => Counts.Key((uint)Type, Id);

    Period Period => Type switch
    {
        MissionType.DailyMission or MissionType.MissionPassDailyMission => Period.Day,
        MissionType.WeeklyMission or MissionType.MissionPassWeeklyMission => Period.Week,
        _ => Period.None,
    };

    public void Receive() => Counts.Set(CountKind.ReceivedMission, Key, 1);

    /// <summary>Null when the deed changes nothing here.</summary>
    public MissionUpdateData? Note(Deed deed)
    {
        var isMeant = Master.GetCondition() switch
        {
            MissionConditionMaster goal => deed.Meets(goal),
            MissionPassConditionMaster goal => deed.Meets(goal),
            _ => false,
        };
        if (!isMeant || Status != MissionStatus.Playing) return null;
        var before = Progress;
        Counts.Set(CountKind.Mission, Key, deed.IsRecord ? Math.Max(before, deed.Number) : before.Plus(deed.Number));
        return Progress == before ? null : new() { MissionMasterId = Id, MissionType = Type, AddProgress = Progress - before, MissionStatus = Status };
    }
}

static class Missions
{
    static readonly List<MissionUpdateData> s_updates = [];

    /// <summary>Lets every running mission count it. The next answer tells the player.</summary>
    public static void Note(Deed deed)
    {
        foreach (var mission in (Mission[])[.. Mission.Normal, .. PanelMissions.Running, .. SeasonPass.Current?.Missions ?? []])
            if (mission.Note(deed) is { } update) s_updates.Add(update);
    }

    public static MissionUpdateData[] TakeUpdates()
    {
        MissionUpdateData[] updates = [.. s_updates];
        Forget();
        return updates;
    }

    public static void Forget() => s_updates.Clear();
}
