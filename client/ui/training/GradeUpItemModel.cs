/*
 * Sets the amount a grade needs against what the player holds, read once when built, so a change
 * in holdings needs a new model.
 */
using Kelm.UseCase.Item;

namespace Kelm.UIParts.Training;

/// <summary>An item that a grade asks for.</summary>
public abstract class GradeUpItemModel(ItemMaster item, uint needCount)
{
    public RewardData NeedItemData { get; } = item.ToRewardData(needCount);
    public uint HavingItemNum { get; } = UserItemUseCaseFactory.Create().GetNumber(item);
    public bool IsEnough => HavingItemNum >= NeedItemData.RewardNum;
}
