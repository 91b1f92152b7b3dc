/*
 * Times a press from pointer down and checks it on each update. Once the threshold is reached it
 * reports the start, then repeats until the pointer goes up or the component is disabled, when End
 * reports completion. _startPointer is non-null only during a press, and _count holds the repeats
 * sent in it.
 */
namespace Kelm.UIParts.Button;

/// <summary>Tells a long hold from a tap. While it lasts it repeats, without getting faster.</summary>
public sealed class ButtonLongHoldStateHandler : Component, IPointerDown, IPointerUp
{
    const long LongHoldStartMs = 500;
    const long LongHoldRepeatMs = 200;

    readonly Subject<PointerEvent> _onLongHoldStart = new();
    readonly Subject<Unit> _onLongHoldRepeat = new();
    readonly Subject<Unit> _onLongHoldCompleted = new();
    PointerEvent? _startPointer;
    double _startedAt;
    int _count;

    public Observable<PointerEvent> OnLongHoldStart => _onLongHoldStart;
    public Observable<Unit> OnLongHoldRepeat => _onLongHoldRepeat;
    public Observable<Unit> OnLongHoldCompleted => _onLongHoldCompleted;

    /// <summary>Whether the last press that ended was a long hold.</summary>
    public bool LastDownIsLongHold { get; private set; }

    public void OnPointerDown(PointerEvent e)
    {
        if (_startPointer != null) return; // a second finger
        (_startPointer, _startedAt, _count) = (e, Time.UnscaledNow, 0);
    }

    public void OnPointerUp(PointerEvent e) => End();

    protected override void OnUpdate()
    {
        if (_startPointer == null) return;
        var held = (long)Math.Round((Time.UnscaledNow - _startedAt) * 1000);
        // The next repeat is due at 500 ms, then 700, 900 and so on, counted from the press, so
        // late frames don't shift the schedule.
        if (held < LongHoldStartMs + LongHoldRepeatMs * _count) return;
        // The first time sends both the start and a repeat; later times send only the repeat.
        if (_count++ == 0) _onLongHoldStart.OnNext(_startPointer);
        _onLongHoldRepeat.OnNext(Unit.Default);
    }

    protected override void OnDisabled() => End();

    /// <summary>
    /// Does nothing without a press, so a pointer up followed by a disable completes a hold once.
    /// LastDownIsLongHold keeps its value until the next press ends, so a click arriving afterwards
    /// can still read it.
    /// </summary>
    void End()
    {
        if (_startPointer == null) return;
        _startPointer = null;
        if (_count > 0) _onLongHoldCompleted.OnNext(Unit.Default);
        LastDownIsLongHold = _count > 0;
    }
}
