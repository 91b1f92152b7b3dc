/*
 * Holds one shield's level and the battle values stored beside it.
 */
#nullable disable

namespace Model.Shield;

[MessagePackObject]
public partial class UserShield
{
    [Key(0)] public uint ShieldId { get; set; }
    [Key(1)] public BattleParameter BattleParameter { get; set; }
    [Key(2)] public uint Level { get; set; }
}
