namespace Engine;

/// <summary>A plain rectangle: lower left corner and size.</summary>
public readonly record struct Area(float X, float Y, float Width, float Height)
{
    public Area(Vector2 min, Vector2 size) : this(min.X, min.Y, size.X, size.Y) { }
    public Vector2 Min => new(X, Y);
    public Vector2 Max => new(X + Width, Y + Height);
    public Vector2 Size => new(Width, Height);
    public Vector2 Center => new(X + Width / 2, Y + Height / 2);
    public bool Contains(Vector2 p) => p.X >= X && p.Y >= Y && p.X < X + Width && p.Y < Y + Height;

    /// <summary>False for what must not be drawn: no size, a negative one, or no number.</summary>
    public bool IsVisible => Width > 0 && Height > 0 && float.IsFinite(X + Y + Width + Height);
}

/// <summary>
/// The rectangle of an object on a canvas. Its corners hang on two anchors (shares of the parent's rectangle);
/// <see cref="SizeDelta"/> is what it is larger than the span of its anchors.
/// </summary>
public sealed class UiRect : Transform
{
    Vector2 _anchorMin = new(0.5f), _anchorMax = new(0.5f), _pivot = new(0.5f), _anchored, _sizeDelta = new(100);
    Vector2 _size, _offset;
    Vector2? _fixedSize;
    float _z;
    bool _isFresh;

    public Vector2 AnchorMin { get => _anchorMin; set => Set(ref _anchorMin, value); }
    public Vector2 AnchorMax { get => _anchorMax; set => Set(ref _anchorMax, value); }
    public Vector2 Pivot { get => _pivot; set => Set(ref _pivot, value); }
    public Vector2 SizeDelta { get => _sizeDelta; set => Set(ref _sizeDelta, value); }

    /// <summary>From the anchors' point to the pivot.</summary>
    public Vector2 AnchoredPosition
    {
        get => _anchored;
        set
        {
            if (_anchored == value) return;
            _anchored = value;
            Moved();
        }
    }

    public Vector3 AnchoredPosition3D
    {
        get => new(_anchored, _z);
        set { Z = value.Z; AnchoredPosition = new(value.X, value.Y); }
    }

    /// <summary>Distance of the lower left corner from the lower left anchor.</summary>
    public Vector2 OffsetMin
    {
        get => _anchored - _sizeDelta * _pivot;
        set
        {
            var offset = value - OffsetMin;
            SizeDelta -= offset;
            AnchoredPosition += offset * (Vector2.One - _pivot);
        }
    }

    /// <summary>Distance of the upper right corner from the upper right anchor.</summary>
    public Vector2 OffsetMax
    {
        get => _anchored + _sizeDelta * (Vector2.One - _pivot);
        set
        {
            var offset = value - OffsetMax;
            SizeDelta += offset;
            AnchoredPosition += offset * _pivot;
        }
    }

    /// <summary>The real size, whatever the anchors are.</summary>
    public Vector2 Size
    {
        get { Measure(); return _size; }
        set => SizeDelta += value - Size;
    }

    /// <summary>The rectangle as seen from its own pivot.</summary>
    public Area Area
    {
        get { Measure(); return new(-_size * _pivot, _size); }
    }

    public override Vector3 LocalPosition
    {
        get { Measure(); return new(_offset + _anchored, _z); }
        set
        {
            Measure();
            Z = value.Z;
            AnchoredPosition = new Vector2(value.X, value.Y) - _offset;
        }
    }

    /// <summary>Stretches the rectangle over its parent, with these margins.</summary>
    public void Fill(float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        (_anchorMin, _anchorMax) = (Vector2.Zero, Vector2.One);
        var size = new Vector2(-left - right, -bottom - top);
        _sizeDelta = size;
        _anchored = new Vector2(left, bottom) + size * _pivot;
        Resized();
    }

    internal override void PlaceLike(Transform other)
    {
        base.PlaceLike(other);
        var rect = (UiRect)other;
        (_anchorMin, _anchorMax, _pivot, _anchored, _sizeDelta, _z) = (rect._anchorMin, rect._anchorMax, rect._pivot, rect._anchored, rect._sizeDelta, rect._z);
    }

    /// <summary>For a root canvas, whose size follows the screen.</summary>
    internal Vector2? FixedSize
    {
        get => _fixedSize;
        set
        {
            if (_fixedSize == value) return;
            _fixedSize = value;
            Resized();
        }
    }

    /// <summary>What the active components of the object mean for drawing; null while there is nothing special.</summary>
    internal Seen? Seen;

    /// <summary>Drawn and touched where it lies in the tree; not switched off, and no canvas with a turn of its own.</summary>
    internal bool IsSeenInPlace => Object.IsActive && Seen?.Canvas is not ({ DrawsItself: true } or { Enabled: false });

    internal LayoutGroup? Group;
    internal FitContent? Fitter;
    internal LayoutElement? Element;
    internal bool IsMarked;
    internal bool IsLaidOut => Group is not null || Fitter is not null;

    internal bool ListensToSize;
    internal bool IsWaitingForSize;
    Vector2 _toldSize;

    internal void TellSize()
    {
        if (IsGone || Size == _toldSize) return;
        _toldSize = Size;
        foreach (var component in Object.Components.ToArray())
            if (component.HasRectChanged) component.RunRectChanged();
    }

    float Z { set { if (_z != value) { _z = value; Moved(); } } }

    void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        Resized();
    }

    void Measure()
    {
        if (_isFresh) return;
        _isFresh = true;
        var parent = (Parent as UiRect)?.Area ?? default;
        var min = parent.Min + _anchorMin * parent.Size;
        var max = parent.Min + _anchorMax * parent.Size;
        _size = _fixedSize ?? max - min + _sizeDelta;
        _offset = min + (max - min) * _pivot;
    }

    /// <summary>Size or place may have changed, and with it whatever hangs on this rectangle.</summary>
    void Resized()
    {
        if (_isFresh)
        {
            _isFresh = false;
            foreach (var child in Children) (child as UiRect)?.Resized();
        }
        Layout.Resized(this);
        Moved();
    }

    private protected override void ParentChanged()
    {
        _isFresh = true; // so that the new parent reaches everything below
        Resized();
        Canvas.OrderChanged();
    }

    private protected override void ChildrenChanged()
    {
        Layout.Dirty(this);
        Screen.IsStale = true;
    }
}
