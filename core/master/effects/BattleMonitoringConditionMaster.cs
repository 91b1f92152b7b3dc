#nullable disable

/// <summary>A condition that the battle keeps watching on a set of characters.</summary>
[Master]
public sealed partial class BattleMonitoringConditionMaster(uint Id, BattleMonitoringValueTarget VaueTarget, uint TargetId, uint ValueFrom,
    uint ValueTo, int TargetFilterId, uint NeedCount);

/// <summary>A state that characters hold as long as a watched condition is met.</summary>
public interface IBattleConditionalState
{
    BattleMonitoringConditionMaster Condition { get; }
    int TargetFilterId { get; }
    BattleStateMaster State { get; }
    int EffectValue { get; }
}
