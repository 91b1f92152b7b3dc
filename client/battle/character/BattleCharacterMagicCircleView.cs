namespace Kelm.Scene.Battle.View;

/// <summary>The circle at the feet of a King.</summary>
public sealed class BattleCharacterMagicCircleView : BattleCharacterViewAttachmentBase
{
    public override void OnAttached(BattleCharacterView parent) { }
}
