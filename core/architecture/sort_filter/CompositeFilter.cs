/*
 * Collects tests through chained Append calls, then applies them together in Filter.
 */
namespace Kelm.Core.SortFilter;

/// <summary>Keeps what passes every one of its tests.</summary>
public class CompositeFilter<T>
{
    public delegate bool FilterFunc(T model);

    readonly List<FilterFunc> _filters = [];

    public CompositeFilter<T> Append(FilterFunc? func)
    {
        if (func != null) _filters.Add(func);
        return this;
    }

    /// <summary>
    /// Evaluated lazily; with no tests appended, every element passes.
    /// </summary>
    public IEnumerable<T> Filter(IEnumerable<T> baseList) => baseList.Where(x => _filters.TrueForAll(f => f(x)));
}
