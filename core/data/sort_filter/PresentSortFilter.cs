/*
 * Defines the filters of the present list, by kind of reward and by deadline, along with its sort
 * direction and the save data for them. Migration resets the choice on a version change and
 * completes whatever groups are missing. The filter groups return the selected members as sets;
 * the sort set has an order but no topic, so the player chooses the direction and not the key.
 */
#nullable disable

using Kelm.Core.SortFilter;

[MessagePackObject]
public class PresentListFilterSaveData : PresentFilterSaveData<PresentListFilterSaveData>;

public interface IPresentFilterSaveData : ISortFilterSaveData<PresentRewardFilterData, PresentRewardSortData>;

public abstract class PresentFilterSaveData<T> : SortFilterSaveData<T, PresentRewardFilterData, PresentRewardSortData>, IPresentFilterSaveData
    where T : PresentFilterSaveData<T>, new()
{
    /// <summary>
    /// Raise this when PresentRewardType or PresentPeriodType changes, since stored entities hold
    /// bare numbers and are not checked against the members.
    /// </summary>
    public const int SaveDataVersion = 2;

    protected override int GetCurrentVersion() => CommonValueType.PresentFilterSaveDataVersion.GetInt(0) + SaveDataVersion;
}

public interface IPresentRewardFilterGroup;

public class PresentRewardFilterGroupBase : FilterGroup, IPresentRewardFilterGroup;

[MessagePackObject]
public class PresentRewardFilterData : GroupSet<PresentRewardFilterData>
{
    [Key(0)] public PresentRewardFilterGroupRewardType RewardType { get; set; }
    [Key(1)] public PresentRewardFilterGroupPeriodType PeriodType { get; set; }

    protected override void CompleteGroups()
    {
        RewardType = Complete(RewardType, PresentRewardFilterGroupRewardType.Create);
        PeriodType = Complete(PeriodType, PresentRewardFilterGroupPeriodType.Create);
    }
}

public enum PresentRewardType
{
    None = 0,
    Crystal = 1,
    Gacha = 2,
    Card = 3,
    Gift = 4,
    Exp = 5,
    Stamina = 6,
    GradeUp = 7,
    Other = 8,
}

/// <summary>With or without a deadline.</summary>
public enum PresentPeriodType
{
    None = 0,
    /// <summary>
    /// The members do not convert to bool by number: False is 2, and 0 is the None that the filter
    /// leaves out.
    /// </summary>
    True = 1,
    False = 2,
}

[MessagePackObject]
public class PresentRewardFilterGroupRewardType : PresentRewardFilterGroupBase
{
    /// <summary>
    /// Offers the eight kinds from Crystal to Other. Selecting Crystal and Gacha gives a set of
    /// two, while selecting all eight filters nothing, just like selecting none.
    /// </summary>
    public static PresentRewardFilterGroupRewardType Create() => new() { Entities = FilterEntityHelper.CreateWithout(PresentRewardType.None) };

    public HashSet<PresentRewardType> GetSelectRewards() => [.. GetSelected<PresentRewardType>()];
}

[MessagePackObject]
public class PresentRewardFilterGroupPeriodType : PresentRewardFilterGroupBase
{
    public static PresentRewardFilterGroupPeriodType Create() => new() { Entities = FilterEntityHelper.CreateWithout(PresentPeriodType.None) };

    /// <summary>
    /// Holds both members when both are selected; IsAllOrEmpty is then true, as with and without a
    /// deadline together cover every present.
    /// </summary>
    public HashSet<PresentPeriodType> GetSelectRewards() => [.. GetSelected<PresentPeriodType>()];
}

[MessagePackObject]
public class PresentRewardSortData : GroupSet<PresentRewardSortData>
{
    [Key(0)] public PresentRewardSortGroupOrder Order { get; set; }

    protected override void CompleteGroups() => Order = Complete(Order, PresentRewardSortGroupOrder.Create);
}

[MessagePackObject]
public class PresentRewardSortGroupOrder : KingSortGroupBase, ISortOrderGroup
{
    public static PresentRewardSortGroupOrder Create() => new() { Entities = SortEntityHelper.CreateArray(SortOrderType.Ascend) };
}
