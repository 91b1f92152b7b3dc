namespace Kelm.Core;

/// <summary>The items that the game itself knows.</summary>
public enum ItemId : uint
{
    Money = 10003,
    GachaTicket = 20002,
}
