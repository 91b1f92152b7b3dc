#nullable disable

/// <summary>What a King says to a friend of this closeness.</summary>
[Master]
public sealed partial class AlbumKingSerifMaster(uint Id, uint KingId, uint ClosenessLevel, string Serif, DateTime StartAt, DateTime EndAt);

[Master]
public sealed partial class CharaTrainingSerifMaster(uint Id, uint KingId, string Serif, DateTime StartAt, DateTime EndAt);

[Master]
public sealed partial class BattleResultSerifMaster(uint Id, uint KingId, string[] SerifNormal, string[] SerifPraise, string[] SerifBoast,
    string[] SerifTease, DateTime StartAt, DateTime EndAt);
