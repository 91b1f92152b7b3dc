/*
 * Shows one unit per carousel page by giving each frame view its frame and passing the views'
 * events on to the page's view model.
 */
using Kelm.DataModel.EditUnit;
using Kelm.Scene.UnitEditPopup.ViewModel;
using Kelm.UIParts.Carousel;

namespace Kelm.Scene.UnitEditPopup.View;

/// <summary>The player's units, one a page.</summary>
public sealed class UnitEditPopupCarouselView : CarouselViewBase<UnitEditPopupCarouselItemViewModel>;

/// <summary>A unit: its four Kings side by side.</summary>
public sealed class UnitEditPopupCarouselItemView : CarouselCell<UnitEditPopupCarouselItemViewModel>
{
    readonly UnitEditPopupCharaFrameView[] _charaViewList = null!;
    readonly CompositeDisposable _disposable = [];

    public override void UpdateContent(UnitEditPopupCarouselItemViewModel viewModel)
    {
        // A cell can be given new content more than once. Without this, a tap would also reach the
        // view model shown before. Clear leaves the collection usable, while Dispose would end it.
        _disposable.Clear();
        for (var i = 0; i < _charaViewList.Length; i++)
        {
            var view = _charaViewList[i];
            view.OnSelect.Subscribe(viewModel.OnSelect.OnNext).AddTo(_disposable);
            view.OnSelectSubCard.Subscribe(viewModel.OnSelectSubCard.OnNext).AddTo(_disposable);
            view.OnSelectEquipment.Subscribe(viewModel.OnSelectEquipment.OnNext).AddTo(_disposable);
            view.OnChangeCharaMode.Subscribe(viewModel.OnChangeCharaMode.OnNext).AddTo(_disposable);
            view.OnOpenInfo.Subscribe(viewModel.OnOpenInfo.OnNext).AddTo(_disposable);
            view.OnChangeView.Subscribe(viewModel.OnChangeView.OnNext).AddTo(_disposable);
            // A unit with fewer frames than views still fills the page: with 3 frames, view 3 gets
            // an empty frame with id 3.
            view.UpdateViewAsync(viewModel, viewModel.DataModel.FrameList.ElementAtOrDefault(i) ?? new EditUnitFrameDataModel(i)).Forget();
        }
    }

    protected override void OnDestroyed() => _disposable.Dispose();
}
