namespace Engine;

/// <summary>A box that rays meet. Nothing else ever bumps into it.</summary>
public sealed class BoxCollider : Component
{
    static readonly List<BoxCollider> s_active = [];

    /// <summary>Seen from its object.</summary>
    public Vector3 Center { get; set; }

    public Vector3 Size { get; set; } = Vector3.One;

    /// <summary>Where a ray enters the box, if not farther away than this. One that begins inside meets nothing.</summary>
    public bool IsMetBy(Ray ray, float atMost, out Vector3 point)
    {
        point = default;
        // The direction keeps its length in the field, so that distances stay what they are.
        var toLocal = Transform.ToLocal;
        var (origin, direction) = (Vector3.Transform(ray.Origin, toLocal) - Center, Vector3.TransformNormal(ray.Direction, toLocal));
        var (enter, leave) = (float.NegativeInfinity, float.PositiveInfinity);
        for (var axis = 0; axis < 3; axis++)
        {
            var half = MathF.Abs(Size[axis]) / 2;
            if (MathF.Abs(direction[axis]) < 1e-9f)
            {
                if (MathF.Abs(origin[axis]) > half) return false;
                continue;
            }
            var (a, b) = ((-half - origin[axis]) / direction[axis], (half - origin[axis]) / direction[axis]);
            enter = MathF.Max(enter, MathF.Min(a, b));
            leave = MathF.Min(leave, MathF.Max(a, b));
        }
        if (enter > leave || enter < 0 || enter > atMost) return false;
        point = ray.At(enter);
        return true;
    }

    /// <summary>The same for whichever box of a layer is met first.</summary>
    public static bool IsAnyMetBy(Ray ray, float atMost, int layer, out Vector3 point)
    {
        point = default;
        var isMet = false;
        foreach (var box in s_active)
            if (box.Object.Layer == layer && box.IsMetBy(ray, atMost, out var found))
            {
                (isMet, point) = (true, found);
                atMost = Vector3.Distance(ray.Origin, found);
            }
        return isMet;
    }

    internal override void OnSwitched()
    {
        if (IsActive) s_active.Add(this);
        else s_active.Remove(this);
    }
}
