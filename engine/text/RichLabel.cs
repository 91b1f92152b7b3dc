namespace Engine;

/// <summary>What a label does with a text that is too long for its rectangle.</summary>
public enum TextOverflow
{
    /// <summary>The text sticks out.</summary>
    Show,
    /// <summary>The letters get smaller, down to half their size.</summary>
    Shrink,
}

/// <summary>
/// Shows a text. Its tags are those of <see cref="Markup"/>. Lines break as Japanese wants it, and kanji can have their
/// reading above them.
/// </summary>
public class RichLabel : Graphic, ILayoutContent, IShowsText
{
    const float Smallest = 0.5f;

    readonly Letters _letters = new();
    readonly TextLayout _layout;
    readonly LetterInk _ink = new();
    string? _text = "";
    char[] _buffer = [];
    int _length;
    float _size = 24, _lineHeight = 1.45f, _outlineWidth, _shadowBlur;
    Vector2 _align = new(0, 0.5f), _shadowOffset;
    Color? _rubyColor;
    Color _outlineColor = Color.Clear, _shadowColor = Color.Clear;
    TextOverflow _overflow;
    bool _wraps = true, _readsTags = true;
    int _shownLetters = int.MaxValue;
    bool _isMeasured;
    Vector2 _brokenFor = new(float.NaN);
    float _scale = 1;

    public RichLabel()
    {
        _layout = new(_letters);
        CatchesTouches = false;
    }

    public string Text
    {
        get => _text ??= new(_buffer.AsSpan(0, _length));
        set
        {
            value ??= "";
            if (Written.SequenceEqual(value)) return;
            _text = value;
            Changed();
        }
    }

    /// <summary>Sets the text from a buffer, which the caller may use again.</summary>
    public void SetText(ReadOnlySpan<char> text)
    {
        if (Written.SequenceEqual(text)) return;
        if (_buffer.Length < text.Length) _buffer = new char[Math.Max(16, text.Length)];
        text.CopyTo(_buffer);
        (_text, _length) = (null, text.Length);
        Changed();
    }

    /// <summary>Height of a kanji.</summary>
    public float Size { get => _size; set => Set(ref _size, value); }

    /// <summary>Where the text stands in its rectangle: 0, 0 is the lower left corner, 1, 1 the upper right one.</summary>
    public Vector2 Align { get => _align; set => Set(ref _align, value); }

    /// <summary>Whether a line that is too long goes on below.</summary>
    public bool Wraps { get => _wraps; set => Set(ref _wraps, value); }

    public TextOverflow Overflow { get => _overflow; set => Set(ref _overflow, value); }

    /// <summary>From one line to the next, as a share of the size.</summary>
    public float LineHeight { get => _lineHeight; set => Set(ref _lineHeight, value); }

    /// <summary>Without it, readings have the colour of their kanji.</summary>
    public Color? RubyColor { get => _rubyColor; set => Set(ref _rubyColor, value); }

    public Color OutlineColor { get => _outlineColor; set => Set(ref _outlineColor, value); }
    public float OutlineWidth { get => _outlineWidth; set => Set(ref _outlineWidth, value); }
    public Color ShadowColor { get => _shadowColor; set => Set(ref _shadowColor, value); }

    /// <summary>Right and up.</summary>
    public Vector2 ShadowOffset { get => _shadowOffset; set => Set(ref _shadowOffset, value); }
    public float ShadowBlur { get => _shadowBlur; set => Set(ref _shadowBlur, value); }

    /// <summary>False for what players are typing.</summary>
    public bool ReadsTags { get => _readsTags; set => Set(ref _readsTags, value); }

    public string ShownText => Measured()._letters.Signs.ToString();

    /// <summary>The lines that the text takes in its rectangle.</summary>
    public IReadOnlyList<TextLine> Lines
    {
        get
        {
            BreakFor(Rect.Size);
            return _layout.Lines;
        }
    }

    public float PreferredWidth => Measured()._layout.LongestLine;

    public float PreferredHeight
    {
        get
        {
            BreakFor(Rect.Size);
            return _layout.Height * _scale;
        }
    }

    protected internal override void Paint(SkiaSharp.SKCanvas canvas, Vector2 size, float alpha)
    {
        BreakFor(size);
        if (_letters.Count == 0 || Color.A * alpha <= 0) return;
        _ink.Fill(_letters, _layout);
        if (_scale != 1) canvas.Scale(_scale);
        canvas.Translate(0, (size.Y / _scale - _layout.Height) * (1 - _align.Y));
        _ink.Paint(canvas, this, alpha);
    }

    ReadOnlySpan<char> Written => _text is { } text ? text : _buffer.AsSpan(0, _length);

    RichLabel Measured()
    {
        if (_isMeasured) return this;
        _isMeasured = true;
        _letters.Clear();
        if (_readsTags) Markup.Read(Written, _size, _letters);
        else foreach (var sign in Written) _letters.Add(sign, new(_size));
        _layout.Measure(Font.Main);
        _brokenFor = new(float.NaN);
        return this;
    }

    void BreakFor(Vector2 size)
    {
        Measured();
        if (_brokenFor == size) return;
        _brokenFor = size;
        _ink.Clear();
        _scale = 1;
        Break();
        while (_overflow == TextOverflow.Shrink && _scale > Smallest && (_layout.Width * _scale > size.X + 0.05f || _layout.Height * _scale > size.Y + 0.05f))
        {
            _scale = _wraps ? _scale * 0.96f : Math.Min(size.X / _layout.Width, size.Y / _layout.Height);
            _scale = Math.Max(Smallest, _scale);
            Break();
        }
        void Break() => _layout.Break(size.X / _scale, _wraps, _lineHeight, _align.X);
    }

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Changed();
    }

    void Changed()
    {
        _isMeasured = false;
        Redraw();
        if (IsActive) Layout.Dirty(Rect);
    }
}
