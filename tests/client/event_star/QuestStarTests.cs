/*
 * Plays event battles through the API and reads the star event's view model after each stage of
 * progress. Stars from won stages open rewards and, from a required number on, the boss stages,
 * which close again by the clock. Each check builds a new view model with Open, so it sees what
 * the server has stored by then. A second class loads the reward gauge by itself on the home stage
 * and measures its marks and its line.
 */
using Kelm.Scene.QuestStarEvent;
using Kelm.Scene.QuestStarEvent.View;
using Kelm.Scene.QuestStarEvent.ViewModel;
using Kelm.UIParts.Gauge;
using Kelm.UseCase;
using static Tests.Master.MasterRows;
using static Tests.PopupStage;

namespace Tests;

/// <summary>What the stars of an event bring, and whom they call.</summary>
public sealed class QuestStarTests : IDisposable
{
    const uint EventId = 2;

    readonly PlayedDevice _device = new();
    readonly IDisposable _useCases = UseCaseInitializer.Initialize();

    public void Dispose()
    {
        _useCases.Dispose();
        _device.Dispose();
    }

    /// <summary>
    /// A stage with stars set to 0 gives none, which is how the bosses stay out of the star total.
    /// The day is one of April 2024, so endDay must lie between 1 and 30.
    /// </summary>
    static object Stage(uint id, EventQuestGroupType group, uint stars = 1, QuestType type = QuestType.Event, int endDay = 30) => Row<EventQuestStageMaster>(new
    {
        EventId, Id = id, EventQuestGroupType = group, QuestType = type, EndAt = new DateTime(2024, 4, endDay),
        __StarConditionId__ = stars, __ChallengeConditionId__ = 1,
    });

    static object Reward(uint id, uint stars, int openDay = 1) => Row<EventQuestStarRewardMaster>(new
    {
        EventId, Id = id, NeedStarNum = stars, RewardType = RewardType.FreeDia, RewardNum = 5, OpenStartAt = new DateTime(2024, 4, openDay),
    });

    static QuestStarEventViewModel Open() => Finish(new QuestStarEventLogic().CreateViewModelAsync(EventId));

    /// <summary>
    /// The result has to carry the LogBattleId that the start returned, so the two requests can't
    /// be swapped or sent alone. The stars are the conditions met in this battle; a boss is won
    /// with an empty array.
    /// </summary>
    static void Win(uint stage, params bool[] stars)
    {
        var id = new QuestStageId { Type = QuestStageType.Event, Id = stage };
        var battle = Finish(new Api.Quest.Battle.Start.Request { QuestStageId = id, UnitId = 1, EventId = EventId }.ConnectAsync()).LogBattleId;
        Finish(new Api.Quest.Battle.Result.Request
        {
            LogBattleId = battle, EventId = EventId, IsWin = true, IsChallengeClear = true, ClearStars = stars,
        }.ConnectAsync());
    }

    [Fact]
    public void Stars_earn_rewards_and_call_bosses_who_go_when_their_time_is_over()
    {
        // The bosses end on the 20th, before the play does on the 25th, so their closing can be
        // told apart from the event's. Reward ids run against the needed stars on purpose of the
        // order check: id 2 needs 3, id 1 needs 5 and id 3 needs 6.
        Rules.Load(
        [
            Row<EventMaster>(new
            {
                Id = EventId, EventType = EventType.QuestStarEvent,
                PlayStartAt = new DateTime(2024, 4, 1), PlayEndAt = new DateTime(2024, 4, 25), ReceiveEndAt = new DateTime(2024, 4, 30),
            }),
            Row<QuestStarEventMaster>(new { EventId, RequiredStarCount = 4 }),
            Stage(21, EventQuestGroupType.QuestNormal), Stage(22, EventQuestGroupType.QuestHard),
            Stage(23, EventQuestGroupType.QuestNormal, stars: 0, QuestType.EventBoss, endDay: 20),
            Stage(24, EventQuestGroupType.QuestExtra, stars: 0, QuestType.EventBoss, endDay: 20),
            Row<ChallengeConditionMaster>(new { ConditionId = 1, RewardType = RewardType.FreeDia, RewardNum = 9 }),
            Reward(1, stars: 5), Reward(2, stars: 3), Reward(3, stars: 6), Reward(4, stars: 1, openDay: 19),
        ]);
        // The 18th lies within the play time, two days before the bosses leave and one day before
        // reward 4 opens.
        _device.Clock.Set(new(2024, 4, 18));
        PlayedDevice.LogIn();

        Win(21, true, true, true);
        var three = Open();
        // Two stages with three stars each make the maximum of 6. Three are won and four are
        // required, so one is lacking and the bosses stay shut.
        Assert.Equal((3u, 6u, 1u, false),
            (three.RewardViewModel.CurrentStarCount, three.RewardViewModel.MaxStarCount, three.RemainRequiredStarCount, three.IsOpenChallengeQuest));
        // The list follows the needed stars 3, 5, 6 and not the ids. Reward 4 is missing although
        // its single star is earned, because it opens on the 19th.
        Assert.Equal([(2u, true), (1u, false), (3u, false)],
            three.RewardViewModel.RewardList.Select(static reward => (reward.Master.Id, reward.CanReceive.Value)));

        // Two more stars make five. That passes the 4 for the bosses and the 5 for reward 1, but
        // not the 6 for reward 3.
        Win(22, true, false, true);
        Finish(new Api.Event.QuestStarReward.Receipt.Request { RewardIds = [2] }.ConnectAsync());
        var five = Open();
        Assert.Equal([(2u, true, false), (1u, false, true), (3u, false, false)],
            five.RewardViewModel.RewardList.Select(static reward => (reward.Master.Id, reward.IsReceived.Value, reward.CanReceive.Value)));
        Assert.Equal((0u, true, true), (five.RemainRequiredStarCount, five.IsOpenChallengeQuest, five.IsShowChallengeBossBadge));
        Assert.Equal(2 * 24 * 60 * 60, five.RemainChallengeTimeSeconds.Value);

        // The badge stays until the open bosses are beaten, so both are won before it is checked
        // again.
        Win(23);
        Win(24);
        Assert.False(Open().IsShowChallengeBossBadge);
        _device.Clock.Set(new(2024, 4, 21));
        var late = Open();
        // On the 21st the bosses are gone though the event still runs, and reward 4 has joined the
        // list as its fourth entry.
        Assert.Equal((false, false, 4), (late.IsOpenChallengeQuest, late.BossStageViewModel.HasChallengeBoss, late.RewardViewModel.RewardList.Count));
    }
}

/// <summary>The line on which the featured rewards are marked.</summary>
public sealed class StarGaugeTests : IDisposable
{
    readonly HomeStage _home = new();

    public void Dispose() => _home.Dispose();

    [Fact]
    public void The_line_ends_at_its_last_mark()
    {
        var view = Template.Load("event_star/Reward")!.Clone().GetComponentBelow<QuestStarEventRewardGaugeView>()!;
        view.Initialize(new(eventId: 2, receivedRewardIds: [202], maxStarCount: 18, currentStarCount: 9));
        UiRect[] marks = [.. view.Object.GetComponentsBelow<QuestStarEventRewardGaugeLineElement>().Select(static mark => mark.Rect)];
        // Positions are rounded to whole units, so small fractions from the layout don't fail the
        // test.
        Assert.Equal([100, 200, 300], marks.Select(static mark => MathF.Round(mark.AnchoredPosition.X)));
        // Single also demands that there is just one gauge below the view, counting inactive ones.
        // Its length is measured to a hundredth, unlike the marks.
        Assert.Equal(298.25f, view.Object.GetComponentsBelow<RectGaugeView>(inactiveToo: true).Single().Rect.Size.X, 0.01f);
    }
}
