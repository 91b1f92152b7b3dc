/*
 * Shows the price, the balance after paying and the terms of sale, and asks for a final decision.
 * The popup buys nothing itself: it raises OnPurchase when the crystals suffice, and otherwise
 * offers the shop and raises OnOpenShop if the player agrees. Whoever creates the view model must
 * subscribe to both before showing the popup, since a Subject does not repeat past events to late
 * subscribers.
 */
using Kelm.Core.AssetLoader;
using Kelm.Scene.Shop;
using Kelm.UIParts.Currency;
using Kelm.UIParts.Popup;
using Kelm.UseCase.UserStatus;

namespace Kelm.Popup.MissionPassPurchaseConfirm;

[MasterStringHolder]
public static class MissionPassPurchaseConfirmPopupStrings
{
    public static readonly MasterString PopupTitle = "確認";
    public static readonly MasterString PurchaseButtonText = "購入する";
    public static readonly MasterString Price = "{0:#,##0}";
    public static readonly MasterString ImagePath = "MissionPass/Pass/{0}";
    /// <summary>
    /// In a raw literal the indentation of the closing quotes is cut from each line, so the quotes
    /// and the text must be moved together. The wide spaces belong to the text and line up its
    /// columns.
    /// </summary>
    public static readonly MasterString SpecifiedCommercial = """
        提供するサービスの分量 ：プレミアムパス一式
        対価の支払い時期・方法 ：プラットフォーム提供の支払方法に準ずる
        　　　　　　　提供時期 ：即時　  <color=#da2963>※購入後のキャンセル解除はできません</color>
        　　　　　　　提供時期 ：ご購入から1か月間（30日間）
        """;
    public static readonly MasterString ConfirmLoadShopTitle = "クリスタル不足確認";
    public static readonly MasterString ConfirmLoadShopMessage = "所持クリスタルが不足しています\nクリスタルを購入しますか？";
}

public sealed class MissionPassPurchaseConfirmPopupViewModel(MissionPassStatusShopMaster master)
{
    public MissionPassStatusShopMaster Master { get; } = master;
    public ReactiveUserStatusModel UserStatusModel { get; } = UserStatusUseCaseFactory.Create().Get();

    /// <summary>The player has gone to buy crystals.</summary>
    public Subject<Unit> OnOpenShop { get; } = new();

    /// <summary>The player can pay, and wants to.</summary>
    public Subject<Unit> OnPurchase { get; } = new();
}

/// <summary>The last word before a grade of the pass is paid for.</summary>
public sealed class MissionPassPurchaseConfirmPopup : DefaultPopupContentBase<MissionPassPurchaseConfirmPopup, MissionPassPurchaseConfirmPopupViewModel>
{
    readonly Image _image = null!;
    readonly RichLabel _priceText = null!;
    readonly CurrencyConsumeView _currencyConsumeView = null!;
    readonly SceneObject _noEnoughView = null!;
    readonly RichLabel _specifiedCommercialText = null!;

    public override async Task InitializeAsync(MissionPassPurchaseConfirmPopupViewModel viewModel)
    {
        var cost = viewModel.Master.NeedCurrency;
        PopupFrame.SetTitle(MissionPassPurchaseConfirmPopupStrings.PopupTitle);
        // The confirmation has a picture of its own, ConfirmResourceName, in the folder that also
        // holds the pictures of the rows.
        await _image.AssetLoadAndSetSpriteAsync(new(MissionPassPurchaseConfirmPopupStrings.ImagePath.Format(viewModel.Master.ConfirmResourceName)));
        _priceText.Text = MissionPassPurchaseConfirmPopupStrings.Price.Format(cost);
        _currencyConsumeView.UpdateView(viewModel.UserStatusModel, 0, (int)cost);
        _specifiedCommercialText.Text = MissionPassPurchaseConfirmPopupStrings.SpecifiedCommercial;

        await AddButtonAsync(PopupButtonData.Cancel);
        var buy = await AddButtonAsync(PopupButtonData.Decision(MissionPassPurchaseConfirmPopupStrings.PurchaseButtonText));
        // Read after UpdateView has handed over the balance and the cost. The value is taken once
        // and captured by the click handler, so the button acts on the same answer that the
        // shortage mark shows.
        var isEnough = _currencyConsumeView.IsEnough;
        _noEnoughView.IsOn = !isEnough;
        // The button stays usable when crystals are short, because it is then the way to the shop.
        buy.ButtonView.OnClick().Subscribe(_ =>
        {
            if (isEnough) viewModel.OnPurchase.OnNext(Unit.Default);
            else AskForShopAsync(viewModel).Forget();
        }).RegisterTo(DestroyToken);
    }

    /// <summary>
    /// Runs detached from the click. A refusal returns before any event is raised, so the owner of
    /// the view model hears nothing.
    /// </summary>
    static async Task AskForShopAsync(MissionPassPurchaseConfirmPopupViewModel viewModel)
    {
        // The button that leads to the shop carries the same label as the one that buys the pass.
        var yes = PopupButtonData.Decision(MissionPassPurchaseConfirmPopupStrings.PurchaseButtonText);
        if (!await CommonPopup.ShowConfirmAsync(
            MissionPassPurchaseConfirmPopupStrings.ConfirmLoadShopTitle, MissionPassPurchaseConfirmPopupStrings.ConfirmLoadShopMessage, yes)) return;
        // The shop is started without waiting for it to close; the event follows at once, and on
        // it the premium popup completes its shop task and closes underneath.
        ShopPresenter.ShowModuleAsync(new(true, ShopCategoryType.Crystal)).Forget();
        viewModel.OnOpenShop.OnNext(Unit.Default);
    }
}
