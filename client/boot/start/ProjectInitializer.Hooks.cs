using Kelm.ADV;
using Kelm.Core.Downloader;
using Kelm.Core.Reboot;
using Kelm.Network;
using Kelm.Repository;
using Kelm.UIParts.Popup;
using Kelm.UseCase.Badge;
using Vintrel.Input;
using Vintrel.SaveData;

namespace Kelm.Boot;

static partial class ProjectInitializer
{
    /// <summary>After every answer of the server, before its caller goes on: whatever the server reports as newer is fetched.</summary>
    static async Task HandleResponseAsync(Response? response)
    {
        if (response?.CommonResponse is not { } common) return;
        await BatchDownloadHelper.DownloadAsync(response);
        if (common.CommonGameStatus is { } status)
        {
            BadgeHelper.UpdateBadge(response);
            MissionNotificationsHelper.UpdateNotifications(status.MissionUpdates);
        }
        Request.Core.CommonRequestCache.MasterDataVersion = common.MasterDataVersion;
    }

    /// <summary>Drops all that belongs to the player and begins again with the scene "Boot".</summary>
    public static async Task ResetToTitleAsync(RebootApplicationException exception)
    {
        using var block = InputBlockController.BlockWithUsing();
        if (exception.Message != "") await CommonPopup.ShowNoticeAsync(exception.Message).WithInputBlockRelease();
        await ADVInstanceManager.ExitCurrentAsync();
        SaveDataBase.DiscardAll();
        RepositoryBinder.Reset();
        ExtraAssetDownloader.Destroy();
        MasterDataDownloader.Destroy();
        await AssetBundleDownloader.DestroyAsync();
        Request.Core.CommonRequestCache.UserId = 0;
        Request.Core.ResetHmacKey();
        await Scenes.LoadAsync("Boot", alone: true);
    }
}
