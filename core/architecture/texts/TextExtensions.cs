/*
 * Formats numbers into a stack buffer or a reused NumberCharArray and hands the label only the
 * filled span.
 */
using System.Globalization;
using Kelm.Core.Utils;

namespace Kelm.Extensions;

/// <summary>Numbers in labels. None of these makes a text that would have to be collected.</summary>
public static class TextExtensions
{
    public static void SetTextWithComma<T>(this RichLabel text, T value) where T : IBinaryInteger<T>
    {
        // Enough for 64-bit values: the longest take 26 characters, commas and sign included.
        Span<char> digits = stackalloc char[32];
        value.TryFormat(digits, out var length, StringExtensions.CommaFormat, CultureInfo.InvariantCulture);
        text.SetText(digits[..length]);
    }

    public static void SetTextWithCharArray(this RichLabel text, NumberCharArray charArray, int value)
    {
        // Must come first, since it sets the Start and Length that cut the span.
        charArray.SetValue(value);
        text.SetText(charArray.Array.AsSpan(charArray.Start, charArray.Length));
    }

    public static void SetTextWithCharArray(this RichLabel[] texts, NumberCharArray charArray, int value)
    {
        foreach (var text in texts)
            if (text) text.SetTextWithCharArray(charArray, value);
    }
}
