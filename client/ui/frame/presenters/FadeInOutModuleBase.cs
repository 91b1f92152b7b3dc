namespace Kelm.Presentation;

/// <summary>A module without input or result, which fades in when it is opened and out when it is closed.</summary>
public abstract class FadeInOutModuleBase : Component, IModulePresenter
{
    const float FadeDuration = 0.5f;

    CanvasGroup? _canvasGroup;

    public virtual Task OnLoadAsync() => Task.CompletedTask;
    public virtual Task OnInjectAsync(IScenePresenter? scenePresenter) => Task.CompletedTask;

    public virtual async Task OpenAsync(bool showAnimation)
    {
        Object.IsOn = true;
        _canvasGroup ??= Object.GetOrAddComponent<CanvasGroup>();
        if (!showAnimation) return;
        _canvasGroup.Alpha = 0;
        await _canvasGroup.FadeTo(1, FadeDuration);
    }

    public virtual async Task CloseAsync(bool showAnimation)
    {
        if (showAnimation && _canvasGroup != null) await _canvasGroup.FadeTo(0, FadeDuration);
        Object.IsOn = false;
    }
}
