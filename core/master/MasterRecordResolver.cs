using MessagePack;
using MessagePack.Formatters;

namespace Kelm.Shared.Master;

/// <summary>Knows how the rows of every master table travel, singly and as an array.</summary>
public sealed partial class MasterRecordResolver : IFormatterResolver
{
    public static readonly IFormatterResolver Instance = new MasterRecordResolver();

    static readonly Dictionary<Type, object> s_formatters = [];

    static MasterRecordResolver() => AddFormatters();

    MasterRecordResolver() { }

    public IMessagePackFormatter<T>? GetFormatter<T>() => Known<T>.Formatter;

    /// <summary>Generated: adds the formatter of every table.</summary>
    static partial void AddFormatters();

    static void Add<TRow>(MasterFormatter<TRow> formatter) where TRow : class
    {
        s_formatters.Add(typeof(TRow), formatter);
        s_formatters.Add(typeof(TRow[]), formatter);
    }

    static class Known<T>
    {
        public static readonly IMessagePackFormatter<T>? Formatter = s_formatters.GetValueOrDefault(typeof(T)) as IMessagePackFormatter<T>;
    }
}
