/*
 * Checks how items, exchanges, rewards and missions are read from master tables. A test builds
 * rows with Row, naming just the columns that matter to it, hands them to Load and then calls the
 * static lookups, which find the loaded rows. Several of these lookups leave out rows by their
 * StartAt and EndAt, so the clock is pinned to s_now before a test runs and released by Dispose
 * after it.
 */
using static Tests.Master.MasterRows;

namespace Tests.Master;

public sealed class EconomyMasterTests : IDisposable
{
    static readonly DateTime s_now = new(2030, 5, 1, 12, 0, 0);

    /// <summary>
    /// xUnit makes a new instance of the class for each test, so the clock is set again each time
    /// and no test inherits another's time.
    /// </summary>
    readonly TestClock _clock = new(s_now);

    public void Dispose() => _clock.Dispose();

    [Fact]
    public void AnItemsNumbersMeanWhatItsKindSays()
    {
        Assert.Equal(500u, Item(ItemType.KingExp, 500).GetValues<ExpItemValues>().AddExp);
        Assert.Equal(500u, Item(ItemType.EquipmentExp, 500).GetValues<ExpItemValues>().AddExp);
        // The numbers 3 and 5 come out as SR and SSR, while the 0 in Value1 adds no entry to the
        // list.
        Assert.Equal([CardRarity.SR, CardRarity.SSR], Item(ItemType.ArtSupplies, 0, 3, 5).GetValues<ArtSuppliesItemValues>().TargetCardRarities);
        // Asking for a value type that doesn't belong to the item's kind throws, so a caller must
        // look at ItemType first.
        Assert.Throws<InvalidCastException>(() => Item(ItemType.TensionUp, 1).GetValues<GiftItemValues>());
        Assert.Throws<InvalidCastException>(() => Item(ItemType.Common, 1).GetValues<GiftItemValues>());

        static ItemMaster Item(ItemType type, uint value1, uint value2 = 0, uint value3 = 0) =>
            Row<ItemMaster>(new { ItemType = type, Value1 = value1, Value2 = value2, Value3 = value3 });
    }

    [Fact]
    public void AnExchangeTakesTheItemsOfItsOpenOffers()
    {
        // Offer 4 ended a second ago, and offer 8 repeats item 10. No group row 1 is loaded, so
        // the item lookup works from the offers alone.
        Load(Trade(3, item: 10), Trade(4, item: 40, s_now.AddSeconds(-1)), Trade(5, item: 20), Trade(8, item: 10),
            Row<ItemTradeGroupMaster>(new { ItemTradeGroupId = 3, ItemTradeViewType = ItemTradeViewType.Card, Priority = 1, EndAt = s_now.AddSeconds(-1) }),
            Row<ItemTradeGroupMaster>(new { ItemTradeGroupId = 4, ItemTradeViewType = ItemTradeViewType.Card, Priority = 2 }),
            Row<ItemTradeGroupMaster>(new { ItemTradeGroupId = 7, ItemTradeViewType = ItemTradeViewType.Card, Priority = 3 }));

        // Offers 3, 5 and 8 are open, and their items 10, 20 and 10 are reduced to one entry each.
        Assert.Equal([10u, 20], ItemTradeMaster.GetTradeItemIds(1));
        Assert.Empty(ItemTradeMaster.GetTradeItemIds(2));
        // Group 3 has priority 1 but has ended, so open group 4 answers with 2, ahead of group 7.
        Assert.Equal((2u, "額縁コイン交換"), (ItemTradeViewType.Card.GetPriority(), ItemTradeViewType.Card.GetName()));
        Assert.Throws<InvalidOperationException>(() => ItemTradeViewType.Gold.GetPriority());

        static ItemTradeMaster Trade(uint id, uint item, DateTime? end = null) =>
            Row<ItemTradeMaster>(new { ItemTradeMasterId = id, ItemTradeGroupId = 1, TradeItemId = item, EndAt = end ?? DateTime.MaxValue });
    }

    [Fact]
    public void ARewardHasANameAndADescription()
    {
        // The ids are all 1, so the reward type alone decides which table is read. A card's name
        // joins CardName with the name of its king, and a shield takes its description from its
        // level row.
        Load(Row<ItemMaster>(new { Id = 1, Name = "薬", Description = "効く" }), Row<KingMaster>(new { Id = 1, CharacterName = "アオ" }),
            Row<CardMaster>(new { Id = 1, CardName = "海の", __KingId__ = 1 }), Row<ShieldMaster>(new { ShieldId = 1, ShieldName = "盾" }),
            Row<ShieldLevelMaster>(new { ShieldId = 1, Level = 1, Description = "硬い" }), Row<EventQuestStageMaster>(new { Id = 1, StageName = "奥" }),
            Row<EventResourceMaster>(new { Id = 1, Name = "点", Description = "貯まる" }), Row<EquipmentMaster>(new { Id = 1, Name = "剣", Description = "切れる" }),
            new RewardTypeMaster(1000, "体力", ""));

        // Quirky and the undefined number 77 give a placeholder text instead of an exception.
        Assert.Equal(["薬:効く", "海のアオ:", "盾:硬い", "奥:", "点:貯まる", "剣:切れる", "体力:", "NotSupported:NotSupported", "NotSupported:NotSupported"],
            new[] { RewardType.Item, RewardType.Card, RewardType.Shield, RewardType.EventQuestStageOpen, RewardType.EventResource, RewardType.Equipment,
                RewardType.Stamina, RewardType.Quirky, (RewardType)77 }.Select(type => Reward(type))
                    .Select(reward => $"{reward.GetName()}:{reward.GetDescription()}"));
        // A count of 1 is left out by GetName but written by GetNameAndNum; larger counts get a
        // thousands separator.
        Assert.Equal(("薬×12,345", "薬×1"), (Reward(RewardType.Item, 12345).GetName(), Reward(RewardType.Item).GetNameAndNum()));

        static RewardData Reward(RewardType type, uint num = 1) => new() { RewardType = type, RewardId = 1, RewardNum = num };
    }

    [Fact]
    public void AMissionLiesInTheTableOfItsKind()
    {
        // Mission 1 stands in two tables, and condition 3 has a different text in each condition
        // table, so reading the wrong table would show in the result.
        Load(Row<MissionMaster>(new { MissionId = 1, MissionConditionId = 3 }),
            Row<MissionPassMissionMaster>(new { MissionId = 2, MissionPassConditionId = 3 }),
            Row<PanelMissionMaster>(new { MissionId = 1, MissionConditionId = 3 }), Row<MissionMaster>(new { MissionId = 5, StartAt = s_now.AddSeconds(1) }),
            Row<MissionConditionMaster>(new { MissionConditionId = 3, Description = "一勝" }),
            Row<MissionPassConditionMaster>(new { MissionPassConditionId = 3, Description = "二勝" }));

        // The nulls have different causes: mission 2 exists just as a pass mission, mission 5
        // begins a second from now, and a friend invitation doesn't fall back to mission 1 of
        // MissionMaster.
        Assert.Equal(["一勝", "二勝", "一勝", null, null, null], new (MissionType, uint)[]
        {
            (MissionType.WeeklyMission, 1), (MissionType.MissionPassDailyMission, 2), (MissionType.PanelMission, 1),
            (MissionType.DailyMission, 2), (MissionType.NormalMission, 5), (MissionType.FriendInvitationMission, 1),
        }.Select(mission => mission.Item1.GetMaster(mission.Item2)?.GetCondition().Description));
    }
}
