/*
 * Deletes the resource lists of the three download regions as part of its own initialisation, then
 * leaves a notice behind. TitleMenuPopup starts it after the player has confirmed and closes
 * itself meanwhile, which is why the work begins with a short delay.
 */
using Kelm.Core.Downloader;
using Kelm.Core.UI.Popup;
using Kelm.Presentation;
using Kelm.UIParts.Popup;
using Vintrel.Input;

namespace Kelm.Popup.TitleMenu;

/// <summary>Nothing is seen of it: it keeps the title waiting while all downloads are deleted.</summary>
public sealed class TitleMenuDeleteAssetPopup : PopupContentBase<TransparentPopupFrame, TitleMenuDeleteAssetPopup, EmptyPresenterLoadModel, int>
{
    const int MenuCloseMilliseconds = 300;

    public override async Task InitializeAsync(EmptyPresenterLoadModel viewModel)
    {
        // Already complete, so the popup needs no button or input to end.
        PopupFrame.AddCloseTask(Task.CompletedTask);
        await Wait.Delay(MenuCloseMilliseconds);
        // The block ends with the deletion, before the notice, which the player must be able to
        // close.
        using (InputBlockController.BlockWithUsing())
        {
            RevisionManagedDataDownloader[] regions = [AssetBundleDownloader.Instance!, MasterDataDownloader.Instance!, ExtraAssetDownloader.Instance!];
            await Wait.All(regions.Select(static region => Wait.Work(() =>
            {
                region.RevisionManager.DeleteResourceList();
                return true;
            })));
        }
        // Not awaited, or this popup would stay open beneath the notice.
        CommonPopup.ShowNoticeAsync(TitleMenuDeleteAssetPopupStrings.NoticeDeletedMessage, TitleMenuDeleteAssetPopupStrings.NoticeDeletedTitle).Forget();
    }

    public override Task<int> HandleResultAsync(int closeTaskId) => Task.FromResult(closeTaskId);
}

[MasterStringHolder]
public static class TitleMenuDeleteAssetPopupStrings
{
    public static readonly MasterString NoticeDeletedMessage = "ダウンロードしたファイルをすべて削除しました";
    public static readonly MasterString NoticeDeletedTitle = "ダウンロード";
}
