/*
 * Schedules the message about full stamina when the game goes to the background or quits, and
 * clears the notifications when it starts or comes back. The time is worked out afresh at each
 * departure, and Register drops it if there is nothing to wait for or the player doesn't want it.
 */
using Framework.View.Utility;
using Kelm.Core.Utils;
using Kelm.Scene.Boot;
using Kelm.UseCase.UserStatus;

namespace Kelm.Notification;

/// <summary>Tells the player who is away that his stamina is full.</summary>
public sealed class LocalNotificationManager : Component
{
    static readonly TimeSpan s_morning = TimeSpan.FromHours(6);

    LocalNotification _localNotification = null!;
    ReactiveUserStatusModel? _userStatusModel;

    public static LocalNotification? Instance { get; private set; }

    public void RegisterNotifications() => Register(LocalNotificationKind.AllRecoveredStamina, SecondsUntilStaminaIsFull());

    protected override void OnStart()
    {
        Instance = _localNotification = OutsideServices.Notifications is { } service ? new AndroidLocalNotification(service) : new MockLocalNotification();
        this.OnApplicationToBackground().Subscribe(isAway =>
        {
            if (isAway) RegisterNotifications();
            else _localNotification.RemoveAll();
        });
        GameLoop.Quitting.Subscribe(_ => RegisterNotifications()).RegisterTo(DestroyToken);
        _localNotification.RemoveAll();
    }

    void Register(LocalNotificationKind kind, int seconds)
    {
        var wishes = LocalNotificationSaveData.Instance;
        // Less than one second means that stamina is full already or that there is none to speak
        // of.
        if (seconds < 1 || wishes.DisabledKinds.Contains(kind)) return;
        // Judged by the time of arrival, not of departure: at 22:00 a wait of 3 hours ends at
        // 01:00 and is dropped, one of 8 hours ends at 06:00 and is kept.
        if (wishes.MidnightDisabled && TimeUtility.Now.AddSeconds(seconds).TimeOfDay < s_morning) return;
        _localNotification.Add(kind, seconds);
    }

    /// <summary>0 when it is, or when nobody has logged in.</summary>
    int SecondsUntilStaminaIsFull()
    {
        _userStatusModel ??= UserStatusUseCaseFactory.Create().Get();
        if (_userStatusModel.Stamina.Value is not { } stamina || stamina.Current >= stamina.Max) return 0;
        // The next point has its own time, and only those after it take a full period. With 7 of
        // 10, 300 seconds a point and the next in 120 seconds, that is 120 + 2 * 300 = 720.
        return (int)(stamina.NextRecoverAt + (stamina.Max - stamina.Current - 1) * stamina.SecondPerRecover - TimeUtility.UnixTimeNow);
    }
}
