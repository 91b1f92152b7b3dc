using System.Runtime.CompilerServices;
using System.Text.Json.Serialization;
using Vintrel.SaveData;

namespace MockServer.Database;

/// <summary>A row of a table, found by its key.</summary>
public interface IMockDatabaseData<TKey>
{
    TKey PrimaryKey { get; }
}

/// <summary>A table. Rows are handed out themselves, not as copies: whoever changes one stores it with <see cref="Update"/>.</summary>
public interface IMockDatabaseIO<TData, TKey> where TData : class
{
    /// <summary>Fails when there is a row with this key.</summary>
    void Insert(TData data);

    /// <summary>The same for many at once: the table is written only once.</summary>
    void InsertRange(IEnumerable<TData> data);

    /// <summary>Replaces the row with this key where it stands, or adds it.</summary>
    void Update(TData data);
    void UpdateRange(IEnumerable<TData> data);

    void Remove(TKey key);
    void RemoveRange(IEnumerable<TKey> keys);
    TData? FindByKey(TKey key);

    /// <summary>The rows as they came. This is the list itself.</summary>
    IReadOnlyList<TData> All();

    IEnumerable<TData> Where(Func<TData, bool> predicate);
    int Count(Func<TData, bool>? predicate = null);
}

/// <summary>A table kept on this device as one record, written whole with every change.</summary>
public abstract class MockDatabaseSaveData<TSaveData, TData, TKey> : SaveData<TSaveData>, IMockDatabaseIO<TData, TKey>
    where TSaveData : MockDatabaseSaveData<TSaveData, TData, TKey>, new() where TData : class, IMockDatabaseData<TKey> where TKey : notnull
{
    [JsonInclude] List<TData> _dataList = [];
    Dictionary<TKey, TData> _dictionary = [];

    static MockDatabaseSaveData() => OverrideSerializer = new JsonUtilitySaveDataSerializer();

    public static new IMockDatabaseIO<TData, TKey> Instance => SaveData<TSaveData>.Instance;

    public virtual void Insert(TData data) => InsertRange([data]);

    public void InsertRange(IEnumerable<TData> data)
    {
        foreach (var row in data)
        {
            if (!_dictionary.TryAdd(row.PrimaryKey, row))
                throw new InvalidOperationException($"Insert exception. Data Already exists:{typeof(TSaveData).Name}:key={row.PrimaryKey}");
            _dataList.Add(row);
        }
        Save();
    }

    public virtual void Update(TData data) => UpdateRange([data]);

    public void UpdateRange(IEnumerable<TData> data)
    {
        foreach (var row in data)
        {
            if (_dictionary.TryGetValue(row.PrimaryKey, out var old)) _dataList[_dataList.IndexOf(old)] = row;
            else _dataList.Add(row);
            _dictionary[row.PrimaryKey] = row;
        }
        Save();
    }

    public virtual void Remove(TKey key) => RemoveRange([key]);

    public void RemoveRange(IEnumerable<TKey> keys)
    {
        var before = _dataList.Count;
        foreach (var key in keys)
            if (_dictionary.Remove(key, out var row)) _dataList.Remove(row);
        if (_dataList.Count < before) Save();
    }

    public virtual TData? FindByKey(TKey key) => _dictionary.GetValueOrDefault(key);
    public virtual IReadOnlyList<TData> All() => _dataList;
    public virtual IEnumerable<TData> Where(Func<TData, bool> predicate) => _dataList.Where(predicate);
    public virtual int Count(Func<TData, bool>? predicate = null) => predicate == null ? _dataList.Count : _dataList.Count(predicate);

    protected override bool MayBeMadeAnew => false; // it must agree with the other tables

    protected override void Migrate() => _dictionary = _dataList.ToDictionary(static data => data.PrimaryKey);
}

/// <summary>The key of a table that holds one row.</summary>
public readonly record struct Void
{
    public static readonly Void Default;
}

public static class MockDatabase
{
    /// <summary>Also those that nobody has opened yet.</summary>
    static readonly Table[] s_tables = [.. typeof(MockDatabase).Assembly.GetTypes()
        .Where(static type => type.BaseType is { IsGenericType: true } table && table.GetGenericTypeDefinition() == typeof(MockDatabaseSaveData<,,>))
        .Select(static type => new Table(typeof(SaveData<>).MakeGenericType(type)))];

    public static void DeleteAll()
    {
        foreach (var table in s_tables) table.Delete();
    }

    /// <summary>
    /// Reads all tables. When one is damaged, the last copy of all of them takes their place, so that they agree; without a good copy
    /// they stay as they are. The damaged file is kept beside.
    /// </summary>
    public static Damage Check()
    {
        if (IsSound()) return Damage.None;
        Log.Error("The player's progress is damaged.");
        Preferences.KeepAside();
        var restore = Remember();
        foreach (var table in s_tables)
        {
            table.Discard();
            if (Preferences.GetCopiedText(table.Key()) is { Length: > 0 } copy) Preferences.Set(table.Key(), copy);
            else Preferences.Delete(table.Key());
        }
        if (s_tables.Any(static table => Preferences.Has(table.Key())) && IsSound())
        {
            Preferences.Flush();
            return Damage.Restored;
        }
        restore();
        return Damage.Lost;
    }

    static bool IsSound() => s_tables.All(static table =>
    {
        try { return table.Instance() != null; }
        catch (Exception e)
        {
            Log.Error($"{table.Name}: {e.Message}");
            return false;
        }
    });

    /// <summary>Calling the result gives every table the rows again that are stored now.</summary>
    internal static Action Remember()
    {
        var restore = Preferences.Remember(s_tables.Select(static table => table.Key()));
        return () =>
        {
            restore();
            foreach (var table in s_tables) table.Discard();
        };
    }

    /// <summary>The one row; null before the first login.</summary>
    public static TData? Row<TData>(this IMockDatabaseIO<TData, Void> table) where TData : class => table.FindByKey(Void.Default);

    sealed class Table
    {
        public readonly Func<string> Key;
        public readonly Func<object> Instance;
        public readonly string Name;
        public readonly Action Discard, Delete;

        public Table(Type record)
        {
            var table = record.GenericTypeArguments[0];
            RuntimeHelpers.RunClassConstructor(table.BaseType!.TypeHandle); // it says how the table is written
            Name = table.Name;
            Key = record.GetProperty(nameof(SaveData<>.SaveDataKey))!.GetMethod!.CreateDelegate<Func<string>>();
            Instance = record.GetProperty(nameof(SaveData<>.Instance))!.GetMethod!.CreateDelegate<Func<object>>();
            Discard = record.GetMethod(nameof(SaveData<>.Discard))!.CreateDelegate<Action>();
            Delete = record.GetMethod(nameof(SaveData<>.Delete))!.CreateDelegate<Action>();
        }
    }
}
