using Kelm.Common.Sort;

namespace Kelm.SortFilter.Music;

/// <summary>The songs for battles that go by themselves. They can be sorted, but not filtered.</summary>
public sealed class MusicSortFilterModel
{
    readonly MusicListSortFilterSaveData _saveData;
    readonly IMusicSortFilterUseCase _sortFilterUseCase = MusicSortFilterUseCaseFactory.Create();
    readonly ReactiveValue<MusicMaster[]> _currentList;

    public MusicSortFilterModel(MusicListSortFilterSaveData saveData)
    {
        _saveData = saveData;
        SortOrder = new(saveData.Sort.Order.Entities);
        _currentList = new(SortFilter());
    }

    public SortGroupViewModel SortOrder { get; }
    public ReadOnlyReactiveValue<MusicMaster[]> CurrentList => _currentList;
    public MusicListSortFilterSaveData SaveData => _saveData;

    /// <summary>Keeps the settings on the device and sorts the songs by them.</summary>
    public void Apply()
    {
        _saveData.Save();
        _currentList.Set(SortFilter());
    }

    MusicMaster[] SortFilter() => [.. _sortFilterUseCase.SortFilter(_saveData.Filter, _saveData.Sort)];
}
