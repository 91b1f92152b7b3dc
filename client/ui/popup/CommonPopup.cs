using Kelm.Core.Property;
using Kelm.Core.UI.Popup;
using Kelm.UIParts.Popup.LayoutElement;

namespace Kelm.UIParts.Popup;

/// <summary>The popups that every screen needs: something went wrong, something to know, yes or no.</summary>
public static class CommonPopup
{
    const int YesTaskId = 1;

    /// <summary>Above all else: it can come at any time, also while a guide keeps touches from the screen.</summary>
    public static Task ShowErrorAsync(string message, string? title = null) => VerticalLayoutPopupContent.ShowAsync(async content =>
    {
        content.ForceForeground();
        content.PopupFrame.SetTitle(title ?? CommonStrings.DefaultPopupErrorTitle);
        await content.AddTextAsync<TextElementWarning>(message);
        await content.AddButtonAsync(PopupButtonData.Close);
    });

    public static void ShowError(string message) => ShowErrorAsync(message).Forget();

    /// <param name="isForeground">Above all else, as an error.</param>
    public static Task ShowNoticeAsync(string message, string? title = null, bool closeOnTouchOut = true, bool isForeground = false) =>
        VerticalLayoutPopupContent.ShowAsync(async content =>
        {
            if (isForeground) content.ForceForeground();
            content.PopupFrame.SetTitle(title ?? CommonStrings.DefaultPopupNotificationTitle);
            if (!closeOnTouchOut) content.PopupFrame.SetOutSideInteractable(false);
            await content.AddTextAsync<TextElementNormal>(message);
            await content.AddButtonAsync(PopupButtonData.Close);
        });

    public static Task<bool> ShowConfirmAsync(string message) => ShowConfirmAsync(null, message);

    /// <summary>True when the player said yes; a tap beside the popup and Escape are a no.</summary>
    /// <param name="closeOnTouchOut">False where a no costs something: then only its button says it.</param>
    public static async Task<bool> ShowConfirmAsync(string? title, string message, PopupButtonData? yesButton = null,
        PopupButtonData? noButton = null, bool closeOnTouchOut = true) =>
        await VerticalLayoutPopupContent.ShowAsync(async content =>
        {
            if (title != null) content.PopupFrame.SetTitle(title);
            if (!closeOnTouchOut) content.PopupFrame.SetOutSideInteractable(false);
            await content.AddTextAsync<TextElementNormal>(message);
            var no = await content.AddButtonAsync(noButton ?? PopupButtonData.Cancel);
            if (!closeOnTouchOut) no.GetComponent<EscapeButton>()?.Enabled = false;
            await content.AddButtonAsync(yesButton ?? PopupButtonData.Yes, YesTaskId);
        }) == YesTaskId;

    /// <summary>Only for those who build the game.</summary>
    public static void ShowDebugError(string message)
    {
        if (EnvProperties.IsDebugMode) ShowError(message);
    }

    /// <summary>A message that goes by itself after some seconds of game time.</summary>
    public static Task ShowDebugEffectAsync(string message, float duration) => VerticalLayoutPopupContent.ShowAsync(async content =>
    {
        content.PopupFrame.SetTitle("デバッグ");
        await content.AddTextAsync<TextElementNormal>(message);
        content.PopupFrame.AddCloseTask(Wait.Seconds(duration));
    });
}
