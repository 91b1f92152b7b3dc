#nullable disable

[Master, Many("Panels", typeof(DungeonPanelMaster), "PatternId", "PatternId")]
public sealed partial class DungeonPanelPatternMaster(uint PatternId, string PatternName, uint MaxDepth, string BackgroundPath);

[Master("PatternId", "PanelId")]
public sealed partial class DungeonPanelMaster(uint PatternId, uint PanelId, int Depth, int PositionY, uint[] NextPanelIds);
