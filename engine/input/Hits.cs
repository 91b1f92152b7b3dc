namespace Engine;

/// <summary>Finds what a touch meets: the topmost graphic that catches touches.</summary>
public static class Hits
{
    /// <summary>None where every touch falls through.</summary>
    public static SceneObject? At(Vector2 screen)
    {
        var canvases = Canvas.All;
        for (var i = canvases.Count - 1; i >= 0; i--)
            if (canvases[i].IsShown && IsOpenAbove(canvases[i]) && Find(canvases[i].Rect, screen) is { } hit) return hit;
        return null;
    }

    /// <summary>Whether the groups around a component let it react.</summary>
    public static bool IsInteractable(Component component)
    {
        for (var t = component.Transform; t is not null; t = t.Parent)
            if (t is UiRect { Seen.Group.IsInteractable: false }) return false;
        return true;
    }

    static bool IsOpenAbove(Canvas canvas)
    {
        for (var t = canvas.Transform.Parent; t is not null; t = t.Parent)
            if (t is UiRect { Seen.Group.CatchesTouches: false }) return false;
        return true;
    }

    /// <summary>From the last child to the first, because the last one is drawn on top.</summary>
    static SceneObject? Find(UiRect rect, Vector2 screen)
    {
        var seen = rect.Seen;
        if (seen?.Group is { CatchesTouches: false }) return null;
        if (seen?.Mask is null || IsOn(rect, screen))
        {
            var children = rect.Children;
            for (var i = children.Count - 1; i >= 0; i--)
                if (children[i] is UiRect child && child.IsSeenInPlace && Find(child, screen) is { } hit) return hit;
        }
        return seen is not null && Array.Exists(seen.Graphics, static g => g.CatchesTouches) && IsOn(rect, screen) ? rect.Object : null;
    }

    static bool IsOn(UiRect rect, Vector2 screen)
    {
        var area = rect.Area;
        return area.IsVisible && Canvas.TryScreenToLocal(screen, rect, out var place) && area.Contains(place);
    }
}
