/// <summary>Lets the colours of a picture drift apart.</summary>
public sealed class Kelm_aberration_2 : MaterialPropertyModifier
{
    readonly float _Alpha = 1;
    /// <summary>
    /// A pair for each colour channel, so that each can be moved apart from the other two.
    /// </summary>
    readonly float _RedX, _RedY, _GreenX, _GreenY, _BlueX, _BlueY;

    /// <summary>
    /// A material without _Alpha is handed back unchanged, and the six channel values are not
    /// checked.
    /// </summary>
    protected override string[] NeededProperties { get; } = ["_Alpha"];

    protected override void Write(Material material)
    {
        material.SetFloat("_Alpha", _Alpha);
        material.SetFloat("_RedX", _RedX);
        material.SetFloat("_RedY", _RedY);
        material.SetFloat("_GreenX", _GreenX);
        material.SetFloat("_GreenY", _GreenY);
        material.SetFloat("_BlueX", _BlueX);
        material.SetFloat("_BlueY", _BlueY);
    }
}
