namespace Kelm.Core;

/// <summary>The items that the game itself knows.</summary>
public enum ItemId : uint
{
    Money = 10003,
    GachaTicket = 20002,
    /// <summary>Comes with every card drawn for crystals.</summary>
    Crown = 100001,
}
