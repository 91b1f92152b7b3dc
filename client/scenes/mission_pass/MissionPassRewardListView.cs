/*
 * Draws the ranks of the pass as a horizontal list, with a normal and a premium reward in each
 * cell. A cell subscribes to the reactive values of its rank, so locks, buttons and received marks
 * follow later changes without a new SetList. A tap isn't handled here: it goes out through the
 * subjects of the list's view model, which the cell reaches as Context. UpdateData may run again
 * with another rank, and therefore starts by ending the subscriptions of the last one.
 */
using Kelm.Scene.MissionPass.ViewModel;
using Kelm.UIParts.Button;
using Kelm.UIParts.Reward;
using Kelm.UIParts.Scroll;
using Vintrel.List;

namespace Kelm.Scene.MissionPass.View;

/// <summary>The ranks side by side.</summary>
public sealed class MissionPassRewardListView
    : HorizontalGridListManager<MissionPassRewardListItemView, MissionPassRewardListItemViewModel, MissionPassRewardListViewModel>
{
    public Task InitializeAsync(MissionPassRewardListViewModel viewModel, int firstIndex)
    {
        Initialize(viewModel);
        // The first index is the current rank less 1, which is -1 for rank 0; that is raised to 0.
        SetList(viewModel.DataList, Math.Max(0, firstIndex));
        return Task.CompletedTask;
    }
}

/// <summary>A rank with what everybody gets, and what only a premium pass gives.</summary>
public sealed class MissionPassRewardListItemView : ListItemViewAnimation<MissionPassRewardListItemViewModel, MissionPassRewardListViewModel>
{
    readonly SceneObject _numberLine = null!;
    readonly RichLabel _itemNumberText = null!;
    readonly RewardIconView _normalItemInfoView = null!, _premiumItemInfoView = null!;
    readonly RichLabel _normalNumText = null!, _premiumNumText = null!;
    readonly SceneObject _normaLock = null!, _premiumLock = null!, _premiumUnpurchasedLock = null!;
    readonly SceneObject _normalReceivedView = null!, _premiumReceivedView = null!;
    readonly ButtonView _normalReceiveButtonView = null!, _premiumReceiveButtonView = null!;
    readonly SceneObject _normalHasView = null!, _premiumHasView = null!;
    readonly SceneObject _normalEmptyView = null!, _premiumEmptyView = null!;
    /// <summary>
    /// Holds the subscriptions for the rank shown at present. Clear empties it for the next rank,
    /// Dispose ends it for good.
    /// </summary>
    readonly CompositeDisposable _disposable = [];

    public override void UpdateData(MissionPassRewardListItemViewModel data)
    {
        // Has to come before the new subscriptions. Otherwise the former rank would go on changing
        // this cell, and a tap would be sent for both.
        _disposable.Clear();
        // The line leads on to the next rank, so the last one has none.
        _numberLine.IsOn = !data.IsLastItem;
        _itemNumberText.Text = $"{data.Rank}";
        // The combined value is of no use, it only signals that one of the two has changed;
        // ShowLocks reads both afresh. It also runs on subscribing, which sets the first state.
        data.IsCleared.CombineLatest(data.IsPremiumOpen, static (_, _) => Unit.Default).Subscribe(_ => ShowLocks(data)).AddTo(_disposable);
        ShowNormal(data);
        ShowPremium(data);
    }

    protected override void OnDestroyed()
    {
        _disposable.Dispose();
        base.OnDestroyed();
    }

    void ShowLocks(MissionPassRewardListItemViewModel data)
    {
        _normaLock.IsOn = !data.IsCleared.Value;
        // The premium side needs both the rank and the pass. On a reached rank without the premium
        // pass, the normal lock is off while both premium locks are on.
        _premiumLock.IsOn = !data.IsCleared.Value || !data.IsPremiumOpen.Value;
        _premiumUnpurchasedLock.IsOn = !data.IsPremiumOpen.Value;
        UpdateButtons(data);
    }

    /// <summary>
    /// Called from the locks as well as from the received marks, since the buttons depend on both
    /// and the two are subscribed separately.
    /// </summary>
    void UpdateButtons(MissionPassRewardListItemViewModel data)
    {
        _normalReceiveButtonView.Interactable = data.IsCleared.Value && !data.IsNormalReceived.Value;
        _premiumReceiveButtonView.Interactable = data.IsCleared.Value && data.IsPremiumOpen.Value && !data.IsPremiumReceived.Value;
    }

    void ShowNormal(MissionPassRewardListItemViewModel data)
    {
        _normalHasView.IsOn = data.HasNormalRewardData;
        _normalEmptyView.IsOn = !data.HasNormalRewardData;
        // Without a reward nothing is subscribed, so a tap on this side sends nothing.
        if (!data.HasNormalRewardData) return;
        ShowReward(data.NormalRewardData!, _normalItemInfoView, _normalNumText);
        data.IsNormalReceived.Subscribe(isReceived => ShowReceived(data, isReceived, _normalReceiveButtonView, _normalReceivedView)).AddTo(_disposable);
        // Sends the whole item, so that the receiver can mark it as received once the server has
        // answered.
        _normalReceiveButtonView.OnClick().Subscribe(_ => Context.OnNormalSelect.OnNext(data)).AddTo(_disposable);
    }

    void ShowPremium(MissionPassRewardListItemViewModel data)
    {
        _premiumHasView.IsOn = data.HasPremiumRewardData;
        _premiumEmptyView.IsOn = !data.HasPremiumRewardData;
        if (!data.HasPremiumRewardData) return;
        ShowReward(data.PremiumRewardData!, _premiumItemInfoView, _premiumNumText);
        data.IsPremiumReceived.Subscribe(isReceived => ShowReceived(data, isReceived, _premiumReceiveButtonView, _premiumReceivedView)).AddTo(_disposable);
        _premiumReceiveButtonView.OnClick().Subscribe(_ => Context.OnPremiumSelect.OnNext(data)).AddTo(_disposable);
    }

    /// <summary>
    /// Swaps the button for the received mark. It runs once on subscribing and again when the flag
    /// changes.
    /// </summary>
    void ShowReceived(MissionPassRewardListItemViewModel data, bool isReceived, ButtonView button, SceneObject received)
    {
        button.Object.IsOn = !isReceived;
        received.IsOn = isReceived;
        UpdateButtons(data);
    }

    static void ShowReward(RewardData reward, RewardIconView icon, RichLabel number)
    {
        icon.UpdateView(reward);
        // A single item is shown without a number; the number appears from 2 on.
        number.Object.IsOn = reward.RewardNum > 1;
        number.Text = ItemStrings.Count.Format(reward.RewardNum);
    }
}
