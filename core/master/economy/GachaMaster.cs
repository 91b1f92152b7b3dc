#nullable disable

/// <summary>One button to draw cards with.</summary>
[Master, Link("Group", typeof(GachaGroupMaster), "__GachaGroupId__")]
public sealed partial class GachaMaster(uint GachaId, uint __GachaGroupId__, string Name, ResetType ResetType, CostType CostType, uint Cost,
    uint TimesLimit, uint HoursLimit, uint Priority, DateTime StartAt, DateTime EndAt, uint[] GachaCostItemIds, uint LotteryCount,
    uint ConfirmedCount, uint ConfirmedCount2, GachaButtonType ButtonType, string BalloonTextFormat, bool IsCrownGet, bool IsGaugeAdd,
    uint ShowOnlyEnoughItem);

/// <summary>How likely a rarity is, against the others of its group.</summary>
[Master, Index("LotteryGroupId")]
public sealed partial class GachaRarityMaster(uint Id, uint LotteryGroupId, CardRarity Rarity, uint Weight, uint ConfirmedWeight,
    uint ConfirmedWeight2);

/// <summary>How likely a card is, against the others of its rarity.</summary>
[Master, Index("LotteryGroupId"), Link("CardMaster", typeof(CardMaster), "__CardMasterId__")]
public sealed partial class GachaCardMaster(uint Id, uint LotteryGroupId, CardRarity Rarity, uint __CardMasterId__, uint Weight,
    uint ConfirmedWeight, uint ConfirmedWeight2, uint IsPickup, DateTime StartAt, DateTime EndAt);

public enum GachaButtonType
{
    None = 0,
    Limited = 10,
    Single = 20,
    Multiple = 30,
}
