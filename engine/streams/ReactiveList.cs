using System.Collections;

namespace Engine;

/// <summary>A list that tells of everything that comes or goes, when it has happened.</summary>
public sealed class ReactiveList<T> : IReadOnlyList<T>
{
    readonly List<T> _items = [];
    readonly Subject<T> _added = new(), _removed = new();

    public Observable<T> Added => _added;
    public Observable<T> Removed => _removed;
    public int Count => _items.Count;
    public T this[int index] => _items[index];

    public void Add(T item)
    {
        _items.Add(item);
        _added.OnNext(item);
    }

    /// <summary>False when it was not there.</summary>
    public bool Remove(T item)
    {
        if (!_items.Remove(item)) return false;
        _removed.OnNext(item);
        return true;
    }

    public List<T>.Enumerator GetEnumerator() => _items.GetEnumerator();
    IEnumerator<T> IEnumerable<T>.GetEnumerator() => _items.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => _items.GetEnumerator();
}
