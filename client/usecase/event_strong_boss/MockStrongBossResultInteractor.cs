/*
 * Answers a settled challenge with fixed numbers and neither asks a server nor touches a
 * repository.
 */
using Api.Event.StrongBoss.Result;

namespace Kelm.UseCase.Event;

/// <summary>A settled challenge for developers who want to see its screen without a server.</summary>
sealed class MockStrongBossResultInteractor : UseCaseBase, IStrongBossResultUseCase
{
    /// <summary>
    /// Both arguments are ignored, so giving up looks the same as winning. The three scores add up
    /// to 6000. The used cards are the first card of each of the first five Kings; a King without a
    /// card would make First throw.
    /// </summary>
    public Task<Response> GetAsync(uint eventId, bool isGiveUp) => Task.FromResult(new Response
    {
        ClearScore = 1000,
        TimeScore = 2000,
        HpScore = 3000,
        CumulativePoint = 16000,
        PlayTimeSeconds = 180,
        PreHighScore = 1000,
        UserEventInfo = new()
        {
            EventId = 3001,
            RankingInfo = new() { Rank = 99, Score = 100 },
            StrongBossInfo = new()
            {
                BossBattleEnemyData = new() { EnemyId = 9000701, Level = 1 },
                BossStatusInfo = new() { BossRemainHp = 1 },
                UsedCardMasterIds = [.. KingMaster.Table.All.Take(5).Select(static king => CardMaster.Table.All.First(card => card.King.Id == king.Id).Id)],
            },
        },
    });
}
