namespace Vintrel.AssetManagement;

/// <summary>Gives assets of the engine, texts and bytes too, from a place that knows the engine's assets only.</summary>
public abstract class ObjectAssetLoader : IAssetLoader
{
    public virtual async Task<T?> LoadAsync<T>(string path) where T : class
    {
        if (typeof(T) == typeof(string)) return (await LoadAsync(path, typeof(TextAsset)) as TextAsset)?.Text as T;
        if (typeof(T) == typeof(byte[])) return (await LoadAsync(path, typeof(TextAsset)) as TextAsset)?.Bytes as T;
        if (typeof(T).IsSubclassOf(typeof(Component))) return ((SceneObject?)await LoadAsync(path, typeof(SceneObject)))?.GetComponent<T>();
        if (typeof(T).IsSubclassOf(typeof(EngineObject))) return await LoadAsync(path, typeof(T)) as T;
        return null;
    }

    public abstract Task<EngineObject?> LoadAsync(string path, Type type);
}

/// <summary>What is shipped with the program.</summary>
public sealed class ResourcesAssetLoader : ObjectAssetLoader
{
    public override Task<EngineObject?> LoadAsync(string path, Type type) =>
        Resources.LoadAsync(Path.GetExtension(path) is { Length: > 0 } extension ? path.Replace(extension, "") : path, type);
}
