/*
 * Keeps its own transform at the spot where a ray along the body's up axis meets the ground, and
 * publishes the distance between the two. OnAttached has to run first, because without the body's
 * transform each late update returns at once.
 */
namespace Kelm.Scene.Battle.View;

/// <summary>Stays on the ground below the figure, however high that jumps.</summary>
public sealed class BattleCharacterViewAttachmentOnGround : BattleCharacterViewAttachmentBase
{
    const float Reach = 10000;

    static readonly int s_groundLayer = Layers.Find("BattleField_Ground");

    readonly Vector3 _direction;
    [Live] Transform? _charaViewTransform;
    [Live] ReactiveValue<float>? _distanceFromGround;
    Vector3 _charaPos;

    /// <summary>How high the figure is above the ground.</summary>
    public Observable<float> DistanceFromGround => _distanceFromGround ??= new(0);

    public override void OnAttached(BattleCharacterView parent)
    {
        _charaViewTransform = parent.ViewBody.Transform;
        if (_direction.LengthSquared() >= 1e-10f) Transform.Forward = _direction;
    }

    protected override void OnLateUpdate()
    {
        if (_charaViewTransform is not { } chara || Vector3.DistanceSquared(chara.Position, _charaPos) < 1e-10f) return;
        _charaPos = chara.Position;
        // The ray starts Reach above the figure and runs twice that far, so ground from 10000
        // above to 10000 below is found. On a miss the last place and height stay.
        if (!BoxCollider.IsAnyMetBy(new(_charaPos + chara.Up * Reach, -chara.Up), Reach * 2, s_groundLayer, out var ground)) return;
        Transform.Position = ground;
        _distanceFromGround?.Set(Vector3.Distance(_charaPos, ground));
    }
}
