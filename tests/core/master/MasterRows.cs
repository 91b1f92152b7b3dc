using System.Buffers;
using System.Collections;
using MessagePack;
using MessagePack.Resolvers;

namespace Tests;

/// <summary>Master data for a test: just the rows it names.</summary>
static class MasterRows
{
    public static readonly MessagePackSerializerOptions Options = MessagePackSerializerOptions.Standard.WithResolver(
        CompositeResolver.Create(BuiltinResolver.Instance, MasterResolver.Instance, DynamicGenericResolver.Instance));

    /// <summary>Makes the rows the current master data. Those of one table come in the order of their key.</summary>
    public static void Load(params object[] rows)
    {
        var body = new ArrayBufferWriter<byte>();
        var segments = new Dictionary<string, (int, int)>();
        foreach (var table in rows.GroupBy(row => row.GetType()))
        {
            var sameType = Array.CreateInstance(table.Key, table.Count());
            ((ICollection)table.ToArray()).CopyTo(sameType, 0);
            var start = body.WrittenCount;
            MessagePackSerializer.Serialize(sameType.GetType(), body, sameType, Options);
            segments.Add(table.Key.Name, (start, body.WrittenCount - start));
        }

        MessagePackSerializer.DefaultOptions = Options;
        MasterConfig.ClearCacheAll();
        MasterDatabase.BuildMemoryDatabase([.. MessagePackSerializer.Serialize(segments, Options), .. body.WrittenSpan]);
    }
}
