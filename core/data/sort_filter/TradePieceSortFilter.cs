/*
 * Defines how the list of trade pieces is filtered by card rarity and sorted, and how the choice
 * is saved. The save data ties one filter set and one sort set to a version; migration discards
 * both when the version differs and fills in missing groups. A fresh choice has no rarity selected
 * and sorts by Rarity in descending order. The topic group also supplies the label for the current
 * sort key.
 */
#nullable disable

using Kelm.Core.SortFilter;
using Kelm.Framework;

/// <summary>
/// Passes itself as the type argument, which the constraint on T demands and which lets the base
/// classes work with the concrete save type.
/// </summary>
[MessagePackObject]
public class TradePieceListSortFilterSaveData : TradePieceSortFilterSaveData<TradePieceListSortFilterSaveData>;

public interface ITradePieceSortFilterSaveData : ISortFilterSaveData<TradePieceFilterData, TradePieceSortData>;

public abstract class TradePieceSortFilterSaveData<T> : SortFilterSaveData<T, TradePieceFilterData, TradePieceSortData>, ITradePieceSortFilterSaveData
    where T : TradePieceSortFilterSaveData<T>, new()
{
    /// <summary>
    /// Covers the layout of the groups below. If it goes from 1 to 2 while the master data's part
    /// stays the same, every choice stored under the old sum is reset.
    /// </summary>
    public const int SaveDataVersion = 1;

    protected override int GetCurrentVersion() => CommonValueType.TradePieceSortFilterSaveDataVersion.GetInt(0) + SaveDataVersion;
}

public interface ITradePieceFilterGroup;

public abstract class TradePieceFilterGroupBase : FilterGroup, ITradePieceFilterGroup;

public interface ITradePieceSortGroup;

public abstract class TradePieceSortGroupBase : SortGroup, ITradePieceSortGroup;

[MessagePackObject]
public class TradePieceFilterData : GroupSet<TradePieceFilterData>
{
    [Key(0)] public TradePieceFilterGroupRarity Rarity { get; set; }

    /// <summary>
    /// Create runs when the stored group is null, has no entities or contains a null one; otherwise
    /// the same group object is kept with its selection.
    /// </summary>
    protected override void CompleteGroups() => Rarity = Complete(Rarity, TradePieceFilterGroupRarity.Create);
}

/// <summary>The rarity of the piece's card.</summary>
[MessagePackObject]
public class TradePieceFilterGroupRarity : TradePieceFilterGroupBase, IFilterGroup<CardRarity>
{
    public static TradePieceFilterGroupRarity Create() => new() { Entities = FilterEntityHelper.CreateWithout(CardRarity.None) };

    /// <summary>
    /// Builds a new set on each call, so a caller may change it without touching the stored
    /// selection, and later selections do not show up in it.
    /// </summary>
    public HashSet<CardRarity> GetSelectItems() => [.. GetSelected<CardRarity>()];
}

[MessagePackObject]
public class TradePieceSortData : GroupSet<TradePieceSortData>
{
    [Key(0)] public TradePieceSortGroupOrder Order { get; set; }
    [Key(1)] public TradePieceSortGroupTopic Topic { get; set; }

    protected override void CompleteGroups()
    {
        Order = Complete(Order, TradePieceSortGroupOrder.Create);
        Topic = Complete(Topic, TradePieceSortGroupTopic.Create);
    }
}

[MessagePackObject]
public class TradePieceSortGroupOrder : TradePieceSortGroupBase, ISortOrderGroup
{
    /// <summary>
    /// Selects Descend by its value, but IsAscend reads the direction from the first position, so
    /// the order of SortOrderType matters.
    /// </summary>
    public static TradePieceSortGroupOrder Create() => new() { Entities = SortEntityHelper.CreateArray(SortOrderType.Descend) };
}

[MessagePackObject]
public class TradePieceSortGroupTopic : TradePieceSortGroupBase
{
    public enum Enums
    {
        Rarity = 0,
        KingId = 1,
        Attribute = 2,
        Count = 3,
    }

    public const Enums Default = Enums.Rarity;

    public static TradePieceSortGroupTopic Create() => new() { Entities = SortEntityHelper.CreateArray(Default) };

    /// <summary>
    /// Takes the first selected entity in array order. If both KingId and Count were selected,
    /// KingId would win; with none selected the result is Rarity, the member with value 0.
    /// </summary>
    public Enums GetSelectedItem() => GetSelected<Enums>().FirstOrDefault();

    /// <summary>
    /// A new sort key needs an arm here, or it shows the general FilterSort label.
    /// </summary>
    public string GetSortName() => GetSelectedItem() switch
    {
        Enums.Rarity => TradePieceSortFilterStrings.SortRarity,
        Enums.KingId => TradePieceSortFilterStrings.SortKingId,
        Enums.Attribute => TradePieceSortFilterStrings.SortAttribute,
        Enums.Count => TradePieceSortFilterStrings.SortCount,
        _ => TradePieceSortFilterStrings.FilterSort,
    };
}

[MasterStringHolder(null)]
public static class TradePieceSortFilterStrings
{
    public static readonly MasterString Title = "表示設定の変更";
    public static readonly MasterString SortRarity = "レア度順";
    public static readonly MasterString SortKingId = "王様順";
    public static readonly MasterString SortAttribute = "属性順";
    public static readonly MasterString SortCount = "所持数順";
    public static readonly MasterString FilterSort = "フィルタ/ソート";
}
