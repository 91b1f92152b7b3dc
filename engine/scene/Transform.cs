namespace Engine;

/// <summary>
/// Place, turn and size of an object, relative to its parent; x right, y up, smaller z is nearer. Turns are kept as the
/// triple of angles that was written (degrees; z first, then x, then y), so that changing one angle leaves the others alone.
/// </summary>
public class Transform : Component
{
    readonly List<Transform> _children = [];
    Vector3 _position, _angles, _scale = Vector3.One;
    Matrix4x4 _toWorld, _toLocal;
    bool _toWorldIsFresh, _toLocalIsFresh;

    public Transform? Parent { get; private set; }
    public IReadOnlyList<Transform> Children => _children;
    public Transform Root => Parent is { } parent ? parent.Root : this;

    public virtual Vector3 LocalPosition
    {
        get => _position;
        set { if (_position != value) { _position = value; Moved(); } }
    }

    public Vector3 LocalAngles
    {
        get => _angles;
        set { if (_angles != value) { _angles = value; Moved(); } }
    }

    public Vector3 LocalScale
    {
        get => _scale;
        set { if (_scale != value) { _scale = value; Moved(); } }
    }

    public Quaternion LocalRotation
    {
        get => ToRotation(_angles);
        set => LocalAngles = ToAngles(value);
    }

    public Vector3 Position
    {
        get => ToWorld.Translation;
        set => LocalPosition = Parent is { } parent ? Vector3.Transform(value, parent.ToLocal) : value;
    }

    public Quaternion Rotation
    {
        get => Parent is { } parent ? parent.Rotation * LocalRotation : LocalRotation;
        set => LocalRotation = Parent is { } parent ? Quaternion.Inverse(parent.Rotation) * value : value;
    }

    public Vector3 Angles
    {
        get => Parent is null ? _angles : ToAngles(Rotation);
        set { if (Parent is null) LocalAngles = value; else Rotation = ToRotation(value); }
    }

    /// <summary>The scales of all levels multiplied; exact as long as turned parents are scaled evenly.</summary>
    public Vector3 WorldScale => Parent is { } parent ? parent.WorldScale * _scale : _scale;

    /// <summary>Setting it turns the object the short way.</summary>
    public Vector3 Right
    {
        get => DirectionToWorld(Vector3.UnitX);
        set
        {
            if (value.Length() < 1e-5f) return;
            var direction = Vector3.Normalize(value);
            // Turning right to left: upright things keep standing.
            Rotation = direction.X < -0.99999f ? Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI)
                : Quaternion.Normalize(new(Vector3.Cross(Vector3.UnitX, direction), 1 + direction.X));
        }
    }

    public Vector3 Up => DirectionToWorld(Vector3.UnitY);

    public Vector3 Forward
    {
        get => DirectionToWorld(Vector3.UnitZ);
        set
        {
            if (value.Length() < 1e-5f) return;
            var direction = Vector3.Normalize(value);
            Angles = new(-float.RadiansToDegrees(MathF.Asin(direction.Y)), float.RadiansToDegrees(MathF.Atan2(direction.X, direction.Z)), 0);
        }
    }

    public Matrix4x4 ToWorld
    {
        get
        {
            if (_toWorldIsFresh) return _toWorld;
            var local = Matrix4x4.CreateScale(_scale);
            if (_angles != Vector3.Zero) local *= Matrix4x4.CreateFromQuaternion(LocalRotation);
            local.Translation = LocalPosition;
            _toWorld = Parent is { } parent ? local * parent.ToWorld : local;
            _toWorldIsFresh = true;
            return _toWorld;
        }
    }

    public Matrix4x4 ToLocal
    {
        get
        {
            if (_toLocalIsFresh) return _toLocal;
            _toLocal = Matrix4x4.Invert(ToWorld, out var inverse) ? inverse : default;
            _toLocalIsFresh = true;
            return _toLocal;
        }
    }

    public Vector3 PointToWorld(Vector3 local) => Vector3.Transform(local, ToWorld);
    public Vector3 PointToLocal(Vector3 world) => Vector3.Transform(world, ToLocal);
    public Vector3 DirectionToWorld(Vector3 local) => Vector3.Transform(local, Rotation);
    public Vector3 DirectionToLocal(Vector3 world) => Vector3.Transform(world, Quaternion.Inverse(Rotation));

    /// <summary>Place among the brothers and sisters, which is also the order of drawing. Any number too large means last.</summary>
    public int SiblingIndex
    {
        get => Parent is { } parent ? parent._children.IndexOf(this) : Object.RootOf?.IndexOf(Object) ?? 0;
        set
        {
            if (Parent is not { } parent) Object.RootOf?.Move(Object, value);
            else
            {
                parent._children.Remove(this);
                parent._children.Insert(Math.Clamp(value, 0, parent._children.Count), this);
                parent.ChildrenChanged();
            }
        }
    }

    public void SetAsFirst() => SiblingIndex = 0;

    /// <summary>Hangs the object under another as its last child, or at the top of its scene. Keeps its place in the world, or its local values.</summary>
    public void SetParent(Transform? parent, bool keepWorld = true)
    {
        if (IsGone || parent is { IsGone: true }) return;
        if (parent?.Object.IsInside(Object) == true) throw new ArgumentException($"{Object.Name} cannot hang under itself.");
        var (position, rotation, scale) = keepWorld ? (Position, Rotation, WorldScale) : default;
        var scene = Object.Scene;
        Detach();
        if (parent is not null)
        {
            Object.RootOf?.Remove(Object);
            Parent = parent;
            parent._children.Add(this);
            parent.ChildrenChanged();
        }
        else (scene ?? Scenes.Active).Add(Object);
        ParentChanged();
        Moved();
        FieldOrder.Changed();
        if (keepWorld)
        {
            var parentScale = parent?.WorldScale ?? Vector3.One;
            LocalScale = new(Ratio(scale.X, parentScale.X), Ratio(scale.Y, parentScale.Y), Ratio(scale.Z, parentScale.Z));
            Rotation = rotation;
            Position = position;
        }
        Object.Refresh();

        static float Ratio(float a, float b) => b == 0 ? 0 : a / b;
    }

    /// <summary>A descendant by its path of names; a path may leave out levels.</summary>
    public Transform? Find(string path) => ObjectPath.FindBelow(Object, path, static _ => true) is [var nearest, ..] ? nearest.Transform : null;

    /// <summary>Takes a child that lies in no scene and was never measured.</summary>
    internal void Adopt(Transform child)
    {
        child.Parent = this;
        _children.Add(child);
    }

    /// <summary>The same local values.</summary>
    internal virtual void PlaceLike(Transform other) => (_position, _angles, _scale) = (other._position, other._angles, other._scale);

    internal void Detach()
    {
        if (Parent is not { } parent) return;
        parent._children.Remove(this);
        Parent = null;
        parent.ChildrenChanged();
    }

    /// <summary>Its own matrices and those of everything below have to be worked out anew.</summary>
    private protected void Moved()
    {
        if (!_toWorldIsFresh) return; // then nothing below is fresh either
        _toWorldIsFresh = _toLocalIsFresh = false;
        Screen.IsStale = true;
        foreach (var child in _children) child.Moved();
    }

    private protected virtual void ParentChanged() { }
    private protected virtual void ChildrenChanged() { }

    /// <summary>The turn that <see cref="LocalAngles"/> describes, in degrees.</summary>
    public static Quaternion ToRotation(Vector3 angles) =>
        Quaternion.CreateFromYawPitchRoll(float.DegreesToRadians(angles.Y), float.DegreesToRadians(angles.X), float.DegreesToRadians(angles.Z));

    internal static Vector3 ToAngles(Quaternion q)
    {
        var sinX = Math.Clamp(2 * (q.W * q.X - q.Y * q.Z), -1, 1);
        float x = MathF.Asin(sinX), y, z;
        if (MathF.Abs(sinX) > 0.99999f)
        {
            y = 2 * MathF.Atan2(q.Y, q.W);
            z = 0;
        }
        else
        {
            y = MathF.Atan2(2 * (q.W * q.Y + q.X * q.Z), 1 - 2 * (q.X * q.X + q.Y * q.Y));
            z = MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), 1 - 2 * (q.X * q.X + q.Z * q.Z));
        }
        return new(Turn(x), Turn(y), Turn(z));

        static float Turn(float radians)
        {
            var degrees = float.RadiansToDegrees(radians);
            return degrees < 0 ? degrees + 360 : degrees;
        }
    }
}
