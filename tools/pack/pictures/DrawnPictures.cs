using SkiaSharp;

namespace Pack;

/// <summary>
/// Keeps what was drawn from SVG files in <c>content/drawn</c>, which belongs to the repository: drawing everything takes
/// minutes, and nobody should wait for that before the first game. The file name ends in a fingerprint of the source, so
/// a changed source is drawn again by itself and its old picture is deleted.
/// </summary>
public sealed class DrawnPictures(string content)
{
    /// <summary>Raise it when the same SVG file comes out differently, for example with a new version of the drawing library.</summary>
    const int Version = 1;

    readonly string _folder = Path.Combine(content, "drawn");
    readonly Dictionary<string, (string Svg, string Layer, int Scale)> _wanted = [];

    /// <summary>Where the picture of this SVG file, or of one layer in it, is once <see cref="DrawMissing"/> has run.</summary>
    public string Want(string svg, string layer = "", int scale = 1)
    {
        var name = Path.ChangeExtension(Path.GetRelativePath(content, svg), null) + (layer == "" ? "" : "." + layer) + (scale == 1 ? "" : $"@{scale}x");
        var file = Path.Combine(_folder, $"{name}.{Fingerprints.Of(Fingerprints.Of(File.ReadAllBytes(svg)), layer, $"{Version}")[..8]}.png");
        _wanted[file] = (svg, layer, scale);
        return file;
    }

    public bool IsDrawn(string file) => _wanted.ContainsKey(file);

    public void DrawMissing(Action<string> report)
    {
        var missing = _wanted.Where(w => !File.Exists(w.Key)).OrderByDescending(w => new FileInfo(w.Value.Svg).Length).ToArray();
        var done = 0;
        Parallel.ForEach(missing, picture =>
        {
            using var image = SvgDrawing.Draw(picture.Value.Svg, picture.Value.Layer, picture.Value.Scale);
            Files.Write(picture.Key, Pictures.ToPng(image, effort: 9));
            lock (missing) report($"drawing pictures {++done} of {missing.Length}");
        });
        if (!Directory.Exists(_folder)) return;
        foreach (var old in Directory.GetFiles(_folder, "*.png", SearchOption.AllDirectories))
            if (!_wanted.ContainsKey(old)) File.Delete(old);
    }
}
