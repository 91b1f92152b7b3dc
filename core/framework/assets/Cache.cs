using System.Diagnostics.CodeAnalysis;

namespace Vintrel.AssetManagement;

/// <summary>Loads each thing once, however many ask for it at the same time, and keeps it until a sweep finds it released.</summary>
public abstract class Cache<T, TRef> where T : class
{
    readonly HashSet<string> _loadings = new(20);
    Dictionary<string, T> _cache = new(300);

    /// <summary>A failed load is not kept: those who waited for it try by themselves.</summary>
    public async Task<T?> GetOrLoadAsync(TRef refData)
    {
        var key = ToKey(refData);
        while (_loadings.Contains(key)) await Wait.NextFrame();
        if (TryGetValue(refData, out var item)) return item;
        _loadings.Add(key);
        try
        {
            var loaded = await LoadAsync(refData);
            if (loaded != null) _cache[key] = loaded;
            return loaded;
        }
        finally { _loadings.Remove(key); }
    }

    public bool TryGetValue(TRef refData, [NotNullWhen(true)] out T? item)
    {
        if (!_cache.TryGetValue(ToKey(refData), out item)) return false;
        OnAccess(item);
        return true;
    }

    public IReadOnlyCollection<T> GetAll() => _cache.Values;

    /// <summary>Waits for loads under way, then drops what can be released.</summary>
    public async Task ReleaseUnusedAsync()
    {
        while (_loadings.Count > 0) await Wait.NextFrame();
        _cache = _cache.Where(entry => !ReleaseItem(entry.Value)).ToDictionary();
    }

    /// <summary>Whoever asks next loads it again.</summary>
    protected void Forget(TRef refData) => _cache.Remove(ToKey(refData));

    protected abstract Task<T?> LoadAsync(TRef refData);
    protected abstract string ToKey(TRef refData);

    /// <summary>True: the item goes.</summary>
    protected virtual bool ReleaseItem(T item) => true;
    protected virtual void OnAccess(T item) { }
}
