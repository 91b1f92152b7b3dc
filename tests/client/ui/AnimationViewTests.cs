/*
 * Checks the components that play animation clips: a single clip, a set of clips, a timeline, and
 * the productions that show themselves, wait for a touch and hide again. Objects are built from
 * markup on a stage, and time passes only when a test steps the game loop, mostly through Run. The
 * state is read from the scale, the colour or the returned task.
 */
using Kelm.Common.Animation;
using Kelm.UIParts.Animation;
using Vintrel.Input;

namespace Tests;

public class AnimationViewTests
{
    /// <summary>
    /// The place in the list is the index used by the tests: 0 grows from nothing in one second, 1
    /// turns in a loop, 2 shrinks to nothing in one second. The productions use the same three as
    /// their way in, their waiting and their way out.
    /// </summary>
    const string Clips = """
        <_animationClips>
          <AnimationClip><Key Time="0" Scale="0"/><Key Time="1" Ease="Linear" Scale="1"/></AnimationClip>
          <AnimationClip Loop="true"><Key Time="0" Angles="0"/><Key Time="1" Ease="Linear" Angles="10"/></AnimationClip>
          <AnimationClip><Key Time="0" Scale="1"/><Key Time="1" Ease="Linear" Scale="0"/></AnimationClip>
        </_animationClips>
        """;

    readonly Stage _stage = new();

    [Fact]
    public void A_clip_can_be_held_played_and_played_backwards()
    {
        var player = _stage.Show<AnimationClipPlayer>("""
            <Object><AnimationClipPlayer>
              <_animationClip><Key Time="0" Scale="0"/><Key Time="2" Ease="Linear" Scale="1"/></_animationClip>
            </AnimationClipPlayer></Object>
            """);
        // Setting the time holds the clip there: half of two seconds is scale 0.5, and the frames
        // that follow do not move it.
        player.NormalizedTime = 0.5f;
        Run(0.5f);
        Assert.Equal(0.5f, player.Transform.LocalScale.X, 2);
        // A value above 1 is held at the end of the clip, so the scale is 1 and not 1.7.
        player.NormalizedTime = 1.7f;
        Run(0.1f);
        Assert.Equal(1, player.Transform.LocalScale.X);

        var play = player.PlayAsync();
        // The clip lasts two seconds: the task is still open after 1.9 and done after 2.1.
        Run(1.9f);
        Assert.False(play.IsCompleted);
        Run(0.2f);
        Assert.True(play.IsCompletedSuccessfully);
        player.PlayBackwards();
        Run(2.1f);
        Assert.Equal(0, player.Transform.LocalScale.X);
    }

    [Fact]
    public void A_timeline_spreads_a_clip_over_its_own_time()
    {
        var player = _stage.Show<AnimationClipPlayer>("""
            <Object><AnimationClipPlayer>
              <_animationClip><Key Time="0" Scale="0"/><Key Time="2" Ease="Linear" Scale="1"/></_animationClip>
            </AnimationClipPlayer></Object>
            """);
        // The two seconds of the clip are stretched over four. At 2 s the timeline is 1 s into
        // them, a quarter of the way, so the scale is 0.25.
        var track = new AnimationClipPlayerTrack { Clips = [new AnimationClipPlayerClip { Start = 1, Length = 4 }] };
        var timeline = new SceneObject("Timeline").AddComponent<TimelinePlayer>();
        timeline.Timeline = new() { Tracks = [track] };
        timeline.Bind(track, player);
        timeline.Play();
        Run(2);
        GameLoop.Step(0);
        Assert.Equal(0.25f, player.Transform.LocalScale.X, 2);
    }

    [Fact]
    public void Of_several_clips_the_chosen_one_shows_its_start_and_waits()
    {
        var player = _stage.Show<AnimationClipsPlayer>($"<Object><AnimationClipsPlayer>{Clips}</AnimationClipsPlayer></Object>");
        // Clip 2 starts at scale 1. That it is still 1 after half a second shows that switching
        // does not play it.
        player.SwitchClipIndex(2);
        Run(0.5f);
        Assert.Equal(1, player.Transform.LocalScale.X);
        // Starts halfway through, and the scale shows it at once, before any frame has run.
        player.Play(2, 0.5f);
        Assert.Equal(0.5f, player.Transform.LocalScale.X, 2);
        Assert.Equal((true, false, false), (player.HasClip(0), player.HasClip(-1), player.HasClip(3)));
        // The token is already cancelled, so the call ends without an error and leaves the running
        // clip alone. Clip 2 has 0.5 s left and reaches 0 within the next 0.6 s; had clip 0 taken
        // over, the scale would be above 0.
        Assert.True(player.PlayAsync(0, new(true)).IsCompletedSuccessfully);
        Run(0.6f);
        Assert.Equal(0, player.Transform.LocalScale.X);
    }

    [Fact]
    public void A_production_waits_for_any_touch_although_touches_are_off()
    {
        var view = _stage.Show<InOutAnimationView>(
            $"""<Object On="false"><AnimationClipsPlayer>{Clips}</AnimationClipsPlayer><InOutAnimationView _animationPlayer="."/></Object>""");
        // The object starts switched off, and playing switches it on. After 5 s the way in is long
        // over, yet the production still waits and input stays blocked.
        var play = view.PlayAsync();
        Run(5);
        Assert.Equal((true, true), (view.Object.IsOn, InputBlockController.IsBlocking));
        // The touch is given as a bare position near the corner, not as a tap on an object,
        // because any place must do while input is blocked.
        Touches.Press(new(10, 10));
        Run(0.1f);
        Touches.Release(new(10, 10));
        Run(1.2f);
        Assert.Equal((true, false, false), (play.IsCompletedSuccessfully, view.Object.IsOn, InputBlockController.IsBlocking));
    }

    [Fact]
    public void Both_motions_of_a_production_can_be_skipped()
    {
        var view = Cancelable();
        var play = view.PlayAsync();
        Run(0.2f);
        Stage.Tap(view.Transform.Find("TapButton")!); // counts already
        // The first cancel ends the way in. The earlier tap has already answered the wait, so the
        // way out begins and the second cancel ends that too: 0.4 s in all, where the two motions
        // alone would take 2 s.
        Stage.Tap(view.Transform.Find("CancelButton")!);
        Run(0.1f);
        Stage.Tap(view.Transform.Find("CancelButton")!);
        Run(0.1f);
        Assert.Equal((true, false), (play.IsCompletedSuccessfully, view.Object.IsOn));
    }

    [Fact]
    public void A_production_that_is_destroyed_ends_as_cancelled()
    {
        var view = Cancelable();
        var play = view.PlayAsync();
        // After 2 s the way in is over and the production is waiting for a tap that can no longer
        // come.
        Run(2);
        view.Object.Destroy();
        Run(0.1f);
        Assert.True(play.IsCanceled);
    }

    CancelableInOutAnimationView Cancelable() => _stage.Show<CancelableInOutAnimationView>($"""
        <Object On="false">
          <CancelableInOutAnimationView _animationPlayer="Window"/>
          <Object Name="Window" Size="10 10"><AnimationClipsPlayer>{Clips}</AnimationClipsPlayer></Object>
          <Use Template="UI/PrimaryButton" Name="TapButton" Position="0 100"/>
          <Use Template="UI/PrimaryButton" Name="CancelButton" Position="0 -100"/>
        </Object>
        """);

    [Fact]
    public void What_blinks_and_what_changes_its_colour_never_ends()
    {
        var blink = _stage.Show<AnimationBlinking>("<Object><AnimationBlinking/></Object>");
        var light = _stage.Show<Image>("""<Object><Image/><AnimationToggleGraphicColor _duration="0.5" _colors="#FF0000, #00FF00, #0000FF"/></Object>""");
        Assert.Equal(Color.Parse("#0000FF"), light.Color);
        GameLoop.Step(0);
        // A colour lasts 0.5 s, so each step of one second moves on by two. From blue, the last in
        // the list, that leads past red to green, then past blue to red, then past green to blue.
        foreach (var (alpha, color) in new[] { (1, "#00FF00"), (0, "#FF0000"), (1, "#0000FF") })
        {
            GameLoop.Step(1);
            Assert.Equal((alpha, Color.Parse(color)), (blink.GetComponent<CanvasGroup>()!.Alpha, light.Color));
        }
    }

    /// <summary>
    /// Steps through the time at 50 frames a second. Taking off half a frame keeps rounding from
    /// adding or losing one: 0.1 s gives the limit 4.5 and so 5 steps.
    /// </summary>
    static void Run(float seconds)
    {
        for (var i = 0; i < seconds * 50 - 0.5f; i++) GameLoop.Step(0.02f);
    }
}
