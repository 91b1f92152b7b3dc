/*
 * Answers the calls of a quest play with completed tasks and sends nothing, so battle code can
 * await it like the implementations that ask the server.
 */
using Kelm.Scene.Battle.Model;

namespace Kelm.UseCase.Quest;

/// <summary>Nobody counts the play: the stage belongs to the tutorial or is in no table.</summary>
sealed class LocalConnectionInteractor(IQuestStageMaster stage) : IQuestConnectionUseCase
{
    /// <summary>
    /// Null when the stage is no TempQuestStageMaster; SendStartAsync then answers with a new
    /// BattleStartData.
    /// </summary>
    readonly BattleStartData? _startData = (stage as TempQuestStageMaster)?.GetData<BattleStartData>();

    public Task<BattleStartData> SendStartAsync() => Task.FromResult(_startData ?? new());

    public Task<ResultResponseData> SendResultAsync(BattleResultData resultData, bool[] getStars, bool isChallengeClear) =>
        Task.FromResult(new ResultResponseData { Response = new() });

    public Task SaveUnitAsync() => Task.CompletedTask;
    public Task SendGiveUpAsync() => Task.CompletedTask;
    public Task SendContinueAsync(uint recoveryMasterId) => Task.CompletedTask;
}
