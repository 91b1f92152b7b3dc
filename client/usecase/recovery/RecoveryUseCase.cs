/*
 * Chooses a recovery offer from master data and has the server carry it out. GetRecoveryInfo
 * weighs the offers against the use counts and the player's items; its result is then passed to
 * one of the two recovery methods. These send the offer's id and copy the answer into the
 * repositories, which also makes OnUpdateRecoveryCount fire for its listeners.
 */
using Kelm.Repository;
using Kelm.UseCase.Item;
using Kelm.UseCase.Quest;

namespace Kelm.UseCase.Recovery;

/// <summary>Wins back stamina and plays of a stage.</summary>
public interface IRecoveryUseCase
{
    Observable<Unit> OnUpdateRecoveryCount();

    /// <summary>The best offer that the player can take now. None before the login, and when there is no offer at all.</summary>
    RecoveryInfo? GetRecoveryInfo(RecoveryCategory category);
    Task RecoveryStaminaAsync(RecoveryInfo info);
    Task RecoveryQuestCountAsync(QuestStageData stage, RecoveryInfo info, uint recoveryCount);
}

public static class RecoveryUseCaseFactory
{
    public static IRecoveryUseCase Create() => new RecoveryInteractor();
}

sealed class RecoveryInteractor : UseCaseBase, IRecoveryUseCase
{
    [Repository] readonly IUserCurrencyRepository _userCurrencyRepository = null!;
    [Repository] readonly IUserStatusRepository _userStatusRepository = null!;
    [Repository] readonly IUserItemRepository _userItemRepository = null!;
    [Repository] readonly IRecoveryCountRepository _recoveryCountRepository = null!;
    [Repository] readonly IQuestDataRepository _questDataRepository = null!;

    public Observable<Unit> OnUpdateRecoveryCount() => _recoveryCountRepository.OnUpdate.AsUnitObservable();

    public RecoveryInfo? GetRecoveryInfo(RecoveryCategory category)
    {
        if (_recoveryCountRepository.Get() is not { } counts) return null;
        var offers = RecoveryMaster.Table.FindByCategory(category).OrderByDescending(static offer => offer.Priority).ToArray();
        if (offers.Length == 0) return null;

        // Offers are sorted by falling priority, so the first usable one wins. If none is usable,
        // the one with the lowest priority is returned all the same, so a result is no proof that
        // the player can take it.
        var chosen = offers.FirstOrDefault(offer => CanUse(offer, CountOf(offer))) ?? offers[^1];
        // Uses are summed over offers with the same reset and cost type; the amount of the cost
        // doesn't matter. With limits 1 and 3, used 1 and 0 times, the second offer is chosen and
        // the info shows 1 use of 4.
        var group = offers.Where(offer => offer.ResetType == chosen.ResetType && offer.CostType == chosen.CostType).ToArray();
        // A limit of 0 means none, so it can't simply be added: 0 and 3 would make a false limit
        // of 3.
        var isUnlimited = group.Any(static offer => offer.TimesLimit == 0);
        return new(chosen, Sum(group, CountOf), isUnlimited ? 0 : Sum(group, static offer => offer.TimesLimit));

        // An offer without an entry has not been used yet.
        uint CountOf(RecoveryMaster offer) => counts.GetValueOrDefault(offer.Id);
    }

    public async Task RecoveryStaminaAsync(RecoveryInfo info)
    {
        // Stamina is won back one use at a time, whereas plays of a stage take the count from the
        // caller.
        var response = await new Api.User.Recovery.Stamina.Request { RecoveryMasterId = info.Id, RecoveryCount = 1 }.ConnectAsync();
        _userCurrencyRepository.Update(response.UserCurrency);
        _userStatusRepository.Update(response.UserStatus);
        _recoveryCountRepository.UpdateValue(info.Id, response.RecoveryCount);
    }

    public async Task RecoveryQuestCountAsync(QuestStageData stage, RecoveryInfo info, uint recoveryCount)
    {
        var response = await new Api.User.Recovery.Quest.TimesRemain.Request
        {
            QuestStageId = stage.QuestStageId, RecoveryMasterId = info.Id, RecoveryCount = recoveryCount,
        }.ConnectAsync();
        _userCurrencyRepository.Update(response.UserCurrency);
        _recoveryCountRepository.UpdateValue(info.Id, response.RecoveryCount);
        _userItemRepository.Update(response.UserItem);
        // The plays left are written to each stage that draws on the same pool. The array is
        // complete before the first Update, so the repository isn't read while it changes. For
        // types other than area and material it is empty.
        foreach (var sharing in SharingPlaysWith(stage))
        {
            sharing.TimesRemain = response.TimesRemain;
            _questDataRepository.Update(sharing);
        }
    }

    /// <summary>
    /// An item offer depends only on owning the item; its limit and count are not looked at.
    /// Otherwise a limit of 3 admits counts 0 to 2.
    /// </summary>
    static bool CanUse(RecoveryMaster offer, uint count) => offer.CostType == CostType.Item
        ? UserItemUseCaseFactory.Create().HasItem(offer.ConsumeItemId)
        : offer.TimesLimit == 0 || count < offer.TimesLimit;

    /// <summary>
    /// Enumerable.Sum has no overload for uint, so the numbers are added as long and cast back.
    /// </summary>
    static uint Sum(RecoveryMaster[] offers, Func<RecoveryMaster, uint> number) => (uint)offers.Sum(offer => number(offer));

    /// <summary>An area stage has plays of its own, all material stages share theirs.</summary>
    static QuestStageData[] SharingPlaysWith(QuestStageData stage) => stage.QuestStageId.Type switch
    {
        QuestStageType.Area => [stage],
        QuestStageType.Material => [.. QuestStageDataUseCaseFactory.Create().GetList(QuestStageType.Material)],
        _ => [],
    };
}
