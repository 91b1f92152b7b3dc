#nullable disable

/// <summary>What one step of a skill does to one character: it executes something or grants a state.</summary>
[Master, Link("ExecuteEffect", typeof(BattleExecuteEffectMaster), "__ExecuteEffectId__", Optional = true),
 Link("State", typeof(BattleStateMaster), "__StateId__", Optional = true)]
public sealed partial class BattleActionEffectMaster(uint Id, uint Immediate, int HitRateValueId, uint __ExecuteEffectId__, uint __StateId__,
    uint StateFlag, int DurationValueId, int EffectValueId);

[Master]
public sealed partial class BattleExecuteEffectMaster(uint Id, BattleExecuteEffectType EffectType, uint[] TargetIds);
