#nullable disable

using Kelm.Core.SortFilter;
using Kelm.Framework;

[MessagePackObject]
public class KingListSortFilterSaveData : KingSortFilterSaveData<KingListSortFilterSaveData>;

public abstract class KingSortFilterSaveData<T> : SortFilterSaveData<T, KingFilterData, KingSortData> where T : KingSortFilterSaveData<T>, new()
{
    public const int SaveDataVersion = 3;

    protected override int GetCurrentVersion() => CommonValueType.KingSortFilterSaveDataVersion.GetInt(0) + SaveDataVersion;
}

[MessagePackObject]
public class KingFilterData : GroupSet<KingFilterData>
{
    [Key(0)] public KingFilterGroupGender Gender { get; set; }
    [Key(1)] public KingFilterGroupMaker Maker { get; set; }

    protected override void CompleteGroups()
    {
        Gender = KingFilterGroupGender.Complete(Gender);
        Maker = KingFilterGroupMaker.Complete(Maker);
    }
}

[MessagePackObject]
public class KingFilterGroupGender : FilterGroup<KingFilterGroupGender, Gender>
{
    protected override FilterEntity[] CreateEntities() => FilterEntityHelper.CreateWithout(Gender.None);
}

[MessagePackObject]
public class KingFilterGroupMaker : FilterGroup<KingFilterGroupMaker, Npc>
{
    protected override FilterEntity[] CreateEntities() =>
        FilterEntityHelper.Create(Npc.Anoixi, Npc.Kalokairi, Npc.Fthinoporo, Npc.Cheimonas);
}

[MessagePackObject]
public class KingSortData : GroupSet<KingSortData>
{
    [Key(0)] public KingSortGroupOrder Order { get; set; }
    [Key(1)] public KingSortGroupTopic Topic { get; set; }

    protected override void CompleteGroups()
    {
        Order = KingSortGroupOrder.Complete(Order);
        Topic = KingSortGroupTopic.Complete(Topic);
    }
}

[MessagePackObject]
public class KingSortGroupOrder : SortOrderGroup<KingSortGroupOrder>
{
    protected override SortEntity[] CreateEntities() => SortEntityHelper.CreateArray(SortOrderType.Ascend);
}

[MessagePackObject]
public class KingSortGroupTopic : SortTopicGroup<KingSortGroupTopic, KingSortGroupTopic.Enums>
{
    public enum Enums
    {
        Id = 0,
        Level = 1,
        TotalPower = 2,
        Hp = 3,
        PhysicAttack = 4,
        PhysicDefense = 5,
        MagicAttack = 6,
        MagicDefense = 7,
        Speed = 8,
    }

    public override string GetSortName() => GetSelectedItem() switch
    {
        Enums.Id => KingSortFilterStrings.SortCharacter,
        Enums.Level => KingSortFilterStrings.SortLevel,
        Enums.TotalPower => CardSortFilterStrings.SortTotalPower,
        Enums.Hp => CardSortFilterStrings.SortMaxHp,
        Enums.PhysicAttack => CardSortFilterStrings.SortPhysicAttack,
        Enums.PhysicDefense => CardSortFilterStrings.SortPhysicDefense,
        Enums.MagicAttack => CardSortFilterStrings.SortMagicAttack,
        Enums.MagicDefense => CardSortFilterStrings.SortMagicDefense,
        Enums.Speed => CardSortFilterStrings.SortSpeed,
        _ => CardSortFilterStrings.FilterSort,
    };
}

[MasterStringHolder(null)]
public static class KingSortFilterStrings
{
    public static readonly MasterString Title = "表示設定の変更";
    public static readonly MasterString SortCharacter = "キャラクター順";
    public static readonly MasterString SortLevel = "レベル順";
}
