#nullable disable

/// <summary>A state that changes a rule of the battle. <paramref name="TargetIds"/> mean something else for each type.</summary>
[Master]
public sealed partial class BattleSpecialStateMaster(uint Id, BattleSpecialStateType StateType, uint[] TargetIds);
