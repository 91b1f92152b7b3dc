#nullable disable

/// <summary>A talk between Kings of one unit: each says the line at his place.</summary>
[Master]
public sealed partial class UnitKingSerifMaster(uint Id, uint[] KingIds, string[] Serifs, DateTime StartAt, DateTime EndAt);
