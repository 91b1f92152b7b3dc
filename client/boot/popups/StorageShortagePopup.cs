using Kelm.Core.Utils;
using Kelm.UIParts.Popup;
using Kelm.UIParts.Popup.LayoutElement;
using Vintrel.Helpers;

namespace Kelm.Scene.Boot;

/// <summary>Makes sure that the device has room for a download and some more.</summary>
[MasterStringHolder]
public static class StorageShortagePopup
{
    const long BufferSize = 100L << 20;

    public static readonly MasterString Title = "空き容量不足";
    public static readonly MasterString Message = "<color=#da2963>プレイに必要な容量が{0}不足しています。</color>\n\n十分な空き容量を確保して\n再度お試しください。";
    public static readonly MasterString ButtonTextRetry = "リトライ";

    /// <summary>Ends when there is room.</summary>
    public static async Task ShowAsync(long downloadSize)
    {
        while (downloadSize + BufferSize - Storage.GetFreeBytes(Folders.Persistent) is > 0 and var shortage)
            await VerticalLayoutPopupContent.ShowAsync(async content =>
            {
                content.PopupFrame.SetTitle(Title);
                await content.AddTextAsync<TextElementNormal>(Message.Format(ByteUtility.BytesToReadableString(shortage)));
                await content.AddButtonAsync(PopupButtonData.Normal(ButtonTextRetry));
            });
    }
}
