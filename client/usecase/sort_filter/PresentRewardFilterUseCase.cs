using Kelm.Core.SortFilter;
using Kelm.Core.Utils;

namespace Kelm.SortFilter.Reward;

/// <summary>The present box keeps the server's order, or turns it round.</summary>
public interface IPresentRewardFilterUseCase
{
    IEnumerable<PresentReward> SortFilter(IEnumerable<PresentReward> baseList, PresentRewardFilterData filterData, PresentRewardSortData sortData);
    IEnumerable<PresentLog> SortFilter(IEnumerable<PresentLog> baseList, PresentRewardFilterData filterData, PresentRewardSortData sortData);
}

public static class PresentRewardFilterUseCaseFactory
{
    public static IPresentRewardFilterUseCase Create() => new PresentRewardFilterInteractor();
}

sealed class PresentRewardFilterInteractor : IPresentRewardFilterUseCase
{
    public IEnumerable<PresentReward> SortFilter(IEnumerable<PresentReward> baseList, PresentRewardFilterData filterData, PresentRewardSortData sortData) =>
        SortFilter(baseList, new CompositeFilter<PresentReward>().Append(CreatePeriodFilter(filterData.PeriodType)), filterData, sortData);

    public IEnumerable<PresentLog> SortFilter(IEnumerable<PresentLog> baseList, PresentRewardFilterData filterData, PresentRewardSortData sortData) =>
        SortFilter(baseList, new(), filterData, sortData);

    static IEnumerable<T> SortFilter<T>(IEnumerable<T> baseList, CompositeFilter<T> filter, PresentRewardFilterData filterData, PresentRewardSortData sortData)
        where T : IPresentReward
    {
        if (CreateRewardFilter(filterData.RewardType) is { } isWanted) filter.Append(present => isWanted(present.RewardData));
        var presents = filter.Filter(baseList);
        return sortData.Order.IsAscend() ? presents : presents.Reverse();
    }

    static CompositeFilter<PresentReward>.FilterFunc? CreatePeriodFilter(PresentRewardFilterGroupPeriodType group)
    {
        if (group.IsAllOrEmpty()) return null;
        var selected = group.GetSelectRewards();
        if (selected.Contains(PresentPeriodType.None)) return null;
        if (selected.Contains(PresentPeriodType.False)) return static present => present.ExpiredTime == 0;
        return static present => TimeUtility.UnixTimeNow <= present.ExpiredTime;
    }

    static Func<RewardData, bool>? CreateRewardFilter(PresentRewardFilterGroupRewardType group)
    {
        if (group.IsAllOrEmpty()) return null;
        var selected = group.GetSelectRewards();
        var itemTypes = selected.SelectMany(GetItemTypes).ToHashSet();
        var itemIds = ItemMaster.Table.All.Where(item => itemTypes.Contains(item.ItemType)).Select(static item => item.Id).ToHashSet();
        return reward => reward.RewardType switch
        {
            RewardType.FreeDia or RewardType.PaymentDia => selected.Contains(PresentRewardType.Crystal),
            RewardType.Card => selected.Contains(PresentRewardType.Card),
            RewardType.Stamina => selected.Contains(PresentRewardType.Stamina),
            RewardType.Item => itemIds.Contains(reward.RewardId),
            _ => false,
        };
    }

    static ItemType[] GetItemTypes(PresentRewardType type) => type switch
    {
        PresentRewardType.Gacha => [ItemType.Gacha],
        PresentRewardType.Gift => [ItemType.Gift],
        PresentRewardType.Exp => [ItemType.KingExp, ItemType.Piece],
        PresentRewardType.GradeUp => [ItemType.GradeUp, ItemType.AbilityBoard, ItemType.Brooch],
        PresentRewardType.Other => [ItemType.None, ItemType.Common, ItemType.TensionUp],
        _ => [],
    };
}
