/*
 * Checks what the player is asked before the stories of a stage: whether to download voices that
 * are missing, a plain confirmation, or nothing. The constructor loads three scenarios and makes
 * this class the script loader, so LoadAsync decides by file name what each story contains. Ask
 * starts the question, HomeStage.Until turns the loop until the popup is there, and Answer taps a
 * button and runs the task to its result.
 */
using Kelm.Core.Downloader;
using Kelm.UseCase.Scenario;
using Vintrel.ADV;
using static Tests.Master.MasterRows;

namespace Tests;

/// <summary>What is asked before the stories of a stage.</summary>
public sealed class ReadyTests : IDisposable, IADVAssetLoader
{
    const string Voices = "Sound/BGM/defeat"; // any package will do that isn't fetched at the login

    readonly HomeStage _game = new();
    readonly IScenarioReadyUseCase _ready = ScenarioReadyUseCaseFactory.Create();

    public ReadyTests()
    {
        _game.Allow("AbilityBoardCardGroupMaster"); // these rules know nothing of the player's cards
        Load(Row<ScenarioMaster>(new { ScenarioId = 1, FileName = "silent" }), Row<ScenarioMaster>(new { ScenarioId = 2, FileName = "voiced" }),
            Row<ScenarioMaster>(new { ScenarioId = 3, FileName = "lost" }));
        ADVAssetLoader.SetLoader(this);
    }

    public void Dispose() => _game.Dispose();

    public Task<T?> LoadAsync<T>(string path) where T : class =>
        path.Contains("lost") ? throw new InvalidDataException()
        : Task.FromResult((path.Contains("silent") ? "{ Main\n}" : $"{{ Main\n［@If：］\n［音声ファイル読込：{Voices}］\n［@End：］\n}}") as T);

    /// <summary>
    /// An id of 0 stands for no story on that side; with 0 on both sides the answer is true without
    /// a question.
    /// </summary>
    Task<bool> Ask(uint before, uint after, bool isAlbum = false) =>
        _ready.ReadyAsync(Row<MainQuestStageMaster>(new { Id = 1, BeforeScenarioId = before, AfterScenarioId = after }), isAlbum);

    static bool Answer(Task<bool> asking, string button)
    {
        // The tap comes first, because the task cannot end while its popup is waiting.
        PopupStage.Tap(button);
        return asking.RunToEnd().Result;
    }

    [Fact]
    public void Voices_are_fetched_only_if_the_player_wants_them()
    {
        var asking = Ask(1, 2);
        HomeStage.Until(static () => PopupStage.Texts.Contains("データダウンロード"));
        Assert.Contains(PopupStage.Texts, static text => text.StartsWith("ボイスデータをダウンロードします。\n（") && text.Contains("B）\nボイスを再生しますか？"));
        Assert.False(Answer(asking, "キャンセル"));
        Assert.False(_ready.IsDownloadSkipped(Voices));

        // The answers build on one another on the same _ready: without voices the download is
        // marked as skipped, with voices the mark goes away and the files are fetched, so the last
        // question below is only the confirmation.
        Assert.True(Answer(Ask(1, 2), "ボイスなし"));
        Assert.True(_ready.IsDownloadSkipped(Voices));
        Assert.False(_ready.IsDownloadSkipped(""));

        Assert.True(Answer(Ask(1, 2), "ボイスあり"));
        Assert.False(_ready.IsDownloadSkipped(Voices));
        Assert.Empty(AssetBundleDownloader.Instance!.RevisionManager.NeedsUpdateBatchFiles);

        asking = Ask(0, 2); // they are here now
        HomeStage.Until(static () => PopupStage.Texts.Contains("ストーリー再生確認"));
        Assert.True(Answer(asking, "OK"));
    }

    [Fact]
    public void A_stage_without_voices_asks_once_and_the_album_not_at_all()
    {
        var asking = Ask(1, 0);
        HomeStage.Until(static () => PopupStage.Texts.Contains("ストーリー再生確認"));
        Assert.Contains("このクエストはバトルがありません。\nストーリーを再生しますか？", PopupStage.Texts);
        Assert.False(Answer(asking, "キャンセル"));
        Assert.True(Ask(1, 0, isAlbum: true).RunToEnd().Result);
        Assert.True(Ask(0, 0).RunToEnd().Result);
        // Loading "lost" throws, yet the check must still answer true instead of passing the
        // failure on.
        Assert.True(Ask(3, 0, isAlbum: true).RunToEnd().Result); // it is told of when it is played
    }
}
