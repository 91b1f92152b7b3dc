using System.Globalization;
using System.Runtime.InteropServices;
using Pack.Orchestra;

/// <summary>Something that began, and where in its clip.</summary>
/// <param name="Length">The whole clip's.</param>
/// <param name="Volume">At its loudest.</param>
sealed record Heard(double Begin, double End, string Group, string Clip, double From, double Length, double Volume)
{
    public bool IsMusic => Group.StartsWith("Master/BGM", StringComparison.Ordinal);
    public bool IsVoice => Group == "Master/Voice";

    /// <summary>Before its end, or in a loop.</summary>
    public bool IsCut => Math.Abs(End - Begin - (Length - From)) > .1;
}

/// <summary>What one would have heard on a walk: both sides of the sound, and what began when.</summary>
sealed class Tape
{
    readonly Dictionary<string, float[][]> _groups;

    Tape(string file)
    {
        Sound = ReadWave(file);
        Fits = [.. Keys.Of(Engine.Folders.FindAbove("content")!, Path.ChangeExtension(file, ".txt"))];
        _groups = Directory.GetFiles(Path.GetDirectoryName(file)!, "heard-*.wav").ToDictionary(static part => part[(part.LastIndexOf('-') + 1)..^4], ReadWave);
        Sounds = [.. File.ReadLines(Path.ChangeExtension(file, ".txt")).Skip(1).Select(line => line.Split('\t')).Select(cells =>
        {
            double Number(int i) => double.Parse(cells[i], CultureInfo.InvariantCulture);
            return new Heard(Number(0), Number(1), cells[2], cells[3], Number(4), Number(5), Number(6));
        })];
    }

    public float[][] Sound { get; }
    public Heard[] Sounds { get; }

    /// <summary>How effects and voices fit the music under them.</summary>
    public Keys.Fit[] Fits { get; }

    public double Seconds => Sound[0].Length / (double)Synth.Rate;

    /// <summary>The sounds of one group alone: BGM, SE or Voice.</summary>
    public float[][] Only(string group) => _groups[group];

    /// <summary>How many times steeper the sound is where something is cut short than just before and after.</summary>
    public double LoudestClick()
    {
        const double last = .02, beside = .3; // the tape notes the end when the fade is over, a frame after the cut
        return Sounds.Where(x => x.IsCut && x.End < Seconds - last).Select(x =>
        {
            var group = _groups[x.Group.Split('/') is [_, var name, ..] ? name : "none"];
            var usual = Math.Max(Steepest(Cut(group, x.End - last - beside, beside)), Steepest(Cut(group, x.End, beside)));
            return Steepest(Cut(group, x.End - last, last)) / Math.Max(.0003, usual);
        }).DefaultIfEmpty().Max();

        static double Steepest(float[][] part) => part.Max(static side => Enumerable.Range(2, Math.Max(0, side.Length - 2))
            .Select(i => Math.Abs(side[i] - 2 * side[i - 1] + side[i - 2])).DefaultIfEmpty().Max());
    }

    public static float[][] Cut(float[][] sound, double from, double seconds)
    {
        var start = Math.Clamp((int)(from * Synth.Rate), 0, sound[0].Length);
        return [.. sound.Select(side => side[start..Math.Min(side.Length, start + (int)(seconds * Synth.Rate))])];
    }

    /// <summary>Plays a walk of tools/sound/walks.</summary>
    public static Tape Of(string walk)
    {
        var top = Path.GetDirectoryName(Engine.Folders.FindAbove("content"))!;
        var folder = Directory.CreateTempSubdirectory("tape").FullName;
        try
        {
            var file = Path.Combine(folder, "heard.wav");
            using var game = System.Diagnostics.Process.Start("dotnet",
            [
                Path.Combine(top, "app/bin/Release/net10.0/game.dll"), "--walk", Path.Combine(top, "tools/sound/walks", walk + ".txt"),
                "--shots", folder, "--tape", file,
            ]);
            game.WaitForExit();
            return game.ExitCode == 0 ? new(file) : throw new InvalidOperationException($"The walk {walk} failed.");
        }
        finally { Directory.Delete(folder, recursive: true); }
    }

    static float[][] ReadWave(string file)
    {
        const int header = 44;
        var samples = MemoryMarshal.Cast<byte, float>(File.ReadAllBytes(file).AsSpan(header));
        float[][] sides = [new float[samples.Length / 2], new float[samples.Length / 2]];
        for (var i = 0; i < samples.Length; i++) sides[i % 2][i / 2] = samples[i];
        return sides;
    }
}
