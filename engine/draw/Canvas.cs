namespace Engine;

/// <summary>
/// Draws the rectangles below it. One without another canvas above it is a root: it covers the screen, and the world
/// positions of everything on it are pixels of the screen, from the lower left corner; unless it lies in the field.
/// </summary>
public sealed class Canvas : Component, IFieldPart
{
    static readonly List<Canvas> s_active = [];
    static List<Canvas> s_all = [];
    static bool s_isSorted;
    static int s_made;

    readonly int _number = ++s_made;
    int _order;
    bool _isOverlay = true, _overridesOrder, _isInField;
    Camera? _camera;

    internal static IReadOnlyList<Canvas> Active => s_active;

    /// <summary>The canvases that cover the screen, each of them in its turn: first those of cameras, then those over everything.</summary>
    public static IReadOnlyList<Canvas> All
    {
        get
        {
            if (!s_isSorted)
            {
                s_isSorted = true;
                s_all = [.. s_active.Where(static c => c.DrawsItself && !c.Root._isInField && (c.Place = c.Root.FindPlace()) >= 0)];
                s_all.Sort(static (a, b) => (a.Place, a._order, a._number).CompareTo((b.Place, b._order, b._number)));
            }
            return s_all;
        }
    }

    /// <summary>Higher ones lie above lower ones; of equal ones the newer lies above. A camera sorts its canvases and the field by one scale.</summary>
    public int Order { get => _order; set => Set(ref _order, value); }

    /// <summary>Drawn over everything, not by a camera. So is a canvas that has none.</summary>
    public bool IsOverlay { get => _isOverlay; set => Set(ref _isOverlay, value); }

    /// <summary>The camera that draws this canvas when it is no overlay.</summary>
    public Camera? Camera { get => _camera.OrNull(); set => Set(ref _camera, value); }

    /// <summary>
    /// A root that lies in the field like any other thing there, under the matrix of its object and in its own size, and is drawn
    /// by the cameras that show its layer. Touches go through it.
    /// </summary>
    public bool IsInField
    {
        get => _isInField;
        set
        {
            Set(ref _isInField, value);
            Fit();
        }
    }

    /// <summary>A nested canvas leaves the place among its brothers and sisters and is drawn as <see cref="Order"/> says.</summary>
    public bool OverridesOrder { get => _overridesOrder; set => Set(ref _overridesOrder, value); }

    /// <summary>For as long as nothing can be seen of what lies below it, so that it needn't be drawn.</summary>
    public bool HidesAllBelow
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Screen.IsStale = true;
        }
    }

    public bool IsRoot => Above == null;

    /// <summary>The outermost canvas around this one, or itself.</summary>
    public Canvas Root => Above?.Root ?? this;

    Canvas? Above => Object.Transform.Parent?.Object.GetComponentInParents<Canvas>();

    /// <summary>Drawn in a turn of its own, not where it lies in the tree.</summary>
    internal bool DrawsItself => _overridesOrder || IsRoot;

    /// <summary>Switched on, with all canvases around it.</summary>
    internal bool IsShown => IsActive && (Above is not { } above || above.IsShown);

    /// <summary>What the groups above a canvas leave of it, and whether one of them fades as one picture.</summary>
    internal (float Alpha, bool AsOne) FadeAbove
    {
        get
        {
            var (alpha, asOne) = (1f, false);
            for (var t = Object.Transform.Parent; t is not null; t = t.Parent)
                if ((t as UiRect)?.Seen?.Group is { } group)
                {
                    alpha *= Math.Clamp(group.Alpha, 0, 1);
                    asOne |= group.FadesAsOne;
                }
            return (alpha, asOne);
        }
    }

    /// <summary>The turn of its camera; canvases over everything come last.</summary>
    internal int Place { get; private set; }

    int FindPlace() => _isOverlay || Camera is not { } camera ? int.MaxValue : camera.Place;

    /// <summary>A point of the screen as the rectangle counts, from its pivot.</summary>
    public static Vector2 ScreenToLocal(Vector2 screen, UiRect rect) => TryScreenToLocal(screen, rect, out var place) ? place : default;

    /// <summary>False for something that is scaled to nothing.</summary>
    internal static bool TryScreenToLocal(Vector2 screen, UiRect rect, out Vector2 place)
    {
        var world = rect.ToWorld;
        var isSeen = Matrix3x2.Invert(new(world.M11, world.M12, world.M21, world.M22, world.M41, world.M42), out var local);
        place = Vector2.Transform(screen, local);
        return isSeen;
    }

    public static Vector2 LocalToScreen(Vector2 local, UiRect rect)
    {
        var point = rect.PointToWorld(new(local, 0));
        return new(point.X, point.Y);
    }

    internal static void OrderChanged()
    {
        s_isSorted = false;
        FieldOrder.Changed();
        Screen.IsStale = true;
    }

    internal override void OnSwitched()
    {
        if (IsActive) s_active.Add(this);
        else s_active.Remove(this);
        OrderChanged();
        Seen.Refresh(Object);
        if (IsActive) Fit();
    }

    /// <summary>Makes a root canvas cover the screen.</summary>
    internal void Fit()
    {
        if (!IsActive || Object.Transform is not UiRect rect) return;
        if (!IsRoot || _isInField)
        {
            rect.FixedSize = null;
            return;
        }
        var screen = Screen.Size;
        var reference = Object.GetComponent<CanvasScaler>() is { IsActive: true } scaler ? scaler.Reference : Screen.DesignSize;
        var scale = MathF.Min(screen.X / reference.X, screen.Y / reference.Y);
        if (!(scale > 0) || !float.IsFinite(scale)) return;
        rect.FixedSize = screen / scale;
        var around = rect.Parent?.WorldScale ?? Vector3.One;
        rect.LocalScale = new(scale / around.X, scale / around.Y, scale / around.Z);
        rect.Rotation = Quaternion.Identity;
        rect.Position = new(screen * rect.Pivot, 0);
    }

    internal static void FitAll()
    {
        foreach (var canvas in s_active) canvas.Fit();
    }

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        OrderChanged();
    }
}
