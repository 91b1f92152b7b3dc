using MockServer.Logic;
using Kelm.Core.Utils;

namespace MockServer.Local;

/// <summary>A mission of any kind, and how far the player is.</summary>
sealed record Mission(uint Id, MissionType Type, IMissionMaster Master, DateTime StartAt, DateTime EndAt)
{
    public static IEnumerable<Mission> Normal => MissionMaster.Table.All.Where(IsOffered).Select(Of);
    public static IEnumerable<Mission> Ended => MissionMaster.Table.AllWithEnded.Where(static master => master.EndAt < TimeUtility.Now).Select(Of);

    public MissionData Data => new()
    {
        MissionMasterId = Id,
        MissionType = Type,
        Progress = Progress,
        MissionStatus = Status,
        StartAt = Terms.ToUnixTime(StartAt),
        EndAt = Terms.ToUnixTime(Period == Period.None || EndAt < Counts.EndOf(Period) ? EndAt : Counts.EndOf(Period)),
    };

    public MissionStatus Status =>
        Counts.Get(CountKind.ReceivedMission, Key, Period) != 0 ? MissionStatus.ClearReceived
        : Progress >= Master.GetCondition().ClearCount ? MissionStatus.ClearNotReceived : MissionStatus.Playing;

    /// <summary>A level that was reached before the mission began counts too.</summary>
    uint Progress => Math.Min(Math.Max(Noted, Levels.Reached(Master.GetCondition())), Master.GetCondition().ClearCount);

    /// <summary>How far the player knows to be.</summary>
    uint Noted => Math.Min(Counts.Get(CountKind.Mission, Key, Period), Master.GetCondition().ClearCount);

    /// <summary>Those of an event are done in its stages.</summary>
    static bool IsOffered(MissionMaster master) => master.EventId == 0 || EventMaster.GetOrDefault(master.EventId) != null;

    static Mission Of(MissionMaster master) => new(master.MissionId, master.MissionType, master, master.StartAt, master.EndAt);

    ulong Key => Counts.Key((uint)Type, Id);

    Period Period => Type switch
    {
        MissionType.DailyMission or MissionType.MissionPassDailyMission => Period.Day,
        MissionType.WeeklyMission or MissionType.MissionPassWeeklyMission => Period.Week,
        _ => Period.None,
    };

    /// <summary>Refused when there is nothing to receive: the player's screen takes success for a reward.</summary>
    public void Receive()
    {
        if (Status != MissionStatus.ClearNotReceived) throw Refusal.Because(Refusal.NoLongerReceivable);
        Counts.Set(CountKind.ReceivedMission, Key, 1, Period);
    }

    /// <summary>Null when the deed changes nothing here.</summary>
    public MissionUpdateData? Note(Deed deed)
    {
        var isMeant = Master.GetCondition() switch
        {
            MissionConditionMaster goal => deed.Meets(goal),
            MissionPassConditionMaster goal => deed.Meets(goal),
            _ => false,
        };
        if (!isMeant) return null;
        var before = Noted;
        if (before >= Master.GetCondition().ClearCount || Status == MissionStatus.ClearReceived) return null;
        Counts.Set(CountKind.Mission, Key, deed.IsRecord ? Math.Max(Progress, deed.Number) : before.Plus(deed.Number), Period);
        return Noted == before ? null : Report(Noted - before);
    }

    public MissionUpdateData Report(uint addProgress = 0) => new()
    {
        MissionMasterId = Id, MissionType = Type, AddProgress = addProgress,
        MissionStatus = EndAt < TimeUtility.Now || IsForNothing ? MissionStatus.Timeout : Status,
    };

    /// <summary>At the last rank of the pass nobody needs more points.</summary>
    bool IsForNothing => Master is MissionPassMissionMaster && SeasonPass.Current is { IsAtLastRank: true };
}

static class Missions
{
    static readonly List<MissionUpdateData> s_updates = [];

    static Mission[] Running => [.. Mission.Normal, .. PanelMissions.Running, .. SeasonPass.Current?.Missions ?? []];

    /// <summary>Lets every running mission count it. The next answer tells the player.</summary>
    public static void Note(Deed deed)
    {
        foreach (var mission in Running)
            if (mission.Note(deed) is { } update) s_updates.Add(update);
    }

    /// <summary>The player receives all of these missions or, when one of them is over by now, none.</summary>
    public static Mission[] Receive(IEnumerable<Mission> offered, IEnumerable<uint> ids)
    {
        var missions = offered.ToDictionary(static mission => mission.Id);
        Mission[] received = [.. ids.Select(id => missions.GetValueOrDefault(id) ?? throw Refusal.Because(Refusal.NoLongerReceivable))];
        foreach (var mission in received) mission.Receive();
        return received;
    }

    /// <summary>
    /// Tells in the next answer how all missions stand, also those that haven't changed: a game that has just started knows of
    /// none, and one that was left open still counts those of yesterday.
    /// </summary>
    public static void ReportAll()
    {
        var told = s_updates.Select(static update => (update.MissionType, update.MissionMasterId)).ToHashSet();
        s_updates.AddRange(Mission.Ended.Concat(Running)
            .Where(mission => !told.Contains((mission.Type, mission.Id))).Select(static mission => mission.Report()));
    }

    public static MissionUpdateData[] TakeUpdates()
    {
        MissionUpdateData[] updates = [.. s_updates];
        Forget();
        return updates;
    }

    public static void Forget() => s_updates.Clear();
}
