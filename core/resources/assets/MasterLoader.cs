using Vintrel;
using Vintrel.Revision;

namespace Kelm.Core.AssetLoader;

/// <summary>Reads the master data that were downloaded.</summary>
public sealed class MasterLoader(RevisionManager manager, string cryptoKey)
{
    const string Directory = "Assets/MasterData/";

    readonly RevisionManager _revisionManager = manager;
    readonly CryptoManager _cryptoManager = new(cryptoKey);

    /// <summary>A file that can't be decrypted is deleted, so that the next start fetches it again.</summary>
    public byte[] LoadBytes(string filename)
    {
        var path = PathOf(filename);
        if (File.Exists(path))
            try { return _cryptoManager.Decrypt(File.ReadAllBytes(path)); }
            catch (Exception e)
            {
                Log.Error("MasterData DecryptError:" + path);
                Log.Exception(e);
                Delete(filename);
                throw;
            }

        var plainPath = _revisionManager.LocalPath + NameOf(filename);
        if (File.Exists(plainPath)) return File.ReadAllBytes(plainPath);
        var message = "Master Data Not found." + plainPath;
        Log.Error(message);
        throw new FileNotFoundException(message);
    }

    public void Delete(string filename)
    {
        var path = PathOf(filename);
        if (File.Exists(path)) File.Delete(path);
    }

    /// <summary>Where the file lies when it was downloaded.</summary>
    public string PathOf(string filename) => _revisionManager.GetLocalFilePath(NameOf(filename));

    static string NameOf(string filename) => $"{Directory}{filename}.msgpack";
}
