namespace Vintrel.SaveData;

/// <summary>
/// A record kept on this device, encrypted. The key in the store is made from the full name of
/// <typeparamref name="T"/>: whoever renames or moves the class loses what players have stored.
/// </summary>
public abstract class SaveData<T> : SaveDataBase where T : SaveData<T>, new()
{
    static T? s_instance;
    static string? s_saveDataKey;

    /// <summary>Takes the place of the common serializer for this record.</summary>
    public static ISaveDataSerializer? OverrideSerializer { private get; set; }

    /// <summary>The one object that everybody shares, read from the store when it is first asked for.</summary>
    public static T Instance => s_instance ??= Load();

    public static bool IsExists => Preferences.Has(SaveDataKey);

    public static string SaveDataKey
    {
        get
        {
            if (s_saveDataKey != null) return s_saveDataKey;
            Discarding += ForgetKey;
            return s_saveDataKey = ToKey(typeof(T));
        }
    }

    public void Save()
    {
        Preferences.Set(SaveDataKey, Pack((T)this, OverrideSerializer));
        Flush();
    }

    /// <summary>Forgets the shared object; the next <see cref="Instance"/> reads the store again.</summary>
    public static void Discard()
    {
        s_instance = null;
        Discarding -= Discard;
    }

    public static void Delete()
    {
        Discard();
        Preferences.Delete(SaveDataKey);
        Flush();
    }

    /// <summary>
    /// For a record that may not be made anew without a word, and so fails each time it is asked for when it is damaged. Its last
    /// copy takes its place; without one it is put aside and begins anew. True when that was so: the player must be told.
    /// </summary>
    public static bool SetAsideIfDamaged()
    {
        try
        {
            _ = Instance;
            return false;
        }
        catch (Exception e) { return !Recover(e); }
    }

    /// <summary>Runs after each load, also for a new record: brings old contents up to date.</summary>
    protected virtual void Migrate() { }

    /// <summary>
    /// Whether the game may go on with the last copy of a damaged record, or with a new one, without asking. Not what the player has
    /// earned, and not what must agree with other records.
    /// </summary>
    protected virtual bool MayBeMadeAnew => true;

    static T Load()
    {
        T data;
        try { data = Read(Preferences.GetText(SaveDataKey)); }
        catch (Exception e) when (new T().MayBeMadeAnew)
        {
            Recover(e);
            data = Read(Preferences.GetText(SaveDataKey));
        }
        Discarding += Discard;
        return data;
    }

    static T Read(string stored)
    {
        var data = stored.Length == 0 ? new() : Unpack<T>(stored, OverrideSerializer);
        data.Migrate();
        return data;
    }

    /// <summary>Puts the record aside, under its key with ".damaged" behind. True when its copy could take its place.</summary>
    static bool Recover(Exception why)
    {
        var copy = Preferences.GetCopiedText(SaveDataKey);
        try { _ = Read(copy); }
        catch (Exception) { copy = ""; }
        Log.Error($"{typeof(T).Name} is damaged and was put aside{(copy.Length > 0 ? "; its copy takes its place" : "")}: {why.Message}");
        Preferences.Set(SaveDataKey + ".damaged", Preferences.GetText(SaveDataKey));
        Discard();
        if (copy.Length > 0) Preferences.Set(SaveDataKey, copy);
        else Preferences.Delete(SaveDataKey);
        Flush();
        return copy.Length > 0;
    }

    /// <summary>What may be made anew may also wait for a disk that takes nothing. An account and progress may not.</summary>
    static void Flush()
    {
        if (new T().MayBeMadeAnew) Preferences.FlushIfPossible();
        else Preferences.Flush();
    }

    static void ForgetKey() => s_saveDataKey = null;
}
