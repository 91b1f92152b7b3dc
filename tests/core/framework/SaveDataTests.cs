using Vintrel.SaveData;

namespace Tests.Framework;

public class SaveDataTests : IDisposable
{
    readonly SaveStore _store = new();

    public void Dispose()
    {
        SaveData<UnitIdSaveData>.OverrideSerializer = null;
        SaveDataBase.SetKeyNameConverter(SaveDataBase.DefaultKeyNameConverter);
        _store.Dispose();
    }

    static void SaveUnit(uint id)
    {
        UnitIdSaveData.Instance.UnitId = id;
        UnitIdSaveData.Instance.Save();
    }

    static string Stored => Preferences.GetText(UnitIdSaveData.SaveDataKey);

    [Fact]
    public void A_saved_record_comes_back()
    {
        var first = UnitIdSaveData.Instance;
        Assert.Equal((1, false), (first.Version, UnitIdSaveData.IsExists));
        SaveUnit(5);
        var stored = Stored;
        first.Save();
        Assert.NotEqual(stored, Stored); // a fresh IV each time

        _store.Restart();
        Assert.NotSame(first, UnitIdSaveData.Instance);
        Assert.Equal(5u, UnitIdSaveData.Instance.UnitId);
        Assert.Equal("VW5pdElkU2F2ZURhdGE=", UnitIdSaveData.SaveDataKey);

        UnitIdSaveData.Delete();
        _store.Restart();
        Assert.Equal((0u, false), (UnitIdSaveData.Instance.UnitId, UnitIdSaveData.IsExists));
    }

    [Fact]
    public void A_save_that_was_cut_off_leaves_the_one_before()
    {
        SaveUnit(5);
        File.WriteAllText(_store.PreferencesPath + ".new", "{\"VW5pdElkU2F2ZURhdGE=\":\"ab");
        _store.Restart();
        Assert.Equal(5u, UnitIdSaveData.Instance.UnitId);
        SaveUnit(6);
        _store.Restart();
        Assert.Equal(6u, UnitIdSaveData.Instance.UnitId);
    }

    [Fact]
    public void Changes_can_be_held_back_to_reach_the_disk_together()
    {
        SaveUnit(5);
        var stored = File.ReadAllText(_store.PreferencesPath);
        using (Preferences.Hold())
        {
            using (Preferences.Hold()) SaveUnit(6);
            Assert.Equal(stored, File.ReadAllText(_store.PreferencesPath));
        }
        _store.Restart();
        Assert.Equal(6u, UnitIdSaveData.Instance.UnitId);
    }

    [Fact]
    public void A_damaged_record_fails_until_it_is_put_aside()
    {
        SaveUnit(5);
        var damaged = Stored[..^8];
        Preferences.Set(UnitIdSaveData.SaveDataKey, damaged);
        _store.Restart();
        Preferences.Set(UnitIdSaveData.SaveDataKey, damaged);
        Assert.ThrowsAny<Exception>(() => UnitIdSaveData.Instance);
        Assert.ThrowsAny<Exception>(() => UnitIdSaveData.Instance);

        Assert.True(UnitIdSaveData.SetAsideIfDamaged());
        Assert.False(UnitIdSaveData.SetAsideIfDamaged());
        Assert.Equal(0u, UnitIdSaveData.Instance.UnitId);
        _store.Restart();
        Assert.Equal(damaged, Preferences.GetText(UnitIdSaveData.SaveDataKey + ".damaged"));
    }

    [Fact]
    public void A_lists_settings_are_replaced_when_they_cannot_be_read()
    {
        var settings = MusicListSortFilterSaveData.LoadOrRegeneration();
        settings.Save();
        Assert.NotSame(settings, MusicListSortFilterSaveData.LoadOrRegeneration());

        Preferences.Set(MusicListSortFilterSaveData.SaveDataKey, "damaged");
        Assert.Equal(MusicSortGroupTopic.Enums.Alphabet, MusicListSortFilterSaveData.LoadOrRegeneration().Sort.Topic.GetSelectedItem());
        Assert.False(MusicListSortFilterSaveData.IsExists);
    }

    [Fact]
    public void Other_keys_are_other_records()
    {
        SaveUnit(5);
        SaveDataBase.SetKeyNameConverter(static type => "second/" + type.Name);
        Assert.Equal(0u, UnitIdSaveData.Instance.UnitId);
        SaveDataBase.SetKeyNameConverter(SaveDataBase.DefaultKeyNameConverter);
        Assert.Equal(5u, UnitIdSaveData.Instance.UnitId);
    }

    [Fact]
    public void A_record_may_be_kept_as_Json()
    {
        var json = new JsonUtilitySaveDataSerializer();
        SaveData<UnitIdSaveData>.OverrideSerializer = json;
        SaveUnit(5);
        _store.Restart();
        Assert.Equal(5u, UnitIdSaveData.Instance.UnitId);
        Assert.Equal("""{"Version":1,"UnitId":5}""", json.ToDebugString(json.Serialize(UnitIdSaveData.Instance)));
    }
}
