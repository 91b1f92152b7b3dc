namespace Kelm.Presentation;

/// <summary>Covers a change of screen. It lives as long as the change takes.</summary>
public abstract class TransitPresenterBase : Component, ITransitPresenter
{
    /// <summary>By then the old screen is gone.</summary>
    const int RehearsalFrame = 3;

    int _closing; // counts frames since it began to open the view
    double _shutSince;

    /// <summary>Nothing of the screens below can be seen.</summary>
    protected abstract bool IsShut { get; }

    public virtual Task OnLoadAsync() => Task.CompletedTask;
    public virtual Task OpenAsync() => Task.CompletedTask;

    public virtual async Task ProgressAsync(Func<bool, Task> closeAsync, Func<bool, Task> openAsync)
    {
        await closeAsync(true);
        await openAsync(true);
    }

    public Task CloseAsync()
    {
        _closing = 1;
        return UncoverAsync();
    }

    protected abstract Task UncoverAsync();

    /// <summary>Nobody sees the screens change, so neither shows how it closes or opens.</summary>
    protected static Task ProgressUnseenAsync(Func<bool, Task> closeAsync, Func<bool, Task> openAsync) => Wait.All(closeAsync(false), openAsync(false));

    /// <summary>
    /// Behind it the new screen is drawn once, before it is seen: that brings its pictures to where they are drawn from. Those of the old one go.
    /// </summary>
    protected override void OnLateUpdate()
    {
        if (_shutSince == 0 && IsShut) _shutSince = Time.RealNow;
        if (_closing > 0) _closing++;
        Object.GetComponent<Canvas>()!.HidesAllBelow = IsShut && _closing != RehearsalFrame;
        if (_closing == RehearsalFrame + 1) Texture.PutAwayUnseen(_shutSince);
    }
}
