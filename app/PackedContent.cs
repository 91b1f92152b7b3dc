using Kelm.Core.Downloader;
using Kelm.Core.Property;
using Kelm.Shared.Master;
using Vintrel;

namespace App;

/// <summary>Takes what the game fetches at its start from where it was packed, for parts of the game that run without that start.</summary>
static class PackedContent
{
    /// <summary>The master data.</summary>
    public static void LoadRules()
    {
        ResolverSettingRuntimeInitializer.RegisterResolvers();
        var region = Path.Combine(Folders.Content, "server", ResourceServerPaths.MasterDataRegion);
        var revision = File.ReadAllText(Path.Combine(region, "current")).Trim();
        var file = File.ReadAllBytes(Path.Combine(region, $"r{revision}", ResourceServerPaths.MasterData + ".enc"));
        MasterDatabase.BuildMemoryDatabase(new CryptoManager(BuildSettings.MasterDataKey).Decrypt(file));
    }
}
