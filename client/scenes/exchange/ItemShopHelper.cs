/*
 * Carries out one confirmed trade in the item shop and shows its result. A sold out offer ends in
 * a notice and null, and the shop's presenter takes null as a sign to leave its view as it is.
 * Otherwise the trade is sent with the chosen count, and the response decides between the card and
 * the item display.
 */
using Api.ItemTrade.List;
using Kelm.Popup.CompleteExchangeTradeCard;
using Kelm.Popup.CompleteExchangeTradeItem;
using Kelm.Popup.ItemShopTradeRewardConfirm;
using Kelm.Scene.RewardReceived;
using Kelm.UIParts.Popup;
using Kelm.UseCase.ExchangeTrade;

namespace Kelm.Scene.ItemShop;

public static class ItemShopHelper
{
    /// <summary>Makes a trade that the player has agreed to, and shows what it brought. Null when the offer is sold out.</summary>
    public static async Task<Api.ItemTrade.Trade.Response?> OnTradeAsync(TradeReward tradeReward, ItemShopTradeModel result)
    {
        var offer = result.TradeRewardModel;
        // Checked before the request, so a sold out offer never reaches the trade use case.
        if (offer.IsSoldOut)
        {
            await CommonPopup.ShowNoticeAsync(ItemShopTradeRewardConfirmPopupStrings.OverPurchaseCount);
            return null;
        }
        var response = await ExchangeTradeUseCaseFactory.Create().TradeAsync(tradeReward, result.SelectedCount);
        // Goes by what the response contains and not by the offer's type. A null or empty card
        // array leads to the item popup.
        if (response.RewardResult.UserCards is { Length: > 0 })
        {
            await RewardReceivedPresenter.ShowModuleAsync(new(response.RewardResult, isShowCardReward: true));
            // The remaining count and limit come from the response, as the offer was read before
            // the trade. The popup isn't awaited, so the caller can renew the shop while it is
            // open.
            CompleteExchangeTradeCardPopup.ShowAsync(new(offer, response.TimesRemain, response.TimesLimit)).Forget();
        }
        else CompleteExchangeTradeItemPopup.ShowAsync(new(offer, result.SelectedCount)).Forget();
        return response;
    }
}
