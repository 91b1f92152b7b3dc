/*
 * Keeps distinct values in memory and tells subscribers when the content has really changed. Each
 * changing method compares the set before and after its work and calls SendUpdate only on a
 * difference, so a value that is already there stays silent. One call sends at most one notice,
 * however many values it touches.
 */
namespace Kelm.Repository;

/// <summary>Holds a set of plain values.</summary>
public interface IHashSetRepository<T>
{
    /// <summary>A copy: the repository may change while it is walked.</summary>
    IEnumerable<T> GetAll();

    bool Contains(T item);

    void Add(T item);

    void AddRange(IEnumerable<T>? items);

    void Remove(T item);

    /// <summary>Replaces the whole content. Null changes nothing.</summary>
    void UpdateAll(IEnumerable<T>? items);

    void Clear();

    /// <summary>The whole content after each change.</summary>
    Observable<IEnumerable<T>> OnUpdate { get; }
}

public abstract class HashSetRepositoryBase<T> : IHashSetRepository<T>
{
    readonly HashSet<T> _hashSet = [];
    readonly Subject<IEnumerable<T>> _onUpdate = new();

    public Observable<IEnumerable<T>> OnUpdate => _onUpdate;

    public IEnumerable<T> GetAll() => _hashSet.ToArray();

    public bool Contains(T item) => _hashSet.Contains(item);

    public void Add(T item)
    {
        if (_hashSet.Add(item)) SendUpdate();
    }

    public void AddRange(IEnumerable<T>? items)
    {
        // UnionWith only adds, so an equal count proves that nothing was new. {1, 2} with [2, 3]
        // grows from 2 to 3 and sends one notice; with [1, 2] or null it sends none.
        var before = _hashSet.Count;
        _hashSet.UnionWith(items ?? []);
        if (_hashSet.Count != before) SendUpdate();
    }

    public void Remove(T item)
    {
        if (_hashSet.Remove(item)) SendUpdate();
    }

    public void UpdateAll(IEnumerable<T>? items)
    {
        if (items == null) return;
        // Copied before the set is cleared, in case items is read from this very set. Order and
        // duplicates don't count: {1, 2} against [2, 1, 1] sends nothing.
        var wanted = items.ToHashSet();
        if (_hashSet.SetEquals(wanted)) return;
        _hashSet.Clear();
        _hashSet.UnionWith(wanted);
        SendUpdate();
    }

    public void Clear()
    {
        if (_hashSet.Count == 0) return;
        _hashSet.Clear();
        SendUpdate();
    }

    void SendUpdate() => _onUpdate.OnNext(_hashSet);
}
