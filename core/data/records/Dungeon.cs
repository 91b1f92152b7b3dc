#nullable disable

namespace Model.Dungeon;

[MessagePackObject]
public partial class DungeonPartyState
{
    [Key(0)] public DungeonBuff[] BuffList { get; set; }
    /// <summary>Millionths of the whole unit's HP.</summary>
    [Key(1)] public uint RestHpPpm { get; set; }
    [Key(2)] public DungeonKingState[] KingStateList { get; set; }
    /// <summary>Null when nothing waits on the panel.</summary>
    [Key(3)] public DungeonQuestData CurrentQuestInfo { get; set; }
    [Key(4)] public DungeonBuff[] ChoosingBuffs { get; set; }
}

[MessagePackObject]
public partial class DungeonKingState
{
    [Key(0)] public uint KingId { get; set; }
    [Key(1)] public uint Tension { get; set; }
    [Key(2)] public bool IsInvalid { get; set; }
    /// <summary>From this floor on a King who refused fights again.</summary>
    [Key(3)] public uint EnableFloorNo { get; set; }
}

[MessagePackObject]
public partial class DungeonFloor
{
    [Key(0)] public uint FloorNo { get; set; }
    [Key(1)] public BattleAttribute FloorAttribute { get; set; }
    [Key(2)] public uint PanelPatternId { get; set; }
    [Key(3)] public DungeonPanel[] Panels { get; set; }
}

[MessagePackObject]
public partial class DungeonPanel
{
    [Key(0)] public uint PanelId { get; set; }
    [Key(1)] public BattleAttribute PanelAttribute { get; set; }
    /// <summary>Shown until the panel is reached; None shows the real type.</summary>
    [Key(2)] public DungeonPanelType CoverPanelType { get; set; }
    [Key(3)] public DungeonPanelType PanelType { get; set; }
    [Key(4)] public uint NeedStamina { get; set; }
    /// <summary>1 once the party has reached the panel.</summary>
    [Key(5)] public uint State { get; set; }
    /// <summary>Percent of the full HP.</summary>
    [Key(6)] public uint RecoverValue { get; set; }
    [Key(7)] public uint RecommendPower { get; set; }
}

[MessagePackObject]
public partial class DungeonBuff
{
    [Key(0)] public uint BuffId { get; set; }
    [Key(1)] public uint FloorNo { get; set; }
    /// <summary>The King whose high tension brought it, or 0.</summary>
    [Key(2)] public uint KingMasterId { get; set; }
}

[MessagePackObject]
public partial class DungeonQuestData
{
    [Key(0)] public uint StageId { get; set; }
    [Key(1)] public uint RecommendPower { get; set; }
    [Key(2)] public BattleStageWaveData[] Waves { get; set; }
}

[MessagePackObject]
public partial class DungeonQuestResult
{
    /// <summary>0 is nobody, here and below.</summary>
    [Key(0)] public uint HighTensionKingId { get; set; }
    [Key(1)] public uint BadTensionKingId { get; set; }
}
