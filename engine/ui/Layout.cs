namespace Engine;

/// <summary>
/// Lays out what was marked, before the frame is drawn, and tells components that their rectangle has another size.
/// Widths are settled before heights, because the height of a text follows from its width.
/// </summary>
public static class Layout
{
    const int MostRounds = 10;

    static readonly Queue<UiRect> s_marked = new();
    static readonly List<UiRect> s_resized = [];
    static bool s_arranges;

    /// <summary>The content of this rectangle has changed: it and the groups around it are laid out anew before the frame is drawn.</summary>
    public static void Dirty(UiRect rect)
    {
        UiRect? top = null;
        for (var r = rect; r is not null; r = r.Parent as UiRect)
        {
            if (r.IsLaidOut) top = r;
            else if (r != rect) break; // its size has nothing to do with what is in it
        }
        if (top is null || top.IsMarked) return;
        top.IsMarked = true;
        s_marked.Enqueue(top);
    }

    /// <summary>Lays out at once; sizes can be read afterwards.</summary>
    public static void Now(UiRect rect)
    {
        Dirty(rect);
        Run();
    }

    /// <summary>Changes a field that the layout of its component's rectangle depends on.</summary>
    internal static void Set<T>(Component owner, ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        if (owner.IsActive) Dirty(owner.Rect);
    }

    internal static void Resized(UiRect rect)
    {
        if (rect.ListensToSize && !rect.IsWaitingForSize)
        {
            rect.IsWaitingForSize = true;
            s_resized.Add(rect);
        }
        var isInGroup = rect.Parent is UiRect { IsLaidOut: true };
        if (!(s_arranges && isInGroup) && (isInGroup || rect.IsLaidOut)) Dirty(rect);
    }

    internal static void Run()
    {
        // Whoever hears of his new size may change others. If that never ends, the rest waits for the next frame.
        for (var round = 0; round < MostRounds && s_marked.Count + s_resized.Count > 0; round++)
        {
            while (s_marked.TryDequeue(out var top))
            {
                top.IsMarked = false;
                if (top.IsGone) continue;
                s_arranges = true;
                try
                {
                    Arrange(top, 0);
                    Arrange(top, 1);
                }
                finally { s_arranges = false; }
            }
            var count = s_resized.Count;
            for (var i = 0; i < count && i < s_resized.Count; i++)
            {
                s_resized[i].IsWaitingForSize = false;
                s_resized[i].TellSize();
            }
            s_resized.RemoveRange(0, Math.Min(count, s_resized.Count));
        }
    }

    internal static void Reset()
    {
        s_marked.Clear();
        s_resized.Clear();
    }

    /// <summary>What a rectangle wants to measure along an axis: 0 is x, 1 is y.</summary>
    internal static float Wish(UiRect rect, int axis)
    {
        var element = rect.Element;
        var wish = element?.Preferred(axis) ?? -1;
        if (wish < 0) wish = rect.Fitter?.Fits(axis) == true ? Content(rect, axis) : rect.Size[axis];
        return Math.Max(wish, element?.Min(axis) ?? 0);
    }

    static float Content(UiRect rect, int axis)
    {
        var size = 0f;
        foreach (var component in rect.Object.Components)
            if (component is ILayoutContent content) size = Math.Max(size, axis == 0 ? content.PreferredWidth : content.PreferredHeight);
        return size;
    }

    static void Arrange(UiRect rect, int axis)
    {
        var isPlaced = rect.Parent is UiRect { Group: not null } && rect.Element is not { IgnoresLayout: true }; // then its group has given it a size
        if (!isPlaced && rect.Fitter?.Fits(axis) == true) SetSize(rect, axis, Wish(rect, axis));
        rect.Group?.Place(axis);
        var children = rect.Children;
        for (var i = 0; i < children.Count; i++)
            if (children[i] is UiRect { IsLaidOut: true, Object.IsActive: true } child) Arrange(child, axis);
    }

    internal static void SetSize(UiRect rect, int axis, float length)
    {
        var size = rect.Size;
        if (MathF.Abs(size[axis] - length) < 0.001f) return;
        size[axis] = length;
        rect.Size = size;
    }

    /// <summary>Puts the lower or left edge of a child to this place in its parent.</summary>
    internal static void SetEdge(UiRect rect, int axis, float edge)
    {
        var place = rect.LocalPosition;
        var wanted = edge + rect.Pivot[axis] * rect.Size[axis];
        if (MathF.Abs(place[axis] - wanted) < 0.001f) return;
        place[axis] = wanted;
        rect.LocalPosition = place;
    }
}

/// <summary>Something with a natural size, which <see cref="FitContent"/> gives to its rectangle.</summary>
public interface ILayoutContent
{
    float PreferredWidth { get; }

    /// <summary>At the present width.</summary>
    float PreferredHeight { get; }
}
