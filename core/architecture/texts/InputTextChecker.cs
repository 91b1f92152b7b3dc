using System.Globalization;
using System.Text;

namespace Framework.Utility;

/// <summary>Rules for what a player types.</summary>
public static class InputTextChecker
{
    public const int PlayerNameMaxLength = 10;
    public const int OpenMessageMaxLength = 40;

    /// <summary>False when nothing of it would be seen, and when a character can't be drawn. What asks for another form of a kanji needs no glyph.</summary>
    public static bool CheckInputText(Font inputFieldFont, string text) => text.EnumerateRunes().Any(IsSeen)
        && text.EnumerateRunes().All(character => character.Value is '\n' or (>= 0xE0100 and <= 0xE01EF) || inputFieldFont.Has(character.Value));

    /// <summary>What may stand in a field: no more than this many UTF-16 units, no half character at the end, no tags.</summary>
    public static string Correct(string text, int max)
    {
        if (text.Length > max) text = text[..(max > 0 && char.IsHighSurrogate(text[max - 1]) ? max - 1 : max)];
        return ReplaceTagString(text);
    }

    /// <summary>Typed text must never open a tag.</summary>
    public static string ReplaceTagString(string text) => text.Replace('<', '＜').Replace('>', '＞');

    /// <summary>A code as it was issued, although a Japanese input method writes it wide, and a copied one brings blanks along.</summary>
    public static string Narrow(string text) =>
        string.Concat(text.Trim().Select(static character => character is >= '！' and <= '～' ? (char)(character - '！' + '!') : character));

    /// <summary>The last ones are fillers, which count as letters and signs.</summary>
    static bool IsSeen(Rune character) => !Rune.IsWhiteSpace(character)
        && Rune.GetUnicodeCategory(character) is not (UnicodeCategory.Format or UnicodeCategory.NonSpacingMark)
        && character.Value is not (0x115F or 0x1160 or 0x2800 or 0x3164 or 0xFFA0 or 0xFFFC);
}
