namespace Kelm.Core.AssetLoader;

/// <summary>Where an asset of a type lies; false when it lies nowhere.</summary>
public readonly struct AssetPath<T>(string? path)
{
    public readonly string? Path = path;

    public static bool operator true(AssetPath<T> path) => path.Path != null;
    public static bool operator false(AssetPath<T> path) => path.Path == null;
}
