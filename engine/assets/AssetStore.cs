namespace Engine;

/// <summary>A place where assets lie under their paths. Each is read once and shared from then on.</summary>
public abstract class AssetStore
{
    readonly Dictionary<(string Path, Type Type), WeakReference<EngineObject>> _loaded = [];

    /// <summary>Keeps what was loaded, used or not, until <see cref="ReleaseUnused"/>.</summary>
    readonly HashSet<EngineObject> _kept = [];

    /// <summary>The bytes of a file, or none.</summary>
    public abstract byte[]? Read(string file);

    internal virtual string OriginOf(string file) => file;

    /// <summary>The asset of this class or a derived one, with or without the extension in its path; none when it is missing or broken.</summary>
    public T? Load<T>(string path) where T : EngineObject => Load(path, typeof(T)) as T;

    /// <summary>Ready in the next frame at the earliest.</summary>
    public async Task<T?> LoadAsync<T>(string path) where T : EngineObject => await LoadAsync(path, typeof(T)) as T;

    public async Task<EngineObject?> LoadAsync(string path, Type type)
    {
        await Wait.NextFrame();
        return Load(path, type);
    }

    public EngineObject? Load(string path, Type type)
    {
        if (type.IsAssignableTo(typeof(Component))) return (Load(path, typeof(SceneObject)) as SceneObject)?.GetComponent(type);
        if (AssetReader.Of(type) is not { } reader) return null;
        var given = Array.Find(reader.Extensions, e => path.EndsWith(e, StringComparison.OrdinalIgnoreCase));
        var key = (given == null ? path : path[..^given.Length], reader.Makes);
        if (_loaded.TryGetValue(key, out var link) && link.TryGetTarget(out var known) && known)
        {
            _kept.Add(known);
            return type.IsInstanceOfType(known) ? known : null;
        }
        foreach (var extension in given == null ? reader.Extensions : [""])
        {
            if (Read(path + extension) is not { } bytes) continue;
            if (Make(reader, new(this, path + extension, bytes)) is not { } made) return null;
            if (made is Asset asset) asset.Name = Path.GetFileNameWithoutExtension(path + extension);
            _loaded[key] = new(made);
            _kept.Add(made);
            return type.IsInstanceOfType(made) ? made : null;
        }
        return null;
    }

    /// <summary>Lets go of what nobody else holds. What is in use stays the same when it is asked for again.</summary>
    internal void ReleaseUnused() => _kept.Clear();

    /// <summary>Forgets what was loaded; what is in use lives on, unless it is to go too.</summary>
    private protected void Forget(bool unload)
    {
        if (unload)
            foreach (var link in _loaded.Values)
                if (!link.TryGetTarget(out var asset)) continue;
                else if (asset is SceneObject template) template.Destroy();
                else (asset as Asset)?.Unload();
        _loaded.Clear();
        _kept.Clear();
    }

    static EngineObject? Make(AssetReader reader, AssetFile file)
    {
        try { return reader.Read(file); }
        catch (Exception e)
        {
            Log.Error($"{file.Origin} is broken: {e.Message}");
            return null;
        }
    }
}
