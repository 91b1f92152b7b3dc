namespace Framework.Utility;

/// <summary>Rules for what a player types.</summary>
public static class InputTextChecker
{
    public const int PlayerNameMaxLength = 10;
    public const int OpenMessageMaxLength = 40;

    /// <summary>False for blanks alone, and when a character can't be drawn.</summary>
    public static bool CheckInputText(Font inputFieldFont, string text) => !string.IsNullOrWhiteSpace(text) && text.All(inputFieldFont.Has);

    /// <summary>Typed text must never open a tag.</summary>
    public static string ReplaceTagString(string text) => text.Replace('<', '＜').Replace('>', '＞');
}
