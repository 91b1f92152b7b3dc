namespace Kelm.Core.AssetLoader;

/// <summary>Where an asset of a type lies; false when it lies nowhere.</summary>
public readonly struct AssetPath<T>(string? path) where T : class
{
    public readonly string? Path = path;

    public Task<T?> LoadAsync() => CommonAssetLoader.LoadAsync(this);

    public static bool operator true(AssetPath<T> path) => path.Path != null;
    public static bool operator false(AssetPath<T> path) => path.Path == null;
}

/// <summary>A file that was downloaded and is used where it lies, like a film.</summary>
public sealed class LocalFilePath(string path)
{
    public readonly string Path = path;
}
