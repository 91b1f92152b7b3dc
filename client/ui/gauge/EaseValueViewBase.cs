namespace Kelm.UIParts.Gauge;

/// <summary>A shown number that glides to each new one.</summary>
public abstract class EaseValueViewBase : Component
{
    Ease _ease;
    float _easeDuration;
    readonly Subject<Unit> _subjectComplete = new();
    readonly ReactiveValue<float> _currentValue = new();
    Tween? _tween;

    public float Value
    {
        get => _currentValue.Value;
        set => SetValue(value, 0);
    }

    public Observable<float> ObservableValue => _currentValue;

    /// <summary>Whenever a value was reached; one that was overtaken by the next never is.</summary>
    public Observable<Unit> OnComplete => _subjectComplete;

    /// <summary>0 seconds: as long as it usually takes here.</summary>
    public void SetValue(float value, float duration)
    {
        _tween?.Kill();
        if (duration == 0) duration = _easeDuration;
        if (duration == 0)
        {
            _currentValue.Set(value);
            Finish();
        }
        else _tween = Tween.Between(Value, value, duration, _currentValue.Set).With(_ease).LinkTo(this).OnComplete(Finish);
    }

    /// <summary>At once, and without telling that it was reached.</summary>
    public void SetImmediateValue(float value)
    {
        _tween?.Kill();
        _currentValue.Set(value);
    }

    void Finish() => _subjectComplete.OnNext(Unit.Default);
}
