/*
 * Filters rows of any type by the rarity of their card, and sorts them by a value of that card or
 * by the number of pieces the player holds. The converter given to the factory finds the card of a
 * row. Each row travels paired with its card through filter and sort, and the row alone comes out.
 */
using Kelm.Core.SortFilter;
using Kelm.UseCase.Item;

namespace Kelm.SortFilter.TradePiece;

public interface ITradePieceSortFilterUseCase<T>
{
    List<T> SortFilter(IEnumerable<T> baseList, TradePieceFilterData filterData, TradePieceSortData sortData);
}

public static class TradePieceSortFilterUseCaseFactory
{
    /// <param name="converter">Gives the card that a piece belongs to.</param>
    public static ITradePieceSortFilterUseCase<T> Create<T>(Func<T, CardMaster> converter) => new TradePieceSortFilterInteractor<T>(converter);
}

sealed class TradePieceSortFilterInteractor<T>(Func<T, CardMaster> converter) : ITradePieceSortFilterUseCase<T>
{
    readonly IUserItemUseCase _items = UserItemUseCaseFactory.Create();

    public List<T> SortFilter(IEnumerable<T> baseList, TradePieceFilterData filterData, TradePieceSortData sortData) => ListSortFilter.Make(() =>
    {
        var filter = new CompositeFilter<(T Row, CardMaster Card)>().Append(filterData.Rarity, static x => x.Card.Rarity);
        var topic = sortData.Topic.GetSelectedItem();
        // The pair lets the filter and the sort key read the card without calling the converter
        // again.
        return new CompositeSort<(T Row, CardMaster Card)>().Append(x => GetKey(x.Card, topic), sortData.Order.GetOrderType())
            .Sort(filter.Filter(baseList.Select(row => (row, converter(row))))).Select(static x => x.Row);
    });

    /// <summary>
    /// Within one topic the keys are of one type, which IComparable needs: comparing a number with
    /// an enum would throw.
    /// </summary>
    IComparable GetKey(CardMaster card, TradePieceSortGroupTopic.Enums topic) => topic switch
    {
        TradePieceSortGroupTopic.Enums.Rarity => card.Rarity,
        TradePieceSortGroupTopic.Enums.KingId => card.King.Id,
        TradePieceSortGroupTopic.Enums.Attribute => card.Attribute,
        TradePieceSortGroupTopic.Enums.Count => _items.GetNumber(card.Id), // a piece bears the id of its card
        _ => throw new ArgumentOutOfRangeException(nameof(topic), topic, null),
    };
}
