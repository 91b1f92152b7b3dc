namespace Engine;

/// <summary>How letters are drawn, whatever they say: one value that a file gives and code can swap.</summary>
public sealed record TextLook
{
    public Color Color { get; init; } = Color.White;
    public Color OutlineColor { get; init; } = Color.Black;
    public float OutlineWidth { get; init; }
    public Color ShadowColor { get; init; } = Color.Clear;

    /// <summary>Right and up.</summary>
    public Vector2 ShadowOffset { get; init; }
    public float ShadowBlur { get; init; }
}
