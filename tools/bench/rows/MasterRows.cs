/*
 * Benchmarks of the master data: finding rows by key, the garbage this leaves, and loading whole
 * tables. MasterTables makes up the rows, and MasterBinary packs them for the database. The two
 * finding benchmarks share Load and Sum of FindMasterRows, and Load has to come first because the
 * lookups read the database it builds.
 */
using System.Collections.Frozen;
using Kelm.Shared.Master;
using MessagePack;

namespace Bench;

/// <summary>Finding rules of the game by their key, beside a frozen dictionary.</summary>
sealed class FindMasterRows : IBenchRow
{
    /// <summary>
    /// 7919 shares no factor with 10,000, so each key from 0 to 9,999 comes up once, but scattered:
    /// 0, 7919, 5838 and so on.
    /// </summary>
    static readonly uint[] s_keys = [.. Enumerable.Range(0, 10_000).Select(i => (uint)(i * 7919 % 10_000))];

    public string Name => "find 10,000 master rows";

    public Figure Measure()
    {
        Load();
        var frozen = CommonValueMaster.Table.All.ToFrozenDictionary(row => row.Id);
        return Figure.Times(() => Sum(CommonValueMaster.Get), () => Sum(key => frozen[key]), goal: 2);
    }

    /// <summary>
    /// Makes as many rows as there are keys, with ids from 0 up, so that each lookup finds its row.
    /// </summary>
    internal static void Load() => MasterDatabase.BuildMemoryDatabase(MasterBinary.Write(MasterTables.Settings(s_keys.Length)));

    internal static uint Sum(Func<uint, CommonValueMaster> find)
    {
        var sum = 0u;
        foreach (var key in s_keys)
            sum += find(key).Id;
        return sum;
    }
}

sealed class FindMasterRowsWithoutGarbage : IBenchRow
{
    public string Name => "garbage of finding master rows";

    public Figure Measure()
    {
        FindMasterRows.Load();
        // Made ahead of the measuring, or the delegate itself could count against the limit of 0
        // bytes.
        Func<uint, CommonValueMaster> find = CommonValueMaster.Get;
        return Figure.Limit(Figure.Allocated(() => FindMasterRows.Sum(find)), 0, "B");
    }
}

/// <summary>Loading all rules of the game, beside the serializer's reading of the same rows.</summary>
sealed class LoadMasterRows : IBenchRow
{
    public string Name => "load 200,000 master rows";

    public Figure Measure()
    {
        Array[] tables = [MasterTables.Settings(50_000), MasterTables.Texts(50_000), MasterTables.Levels(100_000)];
        var binary = MasterBinary.Write(tables);
        // The elements are typed as Array, so the serializer is told the real row type of each.
        var bytes = tables.Select(rows => MessagePackSerializer.Serialize(rows.GetType(), rows)).ToArray();

        // Holds the latest result of either side, so that the loaded rows stay in use until the
        // figure is taken.
        object? kept = null;
        var figure = Figure.Times(() => kept = new MemoryDatabase(binary), () => kept = (
            MessagePackSerializer.Deserialize<CommonValueMaster[]>(bytes[0]),
            MessagePackSerializer.Deserialize<TextDataMaster[]>(bytes[1]),
            MessagePackSerializer.Deserialize<KingStatusMaster[]>(bytes[2])), goal: 1.3);
        GC.KeepAlive(kept);
        return figure;
    }
}

static class MasterTables
{
    public static CommonValueMaster[] Settings(int count) =>
        [.. Enumerable.Range(0, count).Select(i => new CommonValueMaster(Id: (uint)i, Value: "Icons/Item/" + i % 500))];

    /// <summary>
    /// Fifty names to a category keep each pair unique: row 123 is Text23 of Strings0002.
    /// </summary>
    public static TextDataMaster[] Texts(int count) => [.. Enumerable.Range(0, count).Select(i =>
        new TextDataMaster(Category: $"Strings{i / 50:0000}", VarName: $"Text{i % 50:00}", Value: "歌の国の言葉、その" + i))];

    /// <summary>
    /// The digits of the index make up a unique key: row 12,345 gets Id 12, Grade 3 and Level 45.
    /// </summary>
    public static KingStatusMaster[] Levels(int count) => [.. Enumerable.Range(0, count).Select(i =>
        new KingStatusMaster(Id: (uint)i / 1000, Grade: (uint)i / 100 % 10, Level: (uint)i % 100,
            Hp: (uint)i, PhysicAttack: 100, MagicAttack: 200, Speed: 300, PhysicDefense: 400, MagicDefense: 500))];
}
