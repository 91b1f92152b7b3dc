/*
 * Shows battle numbers with reused views: a pool rents one, places it, awaits its animation and
 * returns it. Damage and recovery numbers get their place and slot from the scene's
 * EffectPosition, while total damage works out its own place. The total pool also remembers which
 * views are out, so that MakeRoom can blank them before the next skill's sums appear.
 */
namespace Kelm.Scene.Battle.View;

public sealed class BattleDamageValueEffectPool(Transform parent, BattleDamageValueEffectView template)
    : BattleEffectPoolBase<BattleDamageValueEffectView>(parent, template, 10)
{
    /// <summary>The display of a King is beside him, not over his face.</summary>
    const float LeftwardOffset = 60;

    public Task RehearseAsync(Vector3 position) => RehearseAsync(position, static (view, moment) => view.Rehearse(moment));

    /// <param name="isLeftward">Of the player's side.</param>
    public async Task ShowAsync(BattleDamageData damage, IBattlePooledEffectOwner owner, Vector3 position, bool isLeftward)
    {
        if (BattleDebug.IsHideValueEffect) return;
        var view = Rent();
        try
        {
            // Shifted before Calculate, so that both the place and the slot answer to the shifted
            // point.
            if (isLeftward) position.X += LeftwardOffset;
            (view.Transform.LocalPosition, var slot) = BattleSceneView.Manager!.EffectPosition.Calculate(position);
            await view.ShowAsync(damage, owner, slot);
        }
        finally
        {
            // Reached on failure or cancellation too; a view that tests false by then is not
            // returned.
            if (view) Return(view);
        }
    }
}

public sealed class BattleRecoveryValueEffectPool(Transform parent, BattleRecoveryValueEffectView template)
    : BattleEffectPoolBase<BattleRecoveryValueEffectView>(parent, template, 10)
{
    public Task RehearseAsync(Vector3 position) => RehearseAsync(position, static (view, moment) => view.Rehearse(moment));

    public async Task ShowAsync(BattleRecoverData data, IBattlePooledEffectOwner owner, Vector3 position, bool isLeftward)
    {
        if (BattleDebug.IsHideValueEffect) return;
        var view = Rent();
        try
        {
            (view.Transform.LocalPosition, var slot) = BattleSceneView.Manager!.EffectPosition.Calculate(position);
            await view.ShowAsync(data, owner, slot);
        }
        finally
        {
            if (view) Return(view);
        }
    }
}

public sealed class BattleTotalDamageEffectPool(Transform parent, BattleTotalDamageEffectView template)
    : BattleEffectPoolBase<BattleTotalDamageEffectView>(parent, template, 1)
{
    /// <summary>Above it hangs the sheet with the song.</summary>
    const float HighestPlace = 300;

    /// <summary>
    /// Views between Rent and Return; MakeRoom blanks them but leaves them here until their own
    /// task ends.
    /// </summary>
    readonly List<BattleTotalDamageEffectView> _shown = [];

    public Task RehearseAsync(Vector3 position) => RehearseAsync(position, static (view, moment) => view.Rehearse(moment));

    /// <summary>For the numbers of another skill.</summary>
    public void MakeRoom() => _shown.ForEach(static view => view.MakeRoom());

    public async Task ShowAsync(BattleCalcType type, uint totalValue, Vector3 position)
    {
        if (BattleDebug.IsHideValueEffect) return;
        var view = Rent();
        _shown.Add(view);
        try
        {
            // To the side of the enemies, away from the guardian's own numbers.
            var lowered = MathF.Max(0, position.Y - HighestPlace);
            // With Y 460, lowered is 160: the number moves 200 along X and stands at Y 300. At Y
            // 300 or less it stays where it was.
            view.Transform.LocalPosition = position - new Vector3(1.25f * lowered, lowered, 0);
            await view.ShowAsync(type, totalValue);
        }
        finally
        {
            // Comes before the check, so that a view that is gone leaves the list as well.
            _shown.Remove(view);
            if (view) Return(view);
        }
    }
}
