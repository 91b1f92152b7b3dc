/*
 * Offers an event's status as a value that keeps itself up to date. The constructor starts a clock
 * that works out the status each second, and when the app returns from a pause, and writes it to
 * _entity, from which Value, Changes and the subscribers are served. The clock stops at Ended, or
 * sooner by Dispose.
 */
using Kelm.Core.Utils;

namespace Kelm.Scene.Event;

public enum EventOpenStatusType
{
    PreOpen = 0,
    Playable = 1,

    /// <summary>The play is over, but rewards still wait.</summary>
    Receivable = 2,
    Ended = 3,
}

public static class EventOpenStatusTypeExtensions
{
    /// <summary>
    /// PreOpen and Ended keep the page shut.
    /// </summary>
    public static bool CanAccessEventPage(this EventOpenStatusType status) => status is EventOpenStatusType.Playable or EventOpenStatusType.Receivable;
}

/// <summary>How far an event has come, from now until it has ended.</summary>
public sealed class ObservableEventOpenStatus : ReadOnlyReactiveValue<EventOpenStatusType>, IDisposable
{
    readonly EventMaster _eventMaster;
    /// <summary>
    /// PreOpen is only a start value; the constructor replaces it at once.
    /// </summary>
    readonly ReactiveValue<EventOpenStatusType> _entity = new(EventOpenStatusType.PreOpen);
    readonly IDisposable _disposable;

    public ObservableEventOpenStatus(EventMaster eventMaster)
    {
        // Must be set before the subscription, whose first check already reads it.
        _eventMaster = eventMaster;
        // No second passes while the app is away, so its return counts as one.
        var returns = GameLoop.Paused.Where(static paused => !paused).AsUnitObservable();
        // Prepend runs a first check during the subscription, so Value is right when the
        // constructor returns.
        _disposable = Observable.Interval(TimeSpan.FromSeconds(1)).Merge(returns).Prepend(Unit.Default)
            .TakeUntil(_entity.Where(static status => status == EventOpenStatusType.Ended))
            .Subscribe(_ => _entity.Set(GetStatusType(TimeUtility.Now)));
    }

    public override EventOpenStatusType Value => _entity.Value;
    public override Observable<EventOpenStatusType> Changes => _entity.Changes;
    public bool HasValue => true;

    /// <summary>
    /// Both ends are inclusive: at PlayEndAt itself the event is still Playable, and just after it
    /// Receivable. The tests rely on the three times being in ascending order.
    /// </summary>
    public EventOpenStatusType GetStatusType(DateTime targetTime) =>
        targetTime < _eventMaster.PlayStartAt ? EventOpenStatusType.PreOpen
        : targetTime <= _eventMaster.PlayEndAt ? EventOpenStatusType.Playable
        : targetTime <= _eventMaster.ReceiveEndAt ? EventOpenStatusType.Receivable
        : EventOpenStatusType.Ended;

    public void Dispose()
    {
        _entity.Dispose();
        _disposable.Dispose();
    }

    protected override IDisposable SubscribeCore(Observer<EventOpenStatusType> observer) => _entity.Subscribe(observer.Wrap());
}
