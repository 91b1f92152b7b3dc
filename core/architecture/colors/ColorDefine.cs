namespace Kelm.Rule;

/// <summary>A colour that texts name, too.</summary>
public sealed class ColorDefine(Color color)
{
    public static readonly ColorDefine Warning = new(new(254 / 255f, 117 / 255f, 117 / 255f));

    readonly string _str = $"#{Byte(color.R):X2}{Byte(color.G):X2}{Byte(color.B):X2}";

    public static implicit operator Color(ColorDefine define) => define.Color;
    public static implicit operator string(ColorDefine define) => define._str;

    Color Color { get; } = color;

    public override string ToString() => _str;

    static int Byte(float channel) => (int)MathF.Round(Math.Clamp(channel, 0, 1) * 255);
}
