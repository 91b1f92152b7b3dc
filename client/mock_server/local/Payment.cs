using Kelm.Core;
using MockServer.Database;
using MockServer.Logic;

namespace MockServer.Local;

/// <summary>Takes what something costs, or refuses and takes nothing.</summary>
static class Payment
{
    /// <param name="cost">Of everything together: a large number of pieces must not become cheap.</param>
    public static void Take(CostType type, ulong cost, uint itemId = 0)
    {
        if (cost > uint.MaxValue) throw Refusal.Because(type == CostType.Item ? Refusal.NotEnoughItems : Refusal.NotEnoughCurrency);
        if (type == CostType.Item) MockLogicUserItem.Consume(itemId, (uint)cost);
        else MockLogicUserStatus.Pay(type, (uint)cost);
    }

    /// <summary>Refuses what is meant for something else.</summary>
    /// <param name="costsMoney">Whether money goes with it.</param>
    public static void CheckKind(ConsumeItem[]? items, ItemType kind, bool costsMoney = false)
    {
        if (items?.All(item => item.ItemMasterId == (uint)ItemId.Money ? costsMoney : ItemMaster.Get(item.ItemMasterId).ItemType == kind) == false)
            throw Refusal.Because(Refusal.WrongItem);
    }

    /// <summary>For what grows: refused also unless the money among the items is exactly what the growth costs now.</summary>
    public static MockDataUserItem[] Take(ConsumeItem[] items, uint money)
    {
        Check(items, money);
        return Take(items);
    }

    /// <summary>Refuses what <see cref="Take(ConsumeItem[], uint)"/> would, and takes nothing.</summary>
    public static void Check(ConsumeItem[] items, uint money)
    {
        var offered = items.Where(static item => item.ItemMasterId == (uint)ItemId.Money).Total(static item => item.Number);
        if (offered != money) throw Refusal.Because(Refusal.OtherPrice);
        if (Sum(items).Any(IsMissing)) throw Refusal.Because(Refusal.NotEnoughItems);
    }

    /// <summary>The items that changed.</summary>
    public static MockDataUserItem[] Take(ConsumeItem[]? items)
    {
        var costs = Sum(items ?? []);
        if (costs.Any(IsMissing)) throw Refusal.Because(Refusal.NotEnoughItems);
        foreach (var (id, number) in costs) Missions.Note(new(MissionConditionType.ItemUse, (uint)number) { ItemId = id });
        return [.. costs.Select(static cost => MockLogicUserItem.Consume(cost.Id, (uint)cost.Number))];
    }

    static (uint Id, ulong Number)[] Sum(ConsumeItem[] items) =>
    [
        .. items.GroupBy(static item => item.ItemMasterId, static item => item.Number)
            .Select(static numbers => (numbers.Key, numbers.Aggregate(0ul, static (sum, number) => sum + number))),
    ];

    static bool IsMissing((uint Id, ulong Number) cost) => (MockDatabaseUserItem.Instance.FindByKey(cost.Id)?.Number ?? 0) < cost.Number;
}
