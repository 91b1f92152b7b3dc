namespace Walking;

/// <summary>The game as a player sees it: what can be read and what can be tapped.</summary>
public static class Sight
{
    public static bool IsOpen(string scene) => Scenes.Find(scene) is { IsLoaded: true } && Scenes.All.All(static s => s.IsLoaded);

    /// <summary>Whether something of this scene is seen: a module stays loaded when it has closed.</summary>
    public static bool IsShown(string module) => IsOpen(module)
        && Canvas.All.Any(canvas => canvas.IsShown && canvas.Object.Scene?.Name == module && Opacity(canvas) > 0.99f);

    /// <summary>Whether a component of this class is on the screen.</summary>
    public static bool Shows(string component) =>
        Scenes.GetComponents<Component>().Any(c => c.IsActive && c.GetType().Name == component);

    /// <summary>Everything readable, the topmost last.</summary>
    public static IEnumerable<Component> Texts() =>
        from canvas in Canvas.All
        where canvas.IsShown
        from text in canvas.Object.GetComponentsBelow<IShowsText>()
        let component = (Component)text
        where component.IsActive && Opacity(component) > 0.05f && component.Rect.WorldScale.Y > 0.01f && IsOnScreen(component.Rect)
        select component;

    public static bool Reads(string text) => Texts().Any(c => ((IShowsText)c).ShownText.Contains(text, StringComparison.Ordinal));

    /// <summary>Where to tap to meet the topmost thing with this text; an exact text goes before one that only contains it.</summary>
    public static Vector2? Find(string text)
    {
        var found = Texts().Where(c => ((IShowsText)c).ShownText.Contains(text, StringComparison.Ordinal)).Reverse();
        return found.OrderBy(c => ((IShowsText)c).ShownText != text).Select(c => TapPoint(c.Object)).FirstOrDefault(p => p != null);
    }

    /// <summary>Where to tap to meet the object at this path of any scene.</summary>
    public static Vector2? FindPath(string path) => Scenes.FindObject(path) is { } found ? TapPoint(found) : null;

    /// <summary>Everything that takes a touch and can be reached.</summary>
    public static IEnumerable<Touchable> Touchables() =>
        from canvas in Canvas.All
        where canvas.IsShown
        from taker in canvas.Object.GetComponentsBelow<IPointerDown>()
        let target = ((Component)taker).Object
        where target.IsActive
        let at = TapPoint(target)
        where at != null
        select new Touchable(target, at.Value);

    /// <summary>
    /// A point of the object that a touch reaches: it meets the object itself, something on it, or the button around it. What a group
    /// keeps from reacting is not there yet, or no more: a battle hides its buttons so while its curtain opens. Nor is what has faded away,
    /// though it may still catch the touches of somebody in a hurry.
    /// </summary>
    static Vector2? TapPoint(SceneObject target)
    {
        if (target.Transform is not UiRect rect || !Hits.IsInteractable(rect) || Opacity(rect) == 0) return null;
        var area = rect.Area;
        foreach (var share in (ReadOnlySpan<Vector2>)[new(0.5f), new(0.25f, 0.5f), new(0.75f, 0.5f), new(0.5f, 0.25f), new(0.5f, 0.75f), new(0.03f, 0.5f)])
        {
            var point = Canvas.LocalToScreen(area.Min + area.Size * share, rect);
            if (!IsOnScreen(point)) continue; // no cover reaches there, and no finger
            var hit = Hits.At(point);
            if (hit is not null && (hit.IsInside(target) || target.IsInside(Taker(hit)))) return point;
        }
        return null;
    }

    /// <summary>A number that stays the same while nothing on the screen moves or fades.</summary>
    public static int Look()
    {
        var look = new HashCode();
        foreach (var canvas in Canvas.All)
            if (canvas.IsShown)
                foreach (var graphic in canvas.Object.GetComponentsBelow<Graphic>())
                    if (graphic.IsActive) look.Add((graphic.Rect.ToWorld, graphic.Rect.Size, Opacity(graphic)));
        return look.ToHashCode();
    }

    static SceneObject? Taker(SceneObject hit) => (hit.GetComponentInParents<IPointerClick>() as Component)?.Object;

    static float Opacity(Component component)
    {
        var alpha = component is Graphic graphic ? graphic.Color.A : 1;
        for (var t = component.Transform; t is not null; t = t.Parent) alpha *= t.Object.GetComponent<CanvasGroup>()?.Alpha ?? 1;
        return alpha;
    }

    static bool IsOnScreen(UiRect rect) => IsOnScreen(Canvas.LocalToScreen(rect.Area.Center, rect));

    static bool IsOnScreen(Vector2 point) => point.X >= 0 && point.Y >= 0 && point.X <= Screen.Width && point.Y <= Screen.Height;
}
