using Kelm.Core.SortFilter;

namespace Kelm.SortFilter;

/// <summary>Orders by its first key, equal elements by the second, and so on. What is equal under all keys stays in place.</summary>
public class CompositeSort<T>
{
    readonly List<SortFunc> _sortList = [];

    public CompositeSort<T> Append(Func<T, IComparable?>? func, SortOrderType order) =>
        Append(func == null ? null : SortFunc.Create(func, order));

    public CompositeSort<T> Append(SortFunc? func)
    {
        if (func != null) _sortList.Add(func);
        return this;
    }

    public IEnumerable<T> Sort(IEnumerable<T> baseList) => _sortList.Aggregate(baseList, static (list, key) => key.Sort(list));

    public class SortFunc
    {
        readonly Func<T, IComparable?> _comparableValueGetter;
        readonly SortOrderType _order;

        SortFunc(Func<T, IComparable?> getter, SortOrderType order) => (_comparableValueGetter, _order) = (getter, order);

        public static SortFunc Create(Func<T, IComparable?> f, SortOrderType order) => new(f, order);

        /// <summary>Refines a list that is ordered already, else orders it.</summary>
        public IOrderedEnumerable<T> Sort(IEnumerable<T> list) => (list, _order) switch
        {
            (IOrderedEnumerable<T> ordered, SortOrderType.Ascend) => ordered.ThenBy(_comparableValueGetter),
            (IOrderedEnumerable<T> ordered, _) => ordered.ThenByDescending(_comparableValueGetter),
            (_, SortOrderType.Ascend) => list.OrderBy(_comparableValueGetter),
            _ => list.OrderByDescending(_comparableValueGetter),
        };
    }
}
