/*
 * Drives a clip player and a timeline player through a game loop that each test steps by hand, so
 * that the moment at which a clip or a wait ends can be checked exactly. xUnit makes a new
 * instance for each test, so the constructor starts the loop anew every time.
 */
using Vintrel.Extensions;

namespace Tests.Framework;

public class PlayerExtensionsTests
{
    public PlayerExtensionsTests() => GameLoop.Start();

    [Fact]
    public void A_clip_is_awaited_and_played_backwards()
    {
        var top = SceneFiles.Read("stage.xml", """
            <Object On="false">
              <SimpleClipPlayer PlaysByItself="false">
                <Clips>
                  <AnimationClip><Key Time="0" Door.Position="0 0"/><Key Time="1" Ease="Linear" Door.Position="10 0"/></AnimationClip>
                  <AnimationClip Length="5"/>
                </Clips>
              </SimpleClipPlayer>
              <Object Name="Door"/>
            </Object>
            """)[0].Clone();
        var player = top.GetComponent<SimpleClipPlayer>()!;
        var door = (UiRect)top.Transform.Find("Door")!;

        var played = player.PlayAndWaitFinishedAsync();
        // Half of a linear second from 0 to 10 puts the door at 5; the other half ends the clip
        // and the wait.
        GameLoop.Step(0.5f);
        Assert.Equal((false, 5), (played.IsCompleted, door.AnchoredPosition.X));
        GameLoop.Run(played, 0.5f);

        player.PlayReverse();
        // Backwards from the end, a quarter of the second leaves 10 - 2.5 = 7.5.
        GameLoop.Step(0.25f);
        Assert.Equal(7.5f, door.AnchoredPosition.X);
        player.RewindAndStop();
        Assert.Equal((0, false), (door.AnchoredPosition.X, player.IsPlaying));
        player.SetClipIndex(1);
        // With two clips, index 2 is out of range and is passed over, so the clip of length 5 at
        // index 1 stays.
        player.SetClipIndex(2);
        Assert.Equal(5, player.Default!.Length);
    }

    [Fact]
    public void A_timeline_is_awaited_until_it_stops()
    {
        var player = new SceneObject("player").AddComponent<TimelinePlayer>();
        player.Timeline = new();
        var played = player.PlayAndWaitFinishedAsync();
        Assert.False(played.IsCompleted);
        GameLoop.Run(played);
    }
}
