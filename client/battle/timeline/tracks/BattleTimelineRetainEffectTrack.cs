/*
 * Keeps a pooled effect alive for the duration of a clip. The first frame that finds both a scene
 * manager and an action view model creates the effect, and leaving the clip stops it.
 */
using Kelm.Scene.Battle.Animation.EffectTree;

namespace Kelm.Scene.Battle.Timeline;

/// <summary>An effect that lasts as long as its clip.</summary>
public sealed class BattleTimelineRetainEffectTrack : TimelineTrack
{
    protected override Type BoundType => typeof(Transform);
}

public sealed class BattleTimelineRetainEffectClip : BattleTimelineClip<BattleTimelineRetainEffectBehaviour>;

public sealed class BattleTimelineRetainEffectBehaviour : BattleTimelineBehaviour
{
    readonly BattleRetainEffectDefine? _effectDefine;
    readonly IBattleViewEffectSpawnPoint? _spawnPoint;
    readonly EffectViewParentType _viewParent = EffectViewParentType.None;
    BattleRetainEffectView? _view;

    protected override void OnFrame(EngineObject? bound, float time, float length)
    {
        // Returns early once the effect exists. While the manager or the view model is missing,
        // the next frame tries again.
        if (_view != null || BattleSceneView.Manager is not { } manager || BattleTimelineParameter.Current.ActionViewModel is not { } viewModel) return;
        // The place is worked out once, at creation, and is zero without a spawn point.
        var place = _spawnPoint?.GetFieldPosition(viewModel, viewModel.GetCurrentTarget()) ?? Vector3.Zero;
        _view = manager.PooledEffect.CreateRetainEffect(new(viewModel.Animator.View, viewModel, _viewParent.Convert(viewModel, place), null, 1), _effectDefine,
            null);
    }

    protected override void OnExit()
    {
        if (_view) _view.StopAsync(default).Forget();
        _view = null;
    }
}
