using Kelm.Presentation;

namespace Kelm.Popup.EventRewardPointLog;

/// <summary>Will list what each battle of a run has brought of an event's points.</summary>
public static class EventRewardPointLogPopup
{
    public static Task ShowAsync(EventRewardPointLogListItemViewModel[] rows) => UnfinishedScreen.ShowNoticeAsync();
}

/// <summary>The points of one battle.</summary>
public sealed class EventRewardPointLogListItemViewModel
{
    /// <summary>From 1.</summary>
    public int Number { get; set; }
    public uint BasePoint { get; set; }

    /// <summary>Percent.</summary>
    public uint EventBonusRate { get; set; }
    public uint TotalPoint { get; set; }
}
