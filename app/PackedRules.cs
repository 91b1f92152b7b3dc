using Kelm.Core.Downloader;
using Kelm.Core.Property;
using Kelm.Shared.Master;
using Vintrel;

namespace App;

static class PackedRules
{
    /// <summary>Takes the master data from where they were packed, for parts of the game that run without their start.</summary>
    public static void Load()
    {
        ResolverSettingRuntimeInitializer.RegisterResolvers();
        var region = Path.Combine(Folders.Content, "server", ResourceServerPaths.MasterDataRegion);
        var revision = File.ReadAllText(Path.Combine(region, "current")).Trim();
        var file = File.ReadAllBytes(Path.Combine(region, $"r{revision}", ResourceServerPaths.MasterData + ".enc"));
        MasterDatabase.BuildMemoryDatabase(new CryptoManager(BuildSettings.MasterDataKey).Decrypt(file));
    }
}
