using System.Buffers;
using System.Reflection;
using MessagePack;
using MessagePack.Resolvers;

namespace Tests.Master;

/// <summary>Master data for a test.</summary>
static class MasterRows
{
    public static readonly MessagePackSerializerOptions Options =
        MessagePackSerializerOptions.Standard.WithResolver(CompositeResolver.Create(BuiltinResolver.Instance, MasterResolver.Instance, DynamicGenericResolver.Instance));

    /// <summary>Makes these rows the whole master data. Rows of one table must come in the order of their keys.</summary>
    public static void Load(params IEnumerable<object> rows)
    {
        var tables = rows.GroupBy(row => row.GetType()).Select(table => (table.Key.Name, Bytes: Pack(table.Key, [.. table]))).ToArray();
        var binary = new ArrayBufferWriter<byte>();
        var header = new MessagePackWriter(binary);
        header.WriteMapHeader(tables.Length);
        var offset = 0;
        foreach (var (name, bytes) in tables)
        {
            header.Write(name);
            header.WriteArrayHeader(2);
            header.Write(offset);
            header.Write(bytes.Length);
            offset += bytes.Length;
        }
        header.Flush();
        foreach (var (_, bytes) in tables) binary.Write(bytes);

        MasterConfig.ClearCacheAll();
        MasterDatabase.BuildMemoryDatabase(binary.WrittenSpan.ToArray());
    }

    /// <summary>A row with these columns. The others hold nothing, and its term never ends.</summary>
    public static T Row<T>(object columns)
    {
        var constructor = typeof(T).GetConstructors().Single(c => c.GetParameters().Length > 0);
        var given = columns.GetType().GetProperties().ToDictionary(p => p.Name, p => p.GetValue(columns));
        var values = constructor.GetParameters().Select(column => given.Remove(column.Name!, out var value) ? As(column.ParameterType, value) : Nothing(column));
        var row = (T)constructor.Invoke([.. values]);
        Assert.Empty(given.Keys);
        return row;
    }

    static object? Nothing(ParameterInfo column) =>
        column.Name == "EndAt" ? DateTime.MaxValue : column.ParameterType.IsValueType ? Activator.CreateInstance(column.ParameterType) : null;

    static object? As(Type type, object? value) =>
        type.IsEnum && value is int number ? Enum.ToObject(type, number) : value is int or Enum ? Convert.ChangeType(value, type) : value;

    static byte[] Pack(Type type, object[] rows)
    {
        var array = Array.CreateInstance(type, rows.Length);
        rows.CopyTo(array, 0);
        return MessagePackSerializer.Serialize(array.GetType(), array, Options);
    }
}
