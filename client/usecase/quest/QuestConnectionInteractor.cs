/*
 * Carries a counted play through the server and writes the answers into the repositories.
 * SendStartAsync must come first: it stores the battle's log id and the strong boss, which the
 * result, continue, give-up and save calls draw on. SendResultAsync turns the battle's outcome
 * into a request, takes over the rewards and then the records that the answer lists separately. An
 * instance holds the state of one play, so a new play needs a new instance.
 */
using Kelm.DataModel.Dungeon;
using Kelm.Repository;
using Kelm.Scene.Battle.Model;
using Kelm.UseCase.Battle;
using Kelm.UseCase.Item;
using Kelm.UseCase.King;
using Kelm.UseCase.Reward;
using Kelm.Utility.Calculate;

namespace Kelm.UseCase.Quest;

/// <summary>The server counts the play.</summary>
sealed class QuestConnectionInteractor(QuestConnectionUseCaseFactory.Args args) : UseCaseBase, IQuestConnectionUseCase
{
    [Repository] readonly IUserStatusRepository _userStatusRepository = null!;
    [Repository] readonly IUserItemRepository _userItemRepository = null!;
    [Repository] readonly IUserKingRepository _userKingRepository = null!;
    [Repository] readonly IUserShieldRepository _userShieldRepository = null!;
    [Repository] readonly IUserCurrencyRepository _userCurrencyRepository = null!;
    [Repository] readonly IQuestDataRepository _questDataRepository = null!;
    [Repository] readonly IRecoveryCountRepository _recoveryCountRepository = null!;
    /// <summary>
    /// Ties the later requests to the start that the server has logged. It is 0 until
    /// SendStartAsync has its answer.
    /// </summary>
    ulong _logBattleId;
    EventStrongBossInfo? _strongBossInfo;

    /// <summary>
    /// 0 stands for a stage that belongs to no event.
    /// </summary>
    uint EventId => args.QuestStage.GetEventMaster()?.Id ?? 0;

    public async Task<BattleStartData> SendStartAsync()
    {
        var items = UserItemUseCaseFactory.Create();
        // If one item is short, the whole list is dropped, not just that entry: with 3 of item A
        // but 0 of item B in stock, A isn't spent either. This must precede the request, since
        // both the request and the returned start data read the list from args. A null list makes
        // the comparison null, not false, and is left as it is.
        if (args.ConsumeItemList?.All(item => items.GetNumber(item.ItemMasterId) >= item.Number) == false) args.RemoveConsumeItems();

        var stageId = args.QuestStage.ToQuestStageId();
        var response = await new Api.Quest.Battle.Start.Request
        {
            QuestStageId = stageId, UnitId = args.UnitId, ConsumeItemList = args.ConsumeItemList, IsAutoBattle = args.IsAutoBattle, EventId = EventId,
        }.ConnectAsync();
        _logBattleId = response.LogBattleId;
        _strongBossInfo = response.EventStrongBossInfo;
        _userStatusRepository.Update(response.UserStatus);
        _userItemRepository.UpdateRange(response.UserItemList);
        // Counted here, after the answer has come. A stage that the repository doesn't hold is
        // passed over.
        _questDataRepository.GetOrDefault(stageId)?.PlayCount += 1;

        // The player's unit is built from args, while waves, time limit and quirky limits come
        // from the answer. Logging is asked for only when there is a strong boss.
        return new()
        {
            Waves = response.Waves,
            TimeLimitSec = response.TimeLimitSec,
            PlayerUnit = BattleStartDataHelper.CreateBattleUnit(args.Unit)!,
            ConsumeItemList = args.ConsumeItemList,
            QuirkyList = CreateQuirkyList(response.QuirkyCountLimits),
            QuirkyTotalCountLimit = response.QuirkyTotalCountLimit,
            ContinueModel = BattleContinueModel.Create(response),
            IsNeedsLogging = response.EventStrongBossInfo != null,
        };
    }

    public async Task<ResultResponseData> SendResultAsync(BattleResultData resultData, bool[] getStars, bool isChallengeClear)
    {
        // Computed once, so that the server and the result screens get the same boss status.
        var bossStatus = EventStrongBossUtility.CreateResultStrongBossInfo(_strongBossInfo, resultData);
        // Clear time is rounded up, so 61.2 seconds are sent as 62. The guardian's health goes as
        // a share of PpmMax: 2,500 of 10,000 gives a quarter of it. The product is formed as long
        // because it can exceed 32 bits, and the division drops the fraction. Without a unit model
        // or guardian the share is 0.
        var response = await new Api.Quest.Battle.Result.Request
        {
            LogBattleId = _logBattleId,
            IsWin = resultData.IsWin,
            ClearStars = getStars,
            ClearTimeSeconds = (uint)MathF.Ceiling(resultData.ClearTime),
            KingActionResults = resultData.UnitModel?.KingModels.Select(king => CreateActionResult(king, resultData)).ToArray(),
            EventStrongBossStatusInfo = bossStatus,
            BattleLog = resultData.BattleLog,
            IsChallengeClear = isChallengeClear,
            RestHpPpm = resultData.UnitModel?.Guardian is { Status: var guardian } ? (uint)((long)guardian.Hp * MathUtility.PpmMax / guardian.MaxHp) : 0,
            EventId = EventId,
        }.ConnectAsync();
        if (args.IsAutoBattle) response.QuestReward?.IsExistsPresentAdd = false; // nobody is there to close the notice; the present box tells of it
        // Waits for the present box notice if there is one, so the repositories below are updated
        // only after the player has closed it. They come after the rewards, so for a record in
        // both, the value from the answer itself is written last.
        await RewardResultUseCaseFactory.Create().UpdateRepositoryAsync(response.QuestReward);
        _userKingRepository.UpdateRange(response.KingList);
        _userStatusRepository.Update(response.UserStatus);
        _userShieldRepository.Update(response.UserShield);
        _questDataRepository.Update(response.ResultQuestStage);
        _questDataRepository.UpdateRange(response.StageList);
        return new() { Response = response, EventStrongBossStatusInfo = bossStatus, EventStrongBossInfo = _strongBossInfo, IsMockBattle = args.IsMockBattle };
    }

    public async Task SendContinueAsync(uint recoveryMasterId)
    {
        // The server takes the payment; the purse and the use count are then copied from its
        // answer instead of being reckoned here.
        var response = await new Api.Quest.Battle.Continue.Request { LogBattleId = _logBattleId, RecoveryMasterId = recoveryMasterId }.ConnectAsync();
        _userCurrencyRepository.Update(response.UserCurrency);
        _recoveryCountRepository.UpdateValue(recoveryMasterId, response.RecoveryCount);
    }

    public Task SendGiveUpAsync() => new Api.Quest.Battle.GiveUp.Request { LogBattleId = _logBattleId }.ConnectAsync();
    public Task SaveUnitAsync() => new Api.Quest.ClearUnit.Save.Request { LogBattleId = _logBattleId }.ConnectAsync();

    static BattleStartData.BattleQuirky[]? CreateQuirkyList(Dictionary<uint, uint>? limits)
    {
        // Null, not an empty list, when the server sets no limits.
        if (limits is not { Count: > 0 }) return null;
        var quirks = UserKingQuirkyUseCaseFactory.Create();
        // Keeps only quirks that the player has at level 1 or higher. With limits 5→2 and 7→1, and
        // quirk 7 at level 0, the result is a single entry for quirk 5 with Limits 2.
        return
        [
            .. from limit in limits
               let quirk = quirks.Get(limit.Key)
               where quirk is { Level: > 0 }
               select new BattleStartData.BattleQuirky { KingQuirky = quirk, Limits = limit.Value },
        ];
    }

    /// <summary>
    /// The invoke counts of the battle lie in one dictionary for all kings, so they are filtered by
    /// the king that owns the quirk; a missing dictionary counts as empty. The debug switch
    /// replaces the tension log by a single 0.
    /// </summary>
    static KingActionResult CreateActionResult(BattleKingModel king, BattleResultData resultData) => new()
    {
        KingMasterId = king.KingId,
        QuirkyCounts = (resultData.QuirkyInvokeCounts ?? new Dictionary<uint, uint>())
            .Where(count => KingQuirkyMaster.Get(count.Key).KingId == king.KingId).ToDictionary(),
        MaxDamage = (uint)king.Report.MaxDamage,
        SkillCounts = king.Report.KingSkillCounts.ToDictionary(),
        TyrantSkillCounts = king.Report.ChaosSkillCounts.ToDictionary(),
        Tensions = DungeonDebug.IsInvariablyMinTension ? [0] : king.Report.TensionLog,
        DefeatedEnemyIds = king.Report.DefeatedEnemyIds,
    };
}
