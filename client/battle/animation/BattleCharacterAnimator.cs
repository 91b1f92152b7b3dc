namespace Kelm.Scene.Battle.Animation;

/// <summary>Plays everything that a character does or suffers.</summary>
public abstract class BattleCharacterAnimator : Component
{
    [Live] public BattleCharacterView View { get; private set; } = null!;
    [Live] public BattleCharacterViewModelBase ViewModel { get; private set; } = null!;

    public abstract void StartAnimation(BattleAnimationType type);

    public virtual void RegisterAnimations(BattleCharacterView view, BattleCharacterViewModelBase viewModel) => (View, ViewModel) = (view, viewModel);

    protected abstract void OnBuffEffect(BattleEffectViewMaster effectView);
}
