/*
 * Plays an animation and, while it lasts, answers its events with the effects set for their type.
 * The effects become sequence tasks of the view model, so this step waits for the motion but not
 * for them.
 */
namespace Kelm.Scene.Battle.Animation.ActionTree;

/// <summary>The figure moves, and the moments of its motion start effects where they happen.</summary>
public sealed class AnimationWithEvent : IBattleViewAction
{
    public sealed class EventAction
    {
        readonly BattleAnimationEventType _eventType = BattleAnimationEventType.Default;
        readonly CreateEffect _action = new();

        internal BattleAnimationEventType EventType => _eventType;
        internal CreateEffect Action => _action;
    }

    readonly BattleAnimationType _animationType = BattleAnimationType.Idle;
    readonly EventAction[] _actions = [];
    readonly BattleAnimationPlayFlag _playFlags = BattleAnimationPlayFlag.None;

    public async Task PlayAsync(BattleActionViewModel viewModel, CancellationToken ct)
    {
        // Subscribed before the animation starts, so an event raised during the start is not
        // missed. Leaving the method ends the subscription.
        using var _ = viewModel.Animator.OnEvent.Subscribe(data =>
        {
            foreach (var action in _actions)
            {
                if (action.EventType != data.Type) continue;
                // Set before the effect starts, so that the effect can find the place of this
                // event.
                viewModel.EventRootPosition = data.EventRootPosition;
                viewModel.AddSequenceTask(action.Action.PlayAsync(viewModel, ct));
            }
        });
        var duration = viewModel.Animator.PlayAnimation(_animationType, _playFlags);
        if (duration > 0) await Wait.Seconds(duration, ct);
    }
}
