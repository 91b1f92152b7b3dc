namespace Kelm.UseCase.Recovery;

/// <summary>A recovery that the player is offered. Its uses are counted together with others of the same kind and price.</summary>
public sealed class RecoveryInfo(RecoveryMaster master, uint recoveryCount, uint timesLimit)
{
    public uint RecoveryCount { get; } = recoveryCount;

    /// <summary>0 is no limit.</summary>
    public uint TimesLimit { get; } = timesLimit;

    public uint Id => master.Id;
    public CostType CostType => master.CostType;
    public uint Cost => master.Cost;
    public uint RecoveryAmount => master.RecoveryAmount;
    public DateTime EndAt => master.EndAt;
    public uint ConsumeItemId => master.ConsumeItemId;
}
