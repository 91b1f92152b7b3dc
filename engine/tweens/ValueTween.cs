namespace Engine;

/// <summary>Moves one value, which belongs to <paramref name="target"/> where that is known.</summary>
sealed class ValueTween<T>(Func<T> get, Action<T> set, T end, float seconds, Func<T, T, float, T> mix, EngineObject? target = null) : Tween where T : struct
{
    T? _start;
    bool _isDone;

    /// <summary>Unless it takes time.</summary>
    public void DoAtOnce()
    {
        if (seconds > 0 || HasLostTarget) return;
        _start = get();
        set(end);
        _isDone = true;
    }

    private protected override double Length => Math.Max(0, seconds);
    private protected override bool HasLostTarget => target is { IsGone: true };

    private protected override void TakeBack()
    {
        if (!_isDone) return;
        set(_start!.Value);
        _start = null;
        _isDone = false;
    }

    private protected override void PutBack()
    {
        if (_start is { } start && !HasLostTarget) set(start);
    }

    private protected override void Place(double share)
    {
        if (_isDone || HasLostTarget) return;
        var start = _start ??= get();
        set(share <= 0 ? start : share >= 1 ? end : mix(start, end, Ease.At((float)share)));
    }
}
