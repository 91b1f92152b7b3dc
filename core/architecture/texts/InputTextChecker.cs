namespace Framework.Utility;

/// <summary>Rules for what a player types.</summary>
public static class InputTextChecker
{
    public const int PlayerNameMaxLength = 10;
    public const int OpenMessageMaxLength = 40;

    /// <summary>False for blanks alone, and when a character can't be drawn.</summary>
    public static bool CheckInputText(Font inputFieldFont, string text) =>
        !string.IsNullOrWhiteSpace(text) && text.All(character => character == '\n' || inputFieldFont.Has(character));

    /// <summary>What may stand in a field: no more than this many UTF-16 units, no half character at the end, no tags.</summary>
    public static string Correct(string text, int max)
    {
        if (text.Length > max) text = text[..(max > 0 && char.IsHighSurrogate(text[max - 1]) ? max - 1 : max)];
        return ReplaceTagString(text);
    }

    /// <summary>Typed text must never open a tag.</summary>
    public static string ReplaceTagString(string text) => text.Replace('<', '＜').Replace('>', '＞');
}
