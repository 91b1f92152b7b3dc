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
    readonly Dictionary<string, (string Source, Action Draw)> _wanted = [];

    /// <summary>Where the picture of this SVG file, or of one layer in it, is once <see cref="DrawMissing"/> has run.</summary>
    public string Want(string svg, string layer = "", int scale = 1, bool isLossy = false)
    {
        var file = FileFor(svg, (layer == "" ? "" : "." + layer) + (scale == 1 ? "" : $"@{scale}x"), Fingerprints.Of(File.ReadAllBytes(svg)), layer);
        if (isLossy) file = Path.ChangeExtension(file, ".webp");
        _wanted[file] = (svg, Draw);
        return file;

        void Draw()
        {
            using var image = SvgDrawing.Draw(svg, layer, scale);
            Files.Write(file, isLossy ? Pictures.ToWebp(image) : Pictures.ToPng(image, effort: 9));
        }
    }

    /// <summary>The same for an atlas of pictures that are drawn from an SVG file; the list of its sprites lies beside it.</summary>
    public string WantAtlas(string svg, IReadOnlyCollection<(string Name, string Svg)> parts, float density)
    {
        var file = FileFor(svg, ".parts", Fingerprints.Of(parts.Select(p => p.Name + p.Svg)),
            density.ToString(System.Globalization.CultureInfo.InvariantCulture));
        _wanted[file] = (svg, Draw);
        return file;

        void Draw()
        {
            var images = parts.Select(p => (p.Name, Image: SvgDrawing.DrawText(p.Svg, density, svg))).ToArray();
            var (picture, sprites) = Atlas.Make(images, effort: 9);
            Files.Write(Path.ChangeExtension(file, ".sprites"), sprites);
            Files.Write(file, picture);
        }
    }

    public bool IsDrawn(string file) => _wanted.ContainsKey(file);

    public void DrawMissing(Action<string> report)
    {
        var missing = _wanted.Where(w => !File.Exists(w.Key)).OrderByDescending(w => new FileInfo(w.Value.Source).Length).ToArray();
        var done = 0;
        Parallel.ForEach(missing, picture =>
        {
            picture.Value.Draw();
            lock (missing) report($"drawing pictures {++done} of {missing.Length}");
        });
        if (!Directory.Exists(_folder)) return;
        foreach (var old in Directory.GetFiles(_folder, "*", SearchOption.AllDirectories))
            if (!_wanted.ContainsKey(old) && !_wanted.ContainsKey(Path.ChangeExtension(old, ".png"))) File.Delete(old);
    }

    string FileFor(string svg, string part, string source, string more) =>
        Path.Combine(_folder, $"{Path.ChangeExtension(Path.GetRelativePath(content, svg), null)}{part}.{Fingerprints.Of(source, more, $"{Version}")[..8]}.png");
}
