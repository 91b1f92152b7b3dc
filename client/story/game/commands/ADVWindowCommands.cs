/*
 * Changes the message window, the row of buttons and the whole story view through objects taken
 * from args.Provider. ADVCommandShowWindow checks the name, fades out both kinds of window and
 * then creates the one asked for, waiting for each step. The other two commands choose by a
 * number, where a value above 0 means show.
 */
using Vintrel.ADV;

namespace Kelm.ADV;

/// <summary>Another message window in the place of the present one.</summary>
[ADVCommand("会話ウインドウ")]
public sealed class ADVCommandShowWindow : ADVCommandBase
{
    const float FadeDuration = 0.3f;

    [ADVCommandParam(isRequired: true)] readonly string _windowType = "";

    public override async Task DoCommandAsync(ADVCommandArgs args)
    {
        var type = GetWindowType();
        // Returns before anything is hidden, so an unknown name costs only a warning and the
        // present window stays.
        if (type == WindowType.Unknown) return;
        await HideWindow(args);
        await args.Provider.Get<ADVMessageManager>()!.CreateWindowAsync(type, args.CancellationToken);
    }

    WindowType GetWindowType()
    {
        switch (_windowType)
        {
            case nameof(WindowType.DefaultWindow): return WindowType.DefaultWindow;
            case nameof(WindowType.LargeWindow): return WindowType.LargeWindow;
        }
        ADVDebugLog.LogWarning($"指定されたウインドウがありません: {_windowType}");
        return WindowType.Unknown;
    }

    static Task HideWindow(ADVCommandArgs args)
    {
        var (manager, duration) = (args.Provider.Get<ADVViewObjectManager>()!, FadeDuration * args.Status.ViewSpeed);
        // Both are hidden because nothing here asks which one is open. The enum names serve as the
        // names of the stage objects.
        return Wait.All(manager.HideAsync(nameof(WindowType.DefaultWindow), duration), manager.HideAsync(nameof(WindowType.LargeWindow), duration));
    }
}

/// <summary>Shows or hides the row of buttons.</summary>
[ADVCommand("ボタン表示")]
public sealed class ADVCommandToggleButtonView : ADVCommandBase
{
    [ADVCommandParam(isRequired: true)] readonly int _isShow;

    public override Task DoCommandAsync(ADVCommandArgs args)
    {
        // Auto and skip mode end whether the buttons are shown or hidden.
        args.Status.AutoMode.Set(false);
        args.Status.SkipMode.Set(false);
        args.Provider.Get<ADVButtonManager>()!.ToggleButtonView(_isShow > 0);
        return Task.CompletedTask;
    }
}

/// <summary>Shows or hides the whole story. Who hides it twice has to show it twice.</summary>
[ADVCommand("ADV表示")]
public sealed class ADVCommandToggleRootView : ADVCommandBase
{
    [ADVCommandParam(isRequired: true)] readonly int _isShow;

    public override Task DoCommandAsync(ADVCommandArgs args)
    {
        var view = args.Provider.Get<ADVRootView>()!;
        return _isShow > 0 ? view.ShowAsync() : view.HideAsync();
    }
}
