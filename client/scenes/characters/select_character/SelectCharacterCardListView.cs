/*
 * Shows cards in a grid whose order and filter the player can change with buttons. InitializeAsync
 * ties both to the view model it is given: taps change the view model, and each new DataList
 * refills the grid and renews the labels. No view model is kept in a field; the handlers carry it
 * with them.
 */
using Kelm.Popup.SortFilter;
using Kelm.UIParts;
using Kelm.UIParts.Popup;
using Vintrel.List;

namespace Kelm.Scene.SelectCharacter;

public sealed class SelectCharacterCardListView : VerticalGridListManager<SelectCharacterCardListItemView, SelectCharacterCardListItemViewModel, SelectCharacterCardListViewModel>
{
    readonly SortFilterButtons _sortFilterButtons = null!;
    CompositeDisposable _disposables = [];

    public Task InitializeAsync(SelectCharacterCardListViewModel viewModel)
    {
        _disposables.Dispose();
        // Needed after the Dispose above, since a disposed container ends at once whatever is
        // added to it.
        _disposables = [];
        Initialize(viewModel);
        viewModel.SortOrder.Subscribe(_sortFilterButtons.SetOrder).AddTo(_disposables);
        viewModel.DataList.Subscribe(list =>
        {
            var model = viewModel.SortFilterModel;
            // Done before SetList, so the cells find the current sort topic when they are filled.
            foreach (var item in list) item.SetSortEnums(model.GetSortTopic());
            SetList(list);
            _sortFilterButtons.SetDefault(model.IsDefault());
            _sortFilterButtons.SetTopicName(model.GetSortTopicName());
        }).AddTo(_disposables);
        _sortFilterButtons.OnClickOrder.Subscribe(_ => viewModel.ToggleSortOrder()).AddTo(_disposables);
        _sortFilterButtons.OnClickFilter.Subscribe(_ => ShowFilterPopupAsync(viewModel)).AddTo(_disposables);
        _sortFilterButtons.OnClickReset.Subscribe(_ => ResetFilterPopupAsync(viewModel)).AddTo(_disposables);
        return Task.CompletedTask;
    }

    /// <summary>Brings a card into view within some seconds.</summary>
    public void UpdateSelection(uint cardMasterId, float duration) =>
        UpdateSelection(item => item.DataModel.MasterId == cardMasterId, new() { SnapDuration = duration });

    protected override void OnDestroyed() => _disposables.Dispose();

    /// <summary>
    /// Takes the view model as a parameter, so an open popup still acts on the one it was opened
    /// for, even if the list has been initialized with another meanwhile.
    /// </summary>
    static async Task ShowFilterPopupAsync(SelectCharacterCardListViewModel viewModel)
    {
        // The popup is opened for the view model's EventId, and a null result leaves the filter
        // unchanged.
        if (await CardSortFilterPopup.ShowAsync(viewModel.EventId) is { } model) viewModel.UpdateFilter(model);
    }

    static async Task ResetFilterPopupAsync(SelectCharacterCardListViewModel viewModel)
    {
        // Nothing is reset unless the player confirms.
        if (await CommonPopup.ShowConfirmAsync(SelectKingStrings.Title, SelectKingStrings.Message)) viewModel.ResetSortFilter();
    }
}
