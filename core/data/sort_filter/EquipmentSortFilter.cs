#nullable disable

using Kelm.Core.SortFilter;
using Kelm.Enums;

[MessagePackObject]
public class EquipmentListSortFilterSaveData : EquipmentSortFilterSaveData<EquipmentListSortFilterSaveData>;

public abstract class EquipmentSortFilterSaveData<T> : SortFilterSaveData<T, EquipmentFilterData, EquipmentSortData>
    where T : EquipmentSortFilterSaveData<T>, new()
{
    public const int SaveDataVersion = 5;

    protected override int GetCurrentVersion() => CommonValueType.EquipmentFilterSaveDataVersion.GetInt(0) + SaveDataVersion;
}

[MessagePackObject]
public class EquipmentFilterData : GroupSet<EquipmentFilterData>
{
    [Key(0)] public EquipmentFilterGroupRarity Rarity { get; set; }
    [Key(1)] public EquipmentFilterGroupOptionType OptionType { get; set; }
    [Key(2)] public EquipmentFilterGroupNameType NameType { get; set; }
    [Key(3)] public EquipmentFilterGroupLockType LockType { get; set; }
    [Key(4)] public EquipmentFilterGroupParameterType ParameterType { get; set; }

    protected override void CompleteGroups()
    {
        Rarity = EquipmentFilterGroupRarity.Complete(Rarity);
        OptionType = EquipmentFilterGroupOptionType.Complete(OptionType);
        NameType = EquipmentFilterGroupNameType.Complete(NameType);
        LockType = EquipmentFilterGroupLockType.Complete(LockType);
        ParameterType = EquipmentFilterGroupParameterType.Complete(ParameterType);
    }
}

[MessagePackObject]
public class EquipmentFilterGroupRarity : FilterGroup<EquipmentFilterGroupRarity, EquipmentRarity>
{
    protected override FilterEntity[] CreateEntities() => FilterEntityHelper.CreateWithout(EquipmentRarity.None);
}

/// <summary>Without or with a trait of the highest rarity.</summary>
[MessagePackObject]
public class EquipmentFilterGroupOptionType : FilterGroup<EquipmentFilterGroupOptionType, EquipmentFilterOption>
{
    protected override FilterEntity[] CreateEntities() => FilterEntityHelper.CreateArray<EquipmentFilterOption>();
}

/// <summary>With its own name or one that the player gave.</summary>
[MessagePackObject]
public class EquipmentFilterGroupNameType : FilterGroup<EquipmentFilterGroupNameType, EquipmentFilterName>
{
    protected override FilterEntity[] CreateEntities() => FilterEntityHelper.CreateArray<EquipmentFilterName>();
}

[MessagePackObject]
public class EquipmentFilterGroupLockType : FilterGroup<EquipmentFilterGroupLockType, EquipmentFilterLock>
{
    protected override FilterEntity[] CreateEntities() => FilterEntityHelper.CreateArray<EquipmentFilterLock>();
}

/// <summary>Battle values that the piece raises; one of those selected is enough.</summary>
[MessagePackObject]
public class EquipmentFilterGroupParameterType : FilterGroup<EquipmentFilterGroupParameterType, EquipmentFilterParameter>
{
    protected override FilterEntity[] CreateEntities() => FilterEntityHelper.CreateArray<EquipmentFilterParameter>();
}

[MessagePackObject]
public class EquipmentSortData : GroupSet<EquipmentSortData>
{
    [Key(0)] public EquipmentSortGroupOrder Order { get; set; }
    [Key(1)] public EquipmentSortGroupTopic Topic { get; set; }

    protected override void CompleteGroups()
    {
        Order = EquipmentSortGroupOrder.Complete(Order);
        Topic = EquipmentSortGroupTopic.Complete(Topic);
    }
}

[MessagePackObject]
public class EquipmentSortGroupOrder : SortOrderGroup<EquipmentSortGroupOrder>
{
    protected override SortEntity[] CreateEntities() => SortEntityHelper.CreateArray(SortOrderType.Descend);
}

[MessagePackObject]
public class EquipmentSortGroupTopic : SortTopicGroup<EquipmentSortGroupTopic, EquipmentSortGroupTopic.Enums>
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
        Lv = 15,
        Grade = 16,
    }

    public override string GetSortName() => GetSelectedItem() switch
    {
        Enums.Lv => CardSortFilterStrings.SortLv,
        Enums.Grade => CardSortFilterStrings.SortGrade,
        var key => CardSortGroupTopic.GetSortName((CardSortGroupTopic.Enums)key),
    };
}
