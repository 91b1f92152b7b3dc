#nullable disable

/// <summary>How the panels of a floor lie. BackgroundPath has a place for the floor's attribute.</summary>
[Master, Many("Panels", typeof(DungeonPanelMaster), "PatternId", "PatternId")]
public sealed partial class DungeonPanelPatternMaster(uint PatternId, string PatternName, uint MaxDepth, string BackgroundPath);

[Master("PatternId", "PanelId")]
public sealed partial class DungeonPanelMaster(uint PatternId, uint PanelId, int Depth, int PositionY, uint[] NextPanelIds);
