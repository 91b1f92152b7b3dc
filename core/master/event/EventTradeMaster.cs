#nullable disable

/// <summary>An offer of an event's shop. It may wait for points gathered or a stage cleared.</summary>
[Master("TradeId"), Index("EventId"), Link("RequiredQuestStage", typeof(EventQuestStageMaster), "RequiredQuestStageId", Optional = true)]
public sealed partial class EventTradeMaster(uint EventId, uint TradeId, uint EventResourceId, uint RewardId, RewardType RewardType,
    uint RewardNum, uint TimesLimit, uint NeedResourceNum, ulong RequiredCumulativeNum, uint RequiredCumulativeEventResourceId,
    uint RequiredQuestStageId, uint Order) : IRewardMaster;

/// <summary>Something that the shop's keeper says.</summary>
[Master("Id"), Index("EventId")]
public sealed partial class EventTradeCommentMaster(uint EventId, uint Id, string Comment);
