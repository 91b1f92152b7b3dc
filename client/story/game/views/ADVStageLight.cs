namespace Kelm.ADV;

/// <summary>Beside a figure: out of the light it goes the colour of dusk. Plain grey would make paper look dirty.</summary>
public sealed class ADVStageLight : Component
{
    const float Darkest = 0.5f;

    /// <summary>Its colour says how much light there is.</summary>
    readonly Graphic _light = null!;
    readonly Graphic _figure = null!;
    readonly Color _dusk;

    protected override void OnLateUpdate() => _figure.Color = Color.Lerp(_dusk, Color.White, (_light.Color.R - Darkest) / (1 - Darkest));
}
