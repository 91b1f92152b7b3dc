using Framework.Utility;

namespace Kelm.UIParts.Popup;

/// <summary>How many layers of blurred popups lie over one another.</summary>
public static class PopupStackCounter
{
    static readonly ScopedData<int> s_scopes = new();

    public static int Current => s_scopes.Current.Value;

    /// <summary>One layer more until the handle is disposed.</summary>
    public static IDisposable Increment() => s_scopes.CreateScope(Current + 1);
}
