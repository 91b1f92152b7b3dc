/*
 * Lists the rewards of a star event and passes on which of them the player wants, without asking
 * the server itself. A tap on an item goes through the shared list context to the popup, which
 * joins it with the button for all rewards and sends both to OnReceive of its view model. The
 * presenter of the event does the receiving and marks the reward items. The popup watches those
 * items, so the list and the button follow by themselves.
 */
using Kelm.Core.AssetLoader;
using Kelm.Extensions;
using Kelm.Core.Utils;
using Kelm.Scene.QuestStarEvent.ViewModel;
using Kelm.UIParts.Button;
using Kelm.UIParts.Popup;
using Kelm.UIParts.Reward;
using Kelm.UIParts.Scroll;
using Vintrel.List;

namespace Kelm.Popup.QuestStarEventRewardPopup;

[MasterStringHolder]
public static class QuestStarEventRewardPopupStrings
{
    public static readonly MasterString PopupTitle = "累計報酬一覧";
}

/// <summary>What the stars of an event bring: to be taken one by one, or all at once.</summary>
public sealed class QuestStarEventRewardPopup : DefaultPopupContentBase<QuestStarEventRewardPopup, QuestStarEventRewardPopupViewModel>
{
    readonly Image _featureRewardImage = null!;
    readonly RichLabel _currentStarNumText = null!, _maxStarNumText = null!;
    readonly ButtonView _receiveAllButtonView = null!;
    readonly SceneObject _tooLate = null!;
    readonly QuestStarEventRewardPopupListView _listView = null!;

    public override async Task InitializeAsync(QuestStarEventRewardPopupViewModel viewModel)
    {
        PopupFrame.SetTitle(QuestStarEventRewardPopupStrings.PopupTitle);
        _currentStarNumText.Text = viewModel.CurrentStarCount.ToStringWithComma();
        _maxStarNumText.Text = viewModel.MaxStarCount.ToStringWithComma();
        // The mark and the button for all rewards take each other's place: exactly one of them is
        // on.
        _tooLate.IsOn = viewModel.IsTooLate;
        _receiveAllButtonView.Object.IsOn = !viewModel.IsTooLate;
        await _featureRewardImage.AssetLoadAndSetSpriteAsync(viewModel.FeatureImagePath);
        // Must be handed to the list before the items are filled, because they send their taps to
        // it.
        var context = new QuestStarEventRewardPopupListContext();
        _listView.Initialize(context);
        var rewards = viewModel.Rewards;
        // Not sorted yet: the query runs anew each time it is spread into the list below. False
        // comes before true, so received rewards go to the end. With needs of 10, 20 and 30 stars
        // and the first one received, the order is 20, 30, 10.
        var order = rewards.OrderBy(static reward => reward.IsReceived.Value).ThenBy(static reward => reward.Master.NeedStarNum);
        // Taking all rewards changes many items at once, and waiting a frame turns that into one
        // rebuild. The first filling of the list also comes from here.
        Observable.Merge(rewards.Select(static reward => reward.IsReceived)).DebounceFrame(1)
            .Subscribe(_ => _listView.SetList([.. order], 0)).RegisterTo(DestroyToken);
        // Recounted from all items, since the value that arrives tells of one reward only.
        Observable.Merge(rewards.Select(static reward => reward.CanReceive)).DebounceFrame(1)
            .Subscribe(_ => _receiveAllButtonView.Interactable = Array.Exists(rewards, static reward => reward.CanReceive.Value)).RegisterTo(DestroyToken);
        // A single reward is wrapped in an array, so that both ways give the same type and need
        // one handler.
        context.OnClickReceive.Select(static reward => (IEnumerable<QuestStarEventRewardItemViewModel>)[reward])
            .Merge(_receiveAllButtonView.OnClick().Select(_ => rewards.Where(static reward => reward.CanReceive.Value)))
            .Subscribe(viewModel.OnReceive.OnNext).RegisterTo(DestroyToken);
        await AddButtonAsync(PopupButtonData.Close);
    }
}

/// <summary>
/// Wraps values that are already worked out. IsTooLate is asked anew at each reading, while the
/// star counts stay as they were given.
/// </summary>
public sealed class QuestStarEventRewardPopupViewModel(
    EventMaster eventMaster, uint currentStarCount, uint maxStarCount, IEnumerable<QuestStarEventRewardItemViewModel> rewards)
{
    public AssetPath<Sprite> FeatureImagePath { get; } = eventMaster.RewardFeatureAssetPath;
    public bool IsTooLate => eventMaster.IsFinishedReceiveTerm();
    public uint CurrentStarCount => currentStarCount;
    public uint MaxStarCount => maxStarCount;
    /// <summary>
    /// A new array of the same item objects, so a receipt marked on an item shows here too.
    /// </summary>
    public QuestStarEventRewardItemViewModel[] Rewards { get; } = [.. rewards];

    /// <summary>What the player wants to have. Whoever opens the popup sees to it.</summary>
    public Subject<IEnumerable<QuestStarEventRewardItemViewModel>> OnReceive { get; } = new();
}

/// <summary>
/// Joins the list items to the popup, as an item doesn't know who listens.
/// </summary>
public sealed class QuestStarEventRewardPopupListContext
{
    public Subject<QuestStarEventRewardItemViewModel> OnClickReceive { get; } = new();
}

public sealed class QuestStarEventRewardPopupListView
    : VerticalGridListManager<QuestStarEventRewardPopupListItemView, QuestStarEventRewardItemViewModel, QuestStarEventRewardPopupListContext>;

public sealed class QuestStarEventRewardPopupListItemView : ListItemViewAnimation<QuestStarEventRewardItemViewModel, QuestStarEventRewardPopupListContext>
{
    readonly RewardIconView _rewardIconView = null!;
    readonly RichLabel _rewardNameText = null!, _needStarCountText = null!;
    readonly ButtonView _receiveButtonView = null!;
    readonly SceneObject _getMark = null!;
    /// <summary>
    /// Holds the subscriptions to the data shown now, not to the view's whole life.
    /// </summary>
    readonly CompositeDisposable _disposable = [];

    public override void UpdateData(QuestStarEventRewardItemViewModel data)
    {
        // A view can be given other data later. Without this, the earlier reward would go on
        // changing its button and mark, and one tap would ask for both. Clear, unlike Dispose,
        // leaves the collection usable.
        _disposable.Clear();
        var reward = data.Master.ToRewardData();
        _rewardIconView.UpdateView(reward);
        _rewardNameText.Text = reward.GetNameAndNum();
        _needStarCountText.Text = data.Master.NeedStarNum.ToStringWithComma();
        data.CanReceive.Subscribe(can => _receiveButtonView.Interactable = can).AddTo(_disposable);
        data.IsReceived.Subscribe(received => _getMark.IsOn = received).AddTo(_disposable);
        // Asks for the value at the moment of the tap, as it may have changed since the button was
        // drawn.
        _receiveButtonView.OnClick().Where(_ => data.CanReceive.Value).Subscribe(_ => Context.OnClickReceive.OnNext(data)).AddTo(_disposable);
    }

    protected override void OnDestroyed()
    {
        _disposable.Dispose();
        base.OnDestroyed();
    }
}
