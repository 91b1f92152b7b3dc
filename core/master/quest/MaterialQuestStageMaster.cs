/*
 * Defines the stages fought for training material, with their drops, waves and open conditions.
 * They belong to no chapter: chapter, part, stage number and story number stay at the interface's
 * defaults of null and 0, and those members can be called only through IQuestStageMaster. The
 * country is linked to the stage itself. Clear rewards come from the table that the main story
 * uses too.
 */
#nullable disable

/// <summary>A stage to fight for one kind of training material.</summary>
[Master, Link("StarCondition", typeof(QuestStarConditionMaster), "__StarConditionId__"),
 Link("Country", typeof(CountryMaster), "__CountryId__"),
 Many("DropRewards", typeof(MaterialQuestDropRewardMaster), "Id", "StageId", If = "__StarConditionId__"),
 Many("Waves", typeof(MaterialQuestStageWaveMaster), "Id", "StageId", If = "__StarConditionId__"),
 Many("ClearRewards", typeof(QuestClearRewardMaster), "__ClearRewardTableId__", "TableId"),
 Needs(typeof(MaterialQuestOpenConditionMaster), If = "__StarConditionId__")]
public sealed partial class MaterialQuestStageMaster(uint Id, string StageName, BattleAttribute RecommendAttribute,
    uint __StarConditionId__, QuestType QuestType, string ClientName, uint BeforeScenarioId, uint AfterScenarioId, uint ExtraFlag,
    uint __ClearRewardTableId__, uint DropRateTableId, uint __CountryId__, uint NeedStamina, uint UserExp, uint KingClosenessExp,
    uint KingExp, uint LimitEditKingId, uint TimeLimitSeconds, string ThumbnailPath, uint QuirkyTotalCountLimit, uint RecommendPower,
    DateTime StartAt, DateTime EndAt, DateTime ForceOpenStartAt) : IQuestStageMaster
{
    /// <summary>
    /// Puts the name of the quest's kind before the stage's own name. A null StageName leaves the
    /// prefix alone, and in the last case it becomes an empty text, so the result is not null for
    /// either.
    /// </summary>
    public string GetStageName() => QuestType switch
    {
        QuestType.MaterialExpQuest => MasterExtensionsStrings.QuestTypeMaterialExpQuest + StageName,
        QuestType.MaterialGoldQuest => MasterExtensionsStrings.QuestTypeMaterialGoldQuest + StageName,
        QuestType.MaterialAbilityBoardQuest => MasterExtensionsStrings.QuestTypeMaterialAbilityBoardQuest + StageName,
        _ => StageName ?? "",
    };

    /// <summary>
    /// These rows carry a ValuablesFlag column, which the drops of the main and King stages leave
    /// at the interface's 0.
    /// </summary>
    public IEnumerable<IQuestDropRewardMaster> GetDropRewards() => DropRewards;
    public IEnumerable<IRewardMaster> GetClearRewards() => ClearRewards;
    public IEnumerable<IQuestStageWaveMaster> GetWaves() => Waves;
    /// <summary>
    /// Taken from the stage's own link, since there is no chapter to ask.
    /// </summary>
    public CountryMaster GetCountryMaster() => Country;
    /// <summary>
    /// The conditions that this stage waits for, found by the first part of their key.
    /// </summary>
    public IEnumerable<IQuestOpenConditionMaster> GetOpenConditions() => MaterialQuestOpenConditionMaster.Table.FindByStageId(Id);

    /// <summary>
    /// The reverse question: conditions of any Material stage that name this one as required. A
    /// stage of another family that waits for it is in that family's own table and does not show up
    /// here.
    /// </summary>
    public IEnumerable<IQuestOpenConditionMaster> GetNextOpenConditions() =>
        MaterialQuestOpenConditionMaster.Table.All.WhereRequired(QuestStageType.Material, Id);
}

[Master]
public sealed partial class MaterialQuestStoryMaster(uint Id, string Story);

[Master("StageId", "Index")]
public sealed partial class MaterialQuestOpenConditionMaster(uint StageId, uint Index, QuestStageType RequiredQuestStageType,
    uint RequiredQuestStageId) : IQuestOpenConditionMaster;

[Master("StageId", "Index")]
public sealed partial class MaterialQuestDropRewardMaster(uint StageId, uint Index, bool FixedFlag, uint DropRate, RewardType RewardType,
    uint RewardId, uint RewardNum, uint ValuablesFlag) : IQuestDropRewardMaster;

[Master("StageId", "Wave"), Link("Field", typeof(QuestFieldMaster), "__FieldId__")]
public sealed partial class MaterialQuestStageWaveMaster(uint StageId, uint Wave, uint __FieldId__, string BgmResourceName, uint WaveType,
    uint[] EnemyLevels, uint[] EnemyIds) : IQuestStageWaveMaster, IQuestWaveEnemiesMaster;
