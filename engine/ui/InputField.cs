namespace Engine;

public enum LineType
{
    SingleLine,
    /// <summary>The enter key begins a new line.</summary>
    MultiLine,
}

/// <summary>
/// A text that the player types. What an input method is still working on is seen, but counts only when it is finished.
/// A text that is longer than its label moves through it: a <see cref="Mask"/> around the label hides the rest.
/// </summary>
public sealed class InputField : Component, IPointerClick, IBeginDrag, IDrag, IEndDrag, ITypedInto
{
    const double Blink = 0.5;
    const double DoubleClick = 0.4; // seconds
    const int MostCorrections = 10;

    readonly Subject<string> _changed = new();
    readonly TextEditor _editor = new();
    string _composition = "";
    Vector2? _home;
    double _lastMove, _lastClick = double.MinValue;
    bool _isInteractable = true, _isTelling, _isSelecting;

    public RichLabel? Label { get; set; }

    /// <summary>Optional: seen while there is no text.</summary>
    public SceneObject? Placeholder { get; set; }

    public LineType LineType
    {
        get => _editor.HasLines ? LineType.MultiLine : LineType.SingleLine;
        set { _editor.HasLines = value == LineType.MultiLine; Show(); }
    }

    public bool IsInteractable
    {
        get => _isInteractable;
        set
        {
            _isInteractable = value;
            if (!value) Leave();
            ShowState();
        }
    }

    public string Text
    {
        get => _editor.Text;
        set
        {
            if (_editor.Text == (value ?? "")) return;
            _editor.Text = value ?? "";
            Tell();
        }
    }

    /// <summary>Optional: a text that isn't the player's own. While it stands here, it is selected for whoever comes to type.</summary>
    public string? Proposal { get; set; }

    /// <summary>Every other text. A listener may correct it: then all hear the corrected one too.</summary>
    public Observable<string> Changed => _changed;

    /// <summary>The font that the text is written in.</summary>
    public Font Font => Label.OrNull()?.Font ?? Font.Main;

    /// <summary>Whether the player types here.</summary>
    public bool IsFocused => ReferenceEquals(Keys.Target, this);

    /// <summary>The player types here from now on.</summary>
    public void Focus()
    {
        if (IsFocused || !IsActive || !_isInteractable || !Hits.IsInteractable(this)) return;
        (Keys.Target as InputField)?.Leave();
        Keys.Target = this;
        if (Text == Proposal) _editor.SelectAll();
        else _editor.MoveTo(Text.Length, selects: false);
        ShowState();
        Show();
    }

    /// <summary>The player has finished typing here.</summary>
    public void Leave()
    {
        if (!IsFocused) return;
        Keys.Target = null;
        Finish();
        ShowState();
        Show();
    }

    public void OnPointerClick(PointerEvent e)
    {
        var isNew = !IsFocused;
        Focus();
        if (!IsFocused || _isSelecting || _composition.Length > 0 || isNew && Text == Proposal) return;
        MoveTo(e.Position, selects: false);
        var isSecond = Time.UnscaledNow - _lastClick < DoubleClick;
        _lastClick = Time.UnscaledNow;
        if (!isSecond) return;
        _editor.SelectWord();
        Show();
    }

    public bool TakesDrag(PointerEvent e) => IsFocused && _composition.Length == 0;

    public void OnBeginDrag(PointerEvent e)
    {
        _isSelecting = true;
        MoveTo(e.Start, selects: false);
    }

    public void OnDrag(PointerEvent e) => MoveTo(e.Position, selects: true);

    public void OnEndDrag(PointerEvent e) => _isSelecting = false;

    protected override void OnCreated()
    {
        if (Label != null)
        {
            _home = Label.Rect.AnchoredPosition;
            Label.ReadsTags = false;
        }
        ShowState();
        Show();
    }

    protected override void OnUpdate()
    {
        if (IsFocused) ShowMarks();
    }

    protected override void OnDisabled() => Leave();

    protected override void OnDestroyed() => _changed.Dispose();

    Area ITypedInto.Place
    {
        get
        {
            var (rect, area) = Label == null ? (Rect, Rect.Area) : (Label.Rect, Label.CaretAt(_editor.Start));
            var corner = Canvas.LocalToScreen(area.Min, rect);
            return new(corner, Canvas.LocalToScreen(area.Max, rect) - corner);
        }
    }

    void ITypedInto.OnPressed(SceneObject? under)
    {
        if (under?.IsInside(Object) != true) Leave();
    }

    bool ITypedInto.OnKey(Key key, bool command, bool shift)
    {
        if (_composition.Length > 0) return true; // it is the input method's
        var before = Text;
        switch (key)
        {
            case Key.Escape or Key.Enter when key == Key.Escape || LineType == LineType.SingleLine:
                Leave();
                return true;
            case Key.C or Key.X when command:
                if (_editor.Selected.Length > 0) Device.CopyText(_editor.Selected);
                if (key == Key.X) _editor.Insert("");
                break;
            case Key.V when command:
                _editor.Insert(Device.CopiedText);
                break;
            case Key.Up or Key.Down when Label != null:
                var caret = Label.CaretAt(_editor.Caret);
                var line = Label.Size * Label.LineHeight;
                _editor.MoveTo(Label.GapAt(caret.Center + new Vector2(0, key == Key.Up ? line : -line)), shift);
                break;
            default:
                if (!_editor.Press(key, command, shift)) return false;
                break;
        }
        if (Text != before) Tell();
        else Show();
        return true;
    }

    void ITypedInto.OnText(string text)
    {
        _composition = "";
        Write(text);
    }

    void ITypedInto.OnComposition(string text)
    {
        _composition = text;
        Show();
    }

    void ITypedInto.OnInterrupted() => Finish();

    /// <summary>What an input method is still working on counts as it stands.</summary>
    void Finish()
    {
        if (_composition.Length == 0) return;
        Keys.Finished = _composition;
        _composition = "";
        Write(Keys.Finished);
    }

    void Write(string text)
    {
        var before = Text;
        _editor.Insert(text);
        if (Text != before) Tell();
        else Show();
    }

    void MoveTo(Vector2 screen, bool selects)
    {
        if (Label == null) return;
        _editor.MoveTo(Label.GapAt(Canvas.ScreenToLocal(screen, Label.Rect)), selects);
        Show();
    }

    void Tell()
    {
        Show();
        if (_isTelling) return; // whoever is telling notices
        _isTelling = true;
        try
        {
            string? told = null;
            for (var i = 0; i < MostCorrections && told != Text; i++) _changed.OnNext(told = Text);
        }
        finally { _isTelling = false; }
    }

    void ShowState()
    {
        if (Object?.GetComponent<Image>() is { Sprite: { } sprite } image)
            image.Sprite = sprite.InState(!_isInteractable ? "disabled" : IsFocused ? "focus" : "normal");
    }

    void Show()
    {
        if (Placeholder != null) Placeholder.IsOn = Text.Length + _composition.Length == 0;
        if (Label == null) return;
        Label.Wraps = LineType == LineType.MultiLine;
        Label.Text = _composition.Length == 0 ? Text : Text[.._editor.Start] + _composition + Text[_editor.End..];
        _lastMove = Time.UnscaledNow;
        ShowMarks();
        FollowCaret();
    }

    int CaretInLabel => _composition.Length == 0 ? _editor.Caret : _editor.Start + _composition.Length;

    /// <summary>The caret stands still while something happens, then blinks.</summary>
    void ShowMarks()
    {
        var isSeen = IsFocused && (Time.UnscaledNow - _lastMove) % (2 * Blink) < Blink;
        Label?.Marks = new(isSeen ? CaretInLabel : -1,
            IsFocused && _composition.Length == 0 ? _editor.Start.._editor.End : default,
            _editor.Start..(_editor.Start + _composition.Length));
    }

    /// <summary>Moves the label so that the caret lies where the label lay at first.</summary>
    void FollowCaret()
    {
        if (_home is not { } home) return;
        var rect = Label!.Rect;
        var shift = Vector2.Zero;
        if (IsFocused)
        {
            var (caret, end, area) = (Label.CaretAt(CaretInLabel), Label.CaretAt(Label.Text.Length), rect.Area);
            shift = rect.AnchoredPosition - home;
            shift.X = Math.Max(shift.X, area.Max.X - end.Max.X); // no empty room behind the text
            shift.X = Math.Min(0, Math.Clamp(shift.X, area.X - caret.X, Math.Max(area.X - caret.X, area.Max.X - caret.Max.X)));
            shift.Y = Math.Max(0, Math.Clamp(shift.Y, area.Y - caret.Y, Math.Max(area.Y - caret.Y, area.Max.Y - caret.Max.Y)));
            if (LineType == LineType.SingleLine) shift.Y = 0;
        }
        rect.AnchoredPosition = home + shift;
    }
}
