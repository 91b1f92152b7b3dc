#nullable disable

/// <summary>A stage of the tutorial: only its stories.</summary>
[Master]
public sealed partial class TutorialQuestStageMaster(uint Id, uint BeforeScenarioId, uint AfterScenarioId) : IQuestStageMaster
{
    public BattleAttribute RecommendAttribute => BattleAttribute.None;
    public uint ExtraFlag => 0;
    public uint NeedStamina => 0;
    public uint LimitEditKingId => 0;
}
