/*
 * Gives the groups of event quests their display names and tells which of them are difficulties.
 */
namespace Kelm.Scene.Event;

public static class EventQuestGroupTypeExtensions
{
    /// <summary>Empty for what is no difficulty.</summary>
    public static string GetName(this EventQuestGroupType group) => group switch
    {
        EventQuestGroupType.QuestNormal => EventQuestGroupTypeStrings.EventQuestNormal,
        EventQuestGroupType.QuestHard => EventQuestGroupTypeStrings.EventQuestHard,
        EventQuestGroupType.QuestExtra => EventQuestGroupTypeStrings.EventQuestExtra,
        _ => "",
    };

    /// <summary>
    /// Lists the same three groups as GetName. A new difficulty must be added to both, or it would
    /// count as one without having a name, or the other way round.
    /// </summary>
    public static bool HasDifficulty(this EventQuestGroupType group) =>
        group is EventQuestGroupType.QuestNormal or EventQuestGroupType.QuestHard or EventQuestGroupType.QuestExtra;
}

[MasterStringHolder]
public static class EventQuestGroupTypeStrings
{
    public static readonly MasterString EventQuestNormal = "ノーマル";
    public static readonly MasterString EventQuestHard = "ハード";
    public static readonly MasterString EventQuestExtra = "エクストラ";
}
