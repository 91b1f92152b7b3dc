/*
 * Answers the quest calls of a dungeon battle locally, without a request. The start data is built
 * from the stage's waves and the player's unit, and a victory is passed to whoever listens to
 * OnResult. Saving, giving up and continuing finish at once and change nothing.
 */
using Kelm.Core;
using Kelm.Scene.Battle.Model;
using Kelm.UseCase.Battle;

namespace Kelm.UseCase.Quest;

/// <summary>Battles of the dungeon while it is played on the device.</summary>
public sealed class MockDungeonQuestConnectionInteractor(QuestConnectionUseCaseFactory.Args args, DungeonQuestStageMasterWrapper stage)
    : IQuestConnectionUseCase
{
    public static bool IsEnable { get; set; }

    /// <summary>Says what a victory in a stage brings.</summary>
    public static event Func<uint, EventQuestResultData>? OnResult;

    public async Task<BattleStartData> SendStartAsync()
    {
        // Makes the call truly asynchronous: the start data arrives a frame later, not at once.
        await Wait.NextFrame();
        return new()
        {
            Waves = stage.GetData().Waves,
            TimeLimitSec = 180,
            PlayerUnit = BattleStartDataHelper.CreateBattleUnit(args.Unit)!,
            ConsumeItemList = args.ConsumeItemList,
        };
    }

    /// <summary>
    /// Only IsWin matters to the answer; the stars and the challenge flag aren't read. The 100
    /// Money comes with either outcome.
    /// </summary>
    public Task<ResultResponseData> SendResultAsync(BattleResultData resultData, bool[] getStars, bool isChallengeClear)
    {
        var reward = new RewardData { RewardType = RewardType.Item, RewardId = (uint)ItemId.Money, RewardNum = 100 };
        return Task.FromResult(new ResultResponseData
        {
            Response = new()
            {
                EventQuestResultData = resultData.IsWin ? Win(stage.Id) : null,
                QuestReward = new() { RewardResults = [new() { Reward = reward, RewardGetType = RewardGetType.QuestDrop }] },
            },
        });
    }

    /// <summary>
    /// Null without a listener. With several, each one runs but only the last one's data is
    /// returned.
    /// </summary>
    internal static EventQuestResultData? Win(uint stageId) => OnResult?.Invoke(stageId);

    public Task SaveUnitAsync() => Task.CompletedTask;
    public Task SendGiveUpAsync() => Task.CompletedTask;
    public Task SendContinueAsync(uint recoveryMasterId) => Task.CompletedTask;
}
