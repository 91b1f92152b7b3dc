/*
 * Keeps values for a shader's properties by name and paints pictures through the shader. Paint
 * gets a Skia shader from Effect, which either reuses the cached one or builds it, reading the
 * values through Texture and Number. Whatever alters a value must end in Changed, which drops the
 * cached shader and marks the screen stale; otherwise the old look would stay.
 */
using SkiaSharp;

namespace Engine;

/// <summary>A shader with values for its properties.</summary>
public sealed class Material : Asset
{
    readonly Dictionary<string, Vector4> _numbers = [];
    readonly Dictionary<string, Texture?> _textures = [];
    /// <summary>
    /// Null while nothing can be reused; _madeFor only means something when this is set. The
    /// material owns it and disposes it in Changed.
    /// </summary>
    SKShader? _made;
    (SKImage Picture, SKRect Part, SKRect Place) _madeFor;

    public Material(Shader shader)
    {
        Shader = shader;
        Name = shader.Name;
    }

    /// <summary>A copy of its own.</summary>
    public Material(Material other) : this(other.Shader) => CopyPropertiesFrom(other);

    public Shader Shader { get; }

    public bool HasProperty(string name) => Shader.Has(name);

    /// <summary>
    /// A float lies in X of a vector, and a name that was never set reads as 0, so an unset keyword
    /// counts as disabled.
    /// </summary>
    public float GetFloat(string name) => GetVector(name).X;
    public Vector4 GetVector(string name) => _numbers.GetValueOrDefault(name);
    public Texture? GetTexture(string name) => _textures.GetValueOrDefault(name).OrNull();

    public Color GetColor(string name)
    {
        var color = GetVector(name);
        return new(color.X, color.Y, color.Z, color.W);
    }

    public void SetFloat(string name, float value) => SetVector(name, new(value, 0, 0, 0));
    public void SetColor(string name, Color value) => SetVector(name, new(value.R, value.G, value.B, value.A));

    public void SetVector(string name, Vector4 value)
    {
        // An equal value keeps the cached shader, so setting the same number every frame costs no
        // rebuild.
        if (_numbers.TryGetValue(name, out var old) && old == value) return;
        _numbers[name] = value;
        Changed();
    }

    public void SetTexture(string name, Texture? value)
    {
        _textures[name] = value;
        Changed();
    }

    /// <summary>A keyword is a number of the shader that is 0 or 1.</summary>
    public void EnableKeyword(string name) => SetFloat(name, 1);
    public void DisableKeyword(string name) => SetFloat(name, 0);
    public bool IsKeywordEnabled(string name) => GetFloat(name) != 0;

    /// <summary>
    /// Merges: names that only this material has keep their values, and the shader stays its own.
    /// Textures are compared here because SetTexture, unlike SetVector, drops the cached shader
    /// even for the same value.
    /// </summary>
    public void CopyPropertiesFrom(Material other)
    {
        foreach (var (name, value) in other._numbers) SetVector(name, value);
        foreach (var (name, value) in other._textures)
            if (!_textures.TryGetValue(name, out var old) || !ReferenceEquals(old, value)) SetTexture(name, value);
    }

    /// <summary>Paints the effect over a part of a picture into a place.</summary>
    internal void Paint(SKCanvas canvas, SKImage picture, SKRect part, SKRect place, SKPaint brush)
    {
        var effect = Effect(picture, part, place);
        brush.Shader = effect;
        if (Shader.Blend != Blend.Normal) Shader.Blend.PutInto(brush);
        canvas.DrawRect(place, brush);
        // The brush is shared between graphics, so blend mode and shader are put back before
        // anyone else uses it.
        if (Shader.Blend != Blend.Normal) Blend.Normal.PutInto(brush);
        brush.Shader = null;
        // A shader that Effect did not cache belongs to this call and is freed here, after the
        // brush has let go of it.
        if (!ReferenceEquals(effect, _made)) effect.Dispose();
    }

    SKShader Effect(SKImage picture, SKRect part, SKRect place)
    {
        if (_made != null && _madeFor == (picture, part, place)) return _made;
        // Frees the shader cached for another picture, part or place before a new one is made.
        Changed();
        var children = new List<SKShader>();
        var made = Shader.Make(Texture, Number, place);
        // The children were only needed for building; the finished shader holds its own references
        // to them.
        foreach (var child in children) child.Dispose();
        var isMoving = Shader.Numbers.Any(static n => n.Name == "_Time");
        if (isMoving) Painter.GoesOn = true;
        // What holds a picture on the GPU must not wait for the garbage collector.
        var isLasting = !isMoving && !picture.IsTextureBacked && !_textures.Values.Any(static t => t is RenderTarget);
        // With _Time the result differs from moment to moment, and a render target's content can
        // change without any setter being called, so neither is cached.
        if (isLasting) (_made, _madeFor) = (made, (picture, part, place));
        return made;

        SKShader Texture(string name)
        {
            var image = name == Shader.Drawn ? picture : GetTexture(name)?.Image;
            var rect = name == Shader.Drawn ? part : image?.Info.Rect ?? default;
            // The matrix maps the pixels of rect to 0 to 1 with y up: in a part from 100 to 300, x
            // 200 becomes 0.5, and the top edge becomes 1. A missing texture reads as transparent
            // and never reaches the division by its empty size.
            var child = image == null
                ? SKShader.CreateColor(SKColors.Transparent)
                : image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear),
                    new SKMatrix(1 / rect.Width, 0, -rect.Left / rect.Width, 0, -1 / rect.Height, rect.Bottom / rect.Height, 0, 0, 1));
            children.Add(child);
            return child;
        }
    }

    /// <summary>
    /// The clock wins over any value set under the name _Time.
    /// </summary>
    Vector4 Number(string name) => name == "_Time" ? new((float)Time.Now, 0, 0, 0) : GetVector(name);

    void Changed()
    {
        Screen.IsStale = true;
        _made?.Dispose();
        _made = null;
    }

    protected override void OnUnloaded() => Changed();
}

/// <summary>On the object of a graphic: changes the material that the graphic draws with.</summary>
public interface IMaterialModifier
{
    /// <summary>The material to use instead, or the same. Asked after <see cref="Graphic.MaterialChanged"/>.</summary>
    Material GetModifiedMaterial(Material baseMaterial);
}
