namespace Kelm.Scene.Battle.View;

/// <summary>Draws what the field's camera has seen through a material, while there is one. It works on half the pixels.</summary>
public sealed class BattleRendererPassFeature : CameraPass
{
    static Material? s_material;

    public static void SetMaterial(Material? material) => s_material = material;

    protected override bool IsWanted => s_material != null;

    protected override void Draw(CameraPicture picture)
    {
        var half = picture.Temporary(picture.Width / 2, picture.Height / 2);
        half.Draw(picture.Target);
        picture.Target.Draw(half, s_material);
    }
}
