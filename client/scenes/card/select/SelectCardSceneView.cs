/*
 * Holds two grids and shows one of them, chosen by where the screen was opened from.
 * InitializeAsync gives the list view model only to the grid it switches on, so the hidden one is
 * not filled by that call.
 */
using Kelm.Presentation;

namespace Kelm.Scene.SelectCard;

public sealed class SelectCardSceneView : Component
{
    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly SelectCardListView _listView = null!;

    /// <summary>For the few cards of one King.</summary>
    readonly SelectCardListView _largeScaleListView = null!;

    public async Task InitializeAsync(SelectCardSceneViewModel viewModel)
    {
        _canvasHolder.UpdateOrder(CanvasSortOrder.SelectCard);
        var isLarge = viewModel.FromSceneName == FromSceneName.CharaDetail;
        _listView.Object.IsOn = !isLarge;
        _largeScaleListView.Object.IsOn = isLarge;
        await (isLarge ? _largeScaleListView : _listView).InitializeAsync(viewModel.ListViewModel);
    }
}
