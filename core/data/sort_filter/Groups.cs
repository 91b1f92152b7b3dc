#nullable disable

using Kelm.Core.SortFilter;

/// <summary>What a group offers, whatever it is for.</summary>
public interface IEntityGroup
{
    IReadOnlyList<SelectableEntity> Values { get; }
}

/// <summary>The values of one criterion, in the order in which they are shown.</summary>
public abstract class EntityGroup<TEntity> : IEntityGroup where TEntity : SelectableEntity
{
    [Key(0)] public TEntity[] Entities { get; set; }

    IReadOnlyList<SelectableEntity> IEntityGroup.Values => Entities;

    protected IEnumerable<TEnum> GetSelected<TEnum>() where TEnum : struct, Enum => Entities.Where(static x => x.IsSelect).Select(static x => x.As<TEnum>());
}

public abstract class FilterGroup : EntityGroup<FilterEntity>
{
    /// <summary>Such a group filters nothing.</summary>
    public bool IsAllOrEmpty() => Entities is not { Length: > 0 } || Array.TrueForAll(Entities, x => x.IsSelect == Entities[0].IsSelect);
}

/// <summary>A group that filters by the kinds of this enumeration.</summary>
public interface IFilterGroup<TEnum>
{
    bool IsAllOrEmpty();
    HashSet<TEnum> GetSelectItems();
}

public abstract class SortGroup : EntityGroup<SortEntity>;

/// <summary>Up or down.</summary>
public interface ISortOrderGroup
{
    SortEntity[] Entities { get; }
}

public static class SortOrderGroupExtensions
{
    public static bool IsAscend(this ISortOrderGroup group) => group.Entities[0].IsSelect;

    public static SortOrderType GetOrderType(this ISortOrderGroup group) => group.IsAscend() ? SortOrderType.Ascend : SortOrderType.Descend;
}

/// <summary>All groups by which one list is filtered, or sorted.</summary>
public abstract class GroupSet<TSelf> where TSelf : GroupSet<TSelf>, new()
{
    public static TSelf Create() => Complete(null);

    internal static TSelf Complete(TSelf set)
    {
        set ??= new();
        set.CompleteGroups();
        return set;
    }

    protected abstract void CompleteGroups();

    /// <summary>A group that was stored without its values, or not at all, begins anew.</summary>
    protected static TGroup Complete<TGroup>(TGroup group, Func<TGroup> create) where TGroup : class, IEntityGroup =>
        group?.Values is { Count: > 0 } values && !values.Contains(null) ? group : create();
}
