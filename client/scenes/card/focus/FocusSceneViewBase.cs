using Kelm.Presentation;
using Kelm.Sound;
using Kelm.UIParts.Button;

namespace Kelm.Scene.CardFocus;

/// <summary>A picture over the whole screen, whose controls can be hidden and which fades out when it is closed.</summary>
public abstract class FocusSceneViewBase : Component
{
    const float FadeDuration = 0.5f;

    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly CanvasGroup _canvasGroup = null!;
    readonly ButtonView _closeButton = null!, _uiButton = null!;

    /// <summary>Fills the screen while the controls are hidden, and brings them back.</summary>
    readonly ButtonView _screenButton = null!;

    readonly Subject<Unit> _onDistract = new();
    bool _isDistracting;

    /// <summary>It has faded out.</summary>
    public Observable<Unit> OnDistract => _onDistract;

    public CanvasSortOrder SortOrder => _canvasHolder.CanvasSortOrder.Value;

    protected Transform CloseButton => _closeButton.Transform;
    protected Transform UiButton => _uiButton.Transform;

    public virtual Task InitializeAsync()
    {
        _canvasHolder.UpdateOrder(CanvasSortOrder.CardFocus);
        _closeButton.OnClick(SE.Cancel).Subscribe(_ => Distract());
        _uiButton.OnClick().Subscribe(_ => DisabledScreenView());
        _screenButton.OnClick().Subscribe(_ => EnabledScreenView());
        return Task.CompletedTask;
    }

    /// <summary>It fades out: nothing changes any more.</summary>
    public bool IsChangingView() => _isDistracting;

    public void Distract()
    {
        if (!_isDistracting) FadeOutAsync().Forget();
    }

    protected virtual void EnabledScreenView() => _screenButton.Object.IsOn = false;
    protected virtual void DisabledScreenView() => _screenButton.Object.IsOn = true;

    async Task FadeOutAsync()
    {
        _isDistracting = true;
        await _canvasGroup.FadeTo(0, FadeDuration);
        _isDistracting = false;
        _onDistract.OnNext(Unit.Default);
    }
}
