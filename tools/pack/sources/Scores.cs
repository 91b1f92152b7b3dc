using System.Text;
using Pack.Orchestra;

namespace Pack;

/// <summary>The pieces in all folders called "scores", each rendered when it is asked for.</summary>
public sealed class Scores
{
    readonly Dictionary<string, string> _fingerprints = [];
    readonly Lazy<Dictionary<string, Piece>> _pieces;

    public Scores(string content)
    {
        var files = FilesIn(content);
        _pieces = new(() => Reader.Read(files).ToDictionary(p => p.Name));
        var (instruments, piece) = (new StringBuilder(), new StringBuilder());
        var texts = new Dictionary<string, StringBuilder>();
        foreach (var line in files.SelectMany(File.ReadLines))
            if (line.StartsWith("instrument ")) instruments.AppendLine(line);
            else if (line.Split(' ') is ["piece", var name, .. var model]) // piece B = A
                texts[name] = piece = new(model.Length > 0 && texts.TryGetValue(model[^1], out var text) ? $"{text}" : "");
            else piece.AppendLine(line);
        foreach (var (name, text) in texts) _fingerprints[name] = Fingerprints.Of(Fingerprints.Tool, instruments.ToString(), text.ToString());
    }

    /// <summary>All score files of the game.</summary>
    public static string[] FilesIn(string content) =>
    [
        .. Directory.GetFiles(content, "*.txt", SearchOption.AllDirectories)
            .Where(static file => Path.GetFileName(Path.GetDirectoryName(file)) == "scores").Order(StringComparer.Ordinal),
    ];

    public IEnumerable<string> Names => _pieces.Value.Keys;

    public static bool Makes(string file) => Path.GetExtension(file) is ".wav" or ".sound" or ".csv";

    /// <summary>PIECE.sound is what it sounds like, PIECE.wav the same unpacked, PIECE.csv the words that are sung to it.
    /// With a star, one file for each piece that fits.</summary>
    public IEnumerable<ContentFile> Make(string path, string file, string where)
    {
        var (name, kind) = (Path.GetFileNameWithoutExtension(file), Path.GetExtension(file));
        var parts = name.Split('*');
        var pieces = _fingerprints.Keys.Where(p => parts is [var before, var after] ? p.Length > name.Length - 1 && p.StartsWith(before) && p.EndsWith(after)
            : p == name).ToArray();
        return pieces.Length == 0 ? throw new FormatException($"{where}: no score has a piece \"{name}\"")
            : pieces.Select(piece =>
                new ContentFile(path.Replace("*", piece[parts[0].Length..^(parts.Length > 1 ? parts[1].Length : 0)]) + kind, _fingerprints[piece],
                () => kind switch { ".csv" => Words(piece), ".sound" => Pack(_pieces.Value[piece]), _ => Render(piece) }));
    }

    /// <summary>A line of words, the millisecond in which it begins, and whether it belongs to the chorus.</summary>
    byte[] Words(string piece) => Encoding.UTF8.GetBytes("Lyrics,Milliseconds,Climax\n"
        + string.Concat(_pieces.Value[piece].Lyrics().Select(line => $"{line.Text},{line.Second * 1000:0},{(line.Chorus ? 1 : 0)}\n")));

    static byte[] Pack(Piece piece) => Packed.Write(Mixer.Render(piece), isLoop: !piece.Set.Has("once"));

    public byte[] Render(string piece) => Wave.Write(Mixer.Render(_pieces.Value[piece]));
}
