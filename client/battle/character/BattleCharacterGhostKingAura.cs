namespace Kelm.Scene.Battle.View;

/// <summary>The aura of a ghost King, behind him and before him.</summary>
public sealed class BattleCharacterGhostKingAura : BattleCharacterViewAttachmentBase
{
    readonly SkeletonAnimation _front = null!;
    readonly SkeletonAnimation _back = null!;

    public override void OnAttached(BattleCharacterView parent)
    {
        foreach (var half in (SkeletonAnimation[])[_front, _back]) SkeletonEffectPlayer.Attach(half, controlActivation: true)!.Play(EffectPlaySetting.Retain);
    }
}
