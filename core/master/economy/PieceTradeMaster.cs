#nullable disable

/// <summary>What a piece of a card of this rarity can be exchanged for.</summary>
[Master]
public sealed partial class PieceTradeMaster(CardRarity CardRarity, RewardType RewardType, uint RewardId, uint RewardNum) : IRewardMaster;
