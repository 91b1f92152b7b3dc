using System.Globalization;

namespace Engine;

/// <summary>
/// A value that depends on another one, by a few keys: "0 0, 0.5 1 OutSine, 1 0". Each is a place, the value there and how it is
/// reached. Before the first and behind the last key the value stays.
/// </summary>
public sealed class Curve
{
    /// <summary>In order of their places.</summary>
    public IReadOnlyList<CurveKey> Keys { get; init; } = [new(0, 0, Ease.Linear), new(1, 1, Ease.InOutSine)];

    public float At(float place)
    {
        var next = 0;
        while (next < Keys.Count && Keys[next].Place <= place) next++;
        if (next == 0) return Keys[0].Value;
        if (next == Keys.Count) return Keys[^1].Value;
        var (from, to) = (Keys[next - 1], Keys[next]);
        return float.Lerp(from.Value, to.Value, to.Ease.At((place - from.Place) / (to.Place - from.Place)));
    }

    public static Curve Parse(string text)
    {
        var keys = text.Split(',').Select(static key => key.Split(' ', StringSplitOptions.RemoveEmptyEntries) is [var place, var value, ..] words
            ? new CurveKey(float.Parse(place, CultureInfo.InvariantCulture), float.Parse(value, CultureInfo.InvariantCulture),
                words.Length > 2 ? Enum.Parse<Ease>(words[2]) : Ease.Linear)
            : throw new FormatException($"\"{key}\" is no place and value.")).OrderBy(static k => k.Place).ToArray();
        return new() { Keys = keys };
    }
}

public readonly record struct CurveKey(float Place, float Value, Ease Ease);
