using SkiaSharp;

namespace Engine;

/// <summary>How colours meet what lies below them.</summary>
public enum Blend
{
    /// <summary>They cover it.</summary>
    Normal,
    /// <summary>Their light comes on top.</summary>
    Add,
    /// <summary>They tint it, as a coloured glass.</summary>
    Multiply,
    /// <summary>They take their light away from it.</summary>
    Subtract,
}

static class Blends
{
    /// <summary>Skia's own way of subtracting would make holes in the picture.</summary>
    static readonly Lazy<SKBlender> s_subtract = new(static () =>
        SKRuntimeEffect.CreateBlender("half4 main(half4 light, half4 below) { return half4(max(below.rgb - light.rgb, 0), below.a); }",
            out var errors)?.ToBlender()
        ?? throw new InvalidOperationException(errors));

    public static void PutInto(this Blend blend, SKPaint brush)
    {
        if (blend == Blend.Subtract) brush.Blender = s_subtract.Value;
        else brush.BlendMode = blend switch { Blend.Add => SKBlendMode.Plus, Blend.Multiply => SKBlendMode.Multiply, _ => SKBlendMode.SrcOver };
    }
}
