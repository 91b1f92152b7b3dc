namespace Framework.View.Utility;

/// <summary>Two fingers, or the mouse wheel, make the content of a scroll view larger or smaller.</summary>
public sealed class PinchInOut : Component, IScroll
{
    /// <summary>For each notch of the wheel, as a share of the scale.</summary>
    const float WheelStep = 0.1f;

    readonly Subject<Vector3> _onChangeScale = new();

    /// <summary>Pixels by which the fingers part for each unit of scale.</summary>
    readonly float _sensitivity = 500;
    readonly float _minScale, _maxScale;
    readonly ScrollView _scrollRect = null!;

    public Observable<Vector3> OnChangeScale => _onChangeScale;

    /// <summary>Takes this off the scale.</summary>
    public void SetScale(float deltaDistance)
    {
        var content = _scrollRect.Content!;
        var scale = content.LocalScale;
        content.LocalScale = new(Math.Clamp(scale.X - deltaDistance, _minScale, _maxScale), Math.Clamp(scale.Y - deltaDistance, _minScale, _maxScale), scale.Z);
        _onChangeScale.OnNext(content.LocalScale);
    }

    /// <summary>What lies under the pointer stays there.</summary>
    public void OnScroll(PointerEvent e)
    {
        var content = _scrollRect.Content!;
        var point = Canvas.ScreenToLocal(e.Position, content);
        SetScale(-e.Wheel.Y * WheelStep * content.LocalScale.X);
        content.AnchoredPosition += (Canvas.ScreenToLocal(e.Position, content) - point) * new Vector2(content.LocalScale.X, content.LocalScale.Y);
        _scrollRect.Settle();
    }

    protected override void OnStart() => _scrollRect.FollowsWheel = false;

    protected override void OnUpdate()
    {
        var isPinch = Touches.Count == 2;
        _scrollRect.Enabled = !isPinch; // two fingers never scroll
        if (!isPinch) return;
        var (first, second) = (Touches.Get(0), Touches.Get(1));
        var before = Vector2.Distance(first.Position - first.Delta, second.Position - second.Delta);
        SetScale((before - Vector2.Distance(first.Position, second.Position)) / _sensitivity);
    }
}
