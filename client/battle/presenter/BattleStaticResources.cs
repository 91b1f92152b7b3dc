/*
 * Loads the two damage sounds together and holds them in one shared instance until Clear drops it.
 */
using Kelm.Core.AssetLoader;

namespace Kelm.Scene.Battle;

/// <summary>What many short-lived views of a battle need at once.</summary>
public sealed class BattleStaticResources
{
    BattleStaticResources() { }

    /// <summary>None before and after a battle.</summary>
    public static BattleStaticResources? Instance { get; private set; }

    public AudioClip? LowDamageSE { get; private init; }
    public AudioClip? HighDamageSE { get; private init; }

    public static async Task InitializeAsync()
    {
        var made = new BattleStaticResources
        {
            LowDamageSE = await CommonAssetLoader.LoadAsync<AudioClip>("Battle/BattleSE/SE_battle_damage_01"),
            HighDamageSE = await CommonAssetLoader.LoadAsync<AudioClip>("Battle/BattleSE/SE_battle_damage_02"),
        };
        // Set only after both loads have ended, so no reader meets a half-filled instance. If a
        // load throws, the former value stays.
        Instance = made;
    }

    public static void Clear() => Instance = null;
}
