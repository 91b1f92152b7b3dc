using Api.ItemTrade.List;
using Kelm.DataModel.ExchangeTradeInfo;
using Kelm.Scene.SelectCard;
using Kelm.UIParts.ItemTrade;

namespace Kelm.Scene.ItemShop;

/// <summary>All offers of the exchange, sorted into its stalls. After a trade the same object takes the new offers.</summary>
public sealed class ItemShopSceneViewModel
{
    static readonly ItemTradeViewType[] s_tabs = [.. Enum.GetValues<ItemTradeViewType>().Where(static type => type > ItemTradeViewType.Crown)];

    public ItemShopSceneViewModel(IEnumerable<TradeReward> tradeRewardList, ItemTradeViewType viewType)
    {
        ViewType = new(viewType);
        Fill(tradeRewardList, null);
    }

    /// <summary>The stalls in the order in which they stand, also those without an offer.</summary>
    public OrderedDictionary<ItemTradeViewType, ItemShopTradeRewardListViewModel> TradeRewardViewModels { get; private set; } = [];
    public SelectCardListViewModel TradeCardListViewModel { get; private set; } = null!;
    public ItemShopPaintItemViewModel PaintItemViewModel { get; private set; } = null!;

    /// <summary>The stall at which the player stands.</summary>
    public ReactiveValue<ItemTradeViewType> ViewType { get; }

    /// <summary>The player wants this.</summary>
    public Subject<TradeRewardModel> OnTrade { get; } = new();

    /// <param name="initTradeReward">Stays in view.</param>
    public void UpdateSceneViewModel(IEnumerable<TradeReward> tradeRewardList, TradeReward? initTradeReward) => Fill(tradeRewardList, initTradeReward);

    void Fill(IEnumerable<TradeReward> tradeRewardList, TradeReward? initTradeReward)
    {
        var offers = tradeRewardList.Where(IsKnown).ToLookup(static offer => offer.GetGroupMaster().ItemTradeViewType);
        var initType = initTradeReward?.GetGroupMaster().ItemTradeViewType;
        TradeRewardViewModels = new(s_tabs
            .Select(type => new ItemShopTradeRewardListViewModel(type, offers[type], type == initType && type == ViewType.Value ? initTradeReward : null))
            .OrderByDescending(static tab => tab.Priority)
            .Select(static tab => KeyValuePair.Create(tab.ViewType, tab)));
        TradeCardListViewModel = SelectCardListViewModel.CreateForCardMasters([.. TradeRewardViewModels[ItemTradeViewType.Card].DataList
            .Select(static offer => new ExchangeTradeCardDataModel(offer.Data, offer.CostItemMaster))
            .OrderByDescending(static offer => offer.Priority)]);
        PaintItemViewModel = new(TradeRewardViewModels[ItemTradeViewType.Paint]);
    }

    /// <summary>The server may offer what began or ended only a moment ago.</summary>
    static bool IsKnown(TradeReward offer)
    {
        var isKnown = offer.GetMaster() != null && offer.GetGroupMaster() != null;
        if (!isKnown) Log.Warning($"The rules don't know the offer {offer.ItemTradeMasterId} of the exchange.");
        return isKnown;
    }
}

/// <summary>One stall.</summary>
/// <param name="initData">The offer to begin with.</param>
public sealed class ItemShopTradeRewardListViewModel(ItemTradeViewType viewType, IEnumerable<TradeReward> dataList, TradeReward? initData)
{
    public TradeRewardModel[] DataList { get; } =
        [.. dataList.Select(static data => new TradeRewardModel(data)).OrderByDescending(static offer => offer.Priority)];
    public TradeReward? InitData => initData;

    /// <summary>Nothing here calls for the player.</summary>
    public bool IsBadge => false;
    public ItemTradeViewType ViewType => viewType;
    public ReactiveValue<bool> IsSelected { get; } = new();

    /// <summary>An offer was tapped.</summary>
    public Subject<TradeRewardModel> OnSelect { get; } = new();
    public string Label => viewType.GetName();

    /// <summary>The highest comes first.</summary>
    public uint Priority { get; } = viewType.GetPriority();
    public bool HasData => DataList.Length > 0;
}
