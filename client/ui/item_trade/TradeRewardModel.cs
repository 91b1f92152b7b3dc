using Api.ItemTrade.List;
using Kelm.Core;
using Kelm.Rule.AssetPathDefines;
using Kelm.UseCase.Item;
using Kelm.UseCase.UserStatus;

namespace Kelm.UIParts.ItemTrade;

[MasterStringHolder]
public static class TradeRewardStrings
{
    public static readonly MasterString Cost = "{0:#,##0}";
    public static readonly MasterString TradeRemainCount = "あと{0}回交換可能";
    public static readonly MasterString NoRemainTradeCount = "交換回数上限に達しました";
    public static readonly MasterString ItemNameWithNumber = "{0}×{1:#,##0}";
}

/// <summary>An offer of the exchange with everything that is shown of it. The server says what it costs, the rules what it brings.</summary>
public sealed class TradeRewardModel(TradeReward data)
{
    public TradeReward Data { get; } = data;
    public ItemTradeMaster TradeMaster { get; } = data.GetMaster();
    public ItemTradeGroupMaster GroupMaster { get; } = data.GetGroupMaster();
    public ItemMaster? RewardItemMaster => TradeMaster.GetRewardItemMaster();

    /// <summary>Names what is no item.</summary>
    public RewardTypeMaster? RewardTypeMaster => RewardItemMaster == null ? TradeMaster.RewardType.GetMaster() : null;
    public ItemMaster CostItemMaster => TradeMaster.GetCostItemMaster();

    public ItemTradeViewType ItemTradeViewType => GroupMaster.ItemTradeViewType;
    public string RewardItemName => GetRewardItemName(TradeMaster.RewardType, TradeMaster.RewardId, RewardNum);
    public string RewardItemIconAssetPath => GetRewardItemAssetPath(TradeMaster.RewardType, TradeMaster.RewardId);

    /// <summary>Its key among the icons that are always at hand.</summary>
    public string RewardItemIconPath => RewardItemMaster is { ResourceName: { Length: > 0 } name } ? name : TradeMaster.RewardType.GetMaster().ResourceName;
    public string CostItemName => CostItemMaster.Name;
    public string CostItemIconAssetPath => AssetPathReward.GetIconPath(CostItemMaster);
    public string CostItemIconPath => CostItemMaster.ResourceName;

    public uint Cost => Data.Cost;
    public string CostValue => TradeRewardStrings.Cost.Format(Cost);
    public bool IsCostGold => CostItemMaster.Id == (uint)ItemId.Money;

    /// <summary>What one trade brings.</summary>
    public uint RewardNum => TradeMaster.RewardNum;
    public uint TimesRemain => Data.TimesRemain;
    public bool IsShowLimitTimes => Data.TimesLimit != 0;
    public bool IsSoldOut => IsShowLimitTimes && TimesRemain == 0;
    public uint Priority => TradeMaster.Priority;

    /// <summary>How much of what it costs the player has. In the stall that takes gold that is his purse.</summary>
    public uint GetCostHoldings() => ItemTradeViewType == ItemTradeViewType.Gold
        ? UserStatusUseCaseFactory.Create().Get().Money.Value
        : UserItemUseCaseFactory.Create().GetNumber(CostItemMaster);

    /// <summary>What several trades bring together.</summary>
    public string GetRewardItemName(uint trades) => GetRewardItemName(TradeMaster.RewardType, TradeMaster.RewardId, (ulong)RewardNum * trades);

    /// <summary>Of an offer with a limit.</summary>
    public string GetRemainTimesText() =>
        TimesRemain == 0 ? TradeRewardStrings.NoRemainTradeCount : TradeRewardStrings.TradeRemainCount.Format(TimesRemain);

    /// <summary>The reward as an item: a card stands for its piece.</summary>
    public RewardData ToItemRewardData(uint number) => new()
    {
        RewardType = TradeMaster.RewardType == RewardType.Card ? RewardType.Item : TradeMaster.RewardType,
        RewardId = TradeMaster.RewardId,
        RewardNum = number,
    };

    string GetRewardItemName(RewardType type, uint itemId, ulong number)
    {
        if (type == RewardType.Card) return CardMaster.Get(itemId).CardAndKingName;
        var name = RewardItemMaster?.Name ?? RewardTypeMaster!.RewardTypeName;
        return number < 2 ? name : TradeRewardStrings.ItemNameWithNumber.Format(name, number);
    }

    string GetRewardItemAssetPath(RewardType type, uint itemId) =>
        type == RewardType.Card ? AssetPathCard.GetImagePath(CardMaster.Get(itemId), CardImageType.Thumbnail, CardImageMode.Default)
        : RewardItemMaster is { } item ? AssetPathReward.GetIconPath(item)
        : AssetPathReward.GetIconPath(type);
}
