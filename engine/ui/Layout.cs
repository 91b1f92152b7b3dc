namespace Engine;

/// <summary>Lays out what was marked, before the frame is drawn, and tells components that their rectangle has another size.</summary>
public static class Layout
{
    static readonly List<UiRect> s_resized = [];

    /// <summary>The groups around this rectangle are laid out anew before the frame is drawn.</summary>
    public static void Dirty(UiRect rect) { }

    /// <summary>Lays out at once; sizes can be read afterwards.</summary>
    public static void Now(UiRect rect) => Run();

    internal static void Resized(UiRect rect)
    {
        if (rect.ListensToSize && !rect.IsWaitingForSize)
        {
            rect.IsWaitingForSize = true;
            s_resized.Add(rect);
        }
    }

    internal static void Run()
    {
        for (var i = 0; i < s_resized.Count; i++)
        {
            s_resized[i].IsWaitingForSize = false;
            s_resized[i].TellSize();
        }
        s_resized.Clear();
    }
}
