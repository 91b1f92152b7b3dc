using Kelm.Popup.ExchangeTradeHelp;
using Kelm.UseCase.Item;

namespace Kelm.UIParts.ExchangeTradeInfo;

/// <summary>At which end of the strip its help button stands.</summary>
public enum TipsViewSide
{
    Right = 0,
    Left = 1,
}

/// <summary>How many the player has of each thing that a group of trades is paid with. Whoever makes it disposes it.</summary>
/// <param name="isShowExchange">Whether the offers can be opened from the strip.</param>
public sealed class ExchangeTradeViewModel(bool isShowExchange, uint itemTradeGroupMasterId, ExchangeTradeHelpPopupMode helpMode, TipsViewSide tipsViewSide)
    : IDisposable
{
    public ExchangeTradeInfoViewModel[] InfoViewModels { get; } = CreateInfos(isShowExchange, ItemTradeGroupMaster.Get(itemTradeGroupMasterId));
    public TipsViewSide TipsViewSide => tipsViewSide;
    public ExchangeTradeHelpPopupMode HelpMode => helpMode;
    public bool HasData => InfoViewModels.Length > 0;
    public bool HasHelp => helpMode != ExchangeTradeHelpPopupMode.None;

    public void Dispose() => Array.ForEach(InfoViewModels, static info => info.Dispose());

    static ExchangeTradeInfoViewModel[] CreateInfos(bool isShowExchange, ItemTradeGroupMaster group) =>
    [
        .. ItemTradeMaster.GetTradeItemIds(group.ItemTradeGroupId).Select(static id => ItemMaster.Get(id)).OrderBy(static item => item.Id)
            .Select(item => new ExchangeTradeInfoViewModel(isShowExchange, group, item)),
    ];
}

/// <summary>One of these things, with the number that the player has now.</summary>
public sealed class ExchangeTradeInfoViewModel : IDisposable
{
    readonly ReactiveValue<uint> _tradingItems;
    readonly IDisposable _subscription;

    public ExchangeTradeInfoViewModel(bool isShowExchange, ItemTradeGroupMaster group, ItemMaster costItem)
    {
        (IsShowExchange, ItemTradeGroupMaster, CostItemMaster) = (isShowExchange, group, costItem);
        var items = UserItemUseCaseFactory.Create();
        _tradingItems = new(items.GetNumber(costItem));
        _subscription = items.OnUpdate(costItem.Id).Subscribe(item => _tradingItems.Set(item.Number));
    }

    public bool IsShowExchange { get; }
    public ItemTradeGroupMaster ItemTradeGroupMaster { get; }
    public ItemMaster CostItemMaster { get; }
    public ReadOnlyReactiveValue<uint> TradingItems => _tradingItems;
    public ItemTradeViewType ViewType => ItemTradeGroupMaster.ItemTradeViewType;
    public string CostItemName => CostItemMaster.Name;

    public void Dispose()
    {
        _subscription.Dispose();
        _tradingItems.Dispose();
    }
}
