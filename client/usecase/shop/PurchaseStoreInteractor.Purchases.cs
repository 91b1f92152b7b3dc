/*
 * Carries out purchases and hands over what they bring. PurchaseAsync takes a paid product from
 * the store listener to SendReceiptAsync, which has the server check the receipt, updates the
 * repositories and only then confirms the purchase to the store. SendPendingAsync sends earlier
 * purchases the same way and starts the store itself when needed, while buying through the store
 * needs InitStoreListenerAsync to have succeeded before. Free items and builds without purchasing
 * go straight to the server. A purchase and its waiting popup share one closeSignal, which either
 * side may complete.
 */
using System.Text.Json;
using Api.Purchase.List;
using Kelm.Core.Property;
using Kelm.Core.Reboot;
using Kelm.Core.Utility;
using Kelm.Sound;
using Kelm.UIParts.Popup;
using Kelm.UIParts.Popup.LayoutElement;
using Kelm.UseCase.Reward;
using Vintrel;

namespace Kelm.UseCase.Purchase;

// The player pays, the server hands over, and only then the store ends the purchase. Whatever fails on the way is made good by
// SendPendingAsync after the next start of the store.
sealed partial class PurchaseStoreInteractor
{
    const int CancelAfterMilliseconds = 10_000;

    /// <summary>A purchase that ends sooner needs no popup, which would only flash.</summary>
    const double PatienceSeconds = 0.3;

    public async Task<RewardResult[]?> PurchaseAsync(string productId)
    {
        if (!EnvProperties.IsEnablePurchase) return await DebugPurchaseAsync(productId);

        var closeSignal = new TaskCompletionSource();
        ShowPurchasingAsync(closeSignal).Forget();
        // The await has to stay inside the try, or neither the catches nor the finally would see
        // how the purchase ends. A cancelled wait leaves here as an OperationCanceledException,
        // and a failed receipt request is thrown on too, with the purchase still unconfirmed.
        try { return await SendReceiptAsync(await StartedStore.PurchaseAsync(productId)); }
        catch (IAPPurchaseFailureException e)
        {
            TellWhy(e.Reason);
            Log.Exception(e);
            return null;
        }
        catch (DeferredPurchaseSelectedException e)
        {
            ShowNotice(PurchaseStrings.DeferredPurchase);
            Log.Exception(e);
            return null;
        }
        finally { closeSignal.TrySetResult(); }
    }

    public async Task<RewardResult[]?> PurchaseFreeItemAsync(PurchaseItem freeItem)
    {
        try
        {
            await new Api.Shop.FreeReward.Receive.Request { FreeRewardItemId = freeItem.FreeRewardItemId }.ConnectAsync();
            // The answer of the request isn't read, so the results are built from the item's own
            // reward list, with nothing converted.
            return [.. freeItem.RewardDataList.Select(static reward => new RewardResult { Reward = reward, Converted = reward })];
        }
        catch (Exception e) when (e is not RebootApplicationException) { return FailPurchase(e); }
    }

    public async Task RestoreAsync()
    {
        // What the store reports during this call joins the listener's PendingProducts;
        // SendPendingAsync has to be called afterwards to hand it over.
        try { await StartedStore.RestoreAsync(); }
        catch (Exception e) when (e is not RebootApplicationException) { Log.Exception(e); }
    }

    public async Task<List<RewardResult>?> SendPendingAsync()
    {
        if (!EnvProperties.IsEnablePurchase) return null;
        try
        {
            using var renewal = Renewal.BeginWithUsing(); // nobody has tapped for this
            if (_storeListener == null && await InitStoreListenerAsync() == null) return null;
        }
        catch (OperationCanceledException) { return null; }
        // PendingProducts is a fresh array, so SendReceiptAsync can remove confirmed products from
        // the listener while the loop below runs.
        if (_storeListener!.PendingProducts is not { Length: > 0 } pending) return null;

        var results = new List<RewardResult>();
        try
        {
            // The first failure ends the loop. With three products and a failure at the second,
            // the results of the first are returned and the other two stay pending; a failure at
            // the first gives an empty list, not null.
            foreach (var product in pending) results.AddRange(await SendReceiptAsync(product) ?? []);
        }
        catch (Exception e) when (e is not RebootApplicationException) { Log.Exception(e); }
        return results;
    }

    async Task<RewardResult[]?> SendReceiptAsync(StoreProduct product)
    {
        using var receipt = JsonDocument.Parse(product.Receipt!);
        var response = await new Api.Purchase.Receipt.Request { Receipt = receipt.RootElement.GetProperty("Payload").GetString() }.ConnectAsync();
        // An invalid receipt ends the purchase too, or it would be sent again for ever.
        if (response.ResponseType is not (ShopResponseType.Success or ShopResponseType.Invalid))
            throw new InvalidOperationException($"The purchase waits: {response.ResponseType}.");

        // This comes before the confirmation: if the update throws, the store still holds the
        // purchase and it can be sent again.
        await RewardResultUseCaseFactory.Create().UpdateRepositoryAsync(response.ReceivedReward);
        // Read before the confirmation, since a store may clear it there, as SimulatedStore does.
        var transactionId = product.TransactionId;
        StartedStore.ConfirmPendingPurchase(product);
        // The purchase is closed by now, so a failing event is only logged; thrown on, it would
        // cost the caller the reward results.
        try
        {
            AttributionEventSenderHolder.SendPurchaseEvent(response.IsFirstPurchase, (double)product.LocalizedPrice, product.IsoCurrencyCode, transactionId);
        }
        catch (Exception e) { Log.Exception(e); }
        return response.ReceivedReward?.RewardResults;
    }

    /// <summary>For builds without a store.</summary>
    static async Task<RewardResult[]?> DebugPurchaseAsync(string productId)
    {
        try
        {
            var response = await new Api.Debug.Purchase.Request { ProductId = productId }.ConnectAsync();
            await RewardResultUseCaseFactory.Create().UpdateRepositoryAsync(response.ReceivedReward);
            return response.ReceivedReward.RewardResults;
        }
        catch (Exception e) when (e is not RebootApplicationException) { return FailPurchase(e); }
    }

    /// <summary>Stands there until the signal. The player may stop waiting when it takes long.</summary>
    async Task ShowPurchasingAsync(TaskCompletionSource closeSignal)
    {
        // A purchase that ends after 0.2 seconds has set the signal before the patience runs out,
        // and no popup is opened.
        await Wait.First(closeSignal.Task, Wait.Seconds(PatienceSeconds));
        if (!closeSignal.Task.IsCompleted) await VerticalLayoutPopupContent.ShowAsync(content => FillPurchasingAsync(content, closeSignal));
    }

    async Task FillPurchasingAsync(VerticalLayoutPopupContent content, TaskCompletionSource closeSignal)
    {
        content.PopupFrame.SetOutSideInteractable(false);
        content.PopupFrame.SetTitle(PurchaseStrings.PurchaseConfirmTitle);
        content.PopupFrame.AddCloseTask(closeSignal.Task);
        await content.AddTextAsync<TextElementNormal>(PurchaseStrings.PurchaseConfirmMessage);
        var cancel = (await content.AddButtonAsync(PopupButtonData.Cancel)).ButtonView;
        // Locked until AllowAsync opens it ten seconds later, so that a purchase of normal length
        // isn't abandoned.
        cancel.Interactable = false;
        cancel.OnClick(SE.None).Subscribe(_ =>
        {
            // Once the store has reported the payment this changes nothing, and the receipt is
            // still sent; only the popup goes away.
            _storeListener?.CancelPurchase();
            closeSignal.TrySetResult();
        });
        // Not awaited, or filling the popup would itself take ten seconds.
        AllowAsync().Forget();

        async Task AllowAsync()
        {
            await Wait.Delay(CancelAfterMilliseconds);
            // The purchase may have ended long before, and the button with its popup, hence the
            // test.
            if (cancel) cancel.Interactable = true;
        }
    }

    static RewardResult[]? FailPurchase(Exception e)
    {
        CommonPopup.ShowError(PurchaseStrings.FailedPurchase);
        Log.Exception(e);
        return null;
    }

    static void TellWhy(PurchaseFailureReason reason)
    {
        // Reasons with a text of their own give a notice; the others, PaymentDeclined for one,
        // share the general error.
        switch (reason)
        {
            case PurchaseFailureReason.ExistingPurchasePending: ShowNotice(PurchaseStrings.ExistingPurchasePending); break;
            case PurchaseFailureReason.UserCancelled: ShowNotice(PurchaseStrings.UserCancelled); break;
            case PurchaseFailureReason.DuplicateTransaction: ShowNotice(PurchaseStrings.DuplicateTransaction); break;
            default: CommonPopup.ShowError(PurchaseStrings.FailedPurchase); break;
        }
    }

    static void ShowNotice(string text) => CommonPopup.ShowNoticeAsync(text).Forget();
}
