/*
 * Holds the sort and filter settings for lists of equipment. Its view models wrap the entities of
 * the save data that the parent class has loaded, so the popup and SortFilter work on the same
 * settings. The sorting itself is left to the use case that the caller passes in, which also fixes
 * the element type.
 */
using Kelm.Common.Filter;
using Kelm.Common.Sort;

namespace Kelm.SortFilter.Equipment;

public sealed class EquipmentSortFilterModel : ListSortFilterModel<EquipmentListSortFilterSaveData, EquipmentFilterData, EquipmentSortData>
{
    public EquipmentSortFilterModel()
    {
        SortTopic = new(Sort.Topic.Entities);
        SortOrder = new(Sort.Order.Entities);
        FilterRarity = new(Filter.Rarity.Entities);
        FilterOptionType = new(Filter.OptionType.Entities);
        FilterNameType = new(Filter.NameType.Entities);
        FilterLockType = new(Filter.LockType.Entities);
        FilterParameterType = new(Filter.ParameterType.Entities);
    }

    public SortGroupViewModel SortTopic { get; }
    public override SortGroupViewModel SortOrder { get; }
    public FilterGroupViewModel FilterRarity { get; }
    public FilterGroupViewModel FilterOptionType { get; }
    public FilterGroupViewModel FilterNameType { get; }
    public FilterGroupViewModel FilterLockType { get; }
    public FilterGroupViewModel FilterParameterType { get; }

    /// <summary>
    /// A new group has to be listed here too, or IsDefault would call a list unfiltered that is
    /// filtered by this group alone.
    /// </summary>
    protected override IEnumerable<FilterGroupViewModel> Filters => [FilterRarity, FilterOptionType, FilterNameType, FilterLockType, FilterParameterType];

    public EquipmentSortGroupTopic.Enums GetSortTopic() => Sort.Topic.GetSelectedItem();
    public override string GetSortTopicName() => Sort.Topic.GetSortName();

    public List<T> SortFilter<T>(IEquipmentSortFilterUseCase<T> useCase, IEnumerable<T> list) => useCase.SortFilter(list, Filter, Sort);
}
