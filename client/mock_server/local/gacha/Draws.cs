using Kelm.Core.Utils;

namespace MockServer.Local;

/// <summary>Behind which doors the player can still look, and which cards come out.</summary>
static class Draws
{
    /// <summary>Some doors stay open only for so many hours after the player's first day began.</summary>
    public static IEnumerable<GachaMaster> Open => GachaMaster.Table.All.Where(static gacha =>
        gacha.HoursLimit == 0 || TimeUtility.Now <= TimeUtility.FromUnixTimeToLocalTime(Player.Row.CreateUserAt).AddHours(gacha.HoursLimit));

    public static uint RemainOf(GachaMaster gacha) => Counts.Remain(gacha.TimesLimit, CountKind.Draw, gacha.GachaId, PeriodOf(gacha));

    public static void Count(GachaMaster gacha)
    {
        Counts.Add(CountKind.Draw, gacha.GachaId, 1, PeriodOf(gacha));
        Missions.Note(new(MissionConditionType.GachaCount, gacha.LotteryCount) { GachaGroupId = gacha.Group.GachaGroupId });
    }

    public static uint GaugeOf(GachaGroupMaster group) => Counts.Get(CountKind.DrawGauge, group.GachaGroupId);

    /// <summary>The cards in their order. The last ones can be promised better chances, and so is the one that fills the gauge.</summary>
    public static IEnumerable<CardMaster> Draw(GachaMaster gacha)
    {
        var gifts = new List<uint>(); // a gift shows as many faces as it can, and each is as likely as before
        for (var left = gacha.LotteryCount; left != 0; left--)
        {
            var card = Lottery.Draw(gacha.Group,
                gacha.IsGaugeAdd && FillsGauge(gacha.Group) ? Odds.FullGauge
                : left <= gacha.ConfirmedCount ? Odds.Confirmed
                : left <= gacha.ConfirmedCount + gacha.ConfirmedCount2 ? Odds.Confirmed2
                : Odds.Usual, gifts);
            if (gacha.CostType == CostType.Free) gifts.Add(card.Id);
            yield return card;
        }
    }

    /// <summary>What a new player should have drawn by now waits in the present box.</summary>
    public static void GiveMissed()
    {
        foreach (var gacha in GachaMaster.Table.All.Where(static gacha => gacha.Group.GachaType == GachaType.Tutorial && RemainOf(gacha) != 0))
        {
            Count(gacha);
            foreach (var card in Draw(gacha))
                Presents.Put(new() { RewardType = RewardType.Card, RewardId = card.Id, RewardNum = 1 }, $"「{gacha.Group.Name}」の肖像画です");
        }
    }

    static bool FillsGauge(GachaGroupMaster group)
    {
        if (group.GaugeCount == 0) return false;
        var isFull = GaugeOf(group) + 1 >= group.GaugeCount;
        Counts.Set(CountKind.DrawGauge, group.GachaGroupId, isFull ? 0 : GaugeOf(group) + 1);
        return isFull;
    }

    static Period PeriodOf(GachaMaster gacha) => gacha.ResetType == ResetType.Daily ? Period.Day : Period.None;
}
