using Vintrel;
using Vintrel.SaveData;

namespace Tests;

/// <summary>An empty store for save data, in a folder of its own.</summary>
sealed class SaveStore : IDisposable
{
    readonly string _before = Folders.Persistent;
    readonly string _folder = Directory.CreateTempSubdirectory("save").FullName;

    public SaveStore()
    {
        SaveDataBase.Initialize(new CryptoManager(new byte[16]), new MessagePackSaveDataSerializer());
        Restart();
    }

    public string PreferencesPath => Path.Combine(_folder, "preferences.json");

    /// <summary>Nothing stays but what is on the disk.</summary>
    public void Restart()
    {
        Folders.Persistent = _folder;
        SaveDataBase.DiscardAll();
    }

    public void Dispose()
    {
        Folders.Persistent = _before;
        SaveDataBase.DiscardAll();
        Directory.Delete(_folder, recursive: true);
    }
}
