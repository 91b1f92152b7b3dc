#nullable disable

using Vintrel.SaveData;

public interface ISortFilterSaveData<TFilter, TSort>
{
    TSort Sort { get; }
    TFilter Filter { get; }
    void Save();
}

/// <summary>How the player sorts and filters one list.</summary>
public abstract class SortFilterSaveData<T, TFilter, TSort> : SaveDataWithoutInstance<T>, ISortFilterSaveData<TFilter, TSort>
    where T : SortFilterSaveData<T, TFilter, TSort>, new()
    where TFilter : GroupSet<TFilter>, new()
    where TSort : GroupSet<TSort>, new()
{
    [Key(0)] public int Version { get; set; }
    [Key(1)] public TFilter Filter { get; set; }
    [Key(2)] public TSort Sort { get; set; }

    /// <summary>
    /// A choice made under another version is dropped. The layout's part of it rises when the list's groups change; the
    /// master data's part resets every player's choice.
    /// </summary>
    protected abstract int GetCurrentVersion();

    protected override void Migrate()
    {
        var current = GetCurrentVersion();
        if (Version != current) (Version, Filter, Sort) = (current, null, null);
        Filter = GroupSet<TFilter>.Complete(Filter);
        Sort = GroupSet<TSort>.Complete(Sort);
    }
}
