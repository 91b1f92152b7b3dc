using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Engine;

/// <summary>What became of a file that could not be read.</summary>
public enum Damage
{
    None,
    /// <summary>The copy took its place.</summary>
    Restored,
    /// <summary>Its copy is damaged too. What can still be read of them is there, but something may be missing.</summary>
    Partial,
    /// <summary>There was no copy: everything begins anew.</summary>
    Lost,
}

/// <summary>
/// Texts and whole numbers by key, in one file. <see cref="Flush"/> writes it aside and renames it, so that a process
/// killed at any moment leaves the old file or the new one. A copy of the same state lies beside it, and a damaged file is
/// kept. The last entry of a file is a checksum of those before it: a single turned bit may rename a value that can still be read.
/// May be used from several threads.
/// </summary>
public static class Preferences
{
    const string Checksum = "Checksum";

    static readonly Lock s_lock = new();
    static Dictionary<string, JsonElement>? s_values;
    static int s_holds;
    static bool s_isFlushDue, s_forgetsCopies, s_isCopyNeeded;
    static byte[] s_written = [];
    static Dictionary<string, JsonElement> s_copy = [];
    static Damage s_damage;

    static string FilePath => Path.Combine(Folders.Persistent, "preferences.json");
    static string CopyPath => FilePath + ".last";
    static string DamagedPath => FilePath + ".damaged";

    /// <summary>What happened when the file was read. It is told once.</summary>
    public static Damage TakeDamage()
    {
        lock (s_lock)
        {
            var damage = Values == null ? default : s_damage;
            s_damage = Damage.None;
            return damage;
        }
    }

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

    /// <summary>The copies go too, with the next <see cref="Flush"/>.</summary>
    public static void DeleteAll()
    {
        lock (s_lock)
        {
            Values.Clear();
            s_copy = [];
            (s_forgetsCopies, s_isCopyNeeded) = (true, false);
        }
    }

    /// <summary>What the copy has under this key, as it was when the program began.</summary>
    public static string GetCopiedText(string key)
    {
        lock (s_lock) return Values != null && s_copy.TryGetValue(key, out var v) && v.ValueKind == JsonValueKind.String ? v.GetString()! : "";
    }

    /// <summary>
    /// Says that all records could be read. A file that differs from its copy when the program begins may hold damaged ones: until
    /// then the copy stays as it is.
    /// </summary>
    public static void Approve()
    {
        lock (s_lock) s_isCopyNeeded = false;
    }

    /// <summary>Keeps the file as it is now beside the others, for whoever wants to look into it.</summary>
    public static void KeepAside()
    {
        lock (s_lock)
            try
            {
                if (File.Exists(FilePath)) File.Copy(FilePath, DamagedPath, overwrite: true);
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Error(e.Message); }
    }

    /// <summary>Writes all values to disk. Until then they live in memory only. What has not changed is not written.</summary>
    public static void Flush()
    {
        lock (s_lock)
        {
            if (s_holds > 0)
            {
                s_isFlushDue = true;
                return;
            }
            var bytes = Seal(JsonSerializer.SerializeToUtf8Bytes(Values));
            if (!s_forgetsCopies && bytes.AsSpan().SequenceEqual(s_written)) return;
            if (s_forgetsCopies)
                foreach (var copy in (string[])[CopyPath, DamagedPath])
                    if (File.Exists(copy)) File.Delete(copy); // first: they make room on a full disk
            Folders.WriteWhole(FilePath, bytes, s_forgetsCopies || s_isCopyNeeded ? null : CopyPath);
            (s_written, s_forgetsCopies) = (bytes, false);
        }
    }

    /// <summary>For what may wait: when the disk takes nothing, it stays in memory and goes along with the next that is written.</summary>
    public static void FlushIfPossible()
    {
        try { Flush(); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Warning(e.Message); }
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
        lock (s_lock) (s_values, s_forgetsCopies) = (null, false);
    }

    static Dictionary<string, JsonElement> Values => s_values ??= Read();

    static Dictionary<string, JsonElement> Read()
    {
        var (file, copy) = (Stored.Read(FilePath), Stored.Read(CopyPath));
        (s_written, s_copy) = (file.Bytes, copy.Values ?? []);
        s_isCopyNeeded = s_copy.Count > 0 && !copy.Bytes.AsSpan().SequenceEqual(file.Bytes);
        if (file.IsWhole || file.IsMissing && copy.IsMissing)
        {
            s_damage = Damage.None;
            return file.Values ?? [];
        }
        var values = copy.IsWhole ? copy.Values : file.Values ?? copy.Values;
        s_damage = copy.IsWhole ? Damage.Restored : values != null ? Damage.Partial : Damage.Lost;
        Log.Error($"{FilePath} is damaged or gone. {s_damage switch
        {
            Damage.Restored => "Its copy takes its place",
            Damage.Partial => "Its copy is damaged too: what can still be read is taken",
            _ => "It has no copy",
        }}.");
        KeepAside();
        return new(values ?? []);
    }

    /// <summary>The same values with the checksum behind them.</summary>
    static byte[] Seal(byte[] json) => json.Length <= "{}".Length ? json : [.. json[..^1], .. SealOf(json.AsSpan(..^1))];

    static byte[] SealOf(ReadOnlySpan<byte> values) => Encoding.ASCII.GetBytes($",\"{Checksum}\":\"{Convert.ToHexString(SHA256.HashData(values))}\"}}");

    /// <summary>A file as it was found.</summary>
    /// <param name="Values">None when it isn't there or can't be read.</param>
    /// <param name="IsWhole">Whether all of it is as it was written. Files from before there were checksums are taken at their word.</param>
    readonly record struct Stored(byte[] Bytes, Dictionary<string, JsonElement>? Values, bool IsWhole, bool IsMissing = false)
    {
        static readonly int s_sealLength = SealOf([]).Length;

        public static Stored Read(string path)
        {
            if (!File.Exists(path)) return new([], null, false, IsMissing: true);
            var bytes = File.ReadAllBytes(path);
            try
            {
                var values = System.Text.Unicode.Utf8.IsValid(bytes) ? JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(bytes) : null;
                var isSealed = values?.Remove(Checksum) == true;
                return new(bytes, values, values != null && (!isSealed || IsIntact(bytes)));
            }
            catch (JsonException) { return new(bytes, null, false); }
        }

        static bool IsIntact(ReadOnlySpan<byte> bytes) =>
            bytes.Length > s_sealLength && bytes.EndsWith(SealOf(bytes[..^s_sealLength]));
    }
}
