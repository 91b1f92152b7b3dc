using MessagePack;
using MessagePack.Formatters;

namespace Kelm.Shared.Master;

/// <summary>
/// Reads and writes the rows of one table, one by one or as an array. A row is an array of its columns: what a shorter one lacks
/// stays at its default, what a longer one adds is skipped.
/// </summary>
public abstract class MasterFormatter<TRow>(int columns) : IMessagePackFormatter<TRow?>, IMessagePackFormatter<TRow?[]?> where TRow : class
{
    /// <summary>Reads the first <paramref name="stored"/> columns.</summary>
    protected abstract TRow Read(ref MessagePackReader reader, int stored, MessagePackSerializerOptions options);

    protected abstract void Write(ref MessagePackWriter writer, TRow row, MessagePackSerializerOptions options);

    public TRow? Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options)
    {
        if (reader.TryReadNil())
            return null;

        options.Security.DepthStep(ref reader);
        var stored = reader.ReadArrayHeader();
        var row = Read(ref reader, stored, options);
        for (var i = columns; i < stored; i++)
            reader.Skip();
        reader.Depth--;
        return row;
    }

    public void Serialize(ref MessagePackWriter writer, TRow? row, MessagePackSerializerOptions options)
    {
        if (row is null)
        {
            writer.WriteNil();
            return;
        }
        writer.WriteArrayHeader(columns);
        Write(ref writer, row, options);
    }

    TRow?[]? IMessagePackFormatter<TRow?[]?>.Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options)
    {
        if (reader.TryReadNil())
            return null;

        var rows = new TRow?[reader.ReadArrayHeader()];
        options.Security.DepthStep(ref reader);
        for (var i = 0; i < rows.Length; i++)
            rows[i] = Deserialize(ref reader, options);
        reader.Depth--;
        return rows;
    }

    void IMessagePackFormatter<TRow?[]?>.Serialize(ref MessagePackWriter writer, TRow?[]? rows, MessagePackSerializerOptions options)
    {
        if (rows is null)
        {
            writer.WriteNil();
            return;
        }
        writer.WriteArrayHeader(rows.Length);
        foreach (var row in rows)
            Serialize(ref writer, row, options);
    }
}
