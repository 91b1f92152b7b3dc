/*
 * Holds one colour both as a value and as text, and converts itself implicitly to either; the text
 * is the hex form without its last two characters.
 */
namespace Kelm.Rule;

/// <summary>A colour that texts name, too.</summary>
public sealed class ColorDefine(Color color)
{
    public static readonly ColorDefine Warning = new(new(254 / 255f, 117 / 255f, 117 / 255f));

    readonly string _str = color.ToHex()[..^2];

    public static implicit operator Color(ColorDefine define) => define.Color;
    public static implicit operator string(ColorDefine define) => define._str;

    Color Color { get; } = color;

    public override string ToString() => _str;
}
