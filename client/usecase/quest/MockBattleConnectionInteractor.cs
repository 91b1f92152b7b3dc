/*
 * Runs a trial battle for which only the start goes to the server. SendStartAsync keeps the strong
 * boss from the answer, and SendResultAsync later works out on the device how the battle left him.
 * One instance therefore serves one play, with the start before the result.
 */
using Kelm.Scene.Battle.Model;
using Kelm.UseCase.Battle;

namespace Kelm.UseCase.Quest;

/// <summary>The battle is only tried out: the server says who fights and never hears how it ended.</summary>
sealed class MockBattleConnectionInteractor(QuestConnectionUseCaseFactory.Args args) : IQuestConnectionUseCase
{
    /// <summary>
    /// Null until the start is answered, and afterwards too if the answer names no boss.
    /// </summary>
    EventStrongBossInfo? _strongBossInfo;

    public async Task<BattleStartData> SendStartAsync()
    {
        var response = await new Api.Quest.MockBattle.Start.Request
        {
            QuestStageId = args.QuestStage.ToQuestStageId(), UnitId = args.UnitId, ConsumeItemList = args.ConsumeItemList,
        }.ConnectAsync();
        _strongBossInfo = response.EventStrongBossInfo;
        return new()
        {
            Waves = response.Waves,
            TimeLimitSec = response.TimeLimitSec,
            PlayerUnit = BattleStartDataHelper.CreateBattleUnit(args.Unit)!,
            ConsumeItemList = args.ConsumeItemList,
            ContinueModel = BattleContinueModel.Create(response),
        };
    }

    /// <summary>
    /// Stars and challenge are ignored here, and Response stays a new object without server data.
    /// </summary>
    public Task<ResultResponseData> SendResultAsync(BattleResultData resultData, bool[] getStars, bool isChallengeClear) =>
        Task.FromResult(new ResultResponseData
        {
            Response = new(),
            EventStrongBossStatusInfo = EventStrongBossUtility.CreateResultStrongBossInfo(_strongBossInfo, resultData),
            EventStrongBossInfo = _strongBossInfo,
            IsMockBattle = args.IsMockBattle,
        });

    /// <summary>
    /// The trial leaves nothing to save, give up or pay for, so these calls complete at once.
    /// </summary>
    public Task SaveUnitAsync() => Task.CompletedTask;
    public Task SendGiveUpAsync() => Task.CompletedTask;
    public Task SendContinueAsync(uint recoveryMasterId) => Task.CompletedTask;
}
