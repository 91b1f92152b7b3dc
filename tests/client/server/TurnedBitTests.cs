/*
 * Flips single bits in the saved preferences and the fetched rules and checks what the game makes
 * of them. Each test first lets the served device write good files, keeps their bytes as the
 * measure, writes damaged ones in their place, restarts or fetches again, and compares. The
 * preferences lie in two files, the current one and a copy, and how many of the two are damaged
 * decides whether everything or only a part comes back.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using MockServer.Database;

namespace Tests;

/// <summary>Disks and memory turn single bits. Most of them leave a record that can still be read, and says something else.</summary>
public sealed class TurnedBitTests : IDisposable
{
    /// <summary>
    /// A fixed seed draws the same bits in each run, so a failure can be repeated.
    /// </summary>
    const int Seed = 35;

    readonly ServedDevice _device = new();
    readonly Random _chance = new(Seed);

    static string Saves => Path.Combine(Folders.Persistent, "preferences.json");
    static string Copy => Saves + ".last";

    public void Dispose() => _device.Dispose();

    [Fact]
    public void No_turned_bit_loses_anything_without_a_word()
    {
        _device.Ask(new Api.User.Login.Request());
        GameOptionSaveData.Instance.Save();
        UserAccountSaveData.Instance.Save();
        var whole = File.ReadAllBytes(Saves);
        var records = Read(whole);
        Assert.Contains(MockDatabaseUserCard.SaveDataKey, records);

        const int bitsOfEach = 12, bitsElsewhere = 400;
        foreach (var (key, text) in records)
        {
            // The bit is turned in the decoded bytes and encoded again, so the file stays valid
            // JSON with valid Base64 and only the content of one record is wrong.
            var bytes = Convert.FromBase64String(text);
            foreach (var bit in _chance.GetItems([.. Enumerable.Range(0, bytes.Length * 8)], bitsOfEach).Append(6 * 8 + 2)) // the start value of the cipher
                Assert.Equal(Damage.Restored, Start(With(whole, key, Convert.ToBase64String(Turn(bytes, bit)))));
        }
        // These bits may fall anywhere, even where the damage changes no value, so the reported
        // damage is not checked here; Start still demands every record back.
        for (var i = 0; i < bitsElsewhere; i++) Start(Turn(whole, _chance.Next(whole.Length * 8)));

        Damage Start(byte[] damaged)
        {
            File.WriteAllBytes(Saves, damaged);
            // Both files are written anew in each round, so no round depends on what the last one
            // left behind.
            File.WriteAllBytes(Copy, whole);
            _device.Restart();
            var told = Preferences.TakeDamage();
            Assert.Equal(Damage.None, MockDatabase.Check());
            Assert.All(records, static record => Assert.Equal(record.Value, Preferences.GetText(record.Key)));
            return told;
        }
    }

    [Fact]
    public void What_is_left_of_two_damaged_copies_is_taken_and_the_player_hears_of_it()
    {
        _device.Ask(new Api.User.Login.Request());
        var whole = File.ReadAllBytes(Saves);
        var cards = MockDatabaseUserCard.SaveDataKey;
        // The same record is damaged in both files, so neither holds a good version of it: the
        // cards come back empty while the two Kings, another record, stay.
        var emptied = With(whole, cards, Convert.ToBase64String(Turn(Convert.FromBase64String(Read(whole)[cards]), 6 * 8 + 2)));
        File.WriteAllBytes(Saves, emptied);
        File.WriteAllBytes(Copy, emptied);
        _device.Restart();
        Assert.Equal((Damage.Partial, Damage.None), (Preferences.TakeDamage(), MockDatabase.Check()));
        Assert.Equal((0, 2), (MockDatabaseUserCard.Instance.Count(), MockDatabaseUserKing.Instance.Count()));
    }

    [Fact]
    public void Damaged_rules_are_fetched_again_before_anybody_plays_by_them()
    {
        _device.FetchRules();
        var file = Directory.EnumerateFiles(Folders.Persistent, "masterdata*", SearchOption.AllDirectories).Single();
        var whole = File.ReadAllBytes(file);
        for (var i = 0; i < 10; i++)
        {
            File.WriteAllBytes(file, Turn(whole, _chance.Next(whole.Length * 8)));
            _device.FetchRules();
            Assert.Equal(whole, File.ReadAllBytes(file));
        }
    }

    /// <summary>
    /// The checksum is left out because it is no record: the tests decode and compare each
    /// remaining entry.
    /// </summary>
    static Dictionary<string, string> Read(byte[] saves) =>
        JsonSerializer.Deserialize<Dictionary<string, string>>(saves)!.Where(static value => value.Key != "Checksum").ToDictionary();

    static byte[] With(byte[] saves, string key, string text)
    {
        var values = JsonNode.Parse(saves)!;
        values[key] = text;
        return JsonSerializer.SerializeToUtf8Bytes(values);
    }

    static byte[] Turn(byte[] bytes, int bit)
    {
        byte[] turned = [.. bytes];
        // Bit 50, for example, is in byte 50 / 8 = 6 with the mask 1 << 2 = 4. The work is done on
        // a copy, since callers use the whole bytes again.
        turned[bit / 8] ^= (byte)(1 << bit % 8);
        return turned;
    }
}
