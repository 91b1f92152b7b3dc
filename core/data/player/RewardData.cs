#nullable disable

namespace Model.Reward;

public partial class RewardData
{
    [IgnoreMember] public RewardType Type => RewardType;
    [IgnoreMember] public uint Id => RewardId;
    [IgnoreMember] public uint Num => RewardNum;
}

public static class RewardDataExtensions
{
    /// <summary>The type of the item with the reward's id, whatever kind the reward is.</summary>
    public static ItemType GetItemType(this RewardData rewardData) => ItemMaster.GetOrDefault(rewardData.RewardId)?.ItemType ?? ItemType.None;
}
