/*
 * Checks the phases of an event, the rewards its points lead to and the boss shown for a stage.
 * The phase methods compare the event's dates with the clock at each call, so the tests move the
 * shared TestClock and ask the same rows again. Reward and boss lookups start from an event or
 * stage id and search the loaded tables.
 */
using static Tests.Master.MasterRows;

namespace Tests.Master;

public sealed class EventMasterTests : IDisposable
{
    static readonly DateTime s_start = new(2030, 5, 1, 12, 0, 0);
    static readonly DateTime s_end = s_start.AddDays(7);

    readonly TestClock _clock = new(s_start);

    public void Dispose() => _clock.Dispose();

    [Fact]
    public void AnEventGoesFromOnePhaseToTheNext()
    {
        // Play ends a day before the event itself does, which leaves a span where it is finished
        // but not ended. Stage 2 closes at the very moment play starts.
        Load(Row<EventMaster>(new { Id = 7, PlayStartAt = s_start, PlayEndAt = s_end, EndAt = s_end.AddDays(1), QuestStageIconPath = "icon" }),
            Row<EventMaster>(new { Id = 8, StartAt = s_start.AddDays(1) }),
            Row<EventQuestStageMaster>(new { Id = 1, EventId = 7 }), Row<EventQuestStageMaster>(new { Id = 2, EventId = 7, EndAt = s_start }),
            Row<EventQuestStageMaster>(new { Id = 3, EventId = 8 }));
        var stages = new uint[] { 1, 2, 3 }.Select(EventQuestStageMaster.Get).ToArray();

        // Both ends of a term belong to it: s_end is still play, and a second later is finished.
        // After EndAt, finished and end hold together.
        Assert.Equal(["pre", "play", "play", "finished", "finished", "finished end"],
            new[] { s_start.AddSeconds(-1), s_start, s_end, s_end.AddSeconds(1), s_end.AddDays(1), s_end.AddDays(1).AddSeconds(1) }.Select(Phase));
        // Stage 2 is still open at its own EndAt and closed a second later, although its event
        // plays on.
        Assert.Equal([true, true, false], StagesAt(s_start));
        Assert.Equal([true, false, false], StagesAt(s_start.AddSeconds(1)));
        Assert.Equal([false, false, false], StagesAt(s_end.AddSeconds(1)));
        // The check before this left the clock past the end of play, so it is set back before the
        // paths are read.
        Assert.Equal(["icon", "icon", ""], stages.Select(stage => { _clock.Set(s_start); return stage.GetStageIconPath(); }));

        // Joins the names of all phases that hold at the time, so an overlap shows up as two
        // words.
        string Phase(DateTime time)
        {
            _clock.Set(time);
            var ofEvent = EventMaster.Get(7);
            return string.Join(" ",
                new[] { (ofEvent.IsPreTerm(), "pre"), (ofEvent.IsPlayTerm(), "play"), (ofEvent.IsFinishedPlayTerm(), "finished"), (ofEvent.IsEndTerm(), "end") }
                .Where(phase => phase.Item1).Select(phase => phase.Item2));
        }

        bool[] StagesAt(DateTime time)
        {
            _clock.Set(time);
            return [.. stages.Select(stage => stage.IsPlayTerm())];
        }
    }

    [Fact]
    public void PointsLeadToTheNextReward()
    {
        Load(Reward(1, resource: 5, need: 200), Reward(2, resource: 3, need: 200), Reward(3, resource: 5, need: 100),
            new EventResourceMaster(5, "点", 0, "", "Icons/Point", 7));

        // The next reward must need more than the points held: 100 points have passed reward 3 and
        // lead on to 200. Rewards 1 and 2 both need 200, and reward 2 is chosen. From 200 upwards
        // nothing is left.
        Assert.Equal([3u, 2, 2, null, null],
            new ulong[] { 0, 100, 199, 200, 5_000_000_000 }.Select(points => EventRewardMaster.GetOrDefaultNextReward(7, points)?.Id));
        Assert.Equal(2u, EventRewardMaster.GetOrDefaultLastReward(7).Id);
        Assert.Null(EventRewardMaster.GetOrDefaultLastReward(8));
        Assert.Equal("点", Row<EventMaster>(new { Id = 7 }).GetOrDefaultRewardPointEventResource().Name);
        Assert.Null(Row<EventMaster>(new { Id = 8 }).GetOrDefaultRewardPointEventResource());

        static EventRewardMaster Reward(uint id, uint resource, uint need) =>
            Row<EventRewardMaster>(new { EventId = 7, Id = id, EventResourceId = resource, NeedResourceNum = need });
    }

    [Fact]
    public void TheBossIsTheFirstEnemyOfTheFirstWave()
    {
        // Enemy 99 has no row, stage 3 has an empty first wave, and stage 4 has no wave.
        Load(Row<EnemyMaster>(new { EnemyId = 30 }),
            Wave(stage: 1, wave: 1, [30, 31], [5, 6]), Wave(stage: 1, wave: 2, [31], [9]), Wave(stage: 2, wave: 1, [99], [7]), Wave(stage: 3, wave: 1, [], []));

        // Enemy and level are found separately, so an unknown enemy still shows its level 7. With
        // nothing in the wave the result is null and level 0, not an exception.
        Assert.Equal([(30u, 5), (null, 7), (null, 0), (null, 0)],
            new[] { 1, 2, 3, 4 }.Select(id => Row<EventQuestStageMaster>(new { Id = id }).GetBossInfo()).Select(boss => (boss.Enemy?.EnemyId, boss.Level)));

        static EventQuestStageWaveMaster Wave(int stage, int wave, uint[] enemies, uint[] levels) =>
            Row<EventQuestStageWaveMaster>(new { StageId = stage, Wave = wave, EnemyIds = enemies, EnemyLevels = levels });
    }
}
