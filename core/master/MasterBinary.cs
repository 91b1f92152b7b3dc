using MessagePack;

namespace Kelm.Shared.Master;

/// <summary>Writes tables in the form that <see cref="MemoryDatabase"/> reads.</summary>
public static class MasterBinary
{
    static readonly MessagePackSerializerOptions s_options = SerializerOptions.Default.WithCompression(MessagePackCompression.None);

    /// <param name="tables">Arrays of rows, each in the order of its table's primary key.</param>
    public static byte[] Write(params IEnumerable<Array> tables)
    {
        var segments = tables.Select(static rows =>
            (Name: rows.GetType().GetElementType()!.Name, Bytes: MessagePackSerializer.Serialize(rows.GetType(), rows, s_options))).ToArray();

        var places = new Dictionary<string, int[]>();
        var offset = 0;
        foreach (var (name, bytes) in segments)
        {
            places.Add(name, [offset, bytes.Length]);
            offset += bytes.Length;
        }
        return [.. MessagePackSerializer.Serialize(places, s_options), .. segments.SelectMany(segment => segment.Bytes)];
    }
}
