using Kelm.Scene.Battle.Animation.EffectTree;

namespace Kelm.Scene.Battle.Animation.ActionTree;

/// <summary>The figure goes to a place of the field.</summary>
public sealed class MoveToTarget : IBattleViewAction
{
    readonly IBattleViewActionTargetPosition? _target;
    readonly IBattleViewEffectTargetMoveRoute? _route;
    readonly IBattleViewEffectMoveToSpeed? _speed;

    public Task PlayAsync(BattleActionViewModel viewModel, CancellationToken ct)
    {
        if (_target == null)
        {
            Debug.LogError("移動地点が設定されていません:" + viewModel.DebugInfo);
            return Task.CompletedTask;
        }
        var position = viewModel.Animator.View.Position;
        var (from, to) = (position.Position, _target.CalcTargetLocalPosition(viewModel));
        var duration = _speed?.CalcDuration(from, to) ?? 0;
        if (duration <= 0)
        {
            Place(to);
            return Task.CompletedTask;
        }
        var path = _route?.CreateFunc(viewModel, from, to) ?? (time => Vector3.Lerp(from, to, Math.Clamp(time, 0, 1)));
        Place(path(0));
        return Tween.Between(0f, 1, duration, time => Place(path(time))).With(_speed!.EaseType).LinkTo(viewModel.Animator).AsTask(ct, WhenCancelled.Complete);

        // Where the party has marched meanwhile is kept. A leap that is cut lands when its action has put the figure back already: it stays there.
        void Place(Vector3 place)
        {
            if (!viewModel.IsOver) position.PositionOffset += place - position.Position;
        }
    }
}
