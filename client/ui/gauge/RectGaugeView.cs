/*
 * Sizes the bar along one axis as a share of the frame's size; reversed, a share of 0.25 draws
 * 0.75.
 */
using Vintrel.Extensions;

namespace Kelm.UIParts.Gauge;

/// <summary>A bar that grows in its frame.</summary>
public sealed class RectGaugeView : GaugeViewBase
{
    UiRect _viewRect = null!;
    UiRect _barRect = null!;
    Direction _direction;
    bool _reverse;

    public enum Direction
    {
        Horizontal,
        Vertical,
    }

    protected override void UpdateGauge(float valueRate)
    {
        var rate = _reverse ? 1 - valueRate : valueRate;
        if (_direction == Direction.Horizontal) _barRect.SetSizeDeltaX(rate * _viewRect.Size.X);
        else _barRect.SetSizeDeltaY(rate * _viewRect.Size.Y);
    }

    /// <summary>
    /// The bar's length is worked out from the frame, so a new frame size needs a redraw even when
    /// the value stays.
    /// </summary>
    protected override void OnRectChanged() => Redraw();
}
