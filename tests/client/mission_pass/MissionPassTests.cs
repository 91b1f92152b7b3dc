/*
 * Checks the view models of the season pass: which rewards can be received, which card the picture
 * stands for, and what the two purchase popups offer. Most tests go through Open, which answers
 * the list request with a fixed pass and builds the scene's view model from it. The popup for
 * grades is instead fed from loaded rules and a status set by hand. Each row of a theory runs on a
 * new instance, with its own device and use cases.
 */
using Api.MissionPass.List;
using Kelm.Popup.MissionPassConfirmRankUpPopup;
using Kelm.Popup.MissionPassPremiumPopup;
using Kelm.Scene.MissionPass.ViewModel;
using Kelm.UseCase;
using Kelm.UseCase.UserStatus;
using static Tests.Master.MasterRows;
using static Tests.PopupStage;

namespace Tests;

public sealed class MissionPassTests : IDisposable
{
    readonly PlayedDevice _device = new();
    readonly IDisposable _useCases = UseCaseInitializer.Initialize();

    public void Dispose()
    {
        _useCases.Dispose();
        _device.Dispose();
    }

    static RewardData Gold(uint number) => new() { RewardType = RewardType.Item, RewardId = 10003, RewardNum = number };

    /// <summary>
    /// The place in the list decides the rank, counted from 1: the third reward belongs to rank 3.
    /// </summary>
    static RankReward[] Track(params RewardData?[] rewards) =>
        [.. rewards.Select(static (reward, i) => new RankReward { Rank = (uint)i + 1, Reward = reward })];

    /// <summary>The player stands at the third of five ranks; the first has nothing for everybody, the second nothing for a premium pass.</summary>
    MissionPassSceneViewModel Open(bool isPremium, string picture = "")
    {
        // Nothing to receive comes in two forms here, a blank reward on the normal side and null
        // on the premium side; neither may be counted.
        var response = new Response
        {
            CurrentRank = 3, MaxRank = 5, IsPremiumPassOpen = isPremium, ThumbnailPath = picture, Missions = [],
            NormalRewards = Track(new(), Gold(2), Gold(3), Gold(4), Gold(5)), PremiumRewards = Track(Gold(10), null, Gold(30), Gold(40), Gold(50)),
        };
        _device.Answer = request => request is Request ? response : null;
        return Finish(MissionPassSceneViewModel.CreateAsync());
    }

    [Fact]
    public void Rewards_wait_on_the_ranks_that_are_reached_and_on_the_premium_side_only_once_it_is_open()
    {
        var pass = Open(isPremium: false);
        // Ranks 1 to 3 are reached and rank 1 is blank, which leaves ranks 2 and 3.
        Assert.Equal(2, pass.CanReceiveRewardCount.Value);
        pass.CurrentRank.Set(4);
        pass.UpdateRewardListViewModelDataList();
        pass.UpdateCanReceiveFlag();
        Assert.Equal(3, pass.CanReceiveRewardCount.Value);
        pass.IsPremiumPassOpen.Set(true);
        pass.UpdateCanReceiveFlag();
        // Rank 4 has made it three normal rewards. The open premium side adds those of ranks 1, 3
        // and 4, while rank 2 has none.
        Assert.Equal(6, pass.CanReceiveRewardCount.Value);
        // Index 3 is rank 4. Its premium reward no longer counts once it is received, so 6 becomes
        // 5.
        pass.RewardListViewModel.DataList[3].IsPremiumReceived.Set(true);
        pass.UpdateCanReceiveFlag();
        Assert.Equal(5, pass.CanReceiveRewardCount.Value);
        Assert.Equal([false, false, false, false, true], pass.RewardListViewModel.DataList.Select(static item => item.IsLastItem));
    }

    /// <summary>
    /// A card is found only if a number follows the prefix and leads to one: 999 is a number
    /// without a card, x1 is no number, and spring lacks the prefix.
    /// </summary>
    [Theory]
    [InlineData("pass_thumbnail_101", 101)]
    [InlineData("pass_thumbnail_999", null)]
    [InlineData("pass_thumbnail_x1", null)]
    [InlineData("spring", null)]
    public void The_picture_of_the_pass_names_its_card(string picture, int? card) => Assert.Equal((uint?)card, Open(isPremium: false, picture).CardMaster?.Id);

    [Theory]
    [InlineData(false, new uint[] { 4, 5 })]
    [InlineData(true, new uint[] { 4, 5, 40, 50 })]
    public void Whoever_buys_ranks_sees_what_they_bring_and_what_is_left(bool isPremium, uint[] rewards)
    {
        PlayedDevice.LogIn();
        var pass = Open(isPremium);
        var popup = new MissionPassConfirmRankUpPopupViewModel(3, 5, pass.NormalRewards, pass.PremiumRewards, isPremium);
        // The list stays empty until UpdateRewards is called. From rank 3, two ranks bring 4 and
        // 5, the normal rewards first and then the premium ones.
        Assert.Empty(popup.Rewards);
        popup.RankUpCount.Set(2);
        popup.UpdateRewards();
        Assert.Equal(rewards, popup.Rewards.Select(static reward => reward.RewardNum));
        Assert.Equal(2800, popup.AfterCurrency);
        popup.RankUpCount.Set(31);
        // At 100 a rank, 31 ranks cost 3100 of 3000. The result may fall below zero, is not held
        // back by the highest rank, and needs no UpdateRewards.
        Assert.Equal(-100, popup.AfterCurrency);
    }

    [Theory]
    [InlineData(MissionPassStatus.Normal, "1+ 2+", 900)]
    [InlineData(MissionPassStatus.Premium, "3+ 1", 900)]
    [InlineData(MissionPassStatus.PremiumPlus, "3 1", 1400)]
    [InlineData(MissionPassStatus.Normal, "1+", 901)]
    [InlineData(MissionPassStatus.Premium, "1", 901)]
    public void Each_grade_is_offered_the_next_ones_but_none_for_points_that_would_be_lost(MissionPassStatus status, string offers, uint point)
    {
        // The only rank ends at 1400 points, and PremiumPlus adds 500: with 900 points it just
        // fits, with 901 it would overshoot and is left out. Row 3 replaces row 2 for those who
        // have Premium. Row 4 ended long ago and never shows up.
        Rules.Load(
            Row<MissionPassMaster>(new { MissionPassId = 7 }),
            Row<MissionPassRankMaster>(new { Rank = 1, NeedPoint = 1400 }),
            Row<MissionPassStatusMaster>(new { MissionPassStatus = MissionPassStatus.Premium }),
            Row<MissionPassStatusMaster>(new { MissionPassStatus = MissionPassStatus.PremiumPlus, AddMissionPassPoint = 500 }),
            Row<MissionPassStatusShopMaster>(new { MissionPassShopId = 1, NeedCurrency = 500, RewardMissionPassStatus = MissionPassStatus.Premium }),
            Row<MissionPassStatusShopMaster>(new { MissionPassShopId = 2, NeedCurrency = 1000, RewardMissionPassStatus = MissionPassStatus.PremiumPlus }),
            Row<MissionPassStatusShopMaster>(new
            {
                MissionPassShopId = 3, NeedCurrency = 400,
                RequiredMissionPassStatus = MissionPassStatus.Premium, RewardMissionPassStatus = MissionPassStatus.PremiumPlus,
            }),
            Row<MissionPassStatusShopMaster>(new { MissionPassShopId = 4, NeedCurrency = 1, EndAt = new DateTime(2001, 1, 1) }));
        // Sets the grade without a purchase, and before the popup is built, since its offers
        // depend on it.
        UserStatusUseCaseFactory.Create().Get().InternalUpdateMissionPassStatus(status);
        // Writes each offer as its shop id, with a plus if it can be bought: "3+ 1" means that 3
        // is for sale and 1 is only shown.
        Assert.Equal(offers, string.Join(' ', new MissionPassPremiumPopupViewModel(7, point).PurchasePremiumDataList
            .Select(static item => $"{item.ShopMaster.MissionPassShopId}{(item.CanPurchase ? "+" : "")}")));
    }
}
