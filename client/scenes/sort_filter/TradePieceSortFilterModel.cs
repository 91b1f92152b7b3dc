/*
 * Holds the sort and filter settings for lists of trade pieces, with rarity as the one filter. The
 * base class does all the work on the loaded save data, and the sealed class only names the type
 * under which the settings are stored.
 */
using Kelm.Common.Filter;
using Kelm.Common.Sort;

namespace Kelm.SortFilter.TradePiece;

public abstract class TradePieceSortFilterModelBase<TSaveData> : ListSortFilterModel<TSaveData, TradePieceFilterData, TradePieceSortData>
    where TSaveData : TradePieceSortFilterSaveData<TSaveData>, new()
{
    protected TradePieceSortFilterModelBase()
    {
        SortTopic = new(Sort.Topic.Entities);
        SortOrder = new(Sort.Order.Entities);
        FilterRarity = new(Filter.Rarity.Entities);
    }

    public SortGroupViewModel SortTopic { get; }
    public override SortGroupViewModel SortOrder { get; }
    public FilterGroupViewModel FilterRarity { get; }

    /// <summary>
    /// IsDefault depends on this group alone: choosing another sort key still leaves the list
    /// unfiltered.
    /// </summary>
    protected override IEnumerable<FilterGroupViewModel> Filters => [FilterRarity];

    public TradePieceSortGroupTopic.Enums GetSortTopic() => Sort.Topic.GetSelectedItem();
    public override string GetSortTopicName() => Sort.Topic.GetSortName();

    public List<T> SortFilter<T>(ITradePieceSortFilterUseCase<T> useCase, IEnumerable<T> list) => useCase.SortFilter(list, Filter, Sort);
}

public sealed class TradePieceSortFilterModel : TradePieceSortFilterModelBase<TradePieceListSortFilterSaveData>;
