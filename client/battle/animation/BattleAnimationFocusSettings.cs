/*
 * Points the battle camera at a place chosen by _focusTarget. Invoke resolves that place, mirrors
 * the offset for flipped actions, so that X 50 becomes -50, and passes both to the scene's manager
 * with duration and scale.
 */
using Kelm.Scene.Battle.Animation.EffectTree;

namespace Kelm.Scene.Battle.Animation;

/// <summary>Where the camera looks from a moment of an action on.</summary>
public sealed class BattleAnimationFocusSettings
{
    public enum FocusTarget { None = 0, Own = 1, Target = 10, OwnTeam = 20, OpponentTeam = 21 }

    readonly FocusTarget _focusTarget = FocusTarget.None;
    readonly float _scale = 1.5f;
    readonly BattleDuration _duration = new(30);
    readonly IBattleViewEffectPositionOffset? _offset;

    /// <summary>Without a target the camera goes back.</summary>
    public void Invoke(BattleActionViewModel viewModel) =>
        BattleSceneView.Manager?.SetFocusView(GetFocusTarget(viewModel),
            new(viewModel.WithFlip(_offset?.GetOffset() ?? Vector3.Zero), _duration.Seconds, _scale));

    /// <summary>
    /// Target only looks at the first pack that is left and takes nothing out, so the answer
    /// changes as results are dequeued. Once none are left it gives null, as None does.
    /// </summary>
    IBattleActionTargetPosition? GetFocusTarget(BattleActionViewModel viewModel) => _focusTarget switch
    {
        FocusTarget.Own => viewModel.Animator.View.Position,
        FocusTarget.Target => viewModel.GetCurrentTarget()?.Position,
        FocusTarget.OwnTeam => BattleSceneView.Manager?.GetTeamPosition(viewModel.Actor.Team),
        FocusTarget.OpponentTeam => BattleSceneView.Manager?.GetTeamPosition(viewModel.Actor.Team.Reverse()),
        _ => null,
    };
}
