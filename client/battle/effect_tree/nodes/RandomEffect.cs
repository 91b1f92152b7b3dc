/*
 * Draws one slot and plays it. An empty slot takes part in the draw: if it is drawn, that is
 * logged and nothing plays. An empty list completes silently.
 */
namespace Kelm.Scene.Battle.Animation.EffectTree;

/// <summary>One of its steps, by chance.</summary>
public sealed class RandomEffect : IBattleViewEffect
{
    readonly IBattleViewEffect?[] _effects = [];

    public Task PlayAsync(BattleEffectOptions options, CancellationToken ct)
    {
        if (_effects.Length == 0) return Task.CompletedTask;
        if (_effects[Dice.Next(0, _effects.Length)] is { } effect) return effect.PlayAsync(options, ct);
        Debug.LogError("設定が外れています:" + options.DebugInfo);
        return Task.CompletedTask;
    }
}
