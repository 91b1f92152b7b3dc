/*
 * Tells the player which card a trade has brought, what it cost and what is left. The view model
 * joins the offer with the remaining count and the limit, which the caller passes in separately.
 * The popup reads it once in InitializeAsync, fills its texts and images and adds a single close
 * button. It answers nothing, since the trade is already done.
 */
using Kelm.UIParts.Card;
using Kelm.UIParts.Icon.AttributeIcon;
using Kelm.UIParts.ItemTrade;
using Kelm.UIParts.Popup;
using Kelm.UIParts.Reward;
using Kelm.UseCase.Item;

namespace Kelm.Popup.CompleteExchangeTradeCard;

[MasterStringHolder]
public static class CompleteExchangeTradeCardPopupStrings
{
    public static readonly MasterString PopupTitle = "肖像画獲得";
    /// <summary>
    /// The places are filled in the order cost item, cost, rarity, card name. The rarity stands
    /// right before the name, with nothing between them. A cost of 1500 reads 1,500.
    /// </summary>
    public static readonly MasterString Description = "{0}を<color=#da2963>{1:#,##0}</color>個消費して\n{2}{3}\nを獲得しました";
    public static readonly MasterString ExchangeableCount = "{0:#,##0}回";
    public static readonly MasterString NumberText = "{0:#,##0}";
}

/// <param name="remainCount">How often the card can still be had.</param>
/// <param name="limit">0 is no limit.</param>
public sealed class CompleteExchangeTradeCardPopupViewModel(TradeRewardModel model, uint remainCount, uint limit)
{
    /// <summary>
    /// The reward id of the offer is taken as a card id, so this view model fits only offers whose
    /// reward is a card.
    /// </summary>
    public CardMaster CardMaster { get; } = CardMaster.Get(model.TradeMaster.RewardId);
    public ItemMaster CostItemMaster => model.CostItemMaster;
    public string CostItemName => model.CostItemName;
    public uint Cost => model.Cost;
    public string RarityLabel => CardMaster.Rarity.ToLabel();
    public string CardAndKingName => CardMaster.CardAndKingName;
    public uint RemainCount => remainCount;
    public bool IsUnlimited => limit == 0;
    /// <summary>
    /// Asked anew at each read, so it gives what the player holds at that moment, not what was held
    /// when the view model was made.
    /// </summary>
    public uint CurrencyHoldings => UserItemUseCaseFactory.Create().GetNumber(CostItemMaster);
}

/// <summary>The card that the player has just traded for.</summary>
public sealed class CompleteExchangeTradeCardPopup : DefaultPopupContentBase<CompleteExchangeTradeCardPopup, CompleteExchangeTradeCardPopupViewModel>
{
    readonly RichLabel _descriptionText = null!, _holdingsText = null!, _exchangeableCountText = null!;
    readonly SceneObject _exchangeable = null!;
    readonly CardImageView _cardImageView = null!;
    readonly AttributeIconView _attributeIconView = null!;
    readonly Image _costItemImage = null!;

    public override Task InitializeAsync(CompleteExchangeTradeCardPopupViewModel viewModel)
    {
        PopupFrame.SetTitle(CompleteExchangeTradeCardPopupStrings.PopupTitle);
        _descriptionText.Text = CompleteExchangeTradeCardPopupStrings.Description
            .Format(viewModel.CostItemName, viewModel.Cost, viewModel.RarityLabel, viewModel.CardAndKingName);
        _holdingsText.Text = CompleteExchangeTradeCardPopupStrings.NumberText.Format(viewModel.CurrencyHoldings);
        // Written even for an offer without a limit; the next line then hides the whole block.
        _exchangeableCountText.Text = CompleteExchangeTradeCardPopupStrings.ExchangeableCount.Format(viewModel.RemainCount);
        _exchangeable.IsOn = !viewModel.IsUnlimited;
        _cardImageView.UpdateView(viewModel.CardMaster, CardImageMode.Default);
        _attributeIconView.UpdateView(viewModel.CardMaster.Attribute);
        _costItemImage.SetItemIcon(viewModel.CostItemMaster);
        return AddButtonAsync(PopupButtonData.Close);
    }
}
