namespace Kelm.Presentation;

/// <summary>Covers a change of screen. It lives as long as the change takes.</summary>
public abstract class TransitPresenterBase : Component, ITransitPresenter
{
    public virtual Task OnLoadAsync() => Task.CompletedTask;
    public virtual Task OpenAsync() => Task.CompletedTask;

    public virtual async Task ProgressAsync(Func<bool, Task> closeAsync, Func<bool, Task> openAsync)
    {
        await closeAsync(true);
        await openAsync(true);
    }

    public virtual Task CloseAsync() => Task.CompletedTask;

    /// <summary>Nobody sees the screens change, so neither shows how it closes or opens.</summary>
    protected static Task ProgressUnseenAsync(Func<bool, Task> closeAsync, Func<bool, Task> openAsync) => Wait.All(closeAsync(false), openAsync(false));
}
