/*
 * Feeds the card grid from its view model and ties the sort and filter buttons to it. A new filter
 * goes to the view model, and the resulting DataList comes back through the subscription to
 * SetList. InitializeAsync clears its earlier subscriptions, so it can be called again.
 */
using Kelm.Popup.SortFilter;
using Kelm.SortFilter;
using Kelm.UIParts;
using Kelm.UIParts.Popup;
using Vintrel.List;

namespace Kelm.Scene.SelectCharacter;

public sealed class SelectCharacterCardListView
    : VerticalGridListManager<SelectCharacterCardListItemView, SelectCharacterCardListItemViewModel, SelectCharacterCardListViewModel>
{
    readonly SortFilterButtons _sortFilterButtons = null!;
    readonly CompositeDisposable _disposables = [];

    public Task InitializeAsync(SelectCharacterCardListViewModel viewModel)
    {
        _disposables.Clear();
        Initialize(viewModel);
        _sortFilterButtons.Connect(viewModel, () => ShowFilterPopupAsync(viewModel), () => ResetFilterPopupAsync(viewModel), _disposables);
        viewModel.DataList.Subscribe(list =>
        {
            // The sort key has to be set before SetList, because the item views read it for label
            // and figure. The items outlive a change of sorting and would otherwise keep the old
            // key.
            foreach (var item in list) item.SetSortEnums(viewModel.SortFilterModel.GetSortTopic());
            SetList(list);
        }).AddTo(_disposables);
        return Task.CompletedTask;
    }

    /// <summary>Brings a card into view within some seconds.</summary>
    public void UpdateSelection(uint cardMasterId, float duration) =>
        UpdateSelection(item => item.DataModel.MasterId == cardMasterId, new() { SnapDuration = duration });

    protected override void OnDestroyed() => _disposables.Dispose();

    static async Task ShowFilterPopupAsync(SelectCharacterCardListViewModel viewModel)
    {
        // No model from the popup means no change.
        if (await CardSortFilterPopup.ShowAsync(viewModel.EventId) is { } model) viewModel.UpdateFilter(model);
    }

    static async Task ResetFilterPopupAsync(SelectCharacterCardListViewModel viewModel)
    {
        if (await CommonPopup.ShowConfirmAsync(SelectKingStrings.Title, SelectKingStrings.Message)) viewModel.ResetSortFilter();
    }
}
