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

    /// <summary>Ends when there is room. Until then it stays the same popup: a guide waits for its end, and would lie above another one.</summary>
    public static async Task ShowAsync(long downloadSize)
    {
        while (FindShortage() > 0) // a link closes any popup
            await VerticalLayoutPopupContent.ShowAsync(async content =>
            {
                content.PopupFrame.SetTitle(Title);
                content.PopupFrame.SetOutSideInteractable(false);
                var text = await content.AddComponentAsync<TextElementNormal>();
                var retry = await content.AddButtonAsync(PopupButtonData.Normal(ButtonTextRetry), VerticalLayoutPopupContent.ButtonTaskIdOverride);
                retry.Object.AddComponent<EscapeButton>();
                var room = new TaskCompletionSource();
                content.PopupFrame.AddCloseTask(room.Task);
                retry.ButtonView.OnClick().Prepend(Unit.Default).Subscribe(_ =>
                {
                    if (FindShortage() is > 0 and var shortage) text.SetText(Message.Format(ByteUtility.BytesToReadableString(shortage)));
                    else room.TrySetResult();
                }).RegisterTo(content.DestroyToken);
            });

        long FindShortage() => downloadSize + BufferSize - Storage.GetFreeBytes(Folders.Persistent);
    }
}
