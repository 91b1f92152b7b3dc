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
            picture.Temporary(10, 10).Clear();
            picture.Target.Clear(new(1, 0, 0));
        }
    }

    static Camera MakeCamera(int depth) => (Camera)new SceneObject("camera").AddComponent(new Camera { Depth = depth });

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
        var white = new Texture(1, 1);
        white.SetPixels(100, 100, [.. Enumerable.Repeat(Color.White, 10_000)]);
        Put("#F00", 10, 0, 1);
        Put("#0F0", 10.5f, 0, 5);
        Put("#00F", 10, 1, 9).Order = 1;
        Assert.Equal("rg..b", Stage.Letters([(50, 30), (90, 50), (10, 50), (50, 10), (50, 90)]));
        camera.Layers = "Elsewhere";
        Assert.Equal(".", Stage.Letters([(50, 50)]));

        SpriteRenderer Put(string color, float x, float y, float z)
        {
            var made = new SceneObject(color).AddComponent<SpriteRenderer>();
            (made.Sprite, made.Color, made.Transform.Position) = (new(white), Color.Parse(color), new(x, y, z));
            return made;
        }
    }
}
