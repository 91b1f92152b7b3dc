/*
 * Drives popups as a player would, through taps and frames, and checks their answers and what they
 * leave behind. A test starts a popup, which returns a task, lets PopupStage settle and tap, and
 * then runs the loop until the task ends. The frames, the input block, the stack counter and the
 * time scale are static and shared, so a popup left open can disturb what follows; that is why
 * tests close theirs even after the last check.
 */
using Kelm.Core.UI.Popup;
using Kelm.UIParts.Popup;
using Kelm.UIParts.Popup.LayoutElement;
using Vintrel.Input;

namespace Tests;

public class PopupTests
{
    /// <summary>
    /// xUnit builds the class anew for each test case, so this releases the input block and gives
    /// popups a fresh parent every time.
    /// </summary>
    readonly PopupStage _stage = new();

    [Theory]
    [InlineData("OK", true)]
    [InlineData("キャンセル", false)]
    [InlineData(null, false)]
    public void A_question_is_answered_by_a_button_or_a_tap_beside_it(string? tapped, bool answer)
    {
        var question = CommonPopup.ShowConfirmAsync("幕を上げますか？");
        // Input is blocked from the call itself, before any frame has run, so that no tap can slip
        // through while the popup opens.
        Assert.True(InputBlockController.IsBlocking);
        if (tapped != null) PopupStage.Tap(tapped);
        else PopupStage.TapOutside();
        Assert.Equal(answer, PopupStage.Finish(question));
        Assert.Empty(PopupStage.Frames);
        Assert.False(InputBlockController.IsBlocking);
    }

    [Fact]
    public void What_must_be_read_stays_until_its_button_is_tapped()
    {
        var notice = CommonPopup.ShowNoticeAsync("舞台を直しています。", closeOnTouchOut: false);
        PopupStage.TapOutside();
        // The tap alone runs just two frames; settling gives a wrongly begun closing 40 more to
        // show itself.
        PopupStage.Settle();
        Assert.False(notice.IsCompleted);
        PopupStage.Tap("閉じる");
        GameLoop.Run(notice, atMost: 100);
    }

    [Fact]
    public void Whoever_lacks_the_program_for_a_film_is_told_once()
    {
        MissingFilmProgram.Initialize();
        VideoPlayer.LacksProgram.OnNext(default);
        PopupStage.Settle();
        Assert.Contains(PopupStage.Texts, static text => text.Contains("ffmpeg"));
        PopupStage.Tap("閉じる");
        // The same signal again must bring up nothing, though the first popup is already closed.
        VideoPlayer.LacksProgram.OnNext(default);
        PopupStage.Settle();
        Assert.Empty(PopupStage.Frames);
    }

    [Fact]
    public void The_first_way_to_close_wins_and_only_its_action_follows()
    {
        var heard = new List<string>();
        var popup = VerticalLayoutPopupContent.ShowAsync(content =>
        {
            // Three ways to close: one that never ends and two that have ended already. Of those
            // two the one added first wins, so the answer is 6, and neither "never" nor "late" is
            // heard. The winner's action runs while the frame is still on the stage.
            content.PopupFrame.AddCloseTask(new TaskCompletionSource().Task, 5, () => heard.Add("never"));
            content.PopupFrame.AddCloseTask(Task.CompletedTask, 6, () => heard.Add($"closed, {(PopupStage.Frames.Count == 1 ? "still there" : "gone")}"));
            content.PopupFrame.AddCloseTask(Task.FromResult(7), () => heard.Add("late"));
            return Task.CompletedTask;
        });
        Assert.Equal(6, PopupStage.Finish(popup));
        Assert.Equal(["closed, still there"], heard);
    }

    [Fact]
    public void A_popup_over_another_lies_higher_and_gives_the_lower_one_back()
    {
        var lower = CommonPopup.ShowConfirmAsync("下");
        PopupStage.Settle();
        var upper = CommonPopup.ShowConfirmAsync("上");
        PopupStage.Settle();
        // The first popup gets order 90 and the next one 91. Both show an "OK", and Tap takes the
        // last match, so the upper one is answered first.
        Assert.Equal([90, 91], PopupStage.Frames.Select(x => x.GetComponent<Canvas>()!.Order));
        PopupStage.Tap("OK");
        Assert.True(PopupStage.Finish(upper));
        Assert.False(lower.IsCompleted);
        PopupStage.Tap("OK");
        Assert.True(PopupStage.Finish(lower));
        Assert.Equal(0, PopupStackCounter.Current);
    }

    [Fact]
    public void What_cannot_wait_lies_above_everything()
    {
        var popup = VerticalLayoutPopupContent.ShowAsync(static content =>
        {
            content.ForceForeground();
            return Task.CompletedTask;
        });
        PopupStage.Settle();
        // Hiding and showing again at once must not put the popup back to an ordinary order such
        // as 90.
        PopupUtility.TemporarilyHideAllPopups().Dispose();
        PopupStage.Settle();
        Assert.Equal(20000, PopupStage.Frames[0].GetComponent<Canvas>()!.Order);
        PopupStage.TapOutside();
        PopupStage.Finish(popup);
    }

    [Fact]
    public void A_popup_that_fails_leaves_nothing_over_the_screen()
    {
        var popup = VerticalLayoutPopupContent.ShowAsync(static _ => throw new InvalidOperationException("broken"));
        // Assert.Throws wants exactly this type, so the error must arrive as thrown and not
        // wrapped in an AggregateException.
        Assert.Throws<InvalidOperationException>(() => PopupStage.Finish(popup));
        // A frame may remain among the children as long as it is switched off; an empty list
        // passes too.
        Assert.All(PopupStage.Frames, x => Assert.False(x.Object.IsActive));
        Assert.Equal(0, PopupStackCounter.Current);
        Assert.False(InputBlockController.IsBlocking);
    }

    [Fact]
    public void Whoever_builds_a_popup_in_steps_hears_that_it_cannot_open()
    {
        var content = Folders.Content;
        // The folder is static, so the finally block must put it back or later tests would find no
        // templates.
        Folders.Content = Path.Combine(content, "nothing");
        try
        {
            var failure = Assert.ThrowsAny<Exception>(() => PopupStage.Finish(VerticalLayoutPopupContent.Builder.CreateAsync()));
            Assert.Contains("DefaultPopupFrame", failure.Message);
        }
        finally { Folders.Content = content; }
    }

    [Fact]
    public void A_popup_can_be_built_in_steps()
    {
        var builder = PopupStage.Finish(VerticalLayoutPopupContent.Builder.CreateAsync());
        GameLoop.Run(builder.Content.AddButtonAsync(PopupButtonData.Next, 3));
        // A second passes and input is still blocked: a popup being built holds the block until it
        // is shown. Tap settles first and checks that the block is gone by then.
        for (var i = 0; i < 60; i++) GameLoop.Step(1 / 60f);
        Assert.True(InputBlockController.IsBlocking);
        var closed = builder.ShowPopupAsync();
        PopupStage.Tap("次へ");
        Assert.Equal(3, PopupStage.Finish(closed));
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(9, true)]
    public void A_long_text_scrolls(int paragraphs, bool scrolls)
    {
        // Filled in by the callback while the popup is being built, so it may be read only after
        // Settle.
        ScrollElement scroll = null!;
        var popup = VerticalLayoutPopupContent.ShowAsync(async content =>
        {
            scroll = await content.AddComponentAsync<ScrollElement>();
            for (var i = 0; i < paragraphs; i++) await scroll.AddTextAsync<TextElementNormal>("舞台の幕が上がらないことがありました。ただいま直しています。ご迷惑をおかけし、申しわけありません。");
        });
        PopupStage.Settle();
        var content = scroll.GetComponent<ScrollView>()!.Content!;
        Assert.Equal(scrolls, content.Size.Y > 480);
        // The view grows with its text up to 480 and stops there: one paragraph stays within that,
        // nine go beyond it and must scroll.
        Assert.Equal(Math.Min(480, content.Size.Y), scroll.Rect.Size.Y);
        PopupStage.TapOutside();
        PopupStage.Finish(popup);
    }

    [Fact]
    public void Popups_move_while_the_game_stands_still_and_come_back_after_being_hidden()
    {
        Time.Scale = 0;
        var popup = CommonPopup.ShowConfirmAsync("？");
        // Settle checks that input is free again, which fails if the opening waits for game time,
        // as that stands still at scale 0.
        PopupStage.Settle();
        // Frames are hidden only until the using ends; the tap after it needs the popup back and
        // able to answer.
        using (PopupUtility.TemporarilyHideAllPopups()) Assert.False(PopupStage.Frames[0].Object.IsActive);
        PopupStage.Tap("OK");
        Assert.True(PopupStage.Finish(popup));
    }
}
