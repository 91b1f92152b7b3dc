/*
 * Keeps the badge state of one card. OnUpdate and OnUpdateItem only mark the state as dirty and
 * signal onDirty; UpdateIfDirty does the work later and writes the result to the repository and to
 * the card's reactive model. OnUpdate must bring a board first, and until then nothing can become
 * dirty.
 */
using Kelm.Repository;
using Kelm.UseCase.Card;
using Kelm.UseCase.Item;

namespace Kelm.UseCase.Badge;

/// <summary>Whether the player can open a panel of one card's ability board. Looks again only when the board or an item it needs has changed.</summary>
sealed class AbilityBoardBadgeStateCalculator(Subject<Unit> onDirty) : UseCaseBase
{
    [Repository] readonly IUserCardBadgeStateRepository _userCardBadgeStateRepository = null!;
    readonly IUserItemUseCase _items = UserItemUseCaseFactory.Create();
    HashSet<uint> _needItemIds = [];
    UserAbilityBoard _abilityBoard = null!;
    bool _isDirty;
    /// <summary>
    /// Set by a new board alone, since the needed item ids depend on the board and not on what the
    /// player owns.
    /// </summary>
    bool _isNeedItemRecalculate;

    public void OnUpdate(UserAbilityBoard abilityBoard)
    {
        _abilityBoard = abilityBoard;
        _isDirty = _isNeedItemRecalculate = true;
        onDirty.OnNext(Unit.Default);
    }

    public void OnUpdateItem(UserItem item)
    {
        if (_isDirty || !_needItemIds.Contains(item.ItemMasterId)) return;
        _isDirty = true;
        onDirty.OnNext(Unit.Default);
    }

    public void UpdateIfDirty()
    {
        if (!_isDirty) return;
        _isDirty = false;
        var needs = _abilityBoard.GetNextPanels().Select(static panel => panel.GetNeedItems()).ToArray();
        if (_isNeedItemRecalculate) _needItemIds = [.. needs.SelectMany(static items => items).Select(static item => item.ItemMasterId)];
        _isNeedItemRecalculate = false;

        // Each panel is judged on its own. One that needs 3 of an item fails with 2, one that
        // needs nothing passes, and without next panels the badge goes off.
        var canOpen = needs.Any(items => items.TrueForAll(item => _items.GetNumber(item.ItemMasterId) >= item.Number));
        if (canOpen) _userCardBadgeStateRepository.Add(_abilityBoard.CardMasterId);
        else _userCardBadgeStateRepository.Remove(_abilityBoard.CardMasterId);
        ReactiveCardDataModel.GetOrDefault(_abilityBoard.CardMasterId)?.InternalUpdateBadgeState(canOpen);
    }
}
