/*
 * Shows a stretch of a sorted array as a list, forwards or backwards, by computing positions from
 * two inclusive bounds. The indexer does that work, and First, Last and the enumerator go through
 * it.
 */
using System.Collections;

namespace Kelm.Shared.Master;

/// <summary>Neighbouring rows of a sorted array, read from either end. Holds no copy of them.</summary>
public readonly struct RangeView<T>(T[] rows, int first, int last, bool ascending = true) : IReadOnlyList<T>
{
    /// <summary>
    /// A default view has no array and counts as empty, as does a search without a match, whose
    /// last lies before its first.
    /// </summary>
    public int Count => rows is null || last < first ? 0 : last - first + 1;

    /// <summary>
    /// With first 2 and last 5, index 0 reads rows[2] ascending and rows[5] descending.
    /// </summary>
    public T this[int index] =>
        Count == 0 ? throw new ArgumentOutOfRangeException(nameof(index), "view is empty")
        : index < 0 ? throw new ArgumentOutOfRangeException(nameof(index), "index < 0")
        : index >= Count ? throw new ArgumentOutOfRangeException(nameof(index), "count <= index")
        : rows[ascending ? first + index : last - index];

    public T First => this[0];
    public T Last => this[Count - 1];
    public RangeView<T> Reverse => new(rows, first, last, !ascending);

    public Enumerator GetEnumerator() => new(this);
    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public struct Enumerator(RangeView<T> view) : IEnumerator<T>
    {
        readonly int _count = view.Count;
        int _index = -1;

        public readonly T Current => view[_index];
        readonly object? IEnumerator.Current => Current;
        public bool MoveNext() => ++_index < _count;
        public void Reset() => _index = -1;
        public readonly void Dispose() { }
    }
}
