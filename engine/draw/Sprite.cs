using SkiaSharp;

namespace Engine;

/// <summary>A picture or a part of one, and how it lies on its widget.</summary>
public sealed class Sprite : Asset
{
    static readonly string[] s_states = ["normal", "pressed", "selected", "disabled", "focus", "error", "on", "off"];

    readonly SpriteEntry _entry;
    readonly SKRect _part;
    readonly SKLattice? _slices;

    public Sprite(Texture texture, SpriteEntry entry)
    {
        Name = entry.Name;
        Texture = texture;
        _entry = entry;
        _part = entry.Rect is { } r ? SKRect.Create(r.X, r.Y, r.Z, r.W) : SKRect.Create(texture.Width, texture.Height);
        Size = entry.WholeSize ?? new(_part.Width, _part.Height);
        if (entry.Slice != default && entry.Stretch is SpriteStretch.Both or SpriteStretch.Width or SpriteStretch.Height) _slices = Slices();
    }

    /// <summary>
    /// A part of a texture, counted from its lower left corner. The border keeps its size when the picture grows: left,
    /// bottom, right, top.
    /// </summary>
    public Sprite(Texture texture, Area? part = null, Vector2? pivot = null, Vector4 border = default) : this(texture, new SpriteEntry(texture.Name)
    {
        Rect = part is { } p ? new(p.X, texture.Height - p.Y - p.Height, p.Width, p.Height) : null,
        Pivot = pivot ?? new(0.5f),
        Slice = new(border.X, border.W, border.Z, border.Y),
    })
    { }

    public Texture Texture { get; }

    /// <summary>In pixels, with the empty borders that were cut off.</summary>
    public Vector2 Size { get; }

    /// <summary>What is left of the picture, in the texture; from the upper left corner.</summary>
    internal SKRect Part => _part;

    /// <summary>Where that lies in the whole picture, from the upper left corner.</summary>
    internal Vector2 Trim => _entry.Trim;

    /// <summary>As a share of the size, from the lower left corner.</summary>
    public Vector2 Pivot => _entry.Pivot;

    /// <summary>Pixels for one unit of the field.</summary>
    public const float PixelsPerUnit = 100;

    /// <summary>What it covers in the field, seen from its pivot.</summary>
    internal Area AreaInField => new(-Size * Pivot / PixelsPerUnit, Size / PixelsPerUnit);

    /// <summary>Pixels of the texture for one unit of the screen.</summary>
    public float Scale => _entry.Scale;

    /// <summary>From the edge of the widget to what stands on it.</summary>
    public Edges Padding => _entry.Padding;

    /// <summary>The opening of a frame in its widget, from the upper left corner. What it frames lies below it.</summary>
    public Area? Window => _entry.Window is { } w ? new(w.X, w.Y, w.Z, w.W) : null;

    /// <summary>Colour of writing on it.</summary>
    public Color? TextColor => _entry.TextColor is { } text && Color.TryParse(text, out var color) ? color : null;

    /// <summary>Size of a widget that shows the picture as it was drawn, its shadow not counted.</summary>
    public Vector2 WidgetSize => Size / Scale - Sum(_entry.Margin);

    /// <summary>See <see cref="Graphic.Way"/>.</summary>
    internal object Way => (Texture.Way, _part.Size == new SKSize(Texture.Width, Texture.Height), Scale, _entry.Stretch, _slices == null);

    /// <summary>The picture and its part, if nothing more than stretching it over a widget is to be done.</summary>
    internal (SKImage, SKRect)? Plain =>
        _entry is { Stretch: SpriteStretch.Both or SpriteStretch.None, WholeSize: null } && _slices == null && _entry.Margin == default
            && Texture.Image is { } image ? (image, _part) : null;

    /// <summary>Finds what lies beside this sprite, by name.</summary>
    internal Func<string, Sprite?>? Neighbour { get; set; }

    /// <summary>
    /// The same piece in another state, found by its name: beside <c>button-normal-large</c> lies <c>button-pressed-large</c>.
    /// Itself where there is none.
    /// </summary>
    public Sprite InState(string state)
    {
        var words = Name.Split('-');
        var place = Array.FindIndex(words, static w => Array.IndexOf(s_states, w) >= 0);
        if (place < 0 || words[place] == state || Neighbour == null) return this;
        words[place] = state;
        return Neighbour(string.Join('-', words)) ?? this;
    }

    /// <summary>Paints it behind a widget of this size, whose upper left corner lies at 0, 0. The shadow spills over.</summary>
    internal void Paint(SKCanvas canvas, Vector2 size, SKPaint brush)
    {
        if (Texture.Image is not { } image) return;
        var natural = WidgetSize;
        if (!(natural.X > 0 && natural.Y > 0)) natural = size;
        switch (_entry.Stretch)
        {
            case SpriteStretch.Both when _slices != null:
                PaintSliced(canvas, image, size, 1, brush);
                break;
            case SpriteStretch.Width when _slices != null:
                PaintSliced(canvas, image, size, size.Y / natural.Y, brush);
                break;
            case SpriteStretch.Height when _slices != null:
                PaintSliced(canvas, image, size, size.X / natural.X, brush);
                break;
            case SpriteStretch.Crop:
                PaintCropped(canvas, image, size, MathF.Max(size.X / natural.X, size.Y / natural.Y), brush);
                break;
            case SpriteStretch.Tile:
                PaintTiles(canvas, image, size, brush);
                break;
            default:
                PaintWhole(canvas, image, size / natural, Vector2.Zero, brush);
                break;
        }
    }

    /// <summary>Paints all of it into this size, whatever its edges would do on a widget.</summary>
    internal void PaintStretched(SKCanvas canvas, Vector2 size, SKPaint brush)
    {
        if (Texture.Image is { } image) PaintWhole(canvas, image, size / Size * Scale, Vector2.Zero, brush);
    }

    /// <summary>All of it, this much larger than it was drawn, with the widget's corner at a place.</summary>
    void PaintWhole(SKCanvas canvas, SKImage image, Vector2 growth, Vector2 place, SKPaint brush)
    {
        var margin = _entry.Margin;
        var corner = place + (_entry.Trim / Scale - new Vector2(margin.Left, margin.Top)) * growth;
        var size = new Vector2(_part.Width, _part.Height) / Scale * growth;
        canvas.DrawImage(image, _part, SKRect.Create(corner.X, corner.Y, size.X, size.Y), Sampling(MathF.Min(growth.X, growth.Y) / Scale), brush);
    }

    /// <summary>Edges keep their size, times the growth.</summary>
    void PaintSliced(SKCanvas canvas, SKImage image, Vector2 size, float growth, SKPaint brush)
    {
        var unit = growth / Scale; // of one pixel
        if (!(unit > 0)) return;
        var margin = _entry.Margin;
        var (trim, end) = (_entry.Trim, Size - _entry.Trim - new Vector2(_part.Width, _part.Height));
        var to = new SKRect(trim.X - margin.Left * Scale, trim.Y - margin.Top * Scale,
            size.X / unit + margin.Right * Scale - end.X, size.Y / unit + margin.Bottom * Scale - end.Y);
        if (unit != 1) canvas.Scale(unit);
        canvas.DrawImageLattice(image, _slices!.Value, to, SKFilterMode.Linear, brush);
    }

    /// <summary>Its centre, cut off at the widget; what belongs to the shadow is kept.</summary>
    void PaintCropped(SKCanvas canvas, SKImage image, Vector2 size, float growth, SKPaint brush)
    {
        var margin = _entry.Margin;
        canvas.Save();
        var seen = new SKRect(-margin.Left * growth, -margin.Top * growth, size.X + margin.Right * growth, size.Y + margin.Bottom * growth);
        canvas.ClipRect(seen, SKClipOperation.Intersect, true);
        PaintWhole(canvas, image, new(growth), (size - WidgetSize * growth) / 2, brush);
        canvas.Restore();
    }

    void PaintTiles(SKCanvas canvas, SKImage image, Vector2 size, SKPaint brush)
    {
        _tiles ??= image.Subset(SKRectI.Round(_part)).ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, new SKSamplingOptions(SKFilterMode.Linear),
            SKMatrix.CreateScale(1 / Scale, 1 / Scale));
        brush.Shader = _tiles;
        canvas.DrawRect(0, 0, size.X, size.Y, brush);
        brush.Shader = null;
    }

    SKShader? _tiles;

    /// <summary>Smooth also where the picture is shown much smaller than it was drawn.</summary>
    internal static SKSamplingOptions Sampling(float growth) =>
        growth * Painter.UnitSize < 0.6f ? new(SKFilterMode.Linear, SKMipmapMode.Linear) : new(SKFilterMode.Linear);

    SKLattice? Slices()
    {
        var (slice, trim) = (_entry.Slice, _entry.Trim);
        var (width, height) = ((int)_part.Width, (int)_part.Height);
        int[] x = [(int)_part.Left + Inside(slice.Left * Scale - trim.X, width), (int)_part.Left + Inside(Size.X - slice.Right * Scale - trim.X, width)];
        int[] y = [(int)_part.Top + Inside(slice.Top * Scale - trim.Y, height), (int)_part.Top + Inside(Size.Y - slice.Bottom * Scale - trim.Y, height)];
        return x[0] < x[1] && y[0] < y[1] ? new SKLattice { XDivs = x, YDivs = y, Bounds = SKRectI.Round(_part) } : null;

        static int Inside(float place, int length) => Math.Clamp((int)MathF.Round(place), 0, length);
    }

    static Vector2 Sum(Edges e) => new(e.Left + e.Right, e.Top + e.Bottom);
}
