using System.Text;
using Pack.Orchestra;

namespace Pack;

/// <summary>The pieces of a folder with scores, each rendered when it is asked for.</summary>
public sealed class Scores
{
    readonly Dictionary<string, string> _fingerprints = [];
    readonly Lazy<Dictionary<string, Piece>> _pieces;

    public Scores(string folder)
    {
        _pieces = new(() => Reader.Read(folder).ToDictionary(p => p.Name));
        var (instruments, piece) = (new StringBuilder(), new StringBuilder());
        var texts = new Dictionary<string, StringBuilder>();
        foreach (var line in Directory.GetFiles(folder, "*.txt").Order(StringComparer.Ordinal).SelectMany(File.ReadLines))
            if (line.StartsWith("instrument ")) instruments.AppendLine(line);
            else if (line.StartsWith("piece ")) texts[line[6..].Trim()] = piece = new();
            else piece.AppendLine(line);
        foreach (var (name, text) in texts) _fingerprints[name] = Fingerprints.Of(Fingerprints.Tool, instruments.ToString(), text.ToString());
    }

    public IEnumerable<string> Names => _fingerprints.Keys;

    public ContentFile Make(string path, string piece, string where) =>
        _fingerprints.TryGetValue(piece, out var fingerprint) ? new(path + ".wav", fingerprint, () => Render(piece))
        : throw new FormatException($"{where}: no score has a piece \"{piece}\"");

    public byte[] Render(string piece) => Wave.Write(Mixer.Render(_pieces.Value[piece]));
}
