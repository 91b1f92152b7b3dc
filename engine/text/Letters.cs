namespace Engine;

/// <summary>What tags say about some letters. Ruby and link are numbers from 1 on.</summary>
readonly record struct LetterStyle(float Size, Color? Color = null, float Pitch = 0, float? Align = null, int Ruby = 0, int Link = 0, Sprite? Picture = null);

/// <summary>A text without its tags, each letter with its style.</summary>
sealed class Letters
{
    char[] _signs = [];
    (int Style, int Source)[] _from = [];

    public int Count { get; private set; }

    /// <summary>Without any tag.</summary>
    public float Size { get; private set; }

    public List<LetterStyle> Styles { get; } = [];
    public List<string> Rubies { get; } = [];
    public List<string> Links { get; } = [];
    public ReadOnlySpan<char> Signs => _signs.AsSpan(0, Count);

    public void Clear(float size)
    {
        Count = 0;
        Size = size;
        Styles.Clear();
        Rubies.Clear();
        Links.Clear();
    }

    /// <summary>Adds a letter that stands at this place of the text with its tags.</summary>
    public void Add(char sign, int source, in LetterStyle style)
    {
        if (Count == _signs.Length)
        {
            Array.Resize(ref _signs, Math.Max(8, Count * 2));
            Array.Resize(ref _from, _signs.Length);
        }
        if (Styles.Count == 0 || Styles[^1] != style) Styles.Add(style);
        _signs[Count] = sign;
        _from[Count++] = (Styles.Count - 1, source);
    }

    public int StyleNumber(int letter) => _from[letter].Style;
    public LetterStyle StyleOf(int letter) => Styles[_from[letter].Style];

    /// <summary>How many letters come from the first part of the text with its tags.</summary>
    public int CountUntil(int source)
    {
        var count = Count;
        while (count > 0 && _from[count - 1].Source >= source) count--;
        return count;
    }
}
