namespace Kelm.UIParts.Training;

/// <summary>The items that give experience, and what the player has chosen of them.</summary>
public class LevelUpItemListViewModel
{
    readonly ReactiveValue<uint> _totalExp = new(), _totalSelectCount = new();

    public LevelUpItemListViewModel(LevelUpItemModel[] items)
    {
        ItemList = items;
        foreach (var item in items)
            item.SelectCount.Subscribe(_ =>
            {
                _totalExp.Set(GetTotalExp());
                _totalSelectCount.Set(GetTotalSelectCount()); // last: whoever hears of it finds the experience
            });
    }

    public LevelUpItemModel[] ItemList { get; }

    /// <summary>What all chosen items give, also what goes beyond the highest level.</summary>
    public ReadOnlyReactiveValue<uint> TotalExp => _totalExp;
    public ReadOnlyReactiveValue<uint> TotalSelectCount => _totalSelectCount;

    public IEnumerable<ConsumeItem> GetConsumeUserItems() => ItemList.Where(static item => item.SelectCount.Value != 0)
        .Select(static item => new ConsumeItem { ItemMasterId = item.RewardData.RewardId, Number = item.SelectCount.Value });

    public void ResetItemListSelectCount()
    {
        foreach (var item in ItemList) item.ResetSelectCount();
    }

    public void SetLevelMax(bool isMax)
    {
        foreach (var item in ItemList) item.SetLevelMax(isMax);
    }

    uint GetTotalExp() => (uint)Math.Min(ItemList.Sum(static item => (long)item.SelectCount.Value * item.GetExp()), uint.MaxValue);
    uint GetTotalSelectCount() => (uint)ItemList.Sum(static item => (long)item.SelectCount.Value);
}
