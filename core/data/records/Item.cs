/*
 * Pairs an item's master id with a number, in two unrelated types of the same layout.
 */
#nullable disable

namespace Model.Item;

[MessagePackObject]
public partial class UserItem
{
    [Key(0)] public uint ItemMasterId { get; set; }
    [Key(1)] public uint Number { get; set; }
}

[MessagePackObject]
public partial class ConsumeItem
{
    [Key(0)] public uint ItemMasterId { get; set; }
    [Key(1)] public uint Number { get; set; }
}
