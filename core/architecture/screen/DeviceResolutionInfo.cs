namespace Kelm.Core.UI;

/// <summary>Pixels and beats a second of a screen.</summary>
public readonly record struct Resolution(int Width, int Height, int RefreshRate = 0);

/// <summary>The size and the safe area that screens are laid out for. Upright readings, as while a device is being turned, are ignored.</summary>
public static class DeviceResolutionInfo
{
    static readonly Subject<Resolution> _onUpdateDeviceResolution = new();
    static Resolution? _overrideResolution;
    static Resolution? _deviceResolution;
    static Area _screenSafeArea;

    public static Observable<Resolution> OnUpdateDeviceResolution => _onUpdateDeviceResolution;
    public static Resolution DeviceResolution => _deviceResolution ??= GetDeviceResolution();

    /// <summary>Takes the place of the screen's size; none gives it back.</summary>
    public static void OverrideResolution(Resolution? resolution)
    {
        _overrideResolution = resolution;
        CheckUpdateDeviceResolution();
    }

    public static bool IsActualMachine() => true;

    public static void CheckUpdateDeviceResolution()
    {
        var now = GetDeviceResolution();
        if (now.Width < now.Height || (now.Width, now.Height) == (DeviceResolution.Width, DeviceResolution.Height)) return;
        _deviceResolution = now;
        _onUpdateDeviceResolution.OnNext(now);
    }

    public static void CheckUpdateScreenSafeArea()
    {
        var now = Screen.SafeArea;
        if (now.Width < now.Height || now == _screenSafeArea) return;
        _screenSafeArea = now;
        _onUpdateDeviceResolution.OnNext(DeviceResolution);
    }

    static Resolution GetDeviceResolution() => _overrideResolution ?? new(Screen.Width, Screen.Height);
}
