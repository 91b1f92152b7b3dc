/*
 * Makes the figures of the chosen team, except the owner, play one skeleton animation for the
 * length of a clip. The first frame starts the animation and keeps the tables that accepted it,
 * and leaving the clip sends just those back to idle.
 */
namespace Kelm.Scene.Battle.Timeline;

/// <summary>All figures of a side but the owner of the skill play one animation.</summary>
public sealed class BattleTimelineOverrideSkeletonAnimationTrack : TimelineTrack;

public sealed class BattleTimelineOverrideSkeletonAnimationClip : BattleTimelineClip<BattleTimelineOverrideSkeletonAnimationBehaviour>;

public sealed class BattleTimelineOverrideSkeletonAnimationBehaviour : BattleTimelineBehaviour
{
    readonly BattleTimelineTeamSelector _targetTeam = BattleTimelineTeamSelector.OpponentTeam;
    readonly BattleSkeletonAnimationTableBase.SkeletonAnimationType _animation = BattleSkeletonAnimationTableBase.SkeletonAnimationType.Idle;
    readonly bool _loop = true;
    BattleSkeletonAnimationTableBase[]? _skeletonTables;

    /// <summary>
    /// The filter itself starts the animation, and a table that answers false is dropped. Even an
    /// empty result is not null, so later frames neither search nor start again.
    /// </summary>
    protected override void OnFrame(EngineObject? bound, float time, float length) => _skeletonTables ??=
    [
        .. BattleTimelineParameter.Current.GetCharacterViewList(_targetTeam).Where(static view => view != BattleTimelineParameter.Current.OwnerView)
            .Select(static view => view.GetComponent<BattleSkeletonAnimationTableBase>()).OfType<BattleSkeletonAnimationTableBase>()
            .Where(table => table.PlaySkeletonAnimation(_animation, _loop)),
    ];

    protected override void OnExit()
    {
        foreach (var table in _skeletonTables ?? [])
            if (table) table.ToIdle();
        _skeletonTables = null;
    }
}
