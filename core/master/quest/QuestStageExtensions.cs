/*
 * Joins the families of quest stages: a QuestStageId, made of family and number, leads to a stage
 * and a stage back to its id. A stage's class decides its family, so GetMaster and
 * ToQuestStageType must list the same families. Other methods answer questions about a stage
 * through IQuestStageMaster, and the helpers for stories and open conditions serve the stage
 * classes themselves.
 */
#nullable disable
using Vintrel.Extensions;

namespace Kelm.MasterData.Extensions;

public static class QuestStageExtensions
{
    /// <summary>The stage of an id; null when it has not started, or when a dungeon's stage is no longer the current one.</summary>
    public static IQuestStageMaster GetMaster(this QuestStageId stageId) => stageId.Type switch
    {
        QuestStageType.Main => MainQuestStageMaster.Get(stageId.Id),
        QuestStageType.Area => AreaQuestStageMaster.Get(stageId.Id),
        QuestStageType.King => KingQuestStageMaster.Get(stageId.Id),
        QuestStageType.Sub => SubQuestStageMaster.Get(stageId.Id),
        QuestStageType.Ruins => RuinsQuestStageMaster.Get(stageId.Id),
        QuestStageType.Material => MaterialQuestStageMaster.Get(stageId.Id),
        QuestStageType.Event => EventQuestStageMaster.Get(stageId.Id),
        QuestStageType.Dungeon => DungeonQuestStageMasterWrapper.Get(stageId.Id),
        QuestStageType.Tutorial => TutorialQuestStageMaster.Get(stageId.Id),
        QuestStageType.Temp => new TempQuestStageMaster(),
        _ => null,
    };

    /// <summary>
    /// Tells the family by the class of the row. A class that is not listed throws, and so does
    /// null, which matches no type pattern.
    /// </summary>
    public static QuestStageType ToQuestStageType(this IQuestStageMaster master) => master switch
    {
        MainQuestStageMaster => QuestStageType.Main,
        AreaQuestStageMaster => QuestStageType.Area,
        KingQuestStageMaster => QuestStageType.King,
        SubQuestStageMaster => QuestStageType.Sub,
        RuinsQuestStageMaster => QuestStageType.Ruins,
        MaterialQuestStageMaster => QuestStageType.Material,
        EventQuestStageMaster => QuestStageType.Event,
        DungeonQuestStageMasterWrapper => QuestStageType.Dungeon,
        TutorialQuestStageMaster => QuestStageType.Tutorial,
        TempQuestStageMaster => QuestStageType.Temp,
        _ => throw new ArgumentOutOfRangeException(nameof(master), master, null),
    };

    /// <summary>
    /// Needed wherever stages of several families meet, because the number alone may occur in more
    /// than one.
    /// </summary>
    public static QuestStageId ToQuestStageId(this IQuestStageMaster master) =>
        new() { Type = master.ToQuestStageType(), Id = master.Id };

    /// <summary>
    /// The families without a QuestType column give None.
    /// </summary>
    public static QuestType ToQuestType(this IQuestStageMaster master) => master switch
    {
        SubQuestStageMaster sub => sub.QuestType,
        MaterialQuestStageMaster material => material.QuestType,
        RuinsQuestStageMaster ruins => ruins.QuestType,
        EventQuestStageMaster ofEvent => ofEvent.QuestType,
        _ => QuestType.None,
    };

    public static bool IsStoryQuest(this QuestStageType type) => type is QuestStageType.Main or QuestStageType.Area;

    /// <summary>
    /// One scenario is enough, before or after the battle; 0 means that there is none.
    /// </summary>
    public static bool HasStory(this IQuestStageMaster master) => master.BeforeScenarioId != 0 || master.AfterScenarioId != 0;

    /// <summary>
    /// A stage with star set 0 still has a battle when ExtraFlag is not 0. With both at 0 it has
    /// none, whatever scenarios it names.
    /// </summary>
    public static bool HasBattle(this IQuestStageMaster master) => master.StarCondition.Id != 0 || master.ExtraFlag != 0;

    /// <summary>The family's name in the album.</summary>
    public static string ToStringsWithStory(this QuestStageType type) => type switch
    {
        QuestStageType.Main => MasterExtensionsStrings.ScenarioCategoryMain,
        QuestStageType.Area => MasterExtensionsStrings.ScenarioCategoryArea,
        QuestStageType.King => MasterExtensionsStrings.ScenarioCategoryKing,
        QuestStageType.Sub => MasterExtensionsStrings.ScenarioCategorySub,
        QuestStageType.Ruins => MasterExtensionsStrings.ScenarioCategoryRuins,
        QuestStageType.Material => MasterExtensionsStrings.ScenarioCategoryMaterial,
        QuestStageType.Event => MasterExtensionsStrings.ScenarioCategoryEvent,
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
    };

    /// <summary>
    /// Null for the families that are not bound to an event here.
    /// </summary>
    public static EventMaster GetEventMaster(this IQuestStageMaster master) => master switch
    {
        EventQuestStageMaster stage => stage.EventMaster,
        DungeonQuestStageMasterWrapper stage => stage.EventMaster,
        _ => null,
    };

    /// <summary>Where a stage stands among those of its chapter that tell a story, from 1; 0 when it tells none or is over.</summary>
    internal static uint StoryNumberIn<T>(this T stage, IEnumerable<T> stages, Func<T, bool> isSameChapter) where T : IQuestStageMaster =>
        (uint)(stages.Where(m => m.HasStory() && isSameChapter(m)).FirstIndexOf(m => m.Id == stage.Id) + 1);
}

public static class QuestOpenConditionMasterExtensions
{
    /// <summary>The stage of the same family that opens this one; 0 when there is none.</summary>
    public static uint GetPreviousQuestStageId(this IQuestStageMaster master)
    {
        // The family is worked out once, before the search. Conditions of other families are
        // passed over: with Area 5 and then Main 12 required, a Main stage gets 12. Of several
        // that fit, the first counts.
        var type = master.ToQuestStageType();
        return master.GetOpenConditions()?.FirstOrDefault(c => c.RequiredQuestStageType == type)?.RequiredQuestStageId ?? 0;
    }

    /// <summary>
    /// Both must match, as Main 12 and Area 12 are different stages. The search runs when the
    /// result is read, not at the call.
    /// </summary>
    internal static IEnumerable<IQuestOpenConditionMaster> WhereRequired(
        this IEnumerable<IQuestOpenConditionMaster> conditions, QuestStageType type, uint stageId) =>
        conditions.Where(c => c.RequiredQuestStageType == type && c.RequiredQuestStageId == stageId);
}
