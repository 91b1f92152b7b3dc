/*
 * Checks what a button makes of a finger: clicks, long holds, tasks that wait for a click, looks
 * that follow its state, and tooltips. Buttons come from the shared template on a stage. Hear
 * notes signals in the order they arrive, and Hold presses, lets frames pass and releases, so the
 * length of the press decides the outcome.
 */
using Kelm.UIParts.Button;
using Kelm.UIParts.ToolTip;

namespace Tests;

public class ButtonViewTests
{
    readonly Stage _stage = new();
    readonly List<string> _heard = [];

    /// <summary>
    /// 0.4 s is too short for a hold and counts as a click. One second gives a start, three repeats
    /// and an end, and the release must not add a click.
    /// </summary>
    [Theory]
    [InlineData(0.4f, "click")]
    [InlineData(1, "start repeat repeat repeat end")]
    public void A_hold_repeats_and_is_no_click(float seconds, string heard)
    {
        var button = _stage.Show<ButtonView>("<Use Template='UI/PrimaryButton'/>");
        Hear("click", button.OnClick());
        Hear("start", button.OnLongHoldStart);
        Hear("repeat", button.OnLongHoldRepeat);
        Hear("end", button.OnLongHoldCompleted);
        Hold(button, seconds);
        Assert.Equal(heard, string.Join(' ', _heard));
    }

    /// <summary>
    /// Only the click is listened to here. A press of one second, a hold in the test above, must
    /// then still count, or slow fingers would get no answer.
    /// </summary>
    [Fact]
    public void Without_an_ear_for_holds_a_long_press_is_a_click()
    {
        var button = _stage.Show<ButtonView>("<Use Template='UI/PrimaryButton'/>");
        Hear("click", button.OnClick());
        Hold(button, 1);
        Assert.Equal(["click"], _heard);
    }

    [Fact]
    public void Waiting_for_a_click_ends_with_the_click_or_with_the_button()
    {
        var button = _stage.Show<ButtonView>("<Use Template='UI/PrimaryButton'/>");
        var click = button.OnClickAsync();
        Stage.Tap(button);
        Assert.True(click.IsCompletedSuccessfully);

        // The button goes while the task is open. The task must end as cancelled, since otherwise
        // its caller would wait for ever.
        var never = button.OnClickAsync();
        button.Object.Destroy();
        GameLoop.Step(0);
        Assert.True(never.IsCanceled);
    }

    [Fact]
    public void The_look_follows_the_state_and_disabled_counts_most()
    {
        // The lock has a value only for the disabled state, so it has to stay off in the normal
        // and the selected one.
        var button = _stage.Show<ButtonView>("""
            <Use Template="UI/PrimaryButton">
              <Object Name="Lock"/>
              <ButtonViewSettings><_settings>
                <TextColor _target="Label" _normal="#111111" _selected="#222222" _disable="#333333"/>
                <GameObjectActive _target="Lock" _disable="true"/>
              </_settings></ButtonViewSettings>
            </Use>
            """);
        button.SetSelected(true);
        Assert.Equal((Color.Parse("#222222"), false), Look());
        // The button is still selected here, yet it takes the disabled look.
        button.Interactable = false;
        Assert.Equal((Color.Parse("#333333"), true), Look());
        // The selection is taken away while the button is disabled, and must be remembered until
        // it is enabled again.
        button.SetSelected(false);
        button.Interactable = true;
        Assert.Equal((Color.Parse("#111111"), false), Look());

        (Color, bool) Look() => (button.Object.GetComponentBelow<RichLabel>()!.Color, button.Transform.Find("Lock")!.Object.IsOn);
    }

    /// <summary>
    /// Positions count from the middle of a screen 1334 wide, so 667 is its right edge and the
    /// tooltip ends 40 before it. The side is 1 above the button and -1 below it.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, 1)] // above the finger
    [InlineData(600, 300, 667 - 40, -1)] // no room at the side and above
    public void A_tooltip_stays_on_the_screen_and_reads_its_text_anew(float x, float y, float edge, int side)
    {
        var button = _stage.Show<ButtonView>($"<Use Template='UI/PrimaryButton' Position='{x} {y}'/>");
        var text = "一";
        // A function is handed over, not a text, so the second showing has to fetch the changed
        // value.
        button.SetToolTip(() => text);
        Hold(button, 0.8f);
        text = "二";
        // The finger stays down from here on, because the tooltip is looked at while the button is
        // held.
        Stage.Press(button);
        for (var i = 0; i < 80; i++) GameLoop.Step(0.01f);
        var toolTip = button.GetComponentInParents<Canvas>()!.GetComponentsBelow<ToolTipView>().Single();
        Assert.Equal("二", toolTip.GetComponentsBelow<RichLabel>().Single().Text);
        var (place, size) = (toolTip.Rect.AnchoredPosition, toolTip.Rect.Size);
        // In the middle the tooltip's centre is compared; at the side it is the right edge, which
        // is the centre plus half the width.
        Assert.Equal(edge, x == 0 ? place.X : place.X + size.X / 2, 1);
        Assert.Equal(y + side * (100 + size.Y / 2), place.Y, 1);
        Assert.Equal(1, toolTip.GetComponent<CanvasGroup>()!.Alpha);

        button.Object.Destroy();
        // The variable still holds the reference. The comparison is true because a destroyed
        // component counts as equal to null.
        Assert.True(toolTip == null);
    }

    /// <summary>
    /// Steps of 0.01 s, with half a step taken off against rounding. The last step after the
    /// release lets the button act on it.
    /// </summary>
    static void Hold(ButtonView button, float seconds)
    {
        Stage.Press(button);
        for (var i = 0; i < seconds * 100 - 0.5f; i++) GameLoop.Step(0.01f);
        Stage.Release(button);
        GameLoop.Step(0.01f);
    }

    void Hear<T>(string name, Observable<T> signal) => signal.Subscribe(_ => _heard.Add(name));
}
