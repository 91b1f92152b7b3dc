/*
 * Shows the cards of a SelectCardListViewModel in a grid, with or without sort and filter buttons.
 * With them, InitializeAsync wires the taps to the view model and follows FilteredDataList, so a
 * changed filter comes back as a new list. Without them it sets the current list once.
 */
using Kelm.Popup.SortFilter;
using Kelm.UIParts;
using Kelm.UIParts.Popup;
using Vintrel.List;

namespace Kelm.Scene.SelectCard;

public sealed class SelectCardListView : VerticalGridListManager<SelectCardListItemView, SelectCardListItemViewModel, SelectCardListViewModel>
{
    readonly SortFilterButtons? _sortFilterButtons;
    SelectCardListViewModel _viewModel = null!;
    CompositeDisposable _disposables = [];

    public Task InitializeAsync(SelectCardListViewModel viewModel)
    {
        _disposables.Dispose();
        // The old container is disposed and would end new subscriptions at once, so it must be
        // replaced before any is added.
        _disposables = [];
        _viewModel = viewModel;
        Initialize(viewModel);
        // On this path there is no subscription: the grid keeps this list until SetList or
        // InitializeAsync is called again.
        if (_sortFilterButtons is not { } buttons)
        {
            SetList(viewModel.FilteredDataList.Value);
            return Task.CompletedTask;
        }
        viewModel.SortOrder.Subscribe(buttons.SetOrder).AddTo(_disposables);
        buttons.OnClickOrder.Subscribe(_ => viewModel.ToggleSortOrder()).AddTo(_disposables);
        buttons.OnClickFilter.Subscribe(_ => ShowFilterPopupAsync()).AddTo(_disposables);
        buttons.OnClickReset.Subscribe(_ => ResetFilterPopupAsync()).AddTo(_disposables);
        // A list without a sort filter, such as the album's, gets its filter button disabled.
        buttons.SetEnableFilter(viewModel.HasSortFilter);
        viewModel.FilteredDataList.Subscribe(list =>
        {
            SetList(list);
            // Such a list has no model to take labels from, but its cards are already set above.
            if (viewModel.SortFilterModel is not { } model) return;
            buttons.SetDefault(model.IsDefault());
            buttons.SetTopicName(model.GetSortTopicName());
        }).AddTo(_disposables);
        return Task.CompletedTask;
    }

    /// <summary>Brings a card into view within some seconds.</summary>
    public void UpdateSelection(uint cardMasterId, float duration) =>
        UpdateSelection(item => item.DataModel.MasterId == cardMasterId, new() { SnapDuration = duration });

    public async Task ShowFilterPopupAsync()
    {
        // Null from the popup leaves the filter alone.
        if (await CardSortFilterPopup.ShowAsync(0) is { } model) _viewModel.UpdateFilter(model);
    }

    public async Task ResetFilterPopupAsync()
    {
        if (await CommonPopup.ShowConfirmAsync(SelectCardStrings.Title, SelectCardStrings.Message)) _viewModel.ResetSortFilter();
    }

    protected override void OnDestroyed() => _disposables.Dispose();
}
