/*
 * Checks the rules of events on the side that answers requests: the tests send them through a
 * ServedDevice and read the raw responses, without use cases or view models. Each test loads its
 * rules and logs in, then sends its requests in the order the client would. What a step leaves
 * behind, such as points, an open challenge or a waiting boss, is needed by the next, so the steps
 * cannot be reordered. Several tests turn the clock forward and back, since progress must survive
 * a clock that is wrong. Where playing would take too long, scores are written straight into
 * StrongBossTable.
 */
using Kelm.Core.Utils;
using Kelm.Network;
using Vintrel.Network;
using static Tests.Master.MasterRows;

namespace Tests;

public sealed class LocalEventTests : IDisposable
{
    readonly ServedDevice _device = new();

    public void Dispose() => _device.Dispose();

    /// <summary>
    /// Play runs from 1 to 20 April and receipt until the 25th; the dates to which the tests set
    /// the clock are chosen around these.
    /// </summary>
    static object Event(uint id, EventType type) => Row<EventMaster>(new
    {
        Id = id, EventType = type, PlayStartAt = new DateTime(2024, 4, 1), PlayEndAt = new DateTime(2024, 4, 20), ReceiveEndAt = new DateTime(2024, 4, 25),
    });

    Api.Quest.Battle.Start.Response Start(uint eventId, uint stage) =>
        _device.Ask(new Api.Quest.Battle.Start.Request { QuestStageId = new() { Type = QuestStageType.Event, Id = stage }, UnitId = 1, EventId = eventId });

    /// <summary>
    /// Starts a battle and reports it won with all stars and its challenge met; the challenge
    /// brings a reward where the stage has a condition for one.
    /// </summary>
    Api.Quest.Battle.Result.Response Win(uint eventId, uint stage) =>
        _device.Ask(new Api.Quest.Battle.Result.Request
        {
            LogBattleId = Start(eventId, stage).LogBattleId, EventId = eventId, IsWin = true, IsChallengeClear = true, ClearStars = [true, true, true],
        });

    [Fact]
    public void Stages_of_events_open_in_turn_and_their_points_buy_things()
    {
        Rules.Load(
        [
            Event(1, EventType.StoryEvent), Event(2, EventType.QuestStarEvent),
            Row<EventQuestStageMaster>(new { EventId = 1, Id = 11, __StarConditionId__ = 1,
                EventQuestGroupType = EventQuestGroupType.Story, __ChallengeConditionId__ = 1 }),
            Row<EventQuestStageMaster>(new { EventId = 1, Id = 12, __StarConditionId__ = 1, EventQuestGroupType = EventQuestGroupType.Story }),
            Row<EventQuestStageMaster>(new { EventId = 1, Id = 13, __StarConditionId__ = 1, OpenConditionType = EventQuestStageOpenConditionType.EventReward }),
            Row<EventQuestStageMaster>(new { EventId = 2, Id = 21, __StarConditionId__ = 1 }),
            Row<EventQuestOpenConditionMaster>(new { EventId = 1, StageId = 12, RequiredQuestStageType = QuestStageType.Event, RequiredQuestStageId = 11 }),
            Row<EventQuestDropRewardMaster>(new { StageId = 11, FixedFlag = true, RewardType = RewardType.EventResource, RewardId = 5, RewardNum = 30 }),
            Row<ChallengeConditionMaster>(new { ConditionId = 1, RewardType = RewardType.FreeDia, RewardNum = 9 }),
            Row<EventResourceMaster>(new { Id = 5, EventId = 1 }),
            Row<EventRewardMaster>(new { EventId = 1, Id = 1, EventResourceId = 5, NeedResourceNum = 20,
                RewardType = RewardType.EventQuestStageOpen, RewardId = 13 }),
            Row<EventTradeMaster>(new { EventId = 1, TradeId = 1, EventResourceId = 5, NeedResourceNum = 10, TimesLimit = 2,
                RewardType = RewardType.FreeDia, RewardNum = 4 }),
            Row<EventTradeMaster>(new { EventId = 1, TradeId = 2, EventResourceId = 5, NeedResourceNum = 1, RequiredQuestStageId = 12 }),
            Row<EventQuestStarRewardMaster>(new { EventId = 2, Id = 1, NeedStarNum = 3, RewardType = RewardType.FreeDia, RewardNum = 6 }),
        ]);
        _device.Ask(new Api.User.Login.Request());
        // Asks the server anew at each call, so the result shows what it has stored. The order is
        // that of the stages 11, 12 and 13.
        bool[] Open() => [.. _device.Ask(new Api.Event.Top.Story.Request { EventId = 1 }).StageList.Select(stage => stage.IsOpen)];
        // Stage 12 waits for 11 to be cleared, stage 13 for a reward that comes at 20 points.
        Assert.Equal([true, false, false], Open());
        var won = Win(1, 11);
        // One victory opens both stages in two ways: 12 because 11 is cleared, 13 because the 30
        // points pass the 20 needed. They are reported in different parts of the answer, so each
        // is checked in its place.
        Assert.Equal([12u], won.StageList.Where(stage => stage.QuestStageId.Type == QuestStageType.Event).Select(stage => stage.QuestStageId.Id));
        Assert.Equal([13u], won.QuestReward.UserEventQuestStages.Select(stage => stage.QuestStageId.Id));
        Assert.Contains(won.QuestReward.RewardResults, result => result is { RewardGetType: RewardGetType.ChallengeReward, Reward.RewardNum: 9 });
        Assert.Equal([true, true, true], Open());

        // The first offer can be taken twice. The second needs stage 12, which is open by now but
        // not won, so it is shut and has no times left.
        Assert.Equal([(true, true, 2u), (false, false, 0u)],
            _device.Ask(new Api.Event.TradeShop.List.Request { EventId = 1 }).Items.Select(item => (item.IsOpen, item.CanTrade, item.TimesRemain)));
        Api.Event.TradeShop.Trade.Response Trade(uint id, uint count) =>
            _device.Ask(new Api.Event.TradeShop.Trade.Request { TradeId = id, TradeCount = count });
        // The 30 points would pay the price of 1, so the refusal comes from the stage that is
        // missing.
        Assert.Throws<RequestException>(() => Trade(2, 1));
        var traded = Trade(1, 2);
        Assert.Equal((8u, 10ul), (traded.TradeResult.RewardResults[0].Reward.RewardNum, traded.UserEventResource.CurrentNumber));
        // The remaining 10 points would pay for one more, but the limit of 2 has been used up by a
        // single request.
        Assert.Throws<RequestException>(() => Trade(1, 1));

        RewardResult[] Receive() => _device.Ask(new Api.Event.QuestStarReward.Receipt.Request { RewardIds = [1] }).ReceivedRewards.RewardResults;
        // Without a star the reward is refused; the victory in stage 21 brings the 3 that are
        // needed.
        Assert.Throws<RequestException>(Receive);
        Win(2, 21);
        Assert.Single(Receive());
        Assert.Equal([1u], _device.Ask(new Api.Event.Top.QuestStar.Request { EventId = 2 }).ReceivedQuestStarRewardIds);
    }

    [Fact]
    public void A_strong_boss_keeps_its_wounds_until_the_challenge_is_settled()
    {
        Rules.Load(
        [
            Event(3, EventType.StrongBoss),
            Row<StrongBossEventMaster>(new { EventId = 3, BossChallengeCountPerDay = 1, ChallengeMinute = 60, ScoreEventResourceId = 6, NormalScoreRate = 2,
                TimeScoreMaxPlaySeconds = 100, TimeScoreDifficultyBase = 1, HpScoreBase = 100, ClearScoreBase = 50 }),
            Row<EventResourceMaster>(new { Id = 6, EventId = 3 }),
            Row<EventQuestStageMaster>(new { EventId = 3, Id = 31, __StarConditionId__ = 1, EventQuestGroupType = EventQuestGroupType.QuestNormal }),
            Row<EventQuestStageWaveMaster>(new { EventId = 3, StageId = 31, __FieldId__ = 1, EnemyIds = new uint[] { 5 }, EnemyLevels = new uint[] { 5 } }),
            Row<EventRankingRewardMaster>(new { EventId = 3, Id = 1, TopRank = 1, BottomRank = 9999, RewardType = RewardType.FreeDia, RewardNum = 100 }),
        ]);
        _device.Ask(new Api.User.Login.Request());
        // No health left counts as a victory. Each fight takes 30 seconds, which add up over the
        // challenge and lower the time score.
        void Fight(uint hpLeft) => _device.Ask(new Api.Quest.Battle.Result.Request
        {
            LogBattleId = Start(3, 31).LogBattleId, EventId = 3, IsWin = hpLeft == 0, ClearTimeSeconds = 30,
            EventStrongBossStatusInfo = new() { BossRemainHp = hpLeft },
        });
        // A rehearsal shows the boss's present health and must leave the challenge as it is.
        uint Rehearse() =>
            _device.Ask(new Api.Quest.MockBattle.Start.Request { QuestStageId = new() { Type = QuestStageType.Event, Id = 31 } })
                .EventStrongBossInfo.BossStatusInfo.BossRemainHp;
        Assert.Equal((50u, 50u), (Rehearse(), Rehearse())); // without a challenge, and without one being used up
        // This start uses up the one challenge of the day; the following fights belong to it, even
        // though each is started anew.
        Assert.Equal(50u, Start(3, 31).EventStrongBossInfo.BossStatusInfo.BossRemainHp);
        Fight(20);
        Assert.Equal(20u, Rehearse());
        // The wounds, the played seconds and the open challenge must come from storage, not from
        // memory.
        _device.Restart();
        var top = _device.Ask(new Api.Event.Top.StrongBoss.Request { EventId = 3 });
        // Rank 0 means that no score has been settled so far.
        Assert.Equal((20u, 30u, 0u, 0u),
            (top.BossInfo.BossStatusInfo.BossRemainHp, top.BossInfo.PlayTimeSeconds, top.RemainBossChallengeCount, top.RankingInfo.Rank));
        _device.Clock.Set(new(2024, 4, 10, 9, 0, 0)); // when it began the clock ran ahead
        // The challenge lasts 60 minutes. As the clock now stands before its beginning, the end is
        // brought down to one hour from now, or a clock set ahead would have given more time.
        Assert.Equal(3600, _device.Ask(new Api.Event.Top.StrongBoss.Request { EventId = 3 }).BossInfo.EndAt - TimeUtility.UnixTimeNow);
        Fight(0);
        var scored = MockServer.Local.StrongBossTable.Instance.FindByKey(3)!;
        (scored.HighScore, scored.ScoredAt) = (900, TimeUtility.UnixTimeNow + 365 * 86400); // so it did when he was ranked last
        MockServer.Local.StrongBossTable.Instance.Update(scored);
        var result = _device.Ask(new Api.Event.StrongBoss.Result.Request { EventId = 3 });
        // The 900 was scored a year ahead of the clock, so it does not count as a best: the lower
        // 340 replaces it, together with its time.
        Assert.Equal((340u, TimeUtility.UnixTimeNow),
            (result.UserEventInfo.RankingInfo.Score, MockServer.Local.StrongBossTable.Instance.FindByKey(3)!.ScoredAt));
        // Clearing gives 50 × 2 = 100, the health 100 × 2 = 200, and the time 100 - 30 - 30 = 40,
        // together 340.
        Assert.Equal((100u, 40u, 200u, 340u), (result.ClearScore, result.TimeScore, result.HpScore, result.CumulativePoint));
        // Settling gives no new challenge; the one for this day is spent.
        Assert.Throws<RequestException>(() => Start(3, 31));

        Response Receive() => _device.Ask(new Api.Event.Ranking.Reward.Receive.Request { EventId = 3 });
        Assert.Throws<RequestException>(Receive); // the ranks are counted for a day
        // Play ended as 20 April began, so one day and one second have passed.
        _device.Clock.Set(new(2024, 4, 21, 0, 0, 1));
        Assert.Equal(1, Receive().CommonResponse.CommonGameStatus.Notifications[NotificationType.Present]);
        // The first receipt has put the present into the box; a second must not add another.
        Assert.Throws<RequestException>(Receive);
    }

    [Fact]
    public void Of_the_stories_that_wait_at_home_each_visit_brings_one()
    {
        Rules.Load(
        [
            Event(3, EventType.StoryEvent), Event(4, EventType.StoryEvent),
            .. new uint[] { 3, 4 }.SelectMany(static id => new object[]
            {
                Row<EventQuestStageMaster>(new { EventId = id, Id = id, BeforeScenarioId = id }), Row<ScenarioMaster>(new { ScenarioId = id }),
                Row<ScenarioForcePlayMaster>(new { ScenarioId = id, TargetScene = "MyPage", CondValues = Array.Empty<uint>() }),
            }),
        ]);
        _device.Ask(new Api.User.Login.Request());
        _device.Ask(new Api.LoginBonus.Receive.Request());
        // Visiting an event makes the story before its first stage known to the home screen;
        // without these requests only 900 would wait.
        foreach (var id in new uint[] { 3, 4 }) _device.Ask(new Api.Event.Top.Story.Request { EventId = id });
        uint[] Visit() => [.. _device.Ask(new Api.Mypage.Request()).ForcePlayScenarios.Select(static story => story.ScenarioId)];
        // Story 900 is not among the rows above, so it belongs to what every new player has
        // waiting, and it comes before those of the events.
        foreach (var story in new uint[] { 900, 3, 4 })
        {
            Assert.Equal([story], Visit());
            // A story leaves the queue by being read, not by being shown, so each visit depends on
            // this request.
            _device.Ask(new Api.Scenario.Record.Read.Request { ScenarioId = story });
        }
        Assert.Empty(Visit());
    }

    [Fact]
    public void An_episode_that_was_read_does_not_come_by_itself_when_the_event_is_over()
    {
        Rules.Load(
        [
            Event(3, EventType.StrongBoss), Row<StrongBossEventMaster>(new { EventId = 3 }), Row<ScenarioMaster>(new { ScenarioId = 331 }),
            Row<ScenarioMaster>(new { ScenarioId = 332 }),
            Row<EventQuestStageMaster>(new { EventId = 3, Id = 31, BeforeScenarioId = 331 }),
            Row<EventQuestStageMaster>(new { EventId = 3, Id = 32, BeforeScenarioId = 332 }),
        ]);
        _device.Ask(new Api.User.Login.Request());
        _device.Ask(new Api.Scenario.Record.Read.Request { ScenarioId = 331 });
        bool[] AreClear() => [.. _device.Ask(new Api.Event.Top.StrongBoss.Request { EventId = 3 }).StageList.Select(static stage => stage.IsClear)];
        // While the event runs, having read the episode does not clear its stage.
        Assert.Equal([false, false], AreClear());
        _device.Clock.Set(new(2024, 4, 21, 0, 0, 1));
        // Once play is over the read stage counts as clear, though nothing was sent in between.
        // Stage 32 was never read and stays open, so its episode can still come.
        Assert.Equal([true, false], AreClear());
    }

    [Theory]
    [InlineData(0u, 0u, new uint[] { 1, 20, 1000 }, 0)]
    [InlineData(340u, 1501u, new uint[] { 1, 20, 1000, 1484, 1501 }, 1500)]
    [InlineData(83_001u, 1u, new uint[] { 1, 18, 20, 1000 }, 0)]
    public void The_ranking_shows_the_best_the_borders_and_those_around_the_player(uint score, uint rank, uint[] listed, int before)
    {
        Rules.Load([Event(3, EventType.StrongBoss), Row<StrongBossEventMaster>(new { EventId = 3 }),
            Row<EventRankingBorderMaster>(new { EventId = 3, Ranks = new uint[] { 1, 1000 } })]);
        _device.Ask(new Api.User.Login.Request());
        // The best score is stored directly, in the present month. The first case stores 0, which
        // gives no rank.
        MockServer.Local.StrongBossTable.Instance.Update(new() { EventId = 3, HighScore = score, ScoredAt = TimeUtility.UnixTimeNow });
        var users = _device.Ask(new Api.Event.Ranking.List.Request { EventId = 3 }).RankingUsers;
        Assert.Equal(users.Select(static user => user.Rank).Order(), users.Select(static user => user.Rank));
        // The list joins the first 20, the borders and the places near the player. For rank 1501
        // it must reach up to 1484 and for rank 1 down to 18, both 17 places away.
        Assert.All(listed, place => Assert.Contains(users, user => user.Rank == place));
        // The sort is stable, so players with equal scores may stand in either order without
        // failing this.
        Assert.Equal(users.OrderByDescending(static user => user.Score), users);
        // An unranked player is not in the list, so there is no row of his to check.
        if (rank == 0) return;
        var player = users.Single(user => user.Rank == rank);
        Assert.Equal((score, "アルファ"), (player.Score, player.UserName));
        // A rank is one more than the number of rivals with a higher score: 1500 lie above 340,
        // and none above 83001.
        Assert.Equal(before, MockServer.Local.Rivals.Scores.Count(rival => rival > score));
        // The places near the player can overlap with the first 20 or a border; nobody may be
        // listed twice.
        Assert.Equal(users.Length, users.DistinctBy(static user => user.UserName).Count());
    }

    [Fact]
    public void Each_month_ranks_anew_and_the_last_one_pays_whenever_the_player_comes_back()
    {
        Rules.Load(
        [
            Row<EventMaster>(new { Id = 3, EventType = EventType.StrongBoss, PlayEndAt = new DateTime(2024, 7, 20) }),
            Row<StrongBossEventMaster>(new { EventId = 3 }),
            Row<EventRankingRewardMaster>(new { EventId = 3, Id = 1, TopRank = 1, BottomRank = 9999, RewardType = RewardType.FreeDia, RewardNum = 100 }),
        ]);
        _device.Ask(new Api.User.Login.Request());
        // 90000 is above all rivals and gives rank 1 for the month in which it was scored.
        MockServer.Local.StrongBossTable.Instance.Update(new() { EventId = 3, HighScore = 90_000, ScoredAt = TimeUtility.UnixTimeNow });
        (uint Rank, int Presents) Look(DateTime now)
        {
            // Moves the clock and then visits the event; a month is closed by such a visit, not by
            // time alone.
            _device.Clock.Set(now);
            var top = _device.Ask(new Api.Event.Top.StrongBoss.Request { EventId = 3 });
            return (top.RankingInfo.Rank, top.CommonResponse.CommonGameStatus.Notifications[NotificationType.Present]);
        }
        // The last second of April still belongs to the month, so the rank stands and nothing is
        // paid.
        Assert.Equal((1u, 0), Look(new(2024, 4, 30, 23, 59, 59)));
        Assert.Equal((0u, 0), Look(new(2024, 3, 1))); // a clock that runs behind takes no rank, and ends no month
        Assert.Equal((1u, 0), Look(new(2024, 4, 30)));
        Assert.Equal((0u, 0), Look(new(2024, 3, 1)));
        // April is over even though no visit fell into May, so its reward is paid now and the new
        // month begins without a rank.
        Assert.Equal((0u, 1), Look(new(2024, 6, 2)));
        // Back in April the rank returns, and the present that was already given is neither taken
        // back nor given again.
        Assert.Equal((1u, 1), Look(new(2024, 4, 30))); // the clock had run ahead
        // April ends a second time, but the number of presents stays at 1.
        Assert.Equal((0u, 1), Look(new(2024, 7, 1)));
    }

    [Fact]
    public void A_month_that_a_clock_ended_too_early_goes_on_and_pays_what_a_better_rank_brings_more()
    {
        Rules.Load(
        [
            Row<EventMaster>(new { Id = 3, EventType = EventType.StrongBoss, PlayEndAt = new DateTime(2024, 7, 20) }),
            Row<StrongBossEventMaster>(new { EventId = 3 }),
            Row<EventRankingRewardMaster>(new { EventId = 3, Id = 1, TopRank = 1, BottomRank = 10, RewardType = RewardType.FreeDia, RewardNum = 700 }),
            Row<EventRankingRewardMaster>(new { EventId = 3, Id = 2, TopRank = 11, BottomRank = 9999, RewardType = RewardType.FreeDia, RewardNum = 100 }),
        ]);
        _device.Ask(new Api.User.Login.Request());
        void Score(uint score)
        {
            // The stored record is changed instead of being replaced, so what it remembers of
            // other months and payments is kept.
            var boss = MockServer.Local.StrongBosses.Get(3);
            (boss.HighScore, boss.ScoredAt) = (score, TimeUtility.UnixTimeNow);
            MockServer.Local.StrongBossTable.Instance.Update(boss);
        }
        (uint Score, uint[] Paid) Look(int month)
        {
            // The 15th lies well within each month. The answer holds the score of that month and
            // the amounts of all presents so far.
            _device.Clock.Set(new(2024, month, 15));
            return (_device.Ask(new Api.Event.Top.StrongBoss.Request { EventId = 3 }).RankingInfo.Score,
                [.. _device.Ask(new Api.Present.Top.Request()).PresentRewards.Select(static present => present.RewardData.RewardNum)]);
        }
        Score(5000);
        // Equivalent compares the amounts without regard to their order. April ends with a rank
        // below 10, which pays 100.
        Assert.Equivalent((0u, new uint[] { 100 }), Look(5), strict: true);
        Score(6000);
        // May now holds 6000, but the clock is back in April, whose 5000 must reappear and go on
        // counting.
        Assert.Equivalent((5000u, new uint[] { 100 }), Look(4), strict: true);
        Score(90_000);
        // April now ends with rank 1, worth 700. As 100 were paid before, only 600 are added, and
        // May still has its 6000.
        Assert.Equivalent((6000u, new uint[] { 100, 600 }), Look(5), strict: true);
        // May is settled on its own and pays 100 for its lower rank.
        Assert.Equivalent((0u, new uint[] { 100, 600, 100 }), Look(6), strict: true);
    }

    [Fact]
    public void A_victory_can_call_a_boss_who_waits_until_he_is_beaten_or_late()
    {
        Rules.Load(
        [
            Event(1, EventType.StoryEvent),
            Row<EventQuestStageMaster>(new { EventId = 1, Id = 11, EventQuestGroupType = EventQuestGroupType.QuestNormal, __StarConditionId__ = 1 }),
            Row<EventQuestStageMaster>(new { EventId = 1, Id = 15, EventQuestGroupType = EventQuestGroupType.Boss, __StarConditionId__ = 1 }),
            Row<EventQuestStageWaveMaster>(new { EventId = 1, StageId = 15, __FieldId__ = 1, EnemyIds = new uint[] { 5 }, EnemyLevels = new uint[] { 5 } }),
            Row<EventQuestBossAppearMaster>(new { StageId = 11, BossStageId = 15, AppearRate = 100, ValidMinute = 60 }),
            Row<EventQuestDropRewardMaster>(new { StageId = 11, FixedFlag = true, RewardType = RewardType.EventResource, RewardId = 5, RewardNum = 100 }),
            Row<EventResourceMaster>(new { Id = 5, EventId = 1 }),
            Row<EventCardBonusMaster>(new { EventId = 1, CardId = 101, MainBonusRates = new uint[] { 50 } }),
        ]);
        _device.Ask(new Api.User.Login.Request());
        // Card 101 leads the first unit, and the battles are started with that unit, so its bonus
        // of 50 percent applies to the event's points.
        _device.Ask(new Api.User.Unit.Save.Request
        {
            SaveUnitList = [new() { UnitId = 1, UnitName = "先鋒", ShieldId = 1, Characters = [new() { MainCardId = 101 }] }],
        });
        // Null when no boss is waiting. Each call visits the event, which also lets the server
        // bring an end that lies too far ahead back into range.
        uint? Waiting() => _device.Ask(new Api.Event.Top.Story.Request { EventId = 1 }).EventBossQuestStageOpenData?.BossQuestStageId;
        // The stage of the boss cannot be entered before a victory has called him.
        Assert.Throws<RequestException>(() => Start(1, 15));
        // The rate of 100 makes him appear for certain, so the test does not depend on chance.
        var won = Win(1, 11);
        Assert.Equal((15u, 15u), (won.EventQuestResultData.EventBossQuestStageOpenData.BossQuestStageId, Waiting()));
        // The bonus is listed as a reward of its own, 50 percent of 100, and not added to the
        // drop.
        Assert.Equal([(RewardGetType.QuestDrop, 100u), (RewardGetType.EventCardBonusAdd, 50u)],
            won.QuestReward.RewardResults.Where(static result => result.Reward.RewardType == RewardType.EventResource)
                .Select(static result => (result.RewardGetType, result.Reward.RewardNum)));
        Assert.Equal(5u, Win(1, 15).EventQuestResultData.DefeatBossBattleEnemyData.EnemyId);
        // Beating him ends the wait at once, long before his 60 minutes are over.
        Assert.Null(Waiting());
        Win(1, 11);
        _device.Clock.Set(new(2024, 4, 10, 13, 0, 0));
        // He was called before noon or at noon at the latest, so at 13:00 his hour has passed.
        Assert.Null(Waiting());
        // Called at 13:00, he would by this clock stay until 14:00.
        Win(1, 11);
        _device.Clock.Set(new(2024, 4, 10, 9, 0, 0)); // when he came the clock ran ahead
        Assert.Equal(15u, Waiting());
        _device.Clock.Set(new(2024, 4, 10, 10, 0, 0));
        // The visit at 9:00 cut his stay to an hour from then, so at exactly 10:00 he is gone.
        Assert.Null(Waiting());
        Win(1, 11);
        _device.Ask(new Api.Event.Boss.GiveUp.Request { EventId = 1 });
        Assert.Null(Waiting());
    }
}
