/*
 * Starts a flash through the scene's effect view, with durations for coming, staying and going.
 */
namespace Kelm.Scene.Battle.Animation.EffectTree;

/// <summary>A colour flashes over the stage.</summary>
public sealed class ScreenColorEffect : IBattleViewEffect
{
    readonly ScreenColorEffectBlendMode _blendMode = ScreenColorEffectBlendMode.Additive;
    readonly Color _color = Color.White;
    readonly BattleDuration _durationIn = new(6);
    readonly BattleDuration _durationHold = new(30);
    readonly BattleDuration _durationOut = new(6);
    readonly bool _isWaitFinished;

    public Task PlayAsync(BattleEffectOptions options, CancellationToken ct)
    {
        var flash = BattleSceneView.Manager!.SceneEffect.ColorEffectAsync(new(_blendMode, _color, _durationIn, _durationHold, _durationOut), ct);
        // When waited for, the next step starts after the flash has gone; otherwise the flash runs
        // beside the next steps, still under the same token.
        if (_isWaitFinished) return flash;
        flash.Forget();
        return Task.CompletedTask;
    }
}
