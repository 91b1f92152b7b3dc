/*
 * Paints a laid-out text from shapes that it keeps between frames. Paint has Make turn the glyphs
 * of the letters shown so far into text blobs and pictures, then draws from back to front: shadow,
 * outline, marks, letters, pictures. Clear only marks the shapes as stale, and the next Paint
 * makes them anew. RichLabel calls it when the layout or the shown length changes, and it must fit
 * the layout and scale the canvas before Paint, since places here are in letters that are not
 * shrunk. Brushes and buffers are shared by all texts, so each step sets what it needs.
 */
using SkiaSharp;

namespace Engine;

/// <summary>Draws a text. Its shapes are made once, one for each stretch of a colour.</summary>
sealed class TextInk(Letters letters, TextShape shape, TextLayout layout)
{
    const float RubyOutline = 0.6f, CaretWidth = 0.08f, SelectionAlpha = 0.25f, LightLabel = 0.6f, DarkWord = 0.5f, Paler = 0.55f;

    static readonly SKTextBlobBuilder s_builder = new();
    static readonly SKPaint s_brush = new() { IsAntialias = true }, s_fade = new();
    static readonly SKPaint s_pen = new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round, Shader = EvenInk() };
    static readonly Dictionary<float, SKMaskFilter> s_blurs = [];
    /// <summary>
    /// Room for the run being gathered, shared by all texts. It only grows, and its content means
    /// nothing outside Make.
    /// </summary>
    static ushort[] s_ids = [];
    static SKPoint[] s_places = [];

    readonly List<(SKTextBlob Shape, Color? Color, bool IsRuby)> _parts = [];
    readonly List<(Sprite Sprite, SKRect Place)> _pictures = [];
    bool _isMade;

    public void Clear() => _isMade = false;

    public void Paint(SKCanvas canvas, RichLabel label, float alpha)
    {
        Make(label.ShownLength);
        // The label's own alpha is in this factor from here on, which is why its colour is used
        // with alpha 1 further down.
        alpha *= label.Color.A;
        var outline = label.OutlineColor.A > 0 ? label.OutlineWidth : 0;
        var hasShadow = label.ShadowColor.A > 0;
        // A layer is needed only if something lies behind see-through letters. They are then drawn
        // at full alpha and faded together.
        var isLayer = alpha < 1 && (outline > 0 || hasShadow);
        if (isLayer)
        {
            // What lies behind the letters must not shine through them.
            s_fade.ColorF = new(1, 1, 1, alpha);
            alpha = 1;
            canvas.SaveLayer(Extent(outline + (hasShadow ? label.ShadowBlur * 2 + label.ShadowOffset.Length() : 0)), s_fade);
        }
        if (hasShadow)
        {
            // The pen is shared, so the blur must be taken off again before outline and letters
            // are drawn.
            s_pen.MaskFilter = Blur(label.ShadowBlur);
            // The shadow is that of letter and outline together, hence stroke and fill. Its offset
            // counts upwards but the canvas downwards, so Y changes its sign.
            PaintBehind(canvas, Ink(label.ShadowColor, alpha), outline, SKPaintStyle.StrokeAndFill, new(label.ShadowOffset.X, -label.ShadowOffset.Y));
            s_pen.MaskFilter = null;
        }
        if (outline > 0) PaintBehind(canvas, Ink(label.OutlineColor, alpha), outline, SKPaintStyle.Stroke, default);
        if (label.Marks != TextMarks.None) PaintMarks(canvas, label.Marks, label.Color, alpha);
        s_pen.Style = SKPaintStyle.Fill;
        foreach (var (part, color, isRuby) in _parts)
        {
            // A reading takes RubyColor first, then the colour of its stretch, then the label's.
            s_pen.ColorF = Ink((isRuby ? label.RubyColor : null) ?? Readable(color, label.Color) ?? label.Color.WithAlpha(1), alpha);
            canvas.DrawText(part, 0, 0, s_pen);
        }
        // PaintMarks may have left the label's colour in the brush.
        s_brush.ColorF = Ink(Color.White, alpha);
        foreach (var (picture, place) in _pictures)
        {
            canvas.Translate(place.Left, place.Top);
            picture.Paint(canvas, new(place.Width, place.Height), s_brush);
            canvas.Translate(-place.Left, -place.Top);
        }
        if (isLayer) canvas.Restore();
    }

    /// <summary>The caret before a letter, or behind the last one.</summary>
    public SKRect CaretAt(int letter)
    {
        // The caret is centred on the gap and a little higher than a letter: at size 24 it is 1.92
        // wide and 28.8 high.
        var size = letters.Size;
        var x = layout.X(letter) - CaretWidth / 2 * size;
        var top = layout.Lines[layout.LineOf(letter)].Baseline - TextLayout.Rise * size;
        return new(x, top - 0.1f * size, x + CaretWidth * size, top + 1.1f * size);
    }

    void Make(int shownLength)
    {
        // A new shownLength has no effect until Clear was called.
        if (_isMade) return;
        _isMade = true;
        var count = letters.CountUntil(shownLength);
        foreach (var (part, _, _) in _parts) part.Dispose();
        _parts.Clear();
        _pictures.Clear();
        Make(shape.Glyphs, count, false);
        Make(shape.RubyGlyphs, count, true);
        for (var i = 0; i < count; i++)
            if (letters.StyleOf(i) is { Picture: { } picture, Size: var size })
            {
                // The middle of a letter's box lies 0.38 of its size above the baseline, 9.12 at
                // size 24.
                var middle = layout.Lines[layout.LineOf(i)].Baseline - (TextLayout.Rise - 0.5f) * size;
                var height = size * TextShape.PictureHeight;
                _pictures.Add((picture, SKRect.Create(layout.X(i), middle - height / 2, shape.WidthOf(i), height)));
            }
    }

    /// <summary>
    /// Glyphs must come in the order of their letters, since the line only moves forward and the
    /// loop stops at the first hidden letter. Glyphs of one face, size and colour form a run. A
    /// blob goes on over changes of face and size and ends where the colour changes, so red at 24
    /// followed by red at 32 is one part with two runs.
    /// </summary>
    void Make(List<Glyph> glyphs, int shown, bool isRuby)
    {
        if (s_ids.Length < glyphs.Count) (s_ids, s_places) = (new ushort[glyphs.Count * 2], new SKPoint[glyphs.Count * 2]);
        var (line, count) = (0, 0);
        for (var i = 0; i < glyphs.Count; i++)
        {
            var glyph = glyphs[i];
            if (glyph.Letter >= shown) break;
            while (glyph.Letter >= layout.Lines[line].End) line++;
            var place = new SKPoint(layout.X(glyph.Letter) + glyph.Offset.X, layout.Lines[line].Baseline + glyph.Offset.Y);
            // A reading appears with the letters below it.
            if (!isRuby || shown >= layout.Lines[line].End || place.X < layout.X(shown)) (s_ids[count], s_places[count++]) = (glyph.Id, place);

            var style = letters.StyleOf(glyph.Letter);
            // Looks ahead for hidden letters, so that the last run is stored before the loop
            // breaks off.
            var isLast = i + 1 == glyphs.Count || glyphs[i + 1].Letter >= shown;
            var next = isLast ? default : letters.StyleOf(glyphs[i + 1].Letter);
            if (!isLast && next.Size == style.Size && next.Color == style.Color && glyphs[i + 1].Face == glyph.Face) continue;
            var font = Font.Main.Faces[glyph.Face].InSize(isRuby ? style.Size * TextShape.RubySize : style.Size);
            // Readings still hidden can leave a run, or even a whole blob, empty.
            if (count > 0) s_builder.AddPositionedRun(s_ids.AsSpan(0, count), font, s_places.AsSpan(0, count));
            count = 0;
            if (!isLast && next.Color == style.Color) continue;
            if (s_builder.Build() is { } made) _parts.Add((made, style.Color, isRuby));
        }
    }

    SKRect Extent(float reach)
    {
        var extent = SKRect.Empty;
        foreach (var line in layout.Lines)
        {
            // The first line replaces the empty start, which would otherwise pull the corner at 0,
            // 0 into the area.
            var place = SKRect.Create(line.X, line.Top, line.Width, line.Height);
            extent = extent.IsEmpty ? place : SKRect.Union(extent, place);
        }
        // One letter size more on each side leaves room for glyphs that reach beyond their line.
        extent.Inflate(reach + letters.Size, reach + letters.Size);
        return extent;
    }

    void PaintBehind(SKCanvas canvas, SKColorF ink, float outline, SKPaintStyle style, SKPoint offset)
    {
        s_pen.ColorF = ink;
        // Without an outline the letters are only filled, as Skia draws a stroke of width 0 as a
        // hairline.
        s_pen.Style = outline > 0 ? style : SKPaintStyle.Fill;
        foreach (var (part, _, isRuby) in _parts)
        {
            // A stroke lies half inside the letter, so it is twice as wide: an outline of 2 needs
            // 4, and 2.4 for readings.
            s_pen.StrokeWidth = outline * 2 * (isRuby ? RubyOutline : 1);
            canvas.DrawText(part, offset.X, offset.Y, s_pen);
        }
    }

    void PaintMarks(SKCanvas canvas, in TextMarks marks, Color color, float alpha)
    {
        s_brush.ColorF = Ink(color.WithAlpha(SelectionAlpha), alpha);
        // The band is as high as the caret. An unset range runs from 0 to 0 and paints nothing.
        PaintStretch(canvas, marks.Selected, -1.1f, 0.1f);
        s_brush.ColorF = Ink(color.WithAlpha(1), alpha);
        PaintStretch(canvas, marks.Composed, 0.08f, 0.14f);
        if (marks.Caret >= 0) canvas.DrawRect(CaretAt(marks.Caret), s_brush);
    }

    /// <summary>A band behind or below letters, from one height to another, as shares of the size below their feet.</summary>
    void PaintStretch(SKCanvas canvas, Range stretch, float top, float bottom)
    {
        foreach (var line in layout.Lines)
        {
            // Each line paints its own part of the stretch. Range ends are read as plain numbers,
            // so they must count from the start.
            var (first, end) = (Math.Max(line.First, stretch.Start.Value), Math.Min(line.End, stretch.End.Value));
            if (first >= end) continue;
            var feet = line.Baseline + (1 - TextLayout.Rise) * letters.Size;
            // The right edge comes from the last letter's width, because the letter at end may
            // already stand on the next line.
            canvas.DrawRect(new(layout.X(first), feet + top * letters.Size, layout.X(end - 1) + shape.WidthOf(end - 1), feet + bottom * letters.Size), s_brush);
        }
    }

    /// <summary>Texts colour their words for light paper. A light label lies on the dark, where dark words would drown: there they are paler.</summary>
    static Color? Readable(Color? word, Color label) =>
        word is { Light: < DarkWord } dark && label.Light >= LightLabel ? Color.Lerp(dark, Color.White.WithAlpha(dark.A), Paler) : word;

    static SKColorF Ink(Color color, float alpha) => new(color.R, color.G, color.B, color.A * alpha);

    /// <summary>
    /// Skia makes light letters fatter and dark ones thinner, which clogs small kanji on dark paper. It can't tell the colour
    /// when a picture is drawn through the letters: here one that is the brush's colour all over.
    /// </summary>
    static SKShader EvenInk()
    {
        using var dot = new SKBitmap(new SKImageInfo(1, 1, SKColorType.Alpha8, SKAlphaType.Premul));
        dot.Erase(SKColors.White);
        return SKImage.FromBitmap(dot).ToShader();
    }

    static SKMaskFilter? Blur(float radius)
    {
        // No filter means a sharp shadow.
        if (radius <= 0) return null;
        // Filters are kept by radius. Skia wants a sigma, half the radius here: a blur of 4 gives
        // 2 and fades out at about 6, within the 8 that Paint allows for.
        if (!s_blurs.TryGetValue(radius, out var blur)) s_blurs[radius] = blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, radius / 2);
        return blur;
    }
}
