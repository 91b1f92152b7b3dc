/*
 * Asks for a last confirmation before an item is bought with crystals. InitializeAsync shows the
 * item, its price and the legal text, and decides from the player's balance what the decision
 * button does. With enough crystals the button buys and reports the response through OnPurchase;
 * otherwise it offers the way to the crystal shop through OnOpenShop. The caller must subscribe to
 * both before showing the popup, as ShopSceneView does.
 */
using Kelm.Scene.Shop.Item;
using Kelm.UIParts.Currency;
using Kelm.UIParts.Popup;
using Kelm.UseCase.ShopItem;
using Kelm.UseCase.UserStatus;

namespace Kelm.Popup.ShopItemPurchaseConfirm;

[MasterStringHolder]
public static class ShopItemPurchaseConfirmPopupStrings
{
    /// <summary>
    /// Begins with the counter for the crystals, so it has to follow the number directly.
    /// </summary>
    const string Payment = "個\n対価の支払い時期・方法　：　購入時・所持クリスタルによるお支払い\n　　　　　　　提供時期　：　即時　<color=#da2963>※購入後のキャンセル解除はできません</color>";

    public static readonly MasterString PopupTitle = "詳細";
    public static readonly MasterString PurchaseButton = "購入する";
    public static readonly MasterString ConfirmLoadShopTitle = "クリスタル不足確認";
    public static readonly MasterString ConfirmLoadShopMessage = "所持クリスタルが不足しています\nクリスタルを購入しますか？";
    public static readonly MasterString OverPurchaseCount = "購入回数上限を超えているため\n購入できませんでした";
    /// <summary>
    /// Both variants take the price as their one argument; they differ in whether the crystals must
    /// be paid ones.
    /// </summary>
    public static readonly MasterString SpecifiedCommercial = "　　　　サービスの対価　：　クリスタル{0:#,##0}" + Payment;
    public static readonly MasterString SpecifiedCommercialWithPayment = "　　　　サービスの対価　：　クリスタル（有償）{0:#,##0}" + Payment;
}

public sealed class ShopItemPurchaseConfirmPopupViewModel(ShopItemViewModal item)
{
    public ShopItemViewModal ShopItem { get; } = item;
    public ReactiveUserStatusModel UserStatusModel { get; } = UserStatusUseCaseFactory.Create().Get();

    /// <summary>It is bought.</summary>
    public Subject<Api.ShopItem.Purchase.Response> OnPurchase { get; } = new();

    /// <summary>The player would rather buy crystals first.</summary>
    public Subject<Unit> OnOpenShop { get; } = new();

    /// <summary>None for what is sold out.</summary>
    public async Task<Api.ShopItem.Purchase.Response?> PurchaseAsync() => ShopItem is { IsShowLimitTimes: true, CanPurchaseItem: false }
        ? null
        : await ShopItemUserCaseFactory.Create().PurchaseAsync(ShopItem.ShopItemData.Id, ShopItem.GetDiscountPrice());
}

/// <summary>The last word before crystals are spent.</summary>
public sealed class ShopItemPurchaseConfirmPopup : DefaultPopupContentBase<ShopItemPurchaseConfirmPopup, ShopItemPurchaseConfirmPopupViewModel>
{
    readonly ShopItemView _shopItem = null!;
    readonly CurrencyConsumeView _currencyView = null!;
    readonly SceneObject _noEnoughView = null!;
    readonly RichLabel _specifiedCommercialText = null!;

    public override async Task InitializeAsync(ShopItemPurchaseConfirmPopupViewModel viewModel)
    {
        // The same value is shown, compared with the balance, written into the legal text and sent
        // with the purchase, so the player agrees to the very price that is requested.
        var price = viewModel.ShopItem.GetDiscountPrice();
        var costType = viewModel.ShopItem.ShopItemData.CostType;
        PopupFrame.SetTitle(ShopItemPurchaseConfirmPopupStrings.PopupTitle);
        await _shopItem.InitializeAsync(viewModel.ShopItem);
        _currencyView.UpdateView(viewModel.UserStatusModel, costType, (int)price);
        // Has to follow UpdateView, which gives the currency view the balance and price to
        // compare. The button's handler keeps this result.
        var isEnough = _currencyView.IsEnough;
        _noEnoughView.IsOn = !isEnough;

        await AddButtonAsync(PopupButtonData.Cancel);
        var buy = await AddButtonAsync(PopupButtonData.Decision(ShopItemPurchaseConfirmPopupStrings.PurchaseButton));
        // The popup closes at the same tap: what begins here must not end with it.
        buy.ButtonView.OnClick().Subscribe(_ => (isEnough ? PurchaseAsync(viewModel) : AskForShopAsync(viewModel)).Forget()).RegisterTo(DestroyToken);
        _specifiedCommercialText.Text = (costType == CostType.PaymentDia
            ? ShopItemPurchaseConfirmPopupStrings.SpecifiedCommercialWithPayment
            : ShopItemPurchaseConfirmPopupStrings.SpecifiedCommercial).Format(price);
    }

    /// <summary>
    /// Static, with the view model passed in, so it uses nothing of the popup, which may be gone by
    /// then. No response, as for a sold-out item, leads to the notice, and OnPurchase stays silent.
    /// </summary>
    static async Task PurchaseAsync(ShopItemPurchaseConfirmPopupViewModel viewModel)
    {
        if (await viewModel.PurchaseAsync() is { } response) viewModel.OnPurchase.OnNext(response);
        else await CommonPopup.ShowNoticeAsync(ShopItemPurchaseConfirmPopupStrings.OverPurchaseCount);
    }

    /// <summary>
    /// Only a yes raises OnOpenShop, upon which the scene moves to the crystal tab. Any other
    /// answer ends here without an effect.
    /// </summary>
    static async Task AskForShopAsync(ShopItemPurchaseConfirmPopupViewModel viewModel)
    {
        var yes = PopupButtonData.Decision(ShopItemPurchaseConfirmPopupStrings.PurchaseButton);
        if (await CommonPopup.ShowConfirmAsync(
            ShopItemPurchaseConfirmPopupStrings.ConfirmLoadShopTitle, ShopItemPurchaseConfirmPopupStrings.ConfirmLoadShopMessage, yes))
            viewModel.OnOpenShop.OnNext(Unit.Default);
    }
}
