namespace Engine;

/// <summary>A sign as drawn, with its distance from the left end of its letter on the baseline.</summary>
readonly record struct Glyph(ushort Id, int Face, int Letter, Vector2 Offset);

/// <summary>The glyphs of a text and the width of each letter, whatever lines it will be broken into.</summary>
sealed class TextShape(Letters letters)
{
    public const float RubySize = 0.5f;
    /// <summary>Height of a picture in the text, as a share of the size.</summary>
    public const float PictureHeight = 1.1f;

    const float RubyRise = 0.98f;
    /// <summary>How far a reading may reach over kana beside its kanji, as a share of the size.</summary>
    const float RubyOverhang = 0.25f;

    float[] _widths = [];

    public List<Glyph> Glyphs { get; } = [];

    /// <summary>The readings, each glyph counted from the first letter below.</summary>
    public List<Glyph> RubyGlyphs { get; } = [];

    /// <summary>The width of the longest line when none is broken.</summary>
    public float LongestLine { get; private set; }

    public float WidthOf(int letter) => _widths[letter];

    public void Measure(Font font)
    {
        Glyphs.Clear();
        RubyGlyphs.Clear();
        if (_widths.Length < letters.Count) _widths = new float[Math.Max(8, letters.Count)];
        _widths.AsSpan().Clear();
        if (font.Faces.Length > 0)
        {
            for (var i = 0; i < letters.Count;) i = Shape(font, i);
            Tighten();
            for (var i = 0; i < letters.Count;) i = letters.StyleOf(i).Ruby > 0 ? AddRuby(font, i) : i + 1;
        }
        var width = LongestLine = 0;
        for (var i = 0; i < letters.Count; i++) LongestLine = Math.Max(LongestLine, width = letters.Signs[i] == '\n' ? 0 : width + _widths[i]);
    }

    /// <summary>Shapes what can be shaped together from this letter on, and tells where it ends.</summary>
    int Shape(Font font, int first)
    {
        var signs = letters.Signs;
        var style = letters.StyleOf(first);
        if (style.Picture is { } picture) _widths[first] = picture.WidgetSize.X / picture.WidgetSize.Y * PictureHeight * style.Size;
        if (style.Picture is not null || signs[first] == '\n') return first + 1;

        var number = font.FaceOf(signs, first);
        var end = first + 1;
        while (end < signs.Length && signs[end] != '\n' && letters.StyleNumber(end) == letters.StyleNumber(first)
            && (LineBreaks.BelongsToSignBefore(signs[end]) || font.FaceOf(signs, end) == number)) end++;
        var shaped = font.Faces[number].Shape(signs[first..end]);
        for (var i = 0; i < shaped.Count; i++)
        {
            var letter = first + shaped.Place(i);
            var width = shaped.Width(i) * style.Size;
            var offset = shaped.Offset(i) * style.Size + new Vector2(_widths[letter], 0);
            if (style.Pitch > 0 && width > 0)
            {
                offset.X += (style.Pitch - width) / 2;
                width = style.Pitch;
            }
            Glyphs.Add(new(shaped.Id(i), number, letter, offset));
            _widths[letter] += width;
        }
        return end;
    }

    void Tighten()
    {
        var signs = letters.Signs;
        for (var i = 0; i + 1 < signs.Length; i++)
        {
            if (!LineBreaks.MeetsTightly(signs[i], signs[i + 1])) continue;
            var style = letters.StyleOf(i);
            if (style.Pitch == 0 && _widths[i] > style.Size * 0.99f) _widths[i] -= style.Size / 2;
        }
    }

    /// <summary>Puts the reading over its letters, evenly spread, and tells where they end.</summary>
    int AddRuby(Font font, int first)
    {
        var style = letters.StyleOf(first);
        var end = first;
        var room = 0f;
        for (; end < letters.Count && letters.StyleOf(end).Ruby == style.Ruby; end++) room += _widths[end];
        var reading = letters.Rubies[style.Ruby - 1];
        if (reading.Length == 0) return end;

        var number = font.FaceOf(reading, 0);
        var shaped = font.Faces[number].Shape(reading);
        var width = 0f;
        for (var i = 0; i < shaped.Count; i++) width += shaped.Width(i) * style.Size * RubySize;
        var before = MayReachOver(first - 1) ? RubyOverhang * style.Size : 0;
        var after = MayReachOver(end) ? RubyOverhang * style.Size : 0;
        if (width > room + before + after)
        {
            Spread(first, end, width - room - before - after);
            room = width - before - after;
        }
        var lacking = Math.Max(0, width - room);
        var gap = Math.Max(0, room - width) / shaped.Count;
        var x = gap / 2 - (lacking > 0 ? lacking * before / (before + after) : 0);
        for (var i = 0; i < shaped.Count; i++)
        {
            RubyGlyphs.Add(new(shaped.Id(i), number, first, shaped.Offset(i) * style.Size * RubySize + new Vector2(x, -RubyRise * style.Size)));
            x += shaped.Width(i) * style.Size * RubySize + gap;
        }
        return end;
    }

    /// <summary>Moves letters apart: one part of the new room at each end, two between them.</summary>
    void Spread(int first, int end, float more)
    {
        var part = more / (end - first) / 2;
        for (var i = first; i < end; i++) _widths[i] += part * 2;
        for (var i = 0; i < Glyphs.Count; i++)
            if (Glyphs[i].Letter >= first && Glyphs[i].Letter < end) Glyphs[i] = Glyphs[i] with { Offset = Glyphs[i].Offset + new Vector2(part, 0) };
    }

    bool MayReachOver(int letter) =>
        letter >= 0 && letter < letters.Count && letters.StyleOf(letter).Ruby == 0 && LineBreaks.IsKanaOrStop(letters.Signs[letter]);
}
