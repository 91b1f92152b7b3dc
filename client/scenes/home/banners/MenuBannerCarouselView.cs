/*
 * Runs the banner carousel of the home screen and turns it by itself every 5 seconds. Initialize
 * ties the text, the category decoration and the timer to the selected banner and then hands over
 * the data. Each banner selected, by hand or by the timer, starts the 5 seconds afresh.
 */
using Framework.View.UIParts.Banner;
using Kelm.UIParts.Carousel;
using Kelm.UIParts.Text;

namespace Kelm.Scene.MyPage;

/// <summary>What is new in the game, one banner after another.</summary>
public sealed class MenuBannerCarouselView : CarouselViewBase<BannerViewModel>
{
    const float AutoScrollInterval = 5;
    const string Gap = "　　";

    readonly LoopText _text = null!;

    /// <summary>What is added around the banners of a category.</summary>
    readonly Dictionary<BannerCategory, SceneObject> _categoryView = [];

    /// <summary>
    /// Holds the one running timer: putting in a new one disposes the old. A turn by hand after 3
    /// seconds moves the next automatic one to second 8.
    /// </summary>
    readonly SerialDisposable _disposable = new();

    public void Initialize(BannerViewModel[] viewModels)
    {
        Initialize();
        Object.IsOn = viewModels.Length > 0;
        SetLoop(viewModels.Length > 1);
        // Subscribed before UpdateData, so that a selection made there gets its text and timer
        // too.
        SelectedData.Subscribe(banner =>
        {
            if (banner == null) return;
            _text.SetText(banner.BannerText ?? "", Gap);
            UpdateCategory(banner.Category);
            OnBannerAnimation();
        }).RegisterTo(DestroyToken);
        UpdateData(viewModels);
    }

    public void UpdateCategory(BannerCategory category)
    {
        // A category without an entry leaves all decorations off.
        foreach (var (key, decoration) in _categoryView) decoration.IsOn = key == category;
    }

    /// <summary>Whoever has just turned the page has all the time to read it.</summary>
    public void OnBannerAnimation() =>
        _disposable.Disposable = Observable.Interval(TimeSpan.FromSeconds(AutoScrollInterval)).Subscribe(_ => SelectNextCell());

    protected override void OnDestroyed()
    {
        // The timer would otherwise go on turning a carousel that is gone.
        _disposable.Dispose();
        base.OnDestroyed();
    }
}

public sealed class MenuBannerCarouselItemView : CarouselCell<BannerViewModel>
{
    readonly BannerView _view = null!;

    public override void UpdateContent(BannerViewModel itemData) => _view.UpdateView(itemData);
}
