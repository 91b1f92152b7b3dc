/// <summary>
/// Gives the tabs of the exchange shop their label and their place. GetName maps a tab to a text in
/// the class below, while GetPriority reads the first group of that type in the master table and
/// throws when there is none.
/// </summary>
public static class ItemTradeViewTypeHelper
{
    /// <summary>
    /// Only four tabs have a label: None, Crown and undefined numbers throw, so keep them away from
    /// this call.
    /// </summary>
    public static string GetName(this ItemTradeViewType type) => type switch
    {
        ItemTradeViewType.Card => ItemTradeMasterExtensionsStrings.TabCard,
        ItemTradeViewType.Gold => ItemTradeMasterExtensionsStrings.TabGold,
        ItemTradeViewType.Bottle => ItemTradeMasterExtensionsStrings.TabBottle,
        ItemTradeViewType.Paint => ItemTradeMasterExtensionsStrings.TabPaint,
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
    };

    /// <summary>Where the tab stands: the highest comes first.</summary>
    public static uint GetPriority(this ItemTradeViewType type) =>
        ItemTradeGroupMaster.Table.All.First(group => group.ItemTradeViewType == type).Priority;
}

/// <summary>
/// A new tab needs a text here and a case in GetName.
/// </summary>
[MasterStringHolder]
public static class ItemTradeMasterExtensionsStrings
{
    public static readonly MasterString TabCard = "額縁コイン交換";
    public static readonly MasterString TabGold = "ゴールド商店";
    public static readonly MasterString TabBottle = "小瓶交換";
    public static readonly MasterString TabPaint = "絵具交換";
}
