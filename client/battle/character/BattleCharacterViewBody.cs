namespace Kelm.Scene.Battle.View;

/// <summary>The drawn body of a figure: mirrored, shaken, turned and hidden without moving the character.</summary>
public sealed class BattleCharacterViewBody : Component
{
    public static readonly Vector3 DefaultBodyPosition = Vector3.Zero;

    readonly Transform _bodyTransform = null!;

    /// <summary>The way in which it was drawn.</summary>
    readonly bool _isLeftward;
    readonly BoxCollider _collider = null!;
    readonly SortingGroup _sortingGroup = null!;
    [Live] Tween? _bodyAction;

    [Live] public BattleCharacterPosition Position { get; private set; } = null!;
    public int SortingOrder => _sortingGroup.Order;
    public Quaternion Rotation => _bodyTransform.LocalRotation;

    public void Initialize(Vector3 homePosition, bool isLeftward)
    {
        _bodyTransform.LocalScale = _bodyTransform.LocalScale with { X = isLeftward == _isLeftward ? 1 : -1 };
        _bodyTransform.LocalPosition = DefaultBodyPosition;
        Position = new(Transform, homePosition, isLeftward, _collider);
    }

    public void UpdateSortingOrder(int sortingOrder) => _sortingGroup.Order = sortingOrder;
    public void OnDeadHide() => _bodyTransform.Object.IsOn = false;

    /// <summary>Turns about the middle of the body.</summary>
    public void SetRotation(Quaternion rotation)
    {
        var middle = _collider.Transform.LocalPosition;
        _bodyTransform.LocalPosition = middle + Vector3.Transform(DefaultBodyPosition - middle, rotation);
        _bodyTransform.LocalRotation = rotation;
    }

    /// <summary>A cancellation ends it at rest.</summary>
    /// <param name="shakeScale">Zero: the same on all axes.</param>
    public Task ShakeAsync(float duration, CancellationToken ct, Vector3 shakeScale = default)
    {
        if (shakeScale.LengthSquared() < 1e-10f) shakeScale = Vector3.One;
        _bodyAction?.Complete();
        _bodyAction = _bodyTransform.Shake(shakeScale * 30, duration, 10, 180).OnComplete(() => _bodyTransform.LocalPosition = Vector3.Zero);
        return _bodyAction.AsTask(ct, WhenCancelled.Complete);
    }
}
