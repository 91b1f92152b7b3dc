/*
 * Schedules and withdraws device notifications by kind. The base class loads the table of texts
 * and turns a kind into its entry; the subclasses do the sending, or nothing at all where the
 * device has no such service. The Android version registers its channels when it is built, before
 * anything can be sent through them.
 */
using Kelm.Scene.Boot;
using Vintrel;

namespace Kelm.Notification;

/// <summary>Messages that the device shows while the game is away.</summary>
public abstract class LocalNotification
{
    /// <summary>
    /// The position in the asset decides the kind: the first entry belongs to the kind with value
    /// 0. Since the device number is parsed from the entry's own Kind, both must agree. Without the
    /// asset the table is empty, and looking up a kind throws.
    /// </summary>
    protected IReadOnlyDictionary<LocalNotificationKind, LocalNotificationObject> Notifications { get; } =
        (Resources.Load<LocalNotificationObjects>("LocalNotificationObjects")?.Notifications ?? []).Index()
            .ToDictionary(static x => (LocalNotificationKind)x.Index, static x => x.Item);

    /// <param name="kind">What it is about.</param>
    /// <param name="elapsedTime">Seconds from now.</param>
    public void Add(LocalNotificationKind kind, int elapsedTime) => Add(Notifications[kind], elapsedTime);
    public void Remove(LocalNotificationKind kind) => Remove(Notifications[kind]);

    public abstract void Add(LocalNotificationObject notification, int elapsedTime);
    public abstract void Remove(LocalNotificationObject notification);

    /// <summary>Those to come and those that were shown.</summary>
    public abstract void RemoveAll();
}

/// <summary>For devices without notifications.</summary>
public sealed class MockLocalNotification : LocalNotification
{
    public override void Add(LocalNotificationObject notification, int elapsedTime) { }
    public override void Remove(LocalNotificationObject notification) { }
    public override void RemoveAll() { }
}

public sealed class AndroidLocalNotification : LocalNotification
{
    readonly INotificationService _service;

    public AndroidLocalNotification(INotificationService service)
    {
        _service = service;
        // The channels are built anew from the table each time, so one that has left the table
        // doesn't linger in the device's settings.
        service.DeleteChannels();
        foreach (var notification in Notifications.Values) service.AddChannel(notification.Id, notification.ChannelName, notification.ChannelDescription);
    }

    /// <summary>The device counts by its own clock, whatever the server's says.</summary>
    public override void Add(LocalNotificationObject notification, int elapsedTime)
    {
        // One number stands for one kind, so the earlier message is withdrawn before the new one
        // takes its place.
        if (_service.IsKnown(notification.IntId)) _service.Cancel(notification.IntId);
        _service.Send(notification.IntId, notification, UnixTime.Device.GetLocalNow().AddSeconds(elapsedTime));
    }

    public override void Remove(LocalNotificationObject notification) => _service.Cancel(notification.IntId);
    public override void RemoveAll() => _service.CancelAll();
}
