/*
 * Checks how a table with terms hides rows, using three king levels around the time s_start.
 * Listing and finding follow different rules: an ended row can still be found by its key, while a
 * row still to come gives null. The tests move the clock, not the rows, to reach the edges of a
 * term.
 */
#nullable disable
using Tests.Master;

namespace Tests;

public sealed class TermMasterTests : IDisposable
{
    static readonly DateTime s_start = new(2034, 4, 1, 15, 0, 0);
    static readonly DateTime s_end = s_start.AddDays(30);

    /// <summary>
    /// Field initializers run before the constructor body, so the clock is already set when the
    /// rows are loaded.
    /// </summary>
    readonly TestClock _clock = new(s_start);

    // Three levels: one over, one running from s_start to s_end, one still to come.
    public TermMasterTests() => MasterRows.Load(
        Level(1, s_start.AddDays(-9), s_start.AddSeconds(-1)), Level(2, s_start, s_end), Level(3, s_end.AddSeconds(1), DateTime.MaxValue));

    public void Dispose() => _clock.Dispose();

    static KingLevelMaster Level(uint level, DateTime start, DateTime end) => new(Level: level, NeedExp: 0, NeedGrade: 1, StartAt: start, EndAt: end);

    static uint[] Levels(IEnumerable<KingLevelMaster> rows) => [.. rows.Select(row => row.Level)];

    [Fact]
    public void Only_rows_inside_their_term_are_listed()
    {
        // Both ends belong to the term: level 1 ended a second before s_start, and level 3 starts
        // a second after s_end.
        foreach (var time in new[] { s_start, s_end })
        {
            _clock.Set(time);
            Assert.Equal([2], Levels(KingLevelMaster.Table.All));
            Assert.Equal([1, 2], Levels(KingLevelMaster.Table.AllWithEnded));
            Assert.Equal([2, 1], Levels(KingLevelMaster.Table.AllWithEnded.Reverse));
            Assert.Equal(1u, KingLevelMaster.Table.AllWithEnded.First.Level);
            Assert.Equal(2u, KingLevelMaster.Table.AllWithEnded.Last.Level);
            Assert.Equal(1, KingLevelMaster.Table.AllReverse.Count);
        }
        // Even level 1 has not begun by then, so the list is empty and First throws.
        _clock.Set(s_start.AddDays(-100));
        Assert.Throws<InvalidOperationException>(() => KingLevelMaster.Table.AllWithEnded.First);
    }

    [Fact]
    public void A_row_is_found_from_its_start_on()
    {
        // This row is never loaded; it serves as the fallback for level 3, which is still to come,
        // and for level 4, which does not exist.
        var other = Level(9, s_start, s_end);
        Assert.Equal(1u, KingLevelMaster.Get(1).Level);
        Assert.Null(KingLevelMaster.Get(3));
        Assert.Same(other, KingLevelMaster.GetOrDefault(3, other));
        Assert.Same(other, KingLevelMaster.GetOrDefault(4, other));
        Assert.Throws<KeyNotFoundException>(() => KingLevelMaster.Get(4));
    }
}
