/*
 * Checks how a scroll view moves its content under fingers, wheel, bar and code, and how it
 * behaves at its ends. The view is 300 high and the content 1000, so Place, the content's height
 * above its start, runs from 0 to 700. Drag and Frames advance the loop by sixtieths of a second,
 * since running on and springing back depend on time. An int as third argument of Assert.Equal
 * means decimals, a float means a tolerance.
 */
namespace Tests;

public class ScrollViewTests
{
    const float Frame = 1 / 60f;
    readonly Stage _stage = new(750, 750);
    readonly ScrollView _list;
    int _clicks;

    /// <summary>A list 300 wide and high, its content 1000 high, full of buttons.</summary>
    public ScrollViewTests()
    {
        _list = Make(_stage.Root, new(300, 1000));
        _list.Content!.Object.AddComponent(new Button(() => _clicks++));
    }

    sealed class Button(Action click) : Component, IPointerClick
    {
        public void OnPointerClick(PointerEvent e) => click();
    }

    static ScrollView Make(SceneObject parent, Vector2 content)
    {
        var view = Stage.Field(parent, "white", 0, 0, 300, 300);
        // Anchors and pivot go to the upper left corner next, so position 0 shows the beginning
        // and Y grows as the content moves up.
        var field = Stage.Field(view.Object, "red", 0, 0, content.X, content.Y).Rect;
        (field.AnchorMin, field.AnchorMax, field.Pivot, field.AnchoredPosition) = (new(0, 1), new(0, 1), new(0, 1), default);
        return (ScrollView)view.Object.AddComponent(new ScrollView { Content = field });
    }

    float Place => _list.Content!.AnchoredPosition.Y;

    static void Frames(int count)
    {
        for (var i = 0; i < count; i++) GameLoop.Step(Frame);
    }

    /// <summary>Drags by this much in each frame.</summary>
    static void Drag(float x, float y, int frames, bool letGo = true)
    {
        // The press gets a frame of its own, then each move gets one, which gives the view a speed
        // to measure. The release takes no step: it is handled in the caller's next frame.
        var at = new Vector2(150, 150);
        Touches.Press(at);
        GameLoop.Step(Frame);
        for (var i = 0; i < frames; i++)
        {
            Touches.Move(at += new Vector2(x, y));
            GameLoop.Step(Frame);
        }
        if (letGo) Touches.Release(at);
    }

    [Theory]
    [InlineData(100, 100, 0)] // seen already
    [InlineData(250, 100, 50)]
    [InlineData(400, 500, 400)] // larger than the view: from its beginning
    [InlineData(900, 100, 700)]
    public void It_reveals_a_part_by_the_shortest_way(float top, float height, float place)
    {
        // The part hangs top pixels below the content's start. At 250 and 100 high it ends at 350,
        // 50 beyond the view, so the list moves by 50 and no further.
        var part = Stage.Field(_list.Content!.Object, "blue", 0, 0, 300, height).Rect;
        (part.AnchorMin, part.AnchorMax, part.Pivot, part.AnchoredPosition) = (new(0, 1), new(0, 1), new(0, 1), new(0, -top));
        _list.Reveal(part);
        // One second, enough for the movement to arrive.
        Frames(60);
        Assert.Equal(place, Place, 0.5f);
    }

    [Fact]
    public void It_follows_the_finger_runs_on_and_stops_under_the_next_press()
    {
        Drag(0, 20, 10);
        Assert.Equal(180, Place, 2); // the first 20 told that it is a drag
        // At 20 pixels a frame, six frames add at most 120 to the 180; the lower bound allows for
        // slowing down.
        Frames(6);
        Assert.InRange(Place, 270, 300);
        var running = Place;

        // This press only stops the running list: it stays exactly where it was and the button
        // below hears no click. The next tap, on a list at rest, does click.
        Touches.Press(new(150, 150));
        Frames(1);
        Touches.Release(new(150, 150));
        Frames(60);
        Assert.Equal((running, 0), (Place, _clicks));
        Touches.Press(new(150, 150));
        Touches.Release(new(150, 150));
        Frames(1);
        Assert.Equal(1, _clicks);
    }

    [Fact]
    public void Its_bar_is_dragged_to_where_the_list_shall_be()
    {
        var bar = Stage.Field(_list.Object, "blue", 290, 0, 10, 300).Rect;
        _list.Thumb = Stage.Field(bar.Object, "white", 0, 0, 10, 90).Rect;
        // Lets the view place its thumb before it is grabbed. With 300 of 1000 in sight it takes
        // 90 of the bar, from 210 to 300, so 280 lies on it.
        Frames(2);
        Touches.Press(new(295, 280));
        Frames(1);
        foreach (var y in new[] { 220, 190 })
        {
            Touches.Move(new(295, y));
            Frames(1);
        }
        Assert.Equal(100, Place, 1); // 30 of 300 lead past 100 of 1000; the first move told that it is a drag
        Touches.Move(new(295, -500));
        Frames(1);
        Assert.Equal(700, Place, 1);
        Touches.Release(new(295, -500));
        // Letting go of the bar gives the list no speed.
        Frames(30);
        Assert.Equal(700, Place, 1);
    }

    [Fact]
    public void A_finger_that_rests_before_it_leaves_leaves_the_list_where_it_is()
    {
        Drag(0, 20, 5, letGo: false);
        // Half a second at rest uses up the measured speed, so the release adds nothing to the 80
        // left of 100 after the first move.
        Frames(30);
        Touches.Release(new(150, 250));
        Frames(30);
        Assert.Equal(80, Place, 1);
    }

    [Fact]
    public void Its_ends_give_way_and_spring_back_or_stand_firm()
    {
        Drag(0, -20, 10, letGo: false);
        // Without resistance the content would stand at -180.
        Assert.InRange(Place, -90, -50);
        Touches.Release(new(150, 0));
        Frames(40);
        Assert.Equal(0, Place, 3);

        _list.Movement = ScrollMovement.Clamped;
        Drag(0, -20, 10);
        Assert.Equal(0, Place);
        // Fast enough to pass the end many times over; a clamped list lands exactly on 700 and
        // drops its speed.
        _list.Velocity = new(0, 9000);
        Frames(60);
        Assert.Equal((700, 0), (Place, _list.Velocity.Y));
        _list.Movement = ScrollMovement.Elastic;
        _list.Velocity = new(0, 3000);
        Frames(5);
        // Unhindered, 3000 a second would lead 250 past the end in five frames.
        Assert.InRange(Place, 750, 830);
        Frames(60);
        Assert.Equal(700, Place, 2);
    }

    [Theory]
    [InlineData(ScrollMovement.Elastic)]
    [InlineData(ScrollMovement.Clamped)]
    public void What_rounding_leaves_lies_still(ScrollMovement movement)
    {
        _list.Movement = movement;
        // So small an overshoot must not wake the spring or the clamp, or the position would
        // change without anyone moving it.
        _list.Content!.AnchoredPosition = new(0, -0.001f);
        Frames(10);
        Assert.Equal(-0.001f, Place);
    }

    [Fact]
    public void Grabbing_it_while_it_springs_back_does_not_make_it_jump()
    {
        Drag(0, -20, 10);
        Frames(3);
        var before = Place;
        // The press halts the spring, and the single move of 12 only passes the drag limit, so the
        // content must still be where it was.
        Drag(0, -12, 1, letGo: false);
        Assert.Equal(before, Place, 2);
    }

    [Fact]
    public void Every_move_is_told_once_also_one_by_code()
    {
        // Gets the first frame over before anyone listens, so that only the move by code is
        // recorded.
        Frames(1);
        List<float> told = [];
        _list.Moved.Subscribe(p => told.Add(p.Y));
        Frames(2);
        _list.Content!.MoveYTo(100, 0);
        Frames(2);
        Assert.Equal([100], told);
    }

    [Fact]
    public void The_wheel_turns_the_page_except_over_a_list_that_has_room()
    {
        var inner = Make(_list.Content!.Object, new(300, 400));
        // Lifts the inner view from the content's lower end to its upper 300, where the pointer at
        // 150, 150 meets it.
        inner.Rect.AnchoredPosition = new(0, 700);
        Touches.Wheel(new(150, 150), new(0, -1));
        Frames(60);
        Assert.Equal((100, 0), (MathF.Round(inner.Content!.AnchoredPosition.Y), Place));
        // The first turn used up the inner list's whole room of 400 - 300, so this one goes to the
        // outer list.
        Touches.Wheel(new(150, 150), new(0, -1));
        Frames(60);
        Assert.Equal((100, 100), (MathF.Round(inner.Content!.AnchoredPosition.Y), MathF.Round(Place)));
    }

    [Fact]
    public void A_row_in_a_column_takes_what_goes_sideways()
    {
        var row = Make(_list.Content!.Object, new(900, 300));
        (row.IsHorizontal, row.IsVertical) = (true, false);
        row.Rect.AnchoredPosition = new(0, 700);
        Drag(0, 20, 5, letGo: false);
        Assert.Equal((0, 80), (row.Content!.AnchoredPosition.X, Place));
        // Ends the first drag, then speed and place are reset, so the second drag starts from rest
        // at 0.
        Touches.Cancel();
        Frames(1);
        _list.Velocity = default;
        _list.Content!.AnchoredPosition = default;
        // The first move decides by its larger part: 20 across against 3 up gives the drag to the
        // row, and the upward drift never reaches the list.
        Drag(-20, 3, 5, letGo: false);
        Assert.Equal((-80, 0), (row.Content!.AnchoredPosition.X, Place));
    }

    [Fact]
    public void Nothing_is_allocated_while_nothing_happens()
    {
        // Leaves the work of the first frames out of the measurement; the static lambda captures
        // nothing that would itself need memory.
        Frames(10);
        Assert.Equal(0, Garbage.Of(static () => Frames(100)));
    }
}
