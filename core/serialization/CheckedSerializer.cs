using System.Buffers;
using MessagePack;

/// <summary>
/// Reads records that come from outside. A compressed one states how long it will be, and so much memory would be taken before
/// anything is read: here no more is believed than the input can hold.
/// </summary>
public static class CheckedSerializer
{
    const sbyte OneBlock = 99, BlockLengths = 98;

    /// <summary>No byte of the compression stands for more.</summary>
    const long MostFromByte = 255;

    public static T Deserialize<T>(ReadOnlyMemory<byte> bytes, MessagePackSerializerOptions? options = null)
    {
        Check(bytes);
        return MessagePackSerializer.Deserialize<T>(bytes, options);
    }

    static void Check(ReadOnlyMemory<byte> bytes)
    {
        var reader = new MessagePackReader(bytes);
        if (reader.End) return;
        if (reader.NextMessagePackType == MessagePackType.Extension)
        {
            var header = reader.ReadExtensionFormatHeader();
            if (header.TypeCode == OneBlock) Check(reader.ReadInt32(), header.Length);
        }
        else if (reader.NextMessagePackType == MessagePackType.Array && reader.ReadArrayHeader() is > 0 and var parts
            && reader.NextMessagePackType == MessagePackType.Extension)
        {
            var header = reader.ReadExtensionFormatHeader();
            if (header.TypeCode != BlockLengths) return;
            var lengths = new MessagePackReader(reader.ReadRaw(header.Length));
            for (var i = 1; i < parts; i++) Check(lengths.ReadInt32(), reader.ReadBytes()?.Length ?? 0);
        }
    }

    static void Check(int stated, long held)
    {
        if (stated < 0 || stated > held * MostFromByte) throw new MessagePackSerializationException($"{held} bytes can't hold {stated}.");
    }
}
