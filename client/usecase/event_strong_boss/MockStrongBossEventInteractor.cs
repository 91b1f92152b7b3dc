/*
 * Builds a fixed strong boss answer in memory and stores its stages like the interactor that asks
 * the server, so screens that read the repository work alike.
 */
using Api.Event.Top.StrongBoss;
using Kelm.Core.Utils;
using Kelm.Repository;

namespace Kelm.UseCase.Event;

/// <summary>A strong boss for developers who want to see its screen without a server.</summary>
sealed class MockStrongBossEventInteractor : UseCaseBase, IStrongBossEventUseCase
{
    [Repository] readonly IQuestDataRepository _questDataRepository = null!;

    /// <summary>
    /// The event id is not looked at: whichever is asked for, the same stages and boss come back.
    /// </summary>
    public Task<Response> GetAsync(uint eventId)
    {
        // The boss stands on the middle one, stages[1], so BossQuestStageId is 3001002.
        QuestStageData[] stages = [CreateStage(3001001), CreateStage(3001002), CreateStage(3001003)];
        _questDataRepository.UpdateRange(stages);
        // The boss has 3000 of 10000 HP left, and his end is 180 past the Unix time of the call,
        // so a new call moves it on.
        return Task.FromResult(new Response
        {
            StageList = stages,
            BossInfo = new()
            {
                BossQuestStageId = stages[1].QuestStageId.Id,
                BossBattleEnemyData = new() { EnemyId = 3000806, Level = 1, BattleParameter = new() { MaxHp = 10000 } },
                BossStatusInfo = new() { BossRemainHp = 3000, BossSpecialSkillGauge = 50, BossWeaknessGauge = 50 },
                EndAt = TimeUtility.UnixTimeNow + 180,
                UsedCardMasterIds = [],
                PlayTimeSeconds = 6010,
            },
            RankingInfo = new() { Score = 12345, Rank = 12345 },
            CumulativeScore = 12345,
            RemainBossChallengeCount = 3,
        });
    }

    static QuestStageData CreateStage(uint id) =>
        new() { QuestStageId = new() { Type = QuestStageType.Event, Id = id }, IsOpen = true, ClearStars = [false, false, false] };
}
