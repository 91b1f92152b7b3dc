namespace Kelm.MasterData.Extensions;

public static class ConsumeItemHelper
{
    /// <summary>Adds what is to be spent, if there is such an item and any of it is needed.</summary>
    public static void AddIfNotEmpty(this List<ConsumeItem> list, ItemMaster? item, uint needCount)
    {
        if (item != null && needCount != 0)
            list.Add(new() { ItemMasterId = item.Id, Number = needCount });
    }

    /// <summary>All that is to be spent.</summary>
    public static List<ConsumeItem> ToList(params ReadOnlySpan<(ItemMaster? Item, uint NeedCount)> needs)
    {
        var list = new List<ConsumeItem>();
        foreach (var (item, needCount) in needs) list.AddIfNotEmpty(item, needCount);
        return list;
    }
}
