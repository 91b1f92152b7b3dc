using System.Globalization;

namespace Engine;

/// <summary>A text with a caret and a selection, and what keys do with them. Places count UTF-16 units; what is seen as one character stays whole.</summary>
sealed class TextEditor
{
    string _text = "";

    public bool HasLines { get; set; }

    /// <summary>Another text from outside; the caret stays as near as it can.</summary>
    public string Text
    {
        get => _text;
        set
        {
            if (_text == value) return;
            _text = value;
            (Caret, Anchor) = (Whole(Caret), Whole(Caret));
        }
    }

    public int Caret { get; private set; }

    /// <summary>The other end of the selection.</summary>
    public int Anchor { get; private set; }

    public int Start => Math.Min(Caret, Anchor);
    public int End => Math.Max(Caret, Anchor);
    public string Selected => _text[Start..End];

    public void MoveTo(int place, bool selects)
    {
        Caret = Whole(place);
        if (!selects) Anchor = Caret;
    }

    public void SelectAll() => (Anchor, Caret) = (0, _text.Length);

    /// <summary>What stands around the caret without a gap.</summary>
    public void SelectWord()
    {
        while (Anchor > 0 && !char.IsWhiteSpace(_text[Anchor - 1])) Anchor--;
        while (Caret < _text.Length && !char.IsWhiteSpace(_text[Caret])) Caret++;
    }

    /// <summary>Puts a text in place of what is selected.</summary>
    public void Insert(string text)
    {
        text = text.ReplaceLineEndings("\n");
        if (!HasLines) text = text.Replace("\n", "");
        var after = Start + text.Length;
        _text = _text[..Start] + text + _text[End..];
        Caret = Anchor = after;
    }

    /// <summary>True when the key meant something.</summary>
    public bool Press(Key key, bool command, bool shift)
    {
        switch (key)
        {
            case Key.Backspace:
                if (Caret == Anchor) Anchor = command ? 0 : Before(Caret);
                Insert("");
                return true;
            case Key.Delete:
                if (Caret == Anchor) Anchor = After(Caret);
                Insert("");
                return true;
            case Key.Left:
                MoveTo(Caret != Anchor && !shift ? Start : Before(Caret), shift);
                return true;
            case Key.Right:
                MoveTo(Caret != Anchor && !shift ? End : After(Caret), shift);
                return true;
            case Key.Home:
                MoveTo(command ? 0 : _text.LastIndexOf('\n', Math.Max(0, Caret - 1), Caret) + 1, shift);
                return true;
            case Key.End:
                var end = command ? -1 : _text.IndexOf('\n', Caret);
                MoveTo(end < 0 ? _text.Length : end, shift);
                return true;
            case Key.Enter when HasLines:
                Insert("\n");
                return true;
            case Key.A when command:
                SelectAll();
                return true;
            default:
                return false;
        }
    }

    int After(int place) => place >= _text.Length ? _text.Length : place + StringInfo.GetNextTextElementLength(_text, place);

    int Before(int place)
    {
        var last = 0;
        for (var next = 0; next < place; next = After(next)) last = next;
        return last;
    }

    /// <summary>The nearest place before this one that splits no character.</summary>
    int Whole(int place)
    {
        place = Math.Clamp(place, 0, _text.Length);
        var before = Before(place);
        return After(before) <= place ? After(before) : before;
    }
}
