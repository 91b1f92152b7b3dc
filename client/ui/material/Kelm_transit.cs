/// <summary>How far a picture is cut out, how soft the edge is, and whether the order is turned round.</summary>
public abstract class Kelm_transit : MaterialPropertyModifier
{
    readonly float _Range, _Cutout, _Rev;

    protected override string[] NeededProperties { get; } = ["_Range", "_Cutout"];

    protected override void Write(Material material)
    {
        material.SetFloat("_Range", _Range);
        material.SetFloat("_Cutout", _Cutout);
        material.SetFloat("_Rev", _Rev);
    }
}

/// <summary>In the order of the picture's opacity.</summary>
public sealed class Kelm_transit_Alpha : Kelm_transit;

/// <summary>In the order of the picture's brightness.</summary>
public sealed class Kelm_transit_Black_and_White : Kelm_transit;
