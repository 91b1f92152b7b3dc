/*
 * Swaps the guardian's reaction to hits as his Freeze status changes. OnInitialized builds a
 * guarding and a stunned reaction and starts with the guard; OnChangeFreezeState then exchanges
 * them in the base table's map and plays the transition. When the freeze begins, a short slow
 * motion with a focus on him runs beside it.
 */
using Framework.Utility;

namespace Kelm.Scene.Battle.Animation;

/// <summary>The guardian meets each hit with his shield, until it breaks.</summary>
public sealed class BattleSkeletonAnimationTableForGuardian : BattleSkeletonAnimationTableBase
{
    const string Stun = "81_stun", StunStart = "82_stun_start", StunEnd = "83_stun_end";
    const float SlowFactor = 0.3f, SlowSeconds = 1.5f;

    [Live] DamagedAnimation? _damagedGuard;
    [Live] DamagedAnimation? _damagedStun;

    protected override (string? Name, int Track) GetAnimationInfo(SkeletonAnimationType type) => (GetDefaultSkeletonAnimationName(type), 0);

    protected override void OnInitialized()
    {
        // Subscribed before the two reactions exist, so a value that arrives during Subscribe
        // finds them null and is ignored. Further down, it would play a transition at the start.
        View.ViewModelBase.Status.Freeze.Subscribe(OnChangeFreezeState).RegisterTo(DestroyToken);
        _damagedGuard = new(this, Find("87_guard_start"), Find("88_guard_end"), null);
        _damagedStun = new(this, Find("85_hit_start"), Find("86_hit_end"), Find(Stun));
        SetDamaged(_damagedGuard);
    }

    void SetDamaged(IBattleAnimation damaged)
    {
        OverrideAnimation(BattleAnimationType.Damaged, damaged);
        OverrideAnimation(BattleAnimationType.Damaging, damaged);
    }

    void OnChangeFreezeState(bool isActive)
    {
        if (_damagedGuard == null || _damagedStun == null) return; // what holds at the start is no change
        SetDamaged(isActive ? _damagedStun : _damagedGuard);
        if (Find(isActive ? StunStart : StunEnd) is { } change) Play(change, false, 0);
        // The empty entry follows the end of the stun, and its start brings back the idle loop.
        if (!isActive) SkeletonAnimation.AddEmpty().Started += CompleteToIdle;
        else
        {
            if (Find(Stun) is { } stun) SkeletonAnimation.Add(stun, loops: true);
            SlowScreenAsync().Forget();
        }
    }

    /// <summary>The shield breaks in slow motion. Whatever ends the figure ends that too.</summary>
    async Task SlowScreenAsync()
    {
        // Skipped during a cut-in or when time already runs slower than normal, so slow motions do
        // not stack.
        if (BattleSceneView.Manager is not { } manager || manager.SceneEffect.IsPlayingAnyCutIn() || Time.Scale < 1) return;
        // Read before the scope below changes it.
        var scale = Time.Scale;
        using var slow = TimeScaleController.CreateScope(SlowFactor);
        manager.SetFocus(View, BattleFocusSetting.ShieldBreak);
        // Real time, shortened by the battle's speed: at scale 2 it lasts 1.5 / 2 = 0.75 seconds.
        // If the figure is destroyed, the wait throws and the scope is still disposed.
        await Wait.Seconds(SlowSeconds / scale, DestroyToken, unscaled: true);
        manager.SetFocus(null, null);
    }

    sealed class DamagedAnimation(BattleSkeletonAnimationTableForGuardian parent, SkeletonMotion? start, SkeletonMotion? end, SkeletonMotion? nextIdle)
        : IBattleAnimation
    {
        const float HitStopDuration = 0.5f;

        public float PlayStart(BattleAnimationPlayFlag flag)
        {
            if (start == null) return 0;
            var skeleton = parent.SkeletonAnimation;
            // As long as the start motion has a follow-up queued, another hit sets only its delay
            // and queues nothing more.
            if (skeleton.Current() is { Next: { } queued } current && current.Motion == start)
            {
                queued.Delay = HitStopDuration;
                return 0;
            }
            parent.Play(start, false, 0);
            if (end != null) skeleton.Add(end, delay: HitStopDuration);
            else skeleton.AddEmpty(delay: HitStopDuration);
            if (flag.IsHoldOnEnd()) return 0;
            // The stunned reaction goes back to the stun loop; the guarding one has no such loop
            // and returns to idle.
            if (nextIdle != null) skeleton.Add(nextIdle, loops: true);
            else skeleton.AddEmpty().Started += parent.CompleteToIdle;
            return 0;
        }
    }
}
