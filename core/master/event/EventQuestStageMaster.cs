/*
 * Presents an event's stage through the general quest-stage interface, joining it to its waves,
 * rewards, conditions and event. Open conditions link stages in two directions: GetOpenConditions
 * finds what this stage waits for, GetNextOpenConditions finds what waits for this stage.
 * Playability depends on the stage and on its event together. GetBossInfo needs both an enemy id
 * and a level in the first wave, and its Enemy can still be null beside a real level if that id
 * has no row.
 */
#nullable disable

/// <summary>A stage of an event.</summary>
[Master("Id"), Index("EventId", "Id"), Index("BeforeScenarioId"), Index("AfterScenarioId"),
 Link("EventMaster", typeof(EventMaster), "EventId"), Link("StarCondition", typeof(QuestStarConditionMaster), "__StarConditionId__"),
 Link("ChallengeCondition", typeof(ChallengeConditionMaster), "__ChallengeConditionId__", Optional = true),
 Many("DropRewards", typeof(EventQuestDropRewardMaster), "Id", "StageId", If = "__StarConditionId__"),
 Many("Waves", typeof(EventQuestStageWaveMaster), "Id", "StageId", If = "__StarConditionId__"),
 Many("ClearRewards", typeof(QuestClearRewardMaster), "__ClearRewardTableId__", "TableId"),
 Needs(typeof(EventQuestStageWaveMaster), If = "ExtraFlag"), Needs(typeof(EventQuestOpenConditionMaster), If = "__StarConditionId__")]
public sealed partial class EventQuestStageMaster(uint EventId, uint Id, EventQuestGroupType EventQuestGroupType, uint StageNumber,
    string StageName, string VignetteIconPath, QuestType QuestType, EventQuestStageOpenConditionType OpenConditionType,
    BattleAttribute RecommendAttribute, uint __StarConditionId__, uint BeforeScenarioId, uint AfterScenarioId, uint ExtraFlag,
    uint __ClearRewardTableId__, uint DropRateTableId, uint NeedStamina, uint UserExp, uint KingClosenessExp, uint KingExp,
    uint LimitEditKingId, uint TimeLimitSeconds, float PositionX, float PositionY, uint QuirkyTotalCountLimit, uint RecommendPower,
    DateTime StartAt, DateTime EndAt, string MapStageName, DateTime ForceOpenStartAt, uint __ChallengeConditionId__) : IQuestStageMaster
{
    public string GetStageName() => StageName;
    // Here and in the two getters after it, the linked rows are handed out as their interface
    // type, without being filtered or reordered.
    public IEnumerable<IQuestDropRewardMaster> GetDropRewards() => DropRewards;
    public IEnumerable<IRewardMaster> GetClearRewards() => ClearRewards;
    public IEnumerable<IQuestStageWaveMaster> GetWaves() => Waves;
    public uint GetStageNumber() => StageNumber;
    // Event stages have no story number of their own, so this equals GetStageNumber.
    public uint GetStoryNumber() => StageNumber;
    // Looks up by StageId, the stage being opened. If stage 12 requires stage 11, the row is found
    // here from 12.
    public IEnumerable<IQuestOpenConditionMaster> GetOpenConditions() => EventQuestOpenConditionMaster.Table.FindByStageId(Id);

    // The reverse search, by the required stage: the row that makes 12 require 11 is found here
    // from 11. The stage type goes along with Id because a condition row names its required stage
    // by type and id together. It starts from the whole table, not from an index.
    public IEnumerable<IQuestOpenConditionMaster> GetNextOpenConditions() =>
        EventQuestOpenConditionMaster.Table.All.WhereRequired(QuestStageType.Event, Id);

    // Both periods must hold: a stage within its own dates is closed while its event isn't being
    // played. A stage with no linked event is never playable.
    public bool IsPlayTerm() => this.IsValidTerm(withEnded: false) && EventMaster is { } ofEvent && ofEvent.IsPlayTerm();
    public bool IsEnableContinue() => true;

    // The icon belongs to the event, so its stages share it. A missing event or a null path
    // becomes an empty string.
    public string GetStageIconPath() => EventMaster?.QuestStageIconPath ?? "";

    /// <summary>The first enemy of the first wave and its level; nobody when there is none.</summary>
    public (EnemyMaster Enemy, uint Level) GetBossInfo() =>
        Waves.Count > 0 && Waves.First is { EnemyIds: [var enemy, ..], EnemyLevels: [var level, ..] }
            ? (EnemyMaster.GetOrDefault(enemy), level)
            : (null, 0);
}

[Master("StageId", "Index"), Index("EventId", "StageId")]
public sealed partial class EventQuestOpenConditionMaster(uint EventId, uint StageId, uint Index, QuestStageType RequiredQuestStageType,
    uint RequiredQuestStageId) : IQuestOpenConditionMaster;

[Master("StageId", "Index")]
public sealed partial class EventQuestDropRewardMaster(uint StageId, uint Index, bool FixedFlag, uint DropRate, RewardType RewardType,
    uint RewardId, uint RewardNum) : IQuestDropRewardMaster;

[Master("StageId", "Wave"), Index("EventId"), Link("Field", typeof(QuestFieldMaster), "__FieldId__")]
public sealed partial class EventQuestStageWaveMaster(uint EventId, uint StageId, uint Wave, uint __FieldId__, string BgmResourceName,
    uint WaveType, uint[] EnemyLevels, uint[] EnemyIds, uint __Unused1__) : IQuestStageWaveMaster, IQuestWaveEnemiesMaster;

[Master("StageId", "Index"), Link("BossStage", typeof(EventQuestStageMaster), "BossStageId", Optional = true)]
public sealed partial class EventQuestBossAppearMaster(uint StageId, uint Index, uint BossStageId, uint BossStageWave, uint AppearRate,
    uint ValidMinute);

/// <summary>The parts into which an event's list of stages falls.</summary>
public enum EventQuestGroupType
{
    None = 0,
    Story = 1,
    /// <summary>
    /// This group and the two after it each have their own background column in EventMaster.
    /// </summary>
    QuestNormal = 2,
    QuestHard = 3,
    QuestExtra = 4,
    Boss = 5,
}

/// <summary>
/// Held by a stage in OpenConditionType, beside its open condition rows. Neither GetOpenConditions
/// nor GetNextOpenConditions filters by it.
/// </summary>
public enum EventQuestStageOpenConditionType
{
    Default = 0,
    EventReward = 1,
    TotalStarReward = 2,
}
