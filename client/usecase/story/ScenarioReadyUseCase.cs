/*
 * Prepares the stories before and after a quest stage. ReadyAsync gathers the voice folders that
 * their scripts name, looks for packages with those voices that need a download, and asks the
 * player either about the voices or just whether to play. A refusal of voices is kept in the skip
 * repository, where IsDownloadSkipped looks it up until the next ReadyAsync clears it.
 */
using Kelm.Core.Downloader;
using Kelm.Core.Reboot;
using Kelm.Core.Utils;
using Kelm.Repository;
using Kelm.UIParts.Popup;
using Kelm.UIParts.Popup.LayoutElement;
using Vintrel.ADV;
using Vintrel.AssetManagement;
using Vintrel.Input;

namespace Kelm.UseCase.Scenario;

/// <summary>A story command that names folders of voices.</summary>
public interface IADVAddVoiceCommand
{
    string[] GetVoiceFilePathList();
}

/// <summary>Asks before the stories of a stage, and fetches their voices if the player wants them.</summary>
public interface IScenarioReadyUseCase
{
    /// <summary>False when the player has thought better of it. The stories' files must have a loader.</summary>
    Task<bool> ReadyAsync(IQuestStageMaster stageMaster, bool isAlbum);

    /// <summary>Whether the player did without the voices of this folder.</summary>
    bool IsDownloadSkipped(string filePath);
}

public static class ScenarioReadyUseCaseFactory
{
    public static IScenarioReadyUseCase Create() => new ScenarioReadyInteractor();
}

[MasterStringHolder]
public static class ScenarioReadyStrings
{
    public static readonly MasterString ConfirmVoiceTitle = "データダウンロード";
    public static readonly MasterString ConfirmVoiceMessage = "ボイスデータをダウンロードします。\n（{0}）\nボイスを再生しますか？\n\n※ダウンロードしない場合はボイスは再生されません";
    public static readonly MasterString ConfirmVoiceYes = "ボイスあり";
    public static readonly MasterString ConfirmVoiceNo = "ボイスなし";
    public static readonly MasterString ConfirmPlayQuestTitle = "ストーリー再生確認";
    public static readonly MasterString ConfirmPlayQuestMessage = "このクエストはバトルがありません。\nストーリーを再生しますか？";
    public static readonly MasterString ConfirmPlayAlbumTitle = "";
    public static readonly MasterString ConfirmPlayAlbumMessage = "";
}

sealed class ScenarioReadyInteractor : UseCaseBase, IScenarioReadyUseCase
{
    /// <summary>
    /// The two numbers are the answers that the popup's buttons give back, and ConfirmVoiceAsync
    /// switches on them.
    /// </summary>
    const int WithoutVoice = 0;
    const int WithVoice = 1;

    [Repository] readonly IScenarioSkipDownloadFileRepository _skipFileRepository = null!;

    public bool IsDownloadSkipped(string filePath) => _skipFileRepository.Contains(filePath);

    public async Task<bool> ReadyAsync(IQuestStageMaster stageMaster, bool isAlbum)
    {
        // Held through all the awaits below and released on each way out, exceptions included.
        using var block = InputBlockController.BlockWithUsing();
        // Cleared before the first return, so that a refusal made for an earlier stage doesn't
        // silence this one.
        _skipFileRepository.Clear();
        // An id of 0 means that the stage has no story in that place: with 0 before and 12 after,
        // one story is left.
        ScenarioMaster[] scenarios =
            [.. new[] { stageMaster.BeforeScenarioId, stageMaster.AfterScenarioId }.Where(static id => id != 0).Select(ScenarioMaster.Get)];
        // Without a story there is nothing to ask, and the caller may go on.
        if (scenarios.Length == 0) return true;

        var voices = new List<string>();
        foreach (var scenario in scenarios) voices.AddRange(await GetVoicePathsAsync(scenario.FileName));
        // The question about voices takes the place of the plain one below, since it can be
        // cancelled too. The player is asked once at most.
        if (await GetDownloadFilesAsync(voices) is { Length: > 0 } files) return await ConfirmVoiceAsync(voices, files);

        string message = isAlbum ? ScenarioReadyStrings.ConfirmPlayAlbumMessage : ScenarioReadyStrings.ConfirmPlayQuestMessage;
        // An empty message means that no question is asked, which counts as consent.
        return message.Length == 0
            || await CommonPopup.ShowConfirmAsync(isAlbum ? ScenarioReadyStrings.ConfirmPlayAlbumTitle : ScenarioReadyStrings.ConfirmPlayQuestTitle, message);
    }

    /// <summary>A folder without a name would be part of every path.</summary>
    static async Task<IEnumerable<string>> GetVoicePathsAsync(string scenario)
    {
        // This player is made to read the script's commands; the story isn't played here.
        var player = new ADVScenePlayer();
        try { await player.LoadFileAsync(scenario, readExternalFiles: true); }
        catch (Exception e) when (e is not (OperationCanceledException or RebootApplicationException)) { } // the player hears of it when it is played
        return player.SceneDataDictionary.Values.SelectMany(static scene => scene.GetCommandListAll()).OfType<IADVAddVoiceCommand>()
            .SelectMany(static command => command.GetVoiceFilePathList()).Where(static path => path.Length > 0);
    }

    /// <summary>The packages that hold any of the voices, and are not on the device.</summary>
    static async Task<(string Path, int Size)[]> GetDownloadFilesAsync(List<string> voices)
    {
        // Without voices no package could match, so the package list needn't be fetched.
        if (voices.Count == 0) return [];
        var downloader = AssetBundleDownloader.Instance!;
        // A package counts as soon as the name of one of its assets contains one of the folders,
        // upper and lower case told apart. The directory is put before the key because the
        // revision manager is asked about whole paths.
        var packages = (await downloader.Loader.GetAssetBundleListAsync())
            .Where(package => package.Value.Assets.Any(asset => voices.Exists(voice => asset.Contains(voice, StringComparison.Ordinal))))
            .Select(static package => $"{AssetBundleAssetLoader.AssetBundlesDirectory}/{package.Key}").ToHashSet();
        if (packages.Count == 0) return [];
        // This must run before NeedsUpdateBatchFiles is read: the revision manager keeps the
        // outcome there, limited to the packages found above.
        downloader.RevisionManager.UpdateNeedsUpdateBatchFiles(packages.Contains);
        return downloader.RevisionManager.NeedsUpdateBatchFiles;
    }

    async Task<bool> ConfirmVoiceAsync(List<string> voices, (string Path, int Size)[] files)
    {
        var size = ByteUtility.BytesToReadableString(files.Sum(static file => file.Size));
        var answer = await VerticalLayoutPopupContent.ShowAsync(async content =>
        {
            content.PopupFrame.SetTitle(ScenarioReadyStrings.ConfirmVoiceTitle);
            // The player has to answer with one of the buttons.
            content.PopupFrame.SetOutSideInteractable(false);
            await content.AddTextAsync<TextElementNormal>(string.Format(ScenarioReadyStrings.ConfirmVoiceMessage, size));
            // Cancel is given neither of the two numbers, so it ends in the default case below and
            // makes ReadyAsync return false.
            await content.AddButtonAsync(PopupButtonData.Cancel);
            await content.AddButtonAsync(PopupButtonData.Decision(ScenarioReadyStrings.ConfirmVoiceNo), WithoutVoice);
            await content.AddButtonAsync(PopupButtonData.Decision(ScenarioReadyStrings.ConfirmVoiceYes), WithVoice);
        });
        switch (answer)
        {
            case WithoutVoice:
                // The folders are stored, not the packages, because IsDownloadSkipped is asked
                // about a folder.
                _skipFileRepository.AddRange(voices);
                return true;
            case WithVoice:
                var manager = AssetBundleDownloader.Instance!.RevisionManager;
                // One file after another. If one throws, the completion below isn't announced.
                foreach (var (path, _) in files) await manager.DownloadAsync(path, null);
                manager.OnBatchDownloadCompleted();
                return true;
            default: return false;
        }
    }
}
