#nullable disable

[Master("TradeId"), Index("EventId")]
public sealed partial class EventTradeMaster(uint EventId, uint TradeId, uint EventResourceId, uint RewardId, RewardType RewardType,
    uint RewardNum, uint TimesLimit, uint NeedResourceNum, ulong RequiredCumulativeNum, uint RequiredCumulativeEventResourceId,
    uint RequiredQuestStageId, uint Order) : IRewardMaster;

[Master("Id"), Index("EventId")]
public sealed partial class EventTradeCommentMaster(uint EventId, uint Id, string Comment);
