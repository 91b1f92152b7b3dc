#nullable disable

[Master]
public sealed partial class MissionPassStatusMaster(MissionPassStatus MissionPassStatus, uint AddMissionPassPoint, uint AddQuestTimesLimit);

[Master]
public sealed partial class MissionPassStatusShopMaster(uint MissionPassShopId, uint NeedCurrency, DateTime StartAt, DateTime EndAt,
    string ResourceName, string Description, MissionPassStatus RequiredMissionPassStatus, MissionPassStatus RewardMissionPassStatus,
    string ConfirmResourceName);

[Master]
public sealed partial class MissionPassShopViewResourceMaster(uint ProductId, DateTime StartAt, DateTime EndAt, string ResourceName,
    string Description);
