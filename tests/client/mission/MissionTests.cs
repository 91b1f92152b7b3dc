/*
 * Plays missions and the season pass through the use cases and checks that badges and purse
 * follow. Each test loads a small set of rules, logs in and starts one battle, which fulfils a
 * goal of one play. It then receives or buys what this has opened, and after each step compares
 * the counts and the currency. The steps build on each other, so every expected number includes
 * what the earlier ones have done.
 */
using Kelm.UseCase;
using Kelm.UseCase.Badge;
using Kelm.UseCase.Login;
using Kelm.UseCase.Mission;
using Kelm.UseCase.MissionPass;
using Kelm.UseCase.UserStatus;
using static Tests.Master.MasterRows;
using static Tests.PopupStage;

namespace Tests;

public sealed class MissionTests : IDisposable
{
    /// <summary>
    /// Fields are initialised from top to bottom, so the device exists before the use cases are set
    /// up; Dispose goes the other way round.
    /// </summary>
    readonly PlayedDevice _device = new();
    readonly IDisposable _useCases = UseCaseInitializer.Initialize();

    static ReactiveBadgeModel Badges => BadgeUseCaseFactory.Create().BadgeModel;
    static ReactiveUserStatusModel Purse => UserStatusUseCaseFactory.Create().Get();

    public void Dispose()
    {
        _useCases.Dispose();
        _device.Dispose();
    }

    static void LogIn() => GameLoop.Run(UserLoginUseCaseFactory.Create().LoginAsync());
    /// <summary>
    /// Only the start of the battle is sent, no result: that alone counts as a play for
    /// QuestPlayCount.
    /// </summary>
    static void Play() => Finish(new Api.Quest.Battle.Start.Request { QuestStageId = new() { Type = QuestStageType.Main, Id = 1 }, UnitId = 1 }.ConnectAsync());

    [Fact]
    public void What_is_achieved_is_announced_once_and_marked_until_its_reward_is_received()
    {
        // The daily mission and the panel mission share condition 1 and reward group 1, so one
        // battle achieves both, and each brings 5 free currency.
        Rules.Load(
        [
            Row<MissionConditionMaster>(new { MissionConditionId = 1, MissionConditionType = MissionConditionType.QuestPlayCount, ClearCount = 1 }),
            Row<MissionMaster>(new { MissionId = 1, MissionConditionId = 1, MissionRewardGroupId = 1, MissionType = MissionType.DailyMission }),
            Row<MissionRewardGroupMaster>(new { MissionRewardGroupId = 1, RewardType = RewardType.FreeDia, RewardNum = 5 }),
            Row<PanelMissionGroupMaster>(new { GroupId = 1 }), Row<PanelMissionPanelMaster>(new { PanelId = 1, GroupId = 1, Order = 1 }),
            Row<PanelMissionMaster>(new { MissionId = 1, PanelId = 1, MissionConditionId = 1, MissionRewardGroupId = 1 }),
        ]);
        LogIn();
        var announced = new List<MissionType>();
        // Subscribed after the login and before the battle, so the list holds nothing that was
        // announced earlier.
        using var _ = MissionUpdateDataUseCaseFactory.Create().OnUpdate().Subscribe(update => announced.Add(update.MissionType));
        Play();
        // Mission 2 is put into the repository by hand. It raises the badge from 1 to 2, yet adds
        // no second daily entry to the announcements.
        MissionUpdateDataUseCaseFactory.Create()
            .UpdateRepository([new() { MissionMasterId = 2, MissionType = MissionType.DailyMission, MissionStatus = MissionStatus.ClearNotReceived }]);
        Assert.Equal([MissionType.DailyMission, MissionType.PanelMission], announced);
        Assert.Equal((2, 1), (Badges.CanReceiveMissionCount.Value, Badges.CanReceivePanelMissionCount.Value));

        var missions = MissionUseCaseFactory.Create();
        Finish(missions.ReceiveRewardAsync(Finish(missions.GetMissionListAsync())));
        // Receiving the listed missions settles mission 1 and leaves the hand-made one, hence 1.
        // The panel keeps its own mark although it shares the mission's id. The purse goes from
        // 3000 to 3005, and to 3010 with the panel.
        Assert.Equal((1, 1, 3005u), (Badges.CanReceiveMissionCount.Value, Badges.CanReceivePanelMissionCount.Value, Purse.FreeCurrency.Value));
        var panels = PanelMissionUseCaseFactory.Create();
        Finish(panels.ReceiveRewardAsync(Finish(panels.GetMissionListAsync(1))[0]));
        Assert.Equal((0, 3010u), (Badges.CanReceivePanelMissionCount.Value, Purse.FreeCurrency.Value));
    }

    [Fact]
    public void The_season_pass_can_be_played_and_paid_for()
    {
        Rules.Load(
        [
            Row<MissionPassMaster>(new { MissionPassId = 3, SetId = 1, NormalRewardGroupId = 1, PremiumRewardGroupId = 2 }),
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
        Play();
        Assert.Equal(1, Badges.CanReceiveMissionPassCount.Value);
        var (pass, shop) = (MissionPassUseCaseFactory.Create(), MissionPassPurchaseUseCaseFactory.Create());
        var found = Finish(pass.GetOrDefault());
        // The mission gives 12 points: enough for rank 2, which needs 10, but not for rank 3,
        // which needs 30. The mark moves from the mission to the present of the new rank.
        Assert.Equal(2u, Finish(pass.ReceiveMissionPtAsync(found.MissionPassId, found.Missions)).CurrentRank);
        Assert.Equal((0, 1), (Badges.CanReceiveMissionPassCount.Value, Badges.CanReceiveMissionPassPresentCount.Value));

        Finish(shop.PurchaseStatus(found.MissionPassId, 1));
        // 3000 paid currency less the 980 of shop row 1.
        Assert.Equal((MissionPassStatus.Premium, 2020u), (Purse.MissionPassStatus.Value, Purse.PaymentCurrency.Value));
        // Answers only the receipt of rewards by hand; null leaves other requests to the device,
        // which is why the purchase of a rank below still works.
        _device.Answer = static request => request is Api.MissionPass.Reward.Receipt.Request
            ? new Api.MissionPass.Reward.Receipt.Response
            {
                ReceivedRewards = new() { RewardResults = [new(), new()], UserCurrency = new() { FreeCurrency = 55 } },
            }
            : null;
        Finish(pass.ReceiveRewardAsync(found.MissionPassId, [2], [2]));
        // The balance is taken over as the response gives it: 55, not a sum of the old balance and
        // the rewards.
        Assert.Equal((0, 55u), (Badges.CanReceiveMissionPassPresentCount.Value, Purse.FreeCurrency.Value));
        Finish(shop.PurchaseRank(found.MissionPassId, 3));
        // From rank 2 to rank 3 is one step and costs 100, so 3 is the rank to reach and not the
        // number of ranks.
        Assert.Equal(1920u, Purse.PaymentCurrency.Value);
    }
}
