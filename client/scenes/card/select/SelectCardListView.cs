/*
 * Shows the cards of a SelectCardListViewModel in a grid and lets the player filter them.
 * InitializeAsync ties the grid to FilteredDataList. The popup methods never touch the grid: they
 * change the view model, and its new list comes back through that subscription.
 */
using Kelm.Popup.SortFilter;
using Kelm.SortFilter;
using Kelm.UIParts;
using Kelm.UIParts.Popup;
using Vintrel.List;

namespace Kelm.Scene.SelectCard;

public sealed class SelectCardListView : VerticalGridListManager<SelectCardListItemView, SelectCardListItemViewModel, SelectCardListViewModel>
{
    readonly SortFilterButtons? _sortFilterButtons;
    readonly CompositeDisposable _disposables = [];
    SelectCardListViewModel _viewModel = null!;

    public Task InitializeAsync(SelectCardListViewModel viewModel)
    {
        // Ends the ties to the former view model but leaves the container usable for the new ones.
        _disposables.Clear();
        _viewModel = viewModel;
        Initialize(viewModel);
        // A layout without these buttons still shows its list.
        _sortFilterButtons?.Connect(viewModel, ShowFilterPopupAsync, ResetFilterPopupAsync, _disposables);
        viewModel.FilteredDataList.Subscribe(list => SetList(list)).AddTo(_disposables);
        return Task.CompletedTask;
    }

    /// <summary>Brings a card into view within some seconds.</summary>
    public void UpdateSelection(uint cardMasterId, float duration) =>
        UpdateSelection(item => item.DataModel.MasterId == cardMasterId, new() { SnapDuration = duration });

    public async Task ShowFilterPopupAsync()
    {
        // A null result leaves the filter as it was.
        if (await CardSortFilterPopup.ShowAsync(0) is { } model) _viewModel.UpdateFilter(model);
    }

    public async Task ResetFilterPopupAsync()
    {
        if (await CommonPopup.ShowConfirmAsync(SelectCardStrings.Title, SelectCardStrings.Message)) _viewModel.ResetSortFilter();
    }

    protected override void OnDestroyed() => _disposables.Dispose();
}
