/*
 * Keeps used lists in one static stack for each element type and lends them out again. Rent hands
 * over the list together with a handle, and disposing that handle empties the list and puts it
 * back.
 */
namespace Kelm.Core.Utility;

/// <summary>
/// Lends lists for the length of one block:
/// <c>using var _ = PooledList.Rent&lt;uint&gt;(out var ids);</c>
/// </summary>
public static class PooledList
{
    public static IDisposable Rent<T>(out List<T> retList)
    {
        var rented = DataPool<T>.Pool.Rent();
        retList = rented.List;
        return rented;
    }

    class DataPool<T>
    {
        const int MostKept = 10000;
        const int FirstCapacity = 10;

        public static readonly DataPool<T> Pool = new();

        readonly Stack<List<T>> _lists = new(FirstCapacity);

        public Rented Rent()
        {
            var list = _lists.TryPop(out var kept) ? kept : new(FirstCapacity);
            // Return empties each list, so items here mean that somebody kept a reference and
            // added to it after his block had ended.
            if (list.Count > 0) throw new InvalidOperationException("PooledList is not empty. Plz check using scope.");
            return new(this, list);
        }

        void Return(List<T> list)
        {
            list.Clear();
            // The limit counts lists, not items; a list beyond it is simply dropped.
            if (_lists.Count < MostKept) _lists.Push(list);
        }

        public sealed class Rented(DataPool<T> pool, List<T> list) : IDisposable
        {
            bool _returned;
            public List<T> List => list;

            public void Dispose()
            {
                // Pushed twice, one list would go to two renters at the same time.
                if (_returned) throw new InvalidOperationException("This list was given back already.");
                _returned = true;
                pool.Return(list);
            }
        }
    }
}
