using SkiaSharp;

namespace Engine;

/// <summary>A sprite in the field, not on a canvas. Cameras that draw its layer show it.</summary>
public sealed class SpriteRenderer : Component
{
    static readonly List<SpriteRenderer> s_active = [];

    Brush _brush = new();
    Sprite? _sprite;
    int _order;

    public Sprite? Sprite
    {
        get => _sprite.OrNull();
        set { _sprite = value; Screen.IsStale = true; }
    }

    /// <summary>Multiplied into the picture.</summary>
    public Color Color
    {
        get => _brush.Color;
        set { _brush.Color = value; Screen.IsStale = true; }
    }

    /// <summary>Higher ones lie above lower ones; of equal ones the nearer lies above.</summary>
    public int Order
    {
        get => _order;
        set { _order = value; Screen.IsStale = true; }
    }

    /// <summary>The active ones, back to front.</summary>
    internal static List<SpriteRenderer> All
    {
        get
        {
            s_active.Sort(static (a, b) => a.Order != b.Order ? a.Order.CompareTo(b.Order) : b.Transform.Position.Z.CompareTo(a.Transform.Position.Z));
            return s_active;
        }
    }

    /// <summary>The sprite's rectangle in the field, seen from its pivot.</summary>
    internal Area Area => Sprite is { } sprite ? new(-sprite.Size * sprite.Pivot / sprite.PixelsPerUnit, sprite.Size / sprite.PixelsPerUnit) : default;

    internal void Paint(SKCanvas canvas, Vector2 size)
    {
        if (Color.A > 0) Sprite?.PaintStretched(canvas, size, _brush.Picture(1));
    }

    internal override void OnSwitched()
    {
        if (IsActive) s_active.Add(this);
        else s_active.Remove(this);
        Screen.IsStale = true;
    }
}
