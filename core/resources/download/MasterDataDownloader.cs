using System.Security.Cryptography;
using Kelm.Core.AssetLoader;
using Kelm.Core.Property;
using Kelm.Core.Reboot;

namespace Kelm.Core.Downloader;

/// <summary>The master data: the rules and the texts of the game, in one file.</summary>
public sealed class MasterDataDownloader : RevisionManagedDataDownloader
{
    public const string CryptoKey = BuildSettings.MasterDataKey;
    const string FileName = "masterdata";
    const string ChecksumKey = "MasterDataChecksum";

    readonly MasterLoader _loader;

    MasterDataDownloader() : base("MasterData", ResourceServerPaths.MasterDataRegion, CryptoKey, usePlainFile: false) =>
        _loader = new(RevisionManager, CryptoKey);

    public static MasterDataDownloader? Instance { get; private set; }

    public static void Initialize() => Instance = new();

    public static void Destroy()
    {
        MasterStringManager.Instance.Initialize(null);
        MasterConfig.ClearCacheAll();
        Instance = null;
    }

    /// <summary>For tools that show parts of the game without starting it: reads what was downloaded before.</summary>
    public static void LoadMasterOnEditor()
    {
        if (Instance != null) return;
        Initialize();
        MasterDatabase.BuildMemoryDatabase(Instance!._loader.LoadBytes(FileName));
    }

    /// <summary>
    /// Data that can't be read are deleted. A game that ran on others before can't go on without any: it starts anew and fetches
    /// them again.
    /// </summary>
    protected override Task OnUpdateAsync()
    {
        var wasLoaded = MasterDatabase.Current != null;
        MasterConfig.ClearCacheAll();
        try { MasterDatabase.BuildMemoryDatabase(_loader.LoadBytes(FileName)); }
        catch
        {
            _loader.Delete(FileName);
            if (wasLoaded) RebootApplicationHandler.Reboot();
            throw;
        }
        MasterStringManager.Instance.Initialize(static (category, varName) => TextDataMaster.GetOrDefault(category, varName)?.Value);
        RememberSum(SumOf(_loader.PathOf(FileName)));
        return Task.CompletedTask;
    }

    /// <summary>After a turned bit the rules can often still be read, but a card or a price may be another one.</summary>
    protected override bool IsHere(string path) => base.IsHere(path) && SumOf(path) is var sum && Preferences.GetText(ChecksumKey, missing: sum) == sum;

    static void RememberSum(string sum)
    {
        if (Preferences.GetText(ChecksumKey) == sum) return;
        Preferences.Set(ChecksumKey, sum);
        Preferences.Flush();
    }

    static string SumOf(string path) => !File.Exists(path) ? "" : Convert.ToHexString(SHA256.HashData(File.ReadAllBytes(path)));
}
