namespace Engine;

/// <summary>What is shipped beside the program: always there, at once.</summary>
public static class Resources
{
    static readonly BuiltIn s_store = new();

    /// <summary>By path, without extension, and class. None when it is missing or of another class.</summary>
    public static T? Load<T>(string path) where T : EngineObject => s_store.Load<T>(path);
    public static EngineObject? Load(string path, Type type) => s_store.Load(path, type);
    public static Task<T?> LoadAsync<T>(string path) where T : EngineObject => s_store.LoadAsync<T>(path);
    public static Task<EngineObject?> LoadAsync(string path, Type type) => s_store.LoadAsync(path, type);

    /// <summary>Reads everything anew.</summary>
    internal static void Reset() => s_store.Reset();

    sealed class BuiltIn : AssetStore
    {
        public override byte[]? Read(string file)
        {
            foreach (var folder in (ReadOnlySpan<string>)["resources", "templates"])
                if (Path.Combine(Folders.Content, folder, file) is var path && File.Exists(path)) return File.ReadAllBytes(path);
            return null;
        }

        public void Reset() => Forget(unload: false);
    }
}
