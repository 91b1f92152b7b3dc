namespace Vintrel.ADV;

/// <summary>Puts values of the game into texts, in the place of 【keys】. A story has it only if the game gives it one.</summary>
public sealed class ADVInGameParameterManager(Func<string, string?>? convertLimitedRule = null) : IADVObject
{
    const string ConvertStartChar = "【";
    const string ConvertEndChar = "】";

    /// <summary>For all stories. An empty text leaves the answer to the story's own rule.</summary>
    public static Func<string, string?>? ConvertCommonRule { get; set; }

    public string ConvertText(string str)
    {
        if (ConvertCommonRule == null && convertLimitedRule == null) return str;
        while (str.IndexOf(ConvertStartChar, StringComparison.Ordinal) is >= 0 and var start
            && str.IndexOf(ConvertEndChar, StringComparison.Ordinal) is >= 0 and var end)
        {
            if (end < start) throw new FormatException($"{ConvertEndChar} stands before {ConvertStartChar}: {str}");
            var marker = str[start..(end + 1)];
            var key = marker.Replace(ConvertStartChar, "").Replace(ConvertEndChar, "");
            var value = ConvertCommonRule?.Invoke(key);
            if (value == "") value = convertLimitedRule?.Invoke(key);
            str = str.Replace(marker, value);
        }
        return str;
    }
}
