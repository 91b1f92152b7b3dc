namespace Engine;

/// <summary>A loaded scene: the top objects of one file.</summary>
public sealed class GameScene(string name)
{
    readonly List<SceneObject> _roots = [];

    public string Name { get; } = name;

    /// <summary>True from the start of the load until the scene is unloaded.</summary>
    public bool IsValid { get; internal set; } = true;

    /// <summary>True when the objects are there.</summary>
    public bool IsLoaded { get; internal set; }

    public IReadOnlyList<SceneObject> Roots => _roots;

    internal int IndexOf(SceneObject root) => _roots.IndexOf(root);

    internal void Add(SceneObject root)
    {
        if (root.RootOf == this) return;
        root.RootOf?.Remove(root);
        root.RootOf = this;
        _roots.Add(root);
        root.Refresh();
    }

    internal void Remove(SceneObject root)
    {
        _roots.Remove(root);
        root.RootOf = null;
    }

    internal void Move(SceneObject root, int index)
    {
        _roots.Remove(root);
        _roots.Insert(Math.Clamp(index, 0, _roots.Count), root);
    }

    internal void Clear()
    {
        foreach (var root in _roots.ToArray()) root.Destroy();
        IsValid = IsLoaded = false;
    }

    public override string ToString() => Name;
}
