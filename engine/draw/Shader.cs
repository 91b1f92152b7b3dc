using System.Text.RegularExpressions;
using SkiaSharp;

namespace Engine;

/// <summary>
/// An effect in Skia's shading language, <c>Shaders/NAME.sksl</c> of the resources. Its <c>main(float2 uv)</c> gets places of the
/// picture from (0, 0) at the lower left to (1, 1), reads textures with <c>_MainTex.eval(uv)</c> in the same way, and gives
/// premultiplied colours. <c>_MainTex</c> is what is drawn and <c>_Time</c> the game time in seconds; all other uniforms are
/// properties of the <see cref="Material"/>. A line <c>// blend Add</c> says how the colours meet what lies below them.
/// </summary>
public sealed partial class Shader : Asset
{
    [GeneratedRegex(@"^\s*uniform\s+(shader|float|half)([234]?)\s+(\w+)\s*;", RegexOptions.Multiline)]
    private static partial Regex Uniform();

    [GeneratedRegex(@"^//\s*blend\s+(\w+)\s*$", RegexOptions.Multiline)]
    private static partial Regex BlendLine();

    /// <summary>The texture that stands for what is drawn.</summary>
    internal const string Drawn = "_MainTex";

    const string Folder = "Shaders/";

    // One for good: disposing a builder disposes its effect too.
    readonly SKRuntimeShaderBuilder _builder;

    Shader(SKRuntimeEffect effect, string source)
    {
        _builder = new(effect);
        var uniforms = Uniform().Matches(source);
        if (BlendLine().Match(source) is { Success: true } line) Blend = Enum.Parse<Blend>(line.Groups[1].Value);
        Textures = [.. uniforms.Where(static u => u.Groups[1].Value == "shader").Select(static u => u.Groups[3].Value)];
        Numbers = [.. uniforms.Where(static u => u.Groups[1].Value != "shader")
            .Select(static u => (u.Groups[3].Value, u.Groups[2].Value is [var digit] ? digit - '0' : 1))];
        WarmUp();
    }

    /// <summary>By its name, as "Hidden/Custom/GaussianBlur"; none when there is no such file.</summary>
    public static Shader? Find(string name) => Resources.Load<Shader>(Folder + name);

    internal static IEnumerable<Shader> FindAll(string folder) => Resources.Below(Folder + folder).Select(Resources.Load<Shader>).OfType<Shader>();

    internal static Shader Read(AssetFile file)
    {
        var effect = SKRuntimeEffect.CreateShader(file.Text, out var errors);
        return effect == null ? throw new FormatException(errors) : new(effect, file.Text);
    }

    internal Blend Blend { get; }
    internal IReadOnlyList<string> Textures { get; }
    internal IReadOnlyList<(string Name, int Count)> Numbers { get; }

    internal bool Has(string property) => Textures.Contains(property) || Numbers.Any(n => n.Name == property);

    /// <summary>The effect with these values, laid over a place of what is painted on.</summary>
    internal SKShader Make(Func<string, SKShader> texture, Func<string, Vector4> number, SKRect place)
    {
        Span<float> values = stackalloc float[4];
        foreach (var (name, count) in Numbers)
        {
            number(name).CopyTo(values);
            _builder.Uniforms[name] = count == 1 ? values[0] : values[..count];
        }
        foreach (var name in Textures) _builder.Children[name] = texture(name);
        return _builder.Build(new SKMatrix(place.Width, 0, place.Left, 0, -place.Height, place.Bottom, 0, 0, 1));
    }

    /// <summary>The first use costs a visible hitch: better now, while something loads.</summary>
    void WarmUp()
    {
        var surface = Surfaces.Rent(1, 1);
        using var picture = SKImage.Create(new SKImageInfo(60, 60, SKColorType.Rgba8888, SKAlphaType.Premul)); // a plain colour would be another effect
        using var texture = picture.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear));
        using var shader = Make(_ => texture, static _ => default, new(0, 0, 1, 1));
        using var brush = new SKPaint { Shader = shader };
        Blend.PutInto(brush);
        surface.Canvas.DrawPaint(brush);
        Surfaces.Gpu?.Flush();
        Surfaces.Return(surface);
    }
}
