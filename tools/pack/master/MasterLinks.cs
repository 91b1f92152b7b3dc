/*
 * Cross-checks rows already built in memory and hands what it finds to the problem callback
 * instead of stopping. Check goes table by table through the declared links, the columns whose
 * names hint at a table, and the numbering; then it goes through the needs, once from the owner's
 * side and once from the target's. The table descriptions and needs are static, while the rows and
 * the column values cached from them belong to one instance.
 */
using System.Reflection;
using Kelm.Shared.Master;

namespace Pack.Master;

/// <summary>
/// Most things of the game consist of rows in several tables. This finds the forgotten ones: those that a row names, and those that it
/// needs. Besides the declared links, a column called after a table names its rows: KingId and EnemyIds those of KingMaster and EnemyMaster.
/// Of which table RewardId speaks, RewardType tells.
/// </summary>
sealed class MasterLinks(IReadOnlyDictionary<Type, object[]> rows, Action<object, string> problem)
{
    static readonly IReadOnlyDictionary<string, MetaTable> s_tables = MemoryDatabase.GetMetaDatabase();

    /// <summary>
    /// Must stay below s_tables: static fields are set in the order they are written, and making a
    /// Need reads s_tables through KeyOf.
    /// </summary>
    static readonly Need[] s_needs =
        [.. s_tables.Values.SelectMany(static table => table.RowType.GetCustomAttributes<NeedsAttribute>().Select(need => new Need(table, need)))];

    /// <summary>
    /// ValuesOf fills this on first use and doesn't refresh it, so the rows must not change while
    /// Check runs.
    /// </summary>
    readonly Dictionary<(Type, string), HashSet<object>> _values = [];

    /// <summary>What one table needs of another, found by <paramref name="Column"/> in <paramref name="TargetColumn"/>.</summary>
    sealed record Need(MetaTable Owner, NeedsAttribute Rule, string Column, string TargetColumn)
    {
        /// <summary>
        /// Where the attribute names no column, the first key column serves, on the owner's side as
        /// on the target's.
        /// </summary>
        public Need(MetaTable owner, NeedsAttribute rule) : this(owner, rule, rule.Column ?? KeyOf(owner.RowType)[0],
            rule.TargetColumn ?? KeyOf(rule.Target)[0])
        {
        }

        /// <summary>
        /// Optional frees the owner here, but CheckOwners still wants an owner for each target row.
        /// An If without Is holds unless its column is the uint 0; with Is, the boxed values must
        /// be equal, type included.
        /// </summary>
        public bool Concerns(object row) =>
            !Rule.Optional && Value(row, Column) is not (0u or "")
            && (Rule.If is null || (Rule.Is is null ? Value(row, Rule.If) is not 0u : Value(row, Rule.If).Equals(Rule.Is)));
    }

    public void Check()
    {
        foreach (var table in s_tables.Values.Where(table => rows.ContainsKey(table.RowType)))
        {
            var links = table.RowType.GetCustomAttributes<LinkAttribute>().ToArray();
            foreach (var link in links)
                CheckLink(table.RowType, link);
            // Columns of a declared link or of a need have their own checks; guessing a table from
            // their names as well could report them twice.
            foreach (var column in table.Columns.Select(static column => column.Name).Except(links.SelectMany(static link => link.Columns)))
                if (!s_needs.Any(need => (need.Owner == table && need.Column == column) || (need.Rule.Target == table.RowType && need.TargetColumn == column)))
                    CheckNames(table, column);
            if (KeyOf(table.RowType)[^1] is "Index" or "Wave" or "Grade" or "Level" && table.RowType != typeof(EnemyLevelMaster)) // only those that stages name
                CheckNumbers(table.RowType);
        }
        foreach (var needs in s_needs.GroupBy(static need => need.Owner.RowType))
            CheckNeeds(needs.Key, [.. needs]);
        foreach (var owners in s_needs.GroupBy(static need => (need.Rule.Target, need.TargetColumn)))
            CheckOwners(owners.Key.Target, owners.Key.TargetColumn, [.. owners]);
    }

    /// <summary>
    /// Keys are compared as joined text, so the link's columns must come in the order of the
    /// target's key.
    /// </summary>
    void CheckLink(Type table, LinkAttribute link)
    {
        var key = KeyOf(link.Target);
        // Rows with a repeated key still get here after being reported, and ToDictionary would
        // throw on them without the grouping.
        var targets = RowsOf(link.Target).GroupBy(row => Text(row, key)).ToDictionary(static same => same.Key, static same => same.First());
        foreach (var row in RowsOf(table))
        {
            var wanted = Text(row, link.Columns);
            // This lets a single 0 pass; two zero columns read "0, 0" and are looked up.
            if (link.Optional && wanted == "0")
                continue;
            if (!targets.TryGetValue(wanted, out var target))
                problem(row, $"{link.Name}: {link.Target.Name} has no row {wanted}");
            else if (row is ITermMaster own && target is ITermMaster other && other.StartAt > own.StartAt)
                problem(row, $"{link.Name}: the row {wanted} of {link.Target.Name} starts later than this one");
        }
    }

    void CheckNames(MetaTable table, string column)
    {
        // RewardId2 becomes Reward and EnemyIds becomes Enemy. A plain Id, or a name without such
        // an ending, leaves "" and is skipped.
        var thing = column.Trim('_').TrimEnd('1', '2', '3', '4');
        thing = thing.EndsWith("Ids") ? thing[..^3] : thing.EndsWith("Id") ? thing[..^2] : "";
        if (thing == "" || (table.TableName.EndsWith(thing + "Master") && KeyOf(table.RowType)[0] == column))
            return;

        // With a type column, each of its values can mean another table, so the rows are grouped
        // by it; without one they form a single group.
        var type = table.Columns.FirstOrDefault(other => other.Name == thing + "Type" && other.Type.IsEnum)?.Name;
        foreach (var same in RowsOf(table.RowType).GroupBy(row => type is null ? "" : Value(row, type).ToString()!))
        {
            // KingId: KingMaster. RewardType Item: ItemMaster. RequiredQuestStageType Main: MainQuestStageMaster.
            var kind = same.Key == "Quirky" ? "KingQuirky" : same.Key;
            // Several table names can fit, and the longest is the most specific.
            var target = s_tables.Values.Where(other => other.TableName[..^"Master".Length] is var name
                    && (type is null ? thing.EndsWith(name) : kind.StartsWith(name) || (name.StartsWith(kind) && thing.EndsWith(name[kind.Length..]))))
                .MaxBy(static other => other.TableName.Length);
            // Where no table fits, the column isn't taken for a reference.
            if (target is null)
                continue;
            // For a key of several columns, one row with the id in the first of them is enough.
            var known = ValuesOf(target.RowType, KeyOf(target.RowType)[0]);
            foreach (var row in same)
                foreach (var id in Value(row, column) is uint[] many ? many.Cast<object>() : [Value(row, column)])
                    if (id is not 0u && !known.Contains(id))
                        problem(row, $"{column}: {target.TableName} has no row {id}");
        }
    }

    /// <summary>
    /// Looks for gaps in the last key column among rows that share the rest of the key. That column
    /// must be a uint, or the cast throws.
    /// </summary>
    void CheckNumbers(Type table)
    {
        var key = KeyOf(table);
        foreach (var same in RowsOf(table).GroupBy(row => Text(row, key.SkipLast(1))))
        {
            var last = 0u;
            foreach (var row in same.OrderBy(row => Value(row, key[^1])))
            {
                var number = (uint)Value(row, key[^1]);
                // With 1, 2, 5 the 5 is above 3, so 4 is reported, the number just before the row
                // and not the whole gap. Starting from 0 lets a series begin at 0 or 1; levels 21,
                // 22 may begin anywhere.
                if (number > last + 1 && (last > 0 || key[^1] != "Level")) // a grade's levels begin where those of the last one end
                    problem(row, $"{same.Key} has no {key[^1]} {number - 1}".TrimStart());
                last = number;
            }
        }
    }

    void CheckNeeds(Type table, Need[] needs)
    {
        // The row with the lowest first key column, which ButFirst excuses; null without rows, but
        // then the loop doesn't run.
        var first = RowsOf(table).MinBy(row => Value(row, KeyOf(table)[0]));
        foreach (var row in RowsOf(table))
        {
            var missing = needs.Where(need => need.Concerns(row) && !(need.Rule.ButFirst && row == first)
                && !ValuesOf(need.Rule.Target, need.TargetColumn).Contains(Value(row, need.Column)));
            var names = string.Join(", ", missing.Select(need => $"{need.Rule.Target.Name} ({need.TargetColumn} {Value(row, need.Column)})").Distinct());
            if (names != "")
                problem(row, $"{Text(row, KeyOf(table))} needs rows in {names}");
        }
    }

    void CheckOwners(Type target, string column, Need[] owners)
    {
        // An owner in one of the tables is enough, so the values of all are joined before a target
        // row is judged.
        var owned = owners.SelectMany(need => ValuesOf(need.Owner.RowType, need.Column)).ToHashSet();
        var names = string.Join(", ", owners.Select(static need => need.Owner.TableName).Distinct());
        foreach (var row in RowsOf(target).Where(row => !owned.Contains(Value(row, column))))
            problem(row, $"{column}: nothing in {names} has {Value(row, column)}");
    }

    static string[] KeyOf(Type table) => [.. s_tables[table.Name].Indexes[0].Columns];

    object[] RowsOf(Type table) => rows.GetValueOrDefault(table, []);

    HashSet<object> ValuesOf(Type table, string column)
    {
        if (!_values.TryGetValue((table, column), out var values))
            _values.Add((table, column), values = [.. RowsOf(table).Select(row => Value(row, column))]);
        return values;
    }

    /// <summary>
    /// The column must be a public property of the row. Results are boxed and equal only when their
    /// types match too: a uint 1 is not an int 1.
    /// </summary>
    static object Value(object row, string column) => row.GetType().GetProperty(column)!.GetValue(row)!;

    static string Text(object row, IEnumerable<string> columns) => string.Join(", ", columns.Select(column => Value(row, column)));
}
