/*
 * Gives a figure simple reactions in place of skeleton motions: starting an animation or showing a
 * buff does nothing here. RegisterAnimations lets the base class register first and then hands the
 * view model one handler for each of four reactions.
 */
namespace Kelm.Scene.Battle.Animation;

/// <summary>For a figure that has no staging yet: it is hit, healed and leaves.</summary>
public sealed class BattleSampleAnimator : BattleCharacterAnimator
{
    public override void StartAnimation(BattleAnimationType type) { }

    public override void RegisterAnimations(BattleCharacterView view, BattleCharacterViewModelBase viewModel)
    {
        base.RegisterAnimations(view, viewModel);
        viewModel.RegisterAnimationFunc(BattleCharacterAnimationType.Damaged, OnDamagedAsync);
        viewModel.RegisterAnimationFunc(BattleCharacterAnimationType.Dead, OnDeadAsync);
        viewModel.RegisterAnimationFunc(BattleCharacterAnimationType.Recovered, OnRecoveredAsync);
        viewModel.RegisterAnimationFunc(BattleCharacterAnimationType.EmitEffect, OnEmitEffectAsync);
    }

    protected override void OnBuffEffect(BattleEffectViewMaster effectView) { }

    Task OnDamagedAsync(BattleDamageData damage, CancellationToken ct)
    {
        // The number and the view model's damage are done at once; only the half-second shake is
        // left to await, so cancelling it does not undo them.
        ShowDamageValueView(damage);
        ViewModel.OnDamage(damage);
        return View.ViewBody.ShakeAsync(0.5f, ct);
    }
}
