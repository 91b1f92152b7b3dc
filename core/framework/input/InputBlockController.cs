namespace Vintrel.Input;

/// <summary>Keeps touches from the screen while anybody holds the block.</summary>
public static class InputBlockController
{
    static readonly EnableCounter _counter = new();

    public static bool IsBlocking => _counter.Enabled;
    public static Observable<Unit> OnBlock => _counter.OnEnabled;
    public static Observable<Unit> OnRelease => _counter.OnDisabled;

    public static bool IsDebugMode
    {
        get => _counter.DebugHeader != null;
        set => _counter.DebugHeader = value ? "InputBlock" : null;
    }

    public static void Block() => _counter.Enable();
    public static void Release(int releaseCount = 1) => _counter.Disable(releaseCount);
    public static void ForceRelease() => _counter.ForceDisable();
    public static IDisposable BlockWithUsing() => _counter.EnableWithUsing();

    /// <summary>Lets touches through until the handle is disposed: for a popup that appears during a block.</summary>
    public static IDisposable TempReleaseWithUsing() => _counter.TempDisableWithUsing();
}
