/*
 * Links the menu's buttons to scenes, popups and the return to the title, and dresses the panel
 * for its opening. Initialize switches the panel off and connects the buttons; the presenter
 * switches it on and then calls PlayOpening. The banners are filled separately by
 * InitializeBanner, so opening the menu does not fetch them again.
 */
using Framework.View.UIParts.Banner;
using Kelm.Common.Animation;
using Kelm.Core.Reboot;
using Kelm.Popup.HelpPopup;
using Kelm.Popup.Inherit.Setting;
using Kelm.Popup.Support;
using Kelm.Popup.SystemSettingsPopup;
using Kelm.UIParts.Button;
using Kelm.UIParts.Popup;
using Kelm.UseCase.MenuBanner;
using Kelm.UseCase.UserData;

namespace Kelm.Presentation;

/// <summary>The panel that the menu button opens over any screen.</summary>
public sealed class GlobalMenuView : Component
{
    /// <summary>
    /// With five banners in the list, the first two are shown.
    /// </summary>
    const int MaxMenuBannerLimit = 2;

    readonly ButtonView _profileButton = null!;
    readonly ButtonView _itemButton = null!;
    readonly ButtonView _albumButton = null!;
    readonly ButtonView _supportButton = null!;
    readonly ButtonView _accountButton = null!;
    readonly ButtonView _helpButton = null!;
    readonly ButtonView _optionButton = null!;
    readonly ButtonView _titleButton = null!;
    readonly GlobalMenuBannerListView _banners = null!;
    readonly AnimationClipPlayer _opening = null!;
    readonly SceneObject _man = null!, _woman = null!; // the player: both are there at once, whatever else still loads

    /// <summary>
    /// Called once, since the click subscriptions would otherwise add up and one click would open
    /// its target twice.
    /// </summary>
    public void Initialize()
    {
        Object.IsOn = false;
        _profileButton.OnClick().Subscribe(static _ => InnerLinkDefinesToSceneFallback.OpenAsync("Profile"));
        _itemButton.OnClick().Subscribe(static _ => InnerLinkDefinesToSceneFallback.OpenAsync("ItemList"));
        _albumButton.OnClick().Subscribe(static _ => InnerLinkDefinesToSceneFallback.OpenAsync("Album"));
        _supportButton.OnClick().Subscribe(static _ => OpenSupportAsync());
        _accountButton.OnClick().Subscribe(static _ => OpenAccountAsync());
        _helpButton.OnClick().Subscribe(static _ => OpenHelpAsync());
        _optionButton.OnClick().Subscribe(static _ => OpenOptionAsync());
        _titleButton.OnClick().Subscribe(static _ => ReturnToTitleAsync());
    }

    public void InitializeBanner() =>
        _banners.UpdateView(MenuBannerUseCaseFactory.Create().GetList(BannerPosition.Menu).Take(MaxMenuBannerLimit));

    public void PlayOpening()
    {
        // Read at every opening, so a change of the player's gender shows the next time.
        _man.IsOn = UserDataUseCaseFactory.Create().Get().UserGender.Value == Gender.Men;
        // The opposite of the man, so exactly one figure is on; a value other than Men shows the
        // woman.
        _woman.IsOn = !_man.IsOn;
        _opening.Play();
    }

    static Task OpenSupportAsync() => SupportPopup.ShowAsync(default);

    static Task OpenAccountAsync() => InheritSettingPopup.ShowAsync(null!);

    static Task OpenHelpAsync() => HelpPopup.ShowAsync(default);

    static Task OpenOptionAsync() => SystemSettingsPopup.ShowAsync(default);

    /// <summary>
    /// Declining the popup ends the method with nothing done. On consent Reboot() returns an
    /// exception, and throwing it is part of the way back to the title, so a catch put around this
    /// must let it through.
    /// </summary>
    static async Task ReturnToTitleAsync()
    {
        if (await CommonPopup.ShowConfirmAsync(GlobalMenuStrings.TitlePopupConfirmTitle, GlobalMenuStrings.TitlePopupConfirmMessage))
            throw RebootApplicationHandler.Reboot();
    }
}
