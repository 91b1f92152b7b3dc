/*
 * Shows one exchange popup as soon as the component starts, so that its look can be checked
 * without a real trade. ShowAsync builds an offer from the master data of the chosen id, with
 * limit and remaining count set freely, and opens the popup of the chosen kind.
 */
using Kelm.DataModel.ExchangeTradeInfo;
using Kelm.Popup.CompleteExchangeTradeCard;
using Kelm.Popup.CompleteExchangeTradeItem;
using Kelm.Popup.ConfirmExchangeTradeCard;
using Kelm.Popup.ConfirmExchangeTradeItem;
using Kelm.Popup.ItemShopTradePaintConfirm;
using Kelm.Popup.ItemShopTradeRewardConfirm;
using Kelm.UIParts.ItemTrade;

namespace Kelm.Scene.ItemShop;

/// <summary>Opens a popup of the exchange with one of its offers, to look at it.</summary>
public sealed class ExchangePopupSample : Component
{
    readonly Kind _kind;
    readonly uint _offer, _limit, _remain;

    enum Kind { ConfirmCard, CompleteCard, ConfirmItem, CompleteItem, ConfirmReward, ConfirmPaint }

    protected override void OnStart() => ShowAsync().Forget();

    Task ShowAsync()
    {
        var trade = ItemTradeMaster.Get(_offer);
        // Cost and group come from the master data, so the popup shows real values. The end lies
        // as far ahead as a long can reach.
        var model = new TradeRewardModel(new()
        {
            ItemTradeMasterId = _offer,
            ItemTradeGroupId = trade.ItemTradeGroupId,
            Cost = trade.Cost,
            TimesLimit = _limit,
            TimesRemain = _remain,
            EndAt = long.MaxValue,
        });
        // The offer must suit the kind: the card popups read its reward as a card. The answer of a
        // confirm popup is dropped, so agreeing sends nothing from here.
        return _kind switch
        {
            Kind.ConfirmCard => ConfirmExchangeTradeCardPopup.ShowAsync(new(new ExchangeTradeCardDataModel(model.Data, model.CostItemMaster))),
            Kind.CompleteCard => CompleteExchangeTradeCardPopup.ShowAsync(new(model, _remain, _limit)),
            Kind.ConfirmItem => ConfirmExchangeTradeItemPopup.ShowAsync(new(model)),
            Kind.CompleteItem => CompleteExchangeTradeItemPopup.ShowAsync(new(model, 3)),
            Kind.ConfirmReward => ItemShopTradeRewardConfirmPopup.ShowAsync(new(model)),
            _ => ItemShopTradePaintConfirmPopup.ShowAsync(new(model)),
        };
    }
}
