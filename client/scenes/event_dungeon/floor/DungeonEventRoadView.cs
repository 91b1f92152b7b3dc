/*
 * Draws one road between two floor panels and keeps its look in step with the view model's state.
 * Initialize subscribes to State, and each change swaps the sprite, the visibility and the clip;
 * then it lays the carpet once from the two panels' positions. Those positions must be final
 * before the call, since nothing here measures them again.
 */
using Kelm.Common.Animation;

namespace Kelm.Scene.DungeonEvent;

/// <summary>A carpet that is rolled out from one panel to the next.</summary>
public sealed class DungeonEventRoadView : Component
{
    const float Breadth = 0.5f;

    readonly Sprite _passRoadSprite = null!, _unLockRoadSprite = null!, _openRoadSprite = null!, _lockRoadSprite = null!;
    readonly Image _roadImage = null!;
    readonly CanvasGroup _roadCanvasGroup = null!;
    readonly AnimationClipsPlayer _animationClipsPlayer = null!;
    readonly CompositeDisposable _disposable = [];

    /// <summary>The road's clips, in the order of <see cref="RoadState"/>.</summary>
    enum RoadAnimationIndex { None = -1, Pass, Lock, Unlock, Open }

    public void Initialize(DungeonEventRoadViewModel viewModel)
    {
        _disposable.Clear();
        viewModel.State.DistinctUntilChanged().Subscribe(state =>
        {
            _animationClipsPlayer.Stop();
            _roadImage.Sprite = SetSprite(state);
            _roadCanvasGroup.Alpha = state == RoadState.Pass ? 0 : 1;
            _animationClipsPlayer.Play((int)(RoadAnimationIndex)state);
        }).AddTo(_disposable);
        var way = viewModel.Panel2.LocalPosition - viewModel.Panel1.LocalPosition;
        Rect.AnchoredPosition = new(viewModel.Panel1.LocalPosition.X, viewModel.Panel1.LocalPosition.Y);
        Transform.LocalScale = new(Breadth, way.Length() / Rect.Size.Y, 1);
        // Atan2 takes X first, so the angle is counted from the Y axis: a way of (100, 0) gives 90
        // degrees, negated to -90, while (0, 100) gives 0 and leaves the carpet upright.
        Transform.LocalAngles = new(0, 0, float.RadiansToDegrees(-MathF.Atan2(way.X, way.Y)));
    }

    public Sprite? SetSprite(RoadState state) => state switch
    {
        RoadState.Pass => _passRoadSprite,
        RoadState.Unlock => _unLockRoadSprite,
        RoadState.Open => _openRoadSprite,
        RoadState.Lock => _lockRoadSprite,
        _ => null,
    };

    protected override void OnDestroyed() => _disposable.Dispose();
}
