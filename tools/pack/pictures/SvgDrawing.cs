using System.Xml;
using System.Xml.Linq;
using SkiaSharp;
using Svg.Skia;

namespace Pack;

/// <summary>Draws SVG files, whole or one layer of a portrait at a time.</summary>
public static class SvgDrawing
{
    static readonly XNamespace s_svg = "http://www.w3.org/2000/svg";

    public static SKImage Draw(string file, string layer = "", int scale = 1)
    {
        using var svg = new SKSvg();
        SKPicture? picture;
        try
        {
            var drawing = XDocument.Parse(File.ReadAllText(file));
            if (layer != "") drawing = OnlyLayer(drawing, layer);
            picture = svg.FromSvg(OwnFilters(drawing).ToString(SaveOptions.DisableFormatting));
        }
        catch (XmlException e) { throw new FormatException($"{file}:{e.LineNumber}: {e.Message}"); }
        return Draw(picture, scale, file);
    }

    /// <param name="text">The SVG picture itself.</param>
    /// <param name="scale">Pixels for one unit.</param>
    /// <param name="file">Where it comes from, for messages.</param>
    public static SKImage DrawText(string text, float scale, string file)
    {
        using var svg = new SKSvg();
        return Draw(svg.FromSvg(text), scale, file);
    }

    static SKImage Draw(SKPicture? picture, float scale, string file)
    {
        if (picture == null) throw new FormatException($"{file} is no SVG picture");
        var box = picture.CullRect;
        using var surface = SKSurface.Create(new SKImageInfo((int)MathF.Round(box.Width * scale), (int)MathF.Round(box.Height * scale)));
        surface.Canvas.Scale(scale);
        surface.Canvas.DrawPicture(picture);
        return surface.Snapshot();
    }

    /// <summary>
    /// The drawing library keeps what went into a filter and takes it again for the next shape with the same filter and the
    /// same bounds, whatever its colour. So every shape gets a filter of its own.
    /// </summary>
    static XDocument OwnFilters(XDocument drawing)
    {
        var filters = drawing.Descendants(s_svg + "filter").ToDictionary(f => $"url(#{(string?)f.Attribute("id")})");
        HashSet<string> taken = [];
        foreach (var use in drawing.Descendants().Select(e => e.Attribute("filter")).OfType<XAttribute>().ToList())
        {
            if (!filters.TryGetValue(use.Value, out var filter) || taken.Add(use.Value)) continue;
            var own = new XElement(filter);
            own.SetAttributeValue("id", $"own-filter-{taken.Count}");
            filter.AddAfterSelf(own);
            use.Value = $"url(#own-filter-{taken.Count})";
            taken.Add(use.Value);
        }
        return drawing;
    }

    /// <summary>
    /// A portrait holds groups <c>face-calm</c>, <c>face-angry</c> … below the hair and <c>brows-calm</c> … above it. They
    /// part it into the layers "back", "hair" and "front", between which one face and its brows are laid.
    /// </summary>
    public static XDocument OnlyLayer(XDocument portrait, string layer)
    {
        var all = portrait.Root!.Descendants().ToList();
        int End(XElement e) => all.IndexOf(e) + e.Descendants().Count() + 1;
        string Id(XElement e) => (string?)e.Attribute("id") ?? "";
        var faces = all.Where(e => Id(e).StartsWith("face-")).ToList();
        var brows = all.Where(e => Id(e).StartsWith("brows-")).ToList();
        var (from, to) = layer switch
        {
            "back" => (0, all.IndexOf(faces[0])),
            "hair" => (End(faces[^1]), all.IndexOf(brows[0])),
            "front" => (End(brows[^1]), all.Count),
            _ when all.Find(e => Id(e) == layer) is { } group => (all.IndexOf(group), End(group)),
            _ => throw new FormatException($"the portrait has no group \"{layer}\""),
        };
        var others = all.Where(e => e.Ancestors(s_svg + "defs").FirstOrDefault() == null && e.Name != s_svg + "defs"
            && (End(e) <= from || all.IndexOf(e) >= to)).ToList();
        foreach (var e in others) e.Remove();
        foreach (var e in faces.Concat(brows)) e.Attribute("display")?.Remove();
        return portrait;
    }
}
