/*
 * Fills the large event banner of the home screen with its picture, badge, additional information
 * and caption. The view model collects all of this in its constructor, so the view only copies
 * values and follows one reactive flag for the badge. A null view model switches the whole object
 * off.
 */
using Framework.View.UIParts.Banner;
using Kelm.Presentation.UIParts.Event;
using Kelm.UIParts.Badge;
using Kelm.UseCase.Badge;
using Kelm.UseCase.Event;

namespace Kelm.Scene.MyPage;

public sealed class MyPageEventBannerViewModel
{
    public MyPageEventBannerViewModel(BannerViewModel banner)
    {
        BannerViewModel = banner;
        // The information hangs on EventMasterForRanking alone, so a banner without EventMaster
        // can still have it.
        if (banner.EventMasterForRanking is { } ranked)
            BannerAdditionalInformationViewModel = EventBannerAdditionalInformationUseCaseFactory.Create().GetInformationOrDefault(ranked.Id);
        // Leaves BadgeModel null, so the view subscribes to nothing and its badge stays at 0.
        if (banner.EventMaster == null) return;
        BadgeModel = BadgeUseCaseFactory.Create().BadgeModel;
        EventBannerBadgeUseCaseFactory.Create().UpdateEventBannerBadge(banner.EventMaster);
    }

    public BannerViewModel BannerViewModel { get; }

    /// <summary>None when the banner leads to no event.</summary>
    public ReactiveBadgeModel? BadgeModel { get; }
    public EventBannerAdditionalInformationViewModel? BannerAdditionalInformationViewModel { get; }
}

/// <summary>The one large banner, for what is on stage now.</summary>
public sealed class MyPageEventBannerView : Component
{
    readonly BannerView _bannerView = null!;
    readonly BadgeViewBase _badge = null!;
    readonly SceneObject _bannerTextView = null!;
    readonly RichLabel _bannerText = null!;
    readonly EventBannerAdditionalInformationView _eventBannerAdditionalInformationView = null!;

    public void Initialize(MyPageEventBannerViewModel? viewModel)
    {
        Object.IsOn = viewModel != null;
        if (viewModel == null) return;
        _bannerView.UpdateView(viewModel.BannerViewModel);
        _badge.SetBadge(0);
        _eventBannerAdditionalInformationView.UpdateView(viewModel.BannerAdditionalInformationViewModel);
        viewModel.BadgeModel?.IsEnableEventBannerBadge.Subscribe(isOn => _badge.SetBadge(isOn ? 1 : 0)).RegisterTo(DestroyToken);
        // Null and empty text both hide the caption, and the label is still set to an empty string
        // so that no earlier text stays in it.
        _bannerTextView.IsOn = !string.IsNullOrEmpty(viewModel.BannerViewModel.BannerText);
        _bannerText.Text = viewModel.BannerViewModel.BannerText ?? "";
    }
}
