/*
 * Tints the screen with one cover image. ShowAsync runs a whole flash and switches the cover off
 * itself; UpdateView sets a colour that stays until Reset. Both write to the same cover, so the
 * last call decides what is seen.
 */
namespace Kelm.Scene.Battle.View;

/// <summary>How a colour over the whole screen meets what lies below.</summary>
public enum ScreenColorEffectBlendMode { Alpha = 0, Additive = 1, Multiply = 2, Subtract = 3 }

/// <summary>A flash over the whole screen.</summary>
public readonly record struct ScreenColorEffectProperties(
    ScreenColorEffectBlendMode BlendMode, Color Color, BattleDuration DurationIn, BattleDuration DurationHold, BattleDuration DurationOut);

/// <summary>Colours the whole screen, as a flash or from frame to frame.</summary>
public sealed class BattleScreenColorEffectView : Component
{
    readonly RawImage _cover = null!;
    /// <summary>
    /// Needs an entry for each blend mode in use, as a missing key throws.
    /// </summary>
    readonly Dictionary<ScreenColorEffectBlendMode, Material> _materials = null!;

    public Task InitializeAsync()
    {
        Reset();
        return Task.CompletedTask;
    }

    public async Task ShowAsync(ScreenColorEffectProperties properties, CancellationToken ct)
    {
        Object.IsOn = true;
        try
        {
            (_cover.Color, _cover.Material) = (properties.Color.WithAlpha(0), _materials[properties.BlendMode]);
            // Starts from the same colour at alpha 0 and rises to the colour's own alpha, so a
            // colour with alpha 0.5 peaks at half strength.
            await _cover.FadeTo(properties.Color.A, properties.DurationIn.Seconds).AsTask(ct);
            await Wait.Seconds(properties.DurationHold.Seconds, ct);
            await _cover.FadeTo(0, properties.DurationOut.Seconds).AsTask(ct);
        }
        finally { Object.IsOn = false; }
    }

    public void UpdateView(Color color, ScreenColorEffectBlendMode blendMode)
    {
        Object.IsOn = true;
        _cover.Color = color;
        // Assigned when it differs, so calls from frame to frame don't set the same material
        // again.
        if (_cover.Material != _materials[blendMode]) _cover.Material = _materials[blendMode];
    }

    public void Reset() => Object.IsOn = false;
}
