/*
 * Checks how canvases, groups, masks and images end up on the screen, and how points and sizes are
 * converted. The tests put coloured fields at known places of a 100 by 100 stage and read pixels
 * back, as hex colours from Stage.Look or as letters from Stage.Letters. Fields are placed from
 * the lower left corner of their parent. Each test has its own Stage, whose Root is the canvas
 * that most of them draw on.
 */
namespace Tests;

public class CanvasTests
{
    readonly Stage _stage = new();

    [Fact]
    public void Higher_orders_lie_above_and_of_equal_ones_the_newer()
    {
        Stage.Field(Stage.Canvas("upper", 5), "#F00", 0, 0, 40, 100);
        Stage.Field(Stage.Canvas("lower", 1), "#0F0", 0, 0, 60, 100);
        Stage.Field(Stage.Canvas("lower too", 1), "#00F", 50, 0, 30, 100);
        // Red wins at 20 by its order. At 55 green and blue share the order 1, and blue, made
        // later, covers green.
        Assert.Equal("FF0000 00FF00 0000FF 000000", Stage.Look((20, 50), (45, 50), (55, 50), (90, 50)));
    }

    [Fact]
    public void A_nested_canvas_can_be_lifted_over_other_canvases_and_vanishes_with_the_canvas_around_it()
    {
        var nested = Stage.Canvas("nested", 9, _stage.Root);
        Stage.Field(nested, "#F00", 0, 0, 100, 100);
        Stage.Field(Stage.Canvas("above", 5), "#0F0", 0, 0, 100, 100);
        // Inside another canvas the order of 9 counts for nothing until OverridesOrder is set, so
        // the canvas with 5 lies above.
        Assert.Equal("00FF00", Stage.Look((50, 50)));
        nested.GetComponent<Canvas>()!.OverridesOrder = true;
        Assert.Equal("FF0000", Stage.Look((50, 50)));
        // Lifted or not, the nested canvas still depends on the one around it, so the green one
        // shows again.
        _stage.Root.GetComponent<Canvas>()!.Enabled = false;
        Assert.Equal("00FF00", Stage.Look((50, 50)));
    }

    /// <summary>
    /// Part by part, each half-clear field halves the blue of the white ground: 1, 0.5, 0.25. As
    /// one picture the green hides the red first, and the result is laid on once at half strength,
    /// which leaves 0.5.
    /// </summary>
    [Theory]
    [InlineData(false, 0.25f)] // the red field dims the white below as well
    [InlineData(true, 0.5f)]
    public void A_group_fades_each_part_or_all_as_one_picture(bool asOne, float blueLeft)
    {
        Stage.Field(_stage.Root, "#FFF", 0, 0, 100, 100);
        var group = new SceneObject("group", _stage.Root.Transform, ui: true);
        group.Rect.Fill();
        group.AddComponent(new CanvasGroup { Alpha = 0.5f, FadesAsOne = asOne });
        Stage.Field(group, "#F00", 0, 0, 100, 100);
        Stage.Field(group, "#008000", 0, 0, 100, 100);
        Assert.Equal(blueLeft, Screen.Capture().GetPixels()[50 * 100 + 50].B, 0.01f);
    }

    [Fact]
    public void A_gradient_glides_between_its_colours_and_leaves_what_lies_below()
    {
        Stage.Field(_stage.Root, "#FFF", 0, 0, 100, 100);
        var place = new SceneObject("gradient", _stage.Root.Transform, ui: true);
        (place.Rect.AnchorMin, place.Rect.AnchorMax, place.Rect.Pivot, place.Rect.Size) = (default, default, default, new(90, 100));
        var gradient = (GradientImage)place.AddComponent(new GradientImage { Color1 = Color.Parse("#F00"), Color2 = Color.Parse("#00F") });
        // Color1 is at the top, as y counts upwards, and the middle is a mixture that has no
        // letter.
        Assert.Equal("r.b", Stage.Letters([(5, 98), (5, 50), (5, 1)]));
        gradient.Direction = GradientDirection.Horizontal;
        (gradient.Color3, gradient.Color4) = (Color.Parse("#0F0"), Color.Clear);
        // Four colours over 90 pixels stand at 0, 30, 60 and 90, so the three points hit the first
        // three. The image ends at 90, where the white goes on.
        Assert.Equal("rbg", Stage.Letters([(1, 50), (30, 50), (60, 50)]));
        Assert.Equal("FFFFFF", Stage.Look((95, 50)));
    }

    [Fact]
    public void A_mask_cuts_what_lies_below_it_and_nothing_else()
    {
        var mask = Stage.Field(_stage.Root, "#00F", 20, 20, 40, 40).Object;
        var cut = (Mask)mask.AddComponent(new Mask());
        Stage.Field(mask, "#F00", 20, 20, 50, 50);
        Stage.Field(_stage.Root, "#0F0", 80, 80, 20, 20);
        // The mask spans 20 to 60. Its red child begins 20 further in, at 40, and would reach 90,
        // but is cut at 60.
        Assert.Equal("0000FF FF0000 000000 00FF00", Stage.Look((25, 25), (50, 50), (65, 65), (90, 90)));
        cut.Soft = new(0, 10);
        // The second number softens the last ten pixels before the right edge. The pixel at 54 has
        // its centre 5.5 from the edge, so it is 0.55 red (8C) and 0.45 blue (73).
        Assert.Equal("0000FF FF0000 8C0073 00FF00", Stage.Look((25, 25), (45, 50), (54, 50), (90, 90)));
    }

    [Fact]
    public void A_root_canvas_grows_until_the_design_fits_and_points_go_both_ways()
    {
        Screen.Resize(300, 200);
        // The screen is three times as wide and twice as high as the design; the smaller factor,
        // 2, is used, and the width left over makes the canvas 150 wide.
        Assert.Equal(new(150, 100), _stage.Root.Rect.Size);
        var field = Stage.Field(_stage.Root, "#F00", 10, 20, 30, 40).Rect;
        Assert.Equal(new(20, 40), Canvas.LocalToScreen(default, field));
        // 50 80 on the screen is 25 40 on the canvas, less the field's corner at 10 20.
        Assert.Equal(new(15, 20), Canvas.ScreenToLocal(new(50, 80), field));
        field.LocalAngles = new(0, 60, 90);
        // The field is now tilted out of the screen's plane as well as turned, so only the way
        // there and back is compared, rounded because of float errors.
        Assert.Equal(new Vector2(15, 20), Vector2.Round(Canvas.ScreenToLocal(Canvas.LocalToScreen(new(15, 20), field), field)));
    }

    [Fact]
    public void Odd_rectangles_draw_nothing_and_raise_nothing()
    {
        foreach (var width in new[] { -50, 0, float.NaN, float.PositiveInfinity }) Stage.Field(_stage.Root, "#F00", 50, 0, width, 100);
        Assert.Equal("000000 000000", Stage.Look((25, 50), (75, 50)));
    }

    [Theory]
    [InlineData(AspectRule.Cover, 200, 100)]
    [InlineData(AspectRule.Inside, 100, 50)]
    public void A_picture_keeps_its_proportion_when_its_parent_changes(AspectRule rule, float width, float height)
    {
        var parent = Stage.Field(_stage.Root, "#FFF", 0, 0, 10, 90).Rect;
        var picture = Stage.Field(parent.Object, "#F00", 0, 0, 1, 1).Rect;
        picture.Pivot = new(0.5f);
        picture.Object.AddComponent(new AspectKeeper { Ratio = 2, Rule = rule });
        // The size changes after the keeper is in place, and Layout.Run lets it follow. With a
        // ratio of 2, covering 100 by 100 takes 200 by 100 and fitting inside takes 100 by 50,
        // both centred by the pivot.
        parent.Size = new(100, 100);
        Layout.Run();
        Assert.Equal((new Vector2(width, height), new Vector2(50, 50)),
            (picture.Size, Canvas.ScreenToLocal(Canvas.LocalToScreen(picture.Area.Center, picture), parent)));
    }

    /// <summary>
    /// Throws with a saved state open and an empty clip set. Unless the caller restores the canvas,
    /// whatever is painted next is clipped away.
    /// </summary>
    sealed class Failing : Graphic
    {
        protected internal override void Paint(SkiaSharp.SKCanvas canvas, Vector2 size, float alpha)
        {
            canvas.Save();
            canvas.ClipRect(default);
            throw new InvalidOperationException("This one can't be painted.");
        }
    }

    [Fact]
    public void What_can_t_be_painted_leaves_the_rest_alone()
    {
        Stage.Canvas("failing", -1).AddComponent<Failing>();
        Stage.Field(_stage.Root, "#F00", 0, 0, 100, 100);
        Assert.Equal("FF0000", Stage.Look((50, 50)));
    }

    /// <summary>
    /// The first target is given back with a shift and a clip still set. If the next one of that
    /// size inherited them, the pixel at 5, 50 would lie outside the clip and stay empty.
    /// </summary>
    [Fact]
    public void Whoever_draws_first_leaves_nothing_in_the_way_of_the_next_one()
    {
        var first = new RenderTarget(100, 100);
        first.Canvas.Translate(50, 0);
        first.Canvas.ClipRect(new(0, 0, 10, 10));
        first.Unload();
        var picture = new Texture(1, 1);
        picture.SetPixels(1, 1, [Color.Parse("#F00")]);
        var next = new RenderTarget(100, 100);
        next.Draw(picture);
        Assert.Equal(Color.Parse("#F00"), next.GetPixels()[50 * 100 + 5]);
        next.Unload();
    }

    [Fact]
    public void A_snapshot_shows_the_screen_as_it_was()
    {
        var field = Stage.Field(_stage.Root, "#F00", 0, 0, 100, 50);
        var above = Stage.Canvas("above", 1);
        var snapshot = above.AddComponent(new SnapshotImage { Enabled = false }) as SnapshotImage;
        // Only asks for the picture: Texture is null until the next step has taken it.
        snapshot!.Capture();
        Assert.Null(snapshot.Texture);
        GameLoop.Step(0.1f);
        (snapshot.Enabled, field.Color) = (true, Color.Parse("#00F"));
        // The field has turned blue since, but the snapshot, lying above it, still shows the red.
        Assert.Equal("r.", Stage.Letters([(50, 25), (50, 75)]));
    }
}
