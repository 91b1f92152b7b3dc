/*
 * Follows each finger or the mouse by its id and sends pointer events to the components under it.
 * Press, Move and Release each call Look first, which finds the target and brings enter and exit
 * up to date through Hover. Press remembers who is to hear of the release, the click and a
 * possible drag; BeginDrag can take the first two away again, and End settles whatever is left.
 * Receivers are found by climbing from the hit object through its parents, so a child without a
 * handler passes the event up.
 */
namespace Engine;

/// <summary>
/// Turns what one finger does into events for what lies under it. A press is a tap until the finger has moved a little way;
/// then it becomes a drag, if anything there can be dragged that way.
/// </summary>
sealed class Pointer(long id)
{
    static readonly List<Pointer> s_all = [];

    /// <summary>
    /// The objects that were told of an enter and not yet of an exit, outermost first.
    /// </summary>
    readonly List<SceneObject> _around = [];
    SceneObject? _over, _under, _pressed, _clicked, _dragged;
    Vector2 _position, _start;
    bool _isDown;

    /// <summary>A finger is never quite still: 10 units of a design that is 750 high.</summary>
    static float DragThreshold => Screen.Height / 75f;

    public static Pointer Of(long id)
    {
        foreach (var pointer in s_all)
            if (pointer.Id == id) return pointer;
        var made = new Pointer(id);
        s_all.Add(made);
        return made;
    }

    public static void Reset() => s_all.Clear();

    public static void CancelAll()
    {
        // Goes over a copy, because End can take the pointer out of the list.
        foreach (var pointer in s_all.ToArray()) pointer.End(pointer._position, isCancelled: true);
    }

    public static void Turn(Vector2 position, Vector2 notches)
    {
        var e = new PointerEvent(Touches.Mouse, position) { Start = position, Wheel = notches, Target = Hits.At(position) };
        Send<IScroll>(FindHandler<IScroll>(e.Target, c => c.TakesScroll(e)), e, static (c, e) => c.OnScroll(e));
    }

    long Id => id;

    public void Press(Vector2 position)
    {
        (_start, _position, _isDown) = (position, position, true);
        // The fields are set before this, so the event of a press has its own place as Start and a
        // Delta of zero.
        var e = Look(position);
        _under = e.Target;
        Keys.Target?.OnPressed(_under);
        // A press on a list that still runs only stops it.
        var isStop = false;
        // Asks every active watcher up to the root, even after one has said yes. A stopping press
        // gets no down or click, but _under stays set, so it can still turn into a drag.
        for (var t = _under?.Transform; t is not null; t = t.Parent)
            foreach (var component in t.Object.Components)
                if (component is IPressWatcher watcher && component.IsActive) isStop |= watcher.OnPressed();
        if (isStop) return;
        _clicked = FindHandler<IPointerClick>(_under);
        _pressed = FindHandler<IPointerDown>(_under);
        Send<IPointerDown>(_pressed, e, static (c, e) => c.OnPointerDown(e));
        // Chosen only after the down event is sent: an object that merely takes clicks or releases
        // still gets its OnPointerUp.
        _pressed ??= _clicked ?? FindHandler<IPointerUp>(_under);
    }

    public void Move(Vector2 position)
    {
        // Must come before _position changes, because Delta is measured from the old place.
        var e = Look(position);
        _position = position;
        if (!_isDown) return;
        // On a screen 750 high the drag begins 10 pixels from the start. While nobody takes it,
        // each further move beyond that asks again.
        if (_dragged is null && Vector2.Distance(_start, position) >= DragThreshold) BeginDrag(e);
        else Send<IDrag>(_dragged, e, static (c, e) => c.OnDrag(e));
    }

    public void Release(Vector2 position) => End(position, isCancelled: false);

    void BeginDrag(PointerEvent e)
    {
        // Searched from where the press began, not from what lies under the finger now.
        _dragged = FindHandler<IDrag>(_under, c => c.TakesDrag(e));
        if (_dragged is null) return;
        // When another object takes the drag, the pressed one gets its up event early and loses
        // the click. When it is the same object, both stay, and a release over it still clicks.
        if (!ReferenceEquals(_dragged, _pressed))
        {
            var pressed = _pressed;
            _pressed = _clicked = null;
            Send<IPointerUp>(pressed, e, static (c, e) => c.OnPointerUp(e));
        }
        Send<IBeginDrag>(_dragged, e, static (c, e) => c.OnBeginDrag(e));
        Send<IDrag>(_dragged, e, static (c, e) => c.OnDrag(e));
    }

    void End(Vector2 position, bool isCancelled)
    {
        var e = Look(position);
        _position = position;
        if (!_isDown) return;
        // The state is cleared before anything is sent, so a handler that calls back into this
        // pointer finds no press to end twice.
        var (pressed, clicked, dragged, under) = (_pressed, _clicked, _dragged, _under);
        (_isDown, _pressed, _clicked, _dragged, _under) = (false, null, null, null, null);
        Send<IPointerUp>(pressed, e, static (c, e) => c.OnPointerUp(e));
        // A click needs the release to lead to the same click handler as the press; sliding off it
        // before letting go gives none.
        if (!isCancelled && clicked is not null && ReferenceEquals(clicked, FindHandler<IPointerClick>(e.Target)))
            Send<IPointerClick>(clicked, e, static (c, e) => c.OnPointerClick(e));
        Send<IEndDrag>(dragged, e, static (c, e) => c.OnEndDrag(e));
        for (var t = under?.Transform; t is not null; t = t.Parent)
            foreach (var component in t.Object.Components)
                if (component is IPressWatcher watcher && component.IsActive) watcher.OnReleased();
        if (id == Touches.Mouse && !isCancelled) return; // it still lies there
        Hover(null, e);
        s_all.Remove(this);
    }

    /// <summary>What the pointer has come to.</summary>
    PointerEvent Look(Vector2 position)
    {
        var target = Hits.At(position);
        var root = target?.GetComponentInParents<Canvas>()?.Root;
        var e = new PointerEvent(id, position)
        {
            Start = _isDown ? _start : position,
            Delta = position - _position,
            Target = target,
            Camera = root is { IsOverlay: false } ? root.Camera : null,
        };
        Hover(target, e);
        return e;
    }

    void Hover(SceneObject? over, PointerEvent e)
    {
        if (ReferenceEquals(over, _over)) return;
        _over = over;
        // Backwards, so that inner objects hear of the exit before outer ones, and removing
        // doesn't shift those still to be visited.
        for (var i = _around.Count - 1; i >= 0; i--)
            if (over?.IsInside(_around[i]) != true)
            {
                var left = _around[i];
                _around.RemoveAt(i);
                Send<IPointerExit>(left, e, static (c, e) => c.OnPointerExit(e));
            }
        var known = _around.Count;
        // The climb goes from inner to outer, and inserting each at the same index turns that
        // round. With a panel already known, a row and a button in it end as panel, row, button.
        for (var t = over?.Transform; t is not null; t = t.Parent)
            if (!_around.Contains(t.Object)) _around.Insert(known, t.Object); // outermost first
        for (var i = known; i < _around.Count; i++) Send<IPointerEnter>(_around[i], e, static (c, e) => c.OnPointerEnter(e));
    }

    static SceneObject? FindHandler<T>(SceneObject? from, Func<T, bool>? takes = null) where T : class
    {
        // Gives the nearest object, not the component: Send then calls every active T on it,
        // including ones that takes did not accept.
        for (var t = from?.Transform; t is not null; t = t.Parent)
            foreach (var component in t.Object.Components)
                if (component is T handler && component.IsActive && (takes == null || takes(handler))) return t.Object;
        return null;
    }

    static void Send<T>(SceneObject? to, PointerEvent e, Action<T, PointerEvent> call) where T : class
    {
        if (to is null) return;
        // Works on a copy, so a handler may change the components meanwhile. A failure is logged
        // and the remaining handlers still get the event.
        foreach (var component in to.Components.ToArray())
            if (component is T handler && component.IsActive)
                try { call(handler, e); }
                catch (Exception failure) { Log.Exception(failure, component); }
    }
}

/// <summary>A list that hears of every press inside it, whoever is meant by it.</summary>
interface IPressWatcher
{
    /// <summary>True when the press has stopped it and means nothing else.</summary>
    bool OnPressed();

    void OnReleased();
}
