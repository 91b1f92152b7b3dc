using SkiaSharp;

namespace Engine;

/// <summary>The side from which a partly filled image begins.</summary>
public enum FillFrom { Left, Right, Bottom, Top }

/// <summary>Shows a sprite; without one a plain field in its colour.</summary>
public class Image : Graphic
{
    Sprite? _sprite;
    float _fillAmount = 1;
    FillFrom _fillFrom;

    public Sprite? Sprite
    {
        get => _sprite.OrNull();
        set { _sprite = value; Redraw(); }
    }

    /// <summary>How much of the picture is shown, from 0 to 1.</summary>
    public float FillAmount
    {
        get => _fillAmount;
        set { _fillAmount = Math.Clamp(value, 0, 1); Redraw(); }
    }

    public FillFrom FillFrom
    {
        get => _fillFrom;
        set { _fillFrom = value; Redraw(); }
    }

    /// <summary>Gives the rectangle the size in which the sprite was drawn.</summary>
    public void FitSprite()
    {
        if (Sprite is { } sprite) Rect.Size = sprite.WidgetSize;
    }

    private protected override (SKImage, SKRect)? PlainPicture => _fillAmount < 1 ? null : Sprite?.Plain;

    internal override Texture? Picture => Sprite?.Texture;

    internal override object Way => (base.Way, Sprite?.Way, _fillAmount < 1);

    protected internal override void Paint(SKCanvas canvas, Vector2 size, float alpha)
    {
        if (Color.A * alpha <= 0 || _fillAmount <= 0) return;
        var isPart = _fillAmount < 1;
        if (isPart)
        {
            canvas.Save();
            canvas.ClipRect(Filled(size), SKClipOperation.Intersect, true);
        }
        if (Sprite is { } sprite) sprite.Paint(canvas, size, PictureBrush(alpha));
        else canvas.DrawRect(0, 0, size.X, size.Y, PlainBrush(alpha));
        if (isPart) canvas.Restore();
    }

    SKRect Filled(Vector2 size) => FillFrom switch
    {
        FillFrom.Left => new(0, 0, size.X * _fillAmount, size.Y),
        FillFrom.Right => new(size.X * (1 - _fillAmount), 0, size.X, size.Y),
        FillFrom.Bottom => new(0, size.Y * (1 - _fillAmount), size.X, size.Y),
        _ => new(0, 0, size.X, size.Y * _fillAmount),
    };
}
