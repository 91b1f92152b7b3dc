/*
 * Steps a difficulty round the ring of normal, hard and extra, and names it for display.
 * GetPrevious and GetNext undo each other. StrongBossEventBossView labels its arrows with them,
 * while TryChangeDifficulty steps by list index, so both orders must agree.
 */
namespace Kelm.Scene.StrongBossEvent;

/// <summary>The three difficulties, in a ring.</summary>
public static class StrongBossDifficulty
{
    /// <summary>
    /// Normal wraps back to extra. Any value outside the three throws.
    /// </summary>
    public static EventQuestGroupType GetPrevious(this EventQuestGroupType type) => type switch
    {
        EventQuestGroupType.QuestNormal => EventQuestGroupType.QuestExtra,
        EventQuestGroupType.QuestHard => EventQuestGroupType.QuestNormal,
        EventQuestGroupType.QuestExtra => EventQuestGroupType.QuestHard,
        _ => throw new NotImplementedException($"{type}"),
    };

    public static EventQuestGroupType GetNext(this EventQuestGroupType type) => type switch
    {
        EventQuestGroupType.QuestNormal => EventQuestGroupType.QuestHard,
        EventQuestGroupType.QuestHard => EventQuestGroupType.QuestExtra,
        EventQuestGroupType.QuestExtra => EventQuestGroupType.QuestNormal,
        _ => throw new NotImplementedException($"{type}"),
    };

    /// <summary>
    /// Other values give an empty text here instead of an exception.
    /// </summary>
    public static string ToViewName(this EventQuestGroupType type) => type switch
    {
        EventQuestGroupType.QuestNormal => StrongBossEventStrings.GroupTypeNormal,
        EventQuestGroupType.QuestHard => StrongBossEventStrings.GroupTypeHard,
        EventQuestGroupType.QuestExtra => StrongBossEventStrings.GroupTypeExtra,
        _ => "",
    };
}
