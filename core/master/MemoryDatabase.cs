using MessagePack;
using MessagePack.Formatters;

namespace Kelm.Shared.Master;

/// <summary>
/// The rules of the game: every master table, built in one go from the master binary and never changed afterwards. The binary is a
/// map from table name to [offset, length], followed by the tables' arrays of rows; offsets count from the end of the map.
/// The generated half holds a property for each table.
/// </summary>
public sealed partial class MemoryDatabase
{
    static IReadOnlyDictionary<string, MetaTable>? metaTable;

    /// <param name="databaseBinary">The plain master binary.</param>
    /// <param name="internString">Equal texts of all rows share one instance.</param>
    /// <param name="formatterResolver">Null: that of the serializer's default options.</param>
    /// <param name="maxDegreeOfParallelism">How many tables may be read at the same time.</param>
    public MemoryDatabase(byte[] databaseBinary, bool internString = true, IFormatterResolver? formatterResolver = null, int maxDegreeOfParallelism = 1)
    {
        var resolver = formatterResolver ?? MessagePackSerializer.DefaultOptions.Resolver;
        var segments = new Segments(databaseBinary, MessagePackSerializer.DefaultOptions
            .WithResolver(internString ? new InterningResolver(resolver) : resolver)
            .WithCompression(MessagePackCompression.Lz4Block));

        if (maxDegreeOfParallelism <= 1)
            foreach (var table in s_tables)
                table.Load(this, segments);
        else
            Parallel.ForEach(s_tables, new() { MaxDegreeOfParallelism = maxDegreeOfParallelism }, table => table.Load(this, segments));
    }

    /// <summary>The table of this name, or null.</summary>
    public static IMasterTable? GetTable(MemoryDatabase db, string? tableName) =>
        s_tables.FirstOrDefault(table => table.Name == tableName)?.Of(db);

    /// <summary>What every table looks like, by name.</summary>
    public static IReadOnlyDictionary<string, MetaTable> GetMetaDatabase() =>
        metaTable ??= s_tables.ToDictionary(table => table.Name, table => table.Describe());

    sealed record Entry(string Name, Action<MemoryDatabase, Segments> Load, Func<MemoryDatabase, IMasterTable> Of, Func<MetaTable> Describe);

    /// <summary>The tables as they lie in the master binary.</summary>
    sealed class Segments
    {
        readonly Dictionary<string, (int Offset, int Length)> _places = [];
        readonly ReadOnlyMemory<byte> _body;
        readonly MessagePackSerializerOptions _options;

        public Segments(byte[] binary, MessagePackSerializerOptions options)
        {
            _options = options;
            var reader = new MessagePackReader(binary);
            for (var i = reader.ReadMapHeader(); i > 0; i--)
                _places.Add(reader.ReadString()!, ReadPlace(ref reader));
            _body = binary.AsMemory((int)reader.Consumed);
        }

        /// <summary>The rows of a table; none when the binary lacks it.</summary>
        public TRow[] Read<TRow>(string table)
        {
            if (!_places.TryGetValue(table, out var place))
                return [];
            if (place.Offset < 0 || place.Length < 0 || place.Length > _body.Length - place.Offset)
                throw new ArgumentOutOfRangeException(nameof(table), $"{table} lies outside the master binary.");
            return CheckedSerializer.Deserialize<TRow[]?>(_body.Slice(place.Offset, place.Length), _options) ?? [];
        }

        static (int, int) ReadPlace(ref MessagePackReader reader)
        {
            if (reader.TryReadNil())
                throw new InvalidOperationException("Data is Nil, ValueTuple can not be null.");
            if (reader.ReadArrayHeader() != 2)
                throw new InvalidOperationException("Invalid ValueTuple count");
            return (reader.ReadInt32(), reader.ReadInt32());
        }
    }

    sealed class InterningResolver(IFormatterResolver inner) : IFormatterResolver
    {
        static readonly SharedTexts s_texts = new();

        public IMessagePackFormatter<T>? GetFormatter<T>() =>
            typeof(T) == typeof(string) ? (IMessagePackFormatter<T>)(object)s_texts : inner.GetFormatter<T>();
    }
}
