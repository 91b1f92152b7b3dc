/*
 * Checks how a failed download is retried: silently with a growing pause at first, and by a popup
 * when the connection stays lost. Frames are stepped by hand, so the waiting is measured in game
 * time.
 */
using Kelm.Core.Reboot;
using Kelm.Scene.Boot;

namespace Tests;

public class DownloadRetryTests
{
    /// <summary>
    /// The pause is 100 ms for each earlier try, capped at 3000: 12 tries give 1200, and 40 give
    /// 3000 instead of 4000.
    /// </summary>
    [Theory]
    [InlineData(HttpFailure.Connection, 0, 0)]
    [InlineData(HttpFailure.Connection, 9, 900)]
    [InlineData(HttpFailure.Protocol, 12, 1200)]
    [InlineData(HttpFailure.Protocol, 40, 3000)]
    public void A_download_tries_again_by_itself_more_and_more_slowly(HttpFailure failure, int count, int milliseconds)
    {
        _ = new PopupStage();
        var retry = ProjectInitializer.ConfirmDownloadRetryAsync(new() { Failure = failure }, count);
        var waited = 0;
        for (; !retry.IsCompleted; waited += 100) GameLoop.Step(0.1f);
        Assert.True(retry.Result);
        // Even a pause of zero takes one step to complete, hence the lower bound of 100.
        Assert.Equal(Math.Max(100, milliseconds), waited);
        Assert.Empty(PopupStage.Frames);
    }

    [Fact]
    public void When_the_connection_stays_lost_one_question_is_asked_for_all_downloads()
    {
        _ = new PopupStage();
        var first = Enumerable.Range(0, 8).Select(_ => ProjectInitializer.ConfirmDownloadRetryAsync(new() { Failure = HttpFailure.Connection }, 10)).ToArray();
        // A tap beside the popup must not answer it, or there would be no button left for the next
        // line.
        PopupStage.TapOutside();
        PopupStage.Tap("リトライ");
        PopupStage.Settle();
        Assert.All(first, static retry => Assert.True(retry.Result));

        var second = Enumerable.Range(0, 8).Select(_ => ProjectInitializer.ConfirmDownloadRetryAsync(new() { Failure = HttpFailure.Connection }, 11)).ToArray();
        PopupStage.Tap("タイトルへ");
        PopupStage.Settle();
        // Going to the title ends each waiting download with the reboot exception, which the task
        // wraps in an aggregate.
        Assert.All(second, static retry => Assert.IsType<RebootApplicationException>(retry.Exception!.InnerException));
    }
}
