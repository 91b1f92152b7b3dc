/*
 * Starts sounds and effect trees when the timeline reaches a marker. A reached marker hands itself
 * to the bound BattleTimelineEventReceiver, which calls the marker's OnEmit with its effect root.
 * BattleTimelineEventMarker passes that call on to a list of actions, while the other markers do
 * one thing each. Owner, view model, timeline type and cancellation token come from
 * BattleTimelineParameter.Current at the moment of emission. Both ways of starting an effect tree
 * go through EffectMaker.
 */
using Kelm.Scene.Battle.Animation.EffectTree;

namespace Kelm.Scene.Battle.Timeline;

/// <summary>Moments in which sounds and effects begin.</summary>
public sealed class BattleTimelineEventTrack : TimelineTrack
{
    protected override Type BoundType => typeof(BattleTimelineEventReceiver);
}

/// <summary>Knows where the events of a timeline happen.</summary>
public sealed class BattleTimelineEventReceiver : Component
{
    readonly Transform? _effectRoot;

    public void OnNotify(IBattleTimelineEventMarker marker) => marker.OnEmit(_effectRoot);
}

public interface IBattleTimelineEventMarker
{
    void OnEmit(Transform? effectRoot);
}

public abstract class BattleTimelineEventMarkerBase : TimelineMarker, IBattleTimelineEventMarker
{
    public abstract void OnEmit(Transform? effectRoot);

    /// <summary>
    /// If the track is bound to anything but a receiver, the marker passes without effect.
    /// </summary>
    protected override void OnReached(EngineObject? bound) => (bound as BattleTimelineEventReceiver)?.OnNotify(this);
}

/// <summary>Several things at one moment.</summary>
public sealed class BattleTimelineEventMarker : BattleTimelineEventMarkerBase
{
    public interface IMarkerAction
    {
        void OnEmit(Transform? effectRoot);
    }

    readonly IMarkerAction?[] _actions = [];

    public override void OnEmit(Transform? effectRoot)
    {
        // Runs in array order and skips empty slots.
        foreach (var action in _actions) action?.OnEmit(effectRoot);
    }

    /// <summary>
    /// Holds the shared steps of playing a sound. Subclasses only choose the clip, the parent and
    /// the category.
    /// </summary>
    public abstract class PlaySEBase : IMarkerAction
    {
        /// <summary>Where the sound comes from.</summary>
        public enum EmitParentType { None = 0, Owner = 1 }

        public virtual void OnEmit(Transform? effectRoot)
        {
            // No clip means no sound, for instance when the variant for the current timeline type
            // was left empty.
            if (GetAudioClip() is not { } clip) return;
            // The parent is null both for None and when the owner is gone. The sound still plays
            // then, only without a parent.
            var parent = GetEmitParentType() == EmitParentType.Owner ? BattleTimelineParameter.Current.OwnerView.OrNull()?.Transform : null;
            BattleSoundManager.PlaySE(clip, GetSECategory(), parent, default, 1);
        }

        protected abstract AudioClip? GetAudioClip();
        protected abstract EmitParentType GetEmitParentType();
        protected abstract BattleSECategory GetSECategory();
    }

    public sealed class PlaySE : PlaySEBase
    {
        readonly AudioClip? _audioClip;
        readonly BattleSECategory _seCategory = BattleSECategory.Effect;
        readonly EmitParentType _parentType = EmitParentType.None;

        protected override AudioClip? GetAudioClip() => _audioClip;
        protected override EmitParentType GetEmitParentType() => _parentType;
        protected override BattleSECategory GetSECategory() => _seCategory;
    }

    public sealed class PlaySESwitchByTimelineType : PlaySEBase
    {
        readonly AudioClip? _velorinAudioClip, _sacredAudioClip, _tyrantAudioClip;
        readonly BattleSECategory _seCategory = BattleSECategory.Effect;
        readonly EmitParentType _parentType = EmitParentType.None;

        protected override AudioClip? GetAudioClip() =>
            BattleTimelineParameter.Current.TimelineType.Choose(_velorinAudioClip, _sacredAudioClip, _tyrantAudioClip);
        protected override EmitParentType GetEmitParentType() => _parentType;
        protected override BattleSECategory GetSECategory() => _seCategory;
    }

    public sealed class EffectTree : IMarkerAction
    {
        readonly BattleEffectTree? _effectTree;
        readonly IBattleViewEffectSpawnPoint? _spawnPoint;
        readonly float _scale = 1;
        /// <summary>
        /// When set, the tree plays once with a null target instead of once for each current
        /// target.
        /// </summary>
        readonly bool _noTarget;
        readonly bool _targetSeparation;

        public void OnEmit(Transform? effectRoot) =>
            new BattleTimelineEventMarkerEffectTree.EffectMaker(_effectTree, _spawnPoint, _scale, _noTarget, _targetSeparation).Play(effectRoot);
    }

    public sealed class ActionSwitchByTimelineType : IMarkerAction
    {
        readonly IMarkerAction? _velorinAction, _sacredAction, _tyrantAction;

        /// <summary>
        /// Only the chosen action runs, and an empty choice does nothing. The choice may itself be
        /// another switch, since it is an IMarkerAction like the rest.
        /// </summary>
        public void OnEmit(Transform? effectRoot) =>
            BattleTimelineParameter.Current.TimelineType.Choose(_velorinAction, _sacredAction, _tyrantAction)?.OnEmit(effectRoot);
    }
}

/// <summary>Starts an effect tree, which the skill waits for.</summary>
public sealed class BattleTimelineEventMarkerEffectTree : BattleTimelineEventMarkerBase
{
    readonly BattleEffectTree? _effectTree;
    readonly IBattleViewEffectSpawnPoint? _spawnPoint;
    readonly float _scale = 1;
    readonly bool _noTarget;
    readonly bool _targetSeparation;

    public override void OnEmit(Transform? effectRoot) => new EffectMaker(_effectTree, _spawnPoint, _scale, _noTarget, _targetSeparation).Play(effectRoot);

    /// <summary>
    /// Carries the settings of one effect tree, so that the marker and the marker action of the
    /// same kind share one way of playing it.
    /// </summary>
    internal readonly record struct EffectMaker(BattleEffectTree? EffectTree, IBattleViewEffectSpawnPoint? SpawnPoint, float Scale, bool NoTarget,
        bool TargetSeparation)
    {
        public void Play(Transform? effectRoot)
        {
            // Does nothing unless there is a current parameter with an action view model, because
            // the effect's task has to be handed to that view model.
            if (BattleTimelineParameter.Current is { ActionViewModel: { } viewModel, CancellationToken: var ct }) Play(effectRoot, viewModel, ct);
        }

        public void Play(Transform? effectRoot, BattleActionViewModel viewModel, CancellationToken ct)
        {
            if (NoTarget)
            {
                PlayEffect(viewModel, null, effectRoot, ct);
                return;
            }
            foreach (var target in viewModel.GetCurrentTargets(TargetSeparation))
            {
                // A missing target is logged, but its effect is still played with null.
                if (target == null) Debug.LogError("Targetが取得できませんでした");
                PlayEffect(viewModel, target, effectRoot, ct);
            }
        }

        void PlayEffect(BattleActionViewModel viewModel, BattleActionTarget? target, Transform? effectRoot, CancellationToken ct)
        {
            // Catches per effect, so a failure while starting one is logged and the remaining
            // targets still get theirs.
            try
            {
                // The position has to be in the view model before PlayAsync receives the spawn
                // point. With another kind of spawn point, or no effect root, EventRootPosition
                // keeps its earlier value.
                if (SpawnPoint is BattleViewEffectSpawnPointEventRoot && effectRoot)
                    viewModel.EventRootPosition = BattleSceneView.Manager!.ToLocalPosition(effectRoot);
                // The task is not awaited here. The view model takes it over, so the loop can
                // start the next target's effect at once.
                viewModel.AddSequenceTask(EffectTree!.PlayAsync(viewModel, target, SpawnPoint, null, Scale, ct));
            }
            catch (Exception e) { Debug.LogException(e); }
        }
    }
}

/// <summary>A sound of whoever acts.</summary>
public sealed class BattleTimelineEventMarkerSE : BattleTimelineEventMarkerBase
{
    readonly AudioClip? _audioClip;
    readonly BattleSECategory _seCategory = BattleSECategory.Effect;

    public override void OnEmit(Transform? effectRoot)
    {
        // Unlike PlaySE with the Owner parent, this stays silent when there is no owner, and it
        // attaches the sound to the owner's body.
        if (BattleTimelineParameter.Current.OwnerView.OrNull() is { } owner)
            BattleSoundManager.PlaySE(_audioClip, _seCategory, owner.ViewBody.Transform, default, 1);
    }
}
