/*
 * Draws the rows of the present box, for waiting presents and for the log of received ones. The
 * two list classes at the top bind a row type to its data type and add nothing of their own. A
 * waiting row doesn't receive anything itself: a press sends its present through OnSelect of the
 * shared view model, to which the popup subscribes. History rows have no button and so take no
 * view model.
 */
using Kelm.Core.Utils;
using Kelm.UIParts.Button;
using Kelm.UIParts.Reward;
using Kelm.UIParts.Scroll;
using Vintrel.List;

namespace Kelm.Popup.PresentBox;

public sealed class PresentBoxPopupListView : VerticalGridListManager<PresentBoxPopupListItemView, PresentReward, PresentBoxPopupListViewModel>;

public sealed class PresentBoxPopupHistoryListView : VerticalGridListManager<PresentBoxPopupHistoryListItemView, PresentLog>;

/// <summary>A present that waits.</summary>
public sealed class PresentBoxPopupListItemView : ListItemViewAnimation<PresentReward, PresentBoxPopupListViewModel>
{
    readonly RewardIconView _rewardIconView = null!;
    readonly RichLabel _nameText = null!, _descriptionText = null!, _limitText = null!, _dateText = null!;
    readonly ButtonView _receiveButton = null!;
    /// <summary>
    /// Holds the click subscription of the present shown now. Setting a new one disposes the one
    /// before, so an updated row doesn't report an older present.
    /// </summary>
    readonly SerialDisposable _disposable = new();

    public override void UpdateData(PresentReward data)
    {
        _rewardIconView.UpdateView(data.RewardData);
        _nameText.Text = RewardDataHelper.GetName(data.RewardData);
        _descriptionText.Text = data.Message;
        // An ExpiredTime of 0 means no limit: the label is off, and the date that the next line
        // makes from 0 isn't seen.
        _limitText.Object.IsOn = data.ExpiredTime > 0;
        _limitText.Text = PresentBoxStrings.LimitTimeText.Format(TimeUtility.FromUnixTimeToLocalTime(data.ExpiredTime));
        _dateText.Text = PresentBoxStrings.CreateTimeText.Format(TimeUtility.FromUnixTimeToLocalTime(data.CreatedTime));
        _disposable.Disposable = _receiveButton.OnClick().Subscribe(_ => Context.OnSelect.OnNext(data));
    }

    protected override void OnDestroyed()
    {
        _disposable.Dispose();
        base.OnDestroyed();
    }
}

/// <summary>A present that the player has taken.</summary>
public sealed class PresentBoxPopupHistoryListItemView : ListItemViewAnimation<PresentLog>
{
    readonly RewardIconView _rewardIconView = null!;
    readonly RichLabel _nameText = null!, _descriptionText = null!, _dateText = null!;

    public override void UpdateData(PresentLog data)
    {
        _rewardIconView.UpdateView(data.RewardData);
        _nameText.Text = RewardDataHelper.GetName(data.RewardData);
        _descriptionText.Text = data.Message;
        _dateText.Text = PresentBoxStrings.ReceivedTimeText.Format(TimeUtility.FromUnixTimeToLocalTime(data.ReceivedTime));
    }
}
