/*
 * Checks tweens and sequences by stepping the loop in frames of a sixtieth of a second and
 * comparing the values their setters wrote. Each tween works on a local variable through a getter
 * and a setter, or on a transform. The tests that need frames call GameLoop.Start first and then
 * Frames, so a count of frames stands for a time: 30 are half a second. Most use a linear ease,
 * which makes the expected value a plain proportion.
 */
namespace Tests;

public class TweenTests
{
    const float Frame = 1 / 60f;

    static void Frames(int count)
    {
        for (var i = 0; i < count; i++) GameLoop.Step(Frame);
    }

    [Fact]
    public void Every_ease_goes_from_0_to_1_and_is_found_by_its_exact_name()
    {
        // The count and the last number, 35, go together: an ease added or moved has to be matched
        // here.
        Assert.Equal(36, Enum.GetValues<Ease>().Length);
        foreach (var ease in Enum.GetValues<Ease>())
        {
            Assert.Equal((0, 1), (ease.At(0), ease.At(1)));
            // Just inside both ends the value must still be near 0 or 1, which catches an ease
            // that is right at its ends but jumps beside them.
            Assert.InRange(ease.At(0.0001f), -0.01f, 0.02f);
            Assert.InRange(ease.At(0.9999f), 0.98f, 1.01f);
        }
        // Unset behaves as OutQuad: 1 - (1 - 0.5)² = 0.75.
        Assert.Equal(0.75f, Ease.Unset.At(0.5f));
        Assert.Equal(0.75f, Ease.OutQuad.At(0.5f));
        Assert.True(Enum.TryParse<Ease>("InOutFlash", out var last) && (int)last == 35);
        Assert.False(Enum.TryParse<Ease>("outquad", out _));
    }

    [Fact]
    public void It_begins_at_the_value_of_its_first_frame_and_ends_exactly_on_time()
    {
        GameLoop.Start();
        var value = 5f;
        var ended = 0;
        Tween.To(() => value, v => value = v, 10, 1).With(Ease.Linear).OnComplete(() => ended = Time.Frame);
        // Set after the tween is made but before its first frame. Half-way from 0 is 5; had the
        // tween kept the 5 it was made with, it would be at 7.5.
        value = 0;
        Frames(30);
        Assert.Equal(5, value, 3);
        Frames(40);
        Assert.Equal((10, 60), (value, ended));
    }

    [Fact]
    public void Without_length_it_is_done_at_once_but_waits_its_turn_in_a_sequence()
    {
        GameLoop.Start();
        float alone = 1, step = 1;
        List<string> heard = [];
        Tween.To(() => alone, v => alone = v, 0, 0);
        Assert.Equal(0, alone);
        // Would be overwritten if the finished tween ran again; it must still be 3 at the end.
        alone = 3;

        // The pause lasts 30 frames, so the step is untouched after 29 and done in the next one,
        // together with the call and the end that follow it.
        var task = new Sequence()
            .Pause(0.5f)
            .Append(Tween.To(() => step, v => step = v, 0, 0).OnComplete(() => heard.Add("step")))
            .Call(() => heard.Add("call"))
            .OnComplete(() => heard.Add("end")).AsTask();
        Assert.Equal(1, step);
        Frames(29);
        Assert.Equal(1, step);
        Frames(1);
        Assert.Equal((0, 3), (step, alone));
        Assert.Equal(["step", "call", "end"], heard);
        Assert.True(task.IsCompleted);
        Assert.True(Tween.Between(0, 1f, 0, v => alone = v).AsTask().IsCompleted);
    }

    /// <summary>
    /// The wait takes 60 frames and a pass 30, the length of x, with y beside it for the first 15.
    /// After 105 frames the second pass is half done and x is 5 again, so it began from 0 and not
    /// from the 10 it had reached.
    /// </summary>
    [Fact]
    public void An_endless_sequence_waits_only_before_its_first_pass_and_begins_each_pass_anew()
    {
        GameLoop.Start();
        float x = 0, y = 0;
        var passes = 0;
        var sequence = new Sequence()
            .Append(Tween.To(() => x, v => x = v, 10, 0.5f).With(Ease.Linear))
            .Join(Tween.To(() => y, v => y = v, 4, 0.25f).With(Ease.Linear))
            .Call(() => passes++)
            .After(1).Repeat();
        Frames(60);
        Assert.Equal((0, 0, 0), (MathF.Round(x, 3), MathF.Round(y, 3), passes));
        Frames(15);
        Assert.Equal((5, 4), (MathF.Round(x, 3), y));
        Frames(30);
        Assert.Equal((5, 4, 1), (MathF.Round(x, 3), y, passes));
        // 123 frames are 63 after the wait: two passes and 0.05 seconds, which gives x = 10 * 0.1
        // and y = 4 * 0.2.
        Frames(18);
        Assert.Equal((1, 0.8f, 2), (MathF.Round(x, 3), MathF.Round(y, 3), passes));
        // Ends the endless sequence by finishing the pass it is in, whose call brings the passes
        // to 3.
        sequence.Complete();
        Assert.Equal((10, 4, 3), (x, y, passes));
        Assert.False(sequence.IsRunning);
    }

    /// <summary>
    /// Cancelled half-way, at 5. Complete moves on to 10 and the task ends normally, Kill leaves
    /// the value, and KillAndThrow also leaves the task cancelled. No frame runs between Cancel and
    /// the checks.
    /// </summary>
    [Theory]
    [InlineData(WhenCancelled.Complete, 10f, false)]
    [InlineData(WhenCancelled.Kill, 5f, false)]
    [InlineData(WhenCancelled.KillAndThrow, 5f, true)]
    public void A_cancelled_wait_ends_inside_the_cancelling_call(WhenCancelled then, float expected, bool isCancelled)
    {
        GameLoop.Start();
        var value = 0f;
        using var source = new CancellationTokenSource();
        var tween = Tween.To(() => value, v => value = v, 10, 1).With(Ease.Linear);
        var task = tween.AsTask(source.Token, then);
        Frames(30);
        source.Cancel();
        Assert.True(task.IsCompleted);
        Assert.Equal((expected, isCancelled, false), (MathF.Round(value, 3), task.IsCanceled, tween.IsRunning));
    }

    [Fact]
    public void It_ends_with_its_owner_or_its_target()
    {
        GameLoop.Start();
        var owner = new SceneObject("owner");
        var target = new SceneObject("target", ui: true);
        float killed = 0, completed = 0;
        Tween.To(() => killed, v => killed = v, 10, 1).LinkTo(owner);
        Tween.To(() => completed, v => completed = v, 10, 1).LinkTo(owner, complete: true);
        // Isn't linked by hand: moving a rectangle ties the tween to it, and the sequence around
        // it stops when the target is destroyed.
        var blink = new Sequence().Append(target.Rect.MoveXTo(10, 1)).Repeat();
        Frames(2);
        var before = killed;
        owner.Destroy();
        target.Destroy();
        Assert.False(blink.IsRunning);
        Frames(2);
        Assert.Equal((before, 10), (killed, completed));
    }

    [Fact]
    public void Time_stands_still_only_for_scaled_ones_and_a_turn_goes_the_short_way()
    {
        GameLoop.Start();
        Time.Scale = 0;
        float scaled = 0, unscaled = 0;
        long large = 0;
        Tween.To(() => scaled, v => scaled = v, 1, 0.1f);
        Tween.To(() => unscaled, v => unscaled = v, 1, 0.1f).Unscaled();
        // Neither float nor double can hold long.MaxValue exactly, so the end has to be set from
        // the given value and not from a computed one.
        Tween.To(() => large, v => large = v, long.MaxValue, 0.1f).Unscaled();
        var turning = new SceneObject("turning").Transform;
        turning.LocalAngles = new(0, 0, 350);
        turning.TurnTo(new(0, 0, 10), 0.2f).With(Ease.Linear).Unscaled();
        Frames(6);
        Assert.Equal((0, 1, long.MaxValue), (scaled, unscaled, large));
        // From 350 to 10 the short way is 20 degrees upwards, so half the time leads to 360, not
        // down to 180.
        Assert.Equal(360, turning.LocalAngles.Z, 2);
    }

    [Fact]
    public void It_can_stand_still_and_go_to_any_time()
    {
        GameLoop.Start();
        var value = 0f;
        var tween = Tween.To(() => value, v => value = v, 10, 1).With(Ease.Linear);
        tween.GoTo(0.5f);
        tween.IsPaused = true;
        Frames(30);
        Assert.Equal(5, value);
        // Going to a time writes the value at once, even while paused. From 0.2 the remaining 0.8
        // seconds take 48 frames.
        tween.GoTo(0.2f);
        Assert.Equal(2, value, 3);
        tween.IsPaused = false;
        Frames(48);
        Assert.Equal((10, false), (value, tween.IsRunning));
    }

    /// <summary>
    /// Before the first key and after the last the curve holds their values, 0 and 0.2. Between the
    /// first two keys it is linear, so 0.25 gives 0.5.
    /// </summary>
    [Theory]
    [InlineData(-1, 0)]
    [InlineData(0.25f, 0.5f)]
    [InlineData(0.5f, 1)]
    [InlineData(2, 0.2f)]
    public void A_curve_answers_everywhere(float place, float value) => Assert.Equal(value, Curve.Parse("0 0, 0.5 1, 1 0.2 InSine").At(place), 4);
}
