namespace Vintrel.Input;

/// <summary>A second finger counts only while a screen asks for it.</summary>
public static class MultiTouchController
{
    static EnableCounter _counter = new();

    public static IDisposable EnableWithUsing() => _counter.EnableWithUsing();

    [StartHook]
    static void Initialize()
    {
        _counter = new();
        _counter.OnEnabled.Subscribe(static _ => Touches.AreSeveralAllowed = true);
        _counter.OnDisabled.Subscribe(static _ => Touches.AreSeveralAllowed = false);
        Touches.AreSeveralAllowed = false;
    }
}
