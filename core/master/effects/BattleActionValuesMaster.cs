#nullable disable

/// <summary>A value for each skill level. <paramref name="RefCount"/> picks the row by something counted in the battle.</summary>
[Master("TableId", "RefCount")]
public sealed partial class BattleActionValuesMaster(uint TableId, uint RefCount, int[] Values);

/// <summary>A value worked out from something counted in the battle.</summary>
[Master, Link("RefValue", typeof(BattleRefValueMaster), "__RefValueId__")]
public sealed partial class BattleActionValueRefMaster(uint ReferenceId, uint RefTargetType, uint __RefValueId__, uint RefMax, uint RelayValueId,
    uint ConsumeType, float ValueMultiplier, int ValueOffset);

/// <summary>What is counted.</summary>
[Master]
public sealed partial class BattleRefValueMaster(uint RefId, BattleRefValueType ValueType, uint ValueId);
