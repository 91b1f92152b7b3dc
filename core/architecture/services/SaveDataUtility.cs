using Vintrel.SaveData;

namespace Kelm.Core.Utils;

/// <summary>Deletes everything the player has on this device, but for the keys somebody asked to keep.</summary>
public static class SaveDataUtility
{
    static readonly List<Func<string>> _keepKeyGetters = [];

    public static void AddKeepKey(Func<string> keyGetter) => _keepKeyGetters.Add(keyGetter);

    public static IDisposable AddKeepKeyWithUsing(Func<string> keyGetter)
    {
        AddKeepKey(keyGetter);
        return Disposable.Create(keyGetter, static getter => _keepKeyGetters.Remove(getter));
    }

    public static void DeleteAll()
    {
        var kept = _keepKeyGetters.Select(static getter => getter()).Where(Preferences.Has)
            .Select(static key => (Key: key, Text: Preferences.GetText(key))).ToArray();
        Preferences.DeleteAll();
        SaveDataBase.DiscardAll();
        foreach (var (key, text) in kept) Preferences.Set(key, text);
        Preferences.Flush(); // the player is told that the data are gone
    }
}
