namespace Framework.View.Utility;

/// <summary>Two fingers make the content of a scroll view larger or smaller.</summary>
public sealed class PinchInOut : Component
{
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
