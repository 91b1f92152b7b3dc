/*
 * Loads the packed master data, then runs one battle from a stage number and a seed, printing to
 * the console and handing back the runner's result.
 */
using Kelm.Core.Downloader;
using Kelm.Core.Property;
using Kelm.Scene.Battle;
using Kelm.Shared.Master;
using Vintrel;

namespace App;

/// <summary>A battle without a window, for whoever balances the rules.</summary>
static class UnseenBattle
{
    public static int Run(uint stage, int seed)
    {
        ResolverSettingRuntimeInitializer.RegisterResolvers();
        var region = Path.Combine(Folders.Content, "server", ResourceServerPaths.MasterDataRegion);
        // The text names the folder to read: "12" leads to r12. Trim keeps a line break out of
        // that path.
        var revision = File.ReadAllText(Path.Combine(region, "current")).Trim();
        var file = File.ReadAllBytes(Path.Combine(region, $"r{revision}", ResourceServerPaths.MasterData + ".enc"));
        MasterDatabase.BuildMemoryDatabase(new CryptoManager(BuildSettings.MasterDataKey).Decrypt(file));
        return BattleRunner.Run(stage, seed, Console.Out);
    }
}
