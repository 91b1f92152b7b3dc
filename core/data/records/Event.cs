/*
 * Carries the player's state in events: resources, shop entries, ranking, bosses and the outcome
 * of a quest. UserEventInfo is the root for one event and holds its ranking and strong boss.
 * EventStrongBossInfo in turn keeps the boss's battle data apart from the status that records its
 * remaining HP and gauges.
 */
#nullable disable

namespace Model.Event;

[MessagePackObject]
public partial class UserEventResource
{
    [Key(0)] public uint EventResourceMasterId { get; set; }
    /// <summary>
    /// Both numbers are ulong, whereas RewardNum is uint: 5,000,000,000 fits here but an unchecked
    /// cast to uint would make it 705,032,704.
    /// </summary>
    [Key(1)] public ulong CurrentNumber { get; set; }
    [Key(2)] public ulong CumulativeNumber { get; set; }
}

[MessagePackObject]
public partial class EventBossQuestStageOpenData
{
    [Key(0)] public uint BossQuestStageId { get; set; }
    [Key(1)] public long EndAt { get; set; }
}

[MessagePackObject]
public partial class EventQuestResultData
{
    /// <summary>
    /// All three parts are references, and nil in the data leaves null, so test each before reading
    /// it.
    /// </summary>
    [Key(0)] public EventBossQuestStageOpenData EventBossQuestStageOpenData { get; set; }
    [Key(1)] public BattleEnemyData DefeatBossBattleEnemyData { get; set; }
    [Key(2)] public DungeonQuestResult DungeonResult { get; set; }
}

[MessagePackObject]
public partial class EventTradeShopItemData
{
    [Key(0)] public uint TradeId { get; set; }
    [Key(1)] public bool CanTrade { get; set; }
    [Key(2)] public bool IsOpen { get; set; }
    [Key(3)] public uint TimesLimit { get; set; }
    [Key(4)] public uint TimesRemain { get; set; }
}

[MessagePackObject]
public partial class EventRankingInfo
{
    [Key(0)] public uint Score { get; set; }
    /// <summary>0 is not ranked.</summary>
    [Key(1)] public uint Rank { get; set; }
    [Key(2)] public bool IsRankingConfirmed { get; set; }
    [Key(3)] public bool IsRankingRewardReceived { get; set; }
}

[MessagePackObject]
public partial class UserEventInfo
{
    [Key(0)] public uint EventId { get; set; }
    [Key(1)] public EventRankingInfo RankingInfo { get; set; }
    [Key(2)] public EventStrongBossInfo StrongBossInfo { get; set; }
}

[MessagePackObject]
public partial class EventStrongBossInfo
{
    [Key(0)] public uint BossQuestStageId { get; set; }
    [Key(1)] public BattleEnemyData BossBattleEnemyData { get; set; }
    [Key(2)] public EventStrongBossStatusInfo BossStatusInfo { get; set; }
    [Key(3)] public long EndAt { get; set; }
    /// <summary>Kings of these cards can't challenge this boss again.</summary>
    [Key(4)] public uint[] UsedCardMasterIds { get; set; }
    [Key(5)] public uint PlayTimeSeconds { get; set; }
}

[MessagePackObject]
public partial class EventStrongBossStatusInfo
{
    /// <summary>
    /// Holds no maximum; for a rate take MaxHp from BossBattleEnemyData, so that 250 of 1000 gives
    /// a quarter.
    /// </summary>
    [Key(0)] public uint BossRemainHp { get; set; }
    [Key(1)] public uint BossSpecialSkillGauge { get; set; }
    [Key(2)] public uint BossWeaknessGauge { get; set; }
}
