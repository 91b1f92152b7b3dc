#nullable disable

[Master]
public sealed partial class UnitKingSerifMaster(uint Id, uint[] KingIds, string[] Serifs, DateTime StartAt, DateTime EndAt);
