/*
 * Sets the device's sleep timeout to never and returns a handle that restores the earlier value.
 */
namespace Kelm.Core;

/// <summary>Keeps the screen from going dark.</summary>
public static class ScreenSleepTimeoutController
{
    const int Never = -1;

    public static IDisposable SetNeverSleepWithUsing()
    {
        // Each handle restores what it found, so dispose nested ones in reverse order.
        var before = Device.SleepTimeout;
        Device.SleepTimeout = Never;
        return Disposable.Create(before, static timeout => Device.SleepTimeout = timeout);
    }

    public static void SetNeverSleepUntilDestroy(Component component) => SetNeverSleepWithUsing().RegisterTo(component.DestroyToken);
}
