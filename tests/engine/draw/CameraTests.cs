/*
 * Checks what cameras draw and in which order, by reading single pixels of the finished screen.
 * Stage.Letters gives one letter for each point, such as r, g or b, and a dot where no such colour
 * is seen; points count from the lower left on a screen of 100 by 100. MakeCamera, DrawnBy and Put
 * build the scenes, and Redden is a pass that makes its effect easy to see. Several tests change
 * one property after another, so their order matters.
 */
namespace Tests;

public class CameraTests
{
    readonly Stage _stage = new();

    sealed class Redden : CameraPass
    {
        public int Draws;
        public bool IsOn = true, IsNeeded;
        protected internal override bool IsWanted => IsOn;
        protected internal override bool IsAwaited => IsNeeded;
        protected internal override void Draw(CameraPicture picture)
        {
            Draws++;
            // Clearing a temporary picture must leave the target alone; the red comes from the
            // next line.
            picture.Temporary(10, 10).Clear();
            picture.Target.Clear(new(1, 0, 0));
        }
    }

    /// <summary>
    /// Depth is set before the component is added, so the camera has it from the start.
    /// </summary>
    static Camera MakeCamera(int depth) => (Camera)new SceneObject("camera").AddComponent(new Camera { Depth = depth });

    /// <summary>
    /// Makes a canvas with a field 50 wide and the full height from x on, and hands it to the
    /// camera in place of the screen. The colour serves as the canvas's name too.
    /// </summary>
    static Canvas DrawnBy(Camera camera, string color, int order, int x)
    {
        var canvas = Stage.Canvas(color, order);
        Stage.Field(canvas, color, x, 0, 50, 100);
        var made = canvas.GetComponent<Canvas>()!;
        (made.IsOverlay, made.Camera) = (false, camera);
        return made;
    }

    [Fact]
    public void A_pass_changes_what_its_camera_and_those_before_have_drawn()
    {
        var (lower, upper) = (MakeCamera(1), MakeCamera(2));
        var pass = (Redden)lower.Object.AddComponent(new Redden());
        DrawnBy(upper, "#0F0", 1, 0);
        DrawnBy(lower, "#00F", 9, 50);
        // The lower camera draws first, and its pass turns its blue field red. The upper one draws
        // its green afterwards, out of the pass's reach.
        Assert.Equal("gr", Stage.Letters([(25, 50), (75, 50)]));
        Screen.RenderScale = 0.5f;
        Assert.Equal("gr", Stage.Letters([(25, 50), (75, 50)]));
        Screen.RenderScale = 1;
        pass.IsOn = false;
        Assert.Equal("gb", Stage.Letters([(25, 50), (75, 50)]));
        (upper.IsOverlay, lower.Depth) = (true, 3); // no base camera holds it: its canvas is not seen
        Assert.Equal(".b", Stage.Letters([(25, 50), (75, 50)]));
        lower.AddOverlay(upper);
        Assert.Equal("gb", Stage.Letters([(25, 50), (75, 50)]));
    }

    [Fact]
    public void Off_screen_a_frame_is_drawn_only_when_somebody_waits_for_it()
    {
        var pass = (Redden)MakeCamera(1).Object.AddComponent(new Redden());
        GameLoop.Step(0.1f);
        Assert.Equal(0, pass.Draws);
        // Stepping alone draws nothing here; a pass that is awaited is what gets the frame drawn.
        pass.IsNeeded = true;
        GameLoop.Step(0.1f);
        Assert.Equal(1, pass.Draws);
    }

    [Fact]
    public void Sprites_of_the_field_are_seen_by_the_cameras_of_their_layer_from_far_to_near()
    {
        var camera = MakeCamera(1);
        (camera.FieldHeight, camera.Layers) = (2, "Default"); // 50 pixels a unit
        camera.Transform.Position = new(10, 0, -10);
        Put("#F00", 10, 0, 1);
        Put("#0F0", 10.5f, 0, 5);
        Put("#00F", 10, 1, 9).Order = 1;
        // The camera stands at x = 10, so red covers 25 to 75 both ways, green reaches to 100 on
        // the right, and blue, one unit higher, starts at 75. The points at 10 lie outside them.
        Assert.Equal("rg..b", Stage.Letters([(50, 30), (90, 50), (10, 50), (50, 10), (50, 90)]));
        camera.Layers = "Elsewhere";
        Assert.Equal(".", Stage.Letters([(50, 50)]));
    }

    [Fact]
    public void With_perspective_the_far_is_small_and_what_lies_behind_the_camera_is_not_seen()
    {
        var camera = MakeCamera(1);
        (camera.FieldOfView, camera.Layers) = (90, "Default");
        // At 90 degrees the view is as high as twice the distance, so 2 to the side at a distance
        // of 10 is 50 + 50 * 2 / 10 = 60.
        Assert.Equal(new(60, 50), camera.PointToScreen(new(2, 0, 10)));
        Assert.Null(camera.PointToScreen(new(0, 0, -1)));
        Put("#F00", 0, 0, 1); // 50 pixels wide
        Put("#0F0", 3, 0, 5); // 10, from 75 to 85
        Put("#00F", 0, 0, -1);
        Assert.Equal("rr.gg.", Stage.Letters([(28, 50), (72, 72), (50, 78), (76, 50), (83, 54), (80, 60)]));
    }

    /// <summary>
    /// With a FieldHeight of 1 each sprite fills the screen, so the middle pixel tells which lies
    /// on top. Each step alters one order or position and builds on those before.
    /// </summary>
    [Fact]
    public void The_field_groups_of_it_and_canvases_share_one_scale_of_orders()
    {
        var camera = MakeCamera(1);
        (camera.FieldHeight, camera.Layers) = (1, "Default");
        var inner = Put("#F00", 0, 0, 5);
        var group = new SceneObject("group").AddComponent<SortingGroup>();
        inner.Transform.SetParent(group.Transform);
        inner.Order = 99; // counts only inside
        Assert.Equal("r", Seen());

        var near = Put("#0F0", 0, 0, 4);
        Assert.Equal("r", Seen()); // the group itself stands nearer
        group.Transform.LocalPosition = new(0, 0, 9);
        Assert.Equal("g", Seen());
        // An order outweighs distance: the group is at 9 and the green sprite at 4, but 5 beats 0.
        group.Order = 5;
        Assert.Equal("r", Seen());

        var screen = DrawnBy(camera, "#00F", 5, 25); // nearer than all of the field
        Assert.Equal("b", Seen());
        near.Order = 6;
        Assert.Equal("g", Seen());

        // Its own order of 7 puts it above the green sprite's 6; held by the group it would count
        // with the group's 5 and stay hidden. A size of 100 at a scale of 0.01 makes it one unit
        // wide.
        var label = Stage.Canvas("label", 7, group.Object); // not held by the group
        label.GetComponent<Canvas>()!.IsInField = true;
        (label.Rect.AnchorMin, label.Rect.AnchorMax, label.Rect.SizeDelta, label.Rect.LocalScale, label.Rect.AnchoredPosition) = (default, default, new(100),
            new(0.01f), default);
        Stage.Field(label, "#F00", 0, 0, 100, 100);
        Assert.Equal("r", Seen());
        Assert.Null(Hits.At(new(5, 95)));
        label.GetComponent<Canvas>()!.Order = 4;
        Assert.Equal("g", Seen());

        static string Seen() => Stage.Letters([(50, 50)]);
    }

    [Fact]
    public void A_field_in_which_nothing_changes_is_sorted_without_garbage()
    {
        var camera = MakeCamera(1);
        camera.Layers = "Default";
        // The depths repeat, and odd sprites each get a group of their own, so ties and groups are
        // part of what is sorted.
        for (var i = 0; i < 20; i++)
            Put("#F00", i, 0, i % 3).Transform.SetParent(i % 2 == 0 ? null : new SceneObject("group").AddComponent<SortingGroup>().Transform);
        // Runs once before measuring, so that what is built on first use isn't counted.
        FieldOrder.SeenBy(camera);
        Assert.Equal(0, Garbage.Of(() =>
        {
            for (var i = 0; i < 100; i++) FieldOrder.SeenBy(camera);
        }));
    }

    /// <summary>
    /// Makes a white sprite of 100 by 100 pixels, one unit wide in the field, and tints it. A
    /// larger z lies farther from the cameras used here.
    /// </summary>
    static SpriteRenderer Put(string color, float x, float y, float z)
    {
        var white = new Texture(1, 1);
        white.SetPixels(100, 100, [.. Enumerable.Repeat(Color.White, 10_000)]);
        var made = new SceneObject(color).AddComponent<SpriteRenderer>();
        (made.Sprite, made.Color, made.Transform.Position) = (new(white), Color.Parse(color), new(x, y, z));
        return made;
    }
}
