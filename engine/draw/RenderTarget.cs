using SkiaSharp;

namespace Engine;

/// <summary>A texture to draw into. Whoever makes one unloads it.</summary>
public sealed class RenderTarget : Texture
{
    readonly Surface _surface;
    Surface? _small;

    /// <summary>Transparent at first.</summary>
    public RenderTarget(int width, int height) : base("")
    {
        _surface = Surfaces.Rent(width, height);
        Clear();
    }

    ~RenderTarget()
    {
        Surfaces.ReturnLater(_surface);
        if (_small != null) Surfaces.ReturnLater(_small);
    }

    public override int Width => _surface.Width;
    public override int Height => _surface.Height;

    internal override SKImage? Image
    {
        get
        {
            if (IsGone || _surface.IsGone) return null;
            if (TakeSmall() is { } small) BlowUp(small, _surface.Canvas, Width, Height);
            return _surface.Picture;
        }
    }

    internal SKCanvas Canvas
    {
        get
        {
            Screen.IsStale = true;
            if (TakeSmall() is { } small) BlowUp(small, _surface.Canvas, Width, Height);
            return _surface.Canvas;
        }
    }

    /// <summary>Covers another canvas with what was drawn.</summary>
    internal void DrawOn(SKCanvas canvas, int width, int height)
    {
        if (TakeSmall() is { } small) BlowUp(small, canvas, width, height);
        else if (Image is { } image) Cover(canvas, image, width, height);
    }

    public void Clear(Color color = default)
    {
        if (!IsGone && !_surface.IsGone) Canvas.Clear(color.ToSkia());
    }

    /// <summary>
    /// Covers all of it with a texture, which may go through a material. Not with itself. The material works at the smaller of
    /// the two sizes.
    /// </summary>
    public void Draw(Texture texture, Material? material = null)
    {
        if (IsGone || _surface.IsGone || texture.Image is not { } image) return;
        if (TakeSmall() is { } old) Surfaces.Return(old);
        Screen.IsStale = true;
        var aside = Reduce(ref image);
        if (material != null && image.Width * 2 <= Width)
        {
            // It stays small until somebody needs it here: mostly it goes on to the screen.
            _small = Surfaces.Rent(image.Width, image.Height);
            Cover(_small.Canvas, image, _small.Width, _small.Height, material);
        }
        else Cover(_surface.Canvas, image, Width, Height, material);
        if (aside != null) Surfaces.Return(aside);
    }

    /// <summary>Covers all of it with a texture, blurred by this many of its own pixels.</summary>
    internal void DrawBlurred(Texture texture, float radius)
    {
        Draw(texture);
        if (radius <= 0 || Image is not { } sharp) return;
        var blurred = Surfaces.Rent(Width, Height);
        using var filter = SKImageFilter.CreateBlur(radius, radius, SKShaderTileMode.Clamp);
        using var brush = new SKPaint { BlendMode = SKBlendMode.Src, ImageFilter = filter };
        blurred.Canvas.DrawImage(sharp, 0, 0, new SKSamplingOptions(SKFilterMode.Nearest), brush);
        Cover(Canvas, blurred.Picture, Width, Height);
        Surfaces.Return(blurred);
    }

    Surface? TakeSmall()
    {
        var small = _small;
        _small = null;
        return small is { IsGone: true } ? null : small;
    }

    static void BlowUp(Surface small, SKCanvas canvas, int width, int height)
    {
        Cover(canvas, small.Picture, width, height);
        Surfaces.Return(small);
    }

    static void Cover(SKCanvas canvas, SKImage image, int width, int height, Material? material = null)
    {
        var place = new SKRect(0, 0, width, height);
        using var brush = new SKPaint { BlendMode = SKBlendMode.Src };
        if (material != null) material.Paint(canvas, image, image.Info.Rect, place, brush);
        // Blown up this much, straight steps from pixel to pixel would show as creases.
        else canvas.DrawImage(image, place, width > image.Width * 8 ? new SKSamplingOptions(SKCubicResampler.Mitchell) : new(SKFilterMode.Linear), brush);
    }

    /// <summary>Adds a sprite over a place of it, counted in pixels from the lower left corner.</summary>
    public void Draw(Sprite sprite, Area place)
    {
        if (IsGone || _surface.IsGone) return;
        var canvas = Canvas;
        canvas.Save();
        canvas.Translate(place.X, Height - place.Y - place.Height);
        using var brush = new SKPaint();
        sprite.Paint(canvas, place.Size, brush);
        canvas.Restore();
    }

    /// <summary>Halves a much larger picture until it fits, or single pixels of it would flicker in a small target.</summary>
    Surface? Reduce(ref SKImage image)
    {
        Surface? smaller = null;
        while (image.Width >= 2 * Width && image.Height >= 2 * Height)
        {
            var next = Surfaces.Rent(Math.Max(Width, image.Width / 2), Math.Max(Height, image.Height / 2));
            Cover(next.Canvas, image, next.Width, next.Height);
            if (smaller != null) Surfaces.Return(smaller);
            smaller = next;
            image = next.Picture;
        }
        return smaller;
    }

    /// <summary>An ordinary texture with what was drawn so far.</summary>
    public Texture Copy()
    {
        if (Image == null) return new(Width, Height) { Name = Name };
        return CopyOf(_surface, Name);
    }

    private protected override SKImage? ReadableImage => Copy().Image;

    protected override void OnUnloaded()
    {
        GC.SuppressFinalize(this);
        if (TakeSmall() is { } small) Surfaces.Return(small);
        Surfaces.Return(_surface);
    }
}
