/*
 * Fetches game data after an answer of the server, in two passes. DownloadAsync first brings
 * master data and extra assets to the announced revisions without asking, then works out a batch
 * of asset bundles and extra assets, filtered by the kind of download. No batch means that nothing
 * is left to do; a small one is fetched quietly, and a larger one needs the player's consent and
 * the download screen. The downloader singletons must exist before the first call.
 */
using Kelm.Core.AssetLoader;
using Kelm.Core.Downloader;
using Kelm.Core.Reboot;
using Kelm.Core.Utils;
using Kelm.Network;
using Kelm.Presentation;
using Kelm.Scene.Boot;
using Kelm.Scene.Title;
using Kelm.UIParts.Popup;

namespace Kelm.Scene.BatchDownload;

/// <summary>The kinds of download; their names are those of the lists that choose the files.</summary>
public enum BatchDownloadType { Silent, PreTutorial, BatchDownload }

/// <summary>Brings the three regions up to what an answer of the server announces, unasked or after a question.</summary>
public static class BatchDownloadHelper
{
    /// <summary>Less than this comes without a word.</summary>
    const int ShortDownloadSize = 1024 * 1024;

    public static async Task DownloadAsync(Response response)
    {
        // Has to be set before the first download below. Other answers leave the value as it was.
        if (response is Api.User.Connect.Response connect) RevisionManagedDataDownloader.ResourceUrl = connect.ResourceUrl;
        await PreDownloadAsync(response.CommonResponse);
        if (await CreateBatchDownloaderAsync(response) is not { } batch) return;
        // 1,048,575 bytes still come quietly; exactly 1,048,576 bring up the question.
        if (batch.TotalSize < ShortDownloadSize)
        {
            await batch.DownloadAsync();
            return;
        }
        var isOnTitle = PresenterHelper.IsLoadedPresenter<TitlePresenter>();
        if (isOnTitle) await ShowConfirmPopup(batch);
        // On the title the question is settled before the module is shown. Elsewhere the module is
        // shown at once and gets the question as its OnStartWaitAsync.
        await BatchDownloadPresenter.ShowModuleAsync(batch, new() { OnStartWaitAsync = isOnTitle ? null : () => ShowConfirmPopup(batch) });
    }

    /// <summary>
    /// A login answer with a UserStatus leads to BatchDownload, one without to PreTutorial. Other
    /// answers are Silent, for which no list is read.
    /// </summary>
    public static BatchDownloadType ToDownloadType(Response response) => response switch
    {
        Api.User.Login.Response { UserStatus: not null } => BatchDownloadType.BatchDownload,
        Api.User.Login.Response => BatchDownloadType.PreTutorial,
        _ => BatchDownloadType.Silent,
    };

    /// <summary>Rules and stories are always fetched, whatever their size.</summary>
    static async Task PreDownloadAsync(CommonResponse common)
    {
        var batch = await BatchDownloader.CreateAsync(
        [
            new() { Downloader = MasterDataDownloader.Instance!, Revision = common.MasterDataVersion },
            new() { Downloader = ExtraAssetDownloader.Instance!, Revision = common.ExtraResourceVersion },
        ]);
        // Null means that there is nothing to fetch in this pass.
        if (batch != null) await batch.DownloadAsync();
    }

    /// <summary>
    /// Extra assets turn up here a second time, now with a filter and, at login, a forced check;
    /// the first pass gives them neither.
    /// </summary>
    static async Task<BatchDownloader?> CreateBatchDownloaderAsync(Response response)
    {
        var type = ToDownloadType(response);
        var isLogin = type != BatchDownloadType.Silent; // then lost files are fetched again, too
        return await BatchDownloader.CreateAsync(
        [
            new()
            {
                Downloader = AssetBundleDownloader.Instance!, Revision = response.CommonResponse.AssetBundleVersion, IsForceCheck = isLogin,
                FilterFactory = await GetAssetBundleDownloadFilterAsync(type),
            },
            new()
            {
                Downloader = ExtraAssetDownloader.Instance!, Revision = response.CommonResponse.ExtraResourceVersion, IsForceCheck = isLogin,
                FilterFactory = await GetExtraAssetDownloadFilterAsync(type),
            },
        ]);
    }

    /// <summary>Without a list the region chooses for itself.</summary>
    static async Task<RevisionManagedDataDownloader.IFilterFactory?> GetAssetBundleDownloadFilterAsync(BatchDownloadType type) =>
        type == BatchDownloadType.Silent ? new EmptyFilterFactory()
        : await CommonAssetLoader.LoadAsync<string>($"DownloadList/{type}.txt") is { } list ? new AssetBundleFilterFactory(list) : null;

    /// <summary>
    /// The enum name is part of the path: PreTutorial reads DownloadList/PreTutorialExtra.txt. A
    /// kind and its lists therefore have to be renamed together.
    /// </summary>
    static async Task<RevisionManagedDataDownloader.IFilterFactory?> GetExtraAssetDownloadFilterAsync(BatchDownloadType type) =>
        type == BatchDownloadType.Silent ? new EmptyFilterFactory()
        : await CommonAssetLoader.LoadAsync<string>($"DownloadList/{type}Extra.txt") is { } list ? new ExtraAssetFilterFactory(list) : null;

    static async Task ShowConfirmPopup(BatchDownloader downloader)
    {
        var message = BatchDownloadStrings.ConfirmText.Format(ByteUtility.BytesToReadableString(downloader.TotalSize));
        // Declining throws, so neither the storage popup nor the download behind it is reached. A
        // touch outside the popup doesn't close it, so the player has to choose.
        if (!await CommonPopup.ShowConfirmAsync(BatchDownloadStrings.ConfirmTitle, message, closeOnTouchOut: false)) throw RebootApplicationHandler.Reboot();
        await StorageShortagePopup.ShowAsync(downloader.TotalSize);
    }
}

[MasterStringHolder]
public static class BatchDownloadStrings
{
    public static readonly MasterString ConfirmTitle = "データダウンロード";
    /// <summary>
    /// ShowConfirmPopup puts the readable total size of the batch in place of {0}.
    /// </summary>
    public static readonly MasterString ConfirmText = "データを一括ダウンロードします。\n（{0}）\n\n通信状態が良い場所でダウンロードを行ってください。\n通信状態によっては時間がかかる場合があります。\n\n実行しますか？";
    public static readonly MasterString CompleteTitle = "データダウンロード完了";
    public static readonly MasterString CompleteText = "ダウンロードが完了しました。";
    /// <summary>
    /// The sign is plain text outside the placeholder and scales nothing, so the value must be a
    /// percentage already: 12.5 shows as 12.50%, and 0.5 as 0.50%.
    /// </summary>
    public static readonly MasterString ProgressValue = "{0:0.00}%";
}
