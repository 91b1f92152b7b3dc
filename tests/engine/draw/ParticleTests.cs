/*
 * Checks when particles are born, where they fly, which colour they take and when a system counts
 * as ended. Each test starts a Stage for its screen and game loop, sets up a ParticleSystem and
 * moves time on by hand with GameLoop.Step, so places and ages can be worked out exactly. Two
 * tests draw in the user interface, one in the field through a camera, and one only follows
 * IsAlive and the Ended event. Where the object is made switched off, nothing runs until IsOn is
 * set.
 */
namespace Tests;

public class ParticleTests
{
    [Fact]
    public void Particles_fly_from_the_middle_when_switched_on_and_are_alive_until_the_last_has_faded()
    {
        var stage = new Stage();
        var picture = new Texture(4, 4);
        picture.SetPixels(4, 4, [.. Enumerable.Repeat(new Color(1, 0, 0), 16)]);
        var o = new SceneObject("tap", stage.Root.Transform, ui: true) { IsOn = false };
        var system = (ParticleSystem)o.AddComponent(new ParticleSystem
        {
            Sprites = [new(picture)], Count = 2, Speed = new(50), Drag = 0, Lifetime = new(1), Directions = new(90), Size = new(10),
        });
        Assert.False(system.IsAlive);

        o.IsOn = true;
        GameLoop.Step(0.4f);
        // Straight up at 50 a second for 0.4 seconds is 20 pixels, from the middle at 50 to 70.
        Assert.Equal(".r.", Stage.Letters([(50, 50), (50, 70), (70, 50)]));
        Assert.True(system.IsAlive);
        // This makes 1.1 seconds, past the lifetime of 1.
        GameLoop.Step(0.7f);
        Assert.False(system.IsAlive);
        Assert.Equal(".", Stage.Letters([(50, 70)]));
    }

    [Fact]
    public void Bursts_come_although_nothing_is_born_evenly()
    {
        _ = new Stage();
        var o = new SceneObject("rings") { IsOn = false };
        // Count gives one particle at the start, the bursts one each at 0.5 and 1 second, and each
        // lives 0.2 seconds.
        var system = (ParticleSystem)o.AddComponent(
            new ParticleSystem { Sprites = [new(new Texture(4, 4))], Count = 1, Bursts = [new(0.5f, 1), new(1, 1)], Lifetime = new(0.2f) });
        var ends = 0;
        system.Ended += _ => ends++;
        o.IsOn = true;
        GameLoop.Step(0.4f); // the first has faded, the last is still to come
        Assert.Equal((true, 0), (system.IsAlive, ends));
        GameLoop.Step(0.7f);
        // At 1.1 seconds the burst due at 1 is still within its life; at 1.3 it is gone, and only
        // then does Ended come.
        Assert.Equal((true, 0), (system.IsAlive, ends));
        GameLoop.Step(0.2f);
        Assert.Equal((false, 1), (system.IsAlive, ends));
    }

    [Fact]
    public void A_system_in_the_field_bears_evenly_lets_the_living_die_and_tells_once_when_all_have_ended()
    {
        _ = new Stage();
        var camera = new SceneObject("camera").AddComponent<Camera>();
        (camera.FieldHeight, camera.Layers) = (100, "Default"); // a pixel a unit
        var picture = new Texture(4, 4);
        picture.SetPixels(4, 4, [.. Enumerable.Repeat(new Color(1, 0, 0), 16)]);
        var o = new SceneObject("smoke");
        // Its single particle outlives those of the system above, which shows that a parent stays
        // alive, and holds back Ended, until the systems below it are done.
        var below = new SceneObject("sparks", o.Transform).AddComponent<ParticleSystem>();
        (below.Sprites, below.Count, below.Lifetime) = ([new(picture)], 1, new(2.15f));
        var system = (ParticleSystem)o.AddComponent(new ParticleSystem
        {
            Count = 0, Rate = 10, Duration = 0.5f, Loop = true, Speed = new(20), Drag = 0, Lifetime = new(1), Directions = new(0), Size = new(6),
            StaysBehind = true, Fades = [Color.White],
        });
        var ends = 0;
        system.Ended += _ => ends++;
        system.Sprites = [new(picture)];
        GameLoop.Step(1);
        // At ten a second the first is born at 0.1, so it has lived 0.9 seconds at speed 20 and
        // stands at 68; nothing has reached 80 yet.
        Assert.Equal("r.", Stage.Letters([(52, 50), (80, 50)])); // the first has flown 18 units
        o.Transform.Position = new(0, 30, 0);
        // StaysBehind leaves the living where they were, so the old trail is still at height 50
        // although the object has moved up by 30.
        Assert.Equal("r", Stage.Letters([(60, 50)]));
        GameLoop.Step(0.1f);
        Assert.Equal("r", Stage.Letters([(51, 80)])); // a new one is born where the object is now
        // Stop ends the births only. The last one was born at about 1.1 seconds and may live until
        // 2.1.
        system.Stop();
        GameLoop.Step(0.5f);
        Assert.True(system.IsAlive);
        GameLoop.Step(0.5f);
        // It is now 2.1 seconds, and the particle below has until 2.15.
        Assert.Equal((true, 0), (system.IsAlive, ends)); // the one below lives on
        GameLoop.Step(0.1f);
        GameLoop.Step(0.1f);
        Assert.Equal((false, 1), (system.IsAlive, ends));
        system.Play();
        // Switching the object off ends a playing system at once, without a further step, so Ended
        // comes a second time.
        o.IsOn = false;
        Assert.Equal(2, ends);
    }

    [Fact]
    public void What_is_changed_while_it_runs_counts_for_those_who_are_still_to_be_born()
    {
        var stage = new Stage();
        var picture = new Texture(4, 4);
        picture.SetPixels(4, 4, [.. Enumerable.Repeat(Color.White, 16)]);
        var o = new SceneObject("drum", stage.Root.Transform, ui: true) { IsOn = false };
        var system = (ParticleSystem)o.AddComponent(new ParticleSystem
        {
            Sprites = [new(picture)], Count = 0, Duration = 0.1f, Loop = true, Speed = new(100), Drag = 0,
            Lifetime = new(0.6f), Directions = new(90), Size = new(8),
            Fades = [Color.White],
        });
        o.IsOn = true;
        system.StartColor = new(1, 0, 0);
        // The burst is set after the system was switched on and still counts. With a loop of 0.1
        // seconds it returns at 0.01, 0.11, 0.21 and so on.
        system.SetBurst(0, new(0.01f, 1));
        GameLoop.Step(0.1f);
        system.StartColor = new(0, 1, 0);
        GameLoop.Step(0.1f);
        // Set at 0.2 seconds, before the third burst is due at 0.21.
        system.Emits = false;
        GameLoop.Step(0.2f);
        // At 0.4 seconds the red one is 0.39 old and stands at 89, the green one 0.29 old and at
        // 79. A third would be at 69, where nothing is seen. Being 8 wide and 10 apart, they don't
        // cover each other.
        Assert.Equal("..gr", Stage.Letters([(50, 52), (50, 69), (50, 79), (50, 89)]));
    }
}
