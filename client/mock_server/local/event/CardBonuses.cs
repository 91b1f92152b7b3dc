/*
 * Works out the extra event resources a unit earns. Of adds up the rates of its cards for each
 * drop, and RateOf finds a single card's rate from the event's bonus and the player's open panels.
 */
using MockServer.Database;
using MockServer.Logic;

namespace MockServer.Local;

/// <summary>Some cards bring more of what an event counts, the more so the further their boards are opened.</summary>
static class CardBonuses
{
    /// <summary>What the unit adds to a victory's drops.</summary>
    public static IEnumerable<RewardData> Of(uint eventId, uint unitId, IEnumerable<RewardData> drops)
    {
        // An unknown unit has no frames and so adds nothing.
        var frames = MockDatabaseUserUnit.Instance.FindByKey(unitId)?.Characters ?? [];
        foreach (var drop in drops.Where(static drop => drop.RewardType == RewardType.EventResource))
        {
            var percent = frames.Total(frame => RateOf(eventId, frame.MainCardId, drop.RewardId, static bonus => bonus.MainBonusRates)
                + ((uint[])[frame.SubCardId1, frame.SubCardId2, frame.SubCardId3, frame.SubCardId4])
                    .Total(card => RateOf(eventId, card, drop.RewardId, static bonus => bonus.SubBonusRates)));
            // Rounds down: 30 percent of 50 gives 15 more, but of 3 it gives 0 and no entry.
            if (drop.RewardNum.Times(percent) / 100 is > 0 and var more)
                yield return new() { RewardType = drop.RewardType, RewardId = drop.RewardId, RewardNum = more };
        }
    }

    static uint RateOf(uint eventId, uint cardId, uint resourceId, Func<EventCardBonusMaster, uint[]> ratesOf)
    {
        // A bonus with resource 0 holds for all resources of the event.
        if (EventCardBonusMaster.GetOrDefault((eventId, cardId)) is not { } bonus
            || (bonus.EventResourceId != 0 && bonus.EventResourceId != resourceId)) return 0;
        var roots = MockDatabaseUserAbilityBoard.Instance.FindByKey(cardId)?.OpenPanelIds.Count(
            static panel => panel.PatternArrayIndex == 0 && panel.PanelId != UserAbilityBoardExtensions.StartPanelId) ?? 0;
        // The count of panels picks the rate, and the last one holds beyond the end: with 10, 20,
        // 30 no panel gives 10 and five give 30.
        return ratesOf(bonus) is { Length: > 0 } rates ? rates[Math.Min(roots, rates.Length - 1)] : 0;
    }
}
