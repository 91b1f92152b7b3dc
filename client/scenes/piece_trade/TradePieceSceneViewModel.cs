/*
 * Works out which pieces can be traded and keeps track of the choice. UpdateItemViewModels counts
 * the pieces into _baseList, and UpdateList sorts and filters that into DataList, which the view
 * draws. Each tap goes through UpdateSelectedViewModel, which changes the choice, then the number
 * to be added to the matching bottle, then HasSelected. The bottles are counted once, in the
 * constructor, and only their add counts change later.
 */
using Kelm.SortFilter;
using Kelm.SortFilter.TradePiece;
using Kelm.UseCase.Card;
using Kelm.UseCase.Item;

namespace Kelm.Scene.TradePiece;

/// <summary>Which pieces can go, which of them are chosen, and what they would bring.</summary>
public sealed class TradePieceSceneViewModel : SortFilterListViewModel<TradePieceSortFilterModel>
{
    readonly ReactiveValue<TradePieceListItemViewModel[]> _dataList = new([]);
    readonly ReactiveValue<bool> _hasSelected = new();
    /// <summary>
    /// In the order of choosing: a piece's index plus 1 is the number it shows.
    /// </summary>
    readonly List<TradePieceListItemViewModel> _selectedViewModels = [];
    readonly IUserCardUseCase _useCase = UserCardUseCaseFactory.Create();
    readonly ITradePieceSortFilterUseCase<TradePieceListItemViewModel> _sortFilterUseCase =
        TradePieceSortFilterUseCaseFactory.Create<TradePieceListItemViewModel>(static item => item.CardMaster);
    /// <summary>
    /// The pieces before sorting and filtering, so that a change of filter needs no new count.
    /// </summary>
    TradePieceListItemViewModel[] _baseList = [];

    public TradePieceSceneViewModel() : base(static () => new())
    {
        var owned = GetOwnedItems();
        // The number is copied into a new UserItem, so each bottle keeps today's count even when
        // the player's own items change. The result of a trade is measured against it.
        PieceItemViewModels =
        [
            .. ItemMaster.Table.FindByItemType(ItemType.Bottle, withEnded: false).OrderBy(static item => item.Id)
                .Select(item => new ExchangeTradePieceItemViewModel(new() { ItemMasterId = item.Id, Number = owned.GetValueOrDefault(item.Id) }, item)),
        ];
        UpdateItemViewModels();
    }

    /// <summary>In the order and with the filters that the player has set.</summary>
    public ReadOnlyReactiveValue<TradePieceListItemViewModel[]> DataList => _dataList;

    /// <summary>The bottles, whether the player has any or not.</summary>
    public ExchangeTradePieceItemViewModel[] PieceItemViewModels { get; }
    public ReadOnlyReactiveValue<bool> HasSelected => _hasSelected;

    /// <summary>Each card keeps the pieces that its ability board still needs.</summary>
    public bool IsRemoveLimitCompleted { get; private set; } = true;
    public bool HasItems => _dataList.Value.Any(static item => item.Count != 0);

    public override void UpdateList() => _dataList.Resend([.. SortFilterModel.SortFilter(_sortFilterUseCase, _baseList)]);

    public void UpdateItemViewModels()
    {
        var owned = GetOwnedItems();
        _baseList =
        [
            .. ItemMaster.Table.FindByItemType(ItemType.Piece, withEnded: false).OrderBy(static item => item.Id)
                .Select(item => new UserItem { ItemMasterId = item.Id, Number = GetTradableCount(item.Id, owned.GetValueOrDefault(item.Id)) })
                .Where(static pieces => pieces.Number != 0)
                .Select(static pieces => new TradePieceListItemViewModel(pieces)),
        ];
        UpdateList();
    }

    /// <summary>
    /// Flips the switch and no more; the list stays as it was until UpdateItemViewModels is called.
    /// </summary>
    public void SetRemoveLimitCompleted() => IsRemoveLimitCompleted = !IsRemoveLimitCompleted;

    /// <summary>A tap chooses pieces, or puts them back.</summary>
    public void UpdateSelectedViewModel(TradePieceListItemViewModel selectedViewModel)
    {
        // Must come first: the next step reads IsSelected to tell whether to add or to take away.
        UpdateSelectedViewModels(selectedViewModel);
        UpdatePieceItemAddCount(selectedViewModel);
        UpdateHasSelected();
    }

    public void UpdateAllSelectedViewModel() => Array.ForEach(_dataList.Value, UpdateSelectedViewModel);

    public void ResetSelectedViewModels()
    {
        foreach (var item in _selectedViewModels) item.SetSelectedNumber(0);
        _selectedViewModels.Clear();
        ResetPieceItemsAddCount();
        UpdateHasSelected();
    }

    /// <summary>What was chosen before, as far as it is still there, with the same switch.</summary>
    public void ChooseAgain(TradePieceSceneViewModel before)
    {
        // The switch decides how many pieces are counted, so it is set before the count. The
        // choice comes last, because the redraw that follows a new list clears it.
        IsRemoveLimitCompleted = before.IsRemoveLimitCompleted;
        UpdateItemViewModels();
        // The view models are new, so pieces are matched by id. Going in the old order keeps the
        // numbering and closes gaps: if the second of three is gone, the third becomes 2.
        foreach (var piece in before._selectedViewModels)
            if (Array.Find(_dataList.Value, item => item.ItemMasterId == piece.ItemMasterId) is { } same) UpdateSelectedViewModel(same);
    }

    public void ResetPieceItemsAddCount() => Array.ForEach(PieceItemViewModels, static bottle => bottle.ResetAddCount());

    /// <summary>
    /// ToDictionary throws on a repeated key, so the use case must list each item id once.
    /// </summary>
    static Dictionary<uint, uint> GetOwnedItems() =>
        UserItemUseCaseFactory.Create().GetList().ToDictionary(static item => item.ItemMasterId, static item => item.Number);

    uint GetTradableCount(uint itemId, uint owned)
    {
        if (!IsRemoveLimitCompleted) return owned;
        // A need of 5 keeps 4, so 4 of 8 owned can go; a need of 1 keeps none. A need of 0 wraps
        // round to the greatest uint, and Math.Min then cuts it to what is owned, so nothing can
        // go.
        var kept = unchecked(_useCase.GetNeedLimitCompleted(itemId) - 1); // a card without a board keeps everything
        return owned - Math.Min(owned, kept);
    }

    void UpdateSelectedViewModels(TradePieceListItemViewModel itemViewModel)
    {
        if (_selectedViewModels.Remove(itemViewModel)) itemViewModel.SetSelectedNumber(0);
        else _selectedViewModels.Add(itemViewModel);
        // All are numbered again, since one put back moves the later ones up: without the first of
        // 1, 2, 3 the others become 1 and 2.
        for (var i = 0; i < _selectedViewModels.Count; i++) _selectedViewModels[i].SetSelectedNumber((uint)i + 1);
    }

    void UpdatePieceItemAddCount(TradePieceListItemViewModel itemViewModel)
    {
        var trade = itemViewModel.PieceTradeMaster;
        // With a RewardNum of 2 and 5 pieces the bottle gets +10 when they are chosen and -10 when
        // they are put back, so the sum returns to where it was.
        var change = (int)(trade.RewardNum * itemViewModel.Count);
        Array.Find(PieceItemViewModels, bottle => bottle.TargetItemMasterId == trade.RewardId)?.UpdateAddCount(itemViewModel.IsSelected ? change : -change);
    }

    void UpdateHasSelected() => _hasSelected.Set(_dataList.Value.Any(static item => item.IsSelected));
}
