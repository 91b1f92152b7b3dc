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
        Preferences.Flush();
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
        Preferences.Flush();
    }

    /// <summary>
    /// A damaged record fails each time it is asked for. This puts it aside, under its key with ".damaged" behind, so
    /// that the game can go on with a new one. True when that was needed.
    /// </summary>
    public static bool SetAsideIfDamaged()
    {
        try
        {
            _ = Instance;
            return false;
        }
        catch (Exception e)
        {
            Log.Error($"{typeof(T).Name} is damaged and was put aside: {e.Message}");
            Preferences.Set(SaveDataKey + ".damaged", Preferences.GetText(SaveDataKey));
            Delete();
            return true;
        }
    }

    /// <summary>Runs after each load, also for a new record: brings old contents up to date.</summary>
    protected virtual void Migrate() { }

    static T Load()
    {
        var stored = Preferences.GetText(SaveDataKey);
        var data = stored.Length == 0 ? new() : Unpack<T>(stored, OverrideSerializer);
        data.Migrate();
        Discarding += Discard;
        return data;
    }

    static void ForgetKey() => s_saveDataKey = null;
}
