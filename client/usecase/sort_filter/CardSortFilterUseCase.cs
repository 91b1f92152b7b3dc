/*
 * Filters and sorts any list whose rows can be turned into cards. The converter given to the
 * factory supplies the card for a row; filters and sort key look only at the card, and the caller
 * gets its own rows back. ListSortFilter.Make runs the whole chain and returns the list.
 */
using Kelm.Core.SortFilter;
using Kelm.DataModel;

namespace Kelm.SortFilter.Card;

public interface ICardSortFilterUseCase<T>
{
    /// <param name="bonusMasters">The cards that bring a bonus in the event for which the list is shown; empty outside events.</param>
    List<T> SortFilter(IEnumerable<T> baseList, CardFilterData filterData, CardSortData sortData, IReadOnlyList<EventCardBonusMaster> bonusMasters);
}

public static class CardSortFilterUseCaseFactory
{
    public static ICardSortFilterUseCase<T> Create<T>(Func<T, UserCardDataModel> converter) => new CardSortFilterInteractor<T>(converter);
}

sealed class CardSortFilterInteractor<T>(Func<T, UserCardDataModel> converter) : ICardSortFilterUseCase<T>
{
    public List<T> SortFilter(IEnumerable<T> baseList, CardFilterData filterData, CardSortData sortData, IReadOnlyList<EventCardBonusMaster> bonusMasters) =>
        ListSortFilter.Make(() =>
        {
            var filter = new CompositeFilter<(T Row, UserCardDataModel Card)>()
                .Append(filterData.Dress, static x => x.Card.Master!.Dress)
                .Append(filterData.Rarity, static x => x.Card.Rarity)
                .Append(filterData.Attribute, static x => x.Card.Attribute)
                .Append(filterData.Gender, static x => (Gender)x.Card.King.Gender)
                .Append(filterData.BattleCalcType, static x => x.Card.Master!.CalcType)
                .Append(filterData.Maker, static x => x.Card.King.Maker);
            // Without bonus cards each card would count as None, and a choice of Has would empty
            // the list; so outside events the EventBonus choice is left out.
            if (bonusMasters.Count > 0)
            {
                var bonusIds = bonusMasters.Select(static bonus => bonus.CardId).ToHashSet();
                filter.Append(filterData.EventBonus, x => bonusIds.Contains(x.Card.MasterId) ? EventBonusType.Has : EventBonusType.None);
            }
            // Read once, so that the rows of one sort are compared by the same kind of key.
            var topic = sortData.Topic.GetSelectedItem();
            return new CompositeSort<(T Row, UserCardDataModel Card)>().Append(x => GetKey(x.Card, topic), sortData.Order.GetOrderType())
                .Sort(filter.Filter(baseList.Select(row => (row, converter(row))))).Select(static x => x.Row);
        });

    /// <summary>
    /// One topic must give keys of one type for all cards, since the built-in number types refuse
    /// to be compared with another type. GetTime sorts by UserCardId, not by a date. Topics not
    /// named here go to the battle parameter, which has to know them.
    /// </summary>
    static IComparable GetKey(UserCardDataModel card, CardSortGroupTopic.Enums topic) => topic switch
    {
        CardSortGroupTopic.Enums.Rarity => card.Rarity,
        CardSortGroupTopic.Enums.GetTime => card.UserCardId,
        CardSortGroupTopic.Enums.TotalPower => card.GetTotalBattleValue(null),
        _ => card.BattleParameter.GetKey(topic),
    };
}
