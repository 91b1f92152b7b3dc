/*
 * Holds a King's grade, battle values and two separate level records, one of them for closeness,
 * and in a second type the level of a quirky.
 */
#nullable disable

namespace Model.King;

[MessagePackObject]
public partial class UserKing
{
    [Key(0)] public uint KingMasterId { get; set; }
    [Key(1)] public uint Grade { get; set; }
    [Key(2)] public BattleParameter BattleParameter { get; set; }
    [Key(3)] public LevelAndExp LevelAndExp { get; set; }
    [Key(4)] public LevelAndExp ClosenessLevelAndExp { get; set; }
}

[MessagePackObject]
public partial class UserKingQuirky
{
    [Key(0)] public uint KingQuirkyMasterId { get; set; }
    [Key(1)] public uint Level { get; set; }
}
