/*
 * Runs the batch download screen against the served content from the first check to the closing
 * tap. A downloader is created for a single title image, the screen is opened with it, and frames
 * run until the text for completion can be read.
 */
using Kelm.Core.Downloader;
using Kelm.Scene.BatchDownload;
using Walking;

namespace Tests;

public sealed class BatchDownloadTests
{
    /// <summary>Our own content comes in small pieces, without this screen. A server with more to bring shows it.</summary>
    [Fact]
    public void Kings_introduce_themselves_while_much_is_fetched()
    {
        using var home = new HomeStage();
        var region = AssetBundleDownloader.Instance!;
        // BasePath is a file URL, so its scheme is cut off to get a path that File can read.
        var revision = uint.Parse(File.ReadAllText(region.BasePath["file://".Length..] + "/current"));
        var creation = BatchDownloader.CreateAsync(
            [new() { Downloader = region, Revision = revision, IsForceCheck = true, FilterFactory = new AssetBundleFilterFactory("TitleImage/red") }]);
        creation.RunToEnd().Wait();
        // With nothing to fetch, the screen would have no progress to show and the checks below
        // would prove little.
        Assert.True(creation.Result!.TotalSize > 0);

        var shown = BatchDownloadPresenter.ShowModuleAsync(creation.Result, new());
        HomeStage.Until(static () => Sight.Reads("ダウンロードが完了しました。"));
        Assert.True(Sight.IsShown("BatchDownload"));
        Assert.True(Sight.Reads("100.00%"));
        Assert.Contains(KingMaster.Table.All, static king => Sight.Reads(king.CharacterName));
        HomeStage.Run(1);
        PopupStage.Tap("閉じる");
        shown.RunToEnd().Wait();
    }
}
