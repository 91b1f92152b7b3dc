/*
 * Gives rows that grant something one common shape, and turns such a row into a RewardData by
 * copying its type, id and number.
 */
namespace Kelm.MasterData.Extensions;

/// <summary>A row that grants something.</summary>
public interface IRewardMaster
{
    RewardType RewardType { get; }
    uint RewardId { get; }
    uint RewardNum { get; }
}

public static class IRewardMasterExtensions
{
    public static RewardData ToRewardData(this IRewardMaster master) =>
        new() { RewardType = master.RewardType, RewardId = master.RewardId, RewardNum = master.RewardNum };
}
