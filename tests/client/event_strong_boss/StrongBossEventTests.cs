/*
 * Drives the view models of the strong boss event with a clock that the tests set by hand. The
 * constructor loads an event of three bosses and puts the time ten seconds before midnight. Open
 * builds the boss list, with or without a running challenge, and Pass moves the clock and lets the
 * game run so that timers notice. The tests follow the choice of difficulty, the end of a
 * challenge, the signal at midnight and the text of the rank.
 */
using Kelm.Core.Utils;
using Kelm.Scene.StrongBossEvent.ViewModel;
using static Tests.Master.MasterRows;

namespace Tests;

public sealed class StrongBossEventTests : IDisposable
{
    /// <summary>
    /// Ten seconds before the midnight that begins April 11; the event's play ends at the midnight
    /// after that.
    /// </summary>
    static readonly DateTime s_evening = new(2024, 4, 10, 23, 59, 50);
    readonly PlayedDevice _device = new();

    public StrongBossEventTests()
    {
        Rules.Load(
        [
            Row<EventMaster>(new { Id = 3, EventType = EventType.StrongBoss, PlayStartAt = new DateTime(2024, 4, 1), PlayEndAt = new DateTime(2024, 4, 12) }),
            Row<StrongBossEventMaster>(new { EventId = 3, BossChallengeCountPerDay = 5, ScoreEventResourceId = 6 }),
            Row<EventResourceMaster>(new { Id = 6, EventId = 3 }),
            .. from stage in ((uint Id, EventQuestGroupType Group)[])[(31, EventQuestGroupType.QuestExtra),
                (32, EventQuestGroupType.QuestNormal), (33, EventQuestGroupType.QuestHard)]
               from row in (object[])
               [
                   Row<EventQuestStageMaster>(new { EventId = 3, stage.Id, EventQuestGroupType = stage.Group, __StarConditionId__ = 1 }),
                   Row<EventQuestStageWaveMaster>(new { EventId = 3, StageId = stage.Id, __FieldId__ = 1, WaveType = 1,
                       EnemyIds = new uint[] { 5 }, EnemyLevels = new uint[] { 5 } }),
               ]
               select row,
        ]);
        _device.Clock.Set(s_evening);
    }

    public void Dispose() => _device.Dispose();

    static StrongBossEventBossListViewModel Open(EventStrongBossInfo? challenge = null)
    {
        var ofEvent = EventMaster.Get(3);
        var stages = ((uint[])[31, 32, 33]).Select(static id => new QuestStageData { QuestStageId = new() { Type = QuestStageType.Event, Id = id } });
        return new(ofEvent, StrongBossEventMaster.Get(3), new(ofEvent), stages, challenge, 4);
    }

    /// <summary>
    /// The end is counted from the present clock, so the clock must be set before this is called.
    /// The maximum HP is 3, which makes the default of 1 a third.
    /// </summary>
    static EventStrongBossInfo Challenge(uint stage, int seconds, uint hp = 1) => new()
    {
        BossQuestStageId = stage, EndAt = TimeUtility.UnixTimeNow + seconds, BossStatusInfo = new() { BossRemainHp = hp },
        BossBattleEnemyData = new() { BattleParameter = new() { MaxHp = 3 } },
    };

    /// <summary>
    /// Setting the clock alone tells nobody. The game then runs for a little over a second, so that
    /// what checks the time once a second gets its turn.
    /// </summary>
    void Pass(int seconds)
    {
        _device.Clock.Set(TimeUtility.Now.AddSeconds(seconds));
        StartedGame.Run(1.1f);
    }

    static uint Chosen(StrongBossEventBossListViewModel bosses) => bosses.SelectingBoss.Value.StageMaster.Id;

    [Fact]
    public void The_difficulties_stand_in_a_ring_and_the_last_one_is_remembered()
    {
        using var bosses = Open();
        // The stages were handed over as 31, 32, 33, and the list puts them by difficulty.
        Assert.Equal([32u, 33u, 31u], bosses.BossViewModelList.Select(static boss => boss.StageMaster.Id));
        Assert.Equal(32u, Chosen(bosses));
        // One step back from the first boss lands on the last, and one step forward from there
        // returns to the first.
        Assert.True(bosses.TryChangeDifficulty(-1));
        Assert.Equal(31u, Chosen(bosses));
        // A second list is opened while the first is still alive, so the choice must have been
        // saved at once and not on disposal.
        using (var again = Open()) Assert.Equal(31u, Chosen(again));
        Assert.True(bosses.TryChangeDifficulty(1));
        Assert.Equal(32u, Chosen(bosses));
        // With 7 stored as the last difficulty, the list opens at its first boss.
        EventSaveData.Instance.SetLastPlayedBossDifficulty(3, 7);
        using (var afterNewRules = Open()) Assert.Equal(32u, Chosen(afterNewRules));
    }

    [Fact]
    public void A_challenge_holds_the_player_until_its_time_is_up_and_then_waits_for_its_result()
    {
        using var bosses = Open(Challenge(33, seconds: 3));
        Assert.Equal((33u, true, false), (Chosen(bosses), bosses.IsChallenging.Value, bosses.IsNeedShowBossResult));
        Assert.False(bosses.TryChangeDifficulty(1));
        // A challenge picks its own boss and refuses a change, yet the saved difficulty stays at
        // 0: being held there isn't a choice of the player.
        Assert.Equal((33u, 0u), (Chosen(bosses), EventSaveData.Instance.GetLastPlayedBossDifficulty(3)));
        Assert.Equal((1f / 3, 3L), (bosses.SelectingBoss.Value.HpRate, bosses.SelectingBoss.Value.RemainChallengeTimeSeconds.Value));

        Pass(3);
        // Reaching the end time is enough to end the challenge. The result is then still owed,
        // until OnBossResultDisplayed settles it.
        Assert.Equal((false, true, 0L), (bosses.IsChallenging.Value, bosses.IsNeedShowBossResult, bosses.SelectingBoss.Value.RemainChallengeTimeSeconds.Value));
        bosses.OnBossResultDisplayed();
        Assert.False(bosses.IsNeedShowBossResult);
    }

    [Fact]
    public void A_beaten_boss_is_over_once_his_result_is_settled()
    {
        using var bosses = Open(Challenge(32, seconds: 600, hp: 0));
        // Here time is left but no HP, so the challenge and the owed result stand side by side,
        // unlike after a timeout. Showing the result ends both and frees the choice.
        Assert.Equal((true, true), (bosses.IsChallenging.Value, bosses.IsNeedShowBossResult));
        bosses.OnBossResultDisplayed();
        Assert.Equal((false, false), (bosses.IsChallenging.Value, bosses.IsNeedShowBossResult));
        Assert.True(bosses.TryChangeDifficulty(1));
    }

    [Theory]
    [InlineData(10, 1)]
    [InlineData(11, 0)] // the play ends with this day
    [InlineData(13, 0)]
    public void Midnight_is_told_also_to_those_who_listen_later(int day, int times)
    {
        // Whole days are added, so each case begins at 23:59:50 of its day.
        _device.Clock.Set(s_evening.AddDays(day - 10));
        using var bosses = Open();
        // Eleven seconds lead to one second past midnight before anybody listens. The later
        // subscriber must still be told exactly once; on the 11th that midnight is the end of
        // play, so nothing is told.
        Pass(11);
        var told = 0;
        bosses.OnChallengeCountRecoverTime.Subscribe(_ => told++);
        Pass(2);
        Assert.Equal(times, told);
    }

    [Theory]
    [InlineData(10, 1234u, false, "1,234位")]
    [InlineData(10, 0u, false, "---位")]
    [InlineData(13, 1234u, false, "集計中")]
    [InlineData(13, 1u, true, "1位")]
    public void A_rank_counts_when_all_are_counted(int day, uint rank, bool isConfirmed, string expected)
    {
        _device.Clock.Set(new(2024, 4, day));
        using var ranking = new StrongBossEventRankingViewModel(EventMaster.Get(3), StrongBossEventMaster.Get(3),
            new() { Rank = rank, IsRankingConfirmed = isConfirmed });
        // While the event runs, the present rank is shown, with dashes for 0. After its end an
        // unconfirmed rank gives way to the text for counting in progress, and a confirmed one is
        // shown again.
        Assert.Equal(expected, ranking.RankStr);
    }
}
