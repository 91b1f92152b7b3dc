/*
 * Defines the stages of the main story with their drops, waves and open conditions. The stage
 * answers through IQuestStageMaster from its linked rows, and it reaches part and country by way
 * of its chapter. Drops and waves belong to one stage by its id, while clear rewards come from
 * QuestClearRewardMaster, whose lists stages may share.
 */
#nullable disable

/// <summary>A stage of the main story.</summary>
[Master, Index("__ChapterId__"), Link("Chapter", typeof(MainQuestChapterMaster), "__ChapterId__"),
 Link("StarCondition", typeof(QuestStarConditionMaster), "__StarConditionId__"),
 Many("DropRewards", typeof(MainQuestDropRewardMaster), "Id", "StageId", If = "__StarConditionId__"),
 Many("Waves", typeof(MainQuestStageWaveMaster), "Id", "StageId", If = "__StarConditionId__"),
 Many("ClearRewards", typeof(QuestClearRewardMaster), "__ClearRewardTableId__", "TableId"),
 Needs(typeof(MainQuestOpenConditionMaster), ButFirst = true)]
public sealed partial class MainQuestStageMaster(uint Id, uint __ChapterId__, uint StageNumber, string StageName,
    BattleAttribute RecommendAttribute, uint __StarConditionId__, uint BeforeScenarioId, uint AfterScenarioId, uint ExtraFlag,
    uint __ClearRewardTableId__, uint DropRateTableId, uint NeedStamina, uint UserExp, uint KingClosenessExp, uint KingExp,
    uint LimitEditKingId, uint TimeLimitSeconds, float PositionX, float PositionY, uint QuirkyTotalCountLimit, uint RecommendPower,
    string VignetteIconPath, DateTime StartAt, DateTime EndAt, DateTime ForceOpenStartAt) : IQuestStageMaster
{
    public string GetStageName() => StageName;
    public IEnumerable<IQuestDropRewardMaster> GetDropRewards() => DropRewards;
    public IEnumerable<IRewardMaster> GetClearRewards() => ClearRewards;
    public IEnumerable<IQuestStageWaveMaster> GetWaves() => Waves;
    public IQuestChapterMaster GetChapter() => Chapter;
    /// <summary>
    /// A column of its own, unlike the King's stages, which take the number from the id.
    /// </summary>
    public uint GetStageNumber() => StageNumber;
    /// <summary>
    /// The place among the chapter's stages that tell a story: if the second of three has none, the
    /// third gets 2 here while its StageNumber may be 3.
    /// </summary>
    public uint GetStoryNumber() => this.StoryNumberIn(Table.All, m => m.Chapter.Id == Chapter.Id);
    /// <summary>
    /// Part and country are not columns of the stage, so both need the chapter's row to be there.
    /// </summary>
    public MainQuestPartMaster GetPart() => Chapter.Part;
    public CountryMaster GetCountryMaster() => Chapter.Country;
    /// <summary>
    /// A required stage may be of another family, so read RequiredQuestStageType along with the id.
    /// </summary>
    public IEnumerable<IQuestOpenConditionMaster> GetOpenConditions() => MainQuestOpenConditionMaster.Table.FindByStageId(Id);

    /// <summary>
    /// Gives the conditions, not the stages: StageId in each names the stage that waits for this
    /// one.
    /// </summary>
    public IEnumerable<IQuestOpenConditionMaster> GetNextOpenConditions() =>
        MainQuestOpenConditionMaster.Table.All.WhereRequired(QuestStageType.Main, Id);
}

[Master("StageId", "Index")]
public sealed partial class MainQuestOpenConditionMaster(uint StageId, uint Index, QuestStageType RequiredQuestStageType,
    uint RequiredQuestStageId) : IQuestOpenConditionMaster;

[Master("StageId", "Index")]
public sealed partial class MainQuestDropRewardMaster(uint StageId, uint Index, bool FixedFlag, uint DropRate, RewardType RewardType,
    uint RewardId, uint RewardNum) : IQuestDropRewardMaster;

[Master("StageId", "Wave"), Link("Field", typeof(QuestFieldMaster), "__FieldId__")]
public sealed partial class MainQuestStageWaveMaster(uint StageId, uint Wave, uint __FieldId__, string BgmResourceName, uint WaveType,
    uint[] EnemyLevels, uint[] EnemyIds) : IQuestStageWaveMaster, IQuestWaveEnemiesMaster;
