/*
 * Opens the result screen for development without a battle before it. LoadAsync builds a small
 * server response, puts it into the reward model and shows the presenter with a connection that
 * answers at once and sends nothing. The flags choose between win and loss, an automatic run or
 * not, and reward or none. The player's unit 1 and the main quest stages are still read through
 * the ordinary use case and table, so both must be available.
 */
using Kelm.Presentation;
using Kelm.Scene.BattleResult.Model;
using Kelm.Scene.QuestMain;
using Kelm.UseCase.Quest;
using Kelm.UseCase.UnitEdit;

namespace Kelm.Scene.BattleResult;

/// <summary>Opens a result alone, of a battle that nobody fought.</summary>
public sealed class BattleResultDebugStarter : PresenterDebugStarterBase
{
    readonly bool _hasReward, _isAutoBattle, _isWin;

    protected override async Task LoadAsync()
    {
        GlobalModulesPresenter.Instance!.GlobalUI.CreateScope(new());
        Api.Quest.Battle.Result.Response response = new()
        {
            ResultQuestStage = new() { ClearStars = new bool[3] },
            QuestReward = new()
            {
                RewardResults = _hasReward ? [new() { Reward = new() { RewardType = RewardType.FreeDia, RewardNum = 100 } }] : [],
            },
        };
        var rewards = new QuestMainRewardsResultModel();
        // The rewards are taken from the same response that goes into the load model, so the two
        // agree.
        rewards.AddResult(response);
        BattleResultPresenter.ShowModuleAsync(new(response, new(), new BattleBeforeAfterData(UnitEditUseCaseFactory.Create().Get(1)!),
            MainQuestStageMaster.Table.All.First, rewards, _isAutoBattle, new BattleResultData(_isWin), new DebugUseCase(), [], null, null,
            isMockBattle: false, isChallengeClear: false)).Forget(); // it ends when the player goes
        // Showing isn't awaited, so this waits until an active presenter is found; otherwise
        // loading would count as done before the screen is there.
        await Wait.Until(static () => Scenes.GetComponents<BattleResultPresenter>().Any(static result => result.IsActive));
    }

    /// <summary>Asks nobody.</summary>
    sealed class DebugUseCase : IQuestConnectionUseCase
    {
        /// <summary>
        /// Completed tasks with empty data let the screen's calls, such as saving the unit, go
        /// through without a server.
        /// </summary>
        public Task<BattleStartData> SendStartAsync() => Task.FromResult(new BattleStartData());
        public Task<ResultResponseData> SendResultAsync(BattleResultData resultData, bool[] getStars, bool isChallengeClear) =>
            Task.FromResult(new ResultResponseData());
        public Task SaveUnitAsync() => Task.CompletedTask;
        public Task SendGiveUpAsync() => Task.CompletedTask;
        public Task SendContinueAsync(uint recoveryMasterId) => Task.CompletedTask;
    }
}
