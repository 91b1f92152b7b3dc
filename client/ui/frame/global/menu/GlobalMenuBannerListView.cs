/*
 * Shows one pooled clone of the template for each banner, and hides itself when there are none.
 */
using Framework.View.UIParts.Banner;
using Kelm.Core.Utility;

namespace Kelm.Presentation;

/// <summary>Banners beside the buttons of the menu.</summary>
public sealed class GlobalMenuBannerListView : Component
{
    readonly BannerView _bannerView = null!;
    OrderedComponentPool<BannerView>? _pool;

    public void UpdateView(IEnumerable<BannerViewModel> banners)
    {
        // Must come first: it returns the clones of the last call and provides the pool.
        _bannerView.ReturnClones(ref _pool);
        foreach (var banner in banners) _pool.Get().UpdateView(banner);
        Object.IsOn = _pool.GetActiveObjects().Any();
    }
}
