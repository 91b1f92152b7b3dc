namespace Engine;

/// <summary>A straight way from a point. The direction has length 1.</summary>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public Vector3 At(float distance) => Origin + Direction * distance;

    /// <summary>How far it is to a plane; none when the ray never meets it.</summary>
    public float? To(Plane plane)
    {
        var closing = Vector3.Dot(plane.Normal, Direction);
        if (MathF.Abs(closing) < 1e-6f) return null;
        var distance = -(Vector3.Dot(plane.Normal, Origin) + plane.D) / closing;
        return distance >= 0 ? distance : null;
    }
}
