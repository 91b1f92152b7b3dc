/*
 * Defines what the equipment list can be filtered and sorted by, and how that choice is saved. The
 * save data holds one filter set and one sort set; when it migrates, it drops both if the version
 * differs and then has each set fill in its missing groups. Each group builds its own starting
 * entities in Create and turns the selected ones back into enumeration members. The sort topic
 * shares its numbers with the card list, from which it also takes most of its names.
 */
#nullable disable

using Kelm.Core.SortFilter;
using Kelm.Enums;

[MessagePackObject]
public class EquipmentListSortFilterSaveData : EquipmentSortFilterSaveData<EquipmentListSortFilterSaveData>;

public interface IEquipmentSortFilterSaveData : ISortFilterSaveData<EquipmentFilterData, EquipmentSortData>;

public abstract class EquipmentSortFilterSaveData<T> : SortFilterSaveData<T, EquipmentFilterData, EquipmentSortData>, IEquipmentSortFilterSaveData
    where T : EquipmentSortFilterSaveData<T>, new()
{
    /// <summary>
    /// Raise this when a group gains, loses or renumbers values. Migration compares the sum with
    /// the stored version: with a master data part of 2 the current version is 7, and a choice
    /// stored under 6 is dropped.
    /// </summary>
    public const int SaveDataVersion = 5;

    protected override int GetCurrentVersion() => CommonValueType.EquipmentFilterSaveDataVersion.GetInt(0) + SaveDataVersion;
}

public interface IEquipmentFilterGroup;

public abstract class EquipmentFilterGroupBase : FilterGroup, IEquipmentFilterGroup;

public interface IEquipmentSortGroup;

public abstract class EquipmentSortGroupBase : SortGroup, IEquipmentSortGroup;

[MessagePackObject]
public class EquipmentFilterData : GroupSet<EquipmentFilterData>
{
    [Key(0)] public EquipmentFilterGroupRarity Rarity { get; set; }
    [Key(1)] public EquipmentFilterGroupOptionType OptionType { get; set; }
    [Key(2)] public EquipmentFilterGroupNameType NameType { get; set; }
    [Key(3)] public EquipmentFilterGroupLockType LockType { get; set; }
    [Key(4)] public EquipmentFilterGroupParameterType ParameterType { get; set; }

    /// <summary>
    /// A stored group is kept if it has at least one entity and none is null; otherwise Create
    /// replaces it. Its entities are not compared with the enumeration, so a newly added member
    /// stays missing from a kept group until the version changes.
    /// </summary>
    protected override void CompleteGroups()
    {
        Rarity = Complete(Rarity, EquipmentFilterGroupRarity.Create);
        OptionType = Complete(OptionType, EquipmentFilterGroupOptionType.Create);
        NameType = Complete(NameType, EquipmentFilterGroupNameType.Create);
        LockType = Complete(LockType, EquipmentFilterGroupLockType.Create);
        ParameterType = Complete(ParameterType, EquipmentFilterGroupParameterType.Create);
    }
}

[MessagePackObject]
public class EquipmentFilterGroupRarity : EquipmentFilterGroupBase, IFilterGroup<EquipmentRarity>
{
    public static EquipmentFilterGroupRarity Create() => new() { Entities = FilterEntityHelper.CreateWithout(EquipmentRarity.None) };

    /// <summary>
    /// Empty for a fresh group, which means no restriction rather than no match. IsAllOrEmpty tells
    /// that case apart and is also true when every rarity is selected.
    /// </summary>
    public HashSet<EquipmentRarity> GetSelectItems() => [.. GetSelected<EquipmentRarity>()];
}

/// <summary>Without or with a trait of the highest rarity.</summary>
[MessagePackObject]
public class EquipmentFilterGroupOptionType : EquipmentFilterGroupBase, IFilterGroup<EquipmentFilterOption>
{
    /// <summary>
    /// None is a real choice here, the pieces without the trait, so it is offered and not left out
    /// as in the rarity group.
    /// </summary>
    public static EquipmentFilterGroupOptionType Create() => new() { Entities = FilterEntityHelper.CreateArray<EquipmentFilterOption>() };

    public HashSet<EquipmentFilterOption> GetSelectItems() => [.. GetSelected<EquipmentFilterOption>()];
}

/// <summary>With its own name or one that the player gave.</summary>
[MessagePackObject]
public class EquipmentFilterGroupNameType : EquipmentFilterGroupBase, IFilterGroup<EquipmentFilterName>
{
    public static EquipmentFilterGroupNameType Create() => new() { Entities = FilterEntityHelper.CreateArray<EquipmentFilterName>() };

    public HashSet<EquipmentFilterName> GetSelectItems() => [.. GetSelected<EquipmentFilterName>()];
}

[MessagePackObject]
public class EquipmentFilterGroupLockType : EquipmentFilterGroupBase, IFilterGroup<EquipmentFilterLock>
{
    public static EquipmentFilterGroupLockType Create() => new() { Entities = FilterEntityHelper.CreateArray<EquipmentFilterLock>() };

    public HashSet<EquipmentFilterLock> GetSelectItems() => [.. GetSelected<EquipmentFilterLock>()];
}

/// <summary>Battle values that the piece raises; one of those selected is enough.</summary>
[MessagePackObject]
public class EquipmentFilterGroupParameterType : EquipmentFilterGroupBase, IFilterGroup<EquipmentFilterParameter>
{
    /// <summary>
    /// These numbers differ from those of the sort topic: Speed is 3 here and 8 there. Convert
    /// between the two by name, not by cast.
    /// </summary>
    public static EquipmentFilterGroupParameterType Create() => new() { Entities = FilterEntityHelper.CreateArray<EquipmentFilterParameter>() };

    public HashSet<EquipmentFilterParameter> GetSelectItems() => [.. GetSelected<EquipmentFilterParameter>()];
}

[MessagePackObject]
public class EquipmentSortData : GroupSet<EquipmentSortData>
{
    [Key(0)] public EquipmentSortGroupOrder Order { get; set; }
    [Key(1)] public EquipmentSortGroupTopic Topic { get; set; }

    protected override void CompleteGroups()
    {
        Order = Complete(Order, EquipmentSortGroupOrder.Create);
        Topic = Complete(Topic, EquipmentSortGroupTopic.Create);
    }
}

[MessagePackObject]
public class EquipmentSortGroupOrder : EquipmentSortGroupBase, ISortOrderGroup
{
    /// <summary>
    /// IsAscend looks at the first entity alone, so the direction is read correctly only while
    /// Ascend comes first in SortOrderType. With Descend selected that first flag is false, and
    /// GetOrderType gives Descend.
    /// </summary>
    public static EquipmentSortGroupOrder Create() => new() { Entities = SortEntityHelper.CreateArray(SortOrderType.Descend) };
}

[MessagePackObject]
public class EquipmentSortGroupTopic : EquipmentSortGroupBase
{
    /// <summary>The keys of the card list, then two of its own.</summary>
    public enum Enums
    {
        Rarity = 0,
        GetTime = 1,
        TotalPower = 2,
        Hp = 3,
        PhysicAttack = 4,
        PhysicDefense = 5,
        MagicAttack = 6,
        MagicDefense = 7,
        Speed = 8,
        RedResist = 9,
        BlueResist = 10,
        YellowResist = 11,
        GreenResist = 12,
        WhiteResist = 13,
        BlackResist = 14,
        /// <summary>
        /// From here on the numbers belong to this list, and GetSortName must handle them before
        /// its cast.
        /// </summary>
        Lv = 15,
        Grade = 16,
    }

    public const Enums Default = Enums.Rarity;

    public static EquipmentSortGroupTopic Create() => new() { Entities = SortEntityHelper.CreateArray(Default) };

    /// <summary>
    /// With nothing selected FirstOrDefault gives 0, which is Rarity and so equals Default. Keep
    /// the default key at 0 to preserve that.
    /// </summary>
    public Enums GetSelectedItem() => GetSelected<Enums>().FirstOrDefault();

    /// <summary>
    /// The last arm casts by number, so the keys 0 to 14 must mean the same in
    /// CardSortGroupTopic.Enums. Hp, for example, goes over as 3 and gets the name that the card
    /// list has for 3.
    /// </summary>
    public string GetSortName() => GetSelectedItem() switch
    {
        Enums.Lv => CardSortFilterStrings.SortLv,
        Enums.Grade => CardSortFilterStrings.SortGrade,
        var key => CardSortGroupTopic.GetSortName((CardSortGroupTopic.Enums)key),
    };
}
