namespace Tests;

/// <summary>The film beside this file is red for half a second, then blue; its sound lasts three quarters.</summary>
public sealed class VideoTests : IDisposable
{
    static readonly string s_file = Path.Combine(AppContext.BaseDirectory, "draw", "film.mp4");
    readonly List<string> _errors = [];
    readonly VideoPlayer _film;
    readonly RawImage _image;

    public VideoTests()
    {
        GameLoop.Start();
        var screen = new SceneObject("Film", ui: true);
        _image = screen.AddComponent<RawImage>();
        _film = screen.AddComponent<VideoPlayer>();
        _film.Source = s_file;
        Log.Written += Note;
    }

    public void Dispose()
    {
        Log.Written -= Note;
        _film.Object.Destroy();
    }

    void Note(LogEntry entry) => _errors.Add(entry.Message);

    static void Run(int frames)
    {
        for (var i = 0; i < frames; i++) GameLoop.Step(1 / 24f);
    }

    string Colour =>
        _image.Texture!.GetPixels()[0] is { R: > 0.9f, B: < 0.1f } ? "red" : _image.Texture.GetPixels()[0] is { R: < 0.1f, B: > 0.9f } ? "blue" : "neither";

    [Fact]
    public void A_film_shows_the_picture_of_the_moment_and_keeps_its_last_one()
    {
        _film.Play();
        Assert.True(_film.IsPlaying);
        Run(2);
        Assert.Equal((1f, 32, 16, "red"), (_film.Length, _image.Texture!.Width, _image.Texture.Height, Colour));
        Run(10);
        Assert.Equal("red", Colour);
        Run(2);
        Assert.Equal("blue", Colour);

        _film.Pause();
        Run(48);
        Assert.Equal(13 / 24f, _film.Time, 0.001f);
        _film.Play();
        Run(9);
        Assert.True(_film.IsPlaying);
        Run(4);
        Assert.Equal((false, "blue"), (_film.IsPlaying, Colour));

        _film.Play();
        Run(2);
        Assert.Equal((true, "red"), (_film.IsPlaying, Colour));
        _film.Object.IsOn = false;
        Assert.Null(_image.Texture);
        Assert.Empty(_errors);
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void A_film_is_heard_at_its_own_speed_only(float speed, bool isHeard)
    {
        (_film.Speed, _film.TargetSize) = (speed, new(8, 4));
        _film.Play();
        Run(9);
        Assert.Equal((8, speed == 1 ? "red" : "blue"), (_image.Texture!.Width, Colour));
        var sound = _film.GetComponent<AudioSource>();
        Assert.Equal(isHeard, sound?.IsPlaying == true);
        if (isHeard) Assert.InRange(sound!.Clip!.Length, 0.74f, 0.8f);
    }

    [Theory]
    [InlineData("no such film.mp4", "there is no such file")]
    [InlineData("engine.tests.dll", "the file is damaged")]
    public void What_can_t_be_shown_is_one_line_in_the_log(string file, string reason)
    {
        _film.Source = Path.Combine(AppContext.BaseDirectory, file);
        _film.Play();
        Run(3);
        Assert.Equal((false, true, 0f), (_film.IsPlaying, _film.IsPrepared, _film.Length));
        Assert.EndsWith(reason, Assert.Single(_errors));
    }

    [Fact]
    public void What_the_screen_shows_becomes_a_film_as_long_as_its_pictures()
    {
        var size = Screen.Size;
        Screen.Resize(64, 32);
        var canvas = new SceneObject("Screen", ui: true);
        canvas.AddComponent<Canvas>();
        var paper = canvas.AddComponent<RawImage>();
        var file = Path.GetTempFileName();
        try
        {
            using (var writer = new FilmWriter(file, 1, new(new short[44100], 1, 22050)))
            {
                for (var i = 0; i < 24; i++)
                {
                    paper.Color = i < 12 ? new(1, 0, 0) : new(0, 0, 1);
                    GameLoop.Step(1 / 24f);
                    writer.Add();
                }
                writer.End();
            }
            _film.Source = file;
            _film.Play();
            Run(2);
            Assert.Equal((1f, 64, "red"), (MathF.Round(_film.Length, 1), _image.Texture!.Width, Colour));
            Run(14);
            Assert.Equal("blue", Colour);
            Assert.Empty(_errors);
        }
        finally
        {
            canvas.Destroy();
            File.Delete(file);
            Screen.Resize((int)size.X, (int)size.Y);
        }
    }
}
