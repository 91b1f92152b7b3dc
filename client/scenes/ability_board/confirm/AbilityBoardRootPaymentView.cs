/*
 * Lets the player pay for a root panel with its own items or with art supplies. UpdateView fills
 * the art supplies rows and sets the tab back to the items; a tab change then sets both whether
 * the decide button works and which payment the view model records. ShowAsync returns only yes or
 * no, so the chosen payment has to be read from the view model.
 */
using Kelm.Core.Utility;
using Kelm.UIParts.Button;

namespace Kelm.AbilityBoard;

/// <summary>A root panel is paid for with its own items or with art supplies: two tabs, and arrows between them.</summary>
public abstract class AbilityBoardRootPaymentView : AbilityBoardOpenConfirmViewBase<AbilityBoardRootOpenConfirmViewModel>
{
    const int ItemTab = 0, ArtSuppliesTab = 1;

    readonly AbilityBoardPanelOpenNeedItemView _artSuppliesItemView = null!;
    readonly TabButtonListView _tabButtonListView = null!;
    readonly SceneObject _arrows = null!;
    readonly ButtonView _nextButton = null!, _prevButton = null!;
    readonly CompositeDisposable _disposables = [];
    OrderedComponentPool<AbilityBoardPanelOpenNeedItemView>? _artSuppliesPool;

    protected override void UpdateView(AbilityBoardRootOpenConfirmViewModel viewModel)
    {
        // Comes before the tab is set back, so that the last showing's handlers do not react and
        // write to its old view model. Clear leaves the container usable, while Dispose ends it.
        _disposables.Clear();
        _artSuppliesItemView.ReturnClones(ref _artSuppliesPool);
        foreach (var item in viewModel.ArtSuppliesItemList) _artSuppliesPool.Get().UpdateData(item);
        var tabIndex = _tabButtonListView.TabIndex;
        tabIndex.Set(ItemTab);
        var hasArtSupplies = viewModel.ArtSuppliesItemList.Length > 0;
        _tabButtonListView.ToggleEnabled(ArtSuppliesTab, hasArtSupplies);
        _tabButtonListView.SetText(ArtSuppliesTab, hasArtSupplies ? AbilityBoardConfirmStrings.WithArtSupplies : AbilityBoardConfirmStrings.NoArtSupplies);
        _arrows.IsOn = hasArtSupplies;
        tabIndex.Subscribe(tab =>
        {
            _decideButton.Interactable = tab == ArtSuppliesTab ? viewModel.IsEnoughWithArtSuppliesItemList : viewModel.IsEnough;
            viewModel.SetConsumeItemViewType(tab == ItemTab);
        }).AddTo(_disposables);
        // With two tabs both arrows do the same: 0 becomes 1 and 1 becomes 0.
        _nextButton.OnClick().Merge(_prevButton.OnClick())
            .Subscribe(_ => tabIndex.Set(tabIndex.Value == ItemTab ? ArtSuppliesTab : ItemTab)).AddTo(_disposables);
    }

    protected override void OnDestroyed() => _disposables.Dispose();
}
