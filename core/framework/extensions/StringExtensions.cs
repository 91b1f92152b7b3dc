using System.Text;
using System.Text.RegularExpressions;

namespace Vintrel.Extensions;

public static partial class StringExtensions
{
    /// <summary>LoginBonus gives login_bonus.</summary>
    public static string CamelToSnake(this string str)
    {
        var snake = new StringBuilder(str.Length + 4);
        foreach (var c in str)
        {
            if (snake.Length > 0 && char.IsUpper(c)) snake.Append('_');
            snake.Append(snake.Length == 0 || char.IsUpper(c) ? char.ToLowerInvariant(c) : c);
        }
        return snake.ToString();
    }

    /// <summary>login_bonus gives LoginBonus.</summary>
    public static string SnakeToCamel(this string str)
    {
        if (str.Length == 0) return "";
        var camel = new StringBuilder(str.Length).Append(char.ToUpperInvariant(str[0]));
        for (var i = 1; i < str.Length; i++)
            camel.Append(str[i] == '_' && i + 1 < str.Length ? char.ToUpperInvariant(str[++i]) : str[i]);
        return camel.ToString();
    }

    public static string SetColor(this string str, Color color) => $"<color={color.ToHex()}>{str}</color>";

    public static string RemoveRichTextTag(this string str) => Tag().Replace(str, "");

    /// <summary>Shows tags in the text as they are written.</summary>
    public static string UnableRichText(this string str) => $"<noparse>{str}</noparse>";

    /// <summary>Keeps a label from wrapping at the blanks.</summary>
    public static string ToNonBreakingSpace(this string str) => str.Replace(' ', '\u00a0');

    public static string[] SplitByNewline(this string str) => str.Replace("\r\n", "\n").Split('\n');

    [GeneratedRegex("<[^>]+>")]
    private static partial Regex Tag();
}
