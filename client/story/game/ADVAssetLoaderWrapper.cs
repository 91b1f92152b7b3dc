using Kelm.Core.AssetLoader;
using Vintrel.ADV;

namespace Kelm.ADV;

/// <summary>Stories load through the same loader as screens do.</summary>
public sealed class ADVAssetLoaderWrapper : IADVAssetLoader
{
    public static readonly ADVAssetLoaderWrapper Instance = new();

    public Task<T?> LoadAsync<T>(string path) where T : class => CommonAssetLoader.LoadAsync<T>(path);
}
