namespace Vintrel.AssetManagement;

/// <summary>A place where assets lie under their paths.</summary>
public interface IAssetLoader
{
    /// <summary>None when there is no such asset here.</summary>
    Task<T?> LoadAsync<T>(string path) where T : class;
}
