/*
 * Starts a shake of the field's camera and completes at once, so the next steps run while it
 * shakes.
 */
namespace Kelm.Scene.Battle.Animation.EffectTree;

public sealed class ScreenShakeEffect : IBattleViewEffect
{
    readonly BattleDuration _duration = new(60);
    readonly float _power = 0.1f;
    readonly int _vibrato = 10;

    public Task PlayAsync(BattleEffectOptions options, CancellationToken ct)
    {
        BattleSceneView.Manager!.FieldCamera.Shake(_duration.Seconds, _power, _vibrato, ct);
        return Task.CompletedTask;
    }
}
