#nullable disable

/// <summary>What a bought grade of the pass adds.</summary>
[Master]
public sealed partial class MissionPassStatusMaster(MissionPassStatus MissionPassStatus, uint AddMissionPassPoint, uint AddQuestTimesLimit);

/// <summary>A grade of the pass on sale.</summary>
[Master]
public sealed partial class MissionPassStatusShopMaster(uint MissionPassShopId, uint NeedCurrency, DateTime StartAt, DateTime EndAt,
    string ResourceName, string Description, MissionPassStatus RequiredMissionPassStatus, MissionPassStatus RewardMissionPassStatus,
    string ConfirmResourceName)
{
    /// <summary>Besides points it brings nothing that a lower grade doesn't.</summary>
    public bool IsForPoints => MissionPassStatusMaster.GetOrDefault(RewardMissionPassStatus) is { AddMissionPassPoint: not 0, AddQuestTimesLimit: 0 };
}

/// <summary>The banner of the pass in the shop.</summary>
[Master]
public sealed partial class MissionPassShopViewResourceMaster(uint ProductId, DateTime StartAt, DateTime EndAt, string ResourceName,
    string Description);
