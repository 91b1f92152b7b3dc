namespace Engine;

/// <summary>A laid-out line: its letters, and its place from the upper left corner of the text.</summary>
public readonly record struct TextLine(int First, int End, float X, float Width, float Top, float Height, float Baseline)
{
    /// <summary>Blanks and the line's end count too.</summary>
    public int LetterCount => End - First;
}

/// <summary>
/// Letters in lines. First they are measured, then broken into lines of a width; only the second step is done again when the
/// width changes. Counts from the upper left corner, y down.
/// </summary>
sealed class TextLayout
{
    /// <summary>A letter stands in the middle of its line: as high as the font's size, this much of it above the baseline.</summary>
    const float Rise = 0.88f;
    const float RubySize = 0.5f, RubyRise = 0.98f;
    /// <summary>Lines with ruby are at least this far apart, as a share of the size.</summary>
    const float RubyLineHeight = 1.72f;
    /// <summary>How far ruby may reach over kana beside its kanji, as a share of the size.</summary>
    const float RubyOverhang = 0.25f;
    const float SpriteHeight = 1.1f;

    public record struct Glyph(ushort Id, int Face, int Letter, Vector2 Offset);
    record struct Box(float Width, float X);

    readonly Letters _letters;
    readonly List<Glyph> _glyphs = [], _rubyGlyphs = [];
    readonly List<TextLine> _lines = [];
    Box[] _boxes = [];

    public TextLayout(Letters letters) => _letters = letters;

    public List<Glyph> Glyphs => _glyphs;
    /// <summary>The readings; their offsets count from the first letter below.</summary>
    public List<Glyph> RubyGlyphs => _rubyGlyphs;
    public List<TextLine> Lines => _lines;
    public float Height { get; private set; }
    public float Width { get; private set; }

    /// <summary>The width of the longest line when none is broken.</summary>
    public float LongestLine { get; private set; }

    public float X(int letter) => _boxes[letter].X;
    public float WidthOf(int letter) => _boxes[letter].Width;

    /// <summary>Finds the glyphs and widths of all letters.</summary>
    public void Measure(Font font)
    {
        _glyphs.Clear();
        _rubyGlyphs.Clear();
        if (_boxes.Length < _letters.Count) _boxes = new Box[Math.Max(8, _letters.Count)];
        for (var i = 0; i < _letters.Count;)
        {
            var style = _letters.StyleOf(i);
            var first = i;
            if (_letters.Signs[i] is '\n' or Letters.Picture && (_letters.Signs[i] == '\n' || style.Sprite is not null))
            {
                _boxes[i++] = new(style.Sprite is { } sprite ? sprite.WidgetSize.X / sprite.WidgetSize.Y * SpriteHeight * style.Size : 0, 0);
                continue;
            }
            var face = FaceOf(font, i);
            do i++;
            while (i < _letters.Count && _letters.StyleNumber(i) == _letters.StyleNumber(first) && _letters.Signs[i] is not '\n'
                && (LineBreaks.IsPartOfSignBefore(_letters.Signs[i]) || FaceOf(font, i) == face));
            if (font.Faces.Length > 0) Shape(font.Faces[face], face, first, i, style);
        }
        Tighten();
        for (var i = 0; i < _letters.Count; i++)
            if (_letters.StyleOf(i).Ruby is > 0 and var ruby && (i == 0 || _letters.StyleOf(i - 1).Ruby != ruby)) AddRuby(font, i, ruby);
        LongestLine = 0;
        var width = 0f;
        for (var i = 0; i < _letters.Count; i++) LongestLine = Math.Max(LongestLine, width = _letters.Signs[i] == '\n' ? 0 : width + _boxes[i].Width);
    }

    int FaceOf(Font font, int letter)
    {
        var sign = _letters.Signs[letter];
        return font.FaceOf(char.IsHighSurrogate(sign) && letter + 1 < _letters.Count && char.IsLowSurrogate(_letters.Signs[letter + 1])
            ? char.ConvertToUtf32(sign, _letters.Signs[letter + 1]) : sign);
    }

    void Shape(FontFace face, int number, int first, int end, in LetterStyle style)
    {
        _boxes.AsSpan(first, end - first).Clear();
        var shaped = face.Shape(_letters.Signs[first..end]);
        for (var i = 0; i < shaped.Count; i++)
        {
            var letter = first + shaped.Place(i);
            var width = shaped.Width(i) * style.Size;
            var offset = shaped.Offset(i) * style.Size + new Vector2(_boxes[letter].Width, 0);
            if (style.Pitch > 0 && width > 0)
            {
                offset.X += (style.Pitch - width) / 2;
                width = style.Pitch;
            }
            _glyphs.Add(new(shaped.Id(i), number, letter, offset));
            _boxes[letter].Width += width;
        }
    }

    /// <summary>Between two brackets or stops there is room for one only.</summary>
    void Tighten()
    {
        for (var i = 0; i + 1 < _letters.Count; i++)
        {
            var (sign, next) = (_letters.Signs[i], _letters.Signs[i + 1]);
            var half = _letters.StyleOf(i).Size / 2;
            if (_boxes[i].Width < half * 2 - 0.01f || _letters.StyleOf(i).Pitch > 0) continue;
            if (LineBreaks.HasRoomAfter(sign) && (LineBreaks.HasRoomAfter(next) || LineBreaks.HasRoomBefore(next))
                || LineBreaks.HasRoomBefore(sign) && LineBreaks.HasRoomBefore(next)) _boxes[i].Width -= half;
        }
    }

    void AddRuby(Font font, int first, int number)
    {
        var end = first;
        var below = 0f;
        for (; end < _letters.Count && _letters.StyleOf(end).Ruby == number; end++) below += _boxes[end].Width;
        var text = _letters.Rubies[number - 1];
        if (text.Length == 0 || font.Faces.Length == 0) return;
        var size = _letters.StyleOf(first).Size * RubySize;
        var face = font.FaceOf(text[0]);
        var shaped = font.Faces[face].Shape(text);
        var width = 0f;
        for (var i = 0; i < shaped.Count; i++) width += shaped.Width(i) * size;

        var overhang = RubyOverhang * _letters.StyleOf(first).Size;
        var room = below + (TakesOverhang(first - 1) ? overhang : 0) + (TakesOverhang(end) ? overhang : 0);
        if (width > room)
        {
            // The kanji move apart: one part of the missing room at each end, two between them.
            var part = (width - room) / (end - first) / 2;
            for (var i = 0; i < _glyphs.Count; i++)
                if (_glyphs[i].Letter >= first && _glyphs[i].Letter < end) _glyphs[i] = _glyphs[i] with { Offset = _glyphs[i].Offset + new Vector2(part, 0) };
            for (var i = first; i < end; i++) _boxes[i].Width += part * 2;
            below += width - room;
        }
        var gap = Math.Max(0, below - width) / shaped.Count;
        var x = width > below ? TakesOverhang(first - 1) ? TakesOverhang(end) ? (below - width) / 2 : below - width : 0 : gap / 2;
        for (var i = 0; i < shaped.Count; i++)
        {
            _rubyGlyphs.Add(new(shaped.Id(i), face, first, shaped.Offset(i) * size + new Vector2(x, -RubyRise * size / RubySize)));
            x += shaped.Width(i) * size + gap;
        }
    }

    bool TakesOverhang(int letter) =>
        letter >= 0 && letter < _letters.Count && _letters.StyleOf(letter).Ruby == 0 && _letters.Signs[letter] is >= '\u3000' and < '\u3400' or >= '\uFF00';

    /// <summary>Breaks the text into lines, as wide as given at most, and places them below each other.</summary>
    public void Break(float width, bool wraps, float lineHeight, float align)
    {
        _lines.Clear();
        (Height, Width) = (0, 0);
        var hasRuby = _letters.Rubies.Count > 0;
        for (var i = 0; i < _letters.Count || _lines.Count == 0 || i > 0 && i == _letters.Count && _letters.Signs[i - 1] == '\n' && _lines[^1].First != i;)
        {
            var end = wraps ? FindEnd(i, width) : EndOfParagraph(i);
            Add(i, end, width, lineHeight, align, hasRuby);
            i = end;
        }
    }

    int EndOfParagraph(int first)
    {
        var length = _letters.Signs[first..].IndexOf('\n');
        return length < 0 ? _letters.Count : first + length + 1;
    }

    int FindEnd(int first, float width)
    {
        var signs = _letters.Signs;
        var (x, lastBreak) = (0f, first);
        for (var i = first; i < signs.Length; i++)
        {
            if (signs[i] == '\n') return i + 1;
            if (i > first && MayBreak(i)) lastBreak = i;
            var ink = _boxes[i].Width;
            x += ink;
            if (signs[i] == ' ' || ink == 0) continue;
            var empty = LineBreaks.HasRoomAfter(signs[i]) ? _letters.StyleOf(i).Size / 2 : 0;
            if (i > first && x - empty > width + 0.05f) return lastBreak > first ? lastBreak : i;
        }
        return signs.Length;
    }

    bool MayBreak(int letter)
    {
        var ruby = _letters.StyleOf(letter).Ruby;
        return (ruby == 0 || _letters.StyleOf(letter - 1).Ruby != ruby) && LineBreaks.Between(_letters.Signs[letter - 1], _letters.Signs[letter]);
    }

    void Add(int first, int end, float width, float lineHeight, float align, bool hasRuby)
    {
        var signs = _letters.Signs;
        var size = 0f;
        var hasOwnRuby = false;
        for (var i = first; i < end; i++)
        {
            var style = _letters.StyleOf(i);
            size = Math.Max(size, style.Size);
            hasOwnRuby |= style.Ruby > 0;
        }
        if (first == end) size = _letters.Styles.Count > 0 ? _letters.Styles[^1].Size : 0;

        // Blanks where the line was broken don't count, nor does the empty half of a bracket at either end.
        var seen = end;
        while (seen > first && signs[seen - 1] is ' ' or '\n') seen--;
        var length = 0f;
        for (var i = first; i < seen; i++) length += _boxes[i].Width;
        var before = seen > first && LineBreaks.HasRoomBefore(signs[first]) ? _letters.StyleOf(first).Size / 2 : 0;
        var after = seen > first && LineBreaks.HasRoomAfter(signs[seen - 1]) ? _letters.StyleOf(seen - 1).Size / 2 : 0;
        var side = first < end ? _letters.StyleOf(first).Align ?? align : align;
        var x = (width - length + before + after) * side - before * side;
        if (!float.IsFinite(x)) x = 0;
        var place = x;
        for (var i = first; i < end; i++)
        {
            _boxes[i].X = place;
            place += _boxes[i].Width;
        }

        // All lines below the first are equally far apart, with ruby or without.
        var leading = (lineHeight - 1) * size;
        var above = hasOwnRuby || hasRuby && _lines.Count > 0 ? Math.Max(0, RubyLineHeight - lineHeight) * size : 0;
        var height = above + lineHeight * size;
        _lines.Add(new(first, end, x, length, Height, height, Height + above + leading / 2 + Rise * size));
        Height += height;
        Width = Math.Max(Width, length - after);
    }
}
