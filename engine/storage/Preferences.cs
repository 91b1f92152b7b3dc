using System.Text.Json;

namespace Engine;

/// <summary>
/// Texts and whole numbers by key, in one file. <see cref="Flush"/> writes it aside and renames it, so that a process
/// killed at any moment leaves the old file or the new one. May be used from several threads.
/// </summary>
public static class Preferences
{
    static readonly Lock s_lock = new();
    static Dictionary<string, JsonElement>? s_values;
    static int s_holds;
    static bool s_isFlushDue;
    static string FilePath => Path.Combine(Folders.Persistent, "preferences.json");

    public static string GetText(string key, string missing = "")
    {
        lock (s_lock) return Values.TryGetValue(key, out var v) && v.ValueKind == JsonValueKind.String ? v.GetString()! : missing;
    }

    public static int GetInt(string key, int missing = 0)
    {
        lock (s_lock) return Values.TryGetValue(key, out var v) && v.ValueKind == JsonValueKind.Number && v.TryGetInt32(out var i) ? i : missing;
    }

    public static void Set(string key, string value)
    {
        lock (s_lock) Values[key] = JsonSerializer.SerializeToElement(value);
    }

    public static void Set(string key, int value)
    {
        lock (s_lock) Values[key] = JsonSerializer.SerializeToElement(value);
    }

    public static bool Has(string key)
    {
        lock (s_lock) return Values.ContainsKey(key);
    }

    public static void Delete(string key)
    {
        lock (s_lock) Values.Remove(key);
    }

    public static void DeleteAll()
    {
        lock (s_lock) Values.Clear();
    }

    /// <summary>Writes all values to disk. Until then they live in memory only.</summary>
    public static void Flush()
    {
        lock (s_lock)
            if (s_holds > 0) s_isFlushDue = true;
            else Folders.WriteWhole(FilePath, JsonSerializer.SerializeToUtf8Bytes(Values));
    }

    /// <summary>Until the result is disposed nothing is written to disk, then all changes together.</summary>
    public static IDisposable Hold()
    {
        lock (s_lock) s_holds++;
        return Disposable.Create(static () =>
        {
            lock (s_lock)
            {
                if (--s_holds > 0 || !s_isFlushDue) return;
                s_isFlushDue = false;
                Flush();
            }
        });
    }

    /// <summary>Calling the result gives these keys the values again that they have now. It writes nothing to disk.</summary>
    public static Action Remember(params IEnumerable<string> keys)
    {
        lock (s_lock)
        {
            var kept = keys.Select(static key => (Key: key, Value: Values.TryGetValue(key, out var value) ? value : (JsonElement?)null)).ToArray();
            return () =>
            {
                lock (s_lock)
                    foreach (var (key, value) in kept)
                        if (value == null) Values.Remove(key);
                        else Values[key] = value.Value;
            };
        }
    }

    /// <summary>Forgets what is in memory; the next access reads the file again.</summary>
    internal static void Reload()
    {
        lock (s_lock) s_values = null;
    }

    static Dictionary<string, JsonElement> Values => s_values ??= Read();

    static Dictionary<string, JsonElement> Read()
    {
        if (!File.Exists(FilePath)) return [];
        try { return JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(File.ReadAllBytes(FilePath)) ?? []; }
        catch (JsonException e)
        {
            Log.Error($"{FilePath} is damaged and is kept beside as .damaged: {e.Message}");
            File.Copy(FilePath, FilePath + ".damaged", overwrite: true);
            return [];
        }
    }
}
