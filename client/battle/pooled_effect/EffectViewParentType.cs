/*
 * Turns an EffectViewParentType into the parent, sorting order and local position with which an
 * effect is emitted. The public Convert methods only find the owner's view and the target's
 * position, one from an action's view model, the other from effect options; the private one
 * decides. Figures give a parent and an order within their group, stage layers an order alone.
 */
using Kelm.Scene.Battle.Animation.EffectTree;

namespace Kelm.Scene.Battle.Animation;

/// <summary>On whom an effect hangs, or between which layers of the stage it lies.</summary>
public enum EffectViewParentType
{
    None = 0,
    OwnerFront = 1,
    TargetFront = 2,
    OwnerBack = 11,
    TargetBack = 21,
    WholeFront = 30,
    WholeBehind = 31,
    SpotlightCoverFront = 40,
}

public static class EffectViewParentExtensions
{
    /// <summary>Inside a figure's own group: above or below everything else of it.</summary>
    internal const int Front = 9999, Back = -9999;

    public static BattlePooledEffectEmitSetting Convert(this EffectViewParentType viewParent, BattleActionViewModel viewModel, Vector3 localPosition) =>
        Convert(viewParent, viewModel.Animator.View, viewModel.GetCurrentTarget()?.Position, localPosition);

    public static BattlePooledEffectEmitSetting Convert(this EffectViewParentType viewParent, BattleEffectOptions options, Vector3 localPosition) =>
        Convert(viewParent, options.Action.Animator.View, options.Target?.Position, localPosition);

    /// <summary>
    /// A missing target leaves the setting without a parent but still with order 9999 or -9999.
    /// None, like any value without a case of its own, gives no parent and the owner's sorting
    /// order as it is now; later changes to it do not reach the setting.
    /// </summary>
    static BattlePooledEffectEmitSetting Convert(EffectViewParentType viewParent, BattleCharacterView owner, IBattleActionTargetPosition? target,
        Vector3 localPosition) => viewParent switch
        {
            EffectViewParentType.OwnerFront => new(owner.Position, Front, localPosition),
            EffectViewParentType.TargetFront => new(target, Front, localPosition),
            EffectViewParentType.OwnerBack => new(owner.Position, Back, localPosition),
            EffectViewParentType.TargetBack => new(target, Back, localPosition),
            EffectViewParentType.WholeFront => new(null, BattleSortingOrder.WholeFront, localPosition),
            EffectViewParentType.WholeBehind => new(null, BattleSortingOrder.WholeBehind, localPosition),
            EffectViewParentType.SpotlightCoverFront => new(null, BattleSortingOrder.SpotlightCoverFront, localPosition),
            _ => new(null, owner.SortingOrder, localPosition),
        };
}
