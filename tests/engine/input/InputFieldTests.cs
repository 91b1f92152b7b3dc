/*
 * Drives a text field with simulated taps, keys and input-method compositions and checks its text,
 * label, focus and caret. The constructor builds a new stage and field for each test, since xUnit
 * makes a new instance per test, and _told gathers what Changed tells. Input is only handed over
 * by Touches and Keys; the field acts on it in the next GameLoop.Step, so a step has to come
 * between input and check.
 */
namespace Tests;

public class InputFieldTests
{
    readonly Stage _stage = new(750, 750);
    readonly InputField _field;
    readonly List<string> _told = [];

    /// <summary>A field 200 wide; its letters are 20 wide.</summary>
    public InputFieldTests()
    {
        var frame = Stage.Field(_stage.Root, "white", 0, 0, 200, 50).Object;
        var label = new SceneObject("label", frame.Transform, ui: true);
        label.Rect.Fill();
        _field = (InputField)frame.AddComponent(new InputField
        {
            Label = (RichLabel)label.AddComponent(new RichLabel { Size = 20 }),
            Placeholder = new SceneObject("hint", frame.Transform, ui: true),
        });
        _field.Changed.Subscribe(_told.Add);
    }

    /// <summary>
    /// The step of 0.1 seconds means that two calls in a row at one place follow each other fast
    /// enough for a double click.
    /// </summary>
    static void Tap(float x, float y)
    {
        Touches.Press(new(x, y));
        Touches.Release(new(x, y));
        GameLoop.Step(0.1f);
    }

    [Fact]
    public void What_is_typed_arrives_once_it_is_finished()
    {
        // Nothing has the focus yet, so this must not turn up in the field after the tap.
        Keys.Type("lost");
        GameLoop.Step(0.1f);
        Tap(50, 25);
        Keys.Compose("はな");
        GameLoop.Step(0.1f);
        // A word still being composed stands in the label only: Text is empty, yet the placeholder
        // has already gone.
        Assert.Equal(("", "はな", false), (_field.Text, _field.Label!.Text, _field.Placeholder!.IsOn));
        Keys.Press(Key.Backspace); // belongs to the input method
        Keys.Compose("");
        Keys.Type("花<b>");
        Keys.Press(Key.Left);
        Keys.Press(Key.Escape);
        GameLoop.Step(0.1f);
        // Composing, typing and leaving add up to a single told change. The tag is shown letter by
        // letter, and the field uses up Escape, so WentDown denies it to everyone else.
        Assert.Equal(["花<b>"], _told);
        Assert.Equal("花<b>", _field.Label.ShownText);
        Assert.False(_field.IsFocused || Keys.WentDown(Key.Escape));
    }

    [Fact]
    public void A_double_click_takes_the_whole_word()
    {
        _field.Text = "あお そら";
        // Letters are 20 wide from the left edge, so 90 falls on the last one and the second tap
        // takes そら.
        Tap(90, 25);
        Tap(90, 25);
        Keys.Type("うみ");
        GameLoop.Step(0.1f);
        Assert.Equal("あお うみ", _field.Text);
    }

    [Fact]
    public void The_first_letter_takes_the_place_of_a_proposal_and_a_second_tap_goes_into_it()
    {
        // While Text equals Proposal, the first tap marks it as a whole, so even a letter still
        // being composed replaces it in the label.
        _field.Proposal = _field.Text = "ルイ";
        Tap(190, 25);
        Keys.Compose("み");
        GameLoop.Step(0.1f);
        Assert.Equal("み", _field.Label!.Text);
        Assert.InRange(((ITypedInto)_field).Place.X, -1, 1); // the list of candidates stands below the first letter
        Keys.Type("みお");
        GameLoop.Step(0.1f);
        Assert.Equal("みお", _field.Text);
        Tap(500, 500);
        Tap(190, 25);
        Keys.Type("さ"); // now the text is his own
        GameLoop.Step(0.1f);
        Assert.Equal("みおさ", _field.Text);

        Tap(500, 500);
        _field.Text = "ルイ";
        Tap(190, 25);
        // After one letter of 20 the caret stands at 20, so ー goes between ル and イ.
        Tap(20, 25);
        Keys.Type("ー");
        GameLoop.Step(0.1f);
        Assert.Equal("ルーイ", _field.Text);
    }

    [Fact]
    public void A_listener_may_correct_the_text_and_all_end_on_the_last_one()
    {
        // Setting Text inside a listener tells again: "a<bcd" is cut to "a<b" and then becomes
        // "a＜b". Listeners subscribed before and after this one must both end on that value.
        _field.Changed.Subscribe(t =>
        {
            if (t.Length > 3) _field.Text = t[..3];
            _field.Text = _field.Text.Replace('<', '＜');
        });
        List<string> last = [];
        _field.Changed.Subscribe(last.Add);
        _field.Focus();
        Keys.Type("a<bcd");
        GameLoop.Step(0.1f);
        Assert.Equal(("a＜b", "a＜b", "a＜b"), (_field.Text, _told[^1], last[^1]));
        // This listener makes four letters of three and the first one cuts them back, without end.
        // No assertion follows: the test passes if the step returns.
        _field.Changed.Subscribe(t => _field.Text = t + "!"); // never content
        Keys.Type("x");
        GameLoop.Step(0.1f);
    }

    [Fact]
    public void A_tap_elsewhere_finishes_typing_and_keeps_what_was_composed()
    {
        Tap(50, 25);
        Keys.Compose("ほし"); // in the tap's frame
        Tap(500, 500);
        Assert.Equal(("ほし", false), (_field.Text, _field.IsFocused));
        _field.IsInteractable = false;
        Tap(50, 25);
        Assert.False(_field.IsFocused);
    }

    [Fact]
    public void What_was_composed_before_a_look_at_another_window_or_field_stays_once()
    {
        Tap(50, 25);
        Keys.Compose("ほし");
        // Losing the window keeps the composed word as text, so Backspace now edits the field and
        // removes し.
        WindowInput.Take(new() { window = new() { type = SDL.SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST } });
        Keys.Press(Key.Backspace);
        GameLoop.Step(0.1f);
        Assert.Equal(("ほ", true), (_field.Text, _field.IsFocused));

        Keys.Compose("し");
        GameLoop.Step(0.1f);
        Tap(500, 500);
        _field.Text = "";
        Tap(50, 25);
        // Leaving the field has already kept this composition, so its late arrival is dropped;
        // only the later し counts.
        Keys.Type("し"); // the input method's last word
        Keys.Compose("し");
        Keys.Type("し"); // the player's own
        GameLoop.Step(0.1f);
        Assert.Equal("し", _field.Text);
    }

    [Fact]
    public void A_tap_and_a_drag_choose_letters_and_a_long_text_follows_the_caret()
    {
        _field.Text = "いろはにほへと";
        // 41 is nearest to the gap after two letters, at 40.
        Tap(41, 25);
        Keys.Type("x");
        GameLoop.Step(0.1f);
        Assert.Equal("いろxはにほへと", _field.Text);
        // From 1 to 39 the drag spans the gaps 0 and 2 and so marks いろ.
        Touches.Press(new(1, 25));
        Touches.Move(new(39, 25));
        Touches.Release(new(39, 25));
        GameLoop.Step(0.1f);
        Keys.Type("");
        GameLoop.Step(0.1f);
        Assert.Equal("xはにほへと", _field.Text);

        var label = _field.Label!.Rect;
        Keys.Press(Key.End);
        // Eleven letters need 220 of the 200 there are, so the label moves left by about 20 to
        // keep the caret in sight.
        Keys.Type("ちりぬるを");
        GameLoop.Step(0.1f);
        Assert.InRange(label.AnchoredPosition.X, -40, -10);
        Keys.Press(Key.Home);
        GameLoop.Step(0.1f);
        Assert.Equal(0, label.AnchoredPosition.X, 1);
        _field.LineType = LineType.MultiLine;
        Keys.Press(Key.Down);
        Keys.Press(Key.Enter);
        GameLoop.Step(0.1f);
        Assert.Contains("\n", _field.Text);
    }
}
