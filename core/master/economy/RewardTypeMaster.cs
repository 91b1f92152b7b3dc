#nullable disable

/// <summary>How a kind of reward is called; its id is a <see cref="RewardType"/>.</summary>
[Master]
public sealed partial class RewardTypeMaster(uint RewardTypeId, string RewardTypeName, string ResourceName);
