namespace Vintrel.ADV;

/// <summary>All that belongs to one running story. Its services are found by class, base class or interface.</summary>
public sealed class ADVProvider(SceneObject rootObject, ADVConfig config, IADVUserSettings? userSettings) : IDisposable
{
    /// <summary>By their own class, and by what they were asked for as; none for what was asked for in vain.</summary>
    readonly Dictionary<Type, IADVObject?> _objectCache = [];

    /// <summary>Carries the presenter; all views lie below it.</summary>
    public SceneObject RootObject { get; } = rootObject;
    public ADVScenePlayer Player { get; } = new();
    public ADVPlayingStatus Status { get; } = new(config, userSettings);
    public ADVConfig Config { get; } = config;

    /// <summary>Began last.</summary>
    public ADVCommandBase? LastCommand { get; internal set; }

    /// <summary>End with the story.</summary>
    public CompositeDisposable Disposables { get; } = [];

    /// <summary>Takes the place of another of the same class.</summary>
    public void Set(IADVObject obj) => _objectCache[obj.GetType()] = obj;

    /// <summary>The one that fits. What was asked for once stays as it was found, or not found.</summary>
    public T? Get<T>() where T : class
    {
        if (_objectCache.TryGetValue(typeof(T), out var known)) return IsAlive(known) ? known as T : null;
        var fitting = _objectCache.Where(static x => x.Key.IsAssignableTo(typeof(T))).Select(static x => x.Value).ToArray();
        switch (fitting.Where(IsAlive).Distinct(ReferenceEqualityComparer.Instance).ToArray())
        {
            case [T found]:
                _objectCache[typeof(T)] = (IADVObject)found;
                return found;
            case [_, _, ..]:
                ADVDebugLog.LogError($"IADVObjectの候補が複数見つかりました.{typeof(T).Name}");
                return null;
            default:
                if (fitting.Length > 0) ADVDebugLog.LogError($"IADVObjectが削除されています.{typeof(T).Name}");
                else _objectCache[typeof(T)] = null;
                return null;
        }
    }

    /// <summary>Takes in all views of the story and makes everything ready, side by side.</summary>
    public Task InitializeAsync()
    {
        foreach (var view in RootObject.GetComponentsBelow<IADVObject>(inactiveToo: true)) Set(view);
        IADVObjectInitializer[] all = [.. _objectCache.Values.OfType<IADVObjectInitializer>().Distinct()];
        return Wait.All(all.Select(x => x.InitializeAsync(this)).ToArray());
    }

    public void Dispose() => Disposables.Dispose();

    static bool IsAlive(IADVObject? obj) => obj is EngineObject view ? view : obj != null;
}
