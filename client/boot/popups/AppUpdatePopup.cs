using Kelm.UIParts.Popup;
using Kelm.UIParts.Popup.LayoutElement;
using Kelm.WebView;

namespace Kelm.Scene.Boot;

/// <summary>Sends the player to the store for a newer version of the game.</summary>
[MasterStringHolder]
public static class AppUpdatePopup
{
    public static readonly MasterString Title = "アプリ更新";
    public static readonly MasterString DescriptionForce =
        "最新バージョンへアップデートする必要があります。\r\nストアからアプリのバージョンアップをしてください。\r\n\r\n<color=#da2963>※この後ストアが開きます。\r\nバージョンアップ出来ない場合はストアの画面を更新してください";
    public static readonly MasterString DescriptionOptional =
        "最新バージョンへのアップデートが可能です。\r\nストアからアプリのバージョンアップをしてください。\r\n\r\n<color=#da2963>※この後ストアが開きます。\r\nバージョンアップ出来ない場合はストアの画面を更新してください";

    /// <summary>A forced update leaves no way back into this version: the popup never closes.</summary>
    public static Task ShowAsync(bool isForce) => VerticalLayoutPopupContent.ShowAsync(async content =>
    {
        content.PopupFrame.SetTitle(Title);
        content.PopupFrame.SetOutSideInteractable(false);
        await content.AddTextAsync<TextElementNormal>(isForce ? DescriptionForce : DescriptionOptional);
        if (!isForce) await content.AddButtonAsync(PopupButtonData.Cancel);
        var toStore = await content.AddButtonAsync(PopupButtonData.Yes, VerticalLayoutPopupContent.ButtonTaskIdOverride);
        toStore.ButtonView.OnClick(PopupButtonData.Yes.SE).Subscribe(static _ => StorePage.OpenAsync(Title)).RegisterTo(content.DestroyToken);
    });
}
