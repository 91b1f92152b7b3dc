/*
 * Picks the skin for the guardian's shield by matching the shield's id against a table when the
 * figure is attached. ShowOn copies the skeleton data and the skin to another skeleton, so it has
 * to be called after the skin has been chosen.
 */
namespace Kelm.Scene.Battle.View;

/// <summary>Gives the guardian the shield of the unit.</summary>
public sealed class BattleCharacterShieldView : BattleCharacterViewAttachmentBase
{
    readonly SkeletonAnimation _skeletonAnimation = null!;
    readonly ShieldDef[] _shieldDefines = [];

    public override void OnAttached(BattleCharacterView parent)
    {
        // Without a guardian, or without a shield, the skeleton keeps the skin it came with.
        if (parent.ViewModel?.Model is not BattleGuardianModel { ShieldMaster: { } shield }) return;
        // The search does not stop at a match: of several entries for one shield, the last whose
        // skin exists wins. An entry whose skin is not found changes nothing.
        foreach (var define in _shieldDefines)
            if (define.ShieldId == shield.ShieldId && _skeletonAnimation.Data?.FindSkin(define.Skin) is { } skin) _skeletonAnimation.Skin = skin;
    }

    /// <summary>Elsewhere he carries the same.</summary>
    public void ShowOn(SkeletonAnimation figure) => (figure.Data, figure.Skin) = (_skeletonAnimation.Data, _skeletonAnimation.Skin);

    /// <summary>The skin that shows a shield.</summary>
    sealed class ShieldDef
    {
        readonly uint _shieldId;
        readonly string _skin = "";

        public uint ShieldId => _shieldId;
        public string Skin => _skin;
    }
}
