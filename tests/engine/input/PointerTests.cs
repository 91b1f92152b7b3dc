/*
 * Checks which object hears a touch and in what order, from plain taps to drags, the wheel and
 * several fingers. Ears and Handle are components that write each call they get into _heard, with
 * the name of their object. A test queues touches, then calls Heard, which runs one frame, returns
 * the lines gathered since the last call and empties the list. Each expected string therefore
 * covers just one frame, and its order matters.
 */
namespace Tests;

public class PointerTests
{
    readonly Stage _stage = new(750, 750); // a finger may tremble by 10 pixels
    readonly List<string> _heard = [];

    sealed class Ears(List<string> heard) : Component, IPointerDown, IPointerUp, IPointerClick, IPointerEnter, IPointerExit
    {
        void Say(string what) => heard.Add($"{Object.Name} {what}");
        public void OnPointerDown(PointerEvent e) => Say("down");
        public void OnPointerUp(PointerEvent e) => Say("up");
        public void OnPointerClick(PointerEvent e) => Say("click");
        public void OnPointerEnter(PointerEvent e) => Say("enter");
        public void OnPointerExit(PointerEvent e) => Say("exit");
    }

    sealed class Handle(List<string> heard, bool sideways) : Component, IBeginDrag, IDrag, IEndDrag, IScroll
    {
        /// <summary>
        /// The comparison binds tighter than ==, so this reads sideways == (across &gt; along). A
        /// move of 2, 12 gives false and suits an upright handle; equal distances count as upright
        /// too.
        /// </summary>
        public bool TakesDrag(PointerEvent e) => sideways == MathF.Abs(e.Position.X - e.Start.X) > MathF.Abs(e.Position.Y - e.Start.Y);
        public void OnBeginDrag(PointerEvent e) => heard.Add($"{Object.Name} begin {e.Position.X - e.Start.X}, {e.Position.Y - e.Start.Y}");
        public void OnDrag(PointerEvent e) => heard.Add($"{Object.Name} drag");
        public void OnEndDrag(PointerEvent e) => heard.Add($"{Object.Name} end");
        public void OnScroll(PointerEvent e) => heard.Add($"{Object.Name} wheel {e.Wheel.Y}");
    }

    SceneObject Field(string name, SceneObject? parent = null, float x = 0, float y = 0, float width = 750, float height = 750)
    {
        var made = Stage.Field(parent ?? _stage.Root, "white", x, y, width, height).Object;
        made.Name = name;
        return made;
    }

    /// <summary>
    /// Runs the frame itself, so touches are queued before the call and a second call starts from
    /// an empty list.
    /// </summary>
    string Heard()
    {
        GameLoop.Step(1 / 60f);
        var heard = string.Join(", ", _heard);
        _heard.Clear();
        return heard;
    }

    /// <summary>
    /// Takes no step, so press and release fall into the same frame.
    /// </summary>
    static void Tap(float x, float y)
    {
        Touches.Press(new(x, y));
        Touches.Release(new(x, y));
    }

    [Fact]
    public void A_tap_is_down_up_and_click_on_the_nearest_object_with_a_handler()
    {
        var button = Field("button", width: 100, height: 100);
        button.AddComponent(new Ears(_heard));
        // The tap at 40, 40 meets this label, which has no handler, and so climbs to the button.
        Field("label", button, 20, 20, 50, 50);
        // Sticks out of the button up to 130 but catches nothing, so a tap at 120, 120 counts as
        // outside.
        Field("picture", button, 80, 80, 50, 50).GetComponent<Image>()!.CatchesTouches = false;

        Tap(40, 40);
        Assert.Equal("button enter, button down, button up, button click", Heard());
        Assert.Equal(1, Touches.Count); // also when finger and frame were faster than the game
        Tap(120, 120);
        Assert.Equal("button exit", Heard());
        Touches.Press(new(10, 10));
        // Let go outside the button: it still hears up, after exit, but no click.
        Touches.Release(new(200, 10));
        Assert.Equal("button enter, button down, button exit, button up", Heard());
    }

    [Fact]
    public void Only_the_topmost_graphic_that_catches_touches_is_met()
    {
        Field("below").AddComponent(new Ears(_heard));
        var popup = Stage.Canvas("popup", 90, _stage.Root);
        popup.GetComponent<Canvas>()!.OverridesOrder = true;
        var group = popup.AddComponent<CanvasGroup>();
        // An invisible group still catches touches; only CatchesTouches, further down, lets them
        // through.
        group.Alpha = 0;
        Field("window", popup).AddComponent(new Ears(_heard));
        var block = Field("block", Stage.Canvas("top", 100)).GetComponent<Image>()!;

        // The block on the canvas of order 100 catches the tap, and having no handler it silences
        // everything beneath.
        Tap(5, 5);
        Assert.Equal("", Heard());
        block.CatchesTouches = false;
        Field("shut", popup).GetComponent<Image>()!.Rect.LocalScale = new(1, 0, 1); // scaled to nothing: it isn't there
        Tap(5, 5);
        Assert.Equal("window enter, window down, window up, window click", Heard());
        group.CatchesTouches = false;
        Tap(5, 5);
        Assert.Equal("window exit, below enter, below down, below up, below click", Heard());

        var list = new SceneObject("list", _stage.Root.Transform, ui: true);
        list.Rect.SizeDelta = new(100, 100);
        list.AddComponent<Mask>();
        var row = Field("row", list, -300, -300);
        Assert.Equal("below", Hits.At(new(5, 5))?.Name);
        Assert.Equal("row", Hits.At(new(375, 375))?.Name);
        // Once switched off, the row no longer covers the same point.
        row.IsOn = false;
        Assert.Equal("below", Hits.At(new(375, 375))?.Name);
    }

    [Fact]
    public void A_press_becomes_a_drag_of_whatever_can_be_dragged_that_way()
    {
        var page = Field("page");
        page.AddComponent(new Handle(_heard, sideways: false));
        var row = Field("row", page);
        row.AddComponent(new Handle(_heard, sideways: true));
        Field("button", row, 0, 0, 100, 100).AddComponent(new Ears(_heard));

        Touches.Press(new(50, 50));
        // 5 across and 7 up are about 8.6 pixels, still within the 10 allowed, so no drag begins.
        Touches.Move(new(55, 57));
        Assert.Equal("button enter, button down", Heard());
        // 2 across and 12 up pass the limit. The row is nearer but refuses an upright move, so the
        // page gets the drag, and the button hears up without a click.
        Touches.Move(new(52, 62));
        Assert.Equal("button up, page begin 2, 12, page drag", Heard());
        // Mostly sideways by now, yet the drag stays with the page that began it.
        Touches.Move(new(90, 62));
        Touches.Release(new(90, 62));
        Assert.Equal("page drag, page end", Heard());

        // The last release was at 90, 62, still over the button, so no new enter is heard.
        Touches.Press(new(50, 50));
        Touches.Move(new(70, 50));
        Touches.Release(new(70, 50));
        Assert.Equal("button down, button up, row begin 20, 0, row drag, row end", Heard());
        Touches.Wheel(new(50, 50), new(0, -1));
        Assert.Equal("row wheel -1", Heard());
    }

    [Fact]
    public void A_press_that_is_cancelled_is_no_click()
    {
        Field("button").AddComponent(new Ears(_heard));
        Touches.Press(new(50, 50));
        // A cancelled press still sends up, so that a pressed look can end, then exit, but no
        // click.
        Touches.Cancel();
        Assert.Equal("button enter, button down, button up, button exit", Heard());
        Assert.False(Touches.IsMouseDown);
    }

    [Fact]
    public void A_second_finger_counts_only_where_it_is_allowed()
    {
        Field("button").AddComponent(new Ears(_heard));
        Touches.Press(new(10, 10), 7);
        Touches.Press(new(500, 10), 8);
        Heard();
        // The second finger is ignored altogether, not merely left without events.
        Assert.Equal(1, Touches.Count);
        Touches.Release(new(10, 10), 7);
        Touches.Release(new(500, 10), 8);
        Heard();
        // A finger still counts in the frame in which it leaves, as the first test shows, so one
        // more step is given before the count is read.
        GameLoop.Step(0.1f);
        Assert.Equal(0, Touches.Count);

        Touches.AreSeveralAllowed = true;
        Touches.Press(new(10, 10), 7);
        Touches.Press(new(500, 10), 8);
        Touches.Move(new(510, 40), 8);
        Heard();
        Assert.Equal(2, Touches.Count);
        // The delta runs from the press at 500, 10 to 510, 40, although both came in one frame; a
        // frame without a move sets it to zero.
        Assert.Equal(new Touch(8, new(510, 40), new(10, 30)), Touches.Get(1));
        GameLoop.Step(0.1f);
        Assert.Equal(Vector2.Zero, Touches.Get(1).Delta);
    }
}
