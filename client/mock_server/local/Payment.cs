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

    /// <summary>The items that changed.</summary>
    public static MockDataUserItem[] Take(ConsumeItem[]? items)
    {
        var costs = (items ?? []).GroupBy(static item => item.ItemMasterId, static item => item.Number)
            .Select(static numbers => (Id: numbers.Key, Number: numbers.Aggregate(0ul, static (sum, number) => sum + number))).ToArray();
        if (costs.Any(static cost => (MockDatabaseUserItem.Instance.FindByKey(cost.Id)?.Number ?? 0) < cost.Number))
            throw Refusal.Because(Refusal.NotEnoughItems);
        return [.. costs.Select(static cost => MockLogicUserItem.Consume(cost.Id, (uint)cost.Number))];
    }
}
