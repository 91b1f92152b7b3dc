/*
 * Reads the declaration of a class through Roslyn's symbols and turns it into columns, indexes and
 * links for a generator. The constructor takes them in that order, because indexes are looked up
 * among the columns, and links are checked against both the columns here and the indexes of their
 * target. ColumnsOf and IndexesOf are static so that the target of a link is read by the same
 * rules as the class itself. A failed check doesn't throw: the first one is kept in Problem with
 * its Place, so look there before relying on the rest.
 */
using System.Linq;
using Microsoft.CodeAnalysis;

namespace Generators;

/// <summary>A master table as its declaration tells it.</summary>
sealed class MasterTable
{
    public readonly INamedTypeSymbol Row;
    public readonly string Name;
    /// <summary>
    /// In the order of the constructor's parameters, which matters: the first one is the key when
    /// [Master] names none.
    /// </summary>
    public readonly Column[] Columns;

    /// <summary>The primary key first.</summary>
    public readonly Index[] Indexes;

    public readonly Link[] Links;
    public string? Problem { get; private set; }
    /// <summary>
    /// The class itself, until a check that knows its attribute fails first; then that attribute.
    /// </summary>
    public Location Place { get; private set; }

    public MasterTable(INamedTypeSymbol row)
    {
        Row = row;
        Name = row.Name;
        Place = row.Locations[0];
        Columns = ColumnsOf(row);

        Check(Columns.Length > 0, "has no columns: write them as parameters of the class");
        foreach (var column in Columns)
            Check(column.Kind != Kind.Unknown, $"can't store the column {column.Name} of type {column.Type}");

        Indexes = IndexesOf(row, Columns);
        Links = row.GetAttributes().Where(a => a.AttributeClass?.Name is "LinkAttribute" or "ManyAttribute").Select(ReadLink).Where(l => l != null).ToArray()!;

        // IndexesOf silently drops names that match no column, so a misspelt one is told here.
        foreach (var attribute in row.GetAttributes().Where(a => a.AttributeClass?.Name is "MasterAttribute" or "IndexAttribute"))
            foreach (var name in Names(attribute.ConstructorArguments[0]))
                Check(Columns.Any(c => c.Name == name), $"has no column {name}", attribute);

        void Check(bool holds, string problem, AttributeData? attribute = null)
        {
            // The first problem stays. Later checks may fail merely because of it, so they change
            // neither the text nor the place.
            if (holds || Problem != null)
                return;
            Problem = problem;
            Place = attribute?.ApplicationSyntaxReference is { } at ? at.SyntaxTree.GetLocation(at.Span) : Place;
        }

        Link? ReadLink(AttributeData attribute)
        {
            var arguments = attribute.ConstructorArguments;
            if (arguments[1].Value is not INamedTypeSymbol { TypeKind: TypeKind.Class } target)
                return null; // the compiler says that it doesn't exist

            var name = (string)arguments[0].Value!;
            var many = attribute.AttributeClass!.Name == "ManyAttribute";
            // A Many link has one column here and one in the target, as two strings. The other
            // kind has a list of columns that together must match the target's key.
            var columns = many ? [(string)arguments[2].Value!] : Names(arguments[2]);
            // Holds null for a name without a column. The check below has told of it by the time
            // the types are compared, so the empty type put in its place adds no second problem.
            var own = columns.Select(column => Columns.FirstOrDefault(c => c.Name == column)).ToArray();
            var targetColumns = ColumnsOf(target);
            var targetIndexes = IndexesOf(target, targetColumns);
            foreach (var column in columns)
                Check(Columns.Any(c => c.Name == column), $"has no column {column}, which its link {name} names", attribute);
            Check(targetIndexes.Length > 0, $"links {name} to {target.Name}, which is no master table: mark it with [Master]", attribute);

            var targetColumn = many ? (string)arguments[3].Value! : null;
            // An index serves if the wanted column comes first in it: one over (GroupId, Level)
            // does for GroupId but not for Level. Columns[0] exists because IndexesOf leaves out
            // indexes without columns.
            if (many)
                Check(targetIndexes.Any(i => i.Columns[0].Name == targetColumn),
                    $"can't find {name}: {target.Name} has no key or [Index] that begins with {targetColumn}", attribute);
            else if (targetIndexes.Length > 0)
                Check(targetIndexes[0].Columns.Select(c => c.Type).SequenceEqual(own.Select(c => c?.Type ?? "")),
                    $"can't find {name}: the key of {target.Name} is {targetIndexes[0].Label}", attribute);

            // Any problem so far, even one from the columns or an earlier attribute, drops the
            // link.
            return Problem != null ? null : new()
            {
                Name = name,
                Target = Full(target),
                Columns = columns,
                TargetColumn = targetColumn,
                Optional = attribute.NamedArguments.Any(a => a.Key == "Optional" && a.Value.Value is true),
            };
        }
    }

    public bool HasTerm => Columns.Any(c => c.Name == "StartAt" && c.Kind == Kind.Time) && Columns.Any(c => c.Name == "EndAt" && c.Kind == Kind.Time);

    /// <summary>
    /// The primary constructor is the one whose syntax is the type declaration itself; a
    /// constructor written in the body has a syntax of its own. Without a primary constructor the
    /// result is empty.
    /// </summary>
    static Column[] ColumnsOf(INamedTypeSymbol row) =>
        row.InstanceConstructors.FirstOrDefault(c => c.DeclaringSyntaxReferences.Any(s =>
            s.GetSyntax() is Microsoft.CodeAnalysis.CSharp.Syntax.TypeDeclarationSyntax))
            ?.Parameters.Select(p => new Column { Name = p.Name, Type = Full(p.Type), Kind = KindOf(p.Type) }).ToArray() ?? [];

    static Index[] IndexesOf(INamedTypeSymbol row, Column[] columns)
    {
        // Without columns there is nothing to fall back on as the key, and without [Master] a
        // class is no table, even if it has an [Index].
        if (columns.Length == 0 || row.GetAttributes().FirstOrDefault(a => a.AttributeClass?.Name == "MasterAttribute") is not { } master)
            return [];

        var key = Names(master.ConstructorArguments[0]);
        var others = row.GetAttributes().Where(a => a.AttributeClass?.Name == "IndexAttribute");
        return new[] { Of(key.Length > 0 ? key : [columns[0].Name], true, true) }
            .Concat(others.Select(a => Of(Names(a.ConstructorArguments[0]), false, a.NamedArguments.Any(n => n.Key == "Unique" && n.Value.Value is true))))
            .Where(i => i.Columns.Length > 0).ToArray();

        Index Of(string[] names, bool primary, bool unique) => new()
        {
            Columns = names.Select(n => columns.FirstOrDefault(c => c.Name == n)).Where(c => c != null).ToArray()!,
            IsPrimary = primary,
            IsUnique = unique,
        };
    }

    static string[] Names(TypedConstant list) => list.IsNull ? [] : list.Values.Select(v => (string)v.Value!).ToArray();

    static string Full(ITypeSymbol type) => type.ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat);

    /// <summary>
    /// The special types come first, and what is left is told by its TypeKind. A list may hold
    /// whatever has a kind of its own except times and other lists: uint[] is a List, while
    /// DateTime[] and uint[][] are Unknown and so end as a problem.
    /// </summary>
    static Kind KindOf(ITypeSymbol type) => type.SpecialType switch
    {
        SpecialType.System_UInt32 => Kind.UInt,
        SpecialType.System_Int32 or SpecialType.System_UInt64 or SpecialType.System_Single or SpecialType.System_Boolean => Kind.Simple,
        SpecialType.System_String => Kind.Text,
        SpecialType.System_DateTime => Kind.Time,
        _ when type.TypeKind == TypeKind.Enum => Kind.Enum,
        _ when type.TypeKind == TypeKind.Error => Kind.Text, // the compiler says that it doesn't exist
        _ when type is IArrayTypeSymbol { ElementType: var element } && KindOf(element) is Kind.UInt or Kind.Simple or Kind.Text or Kind.Enum => Kind.List,
        _ => Kind.Unknown,
    };

    public enum Kind { Unknown, UInt, Simple, Enum, Time, Text, List }

    public sealed class Column
    {
        public string Name = "";
        public string Type = "";
        public Kind Kind;
    }

    /// <summary>
    /// Gives the pieces of source text for a key. Over the columns GroupId and Level, both uint,
    /// Name is GroupIdAndLevel, Label is (GroupId, Level), Type is (uint GroupId, uint Level) and
    /// Of("row") is (row.GroupId, row.Level). A single column goes without the tuple, since C# has
    /// no literal for a tuple of one: GroupId, uint and row.GroupId.
    /// </summary>
    public sealed class Index
    {
        public Column[] Columns = [];
        public bool IsPrimary;
        public bool IsUnique;

        public bool IsSingle => Columns.Length == 1;
        public string Name => string.Join("And", Columns.Select(c => c.Name));
        public string Label => IsSingle ? Columns[0].Name : $"({string.Join(", ", Columns.Select(c => c.Name))})";
        public string Type => IsSingle ? Columns[0].Type : $"({string.Join(", ", Columns.Select(c => $"{c.Type} {c.Name}"))})";
        public string Of(string row) => IsSingle ? $"{row}.{Columns[0].Name}" : $"({string.Join(", ", Columns.Select(c => $"{row}.{c.Name}"))})";
    }

    public sealed class Link
    {
        public string Name = "";
        public string Target = "";
        public string[] Columns = [];

        /// <summary>Set when the link gives all rows that hold the value there.</summary>
        public string? TargetColumn;

        public bool Optional;
    }
}
