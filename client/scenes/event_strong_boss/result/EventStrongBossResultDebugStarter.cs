/*
 * Opens the result screen from made-up data, without a battle or a settled challenge on the
 * server. LoadAsync makes a scope for the global UI, has CreateModel build a load model according
 * to the flags, and leaves the screen to run by itself.
 */
using Kelm.Presentation;

namespace Kelm.Scene.EventStrongBossResult;

/// <summary>Opens the result of a challenge alone, with a boss whom nobody fought.</summary>
public sealed class EventStrongBossResultDebugStarter : PresenterDebugStarterBase
{
    const uint EventId = 3, StageId = 3201, BossId = 91;
    const uint PlayTime = 180;
    const int Rivals = 100, UsedCards = 5;

    /// <summary>
    /// Continue goes before simulation, and both go before win. With all three off the result is a
    /// defeat.
    /// </summary>
    readonly bool _isWin, _isContinue, _isSimulation;

    protected override Task LoadAsync()
    {
        // The global modules must be up by now, since a null Instance would throw here.
        GlobalModulesPresenter.Instance!.GlobalUI.CreateScope(new());
        EventStrongBossResultPresenter.ShowModuleAsync(CreateModel()).Forget(); // it ends when the player goes
        return Task.CompletedTask;
    }

    EventStrongBossResultLoadModel CreateModel()
    {
        // If both flags are set, the model is marked as continued only and the boss keeps 133 HP.
        // A simulation alone leaves him with 0.
        if (_isContinue || _isSimulation)
            return new(PlayTime, CreateInfo(remainHp: _isContinue ? 133u : 0), EventQuestGroupType.QuestNormal, new(),
                isContinue: _isContinue, isSimulation: !_isContinue, null, null, null);
        // Victory and defeat differ only in the HP left, 0 or 200; the scores are the same for
        // both.
        Api.Event.StrongBoss.Result.Response response = new()
        {
            PlayTimeSeconds = PlayTime, ClearScore = 1000, TimeScore = 2000, HpScore = 3000, CumulativePoint = 16000, PreHighScore = 1000,
            UserEventInfo = CreateInfo(remainHp: _isWin ? 0u : 200),
        };
        return new(response, new(), [.. Enumerable.Range(1, Rivals).Select(static i => CreateRival((uint)i))], null, null, null);
    }

    /// <summary>
    /// The used cards are the first found for each of five different kings, or fewer if the table
    /// has fewer kings.
    /// </summary>
    static UserEventInfo CreateInfo(uint remainHp) => new()
    {
        EventId = EventId,
        RankingInfo = new() { Score = 1000, Rank = 99 },
        StrongBossInfo = new()
        {
            BossQuestStageId = StageId, BossBattleEnemyData = new() { EnemyId = BossId, Level = 1 }, BossStatusInfo = new() { BossRemainHp = remainHp },
            UsedCardMasterIds = [.. CardMaster.Table.All.DistinctBy(static card => card.King.Id).Take(UsedCards).Select(static card => card.Id)],
        },
    };

    /// <summary>
    /// Scores fall as ranks rise, from 9999 at rank 1 to 9900 at rank 100, so the list is in a
    /// believable order.
    /// </summary>
    static Api.Event.Ranking.List.RankingUserInfo CreateRival(uint rank) => new()
    {
        Rank = rank, Score = 10000 - rank, UserLevel = rank, UserName = "ダミー", OpenUserId = "ダミー", OpenMessage = "ダミーコメント",
        RankingTabFlags = RankingTabFlags.Mine | RankingTabFlags.Top20 | RankingTabFlags.Border,
    };
}
