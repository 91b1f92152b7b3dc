#nullable disable

[Master]
public sealed partial class UnitMaster(uint UnitId, string DefaultName, QuestType TargetQuestType);
