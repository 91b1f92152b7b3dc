/*
 * Plays animation clips written in scene markup on a small stage and compares what they moved and
 * called with values worked out by hand. Stage reads the markup, adds it to the active scene and
 * returns the top object with its Veil, the component whose field, property and methods the clips
 * reach by name. A clip runs either through a ClipPlayable given to the Animator or through the
 * SimpleClipPlayer, and time passes only by GameLoop.Step, so each expected value follows from the
 * steps taken so far.
 */
namespace Tests;

public class ClipTests
{
    /// <summary>
    /// The test framework makes a new instance for each test, so each begins with a freshly started
    /// loop.
    /// </summary>
    public ClipTests() => GameLoop.Start();

    sealed class Veil : Component
    {
        /// <summary>
        /// Starts at -1, which no key contains, so a depth of 0 proves that the first key was
        /// applied.
        /// </summary>
        float _depth = -1;
        public float Depth => _depth;
        public Color Color { get; set; }
        public int Heard;
        public readonly List<string> Calls = [];
        protected override void OnAnimated() => Heard++;
        public void Opened() => Calls.Add("opened");
        /// <summary>
        /// Lets a clip pause itself from within one of its own calls.
        /// </summary>
        public void Pause() => GetComponent<SimpleClipPlayer>()!.Default!.Pause();
        public void Say(int number) => Calls.Add($"say {number}");
    }

    static (SceneObject Top, Veil Veil) Stage(string clip)
    {
        var top = Assert.Single(SceneFiles.Read("stage.xml", $"""
            <Object>
              <Veil/>
              <SimpleClipPlayer PlaysByItself="false"><Clips>{clip}</Clips></SimpleClipPlayer>
              <Animator/>
              <Object Name="Window"><Veil/></Object>
            </Object>
            """));
        Scenes.Active.Add(top);
        return (top, top.GetComponent<Veil>()!);
    }

    /// <summary>
    /// With linear easing halfway values are plain averages. The clip names no length and so ends
    /// with its last key, at 2 seconds.
    /// </summary>
    const string Opening = """
        <AnimationClip>
          <Key Time="0" Window.Scale="0" Window.Position="0 10" _depth="0" Call="Say 0"/>
          <Key Time="1" Ease="Linear" Window.Scale="1" Window.Position="0 0" _depth="4" Window.Color="#f00" Call="Say 1, Opened"/>
          <Key Time="2" Ease="Linear" Window.Scale="3" Window.On="false"/>
        </AnimationClip>
        """;

    [Fact]
    public void A_clip_moves_fields_from_key_to_key_and_calls_methods_on_its_way()
    {
        var (top, veil) = Stage(Opening);
        var window = top.Transform.Find("Window")!;
        var playable = new ClipPlayable(top.GetComponent<SimpleClipPlayer>()!.Clips[0]);
        top.GetComponent<Animator>()!.Playable = playable;

        GameLoop.Step(0.5f);
        Assert.Equal((0, Vector3.Zero, 0), (playable.Time, window.LocalScale, veil.Depth)); // paused on its first frame
        Assert.Equal(1, veil.Heard);
        playable.Play();
        // Halfway from key 0 to key 1: scale 0.5, position 10 to 0 gives 5, depth 0 to 4 gives 2.
        GameLoop.Step(0.5f);
        Assert.Equal((new Vector3(0.5f), new Vector2(0, 5), 2), (window.LocalScale, ((UiRect)window).AnchoredPosition, veil.Depth));
        // At 1.5 seconds the scale is halfway from 1 to 3. The window is still on, because a
        // switch waits for its key, and the two calls of key 1 came in written order.
        GameLoop.Step(1);
        Assert.Equal((new Vector3(2), true, new Color(1, 0, 0)), (window.LocalScale, window.Object.IsOn, window.GetComponent<Veil>()!.Color));
        Assert.Equal(["say 0", "say 1", "opened"], veil.Calls);
        // The playable's time runs on to 2.5, past the last key, whose values are held.
        GameLoop.Step(1);
        Assert.Equal((new Vector3(3), false, 2.5f), (window.LocalScale, window.Object.IsOn, playable.Time));

        // Setting the time moves nothing by itself here; Evaluate applies it without a step of the
        // loop.
        playable.Time = 0.5f;
        top.GetComponent<Animator>()!.Evaluate();
        Assert.Equal(new Vector3(0.5f), window.LocalScale);
    }

    [Fact]
    public void A_loop_begins_anew_and_calls_again()
    {
        var (top, veil) = Stage("""
            <AnimationClip Loop="true" Length="1">
              <Key Time="0" Angles="0"/><Key Time="1" Ease="Linear" Angles="90"/><Key Time="0.5" Call="Opened"/>
            </AnimationClip>
            """);
        var player = top.GetComponent<SimpleClipPlayer>()!;
        player.Play();
        // One step crosses 0.5 and 1.5, hence two calls, and ends 0.25 into the third round: 90
        // times 0.25 is 22.5. The key at 0.5 is written last, so keys need not be in order.
        GameLoop.Step(2.25f);
        Assert.Equal(22.5f, top.Transform.LocalAngles.Z, 3);
        Assert.Equal(2, veil.Calls.Count);
        Assert.True(player.IsPlaying);
    }

    [Fact]
    public void A_call_that_pauses_its_clip_loses_no_later_call()
    {
        var (top, veil) = Stage("""<AnimationClip Length="9"><Key Time="1" Call="Pause"/><Key Time="1.5" Call="Opened"/></AnimationClip>""");
        var player = top.GetComponent<SimpleClipPlayer>()!;
        player.Play();
        // The step would reach 2, but the call at 1 stops the clip there, so the call at 1.5 must
        // wait. After Play the next step crosses 1.5 without repeating the pause at 1.
        GameLoop.Step(2);
        Assert.Equal((1, 0), (player.Default!.Time, veil.Calls.Count));
        player.Default.Play();
        GameLoop.Step(1);
        Assert.Single(veil.Calls);
    }

    [Fact]
    public void The_simple_player_ends_at_either_end()
    {
        var (top, _) = Stage(Opening);
        var (player, window) = (top.GetComponent<SimpleClipPlayer>()!, top.Transform.Find("Window")!);
        player.Play();
        GameLoop.Step(2.5f);
        Assert.Equal((false, new Vector3(3)), (player.IsPlaying, window.LocalScale));

        (player.Default!.Speed, player.Default.Time) = (-1, player.Default.Length);
        player.Play();
        // Backwards from 2 to 1, where the scale is 1; the next step reaches 0 and ends the
        // playing there.
        GameLoop.Step(1);
        Assert.Equal((true, new Vector3(1)), (player.IsPlaying, window.LocalScale));
        GameLoop.Step(1);
        Assert.Equal((false, Vector3.Zero), (player.IsPlaying, window.LocalScale));
    }

    [Fact]
    public void The_check_finds_clips_that_move_what_is_not_there()
    {
        using var content = new ContentFolder(("scenes/A.xml", """
            <Object Name="A"><CanvasGroup/><SimpleClipPlayer><Clips>
              <AnimationClip>
                <Key Time="0" Nowhere.Scale="1"/>
                <Key Time="0" Alpha="much"/>
              </AnimationClip>
            </Clips></SimpleClipPlayer></Object>
            """));
        // Both slips are reported with the line of their own key, so the check does not stop at
        // the first.
        Assert.Equal(["scenes/A.xml:3: There is no object \"Nowhere\" in \"A\".", "scenes/A.xml:4: \"much\" is not a number."],
            SceneFiles.Check(content.Path).Select(p => p.ToString()));
    }
}
