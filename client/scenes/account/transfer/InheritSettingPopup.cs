/*
 * Sets up the popup for preparing a move: provider links first, then the transfer code, one after
 * the other since both wait for their data.
 */
using Kelm.Presentation;
using Kelm.UIParts.Popup;

namespace Kelm.Popup.Inherit.Setting;

[MasterStringHolder]
public static class InheritSettingPopupStrings
{
    public static readonly MasterString PopupTitle = "アカウント連携";
}

/// <summary>Where the player makes ready to move: links to providers, and a code to take along.</summary>
public sealed class InheritSettingPopup : DefaultPopupContentBase<InheritSettingPopup, EmptyPresenterLoadModel>
{
    readonly InheritSettingOauthView _inheritOauthView = null!;
    readonly InheritSettingCodeView _inheritCodeView = null!;

    public override async Task InitializeAsync(EmptyPresenterLoadModel model)
    {
        PopupFrame.SetTitle(InheritSettingPopupStrings.PopupTitle);
        await _inheritOauthView.InitializeAsync();
        await _inheritCodeView.InitializeAsync();
        // Added last, so the close button comes once both views are filled; a failure in either of
        // them ends the method before this.
        await AddButtonAsync(PopupButtonData.Close);
    }
}
