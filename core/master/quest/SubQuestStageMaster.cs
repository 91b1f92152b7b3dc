/*
 * Describes sub quest stages and the rows that hang on them: story, open conditions, drops and
 * waves. SubQuestStageMaster gives these out through the same interface as the other kinds of
 * stage, so callers need not know which table a stage is from. Drops, waves and conditions carry
 * the stage's id and an index or wave number as their key. Clear rewards hang on a table number
 * instead.
 */
#nullable disable

/// <summary>An errand for a client; its story has the same id.</summary>
[Master, Link("StarCondition", typeof(QuestStarConditionMaster), "__StarConditionId__"),
 Many("DropRewards", typeof(SubQuestDropRewardMaster), "Id", "StageId", If = "__StarConditionId__"),
 Many("Waves", typeof(SubQuestStageWaveMaster), "Id", "StageId", If = "__StarConditionId__"),
 Many("ClearRewards", typeof(QuestClearRewardMaster), "__ClearRewardTableId__", "TableId"),
 Needs(typeof(SubQuestStageWaveMaster), If = "ExtraFlag"), Needs(typeof(SubQuestOpenConditionMaster), If = "__StarConditionId__")]
public sealed partial class SubQuestStageMaster(uint Id, string StageName, BattleAttribute RecommendAttribute, uint __StarConditionId__,
    QuestType QuestType, string ClientName, uint BeforeScenarioId, uint AfterScenarioId, uint ExtraFlag, uint __ClearRewardTableId__,
    uint DropRateTableId, uint NeedStamina, uint UserExp, uint KingClosenessExp, uint KingExp, uint LimitEditKingId, uint TimeLimitSeconds,
    uint QuirkyTotalCountLimit, uint RecommendPower, DateTime StartAt, DateTime EndAt, DateTime ForceOpenStartAt) : IQuestStageMaster
{
    public string GetStageName() => StageName;
    public IEnumerable<IQuestDropRewardMaster> GetDropRewards() => DropRewards;
    /// <summary>
    /// Editing a reward row touches each stage whose __ClearRewardTableId__ names its table, not
    /// just one stage.
    /// </summary>
    public IEnumerable<IRewardMaster> GetClearRewards() => ClearRewards;
    public IEnumerable<IQuestStageWaveMaster> GetWaves() => Waves;
    /// <summary>
    /// StageId is only the first half of the key, so one stage can have several conditions, told
    /// apart by Index.
    /// </summary>
    public IEnumerable<IQuestOpenConditionMaster> GetOpenConditions() => SubQuestOpenConditionMaster.Table.FindByStageId(Id);

    /// <summary>
    /// Gives the conditions in which this stage is the required one; the StageId of a result is the
    /// stage that waits for it. The type goes along because a condition names its required stage by
    /// type and id: a row that requires Ruins stage 5 does not concern sub stage 5.
    /// </summary>
    public IEnumerable<IQuestOpenConditionMaster> GetNextOpenConditions() =>
        SubQuestOpenConditionMaster.Table.All.WhereRequired(QuestStageType.Sub, Id);
}

[Master]
public sealed partial class SubQuestStoryMaster(uint Id, string Story);

[Master("StageId", "Index")]
public sealed partial class SubQuestOpenConditionMaster(uint StageId, uint Index, QuestStageType RequiredQuestStageType,
    uint RequiredQuestStageId) : IQuestOpenConditionMaster;

[Master("StageId", "Index")]
public sealed partial class SubQuestDropRewardMaster(uint StageId, uint Index, bool FixedFlag, uint DropRate, RewardType RewardType,
    uint RewardId, uint RewardNum) : IQuestDropRewardMaster;

[Master("StageId", "Wave"), Link("Field", typeof(QuestFieldMaster), "__FieldId__")]
public sealed partial class SubQuestStageWaveMaster(uint StageId, uint Wave, uint __FieldId__, string BgmResourceName, uint WaveType,
    uint[] EnemyLevels, uint[] EnemyIds) : IQuestStageWaveMaster, IQuestWaveEnemiesMaster;
