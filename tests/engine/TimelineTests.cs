namespace Tests;

public class TimelineTests
{
    public TimelineTests() => GameLoop.Start();

    sealed class Mark : Component { public float Place = -1; }
    sealed class PlaceTrack : TimelineTrack;
    sealed class PlaceClip : TimelineClip
    {
        protected internal override TimelineBehaviour CreateBehaviour() => new Behaviour();

        sealed class Behaviour : TimelineBehaviour
        {
            protected internal override void OnFrame(EngineObject? bound, float time, float length)
            {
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

        player.Play();
        GameLoop.Step(0.5f);
        Assert.Equal((-1, 3), (mark.Place, player.Duration));
        GameLoop.Step(1.5f);
        Assert.Equal(0.5f, mark.Place);
        GameLoop.Step(5);
        Assert.Equal((1, 1, false), (mark.Place, ends, player.IsPlaying));

        player.Play();
        o.IsOn = false;
        Assert.Equal(2, ends);
    }
}
