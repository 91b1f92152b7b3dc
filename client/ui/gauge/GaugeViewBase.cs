/*
 * Turns the eased value of EaseValueViewBase into a share of the range and passes it to the
 * subclass's UpdateGauge. Initialize sets the range and subscribes once; later ranges reuse that
 * subscription.
 */
using Framework.View.UIParts;

namespace Kelm.UIParts.Gauge;

/// <summary>Shows where a value lies in its range.</summary>
public abstract class GaugeViewBase : EaseValueViewBase
{
    SceneObject[]? _gaugeMaxViews;
    RangedValueObjectController? _rangedValueObjectController;
    float _minValue, _maxValue;

    public bool IsInitialized { get; private set; }

    public void Initialize(float maxValue) => Initialize(0, maxValue);

    /// <summary>Another range begins at 0; the same one changes nothing.</summary>
    public void Initialize(float minValue, float maxValue)
    {
        if (minValue == _minValue && maxValue == _maxValue) return;
        (_minValue, _maxValue) = (minValue, maxValue);
        SetImmediateValue(0);
        if (IsInitialized) return;
        IsInitialized = true;
        ObservableValue.Subscribe(OnChangeValue);
    }

    /// <summary>Draws a share from 0 to 1.</summary>
    protected abstract void UpdateGauge(float valueRate);

    /// <summary>
    /// For subclasses whose drawing depends on more than the value, such as the size of a frame.
    /// </summary>
    protected void Redraw()
    {
        if (IsInitialized) OnChangeValue(Value);
    }

    void OnChangeValue(float value)
    {
        var span = _maxValue - _minValue;
        // In a range of 20 to 70, 45 gives 25 / 50 = 0.5. An empty or reversed range gives 0
        // instead of dividing.
        var rate = span > 0 ? Math.Clamp((value - _minValue) / span, 0, 1) : 0;
        UpdateGauge(rate);
        foreach (var view in _gaugeMaxViews ?? []) view.IsOn = rate == 1;
        _rangedValueObjectController.OrNull()?.OnUpdateValue(rate);
    }
}
