namespace Kelm.Scene.Battle.ViewModel;

/// <summary>One character on the screen.</summary>
public interface IBattleCharacterViewModel
{
    /// <summary>Ends when the animation has been played. A skill's results are taken out of its data and applied as they hit.</summary>
    Task AnimationAsync<T>(BattleCharacterAnimationType.Define<T> type, T data, CancellationToken token);
    IBattleCharacterModel Model { get; }
    ReadOnlyReactiveValue<int> Hp { get; }
    Color EffectColor => Color.White;

    delegate Task AnimationFunc<in T>(T data, CancellationToken token);
}
