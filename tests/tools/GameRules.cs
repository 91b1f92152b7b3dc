/*
 * Packs the texts in content/master once, and builds the game's database from those bytes at each
 * Load.
 */
using Kelm.Core;
using Kelm.Shared.Master;
using Pack.Master;

namespace Tests;

/// <summary>The game's own master rows, fresh from their texts.</summary>
static class GameRules
{
    public static string ContentFolder { get; } = Engine.Folders.FindAbove("content")!;

    /// <summary>
    /// Needs ContentFolder, so it has to stay below it.
    /// </summary>
    static readonly byte[] s_packed = MasterPacker.Pack(Path.Combine(ContentFolder, "master"));

    public static void Load()
    {
        ResolverSettingRuntimeInitializer.RegisterResolvers();
        MasterDatabase.BuildMemoryDatabase(s_packed);
    }
}
