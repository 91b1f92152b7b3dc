/*
 * Tells the state of quest stages and decides which of them are open. Get joins a stage's stored
 * row with its play counts, daily limits and stories read, while OpenNext stores as opened what
 * has met its conditions. The checks before a battle go through CheckOpen, which accepts a stored
 * opening as well as conditions that are met but not stored yet. Victories saved in
 * MockDatabaseQuestStage drive all this, so a caller has to save one before it asks what opens
 * next.
 */
using Kelm.Core.Utils;
using MockServer.Converter;
using MockServer.Database;
using MockServer.Logic;

namespace MockServer.Local;

/// <summary>Quest stages with everything that the mock server doesn't tell of them.</summary>
static class Stages
{
    /// <summary>Those of all families but the events'.</summary>
    public static IEnumerable<IQuestStageMaster> All =>
    [
        .. MainQuestStageMaster.Table.All, .. AreaQuestStageMaster.Table.All, .. KingQuestStageMaster.Table.All, .. SubQuestStageMaster.Table.All,
        .. MaterialQuestStageMaster.Table.All, .. RuinsQuestStageMaster.Table.All,
    ];

    /// <summary>
    /// A stage without a row is shown as a fresh one, neither opened nor cleared, and that row
    /// isn't stored.
    /// </summary>
    public static QuestStageData Get(QuestStageId id) => Complete(QuestStageConverter.Convert(
        MockDatabaseQuestStage.Instance.FindByKey(id) ?? new() { QuestType = id.Type, QuestId = id.Id }));

    /// <summary>Who has won a stage counts as having read its stories, even if he left before the last one ended.</summary>
    public static QuestStageData Complete(QuestStageData stage)
    {
        // Fills in the object that it was given and returns the same one.
        var master = stage.QuestStageId.GetMaster();
        stage.PlayCount = Counts.Get(CountKind.StagePlay, KeyOf(stage.QuestStageId));
        stage.TimesLimit = Plays.LimitOf(stage.QuestStageId);
        // Also 0 for a stage without a limit, so it means something only beside TimesLimit.
        stage.TimesRemain = Plays.RemainOf(stage.QuestStageId);
        stage.IsReadBeforeScenario = stage.IsClear || IsRead(master.BeforeScenarioId);
        stage.IsReadAfterScenario = stage.IsClear || IsRead(master.AfterScenarioId);
        return stage;
    }

    /// <summary>
    /// No row means not won.
    /// </summary>
    public static bool IsWon(QuestStageType type, uint id) => MockDatabaseQuestStage.Instance.FindByKey(new() { Type = type, Id = id })?.IsCleared == true;

    /// <summary>
    /// One key for each stage, unlike the key in Plays, which puts all material stages under one.
    /// </summary>
    public static ulong KeyOf(QuestStageId id) => Counts.Key((uint)id.Type, id.Id);

    /// <summary>The stories behind victories after which the game was closed: they come to the player at home.</summary>
    public static IEnumerable<ScenarioForcePlayData> UntoldEndings =>
        from story in MockLogicUserStatus.Row.ForcePlayScenarioIds
        where All.Any(stage => stage.AfterScenarioId == story)
        select new ScenarioForcePlayData { ScenarioId = story, TargetScene = "MyPage", PlayType = (uint)ScenarioForcePlayType.OnOpenFinished };

    /// <summary>Opens every stage whose conditions are met by now.</summary>
    public static List<QuestStageId> OpenNext() => OpenNext(All);

    /// <summary>
    /// Returns only those opened by this call; a second call straight after finds them opened and
    /// passes them over. Event stages have to be handed in, as All lacks them.
    /// </summary>
    public static List<QuestStageId> OpenNext(IEnumerable<IQuestStageMaster> stages)
    {
        var opened = new List<QuestStageId>();
        // The stored flag is asked first, so a stage once opened stays open whatever its
        // conditions say later.
        foreach (var stage in stages)
            if (!IsOpened(stage) && MeetsConditions(stage)) MockLogicQuestStage.OpenStage(opened, stage);
        return opened;
    }

    public static void CheckOpen(IQuestStageMaster stage)
    {
        // After its term a stage can't be fought any more, but one without a battle can still be
        // read if it is open.
        if (!IsOpen(stage) || (stage.HasBattle() && stage is ITermMaster term && Terms.IsOver(term))) throw Refusal.Because("このクエストはまだ開放されていません");
    }

    /// <summary>
    /// The second half covers a stage whose conditions were met after the last OpenNext, such as a
    /// chapter whose hour came while the list was on screen.
    /// </summary>
    public static bool IsOpen(IQuestStageMaster stage) => IsOpened(stage) || MeetsConditions(stage);

    /// <summary>
    /// Every required stage has to be won, and a stage that requires none passes that part. Then
    /// comes the family's own rule: a chapter opens at its very moment, and a King whom the player
    /// lacks compares as null, which keeps his stages closed.
    /// </summary>
    public static bool MeetsConditions(IQuestStageMaster stage) => stage.GetOpenConditions().All(IsMet) && stage switch
    {
        MainQuestStageMaster main => main.Chapter.OpenAt <= TimeUtility.Now,
        AreaQuestStageMaster hard => hard.Chapter.OpenAt <= TimeUtility.Now,
        KingQuestStageMaster ofKing => MockDatabaseUserKing.Instance.FindByKey(ofKing.KingId)?.ClosenessLevel >= ofKing.RequiredClosenessLevel,
        EventQuestStageMaster ofEvent => EventStages.OpensByItself(ofEvent),
        _ => true,
    };

    /// <summary>What a victory brings, and what a battle there allows.</summary>
    public static StageRules RulesOf(IQuestStageMaster master) => master switch
    {
        MainQuestStageMaster s => new(s.UserExp, s.KingExp, s.KingClosenessExp, s.TimeLimitSeconds, s.QuirkyTotalCountLimit),
        AreaQuestStageMaster s => new(s.UserExp, s.KingExp, s.KingClosenessExp, s.TimeLimitSeconds, s.QuirkyTotalCountLimit),
        KingQuestStageMaster s => new(s.UserExp, s.KingExp, s.KingClosenessExp, s.TimeLimitSeconds, s.QuirkyTotalCountLimit),
        SubQuestStageMaster s => new(s.UserExp, s.KingExp, s.KingClosenessExp, s.TimeLimitSeconds, s.QuirkyTotalCountLimit),
        MaterialQuestStageMaster s => new(s.UserExp, s.KingExp, s.KingClosenessExp, s.TimeLimitSeconds, s.QuirkyTotalCountLimit),
        RuinsQuestStageMaster s => new(s.UserExp, s.KingExp, s.KingClosenessExp, s.TimeLimitSeconds, s.QuirkyTotalCountLimit),
        EventQuestStageMaster s => new(s.UserExp, s.KingExp, s.KingClosenessExp, s.TimeLimitSeconds, s.QuirkyTotalCountLimit),
        _ => default,
    };

    /// <summary>In a trial it is the same.</summary>
    public static uint TimeLimitOf(IQuestStageMaster master) =>
        RulesOf(master).TimeLimitSeconds is var seconds and not 0 ? seconds : Api.Quest.Battle.Start.MockApi.TimeLimitSec;

    /// <summary>A stage may have no story there.</summary>
    static bool IsRead(uint scenarioId) => scenarioId == 0 || MockDatabaseScenarioRecord.Instance.FindByKey(scenarioId) != null;

    /// <summary>
    /// Only what is stored; IsOpen also looks at the conditions.
    /// </summary>
    static bool IsOpened(IQuestStageMaster stage) => MockDatabaseQuestStage.Instance.FindByKey(stage.ToQuestStageId())?.IsOpened == true;

    /// <summary>
    /// Asks for a victory: a required stage that is merely open isn't enough.
    /// </summary>
    static bool IsMet(IQuestOpenConditionMaster condition) => IsWon(condition.RequiredQuestStageType, condition.RequiredQuestStageId);
}

/// <summary>
/// The default, for an unknown family, is all zeros: no experience, the mock's time limit, and no
/// quirks, since a total of 0 lets none count rather than lifting the limit.
/// </summary>
readonly record struct StageRules(uint UserExp, uint KingExp, uint ClosenessExp, uint TimeLimitSeconds, uint QuirkTotalLimit);
