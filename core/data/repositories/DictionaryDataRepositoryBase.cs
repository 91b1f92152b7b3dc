namespace Kelm.Repository;

/// <summary>Holds records by a key of their own.</summary>
public interface IDictionaryDataRepository<TKey, TValue> where TValue : class
{
    int Count();

    /// <summary>A copy: the repository may change while it is walked.</summary>
    IEnumerable<TValue> GetAll();

    TValue? GetOrDefault(TKey key);

    /// <summary>Adds the record or replaces the one with the same key. Null changes nothing.</summary>
    void Update(TValue? value);

    Observable<TValue> OnUpdate { get; }

    /// <summary>Tells of every removal asked for, also when there was no such record.</summary>
    Observable<TKey> OnRemove { get; }

    void Remove(TKey key);

    /// <summary>Removes everything and tells nobody.</summary>
    void Clear();
}

public abstract class DictionaryDataRepositoryBase<TKey, TValue> : IDictionaryDataRepository<TKey, TValue>
    where TKey : notnull
    where TValue : class
{
    readonly Dictionary<TKey, TValue> _dictionary = [];
    readonly Subject<TValue> _onUpdate = new();
    readonly Subject<TKey> _onRemove = new();

    public Observable<TValue> OnUpdate => _onUpdate;
    public Observable<TKey> OnRemove => _onRemove;

    public int Count() => _dictionary.Count;

    public IEnumerable<TValue> GetAll() => _dictionary.Values.ToArray();

    public TValue? GetOrDefault(TKey key) => _dictionary.GetValueOrDefault(key);

    public void Update(TValue? value)
    {
        if (value == null) return;
        _dictionary[ToKey(value)] = value;
        _onUpdate.OnNext(value);
    }

    public void Remove(TKey key)
    {
        _dictionary.Remove(key);
        _onRemove.OnNext(key);
    }

    public void Clear() => _dictionary.Clear();

    protected abstract TKey ToKey(TValue value);
}

public static class DictionaryDataRepositoryHelper
{
    /// <summary>Puts every record of the list in; what the list lacks stays.</summary>
    public static void UpdateRange<TKey, TValue>(this IDictionaryDataRepository<TKey, TValue> repository, IEnumerable<TValue?>? dataList)
        where TValue : class
    {
        foreach (var data in dataList ?? []) repository.Update(data);
    }
}
