namespace Kelm.Core.Utility;

/// <summary>Tells a service which campaign brought a player, and how far he came.</summary>
public interface IAttributionEventSender
{
    void SendEvent(AttributionEventType eventType, string? parameter);
    void SendPurchaseEvent(bool isFirstPurchase, double price, string currencyCode, string transactionId);
}

/// <summary>Passes events on to the service there is, if any.</summary>
public static class AttributionEventSenderHolder
{
    static IAttributionEventSender? _sender;

    public static void SetEventSender(IAttributionEventSender? sender) => _sender = sender;
    public static void SendEvent(AttributionEventType eventType, string? parameter = null) => _sender?.SendEvent(eventType, parameter);

    public static void SendPurchaseEvent(bool isFirstPurchase, double price, string currencyCode, string transactionId) =>
        _sender?.SendPurchaseEvent(isFirstPurchase, price, currencyCode, transactionId);
}
