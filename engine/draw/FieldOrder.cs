namespace Engine;

/// <summary>What takes a turn of its own when the field is drawn. A component.</summary>
interface IFieldPart
{
    int Order { get; }
}

/// <summary>
/// The things of the field back to front, all of them or those of one <see cref="SortingGroup"/>. There is no depth buffer:
/// the order decides, then the distance from the camera, then the place in the hierarchy. Sorting allocates nothing.
/// </summary>
sealed class FieldOrder
{
    static readonly FieldOrder s_all = new();
    static readonly List<Component> s_parts = [];
    static bool s_isStale;

    readonly List<Entry> _entries = [];

    /// <summary>Things have come, gone or found other parents.</summary>
    public static void Changed() => s_isStale = true;

    public static void Switch(Component part, bool isOn)
    {
        if (isOn) s_parts.Add(part);
        else s_parts.Remove(part);
        s_isStale = true;
    }

    public static FieldOrder SeenBy(Camera camera)
    {
        if (s_isStale) Collect();
        s_all.Sort(camera);
        return s_all;
    }

    public int Count => _entries.Count;

    /// <summary>How many lie under what has this order.</summary>
    public int CountUpTo(int order)
    {
        var count = 0;
        while (count < Count && _entries[count].Order <= order) count++;
        return count;
    }

    public Component this[int place] => _entries[place].Part;

    public void Sort(Camera camera)
    {
        var toCamera = camera.Transform.ToLocal;
        var entries = System.Runtime.InteropServices.CollectionsMarshal.AsSpan(_entries);
        foreach (ref var entry in entries)
        {
            // Steps of a thousandth, or things on one plane would change places with the last digit.
            var depth = MathF.Round(Vector3.Transform(entry.Part.Transform.Position, toCamera).Z * 1000);
            entry = entry with { Order = ((IFieldPart)entry.Part).Order, Depth = depth };
        }
        // Nearly sorted since the last frame.
        for (var i = 1; i < entries.Length; i++)
        {
            var entry = entries[i];
            var place = i;
            for (; place > 0 && IsBefore(entry, entries[place - 1]); place--) entries[place] = entries[place - 1];
            entries[place] = entry;
        }
    }

    static bool IsBefore(in Entry a, in Entry b) =>
        a.Order != b.Order ? a.Order < b.Order : a.Depth != b.Depth ? a.Depth > b.Depth : IsBefore(a.Part.Transform, b.Part.Transform);

    static bool IsBefore(Transform a, Transform b)
    {
        if (ReferenceEquals(a, b)) return false;
        var (levelA, levelB) = (LevelOf(a), LevelOf(b));
        var (aroundA, aroundB) = (a, b);
        for (var i = levelA; i > levelB; i--) aroundA = aroundA.Parent!;
        for (var i = levelB; i > levelA; i--) aroundB = aroundB.Parent!;
        if (ReferenceEquals(aroundA, aroundB)) return levelA < levelB; // one lies inside the other, and so above it
        while (!ReferenceEquals(aroundA.Parent, aroundB.Parent)) (aroundA, aroundB) = (aroundA.Parent!, aroundB.Parent!);
        return aroundA.SiblingIndex < aroundB.SiblingIndex;
    }

    static int LevelOf(Transform transform)
    {
        var level = 0;
        for (var t = transform.Parent; t is not null; t = t.Parent) level++;
        return level;
    }

    static void Collect()
    {
        s_isStale = false;
        s_all._entries.Clear();
        foreach (var part in s_parts) (part as SortingGroup)?.Inside._entries.Clear();
        foreach (var part in s_parts) (GroupAround(part)?.Inside ?? s_all)._entries.Add(new(part, 0, 0));
        foreach (var canvas in Canvas.Active)
            if (canvas is { DrawsItself: true, Root.IsInField: true }) s_all._entries.Add(new(canvas, 0, 0));
    }

    static SortingGroup? GroupAround(Component part)
    {
        for (var t = part is SortingGroup ? part.Transform.Parent : part.Transform; t is not null; t = t.Parent)
            if (t.Object.GetComponent<SortingGroup>() is { IsActive: true } group) return group;
        return null;
    }

    readonly record struct Entry(Component Part, int Order, float Depth);
}
