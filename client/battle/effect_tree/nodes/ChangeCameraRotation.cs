/*
 * Swings a camera rotation from 0 to an angle, holds it and swings back; PlayAsync either returns
 * that whole run or lets it go on beside the next steps.
 */
namespace Kelm.Scene.Battle.Animation.EffectTree;

/// <summary>The camera leans to one side for a moment.</summary>
public sealed class ChangeCameraRotation : IBattleViewEffect
{
    readonly float _angle;
    readonly BattleDuration _durationIn;
    readonly BattleDuration _durationHold = new(60);
    readonly BattleDuration _durationOut;
    readonly bool _isWaitFinished;

    public Task PlayAsync(BattleEffectOptions options, CancellationToken ct)
    {
        var change = ChangeAsync(options.Action.WithFlip(_angle), ct);
        if (_isWaitFinished) return change;
        change.Forget();
        return Task.CompletedTask;
    }

    async Task ChangeAsync(float angle, CancellationToken ct)
    {
        // Disposed on cancellation too, when the swing back to 0 may never have run.
        using var scope = BattleSceneView.Manager!.FieldCamera.Rotation.CreateScope(0);
        await Tween.Between(0, angle, _durationIn.Seconds, scope.Property.Set).AsTask(ct);
        await Wait.Seconds(_durationHold.Seconds, ct);
        await Tween.Between(angle, 0, _durationOut.Seconds, scope.Property.Set).AsTask(ct);
    }
}
