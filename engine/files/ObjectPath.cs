namespace Engine;

/// <summary>Finds objects by name or path. A path may leave out levels; what is nearest wins.</summary>
static class ObjectPath
{
    /// <summary>What files call an object that a field refers to: <c>_tapStart</c> is <c>TapStart</c>.</summary>
    public static string NameFor(string field)
    {
        var name = field.TrimStart('_');
        return name.Length == 0 ? field : char.ToUpperInvariant(name[0]) + name[1..];
    }

    /// <summary>Looks below an object, then around its parent, and so on up. "." is the object itself.</summary>
    public static List<SceneObject> Find(SceneObject from, string path, Func<SceneObject, bool> fits)
    {
        if (path == ".") return fits(from) ? [from] : [];
        for (var top = from.Transform; top is not null; top = top.Parent)
            if (FindBelow(top.Object, path, fits, withTop: true) is { Count: > 0 } found) return found;
        return [];
    }

    /// <summary>Those on the nearest level that has any: more than one means that the path is not clear.</summary>
    public static List<SceneObject> FindBelow(SceneObject top, string path, Func<SceneObject, bool> fits, bool withTop = false)
    {
        var names = path.Split('/');
        List<SceneObject> found = [], level = withTop ? [top] : [.. top.Transform.Children.Select(c => c.Object)];
        while (level.Count > 0 && found.Count == 0)
        {
            found.AddRange(level.Where(o => Bears(o, names, top) && fits(o)));
            level = [.. level.SelectMany(o => o.Transform.Children).Select(c => c.Object)];
        }
        return found;
    }

    static bool Bears(SceneObject o, string[] names, SceneObject top)
    {
        if (o.Name != names[^1]) return false;
        var left = names.Length - 1;
        for (var t = o.Transform; left > 0 && !ReferenceEquals(t.Object, top) && t.Parent is { } parent; t = parent)
            if (parent.Object.Name == names[left - 1]) left--;
        return left == 0;
    }
}
