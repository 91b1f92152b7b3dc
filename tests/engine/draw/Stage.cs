namespace Tests;

/// <summary>A small screen to draw on and to look at.</summary>
sealed class Stage
{
    public Stage(int width = 100, int height = 100)
    {
        GameLoop.Start();
        Screen.DesignSize = new(width, height);
        Screen.Resize(width, height);
        Root = Canvas("Root", 0);
    }

    public SceneObject Root { get; }

    public static SceneObject Canvas(string name, int order, SceneObject? parent = null)
    {
        var made = new SceneObject(name, parent?.Transform, ui: true);
        if (parent != null) made.Rect.Fill();
        made.AddComponent(new Canvas { Order = order });
        return made;
    }

    /// <summary>A field of one colour; the place counts from the parent's lower left corner.</summary>
    public static Image Field(SceneObject parent, string color, float x, float y, float width, float height)
    {
        var made = new SceneObject(color, parent.Transform, ui: true);
        (made.Rect.AnchorMin, made.Rect.AnchorMax, made.Rect.Pivot) = (default, default, default);
        (made.Rect.AnchoredPosition, made.Rect.Size) = (new(x, y), new(width, height));
        return (Image)made.AddComponent(new Image { Color = Color.Parse(color) });
    }

    /// <summary>The colours at some points of the screen, as RRGGBB.</summary>
    public static string Look(params (int X, int Y)[] points) => string.Join(" ", Colors(points).Select(Hex));

    /// <summary>The same as one letter each: mostly red, green, blue, or a dot for none of them.</summary>
    public static string Letters(IEnumerable<(int X, int Y)> points) =>
        string.Concat(Colors(points).Select(static c => c.R > 0.8f ? 'r' : c.G > 0.8f ? 'g' : c.B > 0.8f ? 'b' : '.'));

    static IEnumerable<Color> Colors(IEnumerable<(int X, int Y)> points)
    {
        var picture = Screen.Capture();
        var pixels = picture.GetPixels();
        return points.Select(p => pixels[p.Y * picture.Width + p.X]);
    }

    public static string Hex(Color c) => $"{(int)MathF.Round(c.R * 255):X2}{(int)MathF.Round(c.G * 255):X2}{(int)MathF.Round(c.B * 255):X2}";
}
