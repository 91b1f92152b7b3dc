using MockServer.Converter;
using MockServer.Database;

namespace MockServer.Local;

/// <summary>Quest stages with everything that the mock server doesn't tell of them.</summary>
static class Stages
{
    public static QuestStageData Get(QuestStageId id) => Complete(QuestStageConverter.Convert(
        MockDatabaseQuestStage.Instance.FindByKey(id) ?? new() { QuestType = id.Type, QuestId = id.Id }));

    public static QuestStageData Complete(QuestStageData stage)
    {
        var master = stage.QuestStageId.GetMaster();
        stage.PlayCount = Counts.Get(CountKind.StagePlay, KeyOf(stage.QuestStageId));
        stage.IsReadBeforeScenario = IsRead(master.BeforeScenarioId);
        stage.IsReadAfterScenario = IsRead(master.AfterScenarioId);
        return stage;
    }

    public static ulong KeyOf(QuestStageId id) => Counts.Key((uint)id.Type, id.Id);

    /// <summary>A stage may have no story there.</summary>
    static bool IsRead(uint scenarioId) => scenarioId == 0 || MockDatabaseScenarioRecord.Instance.FindByKey(scenarioId) != null;

    /// <summary>Experience of the player, of each King and of his trust.</summary>
    public static (uint User, uint King, uint Closeness) ExpOf(IQuestStageMaster master) => master switch
    {
        MainQuestStageMaster stage => (stage.UserExp, stage.KingExp, stage.KingClosenessExp),
        AreaQuestStageMaster stage => (stage.UserExp, stage.KingExp, stage.KingClosenessExp),
        KingQuestStageMaster stage => (stage.UserExp, stage.KingExp, stage.KingClosenessExp),
        SubQuestStageMaster stage => (stage.UserExp, stage.KingExp, stage.KingClosenessExp),
        MaterialQuestStageMaster stage => (stage.UserExp, stage.KingExp, stage.KingClosenessExp),
        RuinsQuestStageMaster stage => (stage.UserExp, stage.KingExp, stage.KingClosenessExp),
        EventQuestStageMaster stage => (stage.UserExp, stage.KingExp, stage.KingClosenessExp),
        _ => default,
    };
}
