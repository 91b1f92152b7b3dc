#nullable disable

/// <summary>Pictures and voices of the title screen.</summary>
[Master]
public sealed partial class TitleMaster(uint Id, DateTime StartAt, DateTime EndAt, string[] ResourcePaths, uint[] CardIds);

/// <summary>A picture between two screens, and what its King says.</summary>
[Master]
public sealed partial class TransitionMaster(uint Id, uint KingId, string Serif, string ImagePath, DateTime StartAt, DateTime EndAt);
