// Draws a screen from pieces: one command a line, fields separated by tabs. compose FOLDER SCENE OUT.png
using SkiaSharp; using Svg.Skia; using System.Globalization; using System.Text.Json;
// Scene files write decimals with a point, and float.Parse below follows the current culture, so
// the machine's own must not apply.
CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
const string Font = "/usr/share/fonts/opentype/noto/NotoSansCJK-Bold.ttc";
var root = args[0]; var face = SKTypeface.FromFile(Font, 0);
var json = Path.Combine(root, "pieces.json");
// Only the "piece" command reads this, so a folder without pieces.json can still serve scenes that
// don't use it.
var pieces = File.Exists(json) ? JsonDocument.Parse(File.ReadAllText(json)).RootElement.GetProperty("pieces") : default;
var cache = new Dictionary<string, SKImage>();
// Draws an SVG into an image once for each file and scale. The images stay in the cache for all
// scenes of the run, so callers must not dispose them. Sizes are rounded to whole pixels: a width
// of 10.4 at scale 2 gives 21.
SKImage Load(string file, float scale)
{
    if (cache.TryGetValue(file + scale, out var hit)) return hit;
    using var svg = new SKSvg();
    svg.Settings.TypefaceProviders!.Insert(0, new Svg.Skia.TypefaceProviders.CustomTypefaceProvider(Font, 0));
    var picture = svg.Load(Path.IsPathRooted(file) ? file : Path.Combine(root, file)) ?? throw new Exception(file);
    var box = picture.CullRect;
    using var s = SKSurface.Create(new SKImageInfo((int)MathF.Round(box.Width * scale), (int)MathF.Round(box.Height * scale)));
    s.Canvas.Scale(scale); s.Canvas.DrawPicture(picture);
    return cache[file + scale] = s.Snapshot();
}
// After the folder the arguments come in pairs, scene and output; a last one without a partner is
// ignored.
for (var a = 1; a + 1 < args.Length; a += 2)
{
    // These stay unset until a "size" line makes them, so it has to come before any drawing.
    SKSurface surface = null!; SKCanvas c = null!; SKImageInfo info = default;
    foreach (var line in File.ReadLines(args[a]))
    {
        var f = line.Split('\t'); if (line == "") continue;
        // A field that is missing or empty gives the default, so a line can skip one in the
        // middle.
        float N(int i, float d = 0) => i < f.Length && f[i] != "" ? float.Parse(f[i]) : d;
        switch (f[0])
        {
            case "size": info = new SKImageInfo((int)N(1), (int)N(2)); surface = SKSurface.Create(info); c = surface.Canvas; c.Clear(f.Length > 3 ? SKColor.Parse(f[3]) : SKColors.Transparent); break;
            case "picture": // file x y scale tint alpha: the whole file, its corner at x y
            {
                var k = N(4, 1); var img = Load(f[1], k); using var p = new SKPaint();
                // Modulate multiplies the colours: white parts take on the tint, black ones stay
                // black.
                if (f.Length > 5 && f[5] != "") p.ColorFilter = SKColorFilter.CreateBlendMode(SKColor.Parse(f[5]), SKBlendMode.Modulate);
                if (f.Length > 6) p.Color = p.Color.WithAlpha((byte)(255 * N(6)));
                c.DrawImage(img, N(2), N(3), new SKSamplingOptions(SKFilterMode.Linear), p); break;
            }
            case "piece": // name x y w h alpha: x y w h is the widget, shadows lie outside
            {
                var e = pieces.GetProperty(f[1]); float[] Q(string n) => e.GetProperty(n).EnumerateArray().Select(v => v.GetSingle()).ToArray();
                var img = Load("pieces/" + f[1] + ".svg", 1); float[] size = Q("size"), m = Q("margin"), s = Q("slice");
                float w = N(4, size[0]), h = N(5, size[1]); using var p = new SKPaint(); if (f.Length > 6) p.Color = p.Color.WithAlpha((byte)(255 * N(6)));
                // The image holds the margins as well, in the order left, top, right, bottom. With
                // x 10, width 100 and margins of 4, it is drawn from 6 and 108 wide.
                var to = SKRect.Create(N(2) - m[0], N(3) - m[1], w + m[0] + m[2], h + m[1] + m[3]);
                // At its natural size the piece is drawn as it is. Otherwise the slice, measured
                // inwards from the image's edges, keeps the corners unstretched: with 108 pixels
                // and slices of 20, only the columns from 20 to 88 stretch in width.
                if (w == size[0] && h == size[1]) c.DrawImage(img, to.Left, to.Top, new SKSamplingOptions(SKFilterMode.Linear), p);
                else c.DrawImageNinePatch(img, new SKRectI((int)s[0], (int)s[1], img.Width - (int)s[2], img.Height - (int)s[3]), to, SKFilterMode.Linear, p);
                break;
            }
            case "text": // x y size colour align text
            {
                using var font = new SKFont(face, N(3)) { Subpixel = true, Edging = SKFontEdging.Antialias }; using var p = new SKPaint { Color = SKColor.Parse(f[4]), IsAntialias = true };
                // The y is the baseline of the text, not its top.
                c.DrawText(f[6], N(1), N(2), f[5] == "middle" ? SKTextAlign.Center : f[5] == "end" ? SKTextAlign.Right : SKTextAlign.Left, font, p); break;
            }
            case "fill": { using var p = new SKPaint { Color = SKColor.Parse(f[1]) }; if (f.Length > 5) c.DrawRect(N(2), N(3), N(4), N(5), p); else c.DrawPaint(p); break; }
            // Each clip narrows the one before it, and "unclip" takes back the latest.
            case "clip": c.Save(); c.ClipRect(SKRect.Create(N(1), N(2), N(3), N(4)), SKClipOperation.Intersect, true); break;
            case "unclip": c.Restore(); break;
            case "grain": { using var p = new SKPaint { Color = SKColors.White.WithAlpha((byte)(255 * N(1, .5f))) }; using var t = Load("pieces/paper-grain.svg", 1).ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat); p.Shader = t; c.DrawPaint(p); break; }
            // Blurs what has been drawn so far; later commands stay sharp. Clamp repeats the edge
            // pixels, so the borders don't fade out.
            case "blur": { using var img = surface.Snapshot(); using var p = new SKPaint { ImageFilter = SKImageFilter.CreateBlur(N(1), N(1), SKShaderTileMode.Clamp) }; c.DrawImage(img, 0, 0, new SKSamplingOptions(SKFilterMode.Linear), p); break; }
        }
    }
    using var snap = surface.Snapshot(); using var data = snap.Encode(SKEncodedImageFormat.Png, 100); File.WriteAllBytes(args[a + 1], data.ToArray());
    surface.Dispose();
}
