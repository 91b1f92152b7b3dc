using Walking;

namespace App;

/// <summary>Films a scene from its very first frame. How one is written: content/films/guide.md.</summary>
static class FilmStudio
{
    /// <summary>The film is as long as the clip of the scene's top object.</summary>
    public static int Make(string scene, string film)
    {
        try { Film(scene, film); }
        catch (Exception e) when (e is Flaw or FormatException or IOException)
        {
            Console.Error.WriteLine(e.Message);
            return 1;
        }
        return 0;
    }

    static void Film(string scene, string film)
    {
        using var errors = new LoggedErrors(static _ => false);
        var loading = Scenes.LoadAsync(scene, alone: true);
        GameLoop.Run(loading, frame: 0);
        GameLoop.Step(0);
        errors.Check();
        var top = loading.Result.Roots[0];
        if (top.GetComponent<SimpleClipPlayer>()?.Default?.Length is not { } length)
            throw new FormatException($"{scene}: the top object needs a SimpleClipPlayer, whose clip is the film.");
        using (var writer = new FilmWriter(film))
            for (var frame = 0; frame < length * FilmWriter.Rate; frame++)
            {
                if (frame > 0) GameLoop.Step(1f / FilmWriter.Rate);
                writer.Add();
                errors.Check();
            }
        Console.WriteLine($"{film}: {length:0.#} s, {new FileInfo(film).Length / 1000:N0} kB");
    }
}
