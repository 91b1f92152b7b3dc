#nullable disable

namespace Model.Reward;

public partial class RewardData
{
    [IgnoreMember] public RewardType Type => RewardType;
    [IgnoreMember] public uint Id => RewardId;
    [IgnoreMember] public uint Num => RewardNum;
}
