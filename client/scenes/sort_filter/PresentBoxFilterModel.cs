/*
 * Holds the filters and the sort direction of the present box. One set of settings serves both the
 * presents and their log, each through its own overload of SortFilter. Both overloads pass the
 * list on to a use case that the model creates itself.
 */
using Kelm.Common.Filter;
using Kelm.Common.Sort;
using Kelm.SortFilter.Reward;

namespace Kelm.SortFilter.PresentBox;

public sealed class PresentBoxFilterModel : ListSortFilterModel<PresentListFilterSaveData, PresentRewardFilterData, PresentRewardSortData>
{
    readonly IPresentRewardFilterUseCase _presentFilterUseCase = PresentRewardFilterUseCaseFactory.Create();

    public PresentBoxFilterModel()
    {
        SortOrder = new(Sort.Order.Entities);
        Period = new(Filter.PeriodType.Entities);
        Type = new(Filter.RewardType.Entities);
    }

    /// <summary>
    /// Only the direction can be set here. There is no sort key, so GetSortTopicName keeps the base
    /// class's empty text.
    /// </summary>
    public override SortGroupViewModel SortOrder { get; }

    /// <summary>Whether a present has to be taken in time.</summary>
    public FilterGroupViewModel Period { get; }

    /// <summary>What a present is.</summary>
    public FilterGroupViewModel Type { get; }

    protected override IEnumerable<FilterGroupViewModel> Filters => [Period, Type];

    public bool IsDefaultFilter() => IsDefault();

    public IEnumerable<PresentReward> SortFilter(IEnumerable<PresentReward> list) => _presentFilterUseCase.SortFilter(list, Filter, Sort);
    public IEnumerable<PresentLog> SortFilter(IEnumerable<PresentLog> list) => _presentFilterUseCase.SortFilter(list, Filter, Sort);
}
