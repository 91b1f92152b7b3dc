/*
 * Exercises saved records and the preferences file beneath them: restarts, writes that were cut
 * off, damage, and a disk that refuses to be written. A record goes by Save into Preferences under
 * its SaveDataKey and from there to the file, which has neighbours ending in .new, .last and
 * .damaged that the tests plant, remove or look for. Each test has its own SaveStore, and after
 * its Restart records are read from the disk again, so only what was really written can pass.
 */
using System.Text.Json.Nodes;
using Vintrel.SaveData;

namespace Tests.Framework;

public class SaveDataTests : IDisposable
{
    readonly SaveStore _store = new();

    /// <summary>
    /// The serializer and the key converter are static and outlive this instance, so they are put
    /// back, or later tests would read and write with them.
    /// </summary>
    public void Dispose()
    {
        SaveData<UnitIdSaveData>.OverrideSerializer = null;
        SaveDataBase.SetKeyNameConverter(SaveDataBase.DefaultKeyNameConverter);
        _store.Dispose();
    }

    /// <summary>
    /// Both lines must get the same object from Instance, or the number would be set on one object
    /// and another one saved.
    /// </summary>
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
        // Asking for Instance only makes a record in memory; nothing exists under its key before
        // the first Save.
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
        // The restart shows that the deletion has reached the file and not just the memory.
        _store.Restart();
        Assert.Equal((0u, false), (UnitIdSaveData.Instance.UnitId, UnitIdSaveData.IsExists));
    }

    [Fact]
    public void A_save_that_was_cut_off_leaves_the_one_before()
    {
        SaveUnit(5);
        // Plants a half-written .new file beside the whole one. The restart must pass it over, and
        // the next save must get through although it is there.
        File.WriteAllText(_store.PreferencesPath + ".new", "{\"VW5pdElkU2F2ZURhdGE=\":\"ab");
        _store.Restart();
        Assert.Equal(5u, UnitIdSaveData.Instance.UnitId);
        SaveUnit(6);
        _store.Restart();
        Assert.Equal(6u, UnitIdSaveData.Instance.UnitId);
    }

    [Fact]
    public void On_a_disk_that_takes_nothing_settings_wait_for_the_next_record_and_an_account_fails()
    {
        UserAccountSaveData.Instance.Save();
        MusicListSortFilterSaveData.LoadOrRegeneration().Save();
        // A directory that bears the name of the .new file makes writing that file fail with
        // UnauthorizedAccessException.
        var inTheWay = Directory.CreateDirectory(_store.PreferencesPath + ".new");
        // Saving the unit and deleting the list settings don't throw. Both changes stay in memory
        // and reach the disk with the account's save, once the directory is gone; the account
        // itself must tell its caller at once.
        SaveUnit(5);
        MusicListSortFilterSaveData.Delete();
        Assert.Throws<UnauthorizedAccessException>(UserAccountSaveData.Instance.Save);
        Assert.Throws<UnauthorizedAccessException>(UserAccountSaveData.Delete);
        inTheWay.Delete();
        UserAccountSaveData.Instance.Save();
        _store.Restart();
        Assert.Equal((5u, false), (UnitIdSaveData.Instance.UnitId, MusicListSortFilterSaveData.IsExists));
    }

    [Fact]
    public void Who_deletes_everything_on_a_full_disk_makes_room_first()
    {
        SaveUnit(5);
        Directory.CreateDirectory(_store.PreferencesPath + ".new");
        Preferences.DeleteAll();
        // The flush still fails on the directory, but the .last copy must be gone by then, so the
        // old data is removed before the new file is tried.
        Assert.Throws<UnauthorizedAccessException>(Preferences.Flush);
        Assert.False(File.Exists(_store.PreferencesPath + ".last"));
    }

    [Fact]
    public void Changes_can_be_held_back_to_reach_the_disk_together()
    {
        SaveUnit(5);
        var stored = File.ReadAllText(_store.PreferencesPath);
        using (Preferences.Hold())
        {
            // Holds nest: the end of the inner one writes nothing yet, only the end of the outer
            // one does.
            using (Preferences.Hold()) SaveUnit(6);
            Assert.Equal(stored, File.ReadAllText(_store.PreferencesPath));
        }
        _store.Restart();
        Assert.Equal(6u, UnitIdSaveData.Instance.UnitId);
    }

    [Fact]
    public void A_damaged_record_is_replaced_by_its_copy_or_made_anew_unless_the_player_must_know()
    {
        SaveUnit(4);
        SaveUnit(5);
        var damaged = Break<UnitIdSaveData>();
        Preferences.Set("other", 1);
        Preferences.Flush(); // a damaged record doesn't reach the copy before somebody has read it
        _store.Restart();
        Assert.Equal(5u, UnitIdSaveData.Instance.UnitId);
        Assert.Equal(damaged, Preferences.GetText(UnitIdSaveData.SaveDataKey + ".damaged"));
        // With the copies broken too there is nothing to fall back on, so the record begins again
        // at 0.
        Break<UnitIdSaveData>(hasCopy: false);
        Assert.Equal(0u, UnitIdSaveData.Instance.UnitId);

        Preferences.Approve();
        UserAccountSaveData.Instance.UserId = 7;
        UserAccountSaveData.Instance.Save();
        Break<UserAccountSaveData>();
        // An account isn't replaced silently: reading it throws until SetAsideIfDamaged has been
        // called. That returns false if the copy gave the record back, here with 7, and true if it
        // is lost and a new one begins at 0.
        Assert.ThrowsAny<Exception>(() => UserAccountSaveData.Instance);
        Assert.False(UserAccountSaveData.SetAsideIfDamaged());
        Assert.Equal(7u, UserAccountSaveData.Instance.UserId);
        Break<UserAccountSaveData>(hasCopy: false);
        Assert.True(UserAccountSaveData.SetAsideIfDamaged());
        Assert.Equal(0u, UserAccountSaveData.Instance.UserId);
    }

    /// <summary>Halves the record on the disk, as the next start finds it. The file has no checksum, as in versions before.</summary>
    string Break<T>(bool hasCopy = true) where T : SaveData<T>, new()
    {
        var text = Preferences.GetText(SaveData<T>.SaveDataKey);
        var half = text[..(text.Length / 2)];
        // Without a copy, every file whose name begins with preferences.json is broken, the .last
        // one included.
        foreach (var file in hasCopy ? [_store.PreferencesPath] : Directory.GetFiles(Folders.Persistent, "preferences.json*"))
        {
            var values = JsonNode.Parse(File.ReadAllBytes(file))!.AsObject();
            values.Remove("Checksum");
            // The file stays valid JSON, so just this one record is damaged and not the file as a
            // whole.
            values[SaveData<T>.SaveDataKey] = half;
            File.WriteAllText(file, values.ToJsonString());
        }
        // Without the restart the whole record would still be read from memory.
        _store.Restart();
        return half;
    }

    [Theory]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("{\"VW5pdElkU2F2ZURhdGE=\":\"ab")]
    [InlineData("{\"VW5pdElkU2F2ZURhdGE=\":\"\u00ff\"}")]
    public void A_damaged_file_is_kept_aside_and_its_copy_taken(string damaged)
    {
        SaveUnit(5);
        // With no copy left the damaged file is all there is, so the loss is reported and the
        // record begins at 0.
        File.Delete(_store.PreferencesPath + ".last");
        Restart();
        Assert.Equal((Damage.Lost, 0u), (Preferences.TakeDamage(), UnitIdSaveData.Instance.UnitId));

        SaveUnit(6);
        SaveUnit(7);
        Restart();
        // The copy holds the newest save, 7 and not 6. The tuple is evaluated from left to right,
        // so the first TakeDamage hands out the report and the second finds none left.
        Assert.Equal((Damage.Restored, 7u, Damage.None), (Preferences.TakeDamage(), UnitIdSaveData.Instance.UnitId, Preferences.TakeDamage()));
        Assert.Equal(System.Text.Encoding.Latin1.GetBytes(damaged), File.ReadAllBytes(_store.PreferencesPath + ".damaged"));

        Preferences.DeleteAll();
        Preferences.Flush();
        // Deleting everything also clears away the .last and .damaged files; just the main file
        // remains.
        Assert.Equal(["preferences.json"], Directory.GetFiles(Folders.Persistent).Select(Path.GetFileName));

        void Restart()
        {
            File.WriteAllBytes(_store.PreferencesPath, System.Text.Encoding.Latin1.GetBytes(damaged)); // the last one is no UTF-8
            _store.Restart();
        }
    }

    [Fact]
    public void What_has_not_changed_is_not_written()
    {
        SaveUnit(5);
        // With the file gone, a flush that wrote anything would bring it back.
        File.Delete(_store.PreferencesPath);
        Preferences.Flush();
        Assert.False(File.Exists(_store.PreferencesPath));
    }

    [Fact]
    public void A_lists_settings_are_replaced_when_they_cannot_be_read()
    {
        var settings = MusicListSortFilterSaveData.LoadOrRegeneration();
        settings.Save();
        // Unlike Instance, each call here reads the settings into a new object.
        Assert.NotSame(settings, MusicListSortFilterSaveData.LoadOrRegeneration());

        // The text can't be read as settings, so the defaults come back, and the unreadable record
        // no longer counts as existing.
        Preferences.Set(MusicListSortFilterSaveData.SaveDataKey, "damaged");
        Assert.Equal(MusicSortGroupTopic.Enums.Alphabet, MusicListSortFilterSaveData.LoadOrRegeneration().Sort.Topic.GetSelectedItem());
        Assert.False(MusicListSortFilterSaveData.IsExists);
    }

    [Fact]
    public void Other_keys_are_other_records()
    {
        SaveUnit(5);
        // The converter makes the key from the type, so another converter leads to another, still
        // empty record. Instance must notice the change and not hand out the object it read under
        // the former key.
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
