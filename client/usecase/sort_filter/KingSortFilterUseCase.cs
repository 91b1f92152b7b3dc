/*
 * Filters kings by gender and maker and sorts them by one chosen topic. The list already holds
 * UserKing objects, so the filters and GetKey read them directly, without a converter.
 */
using Kelm.Core.SortFilter;

namespace Kelm.SortFilter.King;

public interface IKingSortFilterUseCase
{
    List<UserKing> SortFilter(IEnumerable<UserKing> baseList, KingFilterData filterData, KingSortData sortData);
}

public static class KingSortFilterUseCaseFactory
{
    public static IKingSortFilterUseCase Create() => new KingSortFilterInteractor();
}

sealed class KingSortFilterInteractor : IKingSortFilterUseCase
{
    public List<UserKing> SortFilter(IEnumerable<UserKing> baseList, KingFilterData filterData, KingSortData sortData) => ListSortFilter.Make(() =>
    {
        var filter = new CompositeFilter<UserKing>()
            .Append(filterData.Gender, static king => (Gender)king.KingMaster.Gender)
            .Append(filterData.Maker, static king => king.KingMaster.Maker);
        var topic = sortData.Topic.GetSelectedItem();
        return new CompositeSort<UserKing>().Append(king => GetKey(king, topic), sortData.Order.GetOrderType()).Sort(filter.Filter(baseList));
    });

    /// <summary>
    /// Hp to Speed is a range of enum numbers: a topic placed between them falls into it, and its
    /// number must mean the same in CardSortGroupTopic. A topic outside the range and without an
    /// arm of its own throws as soon as a key is asked for.
    /// </summary>
    static IComparable GetKey(UserKing king, KingSortGroupTopic.Enums topic) => topic switch
    {
        KingSortGroupTopic.Enums.Id => king.KingMasterId,
        KingSortGroupTopic.Enums.Level => king.LevelAndExp.Level,
        KingSortGroupTopic.Enums.TotalPower => king.GetTotalBattleValue(),
        >= KingSortGroupTopic.Enums.Hp and <= KingSortGroupTopic.Enums.Speed => king.BattleParameter.GetKey((CardSortGroupTopic.Enums)topic),
        _ => throw new ArgumentOutOfRangeException(nameof(topic), topic, null),
    };
}
