/*
 * Asks the player to confirm a draw. InitializeAsync writes the sentence about the cost, shows the
 * balance in crystals or in items, and then adds the buttons according to what the player has.
 * Only the Yes button of the last branch carries YesTaskId; a lack of crystals leads to
 * OfferCrystalsAsync instead, and an empty item balance to a button that can't be pressed.
 */
using Kelm.Core.AssetLoader;
using Kelm.Rule.AssetPathDefines;
using Kelm.Scene.Gacha;
using Kelm.Scene.Shop;
using Kelm.UIParts.Currency;
using Kelm.UIParts.Popup;
using Kelm.UseCase.UserStatus;

namespace Kelm.Popup.GachaConfirmPopup;

[MasterStringHolder]
public static class GachaConfirmPopupStrings
{
    public static readonly MasterString PopupTitle = "確認";
    /// <summary>
    /// Takes the name, the price and the number of draws, in this order: 3000 and 10 read 3,000個
    /// and 10回.
    /// </summary>
    public static readonly MasterString ConfirmMessage = "{0}を{1:#,##0}個消費して{2}回ガチャを引きますか？";
    /// <summary>
    /// Starts at {2} because it is formatted with the same three arguments as ConfirmMessage.
    /// </summary>
    public static readonly MasterString ConfirmMessageWithFree = "クリスタルを消費せずに{2}回ガチャを引きますか？";
    public static readonly MasterString WarningTextLackCurrency = "クリスタルが不足しています";
    public static readonly MasterString WarningTextLackItem = "{0}が不足しています。";
    public static readonly MasterString ButtonTextBuy = "購入する";
    public static readonly MasterString ConfirmLoadShopTitle = "クリスタル不足確認";
    public static readonly MasterString ConfirmLoadShopMessage = "所持クリスタルが不足しています\nクリスタルを購入しますか？";
    public static readonly MasterString SpecifiedCommercialText =
        "対価の支払い時期・方法　：　購入時。所持クリスタルによるお支払い\n　　　　　　　提供時期　：　即時　<color=#da2963>※購入後のキャンセル解除はできません</color>";
    /// <summary>
    /// Begins with a line break, as it is appended to SpecifiedCommercialText.
    /// </summary>
    public static readonly MasterString SpecifiedCommercialTermText = "\n　　　　　　　提供期間　：　{0:yyyy.MM.dd}〜{1:yyyy.MM.dd}";
    public static readonly MasterString ItemText = "{0:#,##0}";
}

/// <summary>
/// Hands on what the popup reads from the data model. It keeps no copies, so the balance is asked
/// for anew at each call.
/// </summary>
public sealed class GachaConfirmPopupViewModel(GachaDataModel dataModel)
{
    public GachaDataModel DataModel { get; } = dataModel;
    public uint Cost => DataModel.Master.Cost;
    public CostType CostType => DataModel.Master.CostType;
    public uint LotteryCount => DataModel.Master.LotteryCount;
    /// <summary>
    /// The item's own name comes first; a cost without an item falls back to the name of its type.
    /// </summary>
    public string CostTypeName => DataModel.CostItemMaster?.Name ?? DataModel.GetCostTypeName();
    public uint GetHavingCostValue() => DataModel.GetHavingCostValue();
}

/// <summary>Says what a draw costs and what is left after it. True when the player draws.</summary>
public sealed class GachaConfirmPopup : YesNoPopupContentBase<GachaConfirmPopup, GachaConfirmPopupViewModel>
{
    readonly RichLabel _consumeText = null!;
    readonly CurrencyConsumeView _currencyView = null!;
    readonly SceneObject _itemView = null!;
    readonly Image _itemIcon = null!;
    readonly RichLabel _itemCurrencyText = null!, _afterItemCurrencyText = null!;
    readonly SceneObject _guideMessage = null!;
    readonly RichLabel _messageText = null!;
    readonly SceneObject _underView = null!;
    readonly SceneObject _noEnoughView = null!;
    readonly RichLabel _specifiedCommercialText = null!;

    public override async Task InitializeAsync(GachaConfirmPopupViewModel viewModel)
    {
        var gacha = viewModel.DataModel;
        // Paid and free crystals share the same balance view, sales text and check for a shortage.
        // CostType.Item goes its own way through ShowTickets.
        var paysCrystals = viewModel.CostType is CostType.PaymentDia or CostType.FreeDia;
        PopupFrame.SetTitle(GachaConfirmPopupStrings.PopupTitle);
        _specifiedCommercialText.Object.IsOn = paysCrystals; // tickets aren't for sale
        _specifiedCommercialText.Text = GachaConfirmPopupStrings.SpecifiedCommercialText
            + (gacha.Group.IsEnableTerm() ? GachaConfirmPopupStrings.SpecifiedCommercialTermText.Format(gacha.StartAt, gacha.EndAt) : "");
        // The price alone chooses the sentence: a cost of 0 takes the one that names no amount.
        _consumeText.Text = (viewModel.Cost != 0 ? GachaConfirmPopupStrings.ConfirmMessage : GachaConfirmPopupStrings.ConfirmMessageWithFree)
            .Format(viewModel.CostTypeName, viewModel.Cost, viewModel.LotteryCount);
        _currencyView.Object.IsOn = paysCrystals;
        _itemView.IsOn = viewModel.CostType == CostType.Item;
        _underView.IsOn = paysCrystals;
        _guideMessage.IsOn = viewModel.CostType == CostType.FreeDia;
        // Must run before IsEnough is read further down, since that answer depends on the balance
        // and cost handed over here.
        if (paysCrystals) _currencyView.UpdateView(UserStatusUseCaseFactory.Create().Get(), viewModel.CostType, (int)viewModel.Cost);
        if (viewModel.CostType == CostType.Item) ShowTickets(viewModel);

        // Added ahead of the branches, so that Cancel is there in each case and comes before Yes.
        await AddButtonAsync(PopupButtonData.Cancel);
        var lacksCrystals = paysCrystals && !_currencyView.IsEnough;
        var lacksTickets = viewModel.CostType == CostType.Item && viewModel.GetHavingCostValue() == 0;
        _noEnoughView.IsOn = lacksCrystals || lacksTickets;
        if (lacksCrystals)
        {
            _messageText.Text = GachaConfirmPopupStrings.WarningTextLackCurrency;
            // Has no YesTaskId, so pressing it isn't reported as a wish to draw. The offer starts
            // when the popup hides, and it isn't awaited because the callback returns nothing.
            await AddButtonAsync(PopupButtonData.Yes, onHideAction: static () => OfferCrystalsAsync().Forget());
        }
        else if (lacksTickets)
        {
            // The item is taken to exist, because the cost type is Item in this branch.
            _messageText.Text = GachaConfirmPopupStrings.WarningTextLackItem.Format(gacha.CostItemMaster!.Name);
            (await AddButtonAsync(PopupButtonData.Yes)).ButtonView.Interactable = false;
        }
        else await AddButtonAsync(PopupButtonData.Yes, YesTaskId);
    }

    /// <summary>
    /// To be called for CostType.Item only, as it relies on CostItemMaster being set.
    /// </summary>
    void ShowTickets(GachaConfirmPopupViewModel viewModel)
    {
        var having = viewModel.GetHavingCostValue();
        _itemIcon.AssetLoadAndSetSprite(new(AssetPathReward.GetIconPath(viewModel.DataModel.CostItemMaster!)));
        _itemCurrencyText.Text = GachaConfirmPopupStrings.ItemText.Format(having);
        // Widened to long before subtracting, because both numbers are uint: 2 - 5 would wrap
        // round to 4,294,967,293 instead of giving -3.
        _afterItemCurrencyText.Text = GachaConfirmPopupStrings.ItemText.Format((long)having - viewModel.Cost);
    }

    /// <summary>
    /// Static, so it needs nothing of the popup, which is hiding when this starts. The player is
    /// asked once more, and the shop opens only after a yes.
    /// </summary>
    static async Task OfferCrystalsAsync()
    {
        var wantsCrystals = await CommonPopup.ShowConfirmAsync(
            GachaConfirmPopupStrings.ConfirmLoadShopTitle, GachaConfirmPopupStrings.ConfirmLoadShopMessage,
            PopupButtonData.Decision(GachaConfirmPopupStrings.ButtonTextBuy));
        if (wantsCrystals) await ShopPresenter.ShowModuleAsync(new(true, ShopCategoryType.Crystal));
    }
}
