using System.Diagnostics;
using System.Globalization;
using System.Runtime;

namespace Bench;

/// <summary>
/// A row about single frames. What holds up every run at the same place is the game's fault, all else is chance: of three runs the quickest
/// counts for each frame, and each run is a process of its own, to which everything is new.
/// </summary>
abstract class PlayedRow : IBenchRow
{
    /// <summary>The program's argument for one run; the row's name and the file for its frames follow.</summary>
    public const string Alone = "--run";

    const int Runs = 3;

    public abstract string Name { get; }

    /// <summary>The driver keeps no shaders from an earlier run, as on a new machine.</summary>
    protected virtual bool IsCold => false;

    public virtual bool IsLong => true;
    public int Processors => Runs;

    protected abstract void Play(PlayedFrames frames);

    protected abstract Figure Judge(PlayedFrame[] frames);

    /// <summary>The worst stall beside another frame.</summary>
    protected static Figure Slowest(IEnumerable<PlayedFrame> frames, double peer, double goal)
    {
        var slowest = frames.MaxBy(static frame => frame.Stall!.Milliseconds)!.Stall!;
        return new(slowest.Milliseconds, peer, goal, "ms") { Note = $"frame {slowest.Number}: {slowest.Doing}" };
    }

    public IReadOnlyList<PlayedFrame> PlayAll() => OpenGame.At("player ready · begin MyPage · wait 5", () =>
    {
        var frames = new PlayedFrames();
        Play(frames);
        return frames.All;
    });

    public Figure Measure()
    {
        // Side by side: what they take from each other falls on other frames in each.
        var runs = Task.WhenAll(Enumerable.Range(0, Runs).Select(_ => Task.Run(PlayAlone))).Result;
        return Judge([.. Enumerable.Range(0, runs.Min(static run => run.Length))
            .Select(i => Quickest(run => run[i]) with { Stall = Quickest(run => SlowestNear(run, i)) })]);

        PlayedFrame Quickest(Func<PlayedFrame[], PlayedFrame> choose) => runs.Select(choose).MinBy(static frame => frame.Milliseconds)!;
    }

    /// <summary>What was read beside the frames may have come a little earlier or later.</summary>
    static PlayedFrame SlowestNear(PlayedFrame[] run, int place)
    {
        const int near = 10;
        return run[Math.Max(0, place - near)..Math.Min(run.Length, place + near + 1)].Where(frame => frame.IsHome == run[place].IsHome)
            .MaxBy(static frame => frame.Milliseconds)!;
    }

    PlayedFrame[] PlayAlone()
    {
        var file = Path.GetTempFileName();
        try
        {
            var start = new ProcessStartInfo(Environment.ProcessPath!, [Environment.GetCommandLineArgs()[0], Alone, Name, file]);
            if (IsCold) start.Environment["MESA_SHADER_CACHE_DISABLE"] = "true";
            using var run = Process.Start(start)!;
            run.WaitForExit();
            if (run.ExitCode != 0) throw new InvalidOperationException($"{Name}: a run has failed.");
            return [.. File.ReadLines(file).Select(PlayedFrame.Read)];
        }
        finally { File.Delete(file); }
    }
}

/// <param name="Doing">What the player saw, and what most of the time went into.</param>
sealed record PlayedFrame(int Number, double Milliseconds, string Doing)
{
    public static PlayedFrame Read(string line) =>
        line.Split('\t') is [var number, var time, var doing] ? new(int.Parse(number), double.Parse(time, CultureInfo.InvariantCulture), doing)
            : throw new FormatException(line);

    /// <summary>The slowest frame that all runs have about here.</summary>
    public PlayedFrame? Stall { get; init; }

    /// <summary>One to compare with.</summary>
    public bool IsHome => Doing == PlayedFrames.Home;

    public string ToLine() => string.Create(CultureInfo.InvariantCulture, $"{Number}\t{Milliseconds:0.###}\t{Doing}");
}

/// <summary>Draws frames and writes down what each has cost. What others work on beside them is done between them, so that all runs are alike.</summary>
sealed class PlayedFrames
{
    public const string Home = "the home screen";

    readonly List<PlayedFrame> _all = [];
    double _drawingSince;

    public PlayedFrames() => WatchDrawingAsync().Forget();

    public IReadOnlyList<PlayedFrame> All => _all;

    /// <summary>A frame as the player gets it. One in which nothing has changed isn't drawn.</summary>
    /// <param name="counts">Whether it is written down.</param>
    public void Step(string doing, bool counts = true)
    {
        GameLoop.AwaitWork();
        var compiled = JitInfo.GetCompilationTime(currentThread: true);
        var time = HomeScreen.Milliseconds(static () => GameLoop.Step(1f / Time.TargetFrameRate));
        if (!counts) return;
        var drawing = ThreadTime.Milliseconds - _drawingSince;
        var compiling = (JitInfo.GetCompilationTime(currentThread: true) - compiled).TotalMilliseconds;
        _all.Add(new(_all.Count, time, $"{doing}, {drawing:0} of {time:0} ms drawing, {compiling:0} ms compiling C#"));
    }

    /// <summary>Frames of the home screen to compare with. All of them are drawn, though hardly anything moves.</summary>
    public void StayHome(int frames)
    {
        for (var i = 0; i < frames; i++) _all.Add(new(_all.Count, HomeScreen.DrawFrame(), Home));
    }

    async Task WatchDrawingAsync()
    {
        while (true)
        {
            await Wait.AfterLateUpdate();
            _drawingSince = ThreadTime.Milliseconds;
        }
    }
}
