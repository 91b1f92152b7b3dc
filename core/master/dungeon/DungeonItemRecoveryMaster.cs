#nullable disable

[Master, Index("ItemId")]
public sealed partial class DungeonItemRecoveryMaster(uint Id, uint ItemId, uint NeedCount, Tension RecoveredTension);
