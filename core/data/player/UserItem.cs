/*
 * Matches an item record against an ItemId and copies it into an item reward.
 */
#nullable disable

using Kelm.Core;

namespace Model.Item;

public partial class UserItem
{
    public bool Is(ItemId itemId) => ItemMasterId == (uint)itemId;

    public RewardData ToRewardData() => new() { RewardType = RewardType.Item, RewardId = ItemMasterId, RewardNum = Number };
}
