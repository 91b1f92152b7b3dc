/*
 * Builds the result screen's view model from a made-up response and checks which rewards this one
 * challenge has brought. The boss is left with HP in every case, so the result is a defeat that
 * still earns points.
 */
using Kelm.Scene.EventStrongBossResult;
using static Tests.Master.MasterRows;

namespace Tests;

public sealed class StrongBossResultTests
{
    [Theory]
    [InlineData(1500, "1100 1500", true)]
    [InlineData(1499, "1000 1100", false)]
    [InlineData(900, "", false)]
    public void A_challenge_brings_what_its_points_have_reached(uint points, string expected, bool isComplete)
    {
        Rules.Load(
        [
            Row<EventMaster>(new { Id = 3, EventType = EventType.StrongBoss }), Row<StrongBossEventMaster>(new { EventId = 3, ScoreEventResourceId = 6 }),
            Row<EventResourceMaster>(new { Id = 6, EventId = 3 }), Row<EventQuestStageMaster>(new { Id = 31, EventId = 3 }),
            .. from need in (uint[])[1000, 1100, 1500]
               select Row<EventRewardMaster>(new { EventId = 3, Id = need, EventResourceId = 6, RewardNum = need, NeedResourceNum = need }),
        ]);
        var result = new EventStrongBossResultSceneViewModel(new(
            new()
            {
                ClearScore = 100, TimeScore = 200, HpScore = 200, CumulativePoint = points,
                UserEventInfo = new()
                {
                    EventId = 3,
                    StrongBossInfo = new()
                    {
                        BossQuestStageId = 31, BossBattleEnemyData = new() { EnemyId = 5, Level = 7 }, BossStatusInfo = new() { BossRemainHp = 20 },
                    },
                },
            }, null, null, null, null, null));
        // The total already includes this challenge's 100 + 200 + 200 = 500 points. A total of
        // 1500 began at 1000, so the reward at 1000 is old; 1499 began at 999 and so brings it.
        // Complete means that the last threshold, 1500, is reached.
        Assert.Equal(expected, string.Join(' ', result.EventRewardList.Select(static reward => reward.Reward.RewardNum)));
        Assert.Equal((isComplete, 500u, 50u), (result.ShowRewardCompletePopup, result.GainPoint, result.BossMaxHp));
        Assert.False(result.IsWin || result.ShowSaveUnitButton || result.HasBattleReport);
    }
}
