/*
 * Checks sorts and filters that are built up by Append and heed their parts in that order. Sorted
 * results are compared as positions in s_cards.
 */
using Kelm.Core.SortFilter;
using Kelm.SortFilter;

namespace Tests.Architecture;

public class SortFilterTests
{
    record Card(int Rarity, int Level, string? Name);

    static readonly Card[] s_cards = [new(1, 5, "b"), new(3, 1, null), new(3, 9, "B"), new(1, 5, "a"), new(3, 9, "B")];

    [Fact]
    public void Later_keys_only_decide_ties()
    {
        var sort = new CompositeSort<Card>()
            .Append(x => x.Rarity, SortOrderType.Descend)
            .Append(null, SortOrderType.Descend)
            .Append(x => x.Level, SortOrderType.Descend);
        // Rarity 3 comes first, by level 9, 9, 1; cards 0 and 3 tie and keep their order, and the
        // null key is skipped. A name key then puts "a" before "b".
        Assert.Equal([2, 4, 1, 0, 3], Order(sort.Sort(s_cards)));

        sort.Append(x => x.Name, SortOrderType.Ascend);
        Assert.Equal([2, 4, 1, 3, 0], Order(sort.Sort(s_cards)));
    }

    [Fact]
    public void An_ordered_list_is_refined()
    {
        var byName = new CompositeSort<Card>().Append(x => x.Name, SortOrderType.Ascend);
        // The order by rarity stays in force and the name only decides within it; a fresh sort by
        // name would put card 1, which has none, first.
        Assert.Equal([3, 0, 1, 2, 4], Order(byName.Sort(s_cards.OrderBy(x => x.Rarity))));
        Assert.Same(s_cards, new CompositeSort<Card>().Sort(s_cards));
    }

    [Fact]
    public void A_rejected_element_is_not_asked_about()
    {
        var asked = new List<int>();
        var filter = new CompositeFilter<int>().Append(x => x > 1);
        var kept = filter.Filter([1, 2, 3]);
        // The filter works when it is read, so this condition counts although kept was made
        // before. 1 has already failed the first one and is not asked about.
        filter.Append(x => { asked.Add(x); return x < 3; });
        Assert.Equal([2], kept);
        Assert.Equal([2, 3], asked);
    }

    /// <summary>
    /// Compares by reference, since cards 2 and 4 are equal records and would both be found at 2.
    /// </summary>
    static IEnumerable<int> Order(IEnumerable<Card> cards) =>
        cards.Select(x => Array.FindIndex(s_cards, y => ReferenceEquals(x, y)));
}
