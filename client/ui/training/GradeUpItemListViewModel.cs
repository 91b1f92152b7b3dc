namespace Kelm.UIParts.Training;

/// <summary>What a grade asks for, in its places; some can be empty.</summary>
public class GradeUpItemListViewModel(params GradeUpItemModel?[] items)
{
    public GradeUpItemModel?[] ItemList { get; } = items;

    /// <summary>What the player has too few of.</summary>
    public GradeUpItemModel[] NotEnoughItems { get; } = [.. items.OfType<GradeUpItemModel>().Where(static item => !item.IsEnough)];

    public IEnumerable<ConsumeItem> GetConsumeUserItems() => ItemList.OfType<GradeUpItemModel>()
        .Select(static item => new ConsumeItem { ItemMasterId = item.NeedItemData.RewardId, Number = item.NeedItemData.RewardNum });
}
