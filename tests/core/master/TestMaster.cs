using MessagePack;
using MessagePack.Resolvers;

namespace Tests;

/// <summary>Master data made of the few rows that a test needs.</summary>
static class TestMaster
{
    static TestMaster() => MessagePackSerializer.DefaultOptions = MessagePackSerializerOptions.Standard
        .WithResolver(CompositeResolver.Create(BuiltinResolver.Instance, MasterResolver.Instance, SourceGeneratedFormatterResolver.Instance, DynamicGenericResolver.Instance));

    /// <summary>Makes these rows the whole of the current master data. Each array holds the rows of one table in key order.</summary>
    public static void Load(params Array[] tables)
    {
        MasterConfig.ClearCacheAll();
        MasterDatabase.BuildMemoryDatabase(MasterBinary.Write(tables));
    }
}
