#nullable disable

/// <summary>A counter that every character keeps for itself.</summary>
[Master]
public sealed partial class BattleCounterMaster(uint Id, uint MaxCount, uint CountType);

/// <summary>What a state counts while it lasts.</summary>
[Master, Link("TargetCounter", typeof(BattleCounterMaster), "__TargetCounterId__")]
public sealed partial class BattleCountingStateMaster(uint Id, BattleCountTargetType TargetType, int Multiplier, int SolidValue, uint StoreTargetType,
    uint __TargetCounterId__, int OwnerFilterId, int TargetFilterId);
