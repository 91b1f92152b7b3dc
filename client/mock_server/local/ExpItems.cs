/*
 * Adds up the experience that consumed items yield at the campaign's rate, once Payment.CheckKind
 * has gone over the whole set.
 */
using Kelm.Core;
using Kelm.UIParts.Campaign;
using MockServer.Logic;

namespace MockServer.Local;

static class ExpItems
{
    /// <summary>What the items give today: exactly what the player was shown.</summary>
    public static uint GetExp(ConsumeItem[] items, ItemType kind, CampaignCategory category)
    {
        Payment.CheckKind(items, kind, costsMoney: true);
        var rate = new CampaignModel(category).ExpRate;
        // Money lies among the items as part of the price, so it is left out before AddExp is
        // looked up.
        return items.Where(static item => item.ItemMasterId != (uint)ItemId.Money)
            .Total(item => (ulong)item.Number * CampaignModel.Apply(rate, ItemMaster.Get(item.ItemMasterId).GetValues<ExpItemValues>().AddExp));
    }
}
