/*
 * Holds the sort and filter settings for lists of Kings. Unlike models that are handed a use case
 * with each call, it creates its own, so SortFilter needs only the list.
 */
using Kelm.Common.Filter;
using Kelm.Common.Sort;

namespace Kelm.SortFilter.King;

public sealed class KingSortFilterModel : ListSortFilterModel<KingListSortFilterSaveData, KingFilterData, KingSortData>
{
    readonly IKingSortFilterUseCase _sortFilterUseCase = KingSortFilterUseCaseFactory.Create();

    public KingSortFilterModel()
    {
        SortTopic = new(Sort.Topic.Entities);
        SortOrder = new(Sort.Order.Entities);
        FilterGender = new(Filter.Gender.Entities);
        FilterMaker = new(Filter.Maker.Entities);
    }

    public SortGroupViewModel SortTopic { get; }
    public override SortGroupViewModel SortOrder { get; }
    public FilterGroupViewModel FilterGender { get; }
    public FilterGroupViewModel FilterMaker { get; }

    protected override IEnumerable<FilterGroupViewModel> Filters => [FilterGender, FilterMaker];

    public override string GetSortTopicName() => Sort.Topic.GetSortName();

    /// <summary>Shows everybody, as long as the settings are not kept.</summary>
    public void ClearFilters()
    {
        // This changes only the model's own copy and leaves the sorting alone. Until Apply is
        // called, a new model still loads the saved filters.
        foreach (var group in Filters) group.Clear();
    }

    public List<UserKing> SortFilter(IEnumerable<UserKing> list) => _sortFilterUseCase.SortFilter(list, Filter, Sort);
}
