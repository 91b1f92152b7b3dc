namespace Engine;

/// <summary>A named thing in a scene: a place (<see cref="Transform"/>) and components. A new one is active and top level.</summary>
public sealed class SceneObject : EngineObject
{
    readonly List<Component> _components = [];
    bool _isOn = true;

    /// <summary>An empty object in the active scene, or under a parent.</summary>
    public SceneObject(string name, Transform? parent = null, bool ui = false) : this(name, ui, attach: true, parent) { }

    SceneObject(string name, bool ui, bool attach, Transform? parent)
    {
        Name = name;
        Transform = ui ? new UiRect() : new Transform();
        Transform.Object = this;
        _components.Add(Transform);
        if (!attach) return;
        if (parent) Transform.SetParent(parent, keepWorld: false);
        else Scenes.Active.Add(this);
    }

    /// <summary>An object that lies in no scene yet: nothing on it is called until it gets a parent or a scene.</summary>
    internal static SceneObject Detached(string name, bool ui) => new(name, ui, attach: false, null);

    public string Name { get; set; }
    public string Tag { get; set; } = "";
    public int Layer { get; set; }
    public Transform Transform { get; }
    public UiRect Rect => (UiRect)Transform;

    /// <summary>The scene that holds the object's top parent. None while it lies in no scene.</summary>
    public GameScene? Scene => Transform.Root.Object.RootOf;
    internal GameScene? RootOf;

    public IReadOnlyList<Component> Components => _components;

    /// <summary>The object's own switch. The whole subtree follows before the next statement.</summary>
    public bool IsOn
    {
        get => _isOn && !IsGone;
        set
        {
            if (IsGone || _isOn == value) return;
            _isOn = value;
            Refresh();
        }
    }

    /// <summary>On, with all its parents, and in a scene.</summary>
    public bool IsActive { get; private set; }

    public T AddComponent<T>() where T : Component, new() => (T)AddComponent(new T());

    public Component AddComponent(Component component)
    {
        if (IsGone) return component;
        Attach(component);
        component.FollowSwitches();
        return component;
    }

    /// <summary>Adds without running callbacks; <see cref="Refresh"/> does that later.</summary>
    internal void Attach(Component component)
    {
        component.Object = this;
        _components.Add(component);
        if (component.HasRectChanged && Transform is UiRect rect)
        {
            rect.ListensToSize = true;
            Layout.Resized(rect);
        }
    }

    internal void Remove(Component component) => _components.Remove(component);

    /// <summary>The first component of a class, base class or interface.</summary>
    public T? GetComponent<T>() where T : class
    {
        foreach (var component in _components)
            if (component is T found && !component.IsGone) return found;
        return null;
    }

    public Component? GetComponent(Type type)
    {
        foreach (var component in _components)
            if (type.IsInstanceOfType(component) && !component.IsGone) return component;
        return null;
    }

    public IEnumerable<T> GetComponents<T>() where T : class => _components.ToArray().OfType<T>();

    public T GetOrAddComponent<T>() where T : Component, new() => GetComponent<T>() ?? AddComponent<T>();

    /// <summary>Whether it lies somewhere below another object, or is that object.</summary>
    public bool IsInside(SceneObject? outer)
    {
        for (var t = Transform; t is not null; t = t.Parent)
            if (ReferenceEquals(t.Object, outer)) return true;
        return false;
    }

    /// <summary>On this object or its nearest ancestor that has one.</summary>
    public T? GetComponentInParents<T>() where T : class
    {
        for (var t = Transform; t is not null; t = t.Parent)
            if (t.Object.GetComponent<T>() is { } found) return found;
        return null;
    }

    /// <summary>On this object and everything below it, depth first.</summary>
    public IEnumerable<T> GetComponentsBelow<T>(bool inactiveToo = false) where T : class
    {
        if (IsGone || !(inactiveToo || IsActive)) yield break;
        foreach (var component in _components.ToArray())
            if (component is T found && !component.IsGone) yield return found;
        foreach (var child in Transform.Children.ToArray())
            foreach (var found in child.Object.GetComponentsBelow<T>(inactiveToo))
                yield return found;
    }

    public T? GetComponentBelow<T>(bool inactiveToo = false) where T : class => GetComponentsBelow<T>(inactiveToo).FirstOrDefault();

    /// <summary>
    /// Copies the object with everything below it, as the last child of a parent or right behind the original. Place and
    /// switch stay as they are, references inside point into the copy, and "created" has run when the call returns.
    /// </summary>
    public SceneObject Clone(Transform? parent = null)
    {
        if (IsGone) return this;
        var copy = Copy();
        if (parent) copy.Transform.SetParent(parent, keepWorld: false);
        else
        {
            if (Transform.Parent is { } own) copy.Transform.SetParent(own, keepWorld: false);
            else (RootOf ?? Scenes.Active).Add(copy);
            if (Scene != null) copy.Transform.SiblingIndex = Transform.SiblingIndex + 1;
        }
        return copy;
    }

    /// <summary>A copy that lies in no scene yet.</summary>
    internal SceneObject Copy() => Copying.Copy(this);

    /// <summary>Keeps the object over all scene loads.</summary>
    public void KeepForever()
    {
        Transform.SetParent(null, keepWorld: true);
        Scenes.Persistent.Add(this);
    }

    /// <summary>Destroys the object and everything below it, at once.</summary>
    public void Destroy()
    {
        if (IsGone) return;
        Transform.Detach();
        RootOf?.Remove(this);
        TearDown();
    }

    void TearDown()
    {
        IsGone = true;
        IsActive = false;
        foreach (var component in _components.ToArray())
            if (component is not Engine.Transform) component.TearDown();
        foreach (var child in Transform.Children.ToArray()) child.Object.TearDown();
        Transform.TearDown();
    }

    /// <summary>Brings the subtree in line with the switches: depth first, each object's components in their order.</summary>
    internal void Refresh()
    {
        var active = !IsGone && _isOn && (Transform.Parent is { } parent ? parent.Object.IsActive : RootOf != null);
        if (active != IsActive)
        {
            IsActive = active;
            if (Transform.Parent is UiRect { IsLaidOut: true } group) Layout.Dirty(group);
            for (var i = 0; i < _components.Count && IsActive == active; i++) _components[i].FollowSwitches();
        }
        if (IsActive != active) return; // a callback has turned it round and done the rest
        var children = Transform.Children;
        for (var i = 0; i < children.Count; i++)
            if (children[i].Object.IsActive != (active && children[i].Object._isOn)) children[i].Object.Refresh();
    }

    public override string ToString() => IsGone ? $"{Name} (destroyed)" : Name;
}
