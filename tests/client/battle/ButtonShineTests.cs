/*
 * Steps a button's layered animation by hand through start, loop and end, and checks which motion
 * shows when two layers overlap. GameLoop.Step moves the time, so each assert depends on the steps
 * before it.
 */
using Kelm.Scene.Battle.View;

namespace Tests;

public sealed class ButtonShineTests
{
    [Fact]
    public void The_topmost_layer_is_shown_and_the_lower_one_comes_back_without_its_start()
    {
        GameLoop.Start();
        var top = SceneFiles.Read("button.xml", """
            <Object><LayeredSkeletonAnimationController>
                <_animationLayers>
                  <AnimationLayer _startDelayPerIndex="0.1" _start="full_start" _loop="full_loop" _end="full_end"/>
                  <AnimationLayer _start="sacred_start" _loop="sacred_loop" _end="sacred_end"/>
                </_animationLayers>
              </LayeredSkeletonAnimationController>
              <Object Name="SkeletonGraphic"><SkeletonAnimation Data="Battle/Stage/button-shine"/></Object></Object>
            """)[0].Clone();
        var view = top.GetComponent<LayeredSkeletonAnimationController>()!;
        var skeleton = top.GetComponentBelow<SkeletonAnimation>(inactiveToo: true)!;
        view.Initialize(2);

        view.SetLayerActive(0, true);
        // The delay is 0.1 s times the index 2 given to Initialize, so 0.2 s: after 0.15 s nothing
        // may show.
        GameLoop.Step(0.15f);
        Assert.False(skeleton.Object.IsOn);
        view.SetLayerActive(0, false); // before it has begun
        // Together 0.3 s have passed, more than the delay, so a start that was not called off
        // would show by now.
        GameLoop.Step(0.15f);
        Assert.False(skeleton.Object.IsOn && skeleton.Current()!.Motion.Name == "full_start");

        view.SetLayerActive(0, true);
        GameLoop.Step(0.2f);
        Assert.Equal("full_start", Shown());
        view.SetLayerActive(1, true);
        Assert.Equal("sacred_start", Shown());
        GameLoop.Step(0.5f);
        Assert.Equal("sacred_loop", Shown());
        view.SetLayerActive(1, false);
        Assert.Equal("sacred_end", Shown());
        GameLoop.Step(0.3f);
        // Layer 0 was still active below, so it returns in its loop and not with full_start.
        Assert.Equal("full_loop", Shown());
        view.SetLayerActive(0, false);
        GameLoop.Step(0.3f);
        Assert.False(skeleton.Object.IsOn);

        string? Shown() => skeleton.Object.IsOn ? skeleton.Current()?.Motion.Name : null;
    }
}
