namespace Tests;

public class VideoTests
{
    [Fact]
    public void A_film_can_be_paused_and_ends_and_is_gone_with_its_object()
    {
        GameLoop.Start();
        var screen = new SceneObject("Film", ui: true);
        var image = screen.AddComponent<RawImage>();
        var film = screen.AddComponent<VideoPlayer>();
        film.Source = Path.GetTempFileName();
        try
        {
            File.WriteAllBytes(film.Source, new Texture(8, 4).ToPng());
            film.Play();
            Assert.Equal(new(8, 4), image.Texture!.Size);

            film.Pause();
            for (var i = 0; i < 100; i++) GameLoop.Step(0.1f);
            film.Play();
            GameLoop.Step(0.1f);
            Assert.True(film.IsPlaying);
            for (var i = 0; i < 100; i++) GameLoop.Step(0.1f);
            Assert.False(film.IsPlaying);
            Assert.NotNull(image.Texture);

            screen.IsOn = false;
            Assert.Null(image.Texture);
        }
        finally { File.Delete(film.Source); }
    }
}
