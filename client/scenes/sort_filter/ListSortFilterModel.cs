using Kelm.Common.Filter;
using Kelm.Common.Sort;
using Vintrel.SaveData;

namespace Kelm.SortFilter;

/// <summary>
/// A list's sort and filter settings, as its screen or its popup holds them. Each model has a copy of its own: what one of them
/// changes reaches the others only through <see cref="Apply"/>.
/// </summary>
public abstract class ListSortFilterModel
{
    /// <summary>The groups that restrict the list now.</summary>
    protected abstract IEnumerable<FilterGroupViewModel> Filters { get; }

    public abstract SortGroupViewModel SortOrder { get; }

    /// <summary>By what the list is sorted, in words. Empty where that can't be chosen.</summary>
    public virtual string GetSortTopicName() => "";

    /// <summary>Whether nothing is filtered. How the list is sorted doesn't matter.</summary>
    public bool IsDefault() => !Filters.Any(static group => group.IsAnySelected);

    /// <summary>Keeps the settings on the device.</summary>
    public abstract void Apply();

    /// <summary>The next model begins with the usual settings.</summary>
    public abstract void Delete();
}

public abstract class ListSortFilterModel<TSaveData, TFilter, TSort> : ListSortFilterModel
    where TSaveData : SortFilterSaveData<TSaveData, TFilter, TSort>, new()
    where TFilter : GroupSet<TFilter>, new()
    where TSort : GroupSet<TSort>, new()
{
    readonly TSaveData _saveData = SaveDataWithoutInstance<TSaveData>.LoadOrRegeneration();

    protected TFilter Filter => _saveData.Filter;
    protected TSort Sort => _saveData.Sort;

    public sealed override void Apply() => _saveData.Save();
    public sealed override void Delete() => SaveDataWithoutInstance<TSaveData>.Delete();
}
