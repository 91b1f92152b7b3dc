/*
 * Records which panels of a card's ability board are open, each named by a pattern index and a
 * panel id.
 */
#nullable disable

namespace Model.AbilityBoard;

[MessagePackObject]
public partial class UserAbilityBoard
{
    [Key(0)] public uint CardMasterId { get; set; }
    [Key(1)] public OpenPanelId[] OpenPanelIds { get; set; }
}

[MessagePackObject]
public partial class OpenPanelId
{
    [Key(0)] public uint PatternArrayIndex { get; set; }
    [Key(1)] public uint PanelId { get; set; }
}
