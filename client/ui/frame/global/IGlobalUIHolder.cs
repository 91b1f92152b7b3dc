namespace Kelm.Presentation;

/// <summary>A screen or module that shows header, footer and menu.</summary>
public interface IGlobalUIHolder : IPresenter
{
    GlobalUIPresenter GlobalUI { get; }

    /// <summary>Says which parts are shown.</summary>
    void SetupGlobalUI(GlobalUISettingModel setting);

    IGlobalUIScope CreateScope()
    {
        var setting = new GlobalUISettingModel(this);
        SetupGlobalUI(setting);
        return GlobalUI.CreateScope(setting);
    }
}

/// <summary>
/// Somebody's settings for header, footer and menu. The newest ones are in force; disposing them brings back those before.
/// </summary>
public interface IGlobalUIScope : IDisposable
{
    void EnableSceneName(bool enable);

    /// <summary>Opens the tips that the player has never read, while these settings are in force.</summary>
    Task ShowForceTipsAsync();

    /// <summary>Only the clicks while these settings are in force.</summary>
    Observable<Unit> OnClickBackButton();

    Task OnClickBackButtonAsync(CancellationToken cancellation);

    /// <summary>The back button leads to the screen before.</summary>
    IDisposable SetDefaultBackButton();
}
