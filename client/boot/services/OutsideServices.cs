namespace Kelm.Scene.Boot;

/// <summary>
/// Services of other companies. A build for phones brings its own along before the first scene; on a computer there are none,
/// and nothing about the player leaves the machine.
/// </summary>
public static class OutsideServices
{
    public static IAnalyticsService? Analytics { get; set; }
    public static IPushService? Push { get; set; }
    public static IAttributionService? Attribution { get; set; }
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

/// <summary>A step of the player under the name that the service knows.</summary>
public sealed record AttributionEvent(string Id)
{
    public (double Price, string Currency)? Revenue { get; init; }
    public string? TransactionId { get; init; }
}
