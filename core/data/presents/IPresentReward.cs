#nullable disable

namespace Model.Present;

/// <summary>A present in the box or one received before: both are filtered and ordered by their reward.</summary>
public interface IPresentReward
{
    RewardData RewardData { get; }
}

public partial class PresentReward : IPresentReward;
public partial class PresentLog : IPresentReward;
