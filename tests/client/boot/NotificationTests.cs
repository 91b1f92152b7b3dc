/*
 * Checks when the notice of full stamina is planned and when it is withdrawn. The class stands in
 * for the device's notification service and keeps planned notices by id, while Leave sets the
 * stamina and pauses the game, which makes the manager plan anew.
 */
using Kelm.Notification;
using Kelm.Scene.Boot;
using Kelm.UseCase.UserStatus;
using Model.User;

namespace Tests;

public sealed class NotificationTests : INotificationService, IDisposable
{
    const int SecondPerRecover = 300;

    readonly PlayedDevice _device = new();
    readonly Dictionary<int, (string Title, int Seconds)> _coming = [];

    public NotificationTests()
    {
        OutsideServices.Notifications = this;
        // A notice left over from an earlier run, which the manager has to clear when it starts.
        _coming[0] = ("from the last run", 1);
        new SceneObject("Notifications").AddComponent<LocalNotificationManager>();
        GameLoop.Step(0.1f);
    }

    public void Dispose()
    {
        OutsideServices.Notifications = null;
        GameLoop.Start();
        _device.Dispose();
    }

    /// <summary>The next point comes in a minute.</summary>
    int? Leave(uint missing)
    {
        // Missing may be 0 to 20, as the subtraction is unsigned. Full stamina comes after 60
        // seconds plus 300 for each further point, so three missing points take 660.
        var stamina = new Stamina
        {
            Current = 20 - missing, Max = 20, SecondPerRecover = SecondPerRecover, NextRecoverAt = Kelm.Core.Utils.TimeUtility.UnixTimeNow + 60,
        };
        UserStatusUseCaseFactory.Create().Get().InternalUpdate(new UserStatus { LevelAndExp = new(), Stamina = stamina });
        GameLoop.Paused.OnNext(true);
        return _coming.TryGetValue(0, out var next) ? next.Seconds : null;
    }

    [Fact]
    public void Who_leaves_hears_when_his_stamina_is_full_and_who_is_there_does_not()
    {
        Assert.Empty(_coming);
        Assert.Null(Leave(0));
        Assert.Equal(60, Leave(1));
        Assert.Equal(60 + 2 * SecondPerRecover, Leave(3)); // in place of the first
        Assert.Equal("APが全回復しました！", _coming[0].Title);
        GameLoop.Paused.OnNext(false);
        Assert.Empty(_coming);
    }

    [Fact]
    public void Nobody_is_woken_who_wants_to_sleep()
    {
        LocalNotificationSaveData.Instance.MidnightDisabled = true;
        _device.Clock.Set(new(2024, 4, 10, 22, 0, 0));
        // Twenty missing points take 60 + 19 * 300 = 5760 seconds, or 1:36 hours.
        Assert.NotNull(Leave(20)); // for 23:36
        GameLoop.Paused.OnNext(false);
        _device.Clock.Set(new(2024, 4, 11, 4, 23, 59));
        // One second short of 6:00 still counts as night, so nothing is planned.
        Assert.Null(Leave(20));
        _device.Clock.Set(new(2024, 4, 11, 4, 24, 0));
        Assert.NotNull(Leave(20)); // for 6:00
    }

    void INotificationService.DeleteChannels() { }
    void INotificationService.AddChannel(string id, string name, string description) { }
    bool INotificationService.IsKnown(int id) => _coming.ContainsKey(id);
    /// <summary>
    /// Add throws on an id that is still planned, so the manager must cancel the old notice before
    /// it sends another.
    /// </summary>
    void INotificationService.Send(int id, LocalNotificationObject notification, DateTimeOffset at) =>
        _coming.Add(id, (notification.Title, (int)(at - Vintrel.UnixTime.Device.GetUtcNow()).TotalSeconds));
    void INotificationService.Cancel(int id) => _coming.Remove(id);
    void INotificationService.CancelAll() => _coming.Clear();
}
