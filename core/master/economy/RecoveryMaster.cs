#nullable disable

/// <summary>A way to win back stamina, attempts or a lost battle. The highest priority is offered first.</summary>
[Master, Index("Category")]
public sealed partial class RecoveryMaster(uint Id, RecoveryCategory Category, ResetType ResetType, CostType CostType, uint Cost,
    uint RecoveryAmount, uint TimesLimit, uint Priority, DateTime StartAt, DateTime EndAt, uint ConsumeItemId);

public enum RecoveryCategory
{
    None = 0,
    Stamina = 1,
    MaterialQuest = 2,
    AreaQuest = 3,
    Continue = 4,
}

/// <summary>When a limited count starts again.</summary>
public enum ResetType
{
    None = 0,
    Daily = 1,
}
