namespace Vintrel.Helpers;

/// <summary>Reading a missing key adds a new value.</summary>
public class AutoInitializeDictionary<TKey, TValue> : Dictionary<TKey, TValue> where TKey : notnull where TValue : new()
{
    public new TValue this[TKey key]
    {
        get => TryGetValue(key, out var value) ? value : base[key] = new();
        set => base[key] = value;
    }
}
