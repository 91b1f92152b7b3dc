/*
 * Formats numbers with commas, independent of the device's culture, and strips line breaks.
 */
using System.Globalization;

namespace Kelm.Extensions;

public static class StringExtensions
{
    /// <summary>
    /// Shows no decimals: 1234567 gives 1,234,567 and zero gives 0.
    /// </summary>
    internal const string CommaFormat = "#,##0";

    public static string ToStringWithComma<T>(this T self) where T : INumber<T> => self.ToString(CommaFormat, CultureInfo.InvariantCulture);

    public static string RemoveNewline(this string self) => self.Replace("\n", "").Replace("\r", "");
}
