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
    /// <summary>
    /// False for whoever has so many points that some of those which he would pay for here bring him nothing: the levels that are left cost less.
    /// </summary>
    public bool IsWorthItsPrice(uint point) =>
        MissionPassStatusMaster.GetOrDefault(RewardMissionPassStatus) is not { AddMissionPassPoint: not 0 and var more, AddQuestTimesLimit: 0 }
        || (ulong)point + more <= (MissionPassRankMaster.Table.All.LastOrDefault()?.NeedPoint ?? ulong.MaxValue);
}

/// <summary>The banner of the pass in the shop.</summary>
[Master]
public sealed partial class MissionPassShopViewResourceMaster(uint ProductId, DateTime StartAt, DateTime EndAt, string ResourceName,
    string Description);
