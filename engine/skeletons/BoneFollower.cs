namespace Engine;

/// <summary>Keeps its object where a bone of a skeleton is: something that begins at the tip of a lantern, say.</summary>
public sealed class BoneFollower : Component
{
    SkeletonAnimation? _followed;

    /// <summary>None: the nearest one above.</summary>
    public SkeletonAnimation? Skeleton { get; set; }
    public string Bone { get; set; } = "";

    /// <summary>Turns with the bone.</summary>
    public bool Turns { get; set; }

    protected override void OnEnabled()
    {
        _followed = Skeleton.OrNull() ?? GetComponentInParents<SkeletonAnimation>();
        _followed?.Follow(this, true);
        if (_followed != null) Lead(_followed);
    }

    protected override void OnDisabled() => _followed?.Follow(this, false);

    /// <summary>The skeleton has taken another pose.</summary>
    internal void Lead(SkeletonAnimation skeleton)
    {
        if (skeleton.PlaceOf(Bone) is not var (place, turn)) return;
        Transform.Position = skeleton.Transform.PointToWorld(new(place, 0));
        if (Turns) Transform.Rotation = skeleton.Transform.Rotation * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(turn));
    }
}
