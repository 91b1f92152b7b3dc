/*
 * Keeps the player's purse on the screen up to date. InitializeAsync is called once and binds each
 * label and icon to a value of the view model; after that the view changes only when those values
 * do. Which ticket is shown and whether crowns appear is decided in
 * GachaCurrencyInfoViewModel.UpdateItemNum, from the group it is given.
 */
using Kelm.Core.AssetLoader;
using Kelm.Popup.ExchangeTradeHelp;
using Kelm.Presentation;
using Kelm.Rule.AssetPathDefines;
using Kelm.Scene.Gacha.ViewModel;
using Kelm.Scene.Shop;
using Kelm.UIParts.Button;
using Kelm.UIParts.ExchangeTradeInfo;
using Kelm.UseCase.UserStatus;
using Vintrel.Input;

namespace Kelm.Scene.Gacha.View;

/// <summary>The player's purse beside the booth: crystals, tickets, and crowns to trade.</summary>
public sealed class GachaCurrencyInfoView : Component
{
    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly RichLabel _totalCurrencyText = null!, _paymentCurrencyText = null!;
    readonly RichLabel _itemText = null!;
    readonly Image _item = null!;
    readonly ButtonView _chargeButton = null!;
    readonly ExchangeTradeView _exchangeTradeView = null!;

    public Task InitializeAsync(GachaCurrencyInfoViewModel viewModel)
    {
        _canvasHolder.UpdateOrder(CanvasSortOrder.GachaCurrency);
        // This view makes the trade model itself, so it also ties the model's life to its own.
        var trade = new ExchangeTradeViewModel(isShowExchange: true, (uint)ItemTradeViewType.Crown, ExchangeTradeHelpPopupMode.None, TipsViewSide.Right);
        trade.RegisterTo(DestroyToken);
        _exchangeTradeView.UpdateView(trade);
        var status = viewModel.UserStatus;
        // A change of either currency writes both labels. The sum is made in 64 bits:
        // 4,000,000,000 free and 1,000,000,000 paid give 5,000,000,000 and do not wrap round.
        status.FreeCurrency.CombineLatest(status.PaymentCurrency, static (free, paid) => (Total: (ulong)free + paid, Paid: paid)).Subscribe(purse =>
        {
            _totalCurrencyText.Text = UserStatusStrings.Currency.Format(purse.Total);
            _paymentCurrencyText.Text = GachaStrings.PaymentCurrencyText.Format(purse.Paid);
        }).RegisterTo(DestroyToken);
        // Runs when another group brings another ticket and also when the number of the same
        // ticket changes.
        viewModel.SelectedItem.Subscribe(ticket =>
        {
            _item.AssetLoadAndSetSprite(new(AssetPathReward.GetIconPath(ItemMaster.Get(ticket.ItemMasterId))), isSetTransparent: false);
            _itemText.Text = GachaStrings.TicketText.Format(ticket.Number);
        }).RegisterTo(DestroyToken);
        viewModel.IsActiveCrownView.Subscribe(isActive => _exchangeTradeView.Object.IsOn = isActive).RegisterTo(DestroyToken);
        _chargeButton.OnClick().Subscribe(static _ => OpenShop()).RegisterTo(DestroyToken);
        // Nothing here is waited for; all bindings stand when the method returns.
        return Task.CompletedTask;
    }

    static void OpenShop()
    {
        using var _ = InputBlockController.BlockWithUsing();
        ShopPresenter.ShowModuleAsync(new(true, ShopCategoryType.Crystal)).Forget();
    }
}
