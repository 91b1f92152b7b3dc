namespace Engine;

/// <summary>A bus of the mixer. Whatever plays into it sounds this much louder or softer.</summary>
public sealed class MixerGroup(string path) : EngineObject
{
    public string Path => path;
    internal float Gain { get; set; } = 1;

    /// <summary>0 to 1, whatever its number says: it makes room for something else.</summary>
    public float Room { get; set; } = 1;
    public override string ToString() => path;
}

/// <summary>
/// The groups that sounds play into, and numbers in decibels that set their loudness; −80 is silence. A <c>.mixer</c> file
/// has one line a group, its path and the name of its number: <code>Master/BGM BGMVolume</code>
/// </summary>
public sealed class AudioMixer : Asset
{
    const float Silence = -80;
    readonly List<(MixerGroup Group, string Number)> _groups = [];

    public IReadOnlyList<MixerGroup> FindGroups(string partOfPath) =>
        [.. _groups.Select(g => g.Group).Where(g => g.Path.Contains(partOfPath, StringComparison.Ordinal))];

    /// <summary>The first group that this number sets the loudness of.</summary>
    public MixerGroup? FindGroupOf(string number) => _groups.Find(g => g.Number == number).Group;

    public void SetNumber(string name, float decibels)
    {
        foreach (var (group, number) in _groups)
            if (number == name) group.Gain = decibels <= Silence ? 0 : MathF.Pow(10, decibels / 20);
    }

    internal static AudioMixer Read(AssetFile file)
    {
        var mixer = new AudioMixer();
        foreach (var line in file.Text.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            if (line[0] == '#') continue;
            var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length != 2) throw new FormatException($"A group needs its path and the name of its number: {line}");
            mixer._groups.Add((new(words[0]), words[1]));
        }
        return mixer;
    }
}
