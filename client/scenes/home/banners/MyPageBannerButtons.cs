/*
 * Provides the buttons and banners around the home screen, with the view models for the mission
 * pass and the friend invitation. MyPagePresenter initializes the banners, listens to their clicks
 * and passes in the badge counts. The three banner views switch themselves off when there is
 * nothing on offer, and then load no picture.
 */
using Framework.View.UIParts.Banner;
using Kelm.Core.AssetLoader;
using Kelm.UIParts.Badge;
using Kelm.UIParts.Button;
using Kelm.UseCase.MenuBanner;
using Kelm.UseCase.UserStatus;

namespace Kelm.Scene.MyPage;

/// <summary>A small button with a sign, its name and how much waits behind it.</summary>
public sealed class MyPageSubMenuButtonView : Component
{
    readonly ButtonView _buttonView = null!;
    readonly BadgeViewBase _badgeView = null!;

    public void SetBadge(int count) => _badgeView.SetBadge(count);
    public Observable<Unit> OnClick() => _buttonView.OnClick();

    /// <summary>
    /// Clears the badge at creation, so that none shows before the first count arrives.
    /// </summary>
    protected override void OnCreated() => SetBadge(0);
}

public sealed class MyPageMissionPassViewModel(ReactiveUserStatusModel userStatus)
{
    public ReactiveUserStatusModel UserStatus { get; } = userStatus;

    /// <summary>None between two seasons.</summary>
    public BannerViewModel? Data { get; } = MenuBannerUseCaseFactory.Create().GetList(BannerPosition.MissionPass).FirstOrDefault();
}

public sealed class MyPageMissionPassView : Component
{
    readonly Image _image = null!;
    readonly ButtonView _buttonView = null!;
    readonly BadgeViewBase _badge = null!;
    readonly SceneObject _premiumView = null!;

    public Observable<Unit> OnClick => _buttonView.OnClick();

    public async Task InitializeAsync(MyPageMissionPassViewModel viewModel)
    {
        Object.IsOn = viewModel.Data != null;
        // Between two seasons the view is off, and neither the picture nor the status is needed.
        if (viewModel.Data == null) return;
        await _image.AssetLoadAndSetSpriteAsync(viewModel.Data.SpriteResource);
        // Follows the status while the screen lives, so a pass bought here shows at once. Whatever
        // is not Normal counts as premium.
        viewModel.UserStatus.MissionPassStatus.Subscribe(status => _premiumView.IsOn = status != MissionPassStatus.Normal).RegisterTo(DestroyToken);
    }

    public void SetBadge(int count) => _badge.SetBadge(count);
}

public sealed class MyPagePanelMissionView : Component
{
    /// <summary>
    /// The placeholder takes the group id: group 12 gives PanelMission/panel_mission_banner_v2_12.
    /// </summary>
    const string Picture = "PanelMission/panel_mission_banner_v2_{0}";

    readonly Image _image = null!;
    readonly ButtonView _buttonView = null!;
    readonly BadgeViewBase _badge = null!;

    public Observable<Unit> OnClick => _buttonView.OnClick();

    public Task InitializeAsync(uint[] panelMissionGroupIds)
    {
        // Several groups can be running, but the banner shows the first, the same one that a click
        // opens.
        Object.IsOn = panelMissionGroupIds.Length > 0;
        return Object.IsOn ? _image.AssetLoadAndSetSpriteAsync(new(string.Format(Picture, panelMissionGroupIds[0]))) : Task.CompletedTask;
    }

    public void SetBadge(int count) => _badge.SetBadge(count);
}

/// <summary>
/// Takes from the campaign just what the banner needs: the id to open it with and the address of
/// its picture.
/// </summary>
public sealed class MyPageFriendInvitationViewModel(FriendInvitationCampaignMaster campaign)
{
    public uint CampaignId { get; } = campaign.CampaignId;
    public string MyPageBannerURL { get; } = campaign.BannerImageURL;
}

public sealed class MyPageFriendInvitationView : Component
{
    readonly Image _image = null!;
    readonly ButtonView _buttonView = null!;

    public Observable<Unit> OnClick => _buttonView.OnClick();

    public Task InitializeAsync(MyPageFriendInvitationViewModel? viewModel)
    {
        // Null means that there is no campaign; the banner is switched off and the load is done at
        // once.
        Object.IsOn = viewModel != null;
        return viewModel == null ? Task.CompletedTask : _image.AssetLoadAndSetSpriteAsync(new(viewModel.MyPageBannerURL));
    }
}
