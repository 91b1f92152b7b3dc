namespace Kelm.Scene.Battle.Animation;

public sealed class BattleSkeletonAnimationTableForKing : BattleSkeletonAnimationTableBase
{
    /// <summary>A King opens the battle by cheering the others on.</summary>
    protected override (string? Name, int Track) GetAnimationInfo(SkeletonAnimationType type) =>
        (GetDefaultSkeletonAnimationName(type == SkeletonAnimationType.BattleStart ? SkeletonAnimationType.Skill3 : type), 0);

    protected override void OnInitialized() { }
}
