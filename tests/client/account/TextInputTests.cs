/*
 * Covers two kinds of input: text typed into fields, and the turning wheel for picking a number.
 * The text tests call InputTextChecker alone, which corrects, narrows or judges a string. The
 * wheel tests show a TimeScroller on a stage and drive it with scroll and drag events. The game
 * loop must then be stepped for a while before the wheel's place is read, as it moves over several
 * frames.
 */
using Framework.Utility;
using Kelm.Popup.AgeVerification;

namespace Tests;

public sealed class TextInputTests
{
    [Theory]
    [InlineData("紙の国の長い名前の王さまです", 10, "紙の国の長い名前の王")]
    [InlineData("あ🎭", 2, "あ")] // no half of a character stays
    [InlineData("あ🎭", 3, "あ🎭")]
    [InlineData("<b>金", 10, "＜b＞金")]
    public void A_field_keeps_what_may_stand_there(string typed, int max, string kept) => Assert.Equal(kept, InputTextChecker.Correct(typed, max));

    [Fact]
    public void Codes_are_narrow_however_they_were_typed() =>
        Assert.Equal("MAKUAKE8 0~9!", InputTextChecker.Narrow("　ＭＡＫＵＡＫＥ８ ０～９！ \n"));

    [Theory]
    [InlineData("はじめまして\nよろしく", true)]
    [InlineData("𠮷田", true)]
    [InlineData("葛\U000E0100城", true)] // the kanji's other form
    [InlineData("①", true)]
    [InlineData("ミオ🎭", false)]
    [InlineData(" \n ", false)]
    [InlineData("\u200B\u2060", false)]
    [InlineData("\u3164", false)] // a filler
    public void Lines_pass_and_what_cannot_be_drawn_or_seen_does_not(string text, bool passes) =>
        Assert.Equal(passes, InputTextChecker.CheckInputText(Font.Main, text));
}

public sealed class TimeScrollerTests
{
    readonly Stage _stage = new();

    [Fact]
    public void A_wheel_turns_by_numbers_and_comes_to_rest_on_one()
    {
        var told = new List<int>();
        var wheel = Show(1, 31, 5);
        using var _ = wheel.OnValueChanged.Subscribe(told.Add);
        Step(0.5f);
        // A row is 56 high and the first number lies at 0, so 5 rests at -4 * 56 = -224.
        Assert.Equal((5, -4 * 56f), (wheel.GetSelectedValue(), Place(wheel)));

        wheel.OnScroll(new(0, default) { Wheel = new(0, 1) });
        wheel.OnScroll(new(0, default) { Wheel = new(0, 1) });
        wheel.OnScroll(new(0, default) { Wheel = new(0, -0.5f) }); // a finger on a pad turns by parts of a notch
        Step(0.5f);
        Assert.Equal((7, -6 * 56f), (wheel.GetSelectedValue(), Place(wheel)));
        // Half a notch back is too little to leave 7, so it is not reported. The starting 5 is not
        // told either.
        Assert.Equal([6, 7], told);
    }

    [Fact]
    public void A_shorter_month_moves_the_day_and_tells_nobody()
    {
        var told = new List<int>();
        var wheel = Show(1, 31, 31);
        using var _ = wheel.OnValueChanged.Subscribe(told.Add);
        wheel.UpdateMaxValue(28);
        Step(1);
        // With 28 as the new end, 31 moves to 28, and the three rows too many are gone. The longer
        // month below brings the rows back but not the old day.
        Assert.Equal((28, -27 * 56f, 28), (wheel.GetSelectedValue(), Place(wheel), Rows(wheel)));
        wheel.UpdateMaxValue(31);
        Step(1);
        Assert.Equal((28, 31), (wheel.GetSelectedValue(), Rows(wheel)));
        Assert.Empty(told);
    }

    [Fact]
    public void A_flung_wheel_glides_to_the_nearest_number()
    {
        var wheel = Show(1, 100, 50);
        Step(0.5f);
        var view = wheel.Object.GetComponent<ScrollView>()!;
        view.Velocity = new(0, -1500);
        wheel.OnEndDrag(new(0, default));
        Step(4);
        // The length of the glide is left open within a range. The next check is the strict one:
        // wherever the wheel stops, it must lie exactly on a row.
        Assert.InRange(wheel.GetSelectedValue(), 55, 80);
        Assert.Equal(-56f * (wheel.GetSelectedValue() - 1), Place(wheel), 0.01f);
    }

    TimeScroller Show(int min, int max, int start)
    {
        var wheel = _stage.Show<TimeScroller>("""<Use Template="account/TimeScroller"/>""");
        wheel.Initialize(min, max, start);
        return wheel;
    }

    static void Step(float seconds)
    {
        // Thirty frames to the second: 0.5 gives 15 steps, 4 gives 120.
        for (var i = 0; i < seconds * 30; i++) GameLoop.Step(1 / 30f);
    }

    static float Place(TimeScroller wheel) => wheel.Object.GetComponent<ScrollView>()!.Content!.AnchoredPosition.Y;
    static int Rows(TimeScroller wheel) => wheel.Object.GetComponentsBelow<TimeScrollerElement>().Count();
}
