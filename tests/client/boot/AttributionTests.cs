/*
 * Checks what reaches the attribution service from game events and from the push token. The test
 * class is itself both outside services: its constructor puts it into the static slots,
 * AttributionController.Initialize connects the game to them, and the lists record what arrives.
 * Dispose has to empty the slots and the event sender again, since they are static and would
 * outlive the test.
 */
using Kelm.Core.Utility;
using Kelm.Scene.Boot;
using static Tests.Master.MasterRows;

namespace Tests;

public sealed class AttributionTests : IAttributionService, IPushService, IDisposable
{
    readonly List<AttributionEvent> _sent = [];
    readonly List<string> _tokens = [];
    readonly ReactiveValue<string> _token = new("");

    public AttributionTests() => (OutsideServices.Attribution, OutsideServices.Push) = (this, this);

    public void Dispose()
    {
        (OutsideServices.Attribution, OutsideServices.Push) = (null, null);
        AttributionEventSenderHolder.SetEventSender(null);
    }

    [Fact]
    public void Only_steps_that_the_service_knows_are_reported()
    {
        // The table decides what is sent: the type and the parameter of an event pick a row, and
        // that row gives the id for the service.
        Load(
            Row<AttributionEventMaster>(new
            {
                Id = 1, AttributionEventType = AttributionEventType.StageClear, Parameter = "11", AttributionEventId = "eleven",
            }),
            Row<AttributionEventMaster>(new { Id = 2, AttributionEventType = AttributionEventType.StageClear, AttributionEventId = "any" }),
            Row<AttributionEventMaster>(new { Id = 3, AttributionEventType = AttributionEventType.TermsOfService, AttributionEventId = "" }),
            Row<AttributionEventMaster>(new { Id = 4, AttributionEventType = AttributionEventType.FirstPurchase, AttributionEventId = "first" }));
        // Lost and not queued: the expected list holds "eleven" once, from the same call after
        // Initialize.
        AttributionEventSenderHolder.SendEvent(AttributionEventType.StageClear, "11"); // nobody listens yet
        AttributionController.Initialize();
        AttributionEventSenderHolder.SendEvent(AttributionEventType.StageClear, "11");
        // No row names 12, and the row without a parameter does not step in for it, so "any" is
        // missing from the result.
        AttributionEventSenderHolder.SendEvent(AttributionEventType.StageClear, "12");
        AttributionEventSenderHolder.SendEvent(AttributionEventType.TermsOfService);
        AttributionEventSenderHolder.SendEvent(AttributionEventType.TutorialComplete);
        AttributionEventSenderHolder.SendPurchaseEvent(true, 160, "JPY", "t1");
        // Only a purchase flagged as the first is reported, with its price and transaction; this
        // one leaves no trace.
        AttributionEventSenderHolder.SendPurchaseEvent(false, 160, "JPY", "t2");
        Assert.Equal([new("eleven"), new("first") { Revenue = (160, "JPY"), TransactionId = "t1" }], _sent);
    }

    [Fact]
    public void A_token_that_comes_late_is_passed_on_once()
    {
        AttributionController.Initialize();
        // A second start must not add a second listener, or the token would be passed on twice.
        AttributionController.Initialize(); // after a return to the title
        _token.Set("device");
        Assert.Equal(["device"], _tokens);
    }

    void IAttributionService.Start(string appToken) { }
    Task IAttributionService.AskForTrackingAsync() => Task.CompletedTask;
    void IAttributionService.SetDeviceToken(string token) => _tokens.Add(token);
    void IAttributionService.Send(AttributionEvent attributionEvent) => _sent.Add(attributionEvent);

    void IPushService.Start(string applicationId) { }
    bool IPushService.OpensLinksInGame { set { } }
    bool IPushService.NeedsPermission => false;
    Task IPushService.AskForPermissionAsync() => Task.CompletedTask;
    /// <summary>
    /// Hands out the live value, so a token set after Initialize still reaches the listener.
    /// </summary>
    ReadOnlyReactiveValue<string> IPushService.Token => _token;
}
