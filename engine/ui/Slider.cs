/*
 * Turns a click or a mostly sideways drag into a number between two ends, and mirrors it in the
 * anchors of a fill and a knob. Pointer events go through Follow to the Value setter, which
 * stores, redraws and then tells listeners. Moving an end only redraws.
 */
namespace Engine;

/// <summary>A number that is chosen along a line, from left to right.</summary>
public sealed class Slider : Component, IPointerClick, IDrag
{
    readonly Subject<float> _changed = new();
    /// <summary>
    /// _value is kept unclamped and fitted into the range at each read: with ends 0 and 1, a stored
    /// 5 reads as 1, and as 5 once MaxValue is 10.
    /// </summary>
    float _value, _minValue, _maxValue = 1;

    /// <summary>Optional: reaches from the left end to the value.</summary>
    public UiRect? Fill { get; set; }

    /// <summary>Optional: stands at the value.</summary>
    public UiRect? Knob { get; set; }

    public bool IsInteractable { get; set; } = true;
    public bool IsWhole { get; set; }
    public float MinValue { get => _minValue; set { _minValue = value; Show(); } }
    public float MaxValue { get => _maxValue; set { _maxValue = value; Show(); } }

    public float Value
    {
        // Math.Clamp throws when its bounds are crossed, so a maximum below the minimum counts as
        // equal to it.
        get => Math.Clamp(_value, _minValue, Math.Max(_minValue, _maxValue));
        set
        {
            // Compared after clamping, so dragging on beyond an end tells nobody again.
            var before = Value;
            SetSilently(value);
            if (Value != before) _changed.OnNext(Value);
        }
    }

    public Observable<float> Changed => _changed;

    /// <summary>Nobody is told.</summary>
    public void SetSilently(float value)
    {
        // Halves go to the even number: 12.5 becomes 12.
        _value = IsWhole ? MathF.Round(value) : value;
        Show();
    }

    public void OnPointerClick(PointerEvent e) => Follow(e);

    public void OnDrag(PointerEvent e) => Follow(e);

    /// <summary>Up and down belongs to the page around it.</summary>
    public bool TakesDrag(PointerEvent e) => MathF.Abs(e.Position.X - e.Start.X) >= MathF.Abs(e.Position.Y - e.Start.Y);

    protected override void OnCreated() => Show();

    protected override void OnDestroyed() => _changed.Dispose();

    void Follow(PointerEvent e)
    {
        if (!IsInteractable || !Hits.IsInteractable(this)) return;
        var area = Rect.Area;
        if (area.IsVisible) Value = _minValue + (_maxValue - _minValue) * Math.Clamp((Canvas.ScreenToLocal(e.Position, Rect).X - area.X) / area.Width, 0, 1);
    }

    void Show()
    {
        // An empty range would divide by zero; it shows as the left end.
        var share = _maxValue > _minValue ? (Value - _minValue) / (_maxValue - _minValue) : 0;
        if (Fill != null) Fill.AnchorMax = Fill.AnchorMax with { X = share };
        if (Knob != null) (Knob.AnchorMin, Knob.AnchorMax) = (Knob.AnchorMin with { X = share }, Knob.AnchorMax with { X = share });
    }
}
