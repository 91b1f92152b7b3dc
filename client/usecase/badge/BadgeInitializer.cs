/*
 * Connects the repositories to the badge models. Initialize starts four watchers and returns one
 * disposable that ends them together. Quests, Kings and equipment are worked out anew after a
 * frame without updates. Ability boards take two steps: calculators mark themselves dirty at once
 * and work later, and the card ids they store then drive the card badge.
 */
using Kelm.Repository;
using Kelm.UseCase.Equipment;
using Kelm.UseCase.King;

namespace Kelm.UseCase.Badge;

/// <summary>Works out the badges that follow from the player's own data. A burst of updates is looked at once, when it is over.</summary>
sealed class BadgeInitializer : UseCaseBase
{
    [Repository] readonly IUserCardBadgeStateRepository _userCardBadgeStateRepository = null!;
    [Repository] readonly IUserAbilityBoardRepository _userAbilityBoardRepository = null!;
    [Repository] readonly IUserItemRepository _userItemRepository = null!;
    [Repository] readonly IQuestDataRepository _questDataRepository = null!;
    [Repository] readonly IUserKingRepository _userKingRepository = null!;
    [Repository] readonly IReceivedKingClosenessRewardRepository _receivedKingClosenessRewardRepository = null!;
    /// <summary>
    /// One calculator for each card, by card master id, made when the card's board first comes in.
    /// </summary>
    readonly Dictionary<uint, AbilityBoardBadgeStateCalculator> _abilityStates = [];

    static ReactiveBadgeModel Model => BadgeUseCaseFactory.Create().BadgeModel;

    public IDisposable Initialize() => new CompositeDisposable(WatchAbilityBoards(), WatchQuests(), WatchKings(), WatchEquipment());

    IDisposable WatchQuests() => _questDataRepository.OnUpdate.DebounceFrame(1)
        .Subscribe(_ => Model.InternalUpdateEnableQuestBadge(_questDataRepository.GetAll()));

    IDisposable WatchKings()
    {
        // Both a King's own data and the list of rewards already received decide whether one still
        // waits, so a change in either starts the check.
        var kings = UserKingBadgeUseCaseFactory.Create();
        return _userKingRepository.OnUpdate.AsUnitObservable().Merge(_receivedKingClosenessRewardRepository.OnUpdate.AsUnitObservable()).DebounceFrame(1)
            .Subscribe(_ => Model.InternalUpdateEnableKingBadge(_userKingRepository.GetAll().Any(kings.CanReceiveClosenessReward)));
    }

    IDisposable WatchEquipment()
    {
        var (equipment, badge) = (UserEquipmentUseCaseFactory.Create(), UserEquipmentBadgeUseCaseFactory.Create());
        // Driven by item updates. One burst leads to one pass over the whole list, however many
        // items changed.
        return _userItemRepository.OnUpdate.DebounceFrame(1).Subscribe(_ =>
        {
            foreach (var piece in equipment.GetList()) piece.InternalUpdateBadgeState(badge.CanLevelOrGradeUp(piece.Current));
        });
    }

    IDisposable WatchAbilityBoards()
    {
        // Shared by the calculators, so that many signals end in one pass: 200 boards at login
        // signal 200 times, but the loop over UpdateIfDirty runs once when they stop.
        var onDirty = new Subject<Unit>();
        return new CompositeDisposable(
            _userAbilityBoardRepository.OnUpdate.Subscribe(board =>
            {
                if (!_abilityStates.TryGetValue(board.CardMasterId, out var state)) _abilityStates.Add(board.CardMasterId, state = new(onDirty));
                state.OnUpdate(board);
            }),
            _userItemRepository.OnUpdate.Subscribe(item =>
            {
                // Not delayed, because each calculator must see every item to know whether its
                // board needs it. This only sets a flag.
                foreach (var state in _abilityStates.Values) state.OnUpdateItem(item);
            }),
            onDirty.DebounceFrame(1).Subscribe(_ =>
            {
                // Calculators that are not dirty return at once. The others write to the badge
                // state repository, which the next subscription follows.
                foreach (var state in _abilityStates.Values) state.UpdateIfDirty();
            }),
            _userCardBadgeStateRepository.OnUpdate.DebounceFrame(1).Subscribe(static cardIds => Model.InternalUpdateEnableCardBadge(cardIds.Any())),
            onDirty); // its end would make those who still listen work out what waits, when the player's data are gone
    }
}
