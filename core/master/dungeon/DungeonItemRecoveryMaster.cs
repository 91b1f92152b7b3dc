#nullable disable

/// <summary>An offering that cheers a King up.</summary>
[Master, Index("ItemId")]
public sealed partial class DungeonItemRecoveryMaster(uint Id, uint ItemId, uint NeedCount, Tension RecoveredTension);
