using Kelm.ADV;
using Kelm.Core.Downloader;
using Kelm.Core.Reboot;
using Kelm.Network;
using Kelm.Scene.BatchDownload;
using Kelm.UIParts.Notifications;
using Kelm.UIParts.Popup;
using Kelm.UseCase;
using Kelm.UseCase.Badge;
using Vintrel.Input;
using Vintrel.SaveData;

namespace Kelm.Scene.Boot;

static partial class ProjectInitializer
{
    /// <summary>After every answer of the server, before its caller goes on: whatever the server reports as newer is fetched.</summary>
    static async Task HandleResponseAsync(Response? response)
    {
        if (response == null) return;
        await BatchDownloadHelper.DownloadAsync(response);
        TakeNews(response);
        Request.Core.CommonRequestCache.MasterDataVersion = response.CommonResponse.MasterDataVersion;
    }

    /// <summary>What every answer tells besides.</summary>
    internal static void TakeNews(Response response)
    {
        BadgeHelper.UpdateBadge(response);
        MissionNotificationsHelper.UpdateNotifications(response.CommonResponse?.CommonGameStatus?.MissionUpdates);
    }

    /// <summary>Drops all that belongs to the player and begins again with the scene "Boot".</summary>
    public static async Task ResetToTitleAsync(RebootApplicationException exception)
    {
        using var block = InputBlockController.BlockWithUsing();
        if (exception.Message != "") await CommonPopup.ShowNoticeAsync(exception.Message, isForeground: true);
        // On a slow line they would be on their way for minutes, and in the way of those that the new game needs.
        foreach (var region in (RevisionManagedDataDownloader?[])[MasterDataDownloader.Instance, AssetBundleDownloader.Instance, ExtraAssetDownloader.Instance])
            region?.RevisionManager.Close();
        await ADVInstanceManager.ExitCurrentAsync();
        await AssetBundleDownloader.DestroyAsync();
        await Scenes.LoadAsync("Boot", alone: true);
        // The old screens moved until now, and asked for the rules. The new one hasn't begun.
        SaveDataBase.DiscardAll();
        RepositoryBinder.Reset();
        ExtraAssetDownloader.Destroy();
        MasterDataDownloader.Destroy();
        Request.Core.CommonRequestCache.UserId = 0;
        Request.Core.ResetHmacKey();
        await Resources.ReleaseUnusedAsync(); // all that the old game has shown
    }
}
