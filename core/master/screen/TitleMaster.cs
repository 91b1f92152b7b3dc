#nullable disable

[Master]
public sealed partial class TitleMaster(uint Id, DateTime StartAt, DateTime EndAt, string[] ResourcePaths, uint[] CardIds);

[Master]
public sealed partial class TransitionMaster(uint Id, uint KingId, string Serif, string ImagePath, DateTime StartAt, DateTime EndAt);
