/*
 * Checks that a TimelinePlayer leads bound components through clips, mixers and markers, and puts
 * things back when it stops. The small tracks and clips here write what they are told into Mark or
 * Log, and the tests compare those records after steps of a chosen length. Times add up from Play,
 * so each expected value depends on the steps before it. A change to a step or a clip length
 * shifts the numbers that follow.
 */
namespace Tests;

public class TimelineTests
{
    public TimelineTests() => GameLoop.Start();

    /// <summary>
    /// Place begins at -1, which no clip writes, so a test can tell "not reached yet" from "at the
    /// start".
    /// </summary>
    sealed class Mark : Component { public float Place = -1; }
    sealed class PlaceTrack : TimelineTrack;
    sealed class PlaceClip : TimelineClip
    {
        protected internal override TimelineBehaviour CreateBehaviour() => new Behaviour();

        sealed class Behaviour : TimelineBehaviour
        {
            protected internal override void OnFrame(EngineObject? bound, float time, float length)
            {
                // Gives the part of the clip that has passed, from 0 to 1. Anything bound that
                // isn't a Mark is ignored.
                if (bound is Mark mark) mark.Place = time / length;
            }
        }
    }

    [Fact]
    public void A_timeline_leads_what_is_bound_to_its_tracks_and_ends_once()
    {
        using var content = new ContentFolder(("resources/Show.xml", """
            <Timeline><Tracks><PlaceTrack Name="Mark"><Clips><PlaceClip Start="1" Length="2"/></Clips></PlaceTrack></Tracks></Timeline>
            """));
        var o = new SceneObject("player");
        var (player, mark) = (o.AddComponent<TimelinePlayer>(), o.AddComponent<Mark>());
        player.Timeline = Resources.Load<Timeline>("Show");
        player.Bind(player.Timeline!.Tracks[0], mark);
        var ends = 0;
        player.Stopped += _ => ends++;

        // The clip runs from 1 to 3, hence the Duration of 3. At 0.5 it hasn't begun; at 2 it is
        // half through, (2 - 1) / 2. The step of 5 leaps over the end, yet the clip still gets its
        // last frame and leaves 1.
        player.Play();
        GameLoop.Step(0.5f);
        Assert.Equal((-1, 3), (mark.Place, player.Duration));
        GameLoop.Step(1.5f);
        Assert.Equal(0.5f, mark.Place);
        GameLoop.Step(5);
        Assert.Equal((1, 1, false), (mark.Place, ends, player.IsPlaying));

        player.Play();
        // Switching the object off stops a running player, which raises Stopped a second time.
        o.IsOn = false;
        Assert.Equal(2, ends);
    }

    sealed class Log : Component { public List<string> Lines = []; }
    sealed class LogTrack : TimelineTrack
    {
        protected internal override Type BoundType => typeof(Log);
        protected internal override TimelineMixer? CreateMixer() => new Mixer();

        sealed class Mixer : TimelineMixer
        {
            /// <summary>
            /// Kept from the last frame because OnStopped isn't told what is bound. Without a frame
            /// before it, nothing is logged.
            /// </summary>
            Log? _log;

            protected internal override void OnFrame(EngineObject? bound, IReadOnlyList<(TimelineBehaviour Clip, float Weight)> inputs)
            {
                _log = (Log?)bound;
                // Writes one line a frame with the weights of the clips in their order. A track
                // without clips, such as Twin, writes an empty line, which shows as "||" in the
                // joined text.
                _log?.Lines.Add(string.Join(' ', inputs.Select(i => $"{i.Weight:0.##}")));
            }

            protected internal override void OnStopped() => _log?.Lines.Add("stopped");
        }
    }
    sealed class LogClip : TimelineClip
    {
        protected internal override TimelineBehaviour CreateBehaviour() => new Behaviour();

        sealed class Behaviour : TimelineBehaviour
        {
            /// <summary>
            /// Remembered for OnExit, which gets no bound object either.
            /// </summary>
            Log? _log;

            protected internal override void OnFrame(EngineObject? bound, float time, float length) => _log = (Log?)bound;
            protected internal override void OnExit() => _log?.Lines.Add("exit");
        }
    }
    sealed class LogMarker : TimelineMarker
    {
        public string Text { get; set; } = "";
        /// <summary>
        /// A marker on a track with nothing bound is passed over silently.
        /// </summary>
        protected internal override void OnReached(EngineObject? bound) => ((Log?)bound)?.Lines.Add(Text);
    }

    /// <summary>
    /// Log, Twin and Mute are bound to the same Log, so its lines show the order across tracks: the
    /// mixers first, then the markers by time, whatever their order in the file. The marker at 4
    /// makes the timeline longer than its last clip, which ends at 3.
    /// </summary>
    [Fact]
    public void Clips_blend_markers_come_in_their_order_and_everything_goes_back()
    {
        using var content = new ContentFolder(("resources/Show.xml", """
            <Timeline><Tracks>
              <LogTrack Name="Log">
                <Clips><LogClip Start="0" Length="2" BlendOut="1"/><LogClip Start="1" Length="2" BlendIn="1"/></Clips>
                <Markers><LogMarker Time="4" Text="last"/><LogMarker Text="first"/><LogMarker Time="1.2" Text="b"/></Markers>
              </LogTrack>
              <LogTrack Name="Twin"><Markers><LogMarker Time="1.1" Text="a"/></Markers></LogTrack>
              <LogTrack Name="Mute"><Markers><LogMarker Text="never"/></Markers></LogTrack>
              <AnimatorTrack Name="Camera"><Clips><AnimatorClip Length="2" BlendIn="1">
                <Clip><Key Time="0" Lens.Position="0 0"/><Key Time="2" Ease="Linear" Lens.Position="20 0"/></Clip>
              </AnimatorClip></Clips></AnimatorTrack>
            </Tracks></Timeline>
            """));
        var top = SceneFiles.Read("show.xml", """
            <Object>
              <TimelinePlayer Timeline="Show"><Bindings Log="Log" Twin="Log" Mute="Log" Camera="Camera"/></TimelinePlayer>
              <Object Name="Log"><Log/></Object>
              <Object Name="Camera"><Animator/><Object Name="Lens" Position="7 7"/></Object>
            </Object>
            """)[0].Clone();
        var player = top.GetComponent<TimelinePlayer>()!;
        var lines = top.GetComponentBelow<Log>()!.Lines;
        var lens = (UiRect)top.Transform.Find("Lens")!;
        player.Mute(player.Timeline!.Find("Mute")!, true);

        player.Play();
        GameLoop.Step(0.5f);
        Assert.Equal((4, 6), (player.Duration, lens.AnchoredPosition.X)); // half-way from where it stood, at 7, to the clip's 5
        GameLoop.Step(1);
        // At 1.5 the first clip is half faded out and the second half faded in. Twin's "a" at 1.1
        // comes before Log's "b" at 1.2, although its track is listed later.
        Assert.Equal("1 0||first|0.5 0.5||a|b", string.Join('|', lines));
        lines.Clear();
        GameLoop.Step(1);
        Assert.Equal("exit|0 1|", string.Join('|', lines));
        lines.Clear();
        GameLoop.Step(9);
        // Both tracks that aren't muted say "stopped", and the lens is back at the 7 7 it had
        // before playing.
        Assert.Equal("exit|0 0||last|stopped|stopped", string.Join('|', lines));
        Assert.Equal(new Vector2(7, 7), lens.AnchoredPosition);

        player.Play();
        GameLoop.Step(1.5f);
        lines.Clear();
        top.IsOn = false;
        // At 1.5 the two clips overlap, so stopping there has to leave both before the mixers
        // stop.
        Assert.Equal("exit|exit|stopped|stopped", string.Join('|', lines));
        Assert.Equal(new Vector2(7, 7), lens.AnchoredPosition);
    }
}
