using SkiaSharp;

namespace Engine;

/// <summary>A texture to draw into. Whoever makes one unloads it.</summary>
public sealed class RenderTarget : Texture
{
    readonly Surface _surface;

    /// <summary>Transparent at first.</summary>
    public RenderTarget(int width, int height) : base("")
    {
        _surface = Surfaces.Rent(width, height);
        Clear();
    }

    ~RenderTarget() => Surfaces.ReturnLater(_surface);

    public override int Width => _surface.Width;
    public override int Height => _surface.Height;
    internal override SKImage? Image => IsGone || _surface.IsGone ? null : _surface.Picture;
    internal SKCanvas Canvas => _surface.Canvas;

    public void Clear(Color color = default)
    {
        if (!IsGone && !_surface.IsGone) Canvas.Clear(color.ToSkia());
    }

    /// <summary>An ordinary texture with what was drawn so far.</summary>
    public Texture Copy() => CopyOf(_surface, Name);

    private protected override SKImage? ReadableImage => Copy().Image;

    protected override void OnUnloaded()
    {
        GC.SuppressFinalize(this);
        Surfaces.Return(_surface);
    }
}
