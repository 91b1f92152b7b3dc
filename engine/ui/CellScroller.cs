namespace Engine;

/// <summary>
/// Moves a row of items, one of which is in the middle: position 0 is the first one, 1 the second. It follows the finger and
/// comes to rest on an item. While the player moves it, wishes to scroll that are only echoes of its own moves wait until it
/// rests.
/// </summary>
public sealed class CellScroller : Component, IBeginDrag, IDrag, IEndDrag, IScroll, IPressWatcher
{
    const float RestSeconds = 0.35f;
    const float Flick = 0.4f; // items a second
    const float Reach = 0.5f; // seconds: how far a flick carries
    const float Give = 0.5f; // items that the ends can be pulled away

    readonly Subject<float> _moved = new();
    readonly Subject<int> _selected = new();
    Tween? _glide;
    Vector2 _grip;
    float _gripped, _seen, _speed, _target;
    float? _wish;
    bool _isDragged, _isFlung, _isTelling, _isFirstStep;

    public ScrollMovement Movement { get; set; }
    public bool IsVertical { get; set; }

    /// <summary>How far the finger goes for one item. 0: the length of the scroller.</summary>
    public float ItemLength { get; set; }

    [Live] public int TotalCount { get; set; }

    public float Position { get; private set; }

    /// <summary>The player drags it, or it still runs from that. Otherwise it goes where it was told to.</summary>
    public bool FollowsPlayer => _isDragged || _isFlung;

    /// <summary>The position at every move.</summary>
    public Observable<float> Moved => _moved;

    /// <summary>The item on which it is going to rest.</summary>
    public Observable<int> Selected => _selected;

    /// <summary>Without ends it goes the short way round. 0 seconds: at once.</summary>
    public void ScrollTo(float position, float seconds)
    {
        if (_isDragged || (_isTelling && _glide is { IsRunning: true })) _wish = position;
        else
        {
            _isFlung = false;
            Glide(ShortWay(position), seconds);
        }
    }

    public bool TakesDrag(PointerEvent e)
    {
        var way = Vector2.Abs(e.Position - e.Start);
        return TotalCount > 1 && way[Axis] >= way[1 - Axis];
    }

    public void OnBeginDrag(PointerEvent e)
    {
        _glide?.Kill();
        (_isDragged, _isFirstStep, _isFlung, _wish) = (true, true, false, null);
        _grip = Canvas.ScreenToLocal(e.Position, Rect);
        _gripped = _seen = Position;
    }

    public void OnDrag(PointerEvent e)
    {
        if (!_isDragged) OnBeginDrag(e);
        var way = (Canvas.ScreenToLocal(e.Position, Rect) - _grip)[Axis] / Math.Max(1, ItemLength > 0 ? ItemLength : Rect.Size[Axis]);
        var wanted = _gripped + (IsVertical ? way : -way);
        var inside = Inside(wanted);
        var over = Movement == ScrollMovement.Elastic ? wanted - inside : 0;
        Place(inside + over * Give / (MathF.Abs(over) + Give));
    }

    public void OnEndDrag(PointerEvent e)
    {
        _isDragged = false;
        // Of items that fill the view, a flick turns one, however hard it was.
        var reach = ItemLength > 0 && ItemLength < Rect.Size[Axis] ? Reach : 0;
        var target = MathF.Round(Position + _speed * reach);
        if (MathF.Abs(_speed) < Flick) target = _wish is { } wish ? ShortWay(wish) : MathF.Round(Position);
        else target = _speed > 0 ? Math.Max(target, MathF.Ceiling(Position)) : Math.Min(target, MathF.Floor(Position));
        _speed = 0;
        _isFlung = true;
        Glide(target, RestSeconds);
    }

    public bool TakesScroll(PointerEvent e)
    {
        var next = Inside(Next(e.Wheel));
        return next != MathF.Round(Position) && (IsVertical || e.Wheel.X != 0 || !ScrollView.IsInColumn(this));
    }

    public void OnScroll(PointerEvent e)
    {
        _isFlung = true;
        Glide(Next(e.Wheel), RestSeconds);
    }

    bool IPressWatcher.OnPressed()
    {
        if (!_isFlung || _glide is not { IsRunning: true } || MathF.Abs(_target - Position) < 0.5f) return false;
        _glide.Kill();
        return true;
    }

    void IPressWatcher.OnReleased()
    {
        if (_isFlung && _glide is { IsRunning: false } && Position != _target) Glide(MathF.Round(Position), RestSeconds);
    }

    protected override void OnLateUpdate()
    {
        if (!_isDragged || !(Time.UnscaledDelta > 0)) return;
        var speed = (Position - _seen) / Time.UnscaledDelta;
        _speed = _isFirstStep ? speed : float.Lerp(_speed, speed, 1 - MathF.Exp(-30 * Time.UnscaledDelta));
        (_seen, _isFirstStep) = (Position, false);
    }

    protected override void OnDisabled()
    {
        _isDragged = _isFlung = false;
        if (_glide is not { IsRunning: true }) return;
        _glide.Kill();
        Place(_target);
    }

    protected override void OnDestroyed()
    {
        _moved.Dispose();
        _selected.Dispose();
    }

    int Axis => IsVertical ? 1 : 0;

    float Next(Vector2 wheel) => MathF.Round(_glide is { IsRunning: true } ? _target : Position) + (wheel.X - wheel.Y > 0 ? 1 : -1);

    float Inside(float position) => Movement == ScrollMovement.Free ? position : Math.Clamp(position, 0, Math.Max(0, TotalCount - 1));

    float ShortWay(float position) =>
        Movement == ScrollMovement.Free && TotalCount > 0 ? Position + MathF.IEEERemainder(position - Position, TotalCount) : position;

    void Glide(float position, float seconds)
    {
        _glide?.Kill();
        _wish = null;
        _target = Inside(position);
        if (TotalCount > 0) _selected.OnNext((int)MathF.Round(_target - MathF.Floor(_target / TotalCount) * TotalCount) % TotalCount);
        if (seconds <= 0 || !IsActive) Place(_target);
        else _glide = Tween.To(() => Position, Place, _target, seconds).With(Ease.OutCubic).Unscaled().LinkTo(this).OnComplete(Rest);
    }

    void Rest()
    {
        _isFlung = false;
        if (_wish is { } wish && MathF.Abs(MathF.IEEERemainder(wish - _target, Math.Max(1, TotalCount))) > 0.01f) Glide(ShortWay(wish), RestSeconds);
    }

    void Place(float position)
    {
        Position = position;
        var wasTelling = _isTelling;
        _isTelling = true;
        try { _moved.OnNext(position); }
        finally { _isTelling = wasTelling; }
    }
}
