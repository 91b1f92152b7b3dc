/*
 * Moves the tree's own effect to a position that is worked out once, at the start. Without a
 * speed, or with no duration, it jumps there; otherwise a tween drives Step with a progress from 0
 * to 1, along the route or else in a straight line.
 */
namespace Kelm.Scene.Battle.Animation.EffectTree;

/// <summary>The tree's own effect goes somewhere.</summary>
public sealed class MoveToTarget : IBattleViewEffect
{
    /// <summary>How far ahead on its way it looks.</summary>
    const float LookAhead = 1 / 30f;

    readonly IBattleViewEffectTargetPosition? _target;
    readonly IBattleViewEffectTargetMoveRoute? _route;
    readonly IBattleViewEffectMoveToSpeed? _speed;
    readonly bool _dirToForward = true;

    public Task PlayAsync(BattleEffectOptions options, CancellationToken ct)
    {
        if (_target == null)
        {
            Debug.LogError("移動地点が設定されていません:" + options.DebugInfo);
            return Task.CompletedTask;
        }
        var view = options.EffectView;
        var (from, to) = (view.Transform.LocalPosition, _target.CalcTargetLocalPosition(options));
        if (_speed == null)
        {
            if (_dirToForward) view.SetDirectionTo(to);
            view.Transform.LocalPosition = to;
            return Task.CompletedTask;
        }
        var duration = _speed.CalcDuration(from, to);
        // No time to travel in: it jumps and keeps its direction.
        if (duration <= 0)
        {
            view.Transform.LocalPosition = to;
            return Task.CompletedTask;
        }
        var route = _route?.CreateFunc(options.Action, from, to);
        // A straight way has one direction, so it is set once; on a route Step turns the effect as
        // it goes.
        if (route == null && _dirToForward) view.SetDirectionTo(to);
        // Puts the effect at the start of its way now, without waiting for the tween's first
        // update.
        Step(0);
        return Tween.Between(0f, 1, duration, Step).With(_speed.EaseType).LinkTo(view).AsTask(ct, WhenCancelled.Complete);

        void Step(float time)
        {
            // LookAhead is a share of the way, not seconds: at progress 1 the route is asked for
            // about 1.033.
            if (route != null && _dirToForward) view.SetDirectionTo(route(time + LookAhead));
            view.Transform.LocalPosition = route?.Invoke(time) ?? Vector3.Lerp(from, to, time);
        }
    }
}
