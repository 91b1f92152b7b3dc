namespace Kelm.Scene.Battle.View;

/// <summary>Gives all skeletons of an effect one colour: what a shadow does is grey.</summary>
public sealed class BattleEffectColorSetter : Component
{
    [Live] SkeletonAnimation[]? _skeletonAnimations;

    public void SetColor(Color color)
    {
        _skeletonAnimations ??= [.. GetComponentsBelow<SkeletonAnimation>(inactiveToo: true)];
        foreach (var skeleton in _skeletonAnimations) skeleton.Color = color;
    }
}
