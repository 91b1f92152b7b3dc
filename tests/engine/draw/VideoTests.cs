/*
 * Checks that a VideoPlayer shows the right picture at the right time, plays sound, waits, skips
 * and reports what it can't show. The static fields make a short film once for the whole class;
 * the constructor then builds a fresh player with it for each test, and Dispose takes the player
 * down. Tests move time on with Run, in steps as long as one picture, and read the first pixel
 * through Colour. Messages in the log are gathered in a list, so a test can demand none or exactly
 * one.
 */
namespace Tests;

/// <summary>All films are red for half a second, then blue; their sound lasts three quarters.</summary>
public sealed class VideoTests : IDisposable
{
    /// <summary>As the game has its own, and as a server may have one: that one takes a program to play.</summary>
    static readonly string s_own = Make(), s_foreign = Path.Combine(AppContext.BaseDirectory, "draw", "film.mp4");

    /// <summary>
    /// Looked up once with the other static fields, before a test body can change PATH. Without the
    /// program the foreign film is left out of the data instead of failing.
    /// </summary>
    static readonly bool s_hasProgram = Environment.GetEnvironmentVariable("PATH")!.Split(Path.PathSeparator)
        .Any(static folder => File.Exists(Path.Combine(folder, "ffmpeg")) || File.Exists(Path.Combine(folder, "ffmpeg.exe")));

    readonly List<string> _errors = [];
    readonly VideoPlayer _film;
    readonly RawImage _image;

    public static TheoryData<string> Films => s_hasProgram ? [s_own, s_foreign] : [s_own];

    /// <summary>Its name says mp4, as all films are asked for.</summary>
    static string Make()
    {
        // The folder name has letters beyond ASCII and a percent sign on purpose, so a path that
        // is wrongly decoded or escaped would not be found.
        var file = Path.Combine(Directory.CreateTempSubdirectory("映画%20").FullName, "film.mp4");
        GameLoop.Start();
        // The film takes the size of the screen, so that is made small for the recording and set
        // back afterwards.
        var size = Screen.Size;
        Screen.Resize(32, 16);
        var canvas = new SceneObject("Screen", ui: true);
        canvas.AddComponent<Canvas>();
        var paper = canvas.AddComponent<RawImage>();
        using (var writer = new FilmWriter(file))
            for (var i = 0; i < 24; i++)
            {
                // Pictures 0 to 11 are red and 12 to 23 blue; at 24 a second that is half a second
                // of each.
                paper.Color = i < 12 ? new(1, 0, 0) : new(0, 0, 1);
                GameLoop.Step(1 / 24f);
                writer.Add();
            }
        canvas.Destroy();
        Screen.Resize((int)size.X, (int)size.Y);
        // The sound lies beside the film under the same name. 6000 bytes at 8000 a second are 0.75
        // seconds; the first length, 0x1794 or 6036, counts the data and 36 bytes of header.
        File.WriteAllBytes(Path.ChangeExtension(file, ".wav"), // 8000 samples a second, of a byte
            [.. "RIFF"u8, 0x94, 0x17, 0, 0, .. "WAVEfmt "u8, 16, 0, 0, 0, 1, 0, 1, 0, 0x40, 0x1F, 0, 0, 0x40, 0x1F, 0, 0, 1, 0, 8, 0,
                .. "data"u8, 0x70, 0x17, 0, 0, .. new byte[6000]]);
        return file;
    }

    public VideoTests()
    {
        GameLoop.Start();
        var screen = new SceneObject("Film", ui: true);
        _image = screen.AddComponent<RawImage>();
        _film = screen.AddComponent<VideoPlayer>();
        _film.Source = s_own;
        Log.Written += Note;
    }

    public void Dispose()
    {
        // The log outlives the test, so without this it would go on calling Note on an old
        // instance.
        Log.Written -= Note;
        _film.Object.Destroy();
    }

    void Note(LogEntry entry) => _errors.Add(entry.Message);

    static void Run(int frames)
    {
        for (var i = 0; i < frames; i++) GameLoop.Step(1 / 24f);
    }

    /// <summary>
    /// The limits leave room for small losses of colour in the film.
    /// </summary>
    string Colour =>
        _image.Texture!.GetPixels()[0] is { R: > 0.9f, B: < 0.1f } ? "red" : _image.Texture.GetPixels()[0] is { R: < 0.1f, B: > 0.9f } ? "blue" : "neither";

    [Theory, MemberData(nameof(Films))]
    public void A_film_shows_the_picture_of_the_moment_and_keeps_its_last_one(string file)
    {
        _film.Source = file;
        _film.Play();
        Assert.True(_film.IsPlaying);
        // Until the first step there is a texture, but it is clear.
        Assert.Equal(0, _image.Texture!.GetPixels()[0].A);
        Run(2);
        Assert.Equal((1f, 32, 16, "red"), (_film.Length, _image.Texture!.Width, _image.Texture.Height, Colour));
        // The first step after Play doesn't move the time on, so after twelve steps the film
        // stands at 11/24, its last red picture; two more bring it to 13/24, which is blue.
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
        // Switching the object off takes the texture from the image.
        _film.Object.IsOn = false;
        Assert.Null(_image.Texture);
        Assert.Empty(_errors);
    }

    [Fact]
    public void A_film_waits_while_the_window_is_minimised()
    {
        _film.Play();
        Run(5);
        Window.Hear(new() { type = (uint)SDL.SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED });
        // Two seconds would be enough to end the film, but it stays at 4/24. The nine steps after
        // the window is back lead to 13/24.
        Run(48);
        Window.Hear(new() { type = (uint)SDL.SDL_EventType.SDL_EVENT_WINDOW_RESTORED });
        Assert.Equal((true, "red"), (_film.IsPlaying, Colour));
        Run(9);
        Assert.Equal((true, "blue"), (_film.IsPlaying, Colour));
    }

    [Theory, MemberData(nameof(Films))]
    public void A_slow_game_leaves_out_what_is_late_but_not_the_last_picture(string file)
    {
        _film.Source = file;
        _film.Play();
        Run(2);
        // From 1/24 this leaps past the middle in a single step, over all the red pictures that
        // were left.
        GameLoop.Step(0.6f);
        Assert.Equal((true, "blue"), (_film.IsPlaying, Colour));
        _film.Stop();
        _film.Play();
        Run(2);
        // This goes far beyond the end, and still the last picture has to be shown.
        GameLoop.Step(2);
        Run(1);
        Assert.Equal((false, "blue"), (_film.IsPlaying, Colour));
        Assert.Empty(_errors);
    }

    [Theory, MemberData(nameof(Films))]
    public void A_film_is_heard_at_its_own_speed_only(string file)
    {
        _film.Source = file;
        Hear(speed: 2, isHeard: false);
        Hear(speed: 1, isHeard: true);
    }

    /// <summary>
    /// Stops first, as it is called twice on the same player, and sets speed and size before Play.
    /// After nine steps the film is at 8/24 at speed 1, still red, but at 16/24 at speed 2, already
    /// blue.
    /// </summary>
    void Hear(float speed, bool isHeard)
    {
        _film.Stop();
        (_film.Speed, _film.TargetSize) = (speed, new(8, 4));
        _film.Play();
        Run(9);
        Assert.Equal((8, speed == 1 ? "red" : "blue"), (_image.Texture!.Width, Colour));
        var sound = _film.GetComponent<AudioSource>();
        // At another speed there may be no AudioSource at all, which counts as not heard.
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
        // A film that failed still counts as prepared, so whoever waits for that isn't left
        // waiting; its length is 0.
        Assert.Equal((false, true, 0f), (_film.IsPlaying, _film.IsPrepared, _film.Length));
        Assert.EndsWith(reason, Assert.Single(_errors));
    }

    [Fact]
    public void Whoever_lacks_the_program_for_a_film_is_told()
    {
        var path = Environment.GetEnvironmentVariable("PATH");
        var told = 0;
        using var lacking = VideoPlayer.LacksProgram.Subscribe(_ => told++);
        _film.Source = s_foreign;
        try
        {
            // PATH belongs to the whole process, so it is put back in the finally even when a
            // check fails.
            Environment.SetEnvironmentVariable("PATH", "");
            _film.Play();
            Run(3);
        }
        finally { Environment.SetEnvironmentVariable("PATH", path); }
        Assert.Equal((1, false), (told, _film.IsPlaying));
        Assert.EndsWith("ffmpeg is missing", Assert.Single(_errors));
    }
}
