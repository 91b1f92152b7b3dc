using System.Reflection;

namespace Engine;

/// <summary>
/// A part of a scene object. "Created" runs the first time the object is active in the scene, inside the statement that
/// makes it so. Until then its only callback is "destroyed", because others may have filled it before: for the same reason
/// streams and lists belong into the constructor.
/// </summary>
public abstract class Component : EngineObject
{
    readonly Callbacks _callbacks;
    CancellationTokenSource? _destroyed;
    bool _enabled = true;
    bool _isCreated;
    bool _isOn;
    internal bool IsStarted;

    /// <summary>What a file has set on it, which its clones take over.</summary>
    internal Member[] FromFile = [];
    internal ComponentCopier? Copier;

    protected Component() => _callbacks = Callbacks.Of(GetType());

    public SceneObject Object { get; internal set; } = null!;
    public Transform Transform => Object.Transform;

    /// <summary>The rectangle of an object that lies in a canvas.</summary>
    public UiRect Rect => (UiRect)Object.Transform;

    /// <summary>The component's own switch.</summary>
    public bool Enabled
    {
        get => _enabled && !IsGone;
        set
        {
            if (IsGone || _enabled == value) return;
            _enabled = value;
            if (Object is not null) FollowSwitches();
        }
    }

    /// <summary>On, and the object with all its parents too.</summary>
    public bool IsActive => _isOn;

    /// <summary>Fires when the component is destroyed.</summary>
    public CancellationToken DestroyToken
    {
        get
        {
            if (_destroyed == null)
            {
                _destroyed = new();
                if (IsGone) _destroyed.Cancel();
            }
            return _destroyed.Token;
        }
    }

    protected virtual void OnCreated() { }
    protected virtual void OnEnabled() { }
    /// <summary>Before the first update.</summary>
    protected virtual void OnStart() { }
    protected virtual void OnUpdate() { }
    protected virtual void OnLateUpdate() { }
    protected virtual void OnDisabled() { }
    /// <summary>Always comes, also when the component was never on, and then without "created" before.</summary>
    protected virtual void OnDestroyed() { }
    /// <summary>The object's rectangle has another size.</summary>
    protected virtual void OnRectChanged() { }
    /// <summary>An animation has written fields of this component.</summary>
    protected virtual void OnAnimated() { }

    /// <summary>The engine's own part of "enabled" and "disabled", which classes of the game cannot forget to call.</summary>
    internal virtual void OnSwitched() { }

    public T? GetComponent<T>() where T : class => Object.GetComponent<T>();
    public T? GetComponentInParents<T>() where T : class => Object.GetComponentInParents<T>();
    public IEnumerable<T> GetComponentsBelow<T>(bool inactiveToo = false) where T : class => Object.GetComponentsBelow<T>(inactiveToo);

    /// <summary>Clones the object, see <see cref="SceneObject.Clone"/>, and gives the component of the copy.</summary>
    internal Component CloneObject(Transform? parent)
    {
        var place = 0;
        while (!ReferenceEquals(Object.Components[place], this)) place++;
        return Object.Clone(parent).Components[place];
    }

    /// <summary>Removes the component from its object.</summary>
    public void Destroy()
    {
        if (IsGone) return;
        Object.Remove(this);
        TearDown();
    }

    internal bool HasRectChanged => _callbacks.RectChanged;
    internal void RunStart() { if (_isOn && !IsStarted) { IsStarted = true; Guard(static c => c.OnStart()); } }
    internal void RunUpdate() { if (_isOn && IsStarted) Guard(static c => c.OnUpdate()); }
    internal void RunLateUpdate() { if (_isOn && IsStarted) Guard(static c => c.OnLateUpdate()); }
    internal void RunPose() { if (_isOn) Guard(static c => ((IPosed)c).Pose()); }
    internal void RunRectChanged() { if (_isOn) Guard(static c => c.OnRectChanged()); }
    internal void RunAnimated() { if (_isOn) Guard(static c => c.OnAnimated()); }

    /// <summary>Brings "created", "enabled" and "disabled" in line with the switches.</summary>
    internal void FollowSwitches()
    {
        if (!IsGone && Object.IsActive && !_isCreated)
        {
            _isCreated = true;
            Guard(static c => c.OnCreated());
        }
        var on = !IsGone && Object.IsActive && _enabled; // "created" may have switched something
        if (on == _isOn) return;
        _isOn = on;
        OnSwitched();
        if (on)
        {
            Updates.Add(this, _callbacks);
            Guard(static c => c.OnEnabled());
        }
        else
        {
            Updates.Remove(this, _callbacks);
            Guard(static c => c.OnDisabled());
        }
    }

    /// <summary>From here on the component equals null, also inside its own callback.</summary>
    internal void TearDown()
    {
        if (IsGone) return;
        IsGone = true;
        if (_isOn)
        {
            _isOn = false;
            OnSwitched();
            Updates.Remove(this, _callbacks);
            Guard(static c => c.OnDisabled());
        }
        Guard(static c => c.OnDestroyed());
        try { _destroyed?.Cancel(); }
        catch (AggregateException e) { foreach (var inner in e.InnerExceptions) Log.Exception(inner, this); }
    }

    /// <summary>The callback takes the component, because a call bound to it would be allocated anew each frame.</summary>
    void Guard(Action<Component> callback)
    {
        try { callback(this); }
        catch (Exception e) { Log.Exception(e, this); }
    }

    /// <summary>Which callbacks a class overrides: only those are called.</summary>
    internal sealed class Callbacks
    {
        static readonly Dictionary<Type, Callbacks> s_known = [];
        public readonly bool Start, Update, LateUpdate, RectChanged;

        Callbacks(Type type)
        {
            Start = Overrides(type, nameof(OnStart));
            Update = Overrides(type, nameof(OnUpdate));
            LateUpdate = Overrides(type, nameof(OnLateUpdate));
            RectChanged = Overrides(type, nameof(OnRectChanged));
        }

        public static Callbacks Of(Type type)
        {
            if (!s_known.TryGetValue(type, out var callbacks)) s_known[type] = callbacks = new(type);
            return callbacks;
        }

        static bool Overrides(Type type, string name) =>
            type.GetMethod(name, BindingFlags.Instance | BindingFlags.NonPublic)!.DeclaringType != typeof(Component);
    }
}
