/*
 * Splits one share evenly over a row of gauges.
 */
namespace Kelm.UIParts.Gauge;

/// <summary>Several gauges that are filled one after another.</summary>
public sealed class SeparatedGaugeView : GaugeViewBase
{
    GaugeViewBase[] _gaugeList = null!;

    protected override void UpdateGauge(float valueRate)
    {
        var count = _gaugeList.Length;
        for (var i = 0; i < count; i++)
        {
            if (!_gaugeList[i].IsInitialized) _gaugeList[i].Initialize(1);
            // With 4 gauges and 0.6 they get 2.4, 1.4, 0.4 and -0.6; clamped to 0 to 1, two are
            // full and the last is empty.
            _gaugeList[i].Value = count * (float)(valueRate - (double)i / count);
        }
    }
}
