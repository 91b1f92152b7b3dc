/*
 * Checks layout groups, content fitting and size notifications by comparing rectangles after a
 * step of the game loop. Make builds a rectangle, and Place reads it back as left, top, width and
 * height, the way the expected numbers are written. Changes to a layout take effect in
 * GameLoop.Step or through Layout.Now, so a test has to call one of them before it looks. Near
 * allows for rounding.
 */
namespace Tests;

public class LayoutTests
{
    public LayoutTests() => GameLoop.Start();

    /// <summary>Like a text: 1000 square units, as wide as it may be.</summary>
    sealed class Writing : Component, ILayoutContent
    {
        public float PreferredWidth => 100;
        public float PreferredHeight => 1000 / Rect.Size.X;
    }

    static UiRect Make(UiRect? parent, float width = 20, float height = 10)
    {
        var rect = new SceneObject("rect", parent, ui: true).Rect;
        rect.SizeDelta = new(width, height);
        return rect;
    }

    /// <summary>Left, top, width and height, from the upper left corner of the parent.</summary>
    static (float X, float Y, float Width, float Height) Place(UiRect rect)
    {
        var parent = ((UiRect)rect.Parent!).Area;
        var corner = new Vector2(rect.LocalPosition.X, rect.LocalPosition.Y) + rect.Area.Min;
        // Heights grow upwards in the engine but the result counts down from the top, so the top
        // edge is the parent's upper edge minus the rectangle's.
        return (corner.X - parent.X, parent.Max.Y - corner.Y - rect.Size.Y, rect.Size.X, rect.Size.Y);
    }

    [Fact]
    public void A_list_grows_with_its_texts_and_everything_around_it_follows()
    {
        var page = Make(null, 200, 0);
        page.Object.AddComponent<VerticalLayout>().Spacing = 5;
        page.Object.AddComponent<FitContent>();
        var list = Make(page);
        var lines = list.Object.AddComponent<VerticalLayout>();
        (lines.Stretches, lines.Padding) = (true, new(10, 2, 10, 3));
        list.Object.AddComponent<FitContent>();
        page.Object.GetComponent<VerticalLayout>()!.Stretches = true;
        var text = Make(list);
        text.Object.AddComponent<Writing>();
        text.Object.AddComponent<FitContent>();
        var hidden = Make(list);
        hidden.Object.IsOn = false;
        var below = Make(page, 20, 30);

        GameLoop.Step(0.1f);
        // Padding leaves 180 of 200, so the text is 1000 / 180 = 5.56 high. With 2 above and 3
        // below the list is 10.56, the next element starts 5 further down at 15.56, and the page
        // ends at 45.56. The hidden child takes no room.
        Near((10, 2, 180, 1000 / 180f), Place(text));
        Near((0, 0, 200, 5 + 1000 / 180f), Place(list));
        Near((0, 10 + 1000 / 180f, 200, 30), Place(below));
        Assert.Equal(40 + 1000 / 180f, page.Size.Y, 3);

        hidden.Object.IsOn = true;
        // Works without a step and also moves the element below, which lies outside the list: the
        // change has to travel up to the page.
        Layout.Now(list);
        Near((0, 20 + 1000 / 180f, 200, 30), Place(below));
        page.Size = new(120, 0);
        GameLoop.Step(0.1f);
        // At 120 wide the text gets 100 and is 10 high. The list is then 2 + 10 + 10 + 3 = 25, and
        // spacing puts the next element at 30.
        Near((10, 2, 100, 10), Place(text));
        Near((0, 30, 120, 30), Place(below));
    }

    [Fact]
    public void A_child_moves_freely_until_something_in_the_group_changes()
    {
        var row = Make(null, 100, 50);
        var group = row.Object.AddComponent<HorizontalLayout>();
        (group.Spacing, group.Align) = (10, new(0.5f, 0.5f));
        var (first, second) = (Make(row), Make(row));
        GameLoop.Step(0.1f);
        // Two widths of 20 and a gap of 10 make 50, centred in 100 from 25 on.
        Near((25, 20, 20, 10), Place(first));
        Near((55, 20, 20, 10), Place(second));

        second.AnchoredPosition += new Vector2(0, 7);
        // Moving a child does not make the group arrange it again, so the offset of 7 stays.
        GameLoop.Step(0.1f);
        Near((55, 13, 20, 10), Place(second));
        group.Enabled = false;
        first.SetParent(null);
        // A disabled group ignores the loss of a child. Enabling it arranges anew, and the only
        // child left is centred at 40.
        GameLoop.Step(0.1f);
        Near((55, 13, 20, 10), Place(second));
        group.Enabled = true;
        GameLoop.Step(0.1f);
        Near((40, 20, 20, 10), Place(second));
    }

    [Fact]
    public void Where_room_is_short_elements_give_way_down_to_their_smallest_size()
    {
        var column = Make(null, 50, 100);
        column.Object.AddComponent<VerticalLayout>();
        var (scrolled, fixedRow) = (Make(column), Make(column, 20, 40));
        var element = scrolled.Object.AddComponent<LayoutElement>();
        (element.MinHeight, element.PreferredHeight) = (30, 480);
        GameLoop.Step(0.1f);
        // 480 and 40 do not fit into 100. The row without a LayoutElement keeps its 40 and the
        // other gives way to 60, still above its minimum.
        Near((0, 0, 20, 60), Place(scrolled));
        Near((0, 60, 20, 40), Place(fixedRow));
        element.PreferredHeight = 20;
        GameLoop.Step(0.1f);
        // The minimum of 30 wins over a smaller preferred height of 20.
        Near((0, 30, 20, 40), Place(fixedRow));
    }

    [Theory]
    [InlineData(true, 80)]
    [InlineData(false, 80)]
    [InlineData(false, 300)]
    public void A_text_in_a_column_is_no_wider_than_that(bool stretches, float room)
    {
        var column = Make(null, room, 100);
        column.Object.AddComponent<VerticalLayout>().Stretches = stretches;
        var text = Make(column);
        text.Object.AddComponent<Writing>();
        text.Object.AddComponent(new FitContent { Width = true });
        GameLoop.Step(0.1f);
        // The text prefers 100. A room of 80 cuts it to that, with a height of 12.5, and a room of
        // 300 does not widen it.
        var width = Math.Min(room, 100);
        Near((0, 0, width, 1000 / width), Place(text));
    }

    [Fact]
    public void A_grid_has_as_many_columns_as_fit()
    {
        var grid = Make(null, 100, 0);
        var group = grid.Object.AddComponent<GridLayout>();
        (group.CellSize, group.Spacing) = (new(30, 20), new(5, 2));
        grid.Object.AddComponent<FitContent>();
        var cells = Enumerable.Range(0, 4).Select(_ => Make(grid)).ToArray();
        GameLoop.Step(0.1f);
        // Three cells of 30 and two gaps of 5 fill 100 exactly, so the third must still fit. The
        // fourth starts a row at 20 + 2, and the total height is 42.
        Near((70, 0, 30, 20), Place(cells[2]));
        Near((0, 22, 30, 20), Place(cells[3]));
        Assert.Equal(42, grid.Size.Y);
    }

    [Fact]
    public void A_component_hears_of_its_new_size_before_the_frame_is_drawn()
    {
        var rect = Make(null);
        var listener = rect.Object.AddComponent<Square>();
        GameLoop.Step(0.1f);
        rect.Size = new(40, 10);
        GameLoop.Step(0.1f);
        // Each of the two sizes is heard twice: once as given and once when the handler makes it
        // square.
        Assert.Equal((new Vector2(40, 40), 4), (rect.Size, listener.Heard));
        GameLoop.Step(0.1f);
        Assert.Equal(4, listener.Heard);
    }

    sealed class Square : Component
    {
        public int Heard;

        protected override void OnRectChanged()
        {
            Heard++;
            // Setting the size it already has is no change, and that ends the chain of
            // notifications.
            Rect.Size = new(Rect.Size.X);
        }
    }

    static void Near((float, float, float, float) expected, (float, float, float, float) actual) =>
        Assert.True(Vector4.Distance(ToVector(expected), ToVector(actual)) < 0.01f, $"expected {expected}, got {actual}");

    static Vector4 ToVector((float X, float Y, float Z, float W) v) => new(v.X, v.Y, v.Z, v.W);
}
