/*
 * Starts the attribution service, passes it the device's push token and installs the sender for
 * the player's steps. The sender looks each step up in the master data and reports it under the id
 * found there; without a service none of this is set up.
 */
using Kelm.Core.Property;
using Kelm.Core.Utility;

namespace Kelm.Scene.Boot;

public static class AttributionController
{
    /// <summary>
    /// Kept so that a second Initialize can end the first subscription; otherwise each token would
    /// be passed on twice.
    /// </summary>
    static IDisposable? s_tokens;

    public static void Initialize()
    {
        if (OutsideServices.Attribution is not { } attribution) return;
        attribution.Start(BuildSettings.AttributionAppToken);
        attribution.AskForTrackingAsync().Forget();
        s_tokens?.Dispose(); // every return to the title comes by here
        s_tokens = OutsideServices.Push?.Token.Where(static token => token != "").Subscribe(attribution.SetDeviceToken);
        AttributionEventSenderHolder.SetEventSender(new AttributionEventSender(attribution));
    }
}

/// <summary>Reports a step of the player if the master data have a name for it.</summary>
public sealed class AttributionEventSender(IAttributionService service) : IAttributionEventSender
{
    /// <summary>
    /// Without a parameter the first row of the type is taken, whatever its own parameter; with
    /// one, both must match.
    /// </summary>
    public void SendEvent(AttributionEventType eventType, string? parameter) =>
        Send(row => row.AttributionEventType == eventType && (string.IsNullOrEmpty(parameter) || row.Parameter == parameter), static id => new(id));

    public void SendPurchaseEvent(bool isFirstPurchase, double price, string currencyCode, string transactionId)
    {
        var type = isFirstPurchase ? AttributionEventType.FirstPurchase : AttributionEventType.Purchase;
        Send(row => row.AttributionEventType == type, id => new(id) { Revenue = (price, currencyCode), TransactionId = transactionId });
    }

    /// <summary>Never gets in the way of the game.</summary>
    void Send(Func<AttributionEventMaster, bool> isMeant, Func<string, AttributionEvent> create)
    {
        try
        {
            // A missing row or an empty id means that the step isn't reported.
            if (AttributionEventMaster.Table.All.FirstOrDefault(isMeant)?.AttributionEventId is { Length: > 0 } id) service.Send(create(id));
        }
        catch (Exception e) { Debug.LogException(e); }
    }
}
