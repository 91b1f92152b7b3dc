/*
 * Explains one kind of trade by switching on one of several prepared pages and giving the popup
 * the matching title. The opener picks the page with the enum, which is all the popup is given.
 * InitializeAsync turns the pages off, lets Show turn on the chosen one, and ends by adding the
 * close button.
 */
using Kelm.Core.UI.Popup;
using Kelm.UIParts.Popup;

namespace Kelm.Popup.ExchangeTradeHelp;

/// <summary>Which page of the help on trading is shown.</summary>
public enum ExchangeTradeHelpPopupMode
{
    /// <summary>
    /// The strip of trades reads this as having no help: it keeps both help buttons off and does
    /// not subscribe to them.
    /// </summary>
    None = 0,
    GachaGauge = 1,
    CrownTrade = 2,
    PictureFrame = 3,
    TradeGold = 4,
    TradeBottle = 5,
    TradePaint = 6,
}

[MasterStringHolder]
public static class ExchangeTradeHelpPopupStrings
{
    public static readonly MasterString GachaGaugePopupTitle = "ガチャゲージについて";
    public static readonly MasterString CrownTradePopupTitle = "王冠交換について";
    public static readonly MasterString PictureFrameTradePopupTitle = "額縁コイン交換について";
    public static readonly MasterString BottleTradePopupTitle = "小瓶交換について";
    public static readonly MasterString GoldTradePopupTitle = "ゴールド商店について";
    public static readonly MasterString PaintTradePopupTitle = "絵具交換について";
}

/// <summary>Tells where something to trade comes from and what it is good for.</summary>
public sealed class ExchangeTradeHelpPopup : DefaultPopupContentBase<ExchangeTradeHelpPopup, ExchangeTradeHelpPopupMode>
{
    readonly SceneObject _gachaGauge = null!, _crownTrade = null!, _pictureFrame = null!, _tradeGold = null!, _tradeBottle = null!, _tradePaint = null!;

    public override Task InitializeAsync(ExchangeTradeHelpPopupMode mode)
    {
        // Clearing them all first leaves at most one page on, whatever state they were in. A new
        // page belongs in this array as well as in the switch, or it could stay visible beside
        // another.
        foreach (var page in new[] { _gachaGauge, _crownTrade, _pictureFrame, _tradeGold, _tradeBottle, _tradePaint }) page.IsOn = false;
        // TradeGold, for instance, turns on _tradeGold under the title ゴールド商店について. A mode without
        // a case, such as None, shows no page and sets no title, but still gets the close button.
        switch (mode)
        {
            case ExchangeTradeHelpPopupMode.GachaGauge: Show(_gachaGauge, ExchangeTradeHelpPopupStrings.GachaGaugePopupTitle); break;
            case ExchangeTradeHelpPopupMode.CrownTrade: Show(_crownTrade, ExchangeTradeHelpPopupStrings.CrownTradePopupTitle); break;
            case ExchangeTradeHelpPopupMode.PictureFrame: Show(_pictureFrame, ExchangeTradeHelpPopupStrings.PictureFrameTradePopupTitle); break;
            case ExchangeTradeHelpPopupMode.TradeGold: Show(_tradeGold, ExchangeTradeHelpPopupStrings.GoldTradePopupTitle); break;
            case ExchangeTradeHelpPopupMode.TradeBottle: Show(_tradeBottle, ExchangeTradeHelpPopupStrings.BottleTradePopupTitle); break;
            case ExchangeTradeHelpPopupMode.TradePaint: Show(_tradePaint, ExchangeTradeHelpPopupStrings.PaintTradePopupTitle); break;
        }
        return AddButtonAsync(PopupButtonData.Close);
    }

    /// <summary>
    /// Sets page and title together, so that each case names the pair in one place.
    /// </summary>
    void Show(SceneObject page, string title)
    {
        page.IsOn = true;
        PopupFrame.SetTitle(title);
    }
}
