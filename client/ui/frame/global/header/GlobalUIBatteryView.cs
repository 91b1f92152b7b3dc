/*
 * While the view is enabled, timers read the battery every ten seconds and the clock every second
 * into two reactive values, whose subscriptions write the texts and images. Disabling ends all
 * four.
 */
using Vintrel;

namespace Kelm.Presentation;

/// <summary>Battery and clock of the device.</summary>
public sealed class GlobalUIBatteryView : Component
{
    readonly RichLabel _batteryText = null!;
    readonly RichLabel _clockText = null!;
    readonly Image _batteryLevel1Image = null!;
    readonly Image _batteryLevel2Image = null!;
    readonly Image _batteryLevel3Image = null!;
    /// <summary>
    /// In percent: a device reading of 0.456 becomes 46, a negative one 0.
    /// </summary>
    readonly ReactiveValue<uint> _batteryLevel = new();
    /// <summary>
    /// The hour is not kept, but read when the minute is drawn, since it normally turns together
    /// with it.
    /// </summary>
    readonly ReactiveValue<uint> _minute = new();
    CompositeDisposable _disposable = [];

    public void Initialize() => Object.IsOn = false;

    /// <summary>In percent.</summary>
    public static uint GetBatteryLevel() => (uint)Math.Round(Math.Max(Device.Battery, 0) * 100);

    /// <summary>
    /// The list is made anew each time, because a disposed one takes no more subscriptions.
    /// </summary>
    protected override void OnEnabled() => _disposable =
    [
        Every(10).Subscribe(_ => _batteryLevel.Set(GetBatteryLevel())),
        Every(1).Subscribe(_ => _minute.Set((uint)UnixTime.Device.GetLocalNow().Minute)), // the player's own clock, wherever he lives
        _batteryLevel.Subscribe(percent =>
        {
            _batteryText.Text = GlobalUIStrings.BatteryPercentValue.Format(percent);
            _batteryLevel1Image.Object.IsOn = true;
            // 19 percent lights one image, 20 to 80 two, and 81 three.
            _batteryLevel2Image.Object.IsOn = percent > 19;
            _batteryLevel3Image.Object.IsOn = percent > 80;
        }),
        _minute.Subscribe(minute => _clockText.Text = GlobalUIStrings.ClockText.Format(UnixTime.Device.GetLocalNow().Hour, minute)),
    ];

    protected override void OnDisabled() => _disposable.Dispose();

    static Observable<Unit> Every(int seconds) => Observable.Interval(TimeSpan.FromSeconds(seconds)).Prepend(Unit.Default);
}
