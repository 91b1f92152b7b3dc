using MessagePack;

namespace Tests.Master;

/// <summary>Rows as they lie in the master binary.</summary>
public class RowBytesTests
{
    [Theory, MemberData(nameof(BattleRowBytes.Rows), MemberType = typeof(BattleRowBytes))]
    [MemberData(nameof(GameRowBytes.Rows), MemberType = typeof(GameRowBytes))]
    public void ARowTravelsInTheseBytes(object row, string hex)
    {
        Assert.Equal(Plain(hex), Write(row.GetType(), row));
        Assert.Equal(Plain(hex), ReadAndWrite(row.GetType(), hex));
    }

    /// <summary>What is missing at the end gets its default, what is too much is skipped, and any form of a number will do.</summary>
    [Theory, MemberData(nameof(BattleRowBytes.OddRows), MemberType = typeof(BattleRowBytes))]
    public void ARowOfAnotherShapeIsRead(Type type, string stored, string hex) => Assert.Equal(Plain(hex), ReadAndWrite(type, stored));

    [Fact]
    public void EveryTableOfTheMasterBinaryIsDeclared() => Assert.Equal(213, MemoryDatabase.GetMetaDatabase().Count);

    static string Plain(string hex) => hex.Replace(" ", "");

    static string ReadAndWrite(Type type, string hex) =>
        Write(type, MessagePackSerializer.Deserialize(type, Convert.FromHexString(Plain(hex)), MasterRows.Options));

    static string Write(Type type, object? row) => Convert.ToHexString(MessagePackSerializer.Serialize(type, row, MasterRows.Options));
}
