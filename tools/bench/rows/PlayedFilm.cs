using System.Diagnostics;

namespace Bench;

/// <summary>A film over the whole screen that brings a new picture in each frame, beside the same film held still. Half of all frames are
/// quicker than what is told.</summary>
sealed class PlayedFilm : IBenchRow
{
    const int Frames = 70;
    const float PicturesAFrame = 60f / FilmWriter.Rate;
    static readonly TimeSpan s_picture = TimeSpan.FromSeconds(1.0 / FilmWriter.Rate);

    public string Name => "a frame of a film";

    public Figure Measure() => HomeScreen.AtHome(static () =>
    {
        var screen = new SceneObject("Film", ui: true);
        screen.AddComponent<Canvas>().Order = short.MaxValue;
        screen.AddComponent<RawImage>();
        var film = screen.AddComponent<VideoPlayer>();
        (film.Source, film.TargetSize, film.Speed) = ("Battle/Films/lantern-sky.mp4", Screen.Size, PicturesAFrame);
        film.Prepare();
        while (!film.IsPrepared) Thread.Sleep(1);
        if (film.Length == 0) throw new InvalidOperationException("The film can't be shown.");
        var (moving, still) = (new double[Frames], new double[Frames]);
        for (var i = 0; i < Frames; i++)
        {
            var start = Stopwatch.StartNew();
            film.Play();
            moving[i] = HomeScreen.DrawFrame();
            film.Pause();
            still[i] = HomeScreen.DrawFrame();
            if (s_picture - start.Elapsed is { Ticks: > 0 } rest) Thread.Sleep(rest); // it is decoded as fast as it is watched
        }
        screen.Destroy();
        return new(moving.Order().ElementAt(Frames / 2), still.Order().ElementAt(Frames / 2), 2, "ms");
    });
}
