/*
 * Sends the requests of shop, presents, trades, missions, season pass, equipment and account
 * transfer to a served device and checks the answers. Tests that depend on particular numbers load
 * their own rows with Rules.Load before they log in. Local functions repeat a request, so that a
 * test can show what the second or third call changes. Restarts show that something was saved, and
 * moves of the clock show what a new day or month renews.
 */
using Framework.View.UIParts.Banner;
using Kelm.Network;
using Vintrel.Network;
using static Tests.Master.MasterRows;

namespace Tests;

/// <summary>What is bought, traded, collected and received.</summary>
public sealed class LocalShopTests : IDisposable
{
    readonly ServedDevice _device = new();

    public void Dispose() => _device.Dispose();

    Api.User.Login.Response LogIn() => _device.Ask(new Api.User.Login.Request());

    /// <summary>
    /// The call must throw exactly a RequestException, and its message must contain the given
    /// words, so that a refusal for another reason does not pass.
    /// </summary>
    void Refuse(Func<object> call, string why) => Assert.Contains(why, Assert.Throws<RequestException>(call).Message);

    [Fact]
    public void The_shop_pays_out_each_receipt_once_and_free_things_come_as_presents()
    {
        LogIn();
        _device.Ask(new Api.Purchase.Register.Request { Birthday = "1990-1-1" });
        var products = _device.Ask(new Api.Purchase.List.Request()).PurchaseItems;
        // Distinct keeps the order of first appearance, so this also checks that the packs are
        // listed before the crystals.
        Assert.Equal([ShopCategoryType.ItemPack, ShopCategoryType.Crystal], products.Select(product => product.ShopCategoryType).Distinct());
        var crystals = products.First(product => product.ShopCategoryType == ShopCategoryType.Crystal);
        // A receipt is the product and a transaction, joined by a slash. The transaction tells a
        // repeated receipt from a new purchase.
        Api.Purchase.Receipt.Response Cash(string transaction) =>
            _device.Ask(new Api.Purchase.Receipt.Request { Receipt = $"{crystals.ProductId}/{transaction}" });
        var paid = Cash("a");
        Assert.True(paid is { ResponseType: ShopResponseType.Success, IsFirstPurchase: true });
        // The player starts with 3000 paid crystals, and this product adds 100.
        Assert.Equal(3000 + crystals.RewardDataList[0].RewardNum, paid.ReceivedReward.UserCurrency.PaymentCurrency);
        var again = Cash("a"); // its answer got lost
        // The repeated receipt succeeds and names its reward again, but the balance stays at 3100.
        // A client that missed the first answer can therefore ask again without being paid twice.
        Assert.Equal((ShopResponseType.Success, 3100u), (again.ResponseType, again.ReceivedReward.UserCurrency.PaymentCurrency));
        Assert.Equal(100u, Assert.Single(again.ReceivedReward.RewardResults).Reward.RewardNum);
        Assert.True(Cash("b") is { ResponseType: ShopResponseType.Success, IsFirstPurchase: false });

        // The price above zero keeps out the free product, which is taken by another request.
        var once = products.First(product => product is { TimesLimit: 1, Price: > 0 });
        // The query is lazy: the ten requests are sent while Count runs through it, and a second
        // pass would send them again. Each has a transaction of its own, so nine fail by the limit
        // of the product and not as repeated receipts.
        var receipts = Enumerable.Range(0, 10).Select(i => _device.Ask(new Api.Purchase.Receipt.Request { Receipt = $"{once.ProductId}/{i}" }).ResponseType);
        Assert.Equal(1, receipts.Count(type => type == ShopResponseType.Success));

        var free = products.Single(product => product.IsBadge);
        Response Take() => _device.Ask(new Api.Shop.FreeReward.Receive.Request { FreeRewardItemId = free.FreeRewardItemId });
        // The free thing does not go to the player directly but waits as a present, which the
        // notification counts.
        Assert.Equal(1, Take().CommonResponse.CommonGameStatus.Notifications[NotificationType.Present]);
        Refuse(Take, "上限");
        // The present must outlast a restart before it is received.
        _device.Restart();
        var present = Assert.Single(_device.Ask(new Api.Present.Top.Request()).PresentRewards);
        // No present has the number 77. It is reported as failed and does not keep the other one
        // from being received.
        var received = _device.Ask(new Api.Present.Result.Request { PresentIds = [present.PresentId, 77] });
        // The answer gives the new total, so the 20 that the player already had are added to the
        // reward.
        Assert.Equal(free.RewardDataList[0].RewardNum + 20, Assert.Single(received.ReceivedRewards.UserItems).Number);
        Assert.Equal([77ul], received.FailedPresentIds);
        Assert.Empty(_device.Ask(new Api.Present.Top.Request()).PresentRewards);
        // Once received, the present leaves the list and is found in the log under the same
        // number.
        Assert.Equal(present.PresentId, Assert.Single(_device.Ask(new Api.Present.Log.Request()).PresentLogs).PresentId);

        var offer = _device.Ask(new Api.ShopItem.List.Request()).ShopItems.First(item => item.RewardData.RewardId == 20002);
        Api.ShopItem.Purchase.Response Buy() => _device.Ask(new Api.ShopItem.Purchase.Request { ShopItemId = offer.Id, Price = offer.Price });
        // RemainCount comes down by one with each purchase. The third is refused, so the offer
        // allowed two; by 1 May the count is full again and the first purchase leaves one.
        Assert.Equal(offer.RemainCount - 1, Buy().ResultShopItemData.RemainCount);
        Buy();
        Refuse(Buy, "上限");
        _device.Clock.Set(new(2024, 5, 1));
        Assert.Equal(offer.RemainCount - 1, Buy().ResultShopItemData.RemainCount);
    }

    /// <summary>Noon of 10 April 2024. The presents are the daily ones of the pack and the AP.</summary>
    [Fact]
    public void Packs_keep_their_promises_and_purchases_their_limits()
    {
        LogIn();
        // The list is asked for anew at each call, because the remaining days and extras change
        // with purchases and with the clock.
        Api.Purchase.List.PurchaseItem Find(string id) => _device.Ask(new Api.Purchase.List.Request()).PurchaseItems.Single(item => item.ProductId == id);
        PurchaseErrorFlag Check(string id) => _device.Ask(new Api.Purchase.Check.Request { ProductId = id }).PurchaseErrorFlag;
        // Returns the rewards alone. Whoever buys the same product again must pass another
        // transaction, or it would count as the same receipt.
        RewardData[] Buy(string id, int transaction = 1)
        {
            var answer = _device.Ask(new Api.Purchase.Receipt.Request { Receipt = $"{id}/{transaction}" });
            return [.. answer.ReceivedReward.RewardResults.Select(static result => result.Reward)];
        }
        uint Register(string birthday) => _device.Ask(new Api.Purchase.Register.Request { Birthday = birthday }).MaxMonthPurchased;

        Assert.Equal(PurchaseErrorFlag.BirthDayUnRegistered, Check("kelm.crystal.2"));
        // The clock stands at 10 April 2024, so this birthday lies one day ahead and is refused.
        Refuse(() => _device.Ask(new Api.Purchase.Register.Request { Birthday = "2024-4-11" }), "誕生日");
        // Both limits change on the birthday itself. Born on 2006-4-10 the player is 18 today and
        // has no limit, which is told as 0; a day younger means 17 and 20000. Born on 2008-4-10
        // the player is 16 and still has 20000; a day younger means 15 and 5000. The order
        // matters, since the last birthday stays registered for the purchases below.
        Assert.Equal([0u, 20000u, 20000u, 5000u], new[] { "2006-4-10", "2006-4-11", "2008-4-10", "2008-4-11" }.Select(Register));
        // The second reward is the extra one with the larger sum for the first three purchases,
        // 300, and 200 from the fourth on, when ExtraTimesRemain has come down to 0.
        Assert.Equal([300u, 300u, 300u, 200u], Enumerable.Range(1, 4).Select(i => Buy("kelm.crystal.2", i)[1].RewardNum));
        Assert.Equal(4800u, _device.Ask(new Api.Purchase.List.Request()).TotalMonthPurchased);
        // Four purchases came to 4800, so one costs 1200. A fifth would make 6000 and pass the
        // limit of 5000, while the smaller product still fits into the remaining 200.
        Assert.Equal((PurchaseErrorFlag.OverPurchased, PurchaseErrorFlag.None), (Check("kelm.crystal.2"), Check("kelm.crystal.1")));
        Assert.Equal(0u, Find("kelm.crystal.2").ExtraTimesRemain);
        // The limit holds for the receipt too, not only for the check before it, and is answered
        // with Invalid instead of an exception.
        Assert.Equal(ShopResponseType.Invalid, _device.Ask(new Api.Purchase.Receipt.Request { Receipt = "kelm.crystal.2/5" }).ResponseType);
        MockServer.Local.Player.Change(static row => row.PurchaseBirthday = 0); // grown up

        Buy("kelm.pack.week");
        // The day of purchase is the first of the seven, so six remain. The pack cannot be bought
        // again while it runs.
        Assert.Equal((6u, PurchaseErrorFlag.OverPurchaseCount), (Find("kelm.pack.week").DaysRemain, Check("kelm.pack.week")));
        Assert.Equal(200u, Assert.Single(Buy("kelm.pack.ap")).RewardNum);
        uint[] Presents() => [.. _device.Ask(new Api.Present.Top.Request()).PresentRewards.Select(static present => present.RewardData.RewardNum)];
        // Only the AP wait as a present on the day of purchase; the pack sends its first present
        // on the next day.
        Assert.Equal([200u], Presents());
        _device.Clock.Set(new(2024, 4, 13));
        LogIn();
        LogIn();
        // Three days later three of the six remain, and the presents are the AP and three daily
        // ones. The days without a login are made up for, and the second login on the same day
        // adds nothing.
        Assert.Equal((3u, 4), (Find("kelm.pack.week").DaysRemain, Presents().Length));
        _device.Clock.Set(new(2024, 5, 1));
        LogIn();
        // The pack ran out in the meantime: its six daily presents and the AP make 7, no more came
        // afterwards, and it can be bought again.
        Assert.Equal((0u, 7, PurchaseErrorFlag.None), (Find("kelm.pack.week").DaysRemain, Presents().Length, Check("kelm.pack.week")));
    }

    [Fact]
    public void An_offer_costs_what_the_player_has_seen()
    {
        Rules.Load([Row<ItemMaster>(new { Id = 60002 })]);
        LogIn();
        // Single also demands that exactly one offer has a discount.
        var offer = _device.Ask(new Api.ShopItem.List.Request()).ShopItems.Single(static item => item.Discount != 0);
        Api.ShopItem.Purchase.Response Buy(uint price) => _device.Ask(new Api.ShopItem.Purchase.Request { ShopItemId = offer.Id, Price = price });
        // The pattern with var matches whatever comes and only gives the balance a name. Paid and
        // free crystals are added up, so it does not matter from which of them the price is taken.
        uint Pay() => Buy(offer.DiscountPrice).UserCurrency is var left ? left.PaymentCurrency + left.FreeCurrency : 0;
        // The full price is not what the offer costs now, so the purchase is refused although the
        // player would pay more.
        Refuse(() => Buy(offer.Price), "費用が変わりました");
        // The left call runs first, so this is the balance after one purchase minus the balance
        // after two, which is the price of the second.
        Assert.Equal(120u, Pay() - Pay());
    }

    [Fact]
    public void Items_are_exchanged_as_long_as_there_are_offers_and_room()
    {
        // Offer 1 may be taken three times, offers 2 and 3 have no limit, and offer 4 ended in
        // 2020. Item 50 gets a low maximum, so that a reward can run out of room.
        Rules.Load(
        [
            Row<ItemTradeMaster>(new { ItemTradeMasterId = 1, Cost = 5, TimesLimit = 3, TradeItemId = Rules.Thread, RewardType = RewardType.Item,
                RewardId = Rules.Medal, RewardNum = 2 }),
            Row<ItemTradeMaster>(new { ItemTradeMasterId = 2, Cost = 1, TradeItemId = Rules.Thread,
                RewardType = RewardType.Item, RewardId = 50, RewardNum = 9 }),
            Row<ItemTradeMaster>(new { ItemTradeMasterId = 3, Cost = 2, TradeItemId = Rules.Thread, RewardType = RewardType.Item,
                RewardId = Rules.Medal, RewardNum = 1 }),
            Row<ItemTradeMaster>(new { ItemTradeMasterId = 4, Cost = 1, TradeItemId = Rules.Thread, RewardType = RewardType.Item,
                RewardId = Rules.Medal, EndAt = new DateTime(2020, 1, 1) }),
            Row<PieceTradeMaster>(new { CardRarity = CardRarity.SSR, RewardType = RewardType.Item, RewardId = Rules.Gift, RewardNum = 3 }),
            Row<ItemMaster>(new { Id = 50, MaxNum = 25 }),
        ]);
        LogIn();
        // The ended offer is not listed. A 0 here means that an offer has no limit, not that it is
        // used up: offer 2 can be traded below.
        Assert.Equal([3u, 0u, 0u], _device.Ask(new Api.ItemTrade.List.Request()).TradeRewards.Select(offer => offer.TimesRemain));
        Api.ItemTrade.Trade.Response Trade(uint offer, uint count) =>
            _device.Ask(new Api.ItemTrade.Trade.Request { ItemTradeMasterId = offer, TradeCount = count });
        var traded = Trade(1, 2);
        // Two trades at 5 take 10 of 20 threads, add 2 * 2 to 20 medals, and leave one of the
        // three times.
        Assert.Equal((10u, 24u, 1u), (traded.UserItem.Number, traded.RewardResult.UserItems[0].Number, traded.TimesRemain));
        // Only one trade is left, so asking for two is refused as a whole.
        Refuse(() => Trade(1, 2), "上限");
        // Eleven threads are needed and ten are left, one too few.
        Refuse(() => Trade(2, 11), "アイテムが足りません");
        // 2 * 2^31 is 2^32, which would wrap to 0 in 32 bits and make the trade free. It must be
        // refused as too dear.
        Refuse(() => Trade(3, 1u << 31), "アイテムが足りません");
        Refuse(() => Trade(3, 0), "数をえらんで");
        // An offer that is no longer listed can still be named by its number, so the trade checks
        // the end as well.
        Refuse(() => Trade(4, 1), "終了しました");
        // Nine more would pass the maximum of 25, so the whole reward goes to the presents and no
        // changed item is returned.
        var full = Trade(2, 1);
        Assert.True(full.RewardResult is { IsExistsPresentAdd: true, UserItems.Length: 0 });
        Assert.Equal(9u, Assert.Single(_device.Ask(new Api.Present.Top.Request()).PresentRewards).RewardData.RewardNum);

        var pieces = _device.Ask(new Api.PieceTrade.Trade.Request { ConsumeItemList = [new() { ItemMasterId = Rules.Piece, Number = 4 }] });
        // Four pieces leave 16 of 20 and bring 4 * 3 = 12 gifts on top of the 20 already there.
        Assert.Equal((16u, 32u), (pieces.UserItemList[0].Number, pieces.RewardResult.UserItems[0].Number));
    }

    [Fact]
    public void Missions_count_what_the_player_does_and_sheets_follow_each_other()
    {
        // The daily mission 1 wants two plays of any kind, mission 2 one play of a Sub stage, and
        // mission 3 seven days of login. The two panels form one group, each with a single mission
        // on the same condition as mission 1, so the same plays could count for both.
        Rules.Load(
        [
            Row<MissionConditionMaster>(new { MissionConditionId = 1, MissionConditionType = MissionConditionType.QuestPlayCount, ClearCount = 2 }),
            Row<MissionConditionMaster>(new { MissionConditionId = 2, MissionConditionType = MissionConditionType.QuestPlayCount,
                ClearCount = 1, QuestStageType = QuestStageType.Sub }),
            Row<MissionConditionMaster>(new { MissionConditionId = 3, MissionConditionType = MissionConditionType.LoginCount, ClearCount = 7 }),
            Row<MissionMaster>(new { MissionId = 1, MissionConditionId = 1, MissionRewardGroupId = 1, MissionType = MissionType.DailyMission }),
            Row<MissionMaster>(new { MissionId = 2, MissionConditionId = 2, MissionRewardGroupId = 1, MissionType = MissionType.NormalMission }),
            Row<MissionMaster>(new { MissionId = 3, MissionConditionId = 3, MissionRewardGroupId = 1, MissionType = MissionType.NormalMission }),
            Row<MissionRewardGroupMaster>(new { MissionRewardGroupId = 1, RewardType = RewardType.FreeDia, RewardNum = 5 }),
            Row<PanelMissionGroupMaster>(new { GroupId = 1, CompleteRewardGroupId = 1 }),
            Row<PanelMissionPanelMaster>(new { PanelId = 1, GroupId = 1, Order = 1 }),
            Row<PanelMissionPanelMaster>(new { PanelId = 2, GroupId = 1, Order = 2 }),
            Row<PanelMissionMaster>(new { MissionId = 1, PanelId = 1, MissionConditionId = 1, MissionRewardGroupId = 1 }),
            Row<PanelMissionMaster>(new { MissionId = 2, PanelId = 2, MissionConditionId = 1, MissionRewardGroupId = 1 }),
        ]);
        LogIn();
        LogIn(); // the same day
        // The start of a battle is enough to count as a play; no result is ever sent. The stage is
        // a Main one, so mission 2 must not move.
        UserGameStatus Play() =>
            _device.Ask(new Api.Quest.Battle.Start.Request
            {
                QuestStageId = new() { Type = QuestStageType.Main, Id = 1 }, UnitId = 1,
            }).CommonResponse.CommonGameStatus;
        Assert.All(Play().MissionUpdates, update => Assert.Equal((1u, MissionStatus.Playing), (update.AddProgress, update.MissionStatus)));
        // The second play clears the daily mission and the mission of the first panel. Both have
        // the number 1, so the type tells them apart. The second panel is not yet counted.
        Assert.Equal([(1u, MissionType.DailyMission), (1u, MissionType.PanelMission)],
            Play().MissionUpdates.Where(update => update.MissionStatus == MissionStatus.ClearNotReceived)
                .Select(update => (update.MissionMasterId, update.MissionType)));
        // Cleared missions count no further, and the second panel waits until the reward of the
        // first is taken.
        Assert.Empty(Play().MissionUpdates);

        _device.Restart();
        // The progress has outlasted the restart. Two logins on one day count once, so mission 3
        // stands at 1.
        Assert.Equal([(2u, MissionStatus.ClearNotReceived), (0u, MissionStatus.Playing), (1u, MissionStatus.Playing)],
            _device.Ask(new Api.Mission.List.Request()).Missions.Select(mission => (mission.Progress, mission.MissionStatus)));
        RewardResult[] Receive(params uint[] missions) =>
            _device.Ask(new Api.Mission.Reward.Receipt.Request { MissionIds = missions }).ReceivedRewards.RewardResults;
        // Mission 2 is not cleared, and that refuses the whole request. Mission 1 is not paid
        // along the way, or the next line could not receive it.
        Refuse(() => Receive(1, 2), "期間の終わった任務の報酬は受け取れません");
        Assert.Equal(5u, Assert.Single(Receive(1)).Reward.RewardNum);
        Refuse(() => Receive(1), "期間の終わった任務の報酬は受け取れません");

        var sheet = _device.Ask(new Api.PanelMission.Reward.Receipt.Request { MissionIds = [1] });
        // The first reward is the mission's own, the second is for the completed panel.
        Assert.Equal([RewardGetType.None, RewardGetType.PanelMissionComplete], sheet.ReceivedRewards.RewardResults.Select(result => result.RewardGetType));
        // The answer already brings the mission of the second panel, which starts at 0: the
        // earlier plays are not counted for it.
        Assert.Equal((2u, 0u), (Assert.Single(sheet.Missions).MissionMasterId, sheet.Missions[0].Progress));
        Assert.Equal([1u], _device.Ask(new Api.Mypage.Request()).PanelMissionGroupIds);

        _device.Clock.Set(new(2024, 4, 11));
        LogIn();
        // The new day sets the daily mission back to 0, while the login mission goes on to 2.
        Assert.Equal([(0u, MissionStatus.Playing), (0u, MissionStatus.Playing), (2u, MissionStatus.Playing)],
            _device.Ask(new Api.Mission.List.Request()).Missions.Select(mission => (mission.Progress, mission.MissionStatus)));
    }

    [Fact]
    public void The_season_pass_turns_points_into_ranks_and_ranks_into_rewards()
    {
        // Rank 2 takes 10 points and rank 3 takes 30, while the one mission gives 12. The premium
        // reward of rank 2 is ten times the normal one, so the sums tell below which of them was
        // paid.
        Rules.Load(
        [
            Row<MissionPassMaster>(new { MissionPassId = 3, SetId = 1, NormalRewardGroupId = 1, PremiumRewardGroupId = 2, ThumbnailPath = "spring" }),
            Row<MissionPassRankMaster>(new { Rank = 1 }), Row<MissionPassRankMaster>(new { Rank = 2, NeedPoint = 10 }),
            Row<MissionPassRankMaster>(new { Rank = 3, NeedPoint = 30 }),
            Row<MissionPassNormalRewardMaster>(new { RewardGroupId = 1, Rank = 2, RewardType = RewardType.FreeDia, RewardNum = 5 }),
            Row<MissionPassPremiumRewardMaster>(new { RewardGroupId = 2, Rank = 2, RewardType = RewardType.FreeDia, RewardNum = 50 }),
            Row<MissionPassConditionMaster>(new { MissionPassConditionId = 1,
                MissionPassConditionType = MissionPassConditionType.QuestPlayCount, ClearCount = 1 }),
            Row<MissionPassMissionMaster>(new { MissionId = 1, MissionPassConditionId = 1, PassPoint = 12, SetId = 1,
                MissionType = MissionType.MissionPassWeeklyMission }),
            Row<MissionPassStatusShopMaster>(new { MissionPassShopId = 1, NeedCurrency = 980, RewardMissionPassStatus = MissionPassStatus.Premium }),
        ]);
        LogIn();
        Assert.Equal([3u],
            Assert.Single(_device.Ask(new Api.Mypage.Request()).MenuBannerList,
                static banner => banner.Positions.Contains((uint)BannerPosition.MissionPass)).Positions);
        // Starting a battle clears the mission, but its points come only with the receipt that
        // follows.
        _device.Ask(new Api.Quest.Battle.Start.Request { QuestStageId = new() { Type = QuestStageType.Main, Id = 1 }, UnitId = 1 });
        var points = _device.Ask(new Api.MissionPass.Point.Receipt.Request { MissionPassId = 3, ReceiveMissions = [new() { MissionMasterId = 1 }] });
        // 12 points are past the 10 of rank 2 and short of the 30 of rank 3. NextRankPoint is the
        // total that is needed, not what is missing.
        Assert.Equal((2u, 3u, 12u, 30u), (points.CurrentRank, points.MaxRank, points.CurrentPoint, points.NextRankPoint));
        // Asks for the same ranks each time, whether they are open or not, so the answers show
        // which rewards can be had at that moment.
        RewardResult[] Receive(uint pass = 3)
        {
            var answer = _device.Ask(new Api.MissionPass.Reward.Receipt.Request { MissionPassId = pass, NormalRewardRanks = [2, 3], PremiumRewardRanks = [2] });
            Assert.DoesNotContain(NotificationType.MissionPass, answer.CommonResponse.CommonGameStatus.Notifications); // the client counts down by itself
            return answer.ReceivedRewards.RewardResults;
        }

        Refuse(() => Receive(pass: 2), "通し券の期間が終了しました");
        // Rank 3 is not reached and the premium side not bought. Both are passed over without a
        // refusal, and only the normal reward of rank 2 is paid.
        Assert.Equal([5u], Receive().Select(result => result.Reward.RewardNum));
        Api.MissionPass.Status.Purchase.Response BuyPremium() =>
            _device.Ask(new Api.MissionPass.Status.Purchase.Request { MissionPassId = 3, MissionPassShopId = 1 });
        var premium = BuyPremium();
        Assert.Equal((MissionPassStatus.Premium, 2020u), (premium.MissionPassStatus, premium.UserCurrency.PaymentCurrency));
        // 3000 - 980 leaves 2020, and the purchase opens the premium reward of the rank already
        // reached, so one reward waits.
        Assert.Equal(1, premium.CommonResponse.CommonGameStatus.Notifications[NotificationType.MissionPass]);
        Refuse(BuyPremium, "この通し券は購入できません");
        // The normal reward was received before, so the same request now pays the premium one
        // alone.
        Assert.Equal([50u], Receive().Select(result => result.Reward.RewardNum));
        // One rank, from 2 to 3, costs 2020 - 1920 = 100.
        Assert.Equal(1920u, _device.Ask(new Api.MissionPass.Rank.Purchase.Request { MissionPassId = 3, PurchaseRank = 3 }).UserCurrency.PaymentCurrency);
        _device.Restart();
        var pass = _device.Ask(new Api.MissionPass.List.Request());
        Assert.True(pass is
        {
            // The bought rank added the 20 points between 10 and 30, so 12 became 32 and the 2
            // surplus points were kept. No rank follows, hence the 0.
            MissionPassId: 3, CurrentRank: 3, CurrentPoint: 32, NextRankPoint: 0, IsPremiumPassOpen: true, NormalRewards: [{ IsReceived: true }],
        });
        Assert.Equal(MissionPassStatus.Premium, LogIn().MissionPassStatus);
    }

    [Fact]
    public void The_better_a_trait_the_rarer_it_is_drawn_and_none_comes_twice()
    {
        // The number of a trait divided by 10 is its rarity: three traits of rarity 1, one of
        // rarity 2, two of rarity 3. Trait 31 is fixed on the piece, so only 32 is left to be
        // drawn from the last.
        Rules.Load(
        [
            Row<EquipmentMaster>(new { Id = 1, Rarity = 1, ConfirmedOptionId1 = 31 }),
                Row<EquipmentGradeMaster>(new { Rarity = 1, Grade = 1, OptionLotteryNum = 2 }),
            .. new uint[] { 11, 12, 13, 21, 31, 32 }.Select(id => Row<EquipmentOptionMaster>(new { Id = id, Rarity = (EquipmentRarity)(id / 10) })),
        ]);
        Engine.Dice.Seed(1);
        // The index is the rarity, so place 0 must stay empty.
        var drawn = new int[4];
        for (var i = 0; i < 10_000; i++)
        {
            var piece = new MockServer.Local.EquipmentRow { EquipmentMasterId = 1, Grade = 1 };
            MockServer.Local.Equipments.DrawOptions(piece);
            Assert.NotEqual(31u, piece.OptionId2);
            drawn[piece.OptionId2 / 10]++;
        }
        // 10,000 draws divided by 100 give percentages, and each may be off by two. The shares
        // belong to the rarity and not to the single trait: three traits divide the 60 among them,
        // while one has the 30 to itself.
        Assert.Equal([0, 60, 30, 10], drawn.Select(static times => (int)Math.Round(times / 100.0)), static (a, b) => Math.Abs(a - b) <= 2);
    }

    [Fact]
    public void A_piece_of_equipment_grows_and_keeps_its_name()
    {
        // Trait 7 belongs to another slot than the piece, but is fixed on it. That leaves 8, which
        // has no slot, and 9, which has the right one, for the draws. Level 2 is the highest
        // level, and grade 2 opens the third trait.
        Rules.Load(
        [
            Row<CommonValueMaster>(new { Id = CommonValueType.EquipmentLotteryCost, Value = "3" }),
            Row<EquipmentMaster>(new { Id = 1, Rarity = 1, Slot = EquipmentSlot.Slot2, ConfirmedOptionId1 = 7 }),
            Row<EquipmentLevelMaster>(new { Rarity = 1, Level = 1, NeedGrade = 1 }),
            Row<EquipmentLevelMaster>(new { Rarity = 1, Level = 2, NeedExp = 100, NeedGrade = 1 }),
            Row<EquipmentGradeMaster>(new { Rarity = 1, Grade = 1, OptionLotteryNum = 2 }),
            Row<EquipmentGradeMaster>(new { Rarity = 1, Grade = 2, OptionLotteryNum = 3 }),
            Row<EquipmentOptionMaster>(new { Id = 7, FixedSlot = EquipmentSlot.Slot1 }), Row<EquipmentOptionMaster>(new { Id = 8 }),
            Row<EquipmentOptionMaster>(new { Id = 9, FixedSlot = EquipmentSlot.Slot2 }),
            Row<ItemMaster>(new { Id = 60, ItemType = ItemType.EquipmentExp, Value1 = 80 }),
            Row<ItemMaster>(new { Id = 61, ItemType = ItemType.EquipmentOptionLottery }),
            Row<KingClosenessLevelRewardMaster>(new { Id = 13, KingId = 2, ClosenessLevel = 1,
                RewardType = RewardType.Equipment, RewardId = 1, RewardNum = 1 }),
        ]);
        LogIn();
        var piece = Assert.Single(_device.Ask(new Api.User.King.ClosenessLevelReward.Receive.Request { Ids = [13] }).ReceivedRewards.UserEquipmentList);
        // Grade 1 has room for two traits: the first is the fixed one, the second is drawn, and
        // the third stays empty.
        Assert.True(piece is { OptionId1: 7, OptionId2: 8 or 9, OptionId3: 0, Grade: 1, LevelAndExp.Level: 1 });
        var id = piece.UserEquipmentId;
        // Two items give 2 * 80 = 160, but the experience stops at the 100 of the highest level.
        Assert.Equal((2u, 100u),
            _device.Ask(new Api.User.Equipment.LevelUp.Request
            {
                UserEquipmentId = id, ConsumeItemList = [new() { ItemMasterId = 60, Number = 2 }],
            }).UserEquipment.LevelAndExp is var level ? (level.Level, level.Exp) : default);
        Assert.Equal(2u, _device.Ask(new Api.User.Equipment.GradeUp.Request { UserEquipmentId = id, Grade = 2, ConsumeItemList = [] }).UserEquipment.Grade);
        // Two draws take two items of kind 61, and at a cost of 3 each, six of item 10003.
        var drawn = _device.Ask(new Api.User.Equipment.Option.Lottery.Request
        {
            UserEquipmentId = id, ConsumeItems = [new() { ItemMasterId = 61, Number = 2 }, new() { ItemMasterId = 10003, Number = 6 }],
        });
        // The sum 8 + 9 = 17 allows either order and proves that both were drawn and neither
        // twice.
        Assert.Equal((2u, 17u), (drawn.LotteryCount, drawn.UserEquipment.OptionId2 + drawn.UserEquipment.OptionId3));
        _device.Ask(new Api.User.Equipment.Lock.Request { UserEquipmentIds = [id], IsLocked = true });
        _device.Ask(new Api.User.Equipment.Rename.Request { UserEquipmentId = id, NewName = "形見" });
        // Logging in after the restart shows that lock, name and grade were saved.
        _device.Restart();
        Assert.True(Assert.Single(LogIn().UserEquipmentList) is { IsLocked: true, EditedName: "形見", Grade: 2 });
    }

    [Fact]
    public void An_account_is_taken_along_only_with_its_code_and_password()
    {
        LogIn();
        // The code and its password are issued together, and the requests below need them from
        // this one answer.
        var issued = _device.Ask(new Api.Inherit.Reissue.Request());
        Assert.True(_device.Ask(new Api.Inherit.PasswordCheck.Request { InheritPassword = issued.InheritPassword }).IsSuccess);
        // Confirm answers with the name of the account, so the player can see whose it is before
        // Execute takes it along.
        Assert.Equal("アルファ",
            _device.Ask(new Api.Inherit.Confirm.Request { InheritCode = issued.InheritCode, InheritPassword = issued.InheritPassword }).UserName);
        // The code is right and only the password is wrong, so the refusal shows that the code
        // alone is not enough.
        Refuse(() => _device.Ask(new Api.Inherit.Execute.Request { InheritCode = issued.InheritCode, InheritPassword = "x" }), "正しくありません");
    }
}
