namespace Kelm.UIParts.Gauge;

/// <summary>Draws nothing itself: only what is switched by the value is seen.</summary>
public sealed class EmptyGaugeView : GaugeViewBase
{
    protected override void UpdateGauge(float valueRate) { }
}
