#nullable disable

using Kelm.Core.SortFilter;

/// <summary>The values of one criterion, in the order in which they are shown.</summary>
public abstract class EntityGroup<TSelf, TEntity> where TSelf : EntityGroup<TSelf, TEntity>, new() where TEntity : SelectableEntity
{
    [Key(0)] public TEntity[] Entities { get; set; }

    public static TSelf Create() => Complete(null);

    /// <summary>Gives the group its default entities where the stored ones are missing.</summary>
    internal static TSelf Complete(TSelf group)
    {
        group ??= new();
        group.Entities = Array.FindAll(group.Entities ?? [], static x => x != null);
        if (group.Entities.Length == 0) group.Entities = group.CreateEntities();
        return group;
    }

    protected abstract TEntity[] CreateEntities();
}

public abstract class FilterGroup<TSelf, TEnum> : EntityGroup<TSelf, FilterEntity>
    where TSelf : FilterGroup<TSelf, TEnum>, new() where TEnum : struct, Enum
{
    /// <summary>Such a group filters nothing.</summary>
    public bool IsAllOrEmpty() => Entities is not { Length: > 0 } || Array.TrueForAll(Entities, x => x.IsSelect == Entities[0].IsSelect);

    public HashSet<TEnum> GetSelectItems() => [.. Entities.Where(static x => x.IsSelect).Select(static x => x.As<TEnum>())];
}

/// <summary>Up or down.</summary>
public abstract class SortOrderGroup<TSelf> : EntityGroup<TSelf, SortEntity> where TSelf : SortOrderGroup<TSelf>, new()
{
    public bool IsAscend() => Entities[0].IsSelect;

    public SortOrderType GetOrderType() => IsAscend() ? SortOrderType.Ascend : SortOrderType.Descend;
}

/// <summary>The key by which a list is sorted; the first one unless the player chooses another.</summary>
public abstract class SortTopicGroup<TSelf, TEnum> : EntityGroup<TSelf, SortEntity>
    where TSelf : SortTopicGroup<TSelf, TEnum>, new() where TEnum : struct, Enum
{
    public TEnum GetSelectedItem() => Array.Find(Entities, static x => x.IsSelect)?.As<TEnum>() ?? default;

    /// <summary>What the player reads for the selected key.</summary>
    public abstract string GetSortName();

    protected override SortEntity[] CreateEntities() => SortEntityHelper.CreateArray(default(TEnum));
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
}
