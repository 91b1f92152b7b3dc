/*
 * Shows the offers that the view model has chosen, one in each prepared row, and closes itself
 * once a purchase is done or the player leaves for the shop. A tap on a row reaches Choose, which
 * opens a confirmation; its answer either runs PurchaseAsync or means that the shop was opened.
 * Both outcomes complete a task that the frame holds as a close task, and the id of that task
 * tells HandleResultAsync what to return. The server's answer travels through the view model, so
 * it must be stored there before the purchase task completes.
 */
using Api.MissionPass.Status.Purchase;
using Kelm.Core.Reboot;
using Kelm.Popup.MissionPassPurchaseConfirm;
using Kelm.Scene.Shop;
using Kelm.UIParts.Popup;
using Kelm.UseCase.MissionPass;
using Kelm.UseCase.Quest;

namespace Kelm.Popup.MissionPassPremiumPopup;

[MasterStringHolder]
public static class MissionPassPremiumPopupStrings
{
    public static readonly MasterString Title = "プレミアム";
    public static readonly MasterString NeedButtonText = "×{0:#,##0}(有償)";
    public static readonly MasterString TermText = "期間:〜{0:MM/dd}まで";
}

/// <param name="Response">None when nothing was bought.</param>
/// <param name="IsOpenShop">The player went to buy crystals.</param>
public readonly record struct MissionPassPremiumPopupResult(Response? Response, bool IsOpenShop);

/// <summary>Sells the finer grades of the season pass.</summary>
public sealed class MissionPassPremiumPopup : DefaultPopupContentBase<MissionPassPremiumPopup, MissionPassPremiumPopupViewModel, MissionPassPremiumPopupResult>
{
    public const int PurchaseTaskId = 1, OpenShopTaskId = 2;

    readonly MissionPassPremiumPopupListItemView[] _listItemViewList = [];
    readonly TaskCompletionSource _purchased = new(), _shopOpened = new();
    MissionPassPremiumPopupViewModel _viewModel = null!;

    public override async Task InitializeAsync(MissionPassPremiumPopupViewModel viewModel)
    {
        _viewModel = viewModel;
        PopupFrame.SetTitle(MissionPassPremiumPopupStrings.Title);
        PopupFrame.AddCloseTask(_purchased.Task, PurchaseTaskId);
        PopupFrame.AddCloseTask(_shopOpened.Task, OpenShopTaskId);
        // Zip ends with the shorter side: a row without an offer is left untouched, and an offer
        // without a row is not shown.
        foreach (var (view, item) in _listItemViewList.Zip(viewModel.PurchasePremiumDataList))
        {
            view.OnPurchase.Subscribe(Choose).RegisterTo(DestroyToken);
            await view.InitializeAsync(item);
        }
        await AddButtonAsync(PopupButtonData.Close);
    }

    /// <summary>
    /// The id alone decides: 1 gives the stored response and false, 2 gives null and true, and any
    /// other id gives null and false.
    /// </summary>
    public override Task<MissionPassPremiumPopupResult> HandleResultAsync(int closeTaskId) =>
        Task.FromResult(new MissionPassPremiumPopupResult(closeTaskId == PurchaseTaskId ? _viewModel.Response : null, closeTaskId == OpenShopTaskId));

    void Choose(MissionPassPremiumPopupListItemViewModel item)
    {
        var confirm = new MissionPassPurchaseConfirmPopupViewModel(item.ShopMaster);
        // TrySetResult accepts being called again, which can happen because each tap on a row
        // makes a new confirmation tied to the same task.
        confirm.OnOpenShop.Subscribe(_ => _shopOpened.TrySetResult()).RegisterTo(DestroyToken);
        confirm.OnPurchase.Subscribe(_ => PurchaseAsync(item.ShopMaster)).RegisterTo(DestroyToken);
        MissionPassPurchaseConfirmPopup.ShowAsync(confirm).Forget();
    }

    /// <summary>
    /// The steps run strictly in turn, and the popup may close only after the notice has been read.
    /// If the purchase itself throws, nothing below it runs: no notice appears, Response keeps its
    /// value and the popup stays open.
    /// </summary>
    async Task PurchaseAsync(MissionPassStatusShopMaster offer)
    {
        var response = await MissionPassPurchaseUseCaseFactory.Create().PurchaseStatus(_viewModel.MissionPassId, offer.MissionPassShopId);
        await RefreshStagesAsync();
        await CommonPopup.ShowNoticeAsync(string.Join('\n', TellOf(offer, response)));
        _viewModel.Response = response;
        _purchased.TrySetResult();
    }

    /// <summary>The pass may bring more plays. It is paid, whether they can be seen at once or not.</summary>
    static async Task RefreshStagesAsync()
    {
        // A failed refresh is only logged, so the notice and the result still follow a purchase
        // that has gone through. RebootApplicationException passes the filter and ends
        // PurchaseAsync too.
        try { await QuestStageDataUseCaseFactory.Create().UpdateQuestDataRepositoryAsync(isEmptyCheck: false); }
        catch (Exception failure) when (failure is not RebootApplicationException) { Log.Exception(failure); }
    }

    static IEnumerable<string> TellOf(MissionPassStatusShopMaster offer, Response response)
    {
        // The grade is the one just bought, and its zero bonuses get no line. With no points and 3
        // extra plays, the notice has two lines: the purchase and the 3 plays. The level line
        // tells the rank reached, taken from the response, not the points added.
        var grade = MissionPassStatusMaster.Get(offer.RewardMissionPassStatus);
        yield return ShopStrings.PurchasePass;
        if (grade.AddMissionPassPoint != 0) yield return ShopStrings.PurchasePassAddLevel.Format(response.CurrentRank);
        if (grade.AddQuestTimesLimit != 0) yield return ShopStrings.PurchasePassAddQuestTimesLimit.Format(grade.AddQuestTimesLimit);
    }
}
