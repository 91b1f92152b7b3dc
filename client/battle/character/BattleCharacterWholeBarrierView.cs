/*
 * Shows a barrier as two skeletons, one drawn before its holder and one behind, and drives both
 * from the holder's barrier status. OnAttached moves it to the player team's position and
 * subscribes; from then on status changes alone choose the motion. Going up, breaking and being
 * hit each start a motion on both skeletons, and the end of a hit lets the loop run out.
 */
namespace Kelm.Scene.Battle.View;

/// <summary>The barrier that one character holds over the whole party.</summary>
public sealed class BattleCharacterWholeBarrierView : BattleCharacterViewAttachmentBase
{
    /// <summary>Seconds for which it stands after a hit. Its motion ends invisible.</summary>
    const float HoldTime = 10;

    readonly string _startAnimation = "", _hitAnimation = "", _breakAnimation = "";
    readonly SkeletonAnimation _defaultFront = null!, _defaultBack = null!;
    readonly SortingGroup _sortingGroupFront = null!, _sortingGroupBack = null!;

    /// <summary>
    /// The holder's order lies between the two: at 10 the front gets 11 and the back 9.
    /// </summary>
    public override void UpdateSortingOrder(int sortingOrder) => (_sortingGroupFront.Order, _sortingGroupBack.Order) = (sortingOrder + 1, sortingOrder - 1);

    public override void OnAttached(BattleCharacterView parent)
    {
        Transform.SetParent(BattleSceneView.Manager!.GetTeamPosition(BattleTeam.Player)!.Transform);
        Transform.LocalPosition = Vector3.Zero;
        // Set in world space after the local reset, so the barrier stands at height 0 even if the
        // team's position is raised.
        Transform.Position = Transform.Position with { Y = 0 };
        foreach (var skeleton in Both()) skeleton.Object.IsOn = false;

        var barrier = parent.ViewModelBase.Status.WholeBarrier;
        barrier.Changes.Subscribe(isUp => ShowAnimation(isUp ? _startAnimation : _breakAnimation, loop: false)).RegisterTo(DestroyToken);
        barrier.IsHitting.Changes.Subscribe(isHit =>
        {
            if (isHit) ShowAnimation(_hitAnimation, loop: true);
            else StopAnimation();
        }).RegisterTo(DestroyToken);
    }

    void ShowAnimation(string animationName, bool loop)
    {
        foreach (var skeleton in Both()) ShowAnimation(skeleton, animationName, loop);
    }

    void StopAnimation()
    {
        foreach (var skeleton in Both()) StopAnimation(skeleton);
    }

    static void ShowAnimation(SkeletonAnimation skeleton, string animationName, bool loop)
    {
        skeleton.Object.IsOn = true;
        if (skeleton.Data?.FindMotion(animationName) is not { } motion) return;
        var entry = skeleton.Set(motion, loop);
        // A motion that plays once hides its skeleton at the end; a looping one stays visible
        // until StopAnimation.
        if (!loop) entry.Completed += _ => skeleton.Object.IsOn = false;
    }

    static void StopAnimation(SkeletonAnimation skeleton)
    {
        skeleton.Object.IsOn = true;
        // Clearing the loop lets the current round finish instead of cutting it off; the empty
        // entry queued behind it then delays the hiding.
        if (skeleton.Current() is { } playing) playing.Loops = false;
        skeleton.AddEmpty(mixTime: 0, HoldTime).Completed += _ => skeleton.Object.IsOn = false;
    }

    SkeletonAnimation[] Both() => [_defaultFront, _defaultBack];
}
