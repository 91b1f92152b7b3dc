namespace Kelm.Shared.Master;

/// <summary>What every table can do, whatever its rows.</summary>
public interface IMasterTable
{
    int Count { get; }

    /// <summary>The rows in the order that the table must be stored in, whatever order they were given in.</summary>
    Array SortRows();

    /// <summary>Reports every row whose unique key another row bears already.</summary>
    void ValidateUnique(ValidateResult result);
}

/// <summary>The rows of one master table, in the order of their primary key. The generated tables add finders named after the columns.</summary>
public abstract class MasterTable<TRow, TKey>(TRow[] rows, Func<TRow, TKey> keyOf, string keyColumns) : IMasterTable
    where TRow : class where TKey : notnull
{
    // The order of text pairs follows the machine's culture data, so the file's order can't be relied on.
    protected readonly MasterIndex<TRow, TKey> Primary = new(rows, keyOf, keyColumns, isSorted: typeof(TKey) != typeof((string, string)));

    public int Count => rows.Length;
    public RangeView<TRow> All => Primary.All;
    public RangeView<TRow> AllReverse => Primary.All.Reverse;
    public Func<TRow, TKey> PrimaryKeySelector => Primary.KeyOf;

    /// <summary>The row with the primary key; an error when there is none.</summary>
    public TRow Find(TKey key) => Primary.Find(key);

    public TRow? FindOrDefault(TKey key) => Primary.FindOrDefault(key);

    public Array SortRows() => new MasterIndex<TRow, TKey>(rows, keyOf, keyColumns, isSorted: false).All.ToArray();

    public virtual void ValidateUnique(ValidateResult result) => Primary.ValidateUnique(result);
}

/// <summary>What a check of the tables found.</summary>
public sealed class ValidateResult
{
    readonly List<Failure> _failures = [];

    public IReadOnlyList<Failure> Failures => _failures;

    public void Add(Type rowType, object row, string message) => _failures.Add(new(rowType, row, message));

    public readonly record struct Failure(Type RowType, object Row, string Message);
}
