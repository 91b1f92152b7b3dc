using Kelm.Core.Utils;
using MockServer.Logic;

namespace MockServer.Local;

static class Events
{
    public static void CheckType(uint eventId, EventType type)
    {
        if (EventMaster.GetOrDefault(eventId)?.EventType != type) throw Refusal.Because(Refusal.OtherState);
    }

    /// <summary>What is fought or walked ends with the event's play; its episodes can still be read.</summary>
    public static void CheckPlayTerm(uint eventId)
    {
        if (EventMaster.GetOrDefault(eventId)?.IsPlayTerm() != true) throw Refusal.Because("このイベントの開催期間は終了しました");
    }

    /// <summary>For some days after the play things can still be traded and received.</summary>
    public static void CheckReceiveTerm(uint eventId)
    {
        if (EventMaster.GetOrDefault(eventId) is not { } ofEvent || !TimeUtility.IsNowBetween(ofEvent.PlayStartAt, ofEvent.ReceiveEndAt))
            throw Refusal.Because("このイベントの受け取り期間は終了しました");
    }
}
