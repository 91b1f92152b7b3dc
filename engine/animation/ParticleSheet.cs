/*
 * Gives a set of sprites one image and a source rectangle for each, in the order of the sprites,
 * so that a particle's sprite number picks its part. Sprites of one texture use that texture as it
 * is; others are copied into a row on a new sheet, which Of keeps for later callers.
 */
using SkiaSharp;

namespace Engine;

/// <summary>The pictures of a particle system on one sheet, so that all its particles are drawn at once.</summary>
sealed class ParticleSheet
{
    static readonly Dictionary<string, ParticleSheet> s_made = [];

    readonly Texture? _texture;
    readonly SKImage? _image;

    /// <summary>
    /// Needs at least one sprite.
    /// </summary>
    ParticleSheet(IReadOnlyList<Sprite> sprites)
    {
        Parts = [.. sprites.Select(static s => s.Part)];
        if (sprites.All(s => ReferenceEquals(s.Texture, sprites[0].Texture)))
        {
            _texture = sprites[0].Texture;
            return;
        }
        const int gap = 2; // or a neighbour's edge would show
        // Widths 10 and 20 make a sheet 34 wide, with the second picture at 12.
        using var sheet = SKSurface.Create(
            new SKImageInfo((int)Parts.Sum(static p => p.Width + gap), (int)Parts.Max(static p => p.Height), SKColorType.Rgba8888, SKAlphaType.Premul));
        var x = 0f;
        for (var i = 0; i < Parts.Length; i++)
        {
            var place = SKRect.Create(x, 0, Parts[i].Width, Parts[i].Height);
            if (sprites[i].Texture.Image is { } image) sheet.Canvas.DrawImage(image, Parts[i], place, new SKSamplingOptions(SKFilterMode.Nearest));
            // Only now may the source rectangle give way to the place on the sheet, as the drawing
            // above reads it.
            Parts[i] = place;
            x += place.Width + gap;
        }
        _image = sheet.Snapshot();
    }

    public SKRect[] Parts { get; }
    public SKImage? Image => _image ?? _texture?.Image;

    /// <summary>See <see cref="Graphic.Way"/>.</summary>
    public object Way => (_texture?.Way ?? (_image is { } image ? Texture.WayOf(image.Width, image.Height) : default), Parts.Length == 1);

    public static ParticleSheet Of(IReadOnlyList<Sprite> sprites)
    {
        if (sprites.Count == 1) return new(sprites);
        var key = string.Join("|", sprites.Select(static s => $"{s.Texture.Name}/{s.Name}"));
        // A kept sheet whose image is gone is made anew.
        if (!s_made.TryGetValue(key, out var sheet) || sheet.Image == null) s_made[key] = sheet = new(sprites);
        return sheet;
    }
}
