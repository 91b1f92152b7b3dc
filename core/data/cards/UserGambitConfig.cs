/// <summary>The target rule that the player chose for one action of a King against one side.</summary>
[MessagePackObject]
public class UserGambitConfig
{
    [Key(0)] public KingActionIndex ActionIndex { get; set; }
    [Key(1)] public BattleFilterTargetTeam Team { get; set; }
    /// <summary>0 is none.</summary>
    [Key(2)] public uint GambitId { get; set; }
}
