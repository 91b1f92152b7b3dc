using System.Diagnostics;
using System.Text;

namespace Engine;

/// <summary>A place where assets lie under their paths. Each is read once and shared from then on.</summary>
public abstract class AssetStore
{
    /// <summary>A screen or a battle asks for hundreds of files at once.</summary>
    static readonly TimeSpan s_mostInFrame = TimeSpan.FromMilliseconds(12);

    /// <summary>How long files were read in this frame.</summary>
    static (int Frame, TimeSpan For) s_busy;

    readonly Dictionary<(string Path, Type Type), WeakReference<EngineObject>> _loaded = [];

    /// <summary>Keeps what was loaded, used or not, until <see cref="ReleaseUnused"/>.</summary>
    readonly HashSet<EngineObject> _kept = [];

    /// <summary>The bytes of a file, or none.</summary>
    public abstract byte[]? Read(string file);

    internal virtual string OriginOf(string file) => file;

    /// <summary>The asset of this class or a derived one, with or without the extension in its path; none when it is missing or broken.</summary>
    public T? Load<T>(string path) where T : EngineObject => Load(path, typeof(T)) as T;

    /// <summary>Ready in the next frame at the earliest. While somebody watches, big files are read beside the frames.</summary>
    public async Task<T?> LoadAsync<T>(string path) where T : EngineObject => await LoadAsync(path, typeof(T)) as T;

    public virtual async Task<EngineObject?> LoadAsync(string path, Type type)
    {
        await Wait.NextFrame();
        if (Window.IsWatched && AssetReader.Of(type.IsAssignableTo(typeof(Component)) ? typeof(SceneObject) : type) is { Extensions: [".xml"] } written
            && Find(path, written) == null && Read(path + ".xml") is { } text) await SceneFiles.LoadPartsOfAsync(Encoding.UTF8.GetString(text));
        if (AssetReader.Of(type)?.BigPart is { } big && AssetReader.Of(big) is { } reader && Find(path, reader) == null)
        {
            EngineObject? made;
            try { made = await Wait.Work(() => Read(path, reader)); }
            catch (Exception e) { made = Broken(path, e); }
            if (made == null) return null;
            if (Find(path, reader) == null) Keep(path, reader, made);
        }
        while (Window.IsWatched && s_busy.Frame == Time.Frame && s_busy.For > s_mostInFrame) await Wait.NextFrame();
        var begin = Stopwatch.GetTimestamp();
        var asset = Load(path, type);
        s_busy = (Time.Frame, (s_busy.Frame == Time.Frame ? s_busy.For : default) + Stopwatch.GetElapsedTime(begin));
        return asset;
    }

    public EngineObject? Load(string path, Type type)
    {
        if (type.IsAssignableTo(typeof(Component))) return (Load(path, typeof(SceneObject)) as SceneObject)?.GetComponent(type);
        if (AssetReader.Of(type) is not { } reader) return null;
        var asset = Find(path, reader);
        if (asset == null)
        {
            try { asset = Read(path, reader); }
            catch (Exception e) { asset = Broken(path, e); }
            if (asset != null) Keep(path, reader, asset);
        }
        return type.IsInstanceOfType(asset) ? asset : null;
    }

    EngineObject? Find(string path, AssetReader reader)
    {
        if (!_loaded.TryGetValue(KeyOf(path, reader), out var link) || !link.TryGetTarget(out var known) || !known) return null;
        _kept.Add(known);
        return known;
    }

    void Keep(string path, AssetReader reader, EngineObject made)
    {
        _loaded[KeyOf(path, reader)] = new(made);
        _kept.Add(made);
    }

    static (string, Type) KeyOf(string path, AssetReader reader) => (path[..^(reader.ExtensionOf(path)?.Length ?? 0)], reader.Makes);

    EngineObject? Read(string path, AssetReader reader)
    {
        foreach (var extension in reader.ExtensionOf(path) == null ? reader.Extensions : [""])
        {
            if (Read(path + extension) is not { } bytes) continue;
            var file = new AssetFile(this, path + extension, bytes);
            var made = reader.Read(file);
            if (made is Asset asset) asset.Name = file.Name;
            return made;
        }
        return null;
    }

    static EngineObject? Broken(string path, Exception e)
    {
        Log.Error($"{path} is broken: {e.Message}");
        return null;
    }

    /// <summary>Pictures that were loaded and never drawn.</summary>
    internal IEnumerable<Texture> Unseen => _kept.OfType<Texture>().Where(static picture => !picture.IsKnown);

    /// <summary>Templates that were loaded since the last clean-up.</summary>
    internal IEnumerable<SceneObject> Templates => _kept.OfType<SceneObject>();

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
}
