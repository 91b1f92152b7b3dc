#nullable disable

/// <summary>What a dungeon panel starts. Its waves come from the server.</summary>
[Master, Many("RewardTables", typeof(DungeonRewardTableMaster), "RewardTableId", "TableId")]
public sealed partial class DungeonQuestStageMaster(uint Id, uint WaveNum, uint EnemyLevelTableId, uint EnemyWaveTableId, uint NeedStamina,
    uint TimeLimitSeconds, uint DropRateTableId, uint RewardTableId, uint UserExp, uint KingClosenessExp, uint KingExp,
    uint QuirkyTotalCountLimit);
