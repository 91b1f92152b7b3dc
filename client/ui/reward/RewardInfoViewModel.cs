namespace Kelm.UIParts.Reward;

public class RewardInfoViewModel(
    RewardData data, bool isReceived = false, bool isFirst = false, bool forceShowOnlyNum = false, bool isStarMission = false,
    bool isChallengeMission = false, uint valuablesFlag = 0)
{
    public RewardData Reward { get; } = data;
    public bool IsReceived { get; } = isReceived;
    public bool IsFirst { get; } = isFirst;

    /// <summary>Shows the number even if it is one.</summary>
    public bool ForceShowOnlyNum { get; } = forceShowOnlyNum;
    public bool IsStarMission { get; } = isStarMission;
    public bool IsChallengeMission { get; } = isChallengeMission;
    public bool IsValuables { get; } = valuablesFlag != 0;

    /// <summary>A larger number is shown as this one and more.</summary>
    public uint MaxShowNum { get; set; } = uint.MaxValue;
    public uint RewardNum => Reward.Num;
    public uint ShowNum => Math.Min(MaxShowNum, RewardNum);
}
