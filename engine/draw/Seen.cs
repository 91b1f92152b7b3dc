namespace Engine;

/// <summary>What drawing needs to know of one rectangle, kept at hand so that no frame has to search its components.</summary>
sealed class Seen
{
    public Graphic[] Graphics = [];
    public Canvas? Canvas;
    public CanvasGroup? Group;
    public Mask? Mask;

    /// <summary>One of the object's components was switched on or off.</summary>
    public static void Refresh(SceneObject o)
    {
        Screen.IsStale = true;
        if (o.Transform is not UiRect rect) return;
        var seen = rect.Seen ??= new();
        seen.Graphics = [.. o.Components.OfType<Graphic>().Where(static g => g.IsActive)];
        seen.Canvas = o.GetComponent<Canvas>();
        seen.Group = Active<CanvasGroup>();
        seen.Mask = Active<Mask>();

        T? Active<T>() where T : Component => o.GetComponent<T>() is { IsActive: true } found ? found : null;
    }
}
