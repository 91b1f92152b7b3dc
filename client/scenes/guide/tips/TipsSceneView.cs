/*
 * Draws the tips pages in a carousel and decides when they can be closed. TipsPresenter calls
 * InitializeAsync and then waits for OnClose. If all pages must be read, the next and close
 * buttons take turns; otherwise close is there from the start.
 */
using Kelm.Core.AssetLoader;
using Kelm.Presentation;
using Kelm.Rule.AssetPathDefines;
using Kelm.Sound;
using Kelm.UIParts.Button;
using Kelm.UIParts.Carousel;

namespace Kelm.Scene.Tips;

public sealed class TipsSceneView : Component
{
    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly TipsCarouselView _carouselView = null!;
    readonly ButtonView _nextButton = null!, _closeButton = null!;

    public Observable<Unit> OnClose => _closeButton.OnClick(SE.Cancel);

    public Task InitializeAsync(TipsDetailMaster[] masters, bool forceReadAllPages)
    {
        _canvasHolder.UpdateOrder(CanvasSortOrder.GameGuideTips);
        _carouselView.Initialize();
        _carouselView.UpdateData(masters, immediate: false);
        if (forceReadAllPages)
        {
            _nextButton.OnClick(SE.Scroll).Subscribe(_ => _carouselView.SelectNextCell()).RegisterTo(DestroyToken);
            // The pages must be sorted by Index, as TipsDetailMasterHelper.Find returns them, for
            // the last element to be the last page. With Index 1, 2 and 3, close appears at 3, and
            // turning back brings next again.
            _carouselView.SelectedData.Subscribe(page => ShowClose(page?.Index == masters[^1].Index)).RegisterTo(DestroyToken);
        }
        else ShowClose(true);
        // Add is true for a new key alone, so seeing the same tips again writes nothing.
        // masters[0] needs at least one page.
        if (TipsSaveData.Instance.ShowedKeys.Add(masters[0].KeyName)) TipsSaveData.Instance.Save();
        return Task.CompletedTask;
    }

    void ShowClose(bool canClose)
    {
        _closeButton.Object.IsOn = canClose;
        _nextButton.Object.IsOn = !canClose;
    }
}

public sealed class TipsCarouselView : CarouselViewBase<TipsDetailMaster>;

public sealed class TipsCarouselItemView : CarouselCell<TipsDetailMaster>
{
    readonly Image _image = null!;

    public override void UpdateContent(TipsDetailMaster page) => _image.AssetLoadAndSetSprite(new(AssetPathTips.GetResourceImagePath(page)));
}
