/*
 * Lowers the remaining seconds by one per interval tick and fires OnComplete at zero. Stop only
 * clears IsRunning, so Start goes on from the seconds left, while Restart first resets them to the
 * initial count.
 */
namespace Kelm.Core.Utils;

/// <summary>Counts a number of seconds down, with pauses.</summary>
public sealed class CountdownTimer : IDisposable
{
    readonly long _initialSeconds;
    readonly ReactiveValue<long> _remainSeconds;
    readonly Subject<Unit> _onComplete = new();
    IDisposable? _timerDisposable;

    /// <summary>
    /// Rounds to whole seconds, halves to the even one: 2.5 gives 2.
    /// </summary>
    public CountdownTimer(TimeSpan timeSpan, bool autoStart) : this((long)Math.Round(timeSpan.TotalSeconds), autoStart) { }

    public CountdownTimer(long seconds, bool autoStart)
    {
        _initialSeconds = seconds;
        _remainSeconds = new(seconds);
        if (autoStart)
            Start();
    }

    public bool IsRunning { get; private set; }
    public ReadOnlyReactiveValue<long> RemainSeconds => _remainSeconds;
    public Observable<Unit> OnComplete => _onComplete;

    public void Start()
    {
        if (IsRunning)
            return;

        // The interval outlives Stop; left alive, it would tick beside the new one and count
        // double.
        _timerDisposable?.Dispose();
        if (_remainSeconds.Value <= 0)
        {
            // With nothing left, Start completes at once and creates no interval.
            _onComplete.OnNext(Unit.Default);
            return;
        }
        IsRunning = true;
        _timerDisposable = Observable.Interval(TimeSpan.FromSeconds(1)).Where(_ => IsRunning).Subscribe(_ => Tick());
    }

    public void Stop() => IsRunning = false;

    public void Restart()
    {
        IsRunning = false;
        _remainSeconds.Set(_initialSeconds);
        Start();
    }

    public void Dispose()
    {
        _timerDisposable?.Dispose();
        _onComplete.Dispose();
        _remainSeconds.Dispose();
    }

    void Tick()
    {
        _remainSeconds.Set(Math.Max(_remainSeconds.Value - 1, 0));
        if (_remainSeconds.Value > 0)
            return;
        // Cleared before the event, so observers already find the timer stopped.
        IsRunning = false;
        _onComplete.OnNext(Unit.Default);
    }
}
