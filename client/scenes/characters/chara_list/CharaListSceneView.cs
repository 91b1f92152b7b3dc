/*
 * Ties a carousel and a set of sort and filter buttons to a CharaListSceneViewModel. Taps and
 * popups change the view model, and each new DataList then redraws the carousel and the buttons'
 * labels. A choice in the carousel is written to SelectedModel.
 */
using Kelm.Popup.SortFilter;
using Kelm.Presentation;
using Kelm.UIParts;
using Kelm.UIParts.Popup;

namespace Kelm.Scene.CharaList;

public sealed class CharaListSceneView : Component
{
    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly CharaListCarouselView _carouselView = null!;
    readonly SortFilterButtons _sortFilterButtons = null!;
    CharaListSceneViewModel _viewModel = null!;
    CompositeDisposable _disposables = [];

    public Task InitializeAsync(CharaListSceneViewModel viewModel)
    {
        _viewModel = viewModel;
        _disposables.Dispose();
        // A disposed container would dispose whatever is added to it at once, so each
        // initialization needs a new one.
        _disposables = [];
        _canvasHolder.UpdateOrder(CanvasSortOrder.CharaList);
        viewModel.SortOrder.Subscribe(_sortFilterButtons.SetOrder).AddTo(_disposables);
        _sortFilterButtons.OnClickOrder.Subscribe(_ => viewModel.ToggleSortOrder()).AddTo(_disposables);
        _sortFilterButtons.OnClickFilter.Subscribe(_ => ShowFilterPopupAsync()).AddTo(_disposables);
        _sortFilterButtons.OnClickReset.Subscribe(_ => ResetFilterPopupAsync()).AddTo(_disposables);
        // Subscribed before the carousel is initialized, so a choice it reports while being set up
        // is taken in too.
        _carouselView.OnSelect.Subscribe(viewModel.SelectedModel.Set).AddTo(_disposables);
        _carouselView.Initialize(viewModel.SelectedModel);
        viewModel.DataList.Subscribe(list =>
        {
            _carouselView.UpdateView(list);
            // Read anew with each list, so the labels match the filter in use then.
            _sortFilterButtons.SetTopicName(viewModel.SortFilterModel.GetSortTopicName());
            _sortFilterButtons.SetDefault(viewModel.SortFilterModel.IsDefault());
        }).AddTo(_disposables);
        return Task.CompletedTask;
    }

    public async Task ShowFilterPopupAsync()
    {
        // A null result changes nothing.
        if (await KingSortFilterPopup.ShowAsync(default) is { } model) _viewModel.UpdateFilter(model);
    }

    public async Task ResetFilterPopupAsync()
    {
        // The filter is reset only if the player confirms.
        if (await CommonPopup.ShowConfirmAsync(CharaListStrings.Title, CharaListStrings.Message)) _viewModel.ResetSortFilter();
    }

    protected override void OnDestroyed() => _disposables.Dispose();
}
