/*
 * Connects the buttons and lists of the pass with the server calls behind them. SubscribeTaps is
 * run at the end of InitializeAsync, when the view model is there. The handlers share one pattern:
 * they keep the view model in a local, await the answer, then set reactive values, and the
 * subscriptions of the other half of this class redraw the screen. UpdateCanReceiveFlag has to
 * follow a change of the received flags or mission states, because the counts are computed and not
 * observed.
 */
using Kelm.Core.Utils;
using Kelm.Popup.MissionPassConfirmRankUpPopup;
using Kelm.Popup.MissionPassPremiumPopup;
using Kelm.Scene.CardInfo;
using Kelm.Scene.MissionPass.ViewModel;
using Kelm.Scene.OpenAnimation;
using Kelm.Scene.RewardReceived;
using Kelm.UIParts.Popup;
using Kelm.UseCase.MissionPass;

namespace Kelm.Scene.MissionPass.View;

/// <summary>What the player can do here. Nothing on the screen changes before the server has answered.</summary>
public sealed partial class MissionPassSceneView
{
    void SubscribeTaps()
    {
        _viewModel.RewardListViewModel.OnNormalSelect.Subscribe(ReceiveNormalAsync).AddTo(_disposable);
        _viewModel.RewardListViewModel.OnPremiumSelect.Subscribe(ReceivePremiumAsync).AddTo(_disposable);
        var missions = _viewModel.MissionListViewModel;
        // One mission goes the same way as the button for all of them, as an array of one.
        missions.MissionDataContext.OnReceive.Subscribe(mission => ReceivePointsAsync([mission])).AddTo(_disposable);
        missions.MissionDataContext.OnChallenge.Subscribe(static condition => InnerLinkManager.Instance.EvalAsync(condition.InnerLink)).AddTo(_disposable);
        _chargeButton.OnClick().Subscribe(_ => OpenRankPurchaseAsync()).AddTo(_disposable);
        _buyPremiumPassButtonView.OnClick().Subscribe(_ => BuyPremiumAsync()).AddTo(_disposable);
        _rewardAllReceiveButtonView.OnClick().Subscribe(_ => ReceiveAllAsync()).AddTo(_disposable);
        // The list is asked for at the tap, not here, so missions received in the meantime are
        // left out.
        _missionAllReceiveButtonView.OnClick().Subscribe(_ => ReceivePointsAsync(missions.GetClearNotReceivedList())).AddTo(_disposable);
        var card = _viewModel.CardMaster;
        // The button is shown only if the picture of the pass leads to a card.
        _infoButtonView.Object.IsOn = card != null;
        if (card != null) _infoButtonView.OnClick().Subscribe(_ => CardInfoPresenter.ShowModuleAsync(new([card]))).AddTo(_disposable);
    }

    async Task ReceiveNormalAsync(MissionPassRewardListItemViewModel item)
    {
        // The field may be replaced by InitializeAsync during the await. The local stays with the
        // view model that the item came from.
        var viewModel = _viewModel;
        // Names the rank for the normal side and passes null for the premium side.
        // ReceivePremiumAsync does the reverse.
        var response = await viewModel.MissionPassUseCase.ReceiveRewardAsync(viewModel.MissionPassId, [item.Rank], null);
        // Reached only if the call didn't throw, so a failed receipt leaves the button as it was.
        item.IsNormalReceived.Set(true);
        viewModel.UpdateCanReceiveFlag();
        ShowReceived(response.ReceivedRewards);
    }

    async Task ReceivePremiumAsync(MissionPassRewardListItemViewModel item)
    {
        var viewModel = _viewModel;
        var response = await viewModel.MissionPassUseCase.ReceiveRewardAsync(viewModel.MissionPassId, null, [item.Rank]);
        item.IsPremiumReceived.Set(true);
        viewModel.UpdateCanReceiveFlag();
        ShowReceived(response.ReceivedRewards);
    }

    /// <summary>
    /// Collects both sides of the reached ranks into one request. With ranks 1 to 3 reached, rank 1
    /// already received and no premium pass, it sends 2 and 3 as normal and an empty premium list.
    /// </summary>
    async Task ReceiveAllAsync()
    {
        var viewModel = _viewModel;
        // An array, so the loop after the await marks the same items that the request was made
        // from.
        var reached = Array.FindAll(viewModel.RewardListViewModel.DataList, static item => item.IsCleared.Value);
        var normal = reached.Where(static item => !item.IsNormalReceived.Value && item.HasNormalRewardData);
        var premium = reached.Where(static item => item.IsPremiumOpen.Value && !item.IsPremiumReceived.Value && item.HasPremiumRewardData);
        var response = await viewModel.MissionPassUseCase.ReceiveRewardAsync(
            viewModel.MissionPassId, [.. normal.Select(static item => item.Rank)], [.. premium.Select(static item => item.Rank)]);
        foreach (var item in reached)
        {
            // Marks reached ranks without a reward too. The counts don't change by that, as they
            // also ask whether there is a reward.
            item.IsNormalReceived.Set(true);
            item.IsPremiumReceived.Set(item.IsPremiumOpen.Value);
        }
        viewModel.UpdateCanReceiveFlag();
        ShowReceived(response.ReceivedRewards);
    }

    static void ShowReceived(RewardResultGroup rewards) => RewardReceivedPresenter.ShowModuleAsync(new(rewards, isShowCardReward: true)).Forget();

    /// <summary>
    /// Trades finished missions for points, which may raise the rank.
    /// </summary>
    async Task ReceivePointsAsync(MissionData[] missions)
    {
        var viewModel = _viewModel;
        Api.MissionPass.Point.Receipt.Response response;
        // A cancelled call is caught only while the view itself tests true and one of the missions
        // has ended. The pass is then fetched anew, in place of a list that is out of date. Other
        // failures go on to the caller.
        try { response = await viewModel.MissionPassUseCase.ReceiveMissionPtAsync(viewModel.MissionPassId, missions); }
        catch (OperationCanceledException) when (this && Array.Exists(missions, static mission => mission.HasEnded()))
        {
            await InitializeAsync();
            return;
        }
        // Changes the very objects that the mission list holds, so it must come before the list is
        // sorted again and the waiting ones are counted.
        foreach (var mission in missions) mission.MissionStatus = MissionStatus.ClearReceived;
        await _missionListView.InitializeAsync(viewModel.MissionListViewModel);
        // A new rank unlocks its rewards through the subscription to CurrentRank.
        viewModel.UpdateRank(response.CurrentRank, response.NextRankPoint, response.CurrentPoint, response.MaxRank);
        viewModel.UpdateCanReceiveFlag();
    }

    async Task OpenRankPurchaseAsync()
    {
        var viewModel = _viewModel;
        var popup = new MissionPassConfirmRankUpPopupViewModel(
            viewModel.CurrentRank.Value, viewModel.MaxRank.Value, viewModel.NormalRewards, viewModel.PremiumRewards, viewModel.IsPremiumPassOpen.Value);
        // The popup only reports the count, and the purchase is made here. The subscription lasts
        // until ShowAsync has ended.
        using var _ = popup.OnPurchase.Subscribe(count => BuyRanksAsync(viewModel, count));
        await MissionPassConfirmRankUpPopup.ShowAsync(popup);
    }

    static async Task BuyRanksAsync(MissionPassSceneViewModel viewModel, uint count)
    {
        // The server call takes the rank to reach, not the number of ranks: from rank 12 with a
        // count of 3 it gets 15.
        var rank = viewModel.CurrentRank.Value + count;
        await MissionPassPurchaseUseCaseFactory.Create().PurchaseRank(viewModel.MissionPassId, rank);
        CommonPopup.ShowNoticeAsync(MissionPassMissionListItemViewStrings.MissionPassPurchased).Forget();
        // Unlocks the bought ranks at once, before the second request has brought the points.
        viewModel.CurrentRank.Set(rank);
        var pass = await viewModel.MissionPassUseCase.GetOrDefault(); // the points of the rank come with it
        viewModel.UpdateRank(pass.CurrentRank, pass.NextRankPoint, pass.CurrentPoint, pass.MaxRank);
    }

    async Task BuyPremiumAsync()
    {
        var viewModel = _viewModel;
        // Read before the popup opens, since the flag is set further down and would then tell
        // nothing.
        var wasLocked = !viewModel.IsPremiumPassOpen.Value;
        var result = await MissionPassPremiumPopup.ShowAsync(new(viewModel.MissionPassId, viewModel.CurrentPoint.Value));
        // Without a response nothing was bought, and the screen stays as it is.
        if (result.Response is not { } bought) return;
        // The subscription in SubscribeValues passes this on to the items, which removes their
        // premium locks.
        viewModel.IsPremiumPassOpen.Set(true);
        viewModel.UpdateRank(bought.CurrentRank, bought.NextRankPoint, bought.CurrentPoint, bought.MaxRank);
        if (wasLocked)
            OpenAnimationPresenter.ShowModuleAsync(new() { IsShowUnderTitleView = true, Title = OpenAnimationStrings.PurchaseMissionPassPremium }).Forget();
        viewModel.UpdateCanReceiveFlag(); // the premium rewards of the ranks behind wait now too
    }
}
