/*
 * Shows a banner for each group and carries the player's choice into the scene's view model. Data
 * goes both ways: a new group list refills the carousel, and a new selection is written back as
 * the id and the group, which the rest of the scene follows.
 */
using Kelm.Core.AssetLoader;
using Kelm.Rule.AssetPathDefines;
using Kelm.Scene.Gacha.ViewModel;
using Kelm.UIParts.Badge;
using Kelm.UIParts.Carousel;

namespace Kelm.Scene.Gacha.View;

/// <summary>The banners of all groups.</summary>
public sealed class GachaCarouselView : SelectableCarouselViewBase<GachaGroupViewModel>
{
    public void Initialize(GachaSceneViewModel viewModel)
    {
        Initialize();
        viewModel.GroupList.Subscribe(groups =>
        {
            // Going round needs at least two banners.
            SetLoop(groups.Length > 1);
            // Matches the group where the carousel should begin or the one selected already, so a
            // refreshed list keeps its place.
            UpdateData(groups, group => group.GroupId == viewModel.SelectedGachaGroupId || group.GroupId == SelectedData.Value?.GroupId);
        }).RegisterTo(DestroyToken);
        SelectedData.Changes.Subscribe(group =>
        {
            // The id is set first, so whoever reacts to Selected finds both in agreement.
            viewModel.SetSelectedGachaGroupId(group!.GroupId);
            viewModel.Selected.Set(group);
        }).RegisterTo(DestroyToken);
    }
}

public sealed class GachaCarouselItemView : SelectableCarouselCell<GachaGroupViewModel>
{
    readonly Image _bannerImage = null!;
    readonly BadgeViewBase _badge = null!;
    CompositeDisposable _disposable = [];

    public override void UpdateContent(GachaGroupViewModel group)
    {
        // A cell can be given another group; without this the read mark of the former one would
        // still change the badge.
        _disposable.Dispose();
        _disposable =
        [
            _bannerImage.AssetLoadAndSetSprite(new(AssetPathGacha.GetBannerImagePath(group.Master))),
            group.IsAlreadyRead.Subscribe(isRead => _badge.SetBadge(isRead ? 0 : 1)),
        ];
    }

    protected override void OnDestroyed()
    {
        _disposable.Dispose();
        base.OnDestroyed();
    }
}
