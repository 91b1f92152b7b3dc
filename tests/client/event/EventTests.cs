/*
 * Plays events through the client's use cases against the mock server: battles, points, shop,
 * rankings and the banners of the home screen. Each test loads its own rules, logs in and then
 * fights through Win, which starts a battle and reports its result. Rewards are credited by the
 * server, so the client has to ask again before its own repositories show them. What a banner or a
 * reward request gives depends on the device's clock, which tests move past the end of play on 20
 * April while rewards can be received until the 25th.
 */
using Kelm.Repository;
using Kelm.Scene.MyPage;
using Kelm.UseCase;
using Kelm.UseCase.Badge;
using Kelm.UseCase.Event;
using Kelm.UseCase.Login;
using Kelm.UseCase.Quest;
using static Tests.Master.MasterRows;
using static Tests.PopupStage;

namespace Tests;

public sealed class EventTests : IDisposable
{
    readonly PlayedDevice _device = new();
    readonly IDisposable _useCases = UseCaseInitializer.Initialize();

    public void Dispose()
    {
        _useCases.Dispose();
        _device.Dispose();
    }

    static EventMaster Event(uint id, EventType type, uint ending = 0) =>
        Row<EventMaster>(new
        {
            Id = id, EventType = type, PlayStartAt = new DateTime(2024, 4, 1), PlayEndAt = new DateTime(2024, 4, 20), ReceiveEndAt = new DateTime(2024, 4, 25),
            EndEventQuestStageId = ending,
        });

    static void LogIn() => GameLoop.Run(UserLoginUseCaseFactory.Create().LoginAsync());

    /// <summary>
    /// The returned id ties the later result to this battle, so a result cannot be sent without a
    /// start.
    /// </summary>
    static ulong Start(uint eventId, uint stage) =>
        Finish(
            new Api.Quest.Battle.Start.Request
            {
                QuestStageId = new() { Type = QuestStageType.Event, Id = stage }, UnitId = 1, EventId = eventId,
            }.ConnectAsync()).LogBattleId;

    /// <summary>
    /// Reports a victory with all three stars, which is just enough for the star reward that needs
    /// 3.
    /// </summary>
    static void Win(uint eventId, uint stage, EventStrongBossStatusInfo? boss = null) => Finish(new Api.Quest.Battle.Result.Request
    {
        LogBattleId = Start(eventId, stage), EventId = eventId, IsWin = true, ClearStars = [true, true, true], EventStrongBossStatusInfo = boss,
    }.ConnectAsync());

    [Fact]
    public void Battles_of_an_event_bring_points_that_buy_things_and_its_last_story_is_marked_until_read()
    {
        Rules.Load(
        [
            Event(1, EventType.StoryEvent, ending: 12), Event(2, EventType.QuestStarEvent),
            Row<EventQuestStageMaster>(new { EventId = 1, Id = 11, __StarConditionId__ = 1, EventQuestGroupType = EventQuestGroupType.Story }),
            Row<EventQuestStageMaster>(new { EventId = 1, Id = 12, __StarConditionId__ = 1, EventQuestGroupType = EventQuestGroupType.Story }),
            Row<EventQuestStageMaster>(new { EventId = 2, Id = 21, __StarConditionId__ = 1 }),
            Row<EventQuestDropRewardMaster>(new { StageId = 11, FixedFlag = true, RewardType = RewardType.EventResource, RewardId = 5, RewardNum = 30 }),
            Row<EventResourceMaster>(new { Id = 5, EventId = 1 }),
            Row<EventTradeMaster>(new { EventId = 1, TradeId = 1, EventResourceId = 5, NeedResourceNum = 10, RewardType = RewardType.FreeDia, RewardNum = 4 }),
            Row<EventQuestStarRewardMaster>(new { EventId = 2, Id = 1, NeedStarNum = 3, RewardType = RewardType.FreeDia, RewardNum = 6 }),
        ]);
        LogIn();
        var resources = UserEventResourceUseCaseFactory.Create();
        // Taken before a point is owned; the same object must later show the points without being
        // fetched again.
        var points = resources.GetReactiveData(5);
        Win(1, 11);
        GameLoop.Run(CommonEventUseCaseFactory.Create().GetStageDataAsync(1));
        // The victory has earned 30 points and the stage data have been fetched, yet the client's
        // list is still empty. Asking for the top of the event brings them.
        Assert.Empty(resources.GetList());
        Finish(StoryEventUseCaseFactory.Create().GetAsync(1));
        Assert.Equal((30ul, 30ul), (points.CurrentNumber.Value, resources.GetCurrentNumber(5)));

        var shop = EventTradeShopUseCaseFactory.Create();
        // Two trades in one request give 2 × 4 = 8 and cost 2 × 10 = 20 points.
        Assert.Equal(8u, Finish(shop.DoTradeAsync(Assert.Single(Finish(shop.GetListAsync(1))).TradeId, 2)).RewardResults[0].Reward.RewardNum);
        // Spending lowers the current number to 30 - 20 = 10 but leaves the cumulative one at 30.
        Assert.Equal((10ul, 30ul), (points.CurrentNumber.Value, resources.GetCumulativeNumber(5)));

        Win(2, 21);
        var stars = QuestStarEventUseCaseFactory.Create();
        Assert.Single(Finish(stars.ReceiveRewardAsync([1])).RewardResults);
        Assert.Equal([1u], Finish(stars.GetQuestStatTopAsync(2)).ReceivedQuestStarRewardIds);

        Assert.False(IsMarked());
        _device.Clock.Set(new(2024, 4, 21));
        // Play is over and stage 12, the ending, has not been cleared, so the banner asks for
        // attention.
        Assert.True(IsMarked());
        // The client's own data are changed here without a request, as the badge is worked out
        // from them.
        QuestStageDataUseCaseFactory.Create().Get(new QuestStageId { Type = QuestStageType.Event, Id = 12 })!.IsClear = true;
        Assert.False(IsMarked());

        static bool IsMarked()
        {
            // A new banner is built at each call, so that the badge follows the present clock and
            // stage data.
            var banner = new MyPageEventBannerViewModel(new(new() { Action = "/MoveTo/Event/1" }));
            return banner.BadgeModel!.IsEnableEventBannerBadge.Value;
        }
    }

    [Fact]
    public void The_victory_over_a_strong_boss_is_settled_and_ranked()
    {
        Rules.Load(
        [
            Event(3, EventType.StrongBoss),
            Row<StrongBossEventMaster>(new { EventId = 3, BossChallengeCountPerDay = 1, ChallengeMinute = 60, ScoreEventResourceId = 6,
                NormalScoreRate = 2, ClearScoreBase = 50 }),
            Row<EventResourceMaster>(new { Id = 6, EventId = 3 }),
            Row<EventQuestStageMaster>(new { EventId = 3, Id = 31, __StarConditionId__ = 1, EventQuestGroupType = EventQuestGroupType.QuestNormal }),
            Row<EventQuestStageWaveMaster>(new { EventId = 3, StageId = 31, __FieldId__ = 1, EnemyIds = new uint[] { 5 }, EnemyLevels = new uint[] { 5 } }),
            Row<EventRankingRewardMaster>(new { EventId = 3, Id = 1, TopRank = 1, BottomRank = 9999, RewardType = RewardType.FreeDia, RewardNum = 100 }),
        ]);
        LogIn();
        var top = StrongBossEventUseCaseFactory.Create();
        Assert.Equal(1u, Finish(top.GetAsync(3)).RemainBossChallengeCount);
        Win(3, 31, boss: new());
        // The base of 50 times the rate of 2 gives 100; the rules above set no base for time or
        // remaining health, so the clear score is the whole sum.
        Assert.Equal(100u, Finish(StrongBossResultUseCaseFactory.Create().GetAsync(3, false)).ClearScore);
        Assert.Equal(100ul, UserEventResourceUseCaseFactory.Create().GetCurrentNumber(6));
        // A score of 100 lies below all 1500 rivals, hence rank 1501.
        Assert.Contains(Finish(EventRankingUseCaseFactory.Create().GetAsync(3)).RankingUsers, static user => user is { Score: 100, Rank: 1501 });
        // Between the end of play and the end of receipt, when the ranks can be paid; rank 1501
        // falls into the band from 1 to 9999.
        _device.Clock.Set(new(2024, 4, 22));
        Assert.Equal(100u, Finish(EventRankingRewardUseCaseFactory.Create().GetAsync(3)).RankingRewards[0].RewardNum);
    }

    [Theory]
    [InlineData(3, 1234567, 10, "1,234,567位")]
    [InlineData(3, 0, 10, null)] // not ranked
    [InlineData(3, 1, 21, null)] // over
    [InlineData(1, 1, 10, null)] // a story
    public void The_banner_of_a_strong_boss_shows_the_players_rank(uint eventId, uint rank, int day, string? text)
    {
        Load(Event(1, EventType.StoryEvent), Event(3, EventType.StrongBoss));
        // Day 10 lies within the time of play, day 21 after it, where even the first rank is no
        // longer shown.
        _device.Clock.Set(new(2024, 4, day));
        var stored = new Stored();
        // The rank goes straight into the client's repository, so neither a login nor a battle is
        // needed. A rank of 0 counts as none and gives no text.
        stored.Infos.Update(new() { EventId = eventId, RankingInfo = new() { Rank = rank } });
        Assert.Equal(text, new MyPageEventBannerViewModel(new(new() { EventId = eventId })).BannerAdditionalInformationViewModel?.Message);
    }

    /// <summary>
    /// Lends the test the repository that the banner reads from; the base class fills the marked
    /// field during construction.
    /// </summary>
    sealed class Stored : UseCaseBase
    {
        [Repository] public readonly IUserEventInfoRepository Infos = null!;
    }
}
