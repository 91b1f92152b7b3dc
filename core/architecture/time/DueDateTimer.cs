namespace Kelm.Core.Utils;

/// <summary>Counts down to a moment of the server's clock, in Unix seconds.</summary>
public sealed class DueDateTimer : IDisposable
{
    public readonly long DueDateUnixTime;

    readonly ReactiveValue<long> _remainSeconds = new(0);
    readonly Subject<Unit> _onComplete = new();
    readonly IDisposable _disposable;

    public DueDateTimer(DateTime dueDate) : this(TimeUtility.ToUnixTime(dueDate)) { }

    public DueDateTimer(long dueDateUnixTime)
    {
        DueDateUnixTime = dueDateUnixTime;
        // No second passes while the app is away, so its return counts as one.
        var returns = GameLoop.Paused.Where(paused => !paused).AsUnitObservable();
        _disposable = Observable.Interval(TimeSpan.FromSeconds(1)).Merge(returns).Prepend(Unit.Default).TakeUntil(_onComplete).Subscribe(_ => Tick());
    }

    public ReadOnlyReactiveValue<long> RemainSeconds => _remainSeconds;
    public Observable<Unit> OnComplete => _onComplete;

    public void Dispose()
    {
        _disposable.Dispose();
        _onComplete.Dispose();
        _remainSeconds.Dispose();
    }

    void Tick()
    {
        var remain = DueDateUnixTime - TimeUtility.UnixTimeNow;
        _remainSeconds.Set(Math.Max(remain, 0));
        if (remain <= 0)
            _onComplete.OnNext(Unit.Default);
    }
}
