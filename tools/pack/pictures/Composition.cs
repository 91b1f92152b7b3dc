/*
 * Draws one PNG from layered pictures. Make lets Assemble stack the ground, the figures and the
 * cover at the ground's size, takes the part that PartOf chooses and draws it at the final size,
 * on torn paper if wanted. Positions therefore count in pixels of the ground, before any scaling.
 * The properties are only read when Make runs, so they must be set by then.
 */
using SkiaSharp;

namespace Pack;

/// <summary>A picture made of others, and what is shown of it.</summary>
sealed class Composition
{
    static readonly SKSamplingOptions s_smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    /// <summary>Pictures of one size, each over the one before.</summary>
    public string[] Ground { get; set; } = [];
    public List<Figure> Figures { get; } = [];
    public string? Cover { get; set; }

    /// <summary>Only this part of it.</summary>
    public (float X, float Y, float Width, float Height)? Cut { get; set; }

    /// <summary>A part of this size with this point in its middle, as far as the picture reaches.</summary>
    public (float X, float Y, float Width, float Height)? Around { get; set; }
    /// <summary>
    /// Without it the part keeps its own size, cut to whole pixels. Other proportions stretch the
    /// picture.
    /// </summary>
    public (int Width, int Height)? Size { get; set; }
    public (string Paper, string Window)? Torn { get; set; }

    /// <summary>One file as it is.</summary>
    public bool IsPlain => this is { Ground.Length: 1, Figures.Count: 0, Cover: null, Cut: null, Around: null, Size: null, Torn: null };

    /// <summary>
    /// What Make will read, without opening it. The pattern on Torn matches only when it is set.
    /// </summary>
    public IEnumerable<string> Files =>
        [.. Ground, .. Figures.SelectMany(static figure => figure.Files), .. Cover == null
            ? (string[])[]
            : [Cover], .. Torn is var (paper, window) ? (string[])[paper, window] : []];

    public byte[] Make()
    {
        using var whole = Assemble();
        var part = PartOf(whole);
        var (width, height) = Size ?? ((int)part.Width, (int)part.Height);
        var all = SKRect.Create(width, height);
        using var shown = Pictures.Draw(width, height, canvas =>
        {
            if (Torn is var (paper, window)) Tear(canvas, paper, window);
            else canvas.DrawImage(whole, part, all, s_smooth);
        });
        return Pictures.ToPng(shown);

        void Tear(SKCanvas canvas, string paper, string window)
        {
            using var below = Pictures.Read(paper);
            using var outline = Pictures.Read(window);
            using var inside = new SKPaint { BlendMode = SKBlendMode.DstIn };
            canvas.DrawImage(below, all, s_smooth);
            // The layer keeps DstIn to the picture, which stays only where the window is opaque.
            // Drawn straight onto the canvas, it would cut away the paper too.
            canvas.SaveLayer();
            canvas.DrawImage(whole, part, all, s_smooth);
            canvas.DrawImage(outline, all, s_smooth, inside);
            canvas.Restore();
        }
    }

    /// <summary>
    /// The caller disposes the result. With nothing to add that is the ground itself; otherwise the
    /// ground is disposed here after it has been drawn into a new image.
    /// </summary>
    SKImage Assemble()
    {
        var ground = Pictures.Stack(Ground);
        if (Figures.Count == 0 && Cover == null) return ground;
        using var _ = ground;
        return Pictures.Draw(ground.Width, ground.Height, canvas =>
        {
            canvas.DrawImage(ground, 0, 0, SKSamplingOptions.Default);
            foreach (var figure in Figures) figure.Draw(canvas);
            if (Cover == null) return;
            using var cover = Pictures.Read(Cover);
            canvas.DrawImage(cover, 0, 0, SKSamplingOptions.Default);
        });
    }

    SKRect PartOf(SKImage whole)
    {
        // Around goes before Cut. Near an edge the part is moved, not made smaller: 400 wide
        // around 900 in a picture of 1000 starts at 600 instead of 700. It may not be larger than
        // the picture, or Clamp throws.
        if (Around is var (middleX, middleY, width, height))
            return SKRect.Create(Math.Clamp(middleX - width / 2, 0, whole.Width - width),
                Math.Clamp(middleY - height / 2, 0, whole.Height - height), width, height);
        return Cut is { } cut ? SKRect.Create(cut.X, cut.Y, cut.Width, cut.Height) : SKRect.Create(whole.Width, whole.Height);
    }

    /// <summary>A portrait that stands in the picture. A scale below 0 turns it round.</summary>
    public sealed record Figure(string[] Files, float X, float Y, float Scale)
    {
        public void Draw(SKCanvas canvas)
        {
            using var person = Pictures.Stack(Files);
            canvas.Save();
            // A negative scale draws leftwards from the origin, so the origin moves to the right
            // edge and X stays the left one: 200 wide at -.5 with X 100 runs from 200 back to 100.
            canvas.Translate(Scale < 0 ? X - person.Width * Scale : X, Y);
            canvas.Scale(Scale, Math.Abs(Scale));
            canvas.DrawImage(person, 0, 0, s_smooth);
            canvas.Restore();
        }
    }
}
