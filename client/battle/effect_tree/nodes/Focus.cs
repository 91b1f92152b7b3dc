/*
 * Applies its focus settings to the action and completes at once, so nothing here is awaited.
 */
namespace Kelm.Scene.Battle.Animation.EffectTree;

public sealed class Focus : IBattleViewEffect
{
    readonly BattleAnimationFocusSettings _settings = new();

    public Task PlayAsync(BattleEffectOptions options, CancellationToken ct)
    {
        _settings.Invoke(options.Action);
        return Task.CompletedTask;
    }
}
