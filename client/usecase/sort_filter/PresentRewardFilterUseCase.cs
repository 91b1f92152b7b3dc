/*
 * Filters the present box and its log by the kind of reward, and presents also by their expiry.
 * Both public overloads start a CompositeFilter and hand it to one generic method, which adds the
 * reward filter and settles the direction. The two Create methods turn the player's selection into
 * a predicate, or into null when the selection restricts nothing.
 */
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

    /// <summary>
    /// A log entry starts with an empty filter: the selected period has no effect on the log.
    /// </summary>
    public IEnumerable<PresentLog> SortFilter(IEnumerable<PresentLog> baseList, PresentRewardFilterData filterData, PresentRewardSortData sortData) =>
        SortFilter(baseList, new(), filterData, sortData);

    static IEnumerable<T> SortFilter<T>(IEnumerable<T> baseList, CompositeFilter<T> filter, PresentRewardFilterData filterData, PresentRewardSortData sortData)
        where T : IPresentReward
    {
        // The result of Append is dropped, so this relies on Append adding to the very filter that
        // was passed in.
        if (CreateRewardFilter(filterData.RewardType) is { } isWanted) filter.Append(present => isWanted(present.RewardData));
        var presents = filter.Filter(baseList);
        return sortData.Order.IsAscend() ? presents : presents.Reverse();
    }

    /// <summary>
    /// The order of the checks decides when several types are selected: None comes first and lifts
    /// the restriction whatever else is selected.
    /// </summary>
    static CompositeFilter<PresentReward>.FilterFunc? CreatePeriodFilter(PresentRewardFilterGroupPeriodType group)
    {
        if (group.IsAllOrEmpty()) return null;
        var selected = group.GetSelectRewards();
        if (selected.Contains(PresentPeriodType.None)) return null;
        // An ExpiredTime of 0 marks a present that does not expire.
        if (selected.Contains(PresentPeriodType.False)) return static present => present.ExpiredTime == 0;
        // The clock is read for each present as it is tested. At time 1000 a present with
        // ExpiredTime 1000 still passes, while 999 and 0 do not.
        return static present => TimeUtility.UnixTimeNow <= present.ExpiredTime;
    }

    static Func<RewardData, bool>? CreateRewardFilter(PresentRewardFilterGroupRewardType group)
    {
        if (group.IsAllOrEmpty()) return null;
        var selected = group.GetSelectRewards();
        // An item that ItemMaster doesn't know has a null type and counts as Other, so it passes
        // when Other is selected.
        return reward => selected.Contains(GetKind(reward));
    }

    /// <summary>What has no kind of its own is something else, so that nothing is left that no filter finds.</summary>
    static PresentRewardType GetKind(RewardData reward) => reward.RewardType switch
    {
        RewardType.FreeDia or RewardType.PaymentDia => PresentRewardType.Crystal,
        RewardType.Card => PresentRewardType.Card,
        RewardType.Stamina => PresentRewardType.Stamina,
        RewardType.Item => ItemMaster.GetOrDefault(reward.RewardId)?.ItemType switch
        {
            ItemType.Gacha => PresentRewardType.Gacha,
            ItemType.Gift => PresentRewardType.Gift,
            ItemType.KingExp or ItemType.Piece => PresentRewardType.Exp,
            ItemType.GradeUp or ItemType.AbilityBoard or ItemType.Brooch => PresentRewardType.GradeUp,
            _ => PresentRewardType.Other,
        },
        _ => PresentRewardType.Other,
    };
}
