/*
 * Defines the stages about Kings and the rows that hang on them: rewards, waves and conditions for
 * opening. The stage answers through IQuestStageMaster by handing out its linked rows, and what it
 * leaves out, such as part and country, takes the interface's defaults. Drops, waves and open
 * conditions are found by the stage's id, but clear rewards by a table id, in a table of this
 * family's own.
 */
#nullable disable

/// <summary>A stage about one King. The last digit of its id is its number.</summary>
[Master, Link("StarCondition", typeof(QuestStarConditionMaster), "__StarConditionId__"),
 Many("DropRewards", typeof(KingQuestDropRewardMaster), "Id", "StageId", If = "__StarConditionId__"),
 Many("Waves", typeof(KingQuestStageWaveMaster), "Id", "StageId", If = "__StarConditionId__"),
 Many("ClearRewards", typeof(KingQuestClearRewardMaster), "__ClearRewardTableId__", "TableId"),
 Needs(typeof(KingQuestOpenConditionMaster), If = "__StarConditionId__")]
public sealed partial class KingQuestStageMaster(uint Id, uint KingId, string StageName, uint RequiredClosenessLevel,
    BattleAttribute RecommendAttribute, uint __StarConditionId__, uint BeforeScenarioId, uint AfterScenarioId, uint ExtraFlag,
    uint __ClearRewardTableId__, uint DropRateTableId, uint NeedStamina, uint UserExp, uint KingClosenessExp, uint KingExp,
    uint LimitEditKingId, uint TimeLimitSeconds, uint QuirkyTotalCountLimit, uint RecommendPower, DateTime StartAt, DateTime EndAt,
    DateTime ForceOpenStartAt) : IQuestStageMaster
{
    public string GetStageName() => StageName;
    public IEnumerable<IQuestDropRewardMaster> GetDropRewards() => DropRewards;
    public IEnumerable<IRewardMaster> GetClearRewards() => ClearRewards;
    public IEnumerable<IQuestStageWaveMaster> GetWaves() => Waves;
    /// <summary>
    /// The King's id is also the chapter's id, so no chapter column is needed.
    /// </summary>
    public IQuestChapterMaster GetChapter() => KingQuestChapterMaster.Get(KingId);
    /// <summary>
    /// Stage 1203 gives 3, and an id that ends in 0 gives 0.
    /// </summary>
    public uint GetStageNumber() => Id % 10;
    /// <summary>
    /// Counts only the stages of the same King that tell a story, so the result may differ from
    /// GetStageNumber.
    /// </summary>
    public uint GetStoryNumber() => this.StoryNumberIn(Table.All, m => m.KingId == GetChapter().Id);
    /// <summary>
    /// Looks at the conditions from the side of the stage that is to open.
    /// </summary>
    public IEnumerable<IQuestOpenConditionMaster> GetOpenConditions() => KingQuestOpenConditionMaster.Table.FindByStageId(Id);

    /// <summary>
    /// Looks from the other side, at stages that wait for this one. The table's key begins with the
    /// waiting stage, so all rows are searched, and the family is given because ids repeat between
    /// families.
    /// </summary>
    public IEnumerable<IQuestOpenConditionMaster> GetNextOpenConditions() =>
        KingQuestOpenConditionMaster.Table.All.WhereRequired(QuestStageType.King, Id);
}

[Master("TableId", "Index")]
public sealed partial class KingQuestClearRewardMaster(uint TableId, uint Index, RewardType RewardType, uint RewardId,
    uint RewardNum) : IRewardMaster;

[Master("StageId", "Index")]
public sealed partial class KingQuestOpenConditionMaster(uint StageId, uint Index, QuestStageType RequiredQuestStageType,
    uint RequiredQuestStageId) : IQuestOpenConditionMaster;

[Master("StageId", "Index")]
public sealed partial class KingQuestDropRewardMaster(uint StageId, uint Index, bool FixedFlag, uint DropRate, RewardType RewardType,
    uint RewardId, uint RewardNum) : IQuestDropRewardMaster;

[Master("StageId", "Wave"), Link("Field", typeof(QuestFieldMaster), "__FieldId__")]
public sealed partial class KingQuestStageWaveMaster(uint StageId, uint Wave, uint __FieldId__, string BgmResourceName, uint WaveType,
    uint[] EnemyLevels, uint[] EnemyIds) : IQuestStageWaveMaster, IQuestWaveEnemiesMaster;
