namespace Vintrel.ADV;

public interface IADVAssetLoader
{
    /// <summary>None when there is no such file.</summary>
    Task<T?> LoadAsync<T>(string path) where T : class;
}

/// <summary>Through this stories read all their files.</summary>
public static class ADVAssetLoader
{
    static IADVAssetLoader _loader = null!;

    public static void SetLoader(IADVAssetLoader loader) => _loader = loader;
    public static Task<T?> LoadAsync<T>(string path) where T : class => _loader.LoadAsync<T>(path);
}

public static class ADVFolderPath
{
    public const string ScenarioDataFolderPath = "ScenarioData/";
    public const string TableFolderPath = "ADVSettings/";
}
