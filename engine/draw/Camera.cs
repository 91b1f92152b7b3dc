namespace Engine;

/// <summary>
/// Draws the canvases and the things of the field that belong to it. A base camera begins the picture; its overlays draw
/// over it in their order.
/// </summary>
public sealed class Camera : Component
{
    static readonly List<Camera> s_active = [];
    static List<Camera> s_all = [];
    static bool s_isSorted;

    readonly List<Camera> _overlays = [];
    string _layers = "";
    int[] _drawn = [];
    bool _isOverlay;
    int _depth;
    float _fieldHeight = 10, _fieldOfView;

    /// <summary>The cameras that draw, in their order.</summary>
    public static IReadOnlyList<Camera> All
    {
        get
        {
            if (!s_isSorted)
            {
                s_isSorted = true;
                s_all = [.. s_active.Where(static c => !c._isOverlay).OrderBy(static c => c._depth)
                    .SelectMany(static c => c._overlays.Where(static o => o.IsActive).Prepend(c)).Distinct()];
            }
            return s_all;
        }
    }

    /// <summary>Draws only as an overlay of a base camera.</summary>
    public bool IsOverlay
    {
        get => _isOverlay;
        set { _isOverlay = value; OrderChanged(); }
    }

    /// <summary>Base cameras draw from the lowest to the highest.</summary>
    public int Depth
    {
        get => _depth;
        set { _depth = value; OrderChanged(); }
    }

    /// <summary>Names of the layers whose things in the field it draws, with blanks between. Canvases name their camera themselves.</summary>
    public string Layers
    {
        get => _layers;
        set
        {
            _layers = value;
            Screen.IsStale = true;
            _drawn = [.. value.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Engine.Layers.Find)];
        }
    }

    /// <summary>Degrees between the lower and the upper edge of the picture; it looks along its z axis. 0: it looks without perspective.</summary>
    public float FieldOfView
    {
        get => _fieldOfView;
        set { _fieldOfView = value; Screen.IsStale = true; }
    }

    /// <summary>Without perspective: units of the field between the lower and the upper edge of the picture.</summary>
    public float FieldHeight
    {
        get => _fieldHeight;
        set { _fieldHeight = value; Screen.IsStale = true; }
    }

    public IReadOnlyList<Camera> Overlays => _overlays;

    /// <summary>Puts a camera over this one and over its present overlays.</summary>
    public void AddOverlay(Camera camera)
    {
        _overlays.Add(camera);
        OrderChanged();
    }

    public void ClearOverlays()
    {
        _overlays.Clear();
        OrderChanged();
    }

    /// <summary>Size of what it draws, after the render scale.</summary>
    public (int Width, int Height) PixelSize => Screen.ScaledSize;

    internal bool DrawsLayer(int layer) => Array.IndexOf(_drawn, layer) >= 0;

    /// <summary>Where a point of the field is seen, in pixels. None: it lies behind the camera.</summary>
    public Vector2? PointToScreen(Vector3 point)
    {
        var seen = Vector4.Transform(point, ToScreen);
        return seen.W > 0 ? new Vector2(seen.X, seen.Y) / seen.W : null;
    }

    /// <summary>From the field to the pixels of the screen. With perspective the fourth number is the distance.</summary>
    internal Matrix4x4 ToScreen
    {
        get
        {
            var middle = Screen.Size / 2;
            if (FieldOfView <= 0) return Transform.ToLocal * Matrix4x4.CreateScale(Screen.Height / FieldHeight) * Matrix4x4.CreateTranslation(new(middle, 0));
            var length = middle.Y / MathF.Tan(float.DegreesToRadians(FieldOfView) / 2);
            return Transform.ToLocal * new Matrix4x4(length, 0, 0, 0, 0, length, 0, 0, middle.X, middle.Y, 0, 1, 0, 0, 0, 0);
        }
    }

    /// <summary>Its turn in the frame; -1 when it draws nothing.</summary>
    internal int Place => ((List<Camera>)All).IndexOf(this);

    internal CameraPass[] Passes { get; private set; } = [];

    /// <summary>Asks the passes which of them take part in this frame.</summary>
    internal void AskPasses()
    {
        WantsPass = false;
        foreach (var pass in Passes) WantsPass |= pass.TakesPart = pass.IsWanted;
    }

    internal bool WantsPass { get; private set; }

    /// <summary>Whether the condition holds for a pass of any camera that draws.</summary>
    internal static bool HasPass(Predicate<CameraPass> condition)
    {
        foreach (var camera in (List<Camera>)All)
            if (Array.Exists(camera.Passes, condition)) return true;
        return false;
    }

    internal void RunPasses(RenderTarget target)
    {
        var picture = new CameraPicture(target);
        foreach (var pass in Passes)
            try
            {
                if (pass.TakesPart) pass.Draw(picture);
            }
            catch (Exception e) { Log.Exception(e, pass); }
            finally { picture.Release(); }
    }

    /// <summary>A pass on its object was switched.</summary>
    internal void FindPasses() => Passes = [.. Object.GetComponents<CameraPass>().Where(static p => p.IsActive)];

    static void OrderChanged()
    {
        s_isSorted = false;
        Canvas.OrderChanged();
    }

    internal override void OnSwitched()
    {
        if (IsActive) s_active.Add(this);
        else s_active.Remove(this);
        FindPasses();
        OrderChanged();
    }
}
