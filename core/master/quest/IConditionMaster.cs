#nullable disable

namespace Kelm.MasterData.Extensions;

/// <summary>What to achieve in a stage beyond winning, and what it brings.</summary>
public interface IConditionMaster
{
    uint ConditionId { get; }
    uint Value { get; }
    /// <summary>A kind of star condition, as the quest play scene counts them.</summary>
    uint Type { get; }
    string Description { get; }
    uint RewardId { get; }
    RewardType RewardType { get; }
    uint RewardNum { get; }
    uint[] TypeTargets { get; }
    uint[] TypeTargetValues { get; }
}
