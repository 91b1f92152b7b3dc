/*
 * Checks MasterIndex, which finds rows by a key, by the nearest key or by a range, and hands them
 * out as views in key order. ById gives it unique keys that are already sorted; ByGroup gives it
 * repeated keys out of order, which it must sort itself.
 */
namespace Tests;

public class MasterIndexTests
{
    sealed record Row(uint Id, uint Group, string Name = "");

    /// <summary>
    /// The ids must be passed in ascending order, because isSorted tells the index so.
    /// </summary>
    static MasterIndex<Row, uint> ById(params uint[] ids) => new([.. ids.Select(id => new Row(id, 0))], r => r.Id, "Id", isSorted: true);

    // Groups 1, 1, 2, 4 and the largest number, handed over out of order.
    static MasterIndex<Row, (uint, int)> ByGroup() =>
        new([new(1, 4), new(2, 1), new(3, uint.MaxValue), new(4, 2), new(5, 1)], r => (r.Group, r.Name.Length), "(Group, Name)", isSorted: false);

    static uint[] Ids(IEnumerable<Row> rows) => [.. rows.Select(r => r.Id)];

    /// <summary>
    /// An exact key gives its own row whichever side is asked for; otherwise the result is null if
    /// that side has no row. The ids above four billion would turn negative if compared as int.
    /// </summary>
    [Theory]
    [InlineData(20u, true, 20u), InlineData(20u, false, 20u)]
    [InlineData(15u, true, 10u), InlineData(15u, false, 20u)]
    [InlineData(5u, true, null), InlineData(5u, false, 10u)]
    [InlineData(4_000_000_001u, true, 4_000_000_000u), InlineData(4_000_000_001u, false, null)]
    public void A_missing_key_gives_its_neighbour(uint key, bool selectLower, uint? found) =>
        Assert.Equal(found, ById(10, 20, 4_000_000_000).FindClosest(key, selectLower)?.Id);

    /// <summary>
    /// The ends needn't be existing keys, and a minimum above the maximum gives an empty range, not
    /// an error.
    /// </summary>
    [Theory]
    [InlineData(15u, 30u, new uint[] { 20, 30 })]
    [InlineData(0u, uint.MaxValue, new uint[] { 10, 20, 30 })]
    [InlineData(31u, 40u, new uint[0])]
    [InlineData(30u, 10u, new uint[0])]
    public void A_range_holds_both_ends_and_reads_from_either(uint min, uint max, uint[] found)
    {
        Assert.Equal(found, Ids(ById(10, 20, 30).FindRange(min, max, ascending: true)));
        Assert.Equal(found.Reverse(), Ids(ById(10, 20, 30).FindRange(min, max, ascending: false)));
    }

    [Fact]
    public void Rows_with_equal_keys_are_found_together()
    {
        var groups = ByGroup();
        // Rows 2 and 5 share a key and keep the order in which they were handed over.
        Assert.Equal([2, 5, 4, 1, 3], Ids(groups.All));
        Assert.Equal([2, 5], Ids(groups.FindAll((1, 0))));
        Assert.Equal([3], Ids(groups.FindRange((uint.MaxValue, 0), (uint.MaxValue, 9), ascending: true)));
        // Group 3 is missing, so the search lands on group 2 below, which is row 4, or group 4
        // above, which is row 1.
        Assert.Equal([4], Ids(groups.FindAllClosest((3, 0), selectLower: true)));
        Assert.Equal([1], Ids(groups.FindAllClosest((3, 0), selectLower: false)));
        Assert.Empty(groups.FindAll((3, 0)));
    }

    [Fact]
    public void An_unknown_key_is_named_in_the_error()
    {
        Assert.Equal($"DataType: {typeof(Row).FullName}, Key: 7", Assert.Throws<KeyNotFoundException>(() => ById(10).Find(7)).Message);
        Assert.Contains("(3, 0)", Assert.Throws<KeyNotFoundException>(() => ByGroup().Find((3, 0))).Message);
    }

    [Fact]
    public void A_repeated_key_is_reported_once_for_each_further_row()
    {
        // Key 2 occurs three times; the first is accepted and the other two are reported.
        var result = new ValidateResult();
        ById(1, 2, 2, 2).ValidateUnique(result);
        Assert.Equal(["Unique failed: Id, value = 2", "Unique failed: Id, value = 2"], result.Failures.Select(f => f.Message));
    }

    [Fact]
    public void A_view_without_rows_says_so()
    {
        // An empty view can be listed, but asking for its first row throws with a message of its
        // own, as does an index past the end.
        var none = ById().All;
        Assert.Empty(none);
        Assert.Contains("view is empty", Assert.Throws<ArgumentOutOfRangeException>(() => none.First).Message);
        Assert.Contains("count <= index", Assert.Throws<ArgumentOutOfRangeException>(() => ById(1).All[1]).Message);
    }
}
