using Kelm.Notification;

namespace Kelm.Scene.Boot;

/// <summary>
/// What phones have and computers don't: a build for phones brings these services along before the first scene. Here nothing
/// about the player leaves the machine.
/// </summary>
public static class OutsideServices
{
    public static IAnalyticsService? Analytics { get; set; }
    public static IPushService? Push { get; set; }
    public static IAttributionService? Attribution { get; set; }
    public static INotificationService? Notifications { get; set; }
}

public interface IAnalyticsService
{
    /// <summary>Puts right what it can of what it needs on this device, and tells what is still wrong. None: it can run.</summary>
    Task<string?> CheckAsync();

    bool IsCollecting { set; }
}

public interface IPushService
{
    void Start(string applicationId);

    /// <summary>Whether links in notifications open inside the game.</summary>
    bool OpensLinksInGame { set; }

    /// <summary>The system shows notifications only to those who have allowed them.</summary>
    bool NeedsPermission { get; }

    Task AskForPermissionAsync();

    /// <summary>By which the device is reached; empty until it is known.</summary>
    ReadOnlyReactiveValue<string> Token { get; }
}

public interface IAttributionService
{
    void Start(string appToken);
    Task AskForTrackingAsync();
    void SetDeviceToken(string token);
    void Send(AttributionEvent attributionEvent);
}

/// <summary>The device's own notifications. They go by number.</summary>
public interface INotificationService
{
    void DeleteChannels();
    void AddChannel(string id, string name, string description);

    /// <summary>Whether it is still to come or was shown.</summary>
    bool IsKnown(int id);

    void Send(int id, LocalNotificationObject notification, DateTimeOffset at);
    void Cancel(int id);
    void CancelAll();
}

/// <summary>A step of the player under the name that the service knows.</summary>
public sealed record AttributionEvent(string Id)
{
    public (double Price, string Currency)? Revenue { get; init; }
    public string? TransactionId { get; init; }
}
