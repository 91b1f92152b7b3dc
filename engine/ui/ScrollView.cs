namespace Engine;

/// <summary>What happens at the ends of a list.</summary>
public enum ScrollMovement
{
    /// <summary>It can be pulled further and springs back.</summary>
    Elastic,
    /// <summary>It stops.</summary>
    Clamped,
    /// <summary>There are none.</summary>
    Free,
}

/// <summary>
/// Lets its content be dragged, flung and turned by the wheel. A press on a running list only stops it. Of lists in lists the
/// one that runs in the direction of the drag gets it. Its bar can be dragged too, as mice are used to.
/// </summary>
public sealed class ScrollView : Component, IBeginDrag, IDrag, IEndDrag, IScroll, IPressWatcher
{
    const float Notch = 100; // units of the canvas
    const float StillRuns = 100; // units a second
    const float LeftAfterSecond = 0.135f; // of the speed
    const float SpringRate = 14; // back in a third of a second
    const float Resistance = 0.55f;
    const float BesideBar = 8; // units within which the bar is still meant

    readonly Subject<Vector2> _moved = new();
    Vector2 _seen, _grip, _gripped, _wheel;
    bool _isDragged, _isBarDragged, _isHeld, _isFirstStep;

    /// <summary>The window onto the content. Without one it is the object's own rectangle.</summary>
    public UiRect? Viewport { get; set; }

    public UiRect? Content { get; set; }

    /// <summary>Optional: shows, along its parent, which part of the content is seen. The parent is hidden while all of it is.</summary>
    public UiRect? Thumb { get; set; }

    public bool IsHorizontal { get; set; }
    public bool IsVertical { get; set; } = true;
    public ScrollMovement Movement { get; set; }

    /// <summary>Off where the wheel does something else with the content.</summary>
    public bool FollowsWheel { get; set; } = true;

    /// <summary>Units a second. Setting it to zero stops the list.</summary>
    [Live] public Vector2 Velocity { get; set; }

    /// <summary>The content's anchored position after every move, whoever has moved it; once a frame, with the late updates.</summary>
    public Observable<Vector2> Moved => _moved;

    UiRect View => Viewport.OrNull() ?? Rect;

    public bool TakesDrag(PointerEvent e)
    {
        var way = Vector2.Abs(e.Position - e.Start);
        return CanMove(way.X > way.Y ? 0 : 1) || (IsHorizontal && IsVertical && (CanMove(0) || CanMove(1)));
    }

    public void OnBeginDrag(PointerEvent e)
    {
        if (Content == null) return;
        _isDragged = _isFirstStep = true;
        _isBarDragged = IsOnBar(e.Start);
        _grip = Canvas.ScreenToLocal(e.Position, View);
        _gripped = Content.AnchoredPosition;
        if (Movement != ScrollMovement.Elastic) return;
        for (var axis = 0; axis < 2; axis++)
        {
            var stretch = -Lacking(axis);
            _gripped[axis] += Unstretched(stretch, View.Size[axis]) - stretch;
        }
    }

    public void OnDrag(PointerEvent e)
    {
        if (Content == null) return;
        if (!_isDragged) OnBeginDrag(e); // it was switched off in between, as by a pinch
        var place = Content.AnchoredPosition;
        var way = Canvas.ScreenToLocal(e.Position, View) - _grip;
        if (_isBarDragged) way *= -Length(BarAxis) / ((UiRect)Thumb!.Parent!).Size[BarAxis];
        for (var axis = 0; axis < 2; axis++)
            if (Scrolls(axis)) place[axis] = _gripped[axis] + way[axis];
        Content.AnchoredPosition = place;
        if (Movement == ScrollMovement.Free) return;
        for (var axis = 0; axis < 2; axis++)
        {
            if (!Scrolls(axis)) continue;
            var lacking = Lacking(axis);
            place[axis] += lacking;
            if (Movement == ScrollMovement.Elastic && !_isBarDragged) place[axis] += Stretched(-lacking, View.Size[axis]);
        }
        Content.AnchoredPosition = place;
    }

    public void OnEndDrag(PointerEvent e)
    {
        _isDragged = false;
        if (_isBarDragged) Velocity = Vector2.Zero; // it stays where the bar was left
    }

    public bool TakesScroll(PointerEvent e)
    {
        if (Content == null || !FollowsWheel) return false;
        var way = ToWay(e.Wheel);
        for (var axis = 0; axis < 2; axis++)
        {
            var (back, forth) = Room(axis);
            if (Scrolls(axis) && (way[axis] < 0 ? back < -0.5f : way[axis] > 0 && forth > 0.5f))
                return e.Wheel[axis] != 0 || !IsInColumn(this); // the usual wheel also turns a row, unless a page around it wants to move
        }
        return false;
    }

    public void OnScroll(PointerEvent e)
    {
        if (!FollowsWheel) return; // it is for somebody else on this object
        Velocity = Vector2.Zero;
        _wheel += ToWay(e.Wheel) * Notch;
    }

    /// <summary>Brings the content at once to where it may rest.</summary>
    public void Settle()
    {
        if (Content == null || Movement == ScrollMovement.Free) return;
        Content.AnchoredPosition += new Vector2(Scrolls(0) ? Lacking(0) : 0, Scrolls(1) ? Lacking(1) : 0);
    }

    /// <summary>Brings this part of the content into view, no further than it must. Of what is larger than the view its beginning is seen.</summary>
    public void Reveal(UiRect part)
    {
        var (seen, area) = (View.Area, part.Area);
        var from = View.PointToLocal(part.PointToWorld(new(area.Min, 0)));
        var to = View.PointToLocal(part.PointToWorld(new(area.Max, 0)));
        var way = new Vector2(Math.Max(Math.Min(0, seen.Max.X - to.X), seen.Min.X - from.X), Math.Min(Math.Max(0, seen.Min.Y - from.Y), seen.Max.Y - to.Y));
        Velocity = Vector2.Zero;
        _wheel = new(IsHorizontal ? way.X : 0, IsVertical ? way.Y : 0);
    }

    bool IPressWatcher.OnPressed()
    {
        var runs = Velocity.Length() > StillRuns || _wheel.Length() > Notch / 4;
        Velocity = _wheel = Vector2.Zero;
        _isHeld = true;
        return runs;
    }

    void IPressWatcher.OnReleased() => _isHeld = false;

    protected override void OnEnabled() => _seen = Content?.AnchoredPosition ?? default;

    protected override void OnDisabled()
    {
        _isDragged = _isHeld = false;
        Velocity = _wheel = Vector2.Zero;
    }

    protected override void OnLateUpdate()
    {
        if (Content == null) return;
        var seconds = Time.UnscaledDelta;
        if (_isDragged) Measure(seconds);
        else if (!_isHeld)
            for (var axis = 0; axis < 2; axis++)
                if (Scrolls(axis)) Run(axis, seconds);
        if (Thumb != null) PlaceThumb();
        var place = Content.AnchoredPosition;
        if (place == _seen) return;
        _seen = place;
        _moved.OnNext(place);
    }

    protected override void OnDestroyed() => _moved.Dispose();

    /// <summary>The speed of the hand; forgotten quickly, so that a list that was held still at the end stays.</summary>
    void Measure(float seconds)
    {
        if (!(seconds > 0)) return;
        var speed = (Content!.AnchoredPosition - _seen) / seconds;
        Velocity = _isFirstStep ? speed : Vector2.Lerp(Velocity, speed, 1 - MathF.Exp(-30 * seconds));
        _isFirstStep = false;
    }

    void Run(int axis, float seconds)
    {
        var (velocity, way) = (Velocity, 0f);
        var lacking = Movement == ScrollMovement.Free ? 0 : Lacking(axis);
        if (_wheel[axis] != 0)
        {
            way = _wheel[axis] * (1 - MathF.Exp(-20 * seconds));
            _wheel[axis] = MathF.Abs(_wheel[axis]) < 0.5f ? 0 : _wheel[axis] - way;
            way = Clamp(way);
        }
        else if (lacking != 0 && Movement == ScrollMovement.Elastic)
        {
            // A spring that comes to rest without swinging.
            var (stretch, pull) = (-lacking, (velocity[axis] - SpringRate * lacking) * seconds);
            var left = MathF.Exp(-SpringRate * seconds);
            way = (stretch + pull) * left - stretch;
            velocity[axis] = (velocity[axis] - SpringRate * pull) * left;
            if (MathF.Abs(stretch + way) < 0.1f && MathF.Abs(velocity[axis]) < 10) (way, velocity[axis]) = (lacking, 0);
        }
        else
        {
            way = velocity[axis] * seconds;
            velocity[axis] *= MathF.Pow(LeftAfterSecond, seconds);
            if (MathF.Abs(velocity[axis]) < 5) velocity[axis] = 0;
            if (Movement == ScrollMovement.Clamped && Clamp(way) != way) (way, velocity[axis]) = (Clamp(way), 0);
        }
        Velocity = velocity;
        if (velocity[axis] == 0 && MathF.Abs(way) < 0.01f) return; // rounding never lets it get closer, and each move is painted
        var place = Content!.AnchoredPosition;
        place[axis] += way;
        Content.AnchoredPosition = place;

        float Clamp(float wanted)
        {
            if (Movement == ScrollMovement.Free) return wanted;
            var (back, forth) = Room(axis);
            return Math.Clamp(wanted, back, forth);
        }
    }

    bool Scrolls(int axis) => axis == 0 ? IsHorizontal : IsVertical;

    bool CanMove(int axis)
    {
        if (!Scrolls(axis) || Content == null) return false;
        var (back, forth) = Room(axis);
        return Movement == ScrollMovement.Free || forth - back > 0.5f;
    }

    /// <summary>Whether a page around it could move up or down.</summary>
    internal static bool IsInColumn(Component component)
    {
        for (var t = component.Transform.Parent; t is not null; t = t.Parent)
            if (t.Object.GetComponent<ScrollView>() is { IsActive: true } outer && outer.CanMove(1)) return true;
        return false;
    }

    /// <summary>Which way the content goes: against the wheel, so that the view goes with it.</summary>
    Vector2 ToWay(Vector2 wheel) => IsVertical ? -wheel : new(wheel.Y - wheel.X, 0);

    /// <summary>How far the content would have to move to lie as it should.</summary>
    float Lacking(int axis)
    {
        var (back, forth) = Room(axis);
        return Math.Clamp(0, back, forth);
    }

    /// <summary>
    /// The ways that the content may go to the left or down, and to the right or up. What is smaller than the view rests where its pivot says.
    /// </summary>
    (float Back, float Forth) Room(int axis)
    {
        var (view, content) = (View, Content!);
        var (seen, area) = (view.Area, content.Area);
        var from = view.PointToLocal(content.PointToWorld(new(area.Min, 0)));
        var to = view.PointToLocal(content.PointToWorld(new(area.Max, 0)));
        var (back, forth) = (seen.Max[axis] - to[axis], seen.Min[axis] - from[axis]);
        if (back <= forth) return (back, forth);
        var rest = forth + (back - forth) * content.Pivot[axis];
        return (rest, rest);
    }

    int BarAxis => IsVertical ? 1 : 0;

    bool IsOnBar(Vector2 screen)
    {
        if (Thumb?.Parent is not UiRect { Object.IsOn: true } bar) return false;
        var (area, place) = (bar.Area, Canvas.ScreenToLocal(screen, bar));
        return new Area(area.Min - new Vector2(BesideBar), area.Size + new Vector2(2 * BesideBar)).Contains(place);
    }

    /// <summary>Of all that can be seen here.</summary>
    float Length(int axis)
    {
        var (back, forth) = Room(axis);
        return forth - back + View.Size[axis];
    }

    void PlaceThumb()
    {
        var axis = BarAxis;
        var (back, forth) = Room(axis);
        var length = Length(axis);
        var isNeeded = forth - back > 0.5f;
        Thumb!.Parent!.Object.IsOn = isNeeded;
        if (!isNeeded) return;
        var (min, max) = (Thumb.AnchorMin, Thumb.AnchorMax);
        min[axis] = Math.Clamp(forth / length, 0, 0.95f);
        max[axis] = Math.Clamp((forth + View.Size[axis]) / length, 0.05f, 1);
        (Thumb.AnchorMin, Thumb.AnchorMax) = (min, max);
    }

    /// <summary>The further the content is pulled over the end, the less it follows; never further than the view is long.</summary>
    static float Stretched(float pull, float view) => pull == 0 ? 0 : MathF.CopySign((1 - 1 / (MathF.Abs(pull) * Resistance / view + 1)) * view, pull);

    static float Unstretched(float stretch, float view) =>
        stretch == 0 ? 0 : MathF.CopySign((1 / MathF.Max(0.01f, 1 - MathF.Abs(stretch) / view) - 1) * view / Resistance, stretch);
}
