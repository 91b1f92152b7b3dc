using System.Collections;
using Kelm.Core.Utils;

namespace Kelm.Shared.Master;

/// <summary>A row that counts only from one date to another, both included, in Japan time.</summary>
public interface ITermMaster
{
    DateTime StartAt { get; }
    DateTime EndAt { get; }
}

public static class TermMasterExtensions
{
    /// <summary>For development: every row counts at any time.</summary>
    public static bool IsAlwaysValid { get; set; }

    /// <summary>Whether the row counts at a time (now when none is given), or has at least begun to when ended rows are wanted too.</summary>
    public static bool IsValidTerm(this ITermMaster master, bool withEnded, DateTime? time = null)
    {
        var at = time ?? TimeUtility.Now;
        return IsAlwaysValid || master.StartAt <= at && (withEnded || at <= master.EndAt);
    }
}

/// <summary>A table whose rows come and go with their terms.</summary>
public readonly struct TermMasterTableWrapper<T, TM, TK>(T table)
    where T : MasterTable<TM, TK> where TM : class, ITermMaster where TK : notnull
{
    readonly T _table = table;

    public TermMasterRangeViewWrapper<TM> All => new(_table.All, withEnded: false);
    public TermMasterRangeViewWrapper<TM> AllReverse => new(_table.AllReverse, withEnded: false);
    public TermMasterRangeViewWrapper<TM> AllWithEnded => new(_table.All, withEnded: true);

    /// <summary>The row that the lookup gives if its term has begun, else <paramref name="def"/>.</summary>
    public TM? Find(Func<T, TK, TM?, TM?> func, TK key, TM? def = null) =>
        func(_table, key, null) is { } row && row.IsValidTerm(withEnded: true) ? row : def;

    public TermMasterRangeViewWrapper<TM> FindRange<K>(Func<T, K, RangeView<TM>> func, K key, bool withEnded) =>
        new(func(_table, key), withEnded);
}

/// <summary>Neighbouring rows, less those outside their term at the moment of looking.</summary>
public readonly struct TermMasterRangeViewWrapper<TM>(RangeView<TM> rangeView, bool withEnded) : IEnumerable<TM> where TM : ITermMaster
{
    readonly RangeView<TM> _rangeView = rangeView;
    readonly bool _withEnded = withEnded;

    public TermMasterRangeViewWrapper<TM> Reverse => new(_rangeView.Reverse, _withEnded);
    public TM First => Enumerable.First(this);
    public TM Last => Enumerable.First(Reverse);
    public int Count => Enumerable.Count(this);

    public IEnumerator<TM> GetEnumerator() => WhereValidTerm(_rangeView, _withEnded, TimeUtility.Now).GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    static IEnumerable<TM> WhereValidTerm(RangeView<TM> sequence, bool withEnded, DateTime now)
    {
        foreach (var row in sequence)
            if (row.IsValidTerm(withEnded, now))
                yield return row;
    }
}
