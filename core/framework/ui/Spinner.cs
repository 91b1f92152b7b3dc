/*
 * Keeps a number between two bounds, lets buttons move it and shows it in a label. A click assigns
 * Value, whose setter rounds and clamps before it stores the result in _value. OnCreated
 * subscribes Redraw to _value, so a stored change reaches the label and the buttons by that path,
 * while new bounds or a new format may call Redraw directly.
 */
using System.Globalization;
using Vintrel.Extensions;

namespace Vintrel.UI;

/// <summary>A number between two bounds that buttons change step by step.</summary>
public sealed class Spinner : Component
{
    readonly ReactiveValue<float> _value = new();
    float _min, _max;
    ClickButton? _minButton, _maxButton;
    ClickButton[]? _addButtons, _subButtons;
    float[] _steps = [];
    string _format = "{0}";
    bool _addSign;
    RichLabel _valueText = null!;
    bool _isRoundedValue;
    int _roundDigits;

    public Observable<float> OnValueChanged => _value;

    public float Value
    {
        get => _value.Value;
        // Rounding comes before clamping, so a bound wins over the digits: with no decimals and a
        // maximum of 2.5, 2.6 becomes 3 and then 2.5.
        set => _value.Set(Inside(_isRoundedValue ? MathF.Round(value, _roundDigits) : value));
    }

    /// <summary>The nearest whole number. What is set here may lie beyond the bounds.</summary>
    public int IntValue { get => (int)MathF.Round(Value); set => _value.Set(value); }

    /// <summary>New steps count for a spinner that has not been seen yet.</summary>
    public float[] Steps { get => _steps; set => _steps = value; }

    public float Min { set => SetBound(ref _min, value); }
    public float Max { set => SetBound(ref _max, value); }

    public string Format
    {
        set
        {
            if (_format == value) return;
            _format = value;
            Redraw();
        }
    }

    protected override void OnCreated()
    {
        _minButton?.Clicked.Subscribe(_ => Value = _min);
        _maxButton?.Clicked.Subscribe(_ => Value = _max);
        _value.Subscribe(_ => Redraw());
        _addButtons?.ZipExecute(_steps, (button, step) => button.Clicked.Subscribe(_ => Value += step));
        _subButtons?.ZipExecute(_steps, (button, step) => button.Clicked.Subscribe(_ => Value -= step));
    }

    void SetBound(ref float bound, float value)
    {
        if (bound == value) return;
        bound = value;
        // A value left outside the new bound is moved onto it; one still inside stays, but the
        // buttons may have to change.
        if (Inside(Value) != Value) _value.Set(Inside(Value));
        else Redraw();
    }

    /// <summary>
    /// The minimum wins while the bounds are crossed: with Min 5 set and Max still 0, the result is
    /// 5.
    /// </summary>
    float Inside(float value) => Math.Max(_min, Math.Min(_max, value));

    void Redraw()
    {
        var (canAdd, canSub) = (Value < _max, _min < Value);
        foreach (var button in _addButtons ?? []) button.IsInteractable = canAdd;
        foreach (var button in _subButtons ?? []) button.IsInteractable = canSub;
        if (_maxButton != null) _maxButton.IsInteractable = canAdd;
        if (_minButton != null) _minButton.IsInteractable = canSub;
        // Only the plus is added here, and zero gets none; a negative number brings its own sign.
        _valueText.Text = (Value > 0 && _addSign ? "+" : "") + string.Format(CultureInfo.InvariantCulture, _format, Value);
    }
}
