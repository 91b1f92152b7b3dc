/*
 * Holds a colour as four floats and turns it from and into hex text, names, hue form and Skia's
 * type. TryParse does all the reading, and Parse only turns its failure into an exception. The hue
 * form carries no opacity: ToHue drops it and FromHue gives 1. Nothing checks the channels on
 * construction, so values outside 0 to 1 pass through the arithmetic, and only ToHex clamps them.
 */
using System.Globalization;
using SkiaSharp;

namespace Engine;

/// <summary>Red, green, blue and opacity, each from 0 to 1.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    /// <summary>
    /// The lookup by span in TryParse needs a comparer that can also compare spans, as this one
    /// can.
    /// </summary>
    static readonly Dictionary<string, Color> s_names = new(StringComparer.OrdinalIgnoreCase)
    {
        ["black"] = new(0, 0, 0), ["white"] = new(1, 1, 1), ["red"] = new(1, 0, 0), ["green"] = new(0, .5f, 0), ["lime"] = new(0, 1, 0),
        ["blue"] = new(0, 0, 1), ["yellow"] = new(1, 1, 0), ["orange"] = new(1, .5f, 0), ["purple"] = new(.5f, 0, .5f),
        ["cyan"] = new(0, 1, 1), ["magenta"] = new(1, 0, 1), ["grey"] = new(.5f, .5f, .5f), ["gray"] = new(.5f, .5f, .5f),
        ["clear"] = new(0, 0, 0, 0),
    };

    public static readonly Color White = new(1, 1, 1), Black = new(0, 0, 0), Clear = new(0, 0, 0, 0);

    /// <summary>#RGB, #RGBA, #RRGGBB, #RRGGBBAA or a name.</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        color = White;
        text = text.Trim();
        if (text is ['#', .. var digits])
        {
            if (digits.Length is not (3 or 4 or 6 or 8)
                || !uint.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value)) return false;
            var isShort = digits.Length < 6;
            // Without opacity digits a full one is appended, so that Part finds four channels
            // either way: #F80 becomes F80F, which gives 1, 8/15, 0 and 1.
            if (digits.Length is 3 or 6) value = isShort ? value << 4 | 0xF : value << 8 | 0xFF;
            float Part(int place) => isShort ? (value >> place * 4 & 0xF) / 15f : (value >> place * 8 & 0xFF) / 255f;
            color = new(Part(3), Part(2), Part(1), Part(0));
            return true;
        }
        return s_names.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(text, out color);
    }

    public static Color Parse(string text) => TryParse(text, out var color) ? color : throw new FormatException($"\"{text}\" is no colour.");

    /// <summary>From a place on the colour circle, of which 0 and 1 are red, its strength and its brightness.</summary>
    public static Color FromHue(float hue, float saturation, float value)
    {
        return new(Channel(5), Channel(3), Channel(1));

        float Channel(int from)
        {
            // Only the fraction of hue counts, so 1.25 equals 0.25. Hue 1/12 is 0.5 on the
            // six-part circle: the places 5.5, 3.5 and 1.5 clamp to 0, 0.5 and 1, which at full
            // strength and brightness gives 1, 0.5, 0.
            var place = (from + (hue - MathF.Floor(hue)) * 6) % 6;
            return value - value * saturation * Math.Clamp(MathF.Min(place, 4 - place), 0, 1);
        }
    }

    /// <summary>The other way round. Grey has the hue 0.</summary>
    public (float Hue, float Saturation, float Value) ToHue()
    {
        var (most, least) = (MathF.Max(R, MathF.Max(G, B)), MathF.Min(R, MathF.Min(G, B)));
        var width = most - least;
        // Grey and black leave here, before anything is divided by zero.
        if (width <= 0) return (0, 0, most);
        var hue = most == R ? (G - B) / width : most == G ? (B - R) / width + 2 : (R - G) / width + 4;
        // Reds that lean to blue come out negative: 1, 0, 0.5 gives -0.5, which wraps to 5.5 and
        // so to about 0.92.
        return ((hue + 6) % 6 / 6, width / most, most);
    }

    /// <summary>How bright it looks, from 0 to 1: green counts most.</summary>
    public float Light => 0.2126f * R + 0.7152f * G + 0.0722f * B;

    /// <summary>As #RRGGBBAA.</summary>
    public string ToHex()
    {
        return $"#{Byte(R):X2}{Byte(G):X2}{Byte(B):X2}{Byte(A):X2}";
        static int Byte(float channel) => (int)MathF.Round(Math.Clamp(channel, 0, 1) * 255);
    }

    /// <summary>
    /// Does not clamp t, so values outside 0 to 1 run past the ends.
    /// </summary>
    public static Color Lerp(Color a, Color b, float t) => new(a.R + (b.R - a.R) * t, a.G + (b.G - a.G) * t, a.B + (b.B - a.B) * t, a.A + (b.A - a.A) * t);

    /// <summary>Channel by channel.</summary>
    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public Color WithAlpha(float alpha) => this with { A = alpha };

    public SKColorF ToSkia() => new(R, G, B, A);
}
