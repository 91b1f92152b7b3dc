#nullable disable

using Kelm.Core.SortFilter;

[MessagePackObject]
public class PresentListFilterSaveData : PresentFilterSaveData<PresentListFilterSaveData>;

public abstract class PresentFilterSaveData<T> : SortFilterSaveData<T, PresentRewardFilterData, PresentRewardSortData> where T : PresentFilterSaveData<T>, new()
{
    public const int SaveDataVersion = 2;

    protected override int GetCurrentVersion() => CommonValueType.PresentFilterSaveDataVersion.GetInt(0) + SaveDataVersion;
}

[MessagePackObject]
public class PresentRewardFilterData : GroupSet<PresentRewardFilterData>
{
    [Key(0)] public PresentRewardFilterGroupRewardType RewardType { get; set; }
    [Key(1)] public PresentRewardFilterGroupPeriodType PeriodType { get; set; }

    protected override void CompleteGroups()
    {
        RewardType = PresentRewardFilterGroupRewardType.Complete(RewardType);
        PeriodType = PresentRewardFilterGroupPeriodType.Complete(PeriodType);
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
    True = 1,
    False = 2,
}

[MessagePackObject]
public class PresentRewardFilterGroupRewardType : FilterGroup<PresentRewardFilterGroupRewardType, PresentRewardType>
{
    public HashSet<PresentRewardType> GetSelectRewards() => GetSelectItems();

    protected override FilterEntity[] CreateEntities() => FilterEntityHelper.CreateWithout(PresentRewardType.None);
}

[MessagePackObject]
public class PresentRewardFilterGroupPeriodType : FilterGroup<PresentRewardFilterGroupPeriodType, PresentPeriodType>
{
    public HashSet<PresentPeriodType> GetSelectRewards() => GetSelectItems();

    protected override FilterEntity[] CreateEntities() => FilterEntityHelper.CreateWithout(PresentPeriodType.None);
}

[MessagePackObject]
public class PresentRewardSortData : GroupSet<PresentRewardSortData>
{
    [Key(0)] public PresentRewardSortGroupOrder Order { get; set; }

    protected override void CompleteGroups() => Order = PresentRewardSortGroupOrder.Complete(Order);
}

[MessagePackObject]
public class PresentRewardSortGroupOrder : SortOrderGroup<PresentRewardSortGroupOrder>
{
    protected override SortEntity[] CreateEntities() => SortEntityHelper.CreateArray(SortOrderType.Ascend);
}
