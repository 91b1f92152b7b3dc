namespace Kelm.Shared.Master;

/// <summary>What a master table looks like: its columns in the order in which they travel, and its indexes, the primary one first.</summary>
public sealed record MetaTable(Type RowType, Type TableType, string TableName, IReadOnlyList<MetaColumn> Columns, IReadOnlyList<MetaIndex> Indexes);

public sealed record MetaColumn(string Name, Type Type);

public sealed record MetaIndex(IReadOnlyList<string> Columns, bool IsPrimary, bool IsUnique, object Comparer);
