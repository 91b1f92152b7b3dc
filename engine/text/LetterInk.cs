/*
 * Turns a laid-out text into Skia text blobs once and paints them as often as needed. Fill
 * rebuilds blobs and sprite places only when the ink is new or cleared; Paint then draws shadow,
 * outline, letters and sprites, each over the last. Builder, brush and glyph arrays are shared by
 * all instances, so only one may fill or paint at a time.
 */
using SkiaSharp;

namespace Engine;

/// <summary>The drawn shapes of a text: one for each stretch of a colour.</summary>
sealed class LetterInk
{
    const float RubyOutline = 0.6f;

    static readonly SKTextBlobBuilder s_builder = new();
    static readonly SKPaint s_brush = new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };
    static readonly Dictionary<float, SKMaskFilter> s_blurs = [];
    static ushort[] s_ids = [];
    static SKPoint[] s_places = [];

    readonly List<(SKTextBlob Shape, Color? Color, bool IsRuby)> _parts = [];
    readonly List<(Sprite Sprite, SKRect Place)> _sprites = [];
    bool _isFilled;

    /// <summary>
    /// Only marks the ink as stale; the old shapes stay until the next Fill disposes them.
    /// </summary>
    public void Clear() => _isFilled = false;

    /// <summary>
    /// A sprite's box is 1.1 sizes high with its middle 0.38 sizes above the baseline: at size 20
    /// and baseline 100 it reaches from 81.4 to 103.4.
    /// </summary>
    public void Fill(Letters letters, TextLayout layout)
    {
        if (_isFilled) return;
        _isFilled = true;
        foreach (var (shape, _, _) in _parts) shape.Dispose();
        _parts.Clear();
        _sprites.Clear();
        Add(letters, layout, layout.Glyphs, 1, false);
        Add(letters, layout, layout.RubyGlyphs, 0.5f, true);
        foreach (var line in layout.Lines)
            for (var i = line.First; i < line.End; i++)
                if (letters.StyleOf(i) is { Sprite: { } sprite, Size: var size })
                    _sprites.Add((sprite, SKRect.Create(layout.X(i), line.Baseline - size * 0.38f - size * 0.55f, layout.WidthOf(i), size * 1.1f)));
    }

    /// <summary>
    /// A run ends where size, colour or face changes, a part only where the colour does: red 20,
    /// red 30, blue 20 give three runs in two parts.
    /// </summary>
    void Add(Letters letters, TextLayout layout, List<TextLayout.Glyph> glyphs, float share, bool isRuby)
    {
        if (s_ids.Length < glyphs.Count) (s_ids, s_places) = (new ushort[glyphs.Count * 2], new SKPoint[glyphs.Count * 2]);
        // Only moves forward, so the glyphs must come in the order of their lines.
        var line = 0;
        var count = 0;
        for (var i = 0; i < glyphs.Count; i++)
        {
            var glyph = glyphs[i];
            while (glyph.Letter >= layout.Lines[line].End) line++;
            s_ids[count] = glyph.Id;
            s_places[count++] = new(layout.X(glyph.Letter) + glyph.Offset.X, layout.Lines[line].Baseline + glyph.Offset.Y);
            var style = letters.StyleOf(glyph.Letter);
            // After the last glyph this is a default style of size 0; a letter of any other size
            // differs from it, which closes the last run.
            var next = i + 1 < glyphs.Count ? letters.StyleOf(glyphs[i + 1].Letter) : default;
            if (next.Size == style.Size && next.Color == style.Color && glyphs[i + 1].Face == glyph.Face) continue;
            s_builder.AddPositionedRun(s_ids.AsSpan(0, count), Font.Main.Faces[glyph.Face].InSize(style.Size * share), s_places.AsSpan(0, count));
            count = 0;
            if (i + 1 < glyphs.Count && next.Color == style.Color) continue;
            if (s_builder.Build() is { } shape) _parts.Add((shape, style.Color, isRuby));
        }
    }

    public void Paint(SKCanvas canvas, RichLabel label, float alpha)
    {
        var outline = label.OutlineColor.A > 0 ? label.OutlineWidth : 0;
        if (label.ShadowColor.A > 0)
        {
            s_brush.MaskFilter = Blur(label.ShadowBlur);
            s_brush.Style = outline > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
            // The canvas counts y downwards, so a positive ShadowOffset.Y moves the shadow up.
            PaintAll(canvas, label.ShadowColor, outline, alpha * label.Color.A, new(label.ShadowOffset.X, -label.ShadowOffset.Y));
            // The brush is shared, so a filter left on it would blur the outline and the letters
            // too.
            s_brush.MaskFilter = null;
        }
        if (outline > 0)
        {
            s_brush.Style = SKPaintStyle.Stroke;
            PaintAll(canvas, label.OutlineColor, outline, alpha * label.Color.A, default);
        }
        s_brush.Style = SKPaintStyle.Fill;
        foreach (var (shape, color, isRuby) in _parts)
        {
            // The label's alpha is multiplied in below, so its own colour enters opaque; otherwise
            // an alpha of 0.5 would count as 0.25.
            var ink = isRuby && label.RubyColor is { } ruby ? ruby : color ?? label.Color.WithAlpha(1);
            s_brush.ColorF = new(ink.R, ink.G, ink.B, ink.A * label.Color.A * alpha);
            canvas.DrawText(shape, 0, 0, s_brush);
        }
        s_brush.ColorF = new(1, 1, 1, label.Color.A * alpha);
        foreach (var (sprite, place) in _sprites)
        {
            canvas.Save();
            canvas.Translate(place.Left, place.Top);
            sprite.Paint(canvas, new(place.Width, place.Height), s_brush);
            canvas.Restore();
        }
    }

    void PaintAll(SKCanvas canvas, Color color, float outline, float alpha, Vector2 offset)
    {
        s_brush.ColorF = new(color.R, color.G, color.B, color.A * alpha);
        foreach (var (shape, _, isRuby) in _parts)
        {
            // A stroke lies half inside the letter, where the fill covers it, hence the doubling:
            // an outline of 3 needs a width of 6, or 3.6 for ruby.
            s_brush.StrokeWidth = outline * 2 * (isRuby ? RubyOutline : 1);
            canvas.DrawText(shape, offset.X, offset.Y, s_brush);
        }
    }

    static SKMaskFilter? Blur(float radius)
    {
        if (radius <= 0) return null;
        if (!s_blurs.TryGetValue(radius, out var blur)) s_blurs[radius] = blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, radius / 2);
        return blur;
    }
}
