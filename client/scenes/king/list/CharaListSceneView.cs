/*
 * Connects the list's view model to the carousel and to the sort and filter buttons. A tap sets
 * SelectedModel; a changed filter goes to the view model, whose DataList then refills the
 * carousel. InitializeAsync can run again with the same view model, as it does when the panel
 * closes, because it drops its earlier subscriptions first.
 */
using Kelm.Popup.SortFilter;
using Kelm.Presentation;
using Kelm.SortFilter;
using Kelm.UIParts;
using Kelm.UIParts.Popup;

namespace Kelm.Scene.CharaList;

public sealed class CharaListSceneView : Component
{
    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly CharaListCarouselView _carouselView = null!;
    readonly SortFilterButtons _sortFilterButtons = null!;
    readonly CompositeDisposable _disposables = [];
    CharaListSceneViewModel _viewModel = null!;

    public Task InitializeAsync(CharaListSceneViewModel viewModel)
    {
        _viewModel = viewModel;
        _disposables.Clear();
        _canvasHolder.UpdateOrder(CanvasSortOrder.CharaList);
        _sortFilterButtons.Connect(viewModel, ShowFilterPopupAsync, ResetFilterPopupAsync, _disposables);
        _carouselView.OnSelect.Subscribe(viewModel.SelectedModel.Set).AddTo(_disposables);
        // Stands before the DataList subscription, whose handler needs the selected King to choose
        // the page.
        _carouselView.Initialize(viewModel.SelectedModel);
        viewModel.DataList.Subscribe(_carouselView.UpdateView).AddTo(_disposables);
        return Task.CompletedTask;
    }

    /// <summary>As they have become, on the same page.</summary>
    public void ShowKingsAnew() => _carouselView.RefreshView();

    public async Task ShowFilterPopupAsync()
    {
        // Without a model from the popup the list stays as it is.
        if (await KingSortFilterPopup.ShowAsync(default) is { } model) _viewModel.UpdateFilter(model);
    }

    public async Task ResetFilterPopupAsync()
    {
        if (await CommonPopup.ShowConfirmAsync(CharaListStrings.Title, CharaListStrings.Message)) _viewModel.ResetSortFilter();
    }

    protected override void OnDestroyed() => _disposables.Dispose();
}
