/*
 * Describes the floors of the ruins and hands them to code that works with any stage through
 * IQuestStageMaster. A stage row reaches its drops, waves and clear rewards through the linked
 * lists declared in its attributes, and its getters pass these on under the shared interfaces.
 * Open conditions are instead looked up in their own table at each call, in either direction. The
 * recommended attribute also decides the edit limit and the shield.
 */
#nullable disable

/// <summary>A floor of the ruins, open to one attribute.</summary>
[Master, Link("StarCondition", typeof(QuestStarConditionMaster), "__StarConditionId__"),
 Many("DropRewards", typeof(RuinsQuestDropRewardMaster), "Id", "StageId", If = "__StarConditionId__"),
 Many("Waves", typeof(RuinsQuestStageWaveMaster), "Id", "StageId", If = "__StarConditionId__"),
 Many("ClearRewards", typeof(RuinsQuestClearRewardMaster), "__ClearRewardTableId__", "TableId"),
 Needs(typeof(RuinsQuestOpenConditionMaster), If = "__StarConditionId__")]
public sealed partial class RuinsQuestStageMaster(uint Id, uint Floor, QuestType QuestType, string StageName,
    BattleAttribute RecommendAttribute, uint __StarConditionId__, uint BeforeScenarioId, uint AfterScenarioId, uint ExtraFlag,
    uint __ClearRewardTableId__, uint DropRateTableId, uint NeedStamina, uint UserExp, uint KingClosenessExp, uint KingExp,
    uint LimitEditKingId, uint TimeLimitSeconds, string ThumbnailPath, uint QuirkyTotalCountLimit, uint RecommendPower, DateTime StartAt,
    DateTime EndAt, DateTime ForceOpenStartAt) : IQuestStageMaster
{
    /// <summary>
    /// One column serves both purposes, so a new RecommendAttribute in a row also moves the limit
    /// and the target shield.
    /// </summary>
    public BattleAttribute LimitEditAttribute => RecommendAttribute;
    /// <summary>
    /// Looks the shield up anew at each read; 0 stands for no shield of this attribute.
    /// </summary>
    public uint LimitEditShieldId => GetTargetShield()?.ShieldId ?? 0;

    /// <summary>The shield that the enemies of this stage are meant for; null when none of its attribute is to be had now.</summary>
    public ShieldMaster GetTargetShield() => ShieldMaster.GetByAttribute(RecommendAttribute);

    public string GetStageName() => StageName;
    public IEnumerable<IQuestDropRewardMaster> GetDropRewards() => DropRewards;
    /// <summary>
    /// Found by __ClearRewardTableId__, not by the stage id, so floors with the same table number
    /// share one set of rewards.
    /// </summary>
    public IEnumerable<IRewardMaster> GetClearRewards() => ClearRewards;
    public IEnumerable<IQuestStageWaveMaster> GetWaves() => Waves;
    public IEnumerable<IQuestOpenConditionMaster> GetOpenConditions() => RuinsQuestOpenConditionMaster.Table.FindByStageId(Id);

    /// <summary>
    /// Looks the other way from GetOpenConditions: it searches the whole ruins table for rows that
    /// require this floor. A row with StageId 12 that requires Ruins stage 11 is returned here for
    /// floor 11, and by GetOpenConditions for floor 12.
    /// </summary>
    public IEnumerable<IQuestOpenConditionMaster> GetNextOpenConditions() =>
        RuinsQuestOpenConditionMaster.Table.All.WhereRequired(QuestStageType.Ruins, Id);
}

[Master("TableId", "Index")]
public sealed partial class RuinsQuestClearRewardMaster(uint TableId, uint Index, RewardType RewardType, uint RewardId,
    uint RewardNum) : IRewardMaster;

[Master("StageId", "Index")]
public sealed partial class RuinsQuestOpenConditionMaster(uint StageId, uint Index, QuestStageType RequiredQuestStageType,
    uint RequiredQuestStageId) : IQuestOpenConditionMaster;

[Master("StageId", "Index")]
public sealed partial class RuinsQuestDropRewardMaster(uint StageId, uint Index, bool FixedFlag, uint DropRate, RewardType RewardType,
    uint RewardId, uint RewardNum) : IQuestDropRewardMaster;

[Master("StageId", "Wave"), Link("Field", typeof(QuestFieldMaster), "__FieldId__")]
public sealed partial class RuinsQuestStageWaveMaster(uint StageId, uint Wave, uint __FieldId__, string BgmResourceName, uint WaveType,
    uint[] EnemyLevels, uint[] EnemyIds) : IQuestStageWaveMaster, IQuestWaveEnemiesMaster;
