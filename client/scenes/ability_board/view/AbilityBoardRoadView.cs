/*
 * Stretches and turns one picture so that it reaches from Panel1 to Panel2, and changes its
 * sprite, visibility and clip with the road's state. Initialize reads both positions once, so the
 * panels must have been placed before.
 */
using Kelm.Common.Animation;

namespace Kelm.AbilityBoard;

/// <summary>The way between two panels. Its picture stands on the first one and is drawn out to the second.</summary>
public sealed class AbilityBoardRoadView : Component
{
    const float Width = 0.5f;

    readonly Sprite _lockRoadSprite = null!, _unLockRoadSprite = null!, _openRoadSprite = null!;
    readonly Image _roadImage = null!;
    readonly CanvasGroup _roadCanvasGroup = null!;
    readonly AnimationClipsPlayer _animationClipsPlayer = null!;

    enum RoadAnimationIndex { None = -1, Release, Released }

    public void Initialize(AbilityBoardRoadViewModel road)
    {
        road.State.Subscribe(UpdateState).RegisterTo(DestroyToken);
        var (start, end) = (road.Panel1.LocalPosition, road.Panel2.LocalPosition);
        var way = end - start;
        Rect.AnchoredPosition3D = start with { Z = 0 };
        // The picture's height is scaled to the distance: a way of 200 with a height of 100 gives
        // 2.
        Rect.LocalScale = new(Width, way.Length() / Rect.Size.Y, 1);
        // The unturned picture points up, along Y. A way straight up gives 0, and one to the
        // right, (100, 0), gives -90 degrees, a quarter turn clockwise.
        Rect.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(-way.X, way.Y));
    }

    public Sprite? SetSprite(RoadState state) => state switch
    {
        RoadState.Lock => _lockRoadSprite,
        RoadState.Unlock => _unLockRoadSprite,
        RoadState.Open => _openRoadSprite,
        _ => null,
    };

    void UpdateState(RoadState state)
    {
        _roadImage.Sprite = SetSprite(state);
        _roadCanvasGroup.Alpha = state == RoadState.Lock ? 0 : 1;
        var clip = state switch
        {
            RoadState.Unlock => RoadAnimationIndex.Release,
            RoadState.Open => RoadAnimationIndex.Released,
            _ => RoadAnimationIndex.None,
        };
        // None is -1 and no clip; a locked road is invisible and needs none.
        if (clip != RoadAnimationIndex.None) _animationClipsPlayer.Play((int)clip);
    }
}
