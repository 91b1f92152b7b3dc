#nullable disable

[Master]
public sealed partial class PieceTradeMaster(CardRarity CardRarity, RewardType RewardType, uint RewardId, uint RewardNum) : IRewardMaster;
