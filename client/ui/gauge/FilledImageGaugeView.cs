/*
 * Hands the share that GaugeViewBase works out to the image's fill amount.
 */
namespace Kelm.UIParts.Gauge;

/// <summary>Uncovers a picture.</summary>
public sealed class FilledImageGaugeView : GaugeViewBase
{
    Image _image = null!;

    protected override void UpdateGauge(float valueRate) => _image.FillAmount = valueRate;
}
