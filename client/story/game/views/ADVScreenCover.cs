using Kelm.Presentation;

namespace Kelm.ADV;

/// <summary>As long as the story's background covers the screen, nothing below is drawn: stories are read for hours.</summary>
public sealed class ADVScreenCover : Component
{
    readonly Image _picture = null!;

    /// <summary>Through these the screen below may be seen.</summary>
    readonly CanvasGroup[] _groups = [];
    IDisposable? _hiding;

    protected override void OnLateUpdate()
    {
        var covers = _picture.Color.A >= 1 && Array.TrueForAll(_groups, static group => group.Alpha >= 1);
        if (!covers) Uncover();
        else _hiding ??= ManagedCanvasManager.CreateHideScope(CanvasSortOrder.ADVDefault);
    }

    protected override void OnDisabled() => Uncover();

    void Uncover()
    {
        _hiding?.Dispose();
        _hiding = null;
    }
}
