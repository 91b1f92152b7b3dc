/*
 * Tracks how far the player is with normal, panel and season pass missions. Whoever carries out an
 * action describes it as a Deed and hands it to Missions.Note, which offers it to the missions;
 * those whose condition it meets raise their stored count. Progress and status aren't kept in a
 * Mission but read from Counts each time, so a Mission can be made anew whenever it is needed.
 * Changes gather in a static list until TakeUpdates empties it for an answer.
 */
using Kelm.Core.Utils;

namespace MockServer.Local;

/// <summary>Something the player did that missions may count. What it is about is named as far as it matters.</summary>
readonly record struct Deed(MissionConditionType Type, uint Number = 1)
{
    public QuestStageId? Stage { get; init; }
    public uint EnemyId { get; init; }
    public uint KingId { get; init; }
    public uint SkillId { get; init; }
    public uint ItemId { get; init; }
    public uint CardId { get; init; }
    public uint GachaGroupId { get; init; }

    /// <summary>The best time counts, not all times together.</summary>
    public bool IsRecord => Type is MissionConditionType.MaxDamage or MissionConditionType.KingClosenessLevel or MissionConditionType.PlayerLevel
        or MissionConditionType.KingLevel or MissionConditionType.EquipmentLevel or MissionConditionType.Tension;

    /// <summary>
    /// The type must match, and so must everything the goal names; what it leaves at None or 0 is
    /// open to any deed.
    /// </summary>
    public bool Meets(MissionConditionMaster goal) => goal.MissionConditionType == Type
        && (goal.QuestStageType == QuestStageType.None || goal.QuestStageType == Stage?.Type) && IsMeant(goal.QuestStageId, Stage?.Id)
        && IsMeant(goal.EnemyId, EnemyId) && IsMeant(goal.KingId, KingId) && IsMeant(goal.SkillId, SkillId) && IsMeant(goal.ItemId, ItemId)
        && IsMeant(goal.CardId, CardId) && IsMeant(goal.GachaGroupId, GachaGroupId);

    /// <summary>The season pass has numbers of its own for the same deeds.</summary>
    public bool Meets(MissionPassConditionMaster goal) => goal.MissionPassConditionType.ToString() == Type.ToString()
        && (goal.QuestStageType == QuestStageType.None || goal.QuestStageType == Stage?.Type) && IsMeant(goal.QuestStageId, Stage?.Id)
        && IsMeant(goal.EnemyId, EnemyId) && IsMeant(goal.KingId, KingId) && IsMeant(goal.SkillId, SkillId) && IsMeant(goal.ItemId, ItemId);

    /// <summary>
    /// A goal of 0 takes anything. A goal of 7 needs exactly 7, so a deed that names nothing, with
    /// 0 or null, doesn't meet it.
    /// </summary>
    static bool IsMeant(uint wanted, uint? done) => wanted == 0 || wanted == done;
}

/// <summary>A mission of any kind, and how far the player is.</summary>
sealed record Mission(uint Id, MissionType Type, IMissionMaster Master, DateTime StartAt, DateTime EndAt)
{
    public static IEnumerable<Mission> Normal => MissionMaster.Table.All.Select(static m => new Mission(m.MissionId, m.MissionType, m, m.StartAt, m.EndAt));

    /// <summary>
    /// EndAt is the earlier of the mission's own end and the end of its present day or week, so a
    /// daily mission that runs for a month shows the coming midnight.
    /// </summary>
    public MissionData Data => new()
    {
        MissionMasterId = Id,
        MissionType = Type,
        Progress = Progress,
        MissionStatus = Status,
        StartAt = TimeUtility.ToUnixTime(StartAt),
        EndAt = TimeUtility.ToUnixTime(Period == Period.None || EndAt < Counts.EndOf(Period) ? EndAt : Counts.EndOf(Period)),
    };

    /// <summary>
    /// Receipt is looked at first, because the progress stays full after it. Both counts are read
    /// for the mission's period, so a daily mission is open again the next day without anything
    /// being reset.
    /// </summary>
    public MissionStatus Status =>
        Counts.Get(CountKind.ReceivedMission, Key, Period) != 0 ? MissionStatus.ClearReceived
        : Progress >= Master.GetCondition().ClearCount ? MissionStatus.ClearNotReceived : MissionStatus.Playing;

    /// <summary>
    /// Capped, since the stored count may go beyond the goal.
    /// </summary>
    uint Progress => Math.Min(Counts.Get(CountKind.Mission, Key, Period), Master.GetCondition().ClearCount);
    /// <summary>
    /// The type fills the upper 32 bits, so that equal ids of different types don't share a count:
    /// type 2 with id 5 gives 8589934597.
    /// </summary>
    ulong Key => Counts.Key((uint)Type, Id);

    Period Period => Type switch
    {
        MissionType.DailyMission or MissionType.MissionPassDailyMission => Period.Day,
        MissionType.WeeklyMission or MissionType.MissionPassWeeklyMission => Period.Week,
        _ => Period.None,
    };

    /// <summary>
    /// Only marks the mission as received; paying the reward and checking the status beforehand are
    /// up to the caller.
    /// </summary>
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
        // A record replaces a lower one, while other deeds add up. With a goal of 10 and a
        // progress of 8, a deed of 5 stores 13 but reports 2, as Progress stops at 10; a record of
        // 5 leaves 8 and reports nothing.
        Counts.Set(CountKind.Mission, Key, deed.IsRecord ? Math.Max(before, deed.Number) : before + deed.Number);
        return Progress == before ? null : new() { MissionMasterId = Id, MissionType = Type, AddProgress = Progress - before, MissionStatus = Status };
    }
}

static class Missions
{
    static readonly List<MissionUpdateData> s_updates = [];

    /// <summary>Lets every running mission count it. The next answer tells the player.</summary>
    public static void Note(Deed deed)
    {
        // The array is filled before the first mission counts, so the choice of missions is
        // settled before any count changes. Without a current season pass its part is empty.
        foreach (var mission in (Mission[])[.. Mission.Normal, .. PanelMissions.Running, .. SeasonPass.Current?.Missions ?? []])
            if (mission.Note(deed) is { } update) s_updates.Add(update);
    }

    public static MissionUpdateData[] TakeUpdates()
    {
        // Copied before the list is cleared, so each update is handed out once.
        MissionUpdateData[] updates = [.. s_updates];
        Forget();
        return updates;
    }

    public static void Forget() => s_updates.Clear();
}

/// <summary>Sheets of missions, one after another. Only the sheet that the player is at counts.</summary>
static class PanelMissions
{
    public static IEnumerable<Mission> Running => Groups.SelectMany(static group => SheetOf(group.GroupId));

    /// <summary>The groups that still have something to receive.</summary>
    public static IEnumerable<PanelMissionGroupMaster> Groups =>
        PanelMissionGroupMaster.Table.All.Where(static group => SheetOf(group.GroupId).Any(static mission => mission.Status != MissionStatus.ClearReceived));

    /// <summary>The first sheet that isn't finished, else the last one.</summary>
    public static Mission[] SheetOf(uint groupId)
    {
        // Stays empty for a group without panels, which Groups then leaves out.
        Mission[] sheet = [];
        foreach (var panel in PanelMissionPanelMaster.Table.FindByGroupId(groupId))
        {
            sheet = [.. PanelMissionMaster.Table.FindByPanelId(panel.PanelId).OrderBy(static mission => mission.Order)
                .Select(static m => new Mission(m.MissionId, MissionType.PanelMission, m, m.Panel.Group.StartAt, m.Panel.Group.EndAt))];
            // A mission that is cleared but not received still holds the player at its sheet. If
            // the first of three sheets is all received and the second has one reward left, the
            // second is returned. The order is the one in which the table gives the panels.
            if (sheet.Any(static mission => mission.Status != MissionStatus.ClearReceived)) break;
        }
        return sheet;
    }
}
