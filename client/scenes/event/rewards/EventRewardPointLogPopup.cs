/*
 * Shows a table of event points, one row for each battle, in the order the caller gives. The popup
 * gets finished rows and hands them to the grid as they are; nothing is fetched, sorted or summed
 * here. EventRewardPointLogListItemView formats the number, base points, bonus rate and total of a
 * row, each with its own string.
 */
using Kelm.UIParts.Popup;
using Kelm.UIParts.Scroll;
using Vintrel.List;

namespace Kelm.Popup.EventRewardPointLog;

[MasterStringHolder]
public static class EventRewardPointLogPopupStrings
{
    public static readonly MasterString Title = "獲得ポイント内訳";
    public static readonly MasterString Number = "{0}<size=-12>周目";
    public static readonly MasterString BasePoint = "{0:#,##0}pt";
    public static readonly MasterString EventBonusRate = "＋{0}%";
    public static readonly MasterString TotalPoint = "{0:#,##0}pt";
}

/// <summary>What each battle of a run has brought of an event's points.</summary>
public sealed class EventRewardPointLogPopup : DefaultPopupContentBase<EventRewardPointLogPopup, EventRewardPointLogListItemViewModel[]>
{
    readonly EventRewardPointLogListView _listView = null!;

    public override async Task InitializeAsync(EventRewardPointLogListItemViewModel[] rows)
    {
        PopupFrame.SetTitle(EventRewardPointLogPopupStrings.Title);
        _listView.Initialize(default);
        _listView.SetList(rows);
        await AddButtonAsync(PopupButtonData.Close);
    }
}

public sealed class EventRewardPointLogListView : VerticalGridListManager<EventRewardPointLogListItemView, EventRewardPointLogListItemViewModel>;

public sealed class EventRewardPointLogListItemView : ListItemViewAnimation<EventRewardPointLogListItemViewModel>
{
    readonly Image _background = null!;
    readonly Color[] _backgroundColors = [];
    readonly RichLabel _numberText = null!, _basePointText = null!, _eventBonusRateText = null!, _totalPointText = null!;

    public override void UpdateData(EventRewardPointLogListItemViewModel data)
    {
        // The colours take turns by row number. Number starts at 1, so with two colours the first
        // row gets index 1 and the second index 0. The array needs at least one colour, as a
        // remainder by 0 throws.
        _background.Color = _backgroundColors[data.Number % _backgroundColors.Length];
        _numberText.Text = EventRewardPointLogPopupStrings.Number.Format(data.Number);
        _basePointText.Text = EventRewardPointLogPopupStrings.BasePoint.Format(data.BasePoint);
        _eventBonusRateText.Text = EventRewardPointLogPopupStrings.EventBonusRate.Format(data.EventBonusRate);
        _totalPointText.Text = EventRewardPointLogPopupStrings.TotalPoint.Format(data.TotalPoint);
    }
}

/// <summary>The points of one battle.</summary>
public sealed class EventRewardPointLogListItemViewModel
{
    /// <summary>From 1.</summary>
    public int Number { get; set; }
    public uint BasePoint { get; set; }

    /// <summary>Percent.</summary>
    public uint EventBonusRate { get; set; }
    /// <summary>
    /// Set by whoever builds the row and not worked out from the base points and the rate, so the
    /// three must already agree.
    /// </summary>
    public uint TotalPoint { get; set; }
}
