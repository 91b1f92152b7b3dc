using SkiaSharp;

namespace Engine;

/// <summary>From the first to the last colour: down, or to the right.</summary>
public enum GradientDirection { Vertical, Horizontal }

/// <summary>An image that is coloured by two colours, or by up to four at even distances, which glide into each other.</summary>
public sealed class GradientImage : Image
{
    readonly SKPaint _paint = new() { IsAntialias = true };
    Color _color1 = Color.White, _color2 = Color.White;
    Color? _color3, _color4;
    GradientDirection _direction;
    Vector2 _paintedSize;

    public Color Color1 { get => _color1; set => Change(ref _color1, value); }
    public Color Color2 { get => _color2; set => Change(ref _color2, value); }
    public Color? Color3 { get => _color3; set => Change(ref _color3, value); }
    public Color? Color4 { get => _color4; set => Change(ref _color4, value); }
    public GradientDirection Direction { get => _direction; set => Change(ref _direction, value); }

    private protected override (SKImage, SKRect)? PlainPicture => null;

    protected internal override void Paint(SKCanvas canvas, Vector2 size, float alpha)
    {
        if (_paintedSize != size) Mix(size);
        canvas.SaveLayer();
        base.Paint(canvas, size, alpha);
        canvas.DrawPaint(_paint); // only colours what the image has painted
        canvas.Restore();
    }

    protected override void OnDestroyed()
    {
        _paint.Shader?.Dispose();
        _paint.Dispose();
    }

    void Change<T>(ref T field, T value)
    {
        field = value;
        _paintedSize = default;
        Redraw();
    }

    void Mix(Vector2 size)
    {
        _paintedSize = size;
        _paint.Shader?.Dispose();
        SKColor[] colors = [.. new Color?[] { _color1, _color2, _color3, _color4 }.OfType<Color>().Select(static color => (SKColor)color.ToSkia())];
        var end = _direction == GradientDirection.Vertical ? new SKPoint(0, size.Y) : new(size.X, 0);
        _paint.Shader = SKShader.CreateLinearGradient(default, end, colors, SKShaderTileMode.Clamp);
        _paint.BlendMode = SKBlendMode.Modulate;
    }
}
