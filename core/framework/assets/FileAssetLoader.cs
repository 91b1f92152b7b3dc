using Vintrel.Extensions;

namespace Vintrel.AssetManagement;

/// <summary>Plain files: pictures, texts and bytes. Their address is the base path with the path behind it.</summary>
public class FileAssetLoader(string basePath) : IAssetLoader
{
    public virtual async Task<T?> LoadAsync<T>(string path) where T : class
    {
        if (!FileAsset.CanBe<T>()) return null;
        var transfer = await Http.GetAsync(basePath + path);
        return transfer.Failure == HttpFailure.None ? await FileAsset.ReadAsync<T>(transfer.Body) : null;
    }
}

/// <summary>Plain files in the folder that is shipped with the program.</summary>
public sealed class StreamingAssetsAssetLoader() : FileAssetLoader($"file://{ApplicationPathType.StreamingAssets.ToPath()}/");

/// <summary>Files that lie encrypted, with ".enc" behind their names.</summary>
public sealed class EncryptedFileAssetLoader(string basePath, string key) : IAssetLoader
{
    readonly CryptoManager _cryptoManager = new(key);

    public async Task<T?> LoadAsync<T>(string path) where T : class
    {
        var fullPath = basePath + path + ".enc";
        var transfer = await Http.GetAsync(fullPath);
        if (transfer.Failure != HttpFailure.None)
        {
            Log.Error("File not found:" + fullPath);
            Log.Error(transfer.Error);
            return null;
        }
        try { return await FileAsset.ReadAsync<T>(await Wait.Work(() => _cryptoManager.Decrypt(transfer.Body))); }
        catch (Exception e)
        {
            Log.Error("Error on load:" + fullPath);
            Log.Error("ErrorMessage:" + e.Message);
            throw;
        }
    }
}

/// <summary>What the bytes of a file can be read as.</summary>
static class FileAsset
{
    public static bool CanBe<T>() => typeof(T) == typeof(Texture) || typeof(T) == typeof(Sprite) || typeof(T) == typeof(string) || typeof(T) == typeof(byte[]);

    public static async Task<T?> ReadAsync<T>(byte[] bytes) where T : class
    {
        if (typeof(T) == typeof(byte[])) return bytes as T;
        if (typeof(T) == typeof(string)) return new TextAsset(bytes).Text as T;
        if (!CanBe<T>() || await Wait.Work(() => Texture.Read(bytes)) is not { } texture) return null;
        return texture as T ?? texture.ToSprite() as T;
    }
}
