/*
 * Defines the filter and sort choices of the king list and the save data that keeps them.
 * Migration drops a choice stored under another version, then completes the filter set (gender and
 * maker) and the sort set (order and topic), so both exist with usable groups afterwards. The
 * groups store entities and give back typed members for filtering, ordering and the label of the
 * current sort key.
 */
#nullable disable

using Kelm.Core.SortFilter;
using Kelm.Framework;

[MessagePackObject]
public class KingListSortFilterSaveData : KingSortFilterSaveData<KingListSortFilterSaveData>;

public interface IKingSortFilterSaveData : ISortFilterSaveData<KingFilterData, KingSortData>;

public abstract class KingSortFilterSaveData<T> : SortFilterSaveData<T, KingFilterData, KingSortData>, IKingSortFilterSaveData
    where T : KingSortFilterSaveData<T>, new()
{
    /// <summary>
    /// Part of the stored version, to be raised along with any change to the groups below, such as
    /// another maker; otherwise stored groups are kept with their old values.
    /// </summary>
    public const int SaveDataVersion = 3;

    protected override int GetCurrentVersion() => CommonValueType.KingSortFilterSaveDataVersion.GetInt(0) + SaveDataVersion;
}

public interface IKingFilterGroup;

public abstract class KingFilterGroupBase : FilterGroup, IKingFilterGroup;

public interface IKingSortGroup;

public abstract class KingSortGroupBase : SortGroup, IKingSortGroup;

[MessagePackObject]
public class KingFilterData : GroupSet<KingFilterData>
{
    /// <summary>
    /// The keys are positions in the stored MessagePack array. Both groups are stored in the same
    /// shape, so swapping their keys would read gender numbers as makers without an error.
    /// </summary>
    [Key(0)] public KingFilterGroupGender Gender { get; set; }
    [Key(1)] public KingFilterGroupMaker Maker { get; set; }

    protected override void CompleteGroups()
    {
        Gender = Complete(Gender, KingFilterGroupGender.Create);
        Maker = Complete(Maker, KingFilterGroupMaker.Create);
    }
}

[MessagePackObject]
public class KingFilterGroupGender : KingFilterGroupBase, IFilterGroup<Gender>
{
    public static KingFilterGroupGender Create() => new() { Entities = FilterEntityHelper.CreateWithout(Gender.None) };

    public HashSet<Gender> GetSelectItems() => [.. GetSelected<Gender>()];
}

[MessagePackObject]
public class KingFilterGroupMaker : KingFilterGroupBase, IFilterGroup<Npc>
{
    /// <summary>
    /// Lists the makers by hand, in the order in which they are shown. A new member of Npc is not
    /// offered until it is added here.
    /// </summary>
    public static KingFilterGroupMaker Create() => new() { Entities = FilterEntityHelper.Create(Npc.Anoixi, Npc.Kalokairi, Npc.Fthinoporo, Npc.Cheimonas) };

    public HashSet<Npc> GetSelectItems() => [.. GetSelected<Npc>()];
}

[MessagePackObject]
public class KingSortData : GroupSet<KingSortData>
{
    [Key(0)] public KingSortGroupOrder Order { get; set; }
    [Key(1)] public KingSortGroupTopic Topic { get; set; }

    protected override void CompleteGroups()
    {
        Order = Complete(Order, KingSortGroupOrder.Create);
        Topic = Complete(Topic, KingSortGroupTopic.Create);
    }
}

[MessagePackObject]
public class KingSortGroupOrder : KingSortGroupBase, ISortOrderGroup
{
    /// <summary>
    /// Starts with Ascend selected, unlike the equipment list, so IsAscend finds the first entity
    /// selected as long as Ascend is the first member.
    /// </summary>
    public static KingSortGroupOrder Create() => new() { Entities = SortEntityHelper.CreateArray(SortOrderType.Ascend) };
}

[MessagePackObject]
public class KingSortGroupTopic : CardSortGroupBase
{
    public enum Enums
    {
        /// <summary>
        /// The keys 0 and 1 differ in meaning from the equipment list, where they are Rarity and
        /// GetTime, while 2 to 8 agree. A cast between the two would therefore mislabel the first
        /// two keys.
        /// </summary>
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

    public const Enums Default = Enums.Id;

    public static KingSortGroupTopic Create() => new() { Entities = SortEntityHelper.CreateArray(Default) };

    public Enums GetSelectedItem() => GetSelected<Enums>().FirstOrDefault();

    /// <summary>
    /// An empty selection arrives here as Id, since that is 0. The last arm is reached by a stored
    /// number that has no member, such as 9.
    /// </summary>
    public string GetSortName() => GetSelectedItem() switch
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

/// <summary>
/// Holds labels for the two keys that are particular to kings; the battle values take theirs from
/// CardSortFilterStrings.
/// </summary>
[MasterStringHolder(null)]
public static class KingSortFilterStrings
{
    public static readonly MasterString Title = "表示設定の変更";
    public static readonly MasterString SortCharacter = "キャラクター順";
    public static readonly MasterString SortLevel = "レベル順";
}
