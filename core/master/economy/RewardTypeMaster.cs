#nullable disable

[Master]
public sealed partial class RewardTypeMaster(uint RewardTypeId, string RewardTypeName, string ResourceName);
