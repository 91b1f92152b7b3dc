/*
 * Base for the animators of characters: it holds the view and view model and supplies the shared
 * handling of death, recovery, emitted effects and damage numbers. RegisterAnimations has to run
 * first, since the handlers read View and ViewModel, and an override must call the base or set
 * both itself. Subclasses decide how animations start and how buff effects look.
 */
namespace Kelm.Scene.Battle.Animation;

/// <summary>Plays everything that a character does or suffers.</summary>
public abstract class BattleCharacterAnimator : Component
{
    /// <summary>
    /// Both limits are exclusive: a scale of 1.3 gets the large burst, 1.0 the medium one, and 0.8
    /// or less the small one.
    /// </summary>
    const float LargeScale = 1.2f, MediumScale = 0.8f;

    [Live] public BattleCharacterView View { get; private set; } = null!;
    [Live] public BattleCharacterViewModelBase ViewModel { get; private set; } = null!;

    public abstract void StartAnimation(BattleAnimationType type);

    public virtual void RegisterAnimations(BattleCharacterView view, BattleCharacterViewModelBase viewModel) => (View, ViewModel) = (view, viewModel);

    protected abstract void OnBuffEffect(BattleEffectViewMaster effectView);

    protected static BattlePooledEffectManager? PooledEffect => BattleSceneView.Manager?.PooledEffect;

    /// <summary>He bursts into paper, and leaves when the last effect on him has ended.</summary>
    protected async Task OnDeadAsync(Unit _, CancellationToken ct)
    {
        if (ViewModel.Model.CharacterType == BattleCharacterType.Guardian)
        {
            // A guardian is removed at once, without burst or DefeatEnemy event.
            ViewModel.OnRemoved();
            return;
        }
        try
        {
            AutoBattleStaticEventSubject.Send(AutoBattleStaticEvent.DefeatEnemy);
            var type = View.ViewScale > LargeScale ? BattleOneShotEffectType.DeadLarge : View.ViewScale > MediumScale ? BattleOneShotEffectType.DeadMedium
                : BattleOneShotEffectType.DeadSmall;
            var effect = PooledEffect?.OneShotAsync(type, View, View.Position.Center, View.Position) ?? Task.CompletedTask;
            // The burst covers the figure for half a second before it is hidden.
            await Wait.Seconds(0.5, ct);
            View.OnDeadHide();
            await effect;
            while (View.Position.EffectCount >= 1)
            {
                ct.ThrowIfCancellationRequested();
                await Wait.NextFrame();
            }
        }
        finally
        {
            // Runs after cancellation too, so the view model is removed even if the burst was cut
            // short or the view is already gone.
            if (View) View.Object.IsOn = false;
            ViewModel.OnRemoved();
        }
    }

    protected Task OnRecoveredAsync(BattleRecoverData data, CancellationToken ct)
    {
        PooledEffect?.RecoveryValue.ShowAsync(data, View, View.Position.Center, View.IsLeftward).Forget();
        ViewModel.OnRecovery(data);
        // The number is not awaited; the recovery counts as shown after a fixed two seconds.
        return Wait.Seconds(2, ct);
    }

    protected Task OnEmitEffectAsync(BattleEmitEffectData data, CancellationToken ct)
    {
        if (data.EffectView != null && !ViewModel.Flags.IsHideStateEffect) OnBuffEffect(data.EffectView);
        return Task.CompletedTask;
    }

    protected void ShowDamageValueView(BattleDamageData damage)
    {
        PooledEffect?.DamageValue.ShowAsync(damage, View, View.Position.Center, View.IsLeftward).Forget();
        PooledEffect?.AddTotalDamageData(damage, View);
        if (damage.IsCritical || damage.ActionType.IsActiveSkill()) BattleSceneView.Manager?.FieldCamera.ShakeDefault(default);
    }
}
