namespace Engine;

/// <summary>What tags say about some letters. Ruby and link are numbers from 1 on.</summary>
readonly record struct LetterStyle(float Size, Color? Color = null, float Pitch = 0, float? Align = null, int Ruby = 0, int Link = 0, Sprite? Sprite = null);

/// <summary>A text without its tags, each letter with its style.</summary>
sealed class Letters
{
    /// <summary>Stands in the text where a picture is shown.</summary>
    public const char Picture = '\uFFFC';

    char[] _signs = [];
    short[] _styleOf = [];

    public int Count { get; private set; }
    public List<LetterStyle> Styles { get; } = [];
    public List<string> Rubies { get; } = [];
    public List<string> Links { get; } = [];
    public ReadOnlySpan<char> Signs => _signs.AsSpan(0, Count);

    public void Clear()
    {
        Count = 0;
        Styles.Clear();
        Rubies.Clear();
        Links.Clear();
    }

    public void Add(char sign, in LetterStyle style)
    {
        if (Count == _signs.Length)
        {
            Array.Resize(ref _signs, Math.Max(8, Count * 2));
            Array.Resize(ref _styleOf, _signs.Length);
        }
        if (Styles.Count == 0 || Styles[^1] != style) Styles.Add(style);
        _signs[Count] = sign;
        _styleOf[Count++] = (short)(Styles.Count - 1);
    }

    public int StyleNumber(int letter) => _styleOf[letter];
    public LetterStyle StyleOf(int letter) => Styles[_styleOf[letter]];
}
