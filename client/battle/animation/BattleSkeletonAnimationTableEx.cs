/*
 * Holds a list of replacement names and tracks by animation type, which
 * BattleSkeletonAnimationTableBase asks before its own subclass.
 */
namespace Kelm.Scene.Battle.Animation;

/// <summary>Other animations than the usual ones, for a figure that needs them.</summary>
public sealed class BattleSkeletonAnimationTableEx : Component
{
    public sealed class BattleSkeletonAnimation
    {
        readonly BattleSkeletonAnimationTableBase.SkeletonAnimationType _type = BattleSkeletonAnimationTableBase.SkeletonAnimationType.Idle;
        readonly string? _animation;
        readonly int _trackIndex;

        public BattleSkeletonAnimationTableBase.SkeletonAnimationType Type => _type;
        public string? AnimationName => _animation;
        public int TrackIndex => _trackIndex;
    }

    readonly BattleSkeletonAnimation[] _settings = [];

    /// <summary>
    /// The first setting of a type wins, and later ones are ignored. A null name, from a setting or
    /// for want of one, tells the table to use its usual animation.
    /// </summary>
    public (string? Name, int Track) GetAnimationInfo(BattleSkeletonAnimationTableBase.SkeletonAnimationType type) =>
        Array.Find(_settings, s => s.Type == type) is { } setting ? (setting.AnimationName, setting.TrackIndex) : (null, 0);
}
