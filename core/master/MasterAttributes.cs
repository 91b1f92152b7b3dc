namespace Kelm.Shared.Master;

// How to declare a master table
//
//   #nullable disable
//   [Master("StageId", "Wave")]
//   public sealed partial class MainQuestStageWaveMaster(uint StageId, uint Wave, string BgmResourceName, uint[] EnemyIds);
//
// The parameters are the columns, in the order in which they travel. Everything else is generated: the properties, the static
// Table, Get and GetOrDefault, the reading and writing, the class MainQuestStageWaveMasterTable with its finders
// (FindByStageIdAndWave, FindByStageId, ...) and its place in MemoryDatabase. A row with the dates StartAt and EndAt counts
// only from its start on, and its Table lists only the rows inside their term.
//
//   [Master]                                     the first column is the primary key
//   [Index("ItemType", "Id")]                    one more order to search by: SortByItemTypeAndId, FindByItemType, ...
//   [Link("Chapter", typeof(MainQuestChapterMaster), "__ChapterId__")]
//                                                a property Chapter: the row that __ChapterId__ names; Optional = true: null for 0
//   [Many("Waves", typeof(MainQuestStageWaveMaster), "Id", "StageId")]
//                                                a property Waves: the rows of the other table whose StageId is this row's Id
//   [Needs(typeof(CardLevelMaster))]             a card is of no use without rows there. [Many] says the same; Optional = true: it is
//
// The packer names what is missing. It takes a column called after a table for the name of a row: KingId, EnemyIds.
//
// Columns are uint, int, ulong, float, bool, string, DateTime, an enumeration, or an array of uint, int, string or enumeration.
// A link's target must be declared: while it isn't, leave the link out, or declare the target's columns first.
//
// What the columns don't say is written by hand in the body of the class.
//
// Files: core/master/<subject>/<Name>Master.cs; small tables that belong together may share one.

/// <summary>Makes a partial class a row of the master database. Without names the first column is the key.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class MasterAttribute(params string[] key) : Attribute
{
    public string[] Key => key;
}

/// <summary>A further order of the table's rows, with finders of its own.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class IndexAttribute(params string[] columns) : Attribute
{
    public string[] Columns => columns;
    public bool Unique { get; set; }
}

/// <summary>A property that gives the row of another table that these columns name.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class LinkAttribute(string name, Type target, params string[] columns) : Attribute
{
    public string Name => name;
    public Type Target => target;
    public string[] Columns => columns;

    /// <summary>0 means that there is no such row, instead of being looked up.</summary>
    public bool Optional { get; set; }
}

/// <summary>This row is of no use without rows of another table. The packer names those that are missing, and those that belong to nothing.</summary>
/// <param name="column">What they are found by; by itself the key.</param>
/// <param name="targetColumn">Where they hold its value; by itself their key, or the first part of it.</param>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public class NeedsAttribute(Type target, string? column = null, string? targetColumn = null) : Attribute
{
    public Type Target => target;
    public string? Column => column;
    public string? TargetColumn => targetColumn;

    /// <summary>Only rows need them that have something in this column, or the value <see cref="Is"/>.</summary>
    public string? If { get; set; }

    public object? Is { get; set; }

    /// <summary>The first row of the table does without.</summary>
    public bool ButFirst { get; set; }

    /// <summary>They may be missing.</summary>
    public bool Optional { get; set; }
}

/// <summary>A property that gives all rows of another table whose column holds this row's value.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class ManyAttribute(string name, Type target, string column, string targetColumn) : NeedsAttribute(target, column, targetColumn)
{
    public string Name => name;
}
