namespace Engine;

/// <summary>A place where assets lie under their paths. Each is read once and shared from then on.</summary>
public abstract class AssetStore
{
    readonly Dictionary<(string Path, Type Type), EngineObject> _loaded = [];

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
        if (_loaded.TryGetValue((path, reader.Makes), out var known) && known) return type.IsInstanceOfType(known) ? known : null;
        foreach (var extension in reader.Extensions)
        {
            var file = path.EndsWith(extension, StringComparison.OrdinalIgnoreCase) ? path : path + extension;
            if (Read(file) is not { } bytes) continue;
            if (Make(reader, new(this, file, bytes)) is not { } made) return null;
            if (made is Asset asset) asset.Name = Path.GetFileNameWithoutExtension(file);
            _loaded[(path, reader.Makes)] = made;
            return type.IsInstanceOfType(made) ? made : null;
        }
        return null;
    }

    /// <summary>Forgets what was loaded; what is in use lives on, unless it is to go too.</summary>
    private protected void Forget(bool unload)
    {
        if (unload)
            foreach (var asset in _loaded.Values)
                if (asset is SceneObject template) template.Destroy();
                else (asset as Asset)?.Unload();
        _loaded.Clear();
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
