/*
 * Turns the tree's own effect to a direction worked out once at the start, at once or over a
 * duration that the next step waits for.
 */
namespace Kelm.Scene.Battle.Animation.EffectTree;

/// <summary>The tree's own effect turns.</summary>
public sealed class ChangeDirection : IBattleViewEffect
{
    readonly IBattleViewEffectDirectionSetting? _direction;
    readonly BattleDuration _duration;

    public Task PlayAsync(BattleEffectOptions options, CancellationToken ct)
    {
        if (_direction == null)
        {
            Debug.LogError("向き計算が設定されていません:" + options.DebugInfo);
            return Task.CompletedTask;
        }
        var (view, to) = (options.EffectView, _direction.CalcLocalDirection(options));
        if (_duration.Seconds <= 0)
        {
            view.SetLocalDirection(to);
            return Task.CompletedTask;
        }
        // An effect without a direction starts from the goal itself: it shows no turn, yet the
        // step still takes its full time.
        var from = view.TargetDirection ?? to;
        return Tween.Between(0f, 1, _duration.Seconds, time => view.SetLocalDirection(Vector3.Lerp(from, to, Math.Clamp(time, 0, 1)))).LinkTo(view).AsTask(ct,
            WhenCancelled.Kill);
    }
}
