/*
 * Checks the master database from raw bytes up to finished rows. Bytes builds a binary with
 * MasterBinary.Write, while Header builds one by hand so that single bytes can be wrong. The last
 * test walks the tables of GetMetaDatabase and sends a sample row of each through the serializer.
 * The current master data is static, so the tests set it through MasterRows.Load before relying on
 * it.
 */
#nullable disable
using MessagePack;
using Tests.Master;

namespace Tests;

public class MemoryDatabaseTests
{
    static readonly CommonValueMaster[] s_rows = [new(1, "one"), new(3, "same"), new(4, "same")];

    static byte[] Bytes()
    {
        MasterRows.Load();
        return MasterBinary.Write(s_rows, new TextDataMaster[] { new("b", "x", "bx"), new("A", "y", "Ay"), new("a", "x", "ax") });
    }

    static string[] Read(MemoryDatabase db) => [.. db.CommonValueMasterTable.All.Select(row => row.Value)];

    /// <summary>
    /// MessagePack by hand: 0x81 opens a map of one entry and 0xb1 a text of 17 bytes, the length
    /// of the table's name. A valid place is the pair [offset, length], where offset 0 is the first
    /// byte of the body.
    /// </summary>
    static byte[] Header(byte[] place, params byte[] body) => [0x81, 0xb1, .. "CommonValueMaster"u8, .. place, .. body];

    [Fact]
    public void A_database_holds_what_was_written()
    {
        var db = new MemoryDatabase(Bytes());
        Assert.Equal(["one", "same", "same"], Read(db));
        // Rows 3 and 4 hold equal texts, and reading must give both the same string object.
        Assert.Same(db.CommonValueMasterTable.FindById(3).Value, db.CommonValueMasterTable.FindById(4).Value);
        Assert.Empty(db.ScheduledValueMasterTable.All);
        Assert.Equal(Read(db), Read(new(Bytes(), maxDegreeOfParallelism: 4)));
        Assert.Same(db.CommonValueMasterTable, MemoryDatabase.GetTable(db, "CommonValueMaster"));
    }

    [Fact]
    public void Pairs_of_texts_are_found_in_whatever_order_they_were_stored()
    {
        var texts = new MemoryDatabase(Bytes()).TextDataMasterTable;
        // They were stored as b, A, a. Here "a" sorts before "A", unlike in ordinal order, so the
        // range from ("A", "a") leaves out "ax" although "x" comes after "a".
        Assert.Equal(["ax", "Ay", "bx"], texts.All.Select(row => row.Value));
        Assert.Equal(["Ay", "bx"], texts.FindRangeByCategoryAndVarName("A", "a", "b", "z").Select(row => row.Value));
    }

    [Theory]
    [InlineData(MessagePackCompression.Lz4Block), InlineData(MessagePackCompression.Lz4BlockArray)]
    public void A_table_may_be_compressed(MessagePackCompression compression)
    {
        MasterRows.Load();
        var rows = Enumerable.Range(1, 100).Select(i => new CommonValueMaster((uint)i, "value")).ToArray();
        var table = MessagePackSerializer.Serialize(rows, MessagePackSerializer.DefaultOptions.WithCompression(compression));
        // A plain array of 100 rows starts with 0xdc, so another first byte shows that compression
        // took place.
        Assert.NotEqual(0xdc, table[0]);
        // 0xcd announces a 16-bit length, high byte first: 300 would be 0x01, 0x2c.
        Assert.Equal(100, new MemoryDatabase(Header([0x92, 0, 0xcd, (byte)(table.Length >> 8), (byte)table.Length], table)).CommonValueMasterTable.Count);
    }

    /// <summary>
    /// The body is the single byte 0x90, an empty array. Length 2 reaches one byte too far, 0xff is
    /// offset -1, 0xc0 is nil instead of a pair, and 0x93 opens three values instead of two.
    /// </summary>
    [Theory]
    [InlineData(new byte[] { 0x92, 0, 1 }, null)] // ends with the binary
    [InlineData(new byte[] { 0x92, 0, 2 }, typeof(ArgumentOutOfRangeException))]
    [InlineData(new byte[] { 0x92, 0xff, 1 }, typeof(ArgumentOutOfRangeException))]
    [InlineData(new byte[] { 0xc0 }, typeof(InvalidOperationException))]
    [InlineData(new byte[] { 0x93, 0, 1, 0 }, typeof(InvalidOperationException))]
    public void A_table_must_lie_inside_the_binary(byte[] place, Type error)
    {
        MasterRows.Load();
        var thrown = Record.Exception(() => Assert.Empty(new MemoryDatabase(Header(place, 0x90)).CommonValueMasterTable.All));
        Assert.Equal(error, thrown?.GetType());
    }

    [Fact]
    public void Rows_shorter_or_longer_than_the_table_still_read()
    {
        MasterRows.Load();
        // Three rows: an empty one, one with nothing but Id 5, and one of four values whose last
        // two, a nested array and an empty map, must be skipped whole.
        byte[] rows = [0x93, 0x90, 0x91, 0x05, 0x94, 0x06, 0xa1, (byte)'x', 0x92, 1, 2, 0x80];
        Assert.Equal([(0u, null), (5u, null), (6u, "x")],
            new MemoryDatabase(Header([0x92, 0, (byte)rows.Length], rows)).CommonValueMasterTable.All.Select(row => (row.Id, row.Value)));
    }

    [Fact]
    public void A_failed_load_leaves_the_old_rules_and_a_reset_drops_them()
    {
        MasterRows.Load(s_rows);
        Assert.ThrowsAny<Exception>(() => MasterDatabase.BuildMemoryDatabase([0xc0]));
        Assert.Equal("one", CommonValueMaster.Get(1).Value);
        MasterConfig.ClearCacheAll();
        Assert.Null(MasterDatabase.Current);
    }

    /// <summary>Every table writes and reads its own rows, and every column keeps its place.</summary>
    [Fact]
    public void Every_table_reads_what_it_writes()
    {
        MasterRows.Load();
        var check = ((Action<MetaTable>)CheckRow<CommonValueMaster>).Method.GetGenericMethodDefinition();
        foreach (var table in MemoryDatabase.GetMetaDatabase().Values) check.MakeGenericMethod(table.RowType).Invoke(null, [table]);
    }

    /// <summary>Asked for a class that only the running program knows, the serializer would compile ten methods for each.</summary>
    static void CheckRow<T>(MetaTable table)
    {
        // The samples follow the column's place, so two swapped number columns would show up as
        // different values.
        var values = table.Columns.Select((column, i) => Sample(column.Type, i + 1)).ToArray();
        var written = MessagePackSerializer.Serialize((T)Activator.CreateInstance(typeof(T), values));
        var read = MessagePackSerializer.Deserialize<T>(written);
        Assert.Equal(values, table.Columns.Select(column => typeof(T).GetProperty(column.Name).GetValue(read)));
        Assert.Equal(written, MessagePackSerializer.Serialize(read));
    }

    /// <summary>
    /// For i = 3 a number is 3, a text "3", a bool false, and an array holds one such sample of its
    /// element type.
    /// </summary>
    static object Sample(Type type, int i)
    {
        if (type.IsArray)
        {
            var array = Array.CreateInstance(type.GetElementType(), 1);
            array.SetValue(Sample(type.GetElementType(), i), 0);
            return array;
        }
        return type.IsEnum ? Enum.ToObject(type, i)
            : type == typeof(DateTime) ? new DateTime(2024, 1, 1).AddDays(i)
            : type == typeof(bool) ? i % 2 == 0
            : Convert.ChangeType(i, type);
    }
}
