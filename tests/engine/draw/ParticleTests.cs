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
            Sprite = new(picture), Count = 2, Speed = new(50), Drag = 0, Lifetime = new(1), Directions = new(90), Size = new(10),
        });
        Assert.False(system.IsAlive);

        o.IsOn = true;
        GameLoop.Step(0.4f);
        Assert.Equal(".r.", Stage.Letters([(50, 50), (50, 70), (70, 50)]));
        Assert.True(system.IsAlive);
        GameLoop.Step(0.7f);
        Assert.False(system.IsAlive);
        Assert.Equal(".", Stage.Letters([(50, 70)]));
    }
}
