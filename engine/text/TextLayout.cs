namespace Engine;

/// <summary>A laid-out line: its letters, and its place from the upper left corner of the text.</summary>
public readonly record struct TextLine(int First, int End, float X, float Width, float Top, float Height, float Baseline)
{
    /// <summary>Blanks and the line's end count too.</summary>
    public int LetterCount => End - First;
}

/// <summary>How lines are made.</summary>
readonly record struct LineRules(bool Wraps, bool Shrinks, float LineHeight, Vector2 Align);

/// <summary>The letters of a text in lines. Counts from the upper left corner of the rectangle, y down, in letters that are not shrunk.</summary>
sealed class TextLayout(Letters letters, TextShape shape)
{
    /// <summary>How much of a letter stands above the baseline. With the rest below it is as high as its size, in the middle of the line.</summary>
    public const float Rise = 0.88f;

    /// <summary>Lines with readings are at least this far apart, as a share of the size.</summary>
    const float RubyLineHeight = 1.72f;
    const float Smallest = 0.5f, ShrinkStep = 0.97f, Tolerance = 0.05f;
    static readonly float[] s_phraseShares = [0.75f, 0.35f]; // of a line
    const int FewLetters = 4;

    readonly List<TextLine> _lines = [];
    float[] _x = [];
    float _width, _height, _room;

    public IReadOnlyList<TextLine> Lines => _lines;

    /// <summary>What all letters were made smaller by.</summary>
    public float Scale { get; private set; } = 1;

    /// <summary>Where the first line begins.</summary>
    public float Top { get; private set; }

    /// <summary>Of all lines, as seen.</summary>
    public float Height => _height * Scale;

    public void Fit(Vector2 size, LineRules rules)
    {
        if (_x.Length < letters.Count) _x = new float[Math.Max(8, letters.Count)];
        Scale = 1;
        _room = size.Y + Tolerance;
        Break(size.X, rules);
        while (rules.Shrinks && Scale > Smallest && (_width * Scale > size.X + Tolerance || Height > size.Y + Tolerance))
        {
            Scale = Math.Max(Smallest, rules.Wraps ? Scale * ShrinkStep : Math.Min(size.X / _width, size.Y / _height));
            _room = (size.Y + Tolerance) / Scale;
            Break(size.X / Scale, rules);
        }
        Top = (size.Y / Scale - _height) * (1 - rules.Align.Y);
    }

    public int LineOf(int letter)
    {
        var line = _lines.Count - 1;
        while (line > 0 && letter < _lines[line].First) line--;
        return line;
    }

    /// <summary>The left end of a letter, or the right end of the text.</summary>
    public float X(int letter) => letter < letters.Count ? _x[letter]
        : letter == _lines[^1].First ? _lines[^1].X
        : _x[letter - 1] + shape.WidthOf(letter - 1);

    /// <summary>The letter at a point, or none.</summary>
    public int? LetterAt(Vector2 point)
    {
        point.Y -= Top;
        foreach (var line in _lines)
            if (point.Y >= line.Top && point.Y < line.Top + line.Height)
                for (var i = line.First; i < line.End; i++)
                    if (point.X >= _x[i] && point.X < _x[i] + shape.WidthOf(i)) return i;
        return null;
    }

    /// <summary>The place between two letters that is nearest to a point: the number of the letter behind it.</summary>
    public int GapAt(Vector2 point)
    {
        var line = _lines[^1];
        for (var i = _lines.Count - 2; i >= 0 && point.Y - Top < _lines[i].Top + _lines[i].Height; i--) line = _lines[i];
        for (var i = line.First; i < line.End; i++)
            if (letters.Signs[i] == '\n' || shape.WidthOf(i) > 0 && point.X < _x[i] + shape.WidthOf(i) / 2) return i;
        return line.End;
    }

    /// <summary>
    /// Breaks the text into lines, at most this wide, and places them below each other. Lines end with a phrase, unless that takes more of them
    /// than one that has room.
    /// The end of a word never stands alone in the last line, if the line above can spare a phrase.
    /// </summary>
    void Break(float width, in LineRules rules)
    {
        Break(width, rules, givenUp: 0);
        if (!rules.Wraps || _lines.Count < 2) return;
        var fewest = _lines.Count;
        foreach (var share in s_phraseShares)
        {
            Break(width, rules, givenUp: width * share);
            if (_lines.Count <= fewest || _lines.Count == fewest + 1 && _height <= _room) return;
        }
        Break(width, rules, givenUp: 0);
    }

    void Break(float width, in LineRules rules, float givenUp)
    {
        _lines.Clear();
        (_width, _height) = (0, 0);
        var first = 0;
        do
        {
            var end = EndOfLine(first, rules.Wraps ? width : float.PositiveInfinity, givenUp);
            if (LeavesFew(end)) end = PhraseBefore(end, first, width);
            Add(first, end, width, rules);
            first = end;
        } while (first < letters.Count);
        if (first > 0 && letters.Signs[^1] == '\n') Add(first, first, width, rules);
    }

    /// <param name="givenUp">So much of the width may stay empty for a line that ends with a phrase.</param>
    int EndOfLine(int first, float width, float givenUp)
    {
        var signs = letters.Signs;
        var (x, lastBreak, lastPhrase) = (0f, first, first);
        for (var i = first; i < signs.Length; i++)
        {
            if (signs[i] == '\n') return i + 1;
            if (i > first && MayBreakBefore(i))
            {
                lastBreak = i;
                if (x >= width - givenUp && IsPhraseBefore(i, first, width)) lastPhrase = i;
            }
            x += shape.WidthOf(i);
            if (i == first || signs[i] == ' ' || shape.WidthOf(i) == 0) continue;
            if (x - RoomAfter(i) > width + Tolerance) return lastPhrase > first ? lastPhrase : lastBreak > first ? lastBreak : i;
        }
        return signs.Length;
    }

    /// <summary>Whether the paragraph has one more line, of hardly any letters.</summary>
    bool LeavesFew(int end)
    {
        var signs = letters.Signs;
        if (end == signs.Length || signs[end - 1] == '\n') return false;
        var left = 0;
        for (var i = end; i < signs.Length && signs[i] != '\n'; i++)
            if (char.IsLetterOrDigit(signs[i]) && ++left == FewLetters) return false;
        return true;
    }

    /// <summary>Where the last phrase of a line begins that fits the next line together with the end of the paragraph; else the line's end.</summary>
    int PhraseBefore(int end, int first, float width)
    {
        var signs = letters.Signs;
        var last = end;
        var x = 0f;
        for (; last < signs.Length && signs[last] != '\n'; last++) x += shape.WidthOf(last);
        x -= RoomAfter(last - 1);
        var found = end;
        for (var i = end - 1; i > first; i--)
        {
            x += shape.WidthOf(i);
            if (x > width + Tolerance) break;
            if (!MayBreakBefore(i) || !IsPhraseBefore(i, first, width)) continue;
            found = i;
            if (!LeavesFew(i)) break;
        }
        return found;
    }

    /// <summary>What stands in brackets is one phrase, if it fits a line.</summary>
    bool IsPhraseBefore(int letter, int first, float width)
    {
        var signs = letters.Signs;
        if (!LineBreaks.BetweenPhrases(signs[letter - 1], signs[letter])) return false;
        var bracket = letter - 1;
        while (bracket > first && !LineBreaks.HasRoomBefore(signs[bracket]) && !LineBreaks.Closes(signs[bracket])) bracket--;
        if (!LineBreaks.HasRoomBefore(signs[bracket])) return true;
        var x = 0f;
        for (var i = bracket; i < signs.Length && x <= width; i++)
        {
            x += shape.WidthOf(i);
            if (LineBreaks.Closes(signs[i])) return x - RoomAfter(i) > width + Tolerance;
        }
        return true;
    }

    bool MayBreakBefore(int letter)
    {
        var ruby = letters.StyleOf(letter).Ruby;
        return (ruby == 0 || letters.StyleOf(letter - 1).Ruby != ruby) && LineBreaks.Between(letters.Signs[letter - 1], letters.Signs[letter]);
    }

    float RoomBefore(int letter) => LineBreaks.HasRoomBefore(letters.Signs[letter]) ? letters.StyleOf(letter).Size / 2 : 0;
    float RoomAfter(int letter) => LineBreaks.HasRoomAfter(letters.Signs[letter]) ? letters.StyleOf(letter).Size / 2 : 0;

    void Add(int first, int end, float room, in LineRules rules)
    {
        // Blanks where the line was broken are not seen.
        var signs = letters.Signs;
        var seen = end;
        while (seen > first && signs[seen - 1] is ' ' or '\n') seen--;
        var (size, width, hasRuby) = (0f, 0f, false);
        for (var i = first; i < end; i++)
        {
            var style = letters.StyleOf(i);
            size = Math.Max(size, style.Size);
            hasRuby |= style.Ruby > 0;
            if (i < seen) width += shape.WidthOf(i);
        }
        if (size == 0) size = letters.Size;

        // In the middle or on the right, the empty half of a bracket or stop at the line's end doesn't count.
        var (before, after) = seen > first ? (RoomBefore(first), RoomAfter(seen - 1)) : default;
        var side = first < end ? letters.StyleOf(first).Align ?? rules.Align.X : rules.Align.X;
        var x = (room - width + before + after) * side - before * Math.Min(1, side * 2);
        var place = x;
        for (var i = first; i < end; i++)
        {
            _x[i] = place;
            place += shape.WidthOf(i);
        }

        // All lines below the first are equally far apart, with readings or without.
        var above = hasRuby || letters.Rubies.Count > 0 && _lines.Count > 0 ? Math.Max(0, RubyLineHeight - rules.LineHeight) * size : 0;
        var height = above + rules.LineHeight * size;
        _lines.Add(new(first, end, x, width, _height, height, _height + above + (rules.LineHeight - 1) / 2 * size + Rise * size));
        _height += height;
        _width = Math.Max(_width, width - after);
    }
}
