/// <summary>
/// Lists the effects that a battle can execute, the values they can refer to, and what can be
/// counted or monitored.
/// </summary>
public enum BattleExecuteEffectType
{
    None = 0,
    Attack = 100, Recover = 101,
    /// <summary>
    /// Add, Sub and Set end in 0, 1 and 2 here, but SetContextVariable is 501 and
    /// AddContextVariable 502, so the last digit doesn't tell the operation.
    /// </summary>
    SolidValueHpAdd = 110, SolidValueHpSub = 111, SolidValueHpSet = 112,
    MaxHpCoefHpAdd = 120, MaxHpCoefHpSub = 121, MaxHpCoefHpSet = 122,
    ActiveSkillGaugeAdd = 200, ActiveSkillGaugeSub = 201, ActiveSkillGaugeSet = 202,
    TensionAdd = 210, TensionSub = 211, TensionSet = 212,
    InvalidateState = 300, FixStateDuration = 301,
    ResetCounter = 400, ResetTrigger = 410,
    SetContextVariable = 501, AddContextVariable = 502,
}

public enum BattleRefValueType
{
    Undefined = 0,
    StateCount = 10, StateCrassificationCount = 11,
    CounterValue = 20,
    ParameterValue = 30, ParameterBuffValue = 31,
    CharaValue = 40,
    ContextSourceValue = 50, ContextVariable = 51,
}

public enum BattleCountTargetType { Invalid = 0, AttackSkillEffectValue = 1, DefeatNum = 2, DamageValue = 3 }

public enum BattleMonitoringValueTarget { None = 0, HpRate = 1, StateCount = 2, Tension = 3 }
