/*
 * Loads a table of volumes and reads it by the category's number.
 */
using Kelm.Core.AssetLoader;

namespace Kelm.Scene.Battle;

/// <summary>How loud each kind of sound is.</summary>
public sealed class BattleSECategoryVolumes : DataAsset
{
    readonly float[] _volumes = [];

    public static Task<BattleSECategoryVolumes?> LoadAsync() => CommonAssetLoader.LoadAsync<BattleSECategoryVolumes>("Battle/Config/BattleSECategoryVolumes");

    /// <summary>
    /// A category beyond the table is silent: with three entries, Damage (3) gives 0.
    /// </summary>
    public float GetVolume(BattleSECategory category) => (int)category >= 0 && (int)category < _volumes.Length ? _volumes[(int)category] : 0;
}
