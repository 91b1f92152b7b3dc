/*
 * Holds the sort and filter settings for lists of cards and applies them. The parent class has
 * loaded the save data by the time the constructor wraps its entities in one view model per group.
 * The popup shows these groups, and SortFilter hands the same settings and the event's bonus cards
 * to a use case. Changes are kept on the device only by Apply.
 */
using Kelm.Common.Filter;
using Kelm.Common.Sort;

namespace Kelm.SortFilter.Card;

/// <summary>
/// Through TSaveData a subclass chooses which stored settings are loaded, saved and deleted.
/// </summary>
public abstract class CardSortFilterModelBase<TSaveData> : ListSortFilterModel<TSaveData, CardFilterData, CardSortData>
    where TSaveData : CardSortFilterSaveData<TSaveData>, new()
{
    /// <param name="eventId">The event for which the cards are chosen; 0 for none.</param>
    protected CardSortFilterModelBase(uint eventId)
    {
        SortTopic = new(Sort.Topic.Entities);
        SortOrder = new(Sort.Order.Entities);
        FilterRarity = new(Filter.Rarity.Entities);
        FilterAttribute = new(Filter.Attribute.Entities);
        FilterDress = new(Filter.Dress.Entities);
        FilterGender = new(Filter.Gender.Entities);
        FilterBattleCalcType = new(Filter.BattleCalcType.Entities);
        FilterMaker = new(Filter.Maker.Entities);
        FilterEventBonus = new(Filter.EventBonus.Entities);
        // Looked up once per model, so that Filters, SortFilter and the popup go by the same
        // cards.
        CardBonuses = [.. EventCardBonusMaster.Table.FindByEventId(eventId)];
    }

    public SortGroupViewModel SortTopic { get; }
    public override SortGroupViewModel SortOrder { get; }
    public FilterGroupViewModel FilterRarity { get; }
    public FilterGroupViewModel FilterAttribute { get; }
    public FilterGroupViewModel FilterDress { get; }
    public FilterGroupViewModel FilterGender { get; }
    public FilterGroupViewModel FilterBattleCalcType { get; }
    public FilterGroupViewModel FilterMaker { get; }
    public FilterGroupViewModel FilterEventBonus { get; }

    /// <summary>The cards that bring a bonus in the event. Without any a choice left over from another event counts for nothing.</summary>
    public EventCardBonusMaster[] CardBonuses { get; }

    /// <summary>
    /// IsDefault asks these groups. Without bonus cards the popup hides the bonus group, so a saved
    /// choice in it must not make the list count as filtered.
    /// </summary>
    protected override IEnumerable<FilterGroupViewModel> Filters => CardBonuses.Length > 0
        ? [FilterRarity, FilterAttribute, FilterDress, FilterGender, FilterBattleCalcType, FilterMaker, FilterEventBonus]
        : [FilterRarity, FilterAttribute, FilterDress, FilterGender, FilterBattleCalcType, FilterMaker];

    public CardSortGroupTopic.Enums GetSortTopic() => Sort.Topic.GetSelectedItem();
    public override string GetSortTopicName() => Sort.Topic.GetSortName();

    public List<T> SortFilter<T>(ICardSortFilterUseCase<T> useCase, IEnumerable<T> list) => useCase.SortFilter(list, Filter, Sort, CardBonuses);
}

public sealed class CardSortFilterModel(uint eventId) : CardSortFilterModelBase<CardListSortFilterSaveData>(eventId);
