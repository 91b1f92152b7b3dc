using SkiaSharp;

namespace Engine;

/// <summary>What a label does with a text that is too long for its rectangle.</summary>
public enum TextOverflow
{
    /// <summary>The text sticks out.</summary>
    Show,
    /// <summary>The letters get smaller, down to half their size.</summary>
    Shrink,
}

/// <summary>A link in a text: what its tag says and what is seen of it.</summary>
public sealed record TextLink(string Id, string Text);

/// <summary>What the player types and selects in a text, in numbers of its letters. A caret below 0 is not shown.</summary>
readonly record struct TextMarks(int Caret, Range Selected = default, Range Composed = default)
{
    public static readonly TextMarks None = new(-1);
}

/// <summary>
/// Shows a text, with the tags of <see cref="Markup"/>. Lines break as Japanese wants it, and kanji can have their reading
/// above them.
/// </summary>
public class RichLabel : Graphic, ILayoutContent, IShowsText
{
    readonly Letters _letters = new();
    readonly TextShape _shape;
    readonly TextLayout _layout;
    readonly TextInk _ink;
    string? _text = "";
    char[] _buffer = [];
    int _length;
    float _size = 24, _lineHeight = 1.45f;
    Vector2 _align = new(0, 0.5f);
    TextOverflow _overflow;
    bool _wraps = true, _readsTags = true, _isMeasured;
    int _shownLength = int.MaxValue;
    Color? _rubyColor;
    Color _outlineColor = Color.Black, _shadowColor = Color.Clear;
    float _outlineWidth, _shadowBlur;
    Vector2 _shadowOffset;
    TextMarks _marks = TextMarks.None;
    Vector2? _fittedTo;

    public RichLabel()
    {
        _shape = new(_letters);
        _layout = new(_letters, _shape);
        _ink = new(_letters, _shape, _layout);
        CatchesTouches = false;
    }

    public string Text
    {
        get => _text ??= new(_buffer.AsSpan(0, _length));
        set
        {
            value ??= "";
            ShownLength = int.MaxValue;
            if (Written.SequenceEqual(value)) return;
            _text = value;
            Changed();
        }
    }

    /// <summary>Sets the text from a buffer, which the caller may use again.</summary>
    public void SetText(ReadOnlySpan<char> text)
    {
        ShownLength = int.MaxValue;
        if (Written.SequenceEqual(text)) return;
        if (_buffer.Length < text.Length) _buffer = new char[Math.Max(16, text.Length)];
        text.CopyTo(_buffer);
        (_text, _length) = (null, text.Length);
        Changed();
    }

    /// <summary>
    /// Only what the first characters of <see cref="Text"/> give is seen, tags counted. All letters have their place from the
    /// start, so nothing moves while a message is typed. Whoever sets the text shows all of it.
    /// </summary>
    public int ShownLength
    {
        get => _shownLength;
        set
        {
            if (_shownLength != value) _ink.Clear();
            SetLook(ref _shownLength, value);
        }
    }

    /// <summary>Height of a kanji.</summary>
    public float Size { get => _size; set => Set(ref _size, value); }

    /// <summary>Where the text stands in its rectangle: 0, 0 is the lower left corner, 1, 1 the upper right one.</summary>
    public Vector2 Align { get => _align; set => Set(ref _align, value); }

    /// <summary>Whether a line that is too long goes on below.</summary>
    public bool Wraps { get => _wraps; set => Set(ref _wraps, value); }

    public TextOverflow Overflow { get => _overflow; set => Set(ref _overflow, value); }

    /// <summary>From one line to the next, as a share of the size. Readings make room for themselves.</summary>
    public float LineHeight { get => _lineHeight; set => Set(ref _lineHeight, value); }

    /// <summary>False for what players type.</summary>
    public bool ReadsTags { get => _readsTags; set => Set(ref _readsTags, value); }

    /// <summary>Without it, readings have the colour of their kanji.</summary>
    public Color? RubyColor { get => _rubyColor; set => SetLook(ref _rubyColor, value); }

    public Color OutlineColor { get => _outlineColor; set => SetLook(ref _outlineColor, value); }
    public float OutlineWidth { get => _outlineWidth; set => SetLook(ref _outlineWidth, value); }
    public Color ShadowColor { get => _shadowColor; set => SetLook(ref _shadowColor, value); }

    /// <summary>Right and up.</summary>
    public Vector2 ShadowOffset { get => _shadowOffset; set => SetLook(ref _shadowOffset, value); }
    public float ShadowBlur { get => _shadowBlur; set => SetLook(ref _shadowBlur, value); }

    /// <summary>Colour, outline and shadow at once.</summary>
    public void Wear(TextLook look) => (Color, OutlineColor, OutlineWidth, ShadowColor, ShadowOffset, ShadowBlur) =
        (look.Color, look.OutlineColor, look.OutlineWidth, look.ShadowColor, look.ShadowOffset, look.ShadowBlur);

    public Font Font => Font.Main;

    public string ShownText => Measured()._letters.Signs.ToString();

    /// <summary>The lines that the text takes in its rectangle.</summary>
    public IReadOnlyList<TextLine> Lines => Fitted(Rect.Size)._layout.Lines;

    public float PreferredWidth => Measured()._shape.LongestLine;

    /// <summary>With all the room that the text would like, unless it shrinks.</summary>
    public float PreferredHeight => Fitted(_overflow == TextOverflow.Shrink ? Rect.Size : Rect.Size with { Y = float.PositiveInfinity })._layout.Height;

    /// <summary>The link at a point of the screen.</summary>
    public TextLink? LinkAt(Vector2 screen)
    {
        var point = FromRect(Canvas.ScreenToLocal(screen, Rect));
        if (_layout.LetterAt(point) is not { } letter || _letters.StyleOf(letter).Link is not (> 0 and var link)) return null;
        var (first, end) = (letter, letter + 1);
        while (first > 0 && _letters.StyleOf(first - 1).Link == link) first--;
        while (end < _letters.Count && _letters.StyleOf(end).Link == link) end++;
        return new(_letters.Links[link - 1], _letters.Signs[first..end].ToString());
    }

    /// <summary>What is seen, letter by letter.</summary>
    internal Letters Letters => Measured()._letters;

    /// <summary>Where it is seen.</summary>
    internal TextLayout LetterLayout => Fitted(Rect.Size)._layout;

    internal TextMarks Marks { get => _marks; set => SetLook(ref _marks, value); }

    /// <summary>The number of the letter behind the gap that is nearest to a point, which counts from the rectangle's pivot.</summary>
    internal int GapAt(Vector2 point) => _layout.GapAt(FromRect(point));

    /// <summary>Where the caret stands before a letter, from the rectangle's pivot.</summary>
    internal Area CaretAt(int letter)
    {
        var (area, place) = (Rect.Area, Fitted(Rect.Size)._ink.CaretAt(letter));
        var scale = _layout.Scale;
        return new(area.X + place.Left * scale, area.Max.Y - (place.Bottom + _layout.Top) * scale, place.Width * scale, place.Height * scale);
    }

    protected internal override void Paint(SKCanvas canvas, Vector2 size, float alpha)
    {
        if (Color.A * alpha <= 0) return;
        Fitted(size);
        canvas.Scale(_layout.Scale);
        canvas.Translate(0, _layout.Top);
        _ink.Paint(canvas, this, alpha);
    }

    ReadOnlySpan<char> Written => _text is { } text ? text : _buffer.AsSpan(0, _length);

    Vector2 FromRect(Vector2 point)
    {
        var area = Fitted(Rect.Size).Rect.Area;
        return new Vector2(point.X - area.X, area.Max.Y - point.Y) / _layout.Scale;
    }

    RichLabel Measured()
    {
        if (_isMeasured) return this;
        _isMeasured = true;
        _fittedTo = null;
        _letters.Clear(_size);
        if (_readsTags) Markup.Read(Written, _letters);
        else for (var i = 0; i < Written.Length; i++) _letters.Add(Written[i], i, new(_size));
        _shape.Measure(Font);
        return this;
    }

    RichLabel Fitted(Vector2 size)
    {
        Measured();
        if (_fittedTo == size) return this;
        _fittedTo = size;
        _ink.Clear();
        _layout.Fit(size, new(_wraps, _overflow == TextOverflow.Shrink, _lineHeight, _align));
        return this;
    }

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Changed();
    }

    /// <summary>For what moves no letter.</summary>
    void SetLook<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Redraw();
    }

    void Changed()
    {
        _isMeasured = false;
        Redraw();
        if (IsActive) Layout.Dirty(Rect);
    }
}
