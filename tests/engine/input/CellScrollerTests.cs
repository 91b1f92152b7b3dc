/*
 * Checks a CellScroller together with the list of cells it moves. The scroller tells its position,
 * counted in items; the constructor passes that on to Strip, which places the cells, and also
 * rounds it to the nearest item and hands it to Select, which sends the scroller there. Position
 * and selection thus drive each other, and the tests check that this circle comes to rest. Drag
 * plays a finger with touches, and Frames lets time pass at 60 steps a second.
 */
namespace Tests;

/// <summary>A carousel as screens build it: whatever comes to the middle is selected, and the scroller is sent to it.</summary>
public class CellScrollerTests
{
    const float Frame = 1 / 60f;
    readonly Stage _stage = new(750, 750);
    readonly CellScroller _scroller;
    readonly Strip _strip;
    int _selected;

    /// <summary>One item for 100 pixels.</summary>
    public CellScrollerTests()
    {
        var field = Stage.Field(_stage.Root, "white", 0, 0, 750, 100);
        var cell = new SceneObject("cell", field.Transform, ui: true) { IsOn = false };
        cell.AddComponent<Tile>();
        _strip = (Strip)field.Object.AddComponent(new Strip { Template = cell, Interval = 0.25f });
        _scroller = (CellScroller)field.Object.AddComponent(new CellScroller { ItemLength = 100, Movement = ScrollMovement.Clamped, TotalCount = 5 });
        _scroller.Moved.Subscribe(_strip.Move);
        // Rounding picks the item nearest the middle, and DistinctUntilChanged lets only a change
        // through. Skip leaves out the first value, which is where the scroller starts and not a
        // choice. The double remainder keeps places before the start in range: −1 becomes 4.
        _scroller.Moved.Select(p => (int)MathF.Round(p)).DistinctUntilChanged().Skip(1).Subscribe(i => Select((i % 5 + 5) % 5));
        _strip.Show(["a", "b", "c", "d", "e"]);
        // Comes last, so that the subscriptions and the items are there when the first position is
        // told.
        _scroller.ScrollTo(0, 0);
    }

    void Select(int index)
    {
        // Ends the circle: when the scroller arrives at the item it was sent to, the same index
        // comes back and starts no new scroll.
        if (_selected == index) return;
        _selected = index;
        _scroller.ScrollTo(index, 0.4f);
    }

    sealed class Tile : Cell<string, object>
    {
        public string Text = "";
        public float Place;
        public override void UpdateContent(string item) => Text = item;
        public override void UpdatePosition(float position) => Place = MathF.Round(position, 3);
    }

    sealed class Strip : CellList<string, object>
    {
        public SceneObject Template = null!;
        protected override SceneObject CellTemplate => Template;
        public void Show(string[] items) => UpdateContents(items);
        public void Move(float position) => UpdatePosition(position);

        /// <summary>
        /// The cells that are switched on, from first to last place, each as its text and place;
        /// 0.5 is the middle. The template is off and so is left out.
        /// </summary>
        public string Seen => string.Join(" ", Transform.Children.Select(c => c.Object).Where(o => o.IsOn)
            .Select(o => o.GetComponent<Tile>()!).OrderBy(t => t.Place).Select(t => $"{t.Text}{t.Place}"));
    }

    static void Frames(int count)
    {
        for (var i = 0; i < count; i++) GameLoop.Step(Frame);
    }

    /// <summary>
    /// A negative way goes left and raises the position. With a rest the finger lies still before
    /// it lifts; without one it lets go at full speed, which makes a flick.
    /// </summary>
    static void Drag(float way, int frames, int rest = 0)
    {
        var at = new Vector2(375, 50);
        Touches.Press(at);
        for (var i = 0; i < frames; i++)
        {
            Touches.Move(at += new Vector2(way / frames, 0));
            Frames(1);
        }
        Frames(rest);
        Touches.Release(at);
    }

    [Fact]
    public void Cells_stand_where_the_position_says_and_are_used_again()
    {
        Assert.Equal("a0.5 b0.75 c1", _strip.Seen);
        _scroller.ScrollTo(3.5f, 0);
        // A cell's place is 0.5 + (index − position) × 0.25, so c, the third, is at 0.5 − 1.5 ×
        // 0.25 = 0.125. After e nothing follows, as the strip doesn't loop yet.
        Assert.Equal("c0.125 d0.375 e0.625", _strip.Seen);
        _strip.Loop = true;
        _scroller.Movement = ScrollMovement.Free;
        _scroller.ScrollTo(5, 0);
        // Position 5 is a again, and the cells before it come from the end of the list.
        Assert.Equal("d0 e0.25 a0.5 b0.75 c1", _strip.Seen);
        Assert.Equal(6, _strip.Transform.Children.Count); // the template and what fits
    }

    [Fact]
    public void What_passes_the_middle_is_selected_while_the_finger_goes_on()
    {
        Drag(-160, 16, rest: 30);
        // The way that counts is 150 pixels or 1.5 items, and 1.5 rounds to the even 2. The rest
        // of 30 frames is longer than the 0.4 seconds of a scroll, yet the position doesn't move
        // while the finger is down.
        Assert.Equal((2, 1.5f), (_selected, MathF.Round(_scroller.Position, 3))); // 10 went into telling that it is a drag
        Frames(60);
        Assert.Equal((2, 2), (_selected, _scroller.Position));
    }

    [Fact]
    public void A_flick_goes_on_and_a_far_wish_is_not_stopped_by_what_it_passes()
    {
        Drag(-60, 3);
        Frames(60);
        // The finger itself covers at most 0.6 of an item, so getting beyond 1 is the work of the
        // flick. Both values being equal means it came to rest on a whole item.
        Assert.True(_selected > 1 && _selected == _scroller.Position, $"{_selected} at {_scroller.Position}");
        Select(0);
        Frames(60);
        Assert.Equal((0, 0), (_selected, _scroller.Position));
        // On the way from 0 it passes 1, 2 and 3, and must not stay at one of them.
        Select(4);
        Frames(60);
        Assert.Equal((4, 4), (_selected, _scroller.Position));
    }

    [Fact]
    public void Without_ends_it_goes_the_short_way_and_tells_where_it_will_rest()
    {
        List<int> rests = [];
        _scroller.Selected.Subscribe(rests.Add);
        _scroller.Movement = ScrollMovement.Free;
        Select(4);
        Frames(1);
        Assert.InRange(_scroller.Position, -1, 0);
        Frames(60);
        // From 0 to 4 it is one step back over the start, so the position ends at −1. Selected
        // tells the item itself, 4, and only once.
        Assert.Equal(-1, _scroller.Position);
        Assert.Equal([4], rests);
    }

    /// <summary>
    /// The finger goes 300 pixels to the left, less than half of an item of 750; the flick must
    /// still go on to the next one and stop exactly there. With items of 100 it must not fall back
    /// behind 3.
    /// </summary>
    [Theory]
    [InlineData(750, 1, 1)] // one item fills the view
    [InlineData(100, 3, 50)]
    public void Without_ends_a_flick_goes_on_as_the_finger_went(float itemLength, float atLeast, float atMost)
    {
        (_scroller.Movement, _scroller.TotalCount, _scroller.ItemLength) = (ScrollMovement.Free, 3, itemLength);
        Drag(-300, 6);
        Frames(60);
        Assert.InRange(_scroller.Position, atLeast, atMost);
    }

    [Fact]
    public void Sent_back_from_outside_it_returns()
    {
        // The drag counts for 70 pixels or 0.7 items, which rounds to 1 and selects it.
        Drag(-80, 8, rest: 10);
        // Set before the scroll starts, so that passing back to 0 finds it selected already and
        // Select doesn't interfere.
        _selected = 0; // the player was asked and declined
        _scroller.ScrollTo(0, 0.4f);
        Frames(60);
        Assert.Equal(0, _scroller.Position);
    }
}
