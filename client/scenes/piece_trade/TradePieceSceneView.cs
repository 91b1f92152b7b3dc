/*
 * Draws the pieces that can be traded and the bottles they would bring, and turns taps into calls
 * on the scene view model. InitializeAsync binds everything and may run again with a new view
 * model, so it first drops the old bindings. From then on each change of DataList redraws the
 * rows, and HasSelected steers the trade button and the select-all button. Rows and bottles come
 * from pools and are reused.
 */
using Kelm.Core.Utility;
using Kelm.Popup.SortFilter;
using Kelm.Presentation;
using Kelm.SortFilter;
using Kelm.Sound;
using Kelm.UIParts;
using Kelm.UIParts.Button;
using Kelm.UIParts.Popup;
using Vintrel;

namespace Kelm.Scene.TradePiece;

[MasterStringHolder]
public static class TradePieceStrings
{
    public static readonly MasterString SceneName = "欠片交換";
    /// <summary>
    /// Groups by thousands and still shows a zero: 12345 becomes 12,345 and 0 stays 0.
    /// </summary>
    public static readonly MasterString ExchangeTradePieceItemCount = "{0:#,##0}";
    public static readonly MasterString ExchangeTradePieceItemCountWithAdd = "<color=#2fc162>{0:#,##0}";
    public static readonly MasterString SelectedNumberText = "{0:#,##0}";
    public static readonly MasterString AllSelectedButtonText = "全選択";
    public static readonly MasterString AllUnSelectedButtonText = "全解除";
    public static readonly MasterString Empty = "いま交換できる欠片はありません";
    public static readonly MasterString EmptyFiltered = "条件に合う欠片がありません";
    public static readonly MasterString SortFilterResetPopupTitle = "フィルタ解除";
    public static readonly MasterString SortFilterResetPopupMessage = "フィルタを解除して\n全ての欠片を表示します";
}

/// <summary>The kitchen where pieces are melted: the pieces on their sheet, the bottles above the pot.</summary>
public sealed class TradePieceSceneView : Component
{
    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly TradePieceListItemView _listItemView = null!;
    readonly UiRect _listItemViewContent = null!;
    readonly Transform _pieceItemViewContent = null!;
    readonly ExchangeTradePieceItemView _pieceItemView = null!;
    readonly SceneObject _emptyView = null!;
    readonly RichLabel _emptyText = null!;
    readonly ButtonView _itemShopButton = null!, _tradeButton = null!, _limitCompletedButton = null!, _allSelectedButton = null!;
    readonly RichLabel _allSelectedButtonText = null!;
    readonly SortFilterButtons _sortFilterButtons = null!;
    /// <summary>
    /// The taps on the rows. They are dropped at each redraw, while what is in _disposable lasts
    /// until the next InitializeAsync.
    /// </summary>
    readonly CompositeDisposable _listItemViewDisposable = [];
    readonly CompositeDisposable _disposable = [];
    [Live] TradePieceSceneViewModel _viewModel = null!;
    OrderedComponentPool<TradePieceListItemView>? _listItemPool;
    OrderedComponentPool<ExchangeTradePieceItemView>? _pieceItemPool;

    public Observable<Unit> OnItemShop => _itemShopButton.OnClick();
    public Observable<Unit> OnTrade => _tradeButton.OnClick();

    public Task InitializeAsync(TradePieceSceneViewModel viewModel)
    {
        _disposable.Clear();
        _canvasHolder.UpdateOrder(CanvasSortOrder.TradePiece);
        _viewModel = viewModel;
        BindSelection();
        _sortFilterButtons.Connect(viewModel, ShowFilterPopupAsync, ResetFilterPopupAsync, _disposable);
        // The first list is drawn through this subscription too; nothing else here calls for it.
        viewModel.DataList.Subscribe(_ => UpdateListItemViewAsync()).AddTo(_disposable);
        ShowBottles();
        _limitCompletedButton.OnClick(SE.Toggle).Subscribe(_ =>
        {
            // The switch has to be flipped before the count, because the count reads it.
            viewModel.SetRemoveLimitCompleted();
            viewModel.UpdateItemViewModels(); // the list is drawn anew
        }).AddTo(_disposable);
        return Task.CompletedTask;
    }

    /// <summary>Draws the list anew. Nothing is chosen then.</summary>
    public async Task UpdateListItemViewAsync()
    {
        // Rows are reused, so a subscription left over from the last drawing would answer the same
        // tap a second time, and choosing a piece twice puts it back.
        _listItemViewDisposable.Clear();
        // A chosen piece that the new filter hides would otherwise stay chosen where the player
        // can't see it.
        _viewModel.ResetSelectedViewModels();
        _listItemView.ReturnClones(ref _listItemPool, _listItemViewContent.Transform);
        foreach (var item in _viewModel.DataList.Value)
        {
            var view = _listItemPool.Get();
            await view.InitializeAsync(item);
            view.OnSelected.Subscribe(_viewModel.UpdateSelectedViewModel).AddTo(_listItemViewDisposable);
        }
        if (!Renewal.IsUnderWay) _listItemViewContent.AnchoredPosition = default;
        _limitCompletedButton.SetSelected(_viewModel.IsRemoveLimitCompleted);
        _emptyView.IsOn = !_viewModel.HasItems;
        // With the default filter an empty list means that there is nothing to trade; with any
        // other, the filter may be the cause, and the text says so.
        _emptyText.Text = _viewModel.SortFilterModel.IsDefault() ? TradePieceStrings.Empty : TradePieceStrings.EmptyFiltered;
        _allSelectedButton.Interactable = _viewModel.HasItems;
    }

    public async Task ShowFilterPopupAsync()
    {
        // Null leaves the filter as it was.
        if (await TradePieceSortFilterPopup.ShowAsync(default) is { } model) _viewModel.UpdateFilter(model);
    }

    public async Task ResetFilterPopupAsync()
    {
        if (await CommonPopup.ShowConfirmAsync(TradePieceStrings.SortFilterResetPopupTitle, TradePieceStrings.SortFilterResetPopupMessage))
            _viewModel.ResetSortFilter();
    }

    protected override void OnDestroyed()
    {
        _disposable.Dispose();
        _listItemViewDisposable.Dispose();
    }

    void BindSelection()
    {
        _viewModel.HasSelected.Subscribe(hasSelected =>
        {
            _tradeButton.Interactable = hasSelected;
            _allSelectedButtonText.Text = hasSelected ? TradePieceStrings.AllUnSelectedButtonText : TradePieceStrings.AllSelectedButtonText;
        }).AddTo(_disposable);
        _allSelectedButton.OnClick(SE.Select).Subscribe(_ =>
        {
            // One chosen piece is enough to make this button clear the choice.
            // UpdateAllSelectedViewModel flips each piece, so with 1 of 10 chosen it would leave
            // the other 9 chosen; it may only be called when none is.
            if (_viewModel.HasSelected.Value) _viewModel.ResetSelectedViewModels();
            else _viewModel.UpdateAllSelectedViewModel();
        }).AddTo(_disposable);
    }

    void ShowBottles()
    {
        // InitializeAsync may run many times, so the bottles of the last run go back to the pool
        // before new ones are taken.
        _pieceItemView.ReturnClones(ref _pieceItemPool, _pieceItemViewContent);
        foreach (var bottle in _viewModel.PieceItemViewModels) _pieceItemPool.Get().InitializeAsync(bottle).Forget();
    }
}
