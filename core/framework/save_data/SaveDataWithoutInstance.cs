namespace Vintrel.SaveData;

/// <summary>A record of which each reader gets a copy of his own.</summary>
public abstract class SaveDataWithoutInstance<T> : SaveData<T> where T : SaveDataWithoutInstance<T>, new()
{
    [Obsolete("Nobody shares this record: use LoadOrRegeneration.", error: true)]
    public static new T? Instance => null;

    /// <summary>Reads the record. One that can't be read is replaced by a new one.</summary>
    public static T LoadOrRegeneration()
    {
        try
        {
            try { return SaveData<T>.Instance; }
            catch
            {
                Delete();
                return SaveData<T>.Instance;
            }
        }
        finally { Discard(); }
    }
}
