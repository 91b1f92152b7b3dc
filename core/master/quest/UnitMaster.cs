#nullable disable

/// <summary>A unit that every player has.</summary>
[Master]
public sealed partial class UnitMaster(uint UnitId, string DefaultName, QuestType TargetQuestType);
