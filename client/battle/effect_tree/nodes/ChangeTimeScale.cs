/*
 * Drives a time scale factor from 1 to the wanted value, holds it and brings it back, either
 * awaited by the tree or running beside it.
 */
using Framework.Utility;

namespace Kelm.Scene.Battle.Animation.EffectTree;

/// <summary>The whole battle runs slower or faster for a moment. The moment lasts as long at every speed of the battle.</summary>
public sealed class ChangeTimeScale : IBattleViewEffect
{
    readonly float _timeScale = 1;
    readonly BattleDuration _durationIn;
    readonly BattleDuration _durationHold = new(60);
    readonly BattleDuration _durationOut;
    readonly bool _isWaitFinished;

    public Task PlayAsync(BattleEffectOptions options, CancellationToken ct)
    {
        var current = TimeScaleController.TimeScale;
        // A stopped battle skips the step, since the durations are divided by this speed.
        if (current <= 0) return Task.CompletedTask;
        var change = ChangeAsync(current, ct);
        if (_isWaitFinished) return change;
        change.Forget();
        return Task.CompletedTask;
    }

    async Task ChangeAsync(float current, CancellationToken ct)
    {
        using var scope = TimeScaleController.CreateScope(1);
        // Runs on unscaled time so that its own slowdown cannot stretch it. At speed 2, one second
        // set here takes half a real second.
        await Tween.Between(1, _timeScale, _durationIn.Seconds / current, scope.Property.Set).Unscaled().AsTask(ct);
        await Wait.Seconds(_durationHold.Seconds / current, ct, unscaled: true);
        await Tween.Between(_timeScale, 1, _durationOut.Seconds / current, scope.Property.Set).Unscaled().AsTask(ct);
    }
}
