/*
 * Holds the template views for battle numbers and hands them to a new BattlePooledEffectManager.
 * InitializeAsync should end before one-shot effects are asked for by type, since the manager
 * looks them up in the table loaded here.
 */
using Kelm.SpriteTables;

namespace Kelm.Scene.Battle.View;

/// <summary>Where effects and numbers wait for their turn.</summary>
public sealed class BattlePooledEffectView : Component
{
    readonly BattleDamageValueEffectView _damageValue = null!;
    readonly BattleRecoveryValueEffectView _recoveryValue = null!;
    readonly BattleTotalDamageEffectView _totalDamage = null!;

    public async Task InitializeAsync()
    {
        await BattleOneShotEffectTable.LoadFromAssetBundle();
        foreach (var template in (Component[])[_damageValue, _recoveryValue, _totalDamage]) template.Object.IsOn = false;
    }

    public BattlePooledEffectManager CreateManager() => new(Transform, _damageValue, _recoveryValue, _totalDamage);
}
