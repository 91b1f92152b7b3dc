using Kelm.DataModel.EditUnit;
using Kelm.Scene.Battle.Model;

namespace Kelm.UseCase.Quest;

/// <summary>One play of a stage: its start, then its result or the player's surrender.</summary>
public interface IQuestConnectionUseCase
{
    Task<BattleStartData> SendStartAsync();

    /// <param name="getStars">One for each star of the stage.</param>
    Task<ResultResponseData> SendResultAsync(BattleResultData resultData, bool[] getStars, bool isChallengeClear);

    /// <summary>Keeps the unit as the one that cleared the stage.</summary>
    Task SaveUnitAsync();
    Task SendGiveUpAsync();

    /// <summary>Pays for going on after a defeat.</summary>
    Task SendContinueAsync(uint recoveryMasterId);
}

public static class QuestConnectionUseCaseFactory
{
    public static IQuestConnectionUseCase Create(Args args) => args switch
    {
        { QuestStage: TutorialQuestStageMaster or TempQuestStageMaster } => new LocalConnectionInteractor(args.QuestStage),
        { IsMockBattle: true } => new MockBattleConnectionInteractor(args),
        { QuestStage: DungeonQuestStageMasterWrapper stage } when MockDungeonQuestConnectionInteractor.IsEnable =>
            new MockDungeonQuestConnectionInteractor(args, stage),
        _ => new QuestConnectionInteractor(args),
    };

    public sealed class Args(ConsumeItem[]? consumeItemList)
    {
        public IQuestStageMaster QuestStage { get; set; } = null!;

        /// <summary>None when nobody fights.</summary>
        public EditUnitDataModel? Unit { get; set; }

        /// <summary>What is spent at the start.</summary>
        public ConsumeItem[]? ConsumeItemList { get; private set; } = consumeItemList;
        public bool IsAutoBattle { get; set; }

        /// <summary>The battle is only tried out.</summary>
        public bool IsMockBattle { get; set; }

        internal uint UnitId => Unit?.UnitId ?? 1;

        public void RemoveConsumeItems() => ConsumeItemList = null;
    }
}

/// <summary>What the result screens need.</summary>
public sealed class ResultResponseData
{
    /// <summary>Empty when the server was not asked.</summary>
    public Api.Quest.Battle.Result.Response Response = null!;

    /// <summary>How the strong boss left the battle; none without one.</summary>
    public EventStrongBossStatusInfo? EventStrongBossStatusInfo;

    /// <summary>How he had entered it.</summary>
    public EventStrongBossInfo? EventStrongBossInfo;
    public bool IsMockBattle;
}
