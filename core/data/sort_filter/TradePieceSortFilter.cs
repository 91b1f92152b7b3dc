#nullable disable

using Kelm.Core.SortFilter;
using Kelm.Framework;

[MessagePackObject]
public class TradePieceListSortFilterSaveData : TradePieceSortFilterSaveData<TradePieceListSortFilterSaveData>;

public abstract class TradePieceSortFilterSaveData<T> : SortFilterSaveData<T, TradePieceFilterData, TradePieceSortData>
    where T : TradePieceSortFilterSaveData<T>, new()
{
    public const int SaveDataVersion = 1;

    protected override int GetCurrentVersion() => CommonValueType.TradePieceSortFilterSaveDataVersion.GetInt(0) + SaveDataVersion;
}

[MessagePackObject]
public class TradePieceFilterData : GroupSet<TradePieceFilterData>
{
    [Key(0)] public TradePieceFilterGroupRarity Rarity { get; set; }

    protected override void CompleteGroups() => Rarity = TradePieceFilterGroupRarity.Complete(Rarity);
}

/// <summary>The rarity of the piece's card.</summary>
[MessagePackObject]
public class TradePieceFilterGroupRarity : FilterGroup<TradePieceFilterGroupRarity, CardRarity>
{
    protected override FilterEntity[] CreateEntities() => FilterEntityHelper.CreateWithout(CardRarity.None);
}

[MessagePackObject]
public class TradePieceSortData : GroupSet<TradePieceSortData>
{
    [Key(0)] public TradePieceSortGroupOrder Order { get; set; }
    [Key(1)] public TradePieceSortGroupTopic Topic { get; set; }

    protected override void CompleteGroups()
    {
        Order = TradePieceSortGroupOrder.Complete(Order);
        Topic = TradePieceSortGroupTopic.Complete(Topic);
    }
}

[MessagePackObject]
public class TradePieceSortGroupOrder : SortOrderGroup<TradePieceSortGroupOrder>
{
    protected override SortEntity[] CreateEntities() => SortEntityHelper.CreateArray(SortOrderType.Descend);
}

[MessagePackObject]
public class TradePieceSortGroupTopic : SortTopicGroup<TradePieceSortGroupTopic, TradePieceSortGroupTopic.Enums>
{
    public enum Enums
    {
        Rarity = 0,
        KingId = 1,
        Attribute = 2,
        Count = 3,
    }

    public override string GetSortName() => GetSelectedItem() switch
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
