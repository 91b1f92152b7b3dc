namespace Kelm.Scene.Battle.Animation;

/// <summary>One animation of a figure, ready to be played.</summary>
public interface IBattleAnimation
{
    /// <returns>Seconds to wait for it; 0 when it loops or nobody should wait.</returns>
    float PlayStart(BattleAnimationPlayFlag flag);
}

/// <summary>What a figure does when the battle asks for an animation.</summary>
public abstract class BattleAnimationTableBase : Component
{
    public abstract Observable<BattleAnimationEventData> OnEvent { get; }
    public abstract void Initialize(BattleCharacterView view, IBattleCharacterViewModel viewModel);

    /// <summary>None when the figure can't do it.</summary>
    public abstract IBattleAnimation? GetAnimation(BattleAnimationType type);
}
