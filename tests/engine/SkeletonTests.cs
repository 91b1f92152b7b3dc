/*
 * Checks the playback and the drawing of skeleton figures on a small doll whose skeleton, sprites
 * and picture are written to a content folder for each test. The constructor loads it as a user
 * interface object on a stage and collects the names of its fired events in a shared list. Timing
 * tests move it with Advance and compare that list. Pose tests read a follower attached to a bone,
 * and drawing tests compare the colours of single pixels.
 */
namespace Tests;

public sealed class SkeletonTests : IDisposable
{
    /// <summary>Two fields of 10 × 10 in a drawing whose upper left corner is at −20, −20: the body around 0, −5, the hand at its right.</summary>
    const string Doll = """
        {"scale":1,"size":1,"density":1,"corner":[-20,-20],
         "bones":[{"name":"root","pivot":[0,0]},{"name":"body","parent":"root","pivot":[0,0],"group":"body"},
                  {"name":"hand","parent":"body","pivot":[5,-5],"group":"hand"},{"name":"tip","parent":"hand","pivot":[15,-5]}],
         "order":["root","body","hand"],
         "skins":{"blue":{"hand":"glove"},"bare":{"hand":"","body":"glove"}},
         "animations":{
          "wave":{"length":1,"loop":0,"events":[[0,"a"],[0.4,"b"],[1,"c"]],"bones":{"hand":{"rotate":[[0,0],[1,90]]}}},
          "win":{"length":1,"loop":0.5,"events":[[0.7,"d"]],"bones":{"root":{"move":[[0,0,0],[0.5,0,0],[1,10,0]]}}},
          "fade":{"length":1,"bones":{"body":{"alpha":[[0,0],[1,1]]}}},
          "glow":{"length":1,"bones":{"body":{"light":[[0,1]],"color":[[0,"#0F0"]]}}}}}
        """;

    readonly Stage _stage = new();
    readonly ContentFolder _content = new(("resources/Doll.skeleton", Doll), ("resources/Doll.sprites", """
        body rect 0 0 10 10 whole 40 40 trim 15 10
        hand rect 10 0 10 10 whole 40 40 trim 25 10
        glove rect 20 0 10 10 whole 40 40 trim 25 10
        """));
    readonly SkeletonAnimation _doll;
    readonly List<string> _heard = [];

    /// <summary>
    /// The field initializers have already written the skeleton and sprite files; the picture must
    /// join them before Resources.Load is called.
    /// </summary>
    public SkeletonTests()
    {
        // Three upright stripes, 10 wide, match the sprite rectangles: red for the body, white for
        // the hand, blue for the glove. Pixel 45, for example, has 45 % 30 / 10 = 1 and is white.
        var picture = new Texture(30, 10);
        picture.SetPixels(30, 10,
            [.. Enumerable.Range(0, 300).Select(i => (i % 30 / 10) switch { 0 => new Color(1, 0, 0), 1 => new(1, 1, 1), _ => new(0, 0, 1) })]);
        File.WriteAllBytes(Path.Combine(_content.Path, "resources/Doll.png"), picture.ToPng());
        var place = new SceneObject("doll", _stage.Root.Transform, ui: true);
        _doll = (SkeletonAnimation)place.AddComponent(new SkeletonAnimation { Data = Resources.Load<SkeletonData>("Doll") });
        _doll.Fired += (entry, name) => _heard.Add(name);
    }

    public void Dispose() => _content.Dispose();

    SkeletonMotion Motion(string name) => _doll.Data!.FindMotion(name)!;

    /// <summary>
    /// Rounding keeps the number of frames right when the float quotient lands a hair above a whole
    /// number: 2.5 s at 1/60 must be 150 frames, not 151.
    /// </summary>
    void Run(float seconds, float frame)
    {
        for (var i = 0; i < MathF.Round(seconds / frame); i++) _doll.Advance(frame);
    }

    [Theory]
    [InlineData(1 / 60f)]
    [InlineData(0.05f)]
    [InlineData(0.5f)]
    [InlineData(2.5f)]
    public void No_event_is_lost_or_told_twice_however_long_a_frame_is(float frame)
    {
        var idle = _doll.Set(Motion("wave"), loops: true);
        Run(2.5f, frame);
        // In 2.5 s the motion of 1 s gives two full passes, then a at 2.0 and b at 2.4. With
        // frames of 2.5 s a single Advance has to tell all eight in order.
        Assert.Equal("abcabcab", string.Concat(_heard));
        _heard.Clear();
        idle.Loops = false; // the pass under way is the last
        Run(2.5f, frame);
        Assert.Equal("c", string.Concat(_heard));
        _heard.Clear();
        // The event at 0.7 lies inside the part from 0.5 to 1 that goes on repeating, so d would
        // come again at 1.2, 1.7 and so on if the tail told its events.
        _doll.Set(Motion("win")); // its tail goes on and tells nothing
        Run(5, frame);
        Assert.Equal("d", string.Concat(_heard));
    }

    [Fact]
    public void Entries_follow_each_other_at_their_moment_and_tell_of_it()
    {
        _doll.Started += e => _heard.Add("+" + e.Motion.Name);
        var first = _doll.Set(Motion("wave"));
        first.Completed += _ => _heard.Add("done");
        var second = _doll.Add(Motion("fade"), delay: 0.2f);
        // The delay can still be changed while the entry waits. With 0 it begins where "wave"
        // ends, at 1 s, so an Advance of 1.25 leaves it at 0.25.
        second.Delay = 0;
        // This handler sets a new entry from inside Advance, so the track must bear being changed
        // while it is moving on.
        second.Completed += _ => _doll.Set(Motion("win"), loops: true);
        _doll.Advance(1.25f);
        Assert.Equal((second, 0.25f), (_doll.Current(), second.Time));
        Assert.Equal("+wave a b c done +fade", string.Join(' ', _heard));
        _doll.Advance(1);
        Assert.Equal("win", _doll.Current()!.Motion.Name);

        // An empty one with a mix time is played like any other; what it replaces goes on and tells its events meanwhile.
        _heard.Clear();
        _doll.Set(Motion("wave")).Completed += _ => _heard.Add("never");
        _doll.Advance(0.3f);
        // "wave" stands at 0.3 and is carried along during the mix. The next 0.2 s take it past b
        // at 0.4, but the mix is over at 0.6, before c at 1 and before it could complete.
        var end = _doll.SetEmpty(mixTime: 0.3f);
        end.Completed += _ => _heard.Add("empty");
        _doll.Advance(0.2f);
        Assert.False(end.IsComplete);
        _doll.Advance(2);
        Assert.Equal("+wave a + b empty", string.Join(' ', _heard));

        _doll.TimeScale = 0;
        var frozen = _doll.Set(Motion("wave"));
        GameLoop.Step(3);
        Assert.Equal(0, frozen.Time);
    }

    [Fact]
    public void Poses_mix_and_higher_tracks_change_only_what_they_move()
    {
        var tip = new SceneObject("tip", _doll.Object.Transform, ui: true);
        tip.AddComponent(new BoneFollower { Bone = "tip", Turns = true });
        _doll.Set(Motion("wave"));
        // The doll stands at 50, 50 and the bone's pivot is 15 to the right and 5 up. Tip takes
        // the rounded angle modulo 360, so that one just below a full turn reads as 0.
        Assert.Equal(("65 55", 0), Tip());
        _doll.Advance(1); // the hand hangs down from its pivot at 55, 55
        Assert.Equal(("55 45", 270), Tip());
        // "win" moves only the root, 10 to the right. The turned hand keeps the last pose of
        // "wave" from the track below.
        _doll.Set(Motion("win"), track: 1);
        _doll.Advance(1);
        Assert.Equal(("65 45", 270), Tip());
        _doll.SetEmpty(track: 1);
        // "fade" does not turn the hand, so mixing leads it back to rest. Halfway it stands at
        // 45°: 55 + 7.07 and 55 − 7.07 round to 62 and 48.
        _doll.Set(Motion("fade")).MixTime = 0.2f;
        _doll.Advance(0.1f);
        Assert.Equal(("62 48", 315), Tip());
        _doll.Advance(0.1f);
        Assert.Equal(("65 55", 0), Tip());

        (string, float) Tip() => ($"{tip.Transform.Position.X:0} {tip.Transform.Position.Y:0}", MathF.Round(tip.Transform.Angles.Z) % 360);
    }

    [Fact]
    public void In_the_field_it_stands_at_its_place_among_the_other_things()
    {
        var camera = (Camera)new SceneObject("camera").AddComponent(new Camera { FieldHeight = 50, Layers = "Default" });
        camera.Transform.Position = new(0, 0, -10);
        var twin = (SkeletonAnimation)new SceneObject("twin").AddComponent(new SkeletonAnimation { Data = _doll.Data, Order = 1 });
        // The body's middle is at −20, −15 in the field. At two pixels to a unit around a middle
        // of 50, 50 that is the point 10, 20; the hand, 10 units further right, is at 30, 20.
        twin.Transform.Position = new(-20, -20, 0);
        Assert.Equal("FF0000 FFFFFF", Stage.Look((10, 20), (30, 20)));
    }

    [Fact]
    public void Skins_colours_opacity_and_light_are_seen()
    {
        (int, int)[] points = [(50, 55), (60, 55)];
        Assert.Equal("FF0000 FFFFFF", Stage.Look(points));
        _doll.Skin = _doll.Data!.FindSkin("blue");
        Assert.Equal("FF0000 0000FF", Stage.Look(points));
        var both = new SkeletonSkin("both");
        both.Add(_doll.Data.FindSkin("blue")!);
        both.Add(_doll.Data.FindSkin("bare")!);
        _doll.Skin = both;
        Assert.Equal("000000 0000FF", Stage.Look(points)); // the body wears the glove, which was drawn further right
        _doll.Skin = _doll.Data.DefaultSkin;
        // Names of skins are case-sensitive, and an unknown one gives null instead of throwing.
        Assert.Null(_doll.Data.FindSkin("Blue"));

        _doll.Set(Motion("fade"));
        _doll.Advance(0.5f);
        // Only the body has an alpha of 0.5, yet the white hand is dimmed too: a bone passes its
        // opacity on to its children.
        Assert.Equal("800000 808080", Stage.Look(points));
        // The grey field goes behind the doll, because light adds to what is already there and
        // would look like plain paint on black.
        Stage.Field(_stage.Root, "#333", 0, 0, 100, 100).Rect.SetAsFirst();
        _doll.Set(Motion("glow"));
        // A step of no length is enough to put the new pose in place.
        _doll.Advance(0);
        Assert.Equal("333333 33FF33", Stage.Look(points)); // green light on the red body is none
        // Half the opacity adds half the light: 33 + 80 = B3 in hexadecimal.
        _doll.Color = new(1, 1, 1, 0.5f);
        Assert.Equal("333333 33B333", Stage.Look(points));
    }

    [Fact]
    public void A_figure_that_only_idles_allocates_nothing()
    {
        var target = new RenderTarget(100, 100);
        var canvas = target.Canvas;
        _doll.Set(Motion("glow"), loops: true);
        _doll.Set(Motion("fade"), loops: true, track: 1);
        // Lets first-time allocations happen before the count. These 50 frames stop short of the
        // end of the 1 s motions, so the wraps of both loops fall into the 200 measured frames.
        for (var i = 0; i < 50; i++) Frame();
        Assert.Equal(0, Garbage.Of(() =>
        {
            for (var i = 0; i < 200; i++) Frame();
        }));
        target.Unload();

        void Frame()
        {
            _doll.Advance(1 / 60f);
            canvas.ResetMatrix();
            _doll.Paint(canvas, new(100), 0.9f);
        }
    }
}
