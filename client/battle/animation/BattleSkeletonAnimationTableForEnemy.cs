/*
 * Uses the default motion names on track 0, and lets the Freeze status stop and restart the
 * skeleton's time until the table is destroyed.
 */
namespace Kelm.Scene.Battle.Animation;

public sealed class BattleSkeletonAnimationTableForEnemy : BattleSkeletonAnimationTableBase
{
    protected override (string? Name, int Track) GetAnimationInfo(SkeletonAnimationType type) => (GetDefaultSkeletonAnimationName(type), 0);

    /// <summary>Whoever is frozen stands still.</summary>
    protected override void OnInitialized() =>
        View.ViewModelBase.Status.Freeze.Subscribe(isFrozen => SkeletonAnimation.TimeScale = isFrozen ? 0 : 1).RegisterTo(DestroyToken);
}
