#nullable disable

/// <summary>A rule by which a character picks its target, chosen by the player. Row 0 stands for no rule.</summary>
[Master]
public sealed partial class GambitMaster(uint Id, string Name, BattleFilterTargetTeam TargetTeam, bool IsPriorWeakAttribute, GambitType Type,
    GambitTargetParamType TargetParamType, uint TargetStateClassification, bool IsReverse);
