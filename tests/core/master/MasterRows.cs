using System.Reflection;
using MessagePack;
using MessagePack.Resolvers;

namespace Tests.Master;

/// <summary>Master data for a test.</summary>
static class MasterRows
{
    public static readonly MessagePackSerializerOptions Options =
        MessagePackSerializerOptions.Standard.WithResolver(
            CompositeResolver.Create(BuiltinResolver.Instance, MasterRecordResolver.Instance, DynamicGenericResolver.Instance));

    /// <summary>Makes these rows the whole master data. Rows of one table must come in the order of their keys.</summary>
    public static void Load(params IEnumerable<object> rows)
    {
        Array[] tables = [.. rows.GroupBy(row => row.GetType()).Select(Table)];
        MasterConfig.ClearCacheAll();
        MasterDatabase.BuildMemoryDatabase(MasterBinary.Write(tables));
    }

    static Array Table(IGrouping<Type, object> rows)
    {
        var table = Array.CreateInstance(rows.Key, rows.Count());
        rows.ToArray().CopyTo(table, 0);
        return table;
    }

    /// <summary>A row with these columns. The others hold nothing, and its term never ends.</summary>
    public static T Row<T>(object columns)
    {
        var constructor = typeof(T).GetConstructors().MaxBy(c => c.GetParameters().Length)!;
        var given = columns.GetType().GetProperties().ToDictionary(p => p.Name, p => p.GetValue(columns));
        var values = constructor.GetParameters()
            .Select(column => given.Remove(column.Name!, out var value) ? As(column.ParameterType, value) : Nothing(column));
        var row = (T)constructor.Invoke([.. values]);
        Assert.Empty(given.Keys);
        return row;
    }

    static object? Nothing(ParameterInfo column) =>
        column.Name == "EndAt" ? DateTime.MaxValue : column.ParameterType.IsValueType ? Activator.CreateInstance(column.ParameterType) : null;

    static object? As(Type type, object? value) =>
        type.IsEnum && value is int number ? Enum.ToObject(type, number) : value is int or Enum ? Convert.ChangeType(value, type) : value;
}
