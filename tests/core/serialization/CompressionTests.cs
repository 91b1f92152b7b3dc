/*
 * Checks how MessagePack data is compressed and what happens to values outside the records. The
 * default options compress even tiny messages, while SerializerOptions.BattleLog leaves short ones
 * as they are. Further tests cover the way through JSON, dates, and inputs that announce far more
 * data than they hold.
 */
using MessagePack;

namespace Tests;

public class CompressionTests
{
    [Fact]
    public void Even_the_shortest_message_is_compressed()
    {
        var bytes = MessagePackSerializer.Serialize(new Api.Quest.List.Request());
        // The message itself is 91 C0, an array holding one null. The compressed form is an array
        // that starts with an extension of type 98, whose single byte 2 is the unpacked length.
        Assert.Equal([0x92, 0xd4, 98, 2], bytes[..4]); // one block of two bytes
        Assert.Null(MessagePackSerializer.Deserialize<Api.Quest.List.Request>(bytes).CommonRequest);
    }

    [Theory]
    [InlineData(61, 0xd9)] // 63 bytes with the header: as it is
    [InlineData(62, 0xc7)] // 64 bytes: one compressed block
    public void A_battle_log_is_compressed_from_64_bytes_on(int length, byte first)
    {
        // A text of this length has a header of two bytes, so 61 letters make 63 bytes and 62 make
        // 64.
        var bytes = MessagePackSerializer.Serialize(new string('x', length), SerializerOptions.BattleLog);
        Assert.Equal(first, bytes[0]);
        Assert.Equal(length, MessagePackSerializer.Deserialize<string>(bytes).Length);
    }

    [Fact]
    public void What_is_no_member_of_a_record_travels_too()
    {
        var files = new Dictionary<string, (int Revision, int Size)> { ["a"] = (1, 2) };
        Assert.Equal(files, MessagePackSerializer.Deserialize<Dictionary<string, (int, int)>>(MessagePackSerializer.Serialize(files)));
    }

    [Fact]
    public void Records_turn_into_text_and_back()
    {
        var text = MessagePackSerializer.SerializeToJson(new UserItem[] { new() { ItemMasterId = 5 }, new() { Number = 7 } }, SerializerOptions.Json);
        Assert.Equal("[[5,0],[0,7]]", text);
        Assert.Equal(7u, MessagePackSerializer.Deserialize<UserItem[]>(MessagePackSerializer.ConvertFromJson(text, SerializerOptions.Json))[1].Number);
    }

    [Fact]
    public void Dates_keep_their_digits()
    {
        var date = new DateTime(2026, 1, 1, 4, 0, 0, DateTimeKind.Unspecified);
        // DateTime equality compares the ticks and not the kind, so a shift into another time zone
        // would show here as other digits.
        Assert.Equal(date, MessagePackSerializer.Deserialize<DateTime>(MessagePackSerializer.Serialize(date)));
    }

    /// <summary>A record that says it will be 2 GB long, in each form of the compression.</summary>
    [Theory]
    [InlineData("C7 08 63 D2 7F FF FF FF 00 00 00")]
    [InlineData("92 C7 05 62 D2 7F FF FF FF C4 03 00 00 00")]
    public void No_more_memory_is_taken_than_the_input_can_fill(string bytes)
    {
        // Both inputs announce 2147483647 bytes but carry three bytes of compressed data. The
        // counter covers the whole process, including the exception, hence the margin of 1 MiB.
        var before = GC.GetTotalAllocatedBytes(precise: true);
        Assert.Throws<MessagePackSerializationException>(() => CheckedSerializer.Deserialize<uint[]>(Convert.FromHexString(bytes.Replace(" ", ""))));
        Assert.True(GC.GetTotalAllocatedBytes(precise: true) - before < 1 << 20);
    }
}
