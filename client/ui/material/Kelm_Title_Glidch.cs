/// <summary>Noise tears a picture apart.</summary>
public class Kelm_Title_Glidch : MaterialPropertyModifier
{
    /// <summary>
    /// The fields reach the shader only through Write, so a new one needs its line there, under the
    /// shader's own property name.
    /// </summary>
    readonly Color _MainColor = Color.White;
    readonly Vector4 _Speed;
    readonly Vector4 _NoiseScale = new(10, 10, 1, 1);
    readonly Vector4 _SubNoiseScale = new(1.25f, 1.25f, 1, 1);
    readonly float _SubNoiseAffection = 0.125f;
    readonly float _Contrast = 2;
    readonly float _DistortionX, _DistortionY;

    /// <summary>
    /// Only this name is checked before the material is changed; the other properties are written
    /// without a check.
    /// </summary>
    protected override string[] NeededProperties { get; } = ["_MainColor"];

    /// <summary>
    /// Works on the modifier's own copy, which is refreshed from the base material just before. A
    /// property left out here therefore shows the base material's value.
    /// </summary>
    protected override void Write(Material material)
    {
        material.SetColor("_MainColor", _MainColor);
        material.SetVector("_Speed", _Speed);
        material.SetVector("_NoiseScale", _NoiseScale);
        material.SetVector("_SubNoiseScale", _SubNoiseScale);
        material.SetFloat("_SubNoiseAffection", _SubNoiseAffection);
        material.SetFloat("_Contrast", _Contrast);
        material.SetFloat("_DistortionX", _DistortionX);
        material.SetFloat("_DistortionY", _DistortionY);
    }
}

/// <summary>The same, and lines of light run over it.</summary>
public class Kelm_Title_HoloGlidch : Kelm_Title_Glidch
{
    readonly float _LineScale = 0.1f;
    readonly Color _LineColor = Color.White;
    readonly float _LineSpeed = -10;

    protected override void Write(Material material)
    {
        // Without this the noise, contrast and distortion would stay as the base material has
        // them. The check for needed properties is inherited too and does not ask for those of the
        // lines.
        base.Write(material);
        material.SetFloat("_LineScale", _LineScale);
        material.SetColor("_LineColor", _LineColor);
        material.SetFloat("_LineSpeed", _LineSpeed);
    }
}

/// <summary>For what stories show as if it were made of light.</summary>
public sealed class Kelm_ADV_HoloGlidch : Kelm_Title_HoloGlidch;
