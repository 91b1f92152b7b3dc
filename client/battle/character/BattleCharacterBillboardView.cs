namespace Kelm.Scene.Battle.View;

/// <summary>Turns its object to the camera. Paper must not be seen from the edge.</summary>
public sealed class BattleCharacterBillboardView : BattleCharacterViewAttachmentBase
{
    public override void OnAttached(BattleCharacterView parent) => Transform.Forward = BattleSceneView.Manager!.FieldCamera.MainCamera.Transform.Forward;
}
