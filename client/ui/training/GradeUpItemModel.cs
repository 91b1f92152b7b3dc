using Kelm.UseCase.Item;

namespace Kelm.UIParts.Training;

/// <summary>An item that a grade asks for.</summary>
public sealed class GradeUpItemModel(ItemMaster item, uint needCount)
{
    /// <summary>As many items as a grade can ask for.</summary>
    public const int Places = 4;

    public RewardData NeedItemData { get; } = item.ToRewardData(needCount);
    public uint HavingItemNum { get; } = UserItemUseCaseFactory.Create().GetNumber(item);
    public bool IsEnough => HavingItemNum >= NeedItemData.RewardNum;

    /// <summary>Four places, of which those without an item stay empty.</summary>
    public static GradeUpItemModel?[] GetList(params ReadOnlySpan<(ItemMaster? Item, uint NeedCount)> needs)
    {
        var list = new GradeUpItemModel?[needs.Length];
        for (var i = 0; i < needs.Length; i++) list[i] = needs[i].Item is { } item ? new(item, needs[i].NeedCount) : null;
        return list;
    }
}
