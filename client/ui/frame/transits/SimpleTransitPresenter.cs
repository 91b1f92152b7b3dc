namespace Kelm.Presentation;

/// <summary>The screen goes dark and comes back.</summary>
public sealed class SimpleTransitPresenter : TransitPresenterBase
{
    const float FadeDuration = 0.5f;
    const float Hold = 0.15f; // seconds until the new screen is ready to be seen

    readonly CanvasGroup _canvasGroup = null!;

    protected override bool IsShut => _canvasGroup.Alpha >= 1;

    public override Task OnLoadAsync()
    {
        _canvasGroup.Alpha = 0;
        return Task.CompletedTask;
    }

    public override Task OpenAsync() => _canvasGroup.FadeTo(1, FadeDuration).AsTask(DestroyToken);
    public override Task ProgressAsync(Func<bool, Task> closeAsync, Func<bool, Task> openAsync) => ProgressUnseenAsync(closeAsync, openAsync);
    protected override Task UncoverAsync() => _canvasGroup.FadeTo(0, FadeDuration).After(Hold).AsTask(DestroyToken);
}
