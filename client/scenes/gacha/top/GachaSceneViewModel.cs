namespace Kelm.Scene.Gacha.ViewModel;

/// <summary>All groups of gachas, and the one on the screen.</summary>
public sealed class GachaSceneViewModel
{
    static AlreadyReadSaveData _alreadyReadSaveData = AlreadyReadSaveData.Instance;

    public GachaSceneViewModel(IReadOnlyList<GachaDataModel> gachas, uint selectedGachaGroupId)
    {
        _alreadyReadSaveData = AlreadyReadSaveData.Instance;
        SelectedGachaGroupId = selectedGachaGroupId;
        Selected.Changes.Subscribe(ShowGauge);
        Show(gachas, selectedGachaGroupId);
    }

    /// <summary>In the order of the carousel.</summary>
    public ReactiveValue<GachaGroupViewModel[]> GroupList { get; } = new([]);

    public ReactiveValue<GachaGroupViewModel> Selected { get; } = new();
    public ReactiveValue<GachaGaugeViewModel?> GachaGaugeViewModel { get; } = new();

    /// <summary>Where the carousel begins.</summary>
    public uint SelectedGachaGroupId { get; private set; }

    /// <summary>Takes over what can be drawn now, and stays with the same group if it is still there.</summary>
    public void UpdateList(IReadOnlyList<GachaDataModel> gachas) => Show(gachas, Selected.Value.GroupId);

    public void SetSelectedGachaGroupId(uint id) => SelectedGachaGroupId = id;

    public static GachaGroupViewModel[] ConvertToGroupList(IEnumerable<GachaDataModel> gachas) =>
    [
        .. gachas.GroupBy(static gacha => gacha.Group)
            .Select(static group => new GachaGroupViewModel(
                group.Key, group.First().GachaGroupDataModel, group,
                IsContainsAlreadyReadSaveDataGachaIds([.. group.Select(static gacha => gacha.Master.GachaId)])))
            .OrderBy(static group => group.Master.Priority),
    ];

    public static bool IsContainsAlreadyReadSaveDataGachaIds(HashSet<uint> gachaIds) => gachaIds.IsSubsetOf(_alreadyReadSaveData.GachaIds);

    /// <summary>The player has drawn here, so it is nothing new to him.</summary>
    public static void SetAlreadyReadGachaIds(uint gachaId)
    {
        if (_alreadyReadSaveData.GachaIds.Contains(gachaId)) return;
        _alreadyReadSaveData.GachaIds.Add(gachaId);
        _alreadyReadSaveData.Save();
    }

    /// <summary>The player has looked at a group. One that he knew already is left as it is.</summary>
    public static void SetAlreadyReadGachaIds(GachaGroupViewModel group)
    {
        foreach (var gacha in GachaMaster.Table.All.Where(gacha => gacha.__GachaGroupId__ == group.GroupId))
        {
            if (_alreadyReadSaveData.GachaIds.Contains(gacha.GachaId)) return;
            _alreadyReadSaveData.GachaIds.Add(gacha.GachaId);
        }
        _alreadyReadSaveData.Save();
        group.IsAlreadyRead.Set(true);
    }

    void Show(IReadOnlyList<GachaDataModel> gachas, uint groupId)
    {
        GroupList.Set(ConvertToGroupList(gachas));
        if (GroupList.Value is [var first, ..]) Selected.Set(Array.Find(GroupList.Value, group => group.GroupId == groupId) ?? first);
    }

    void ShowGauge(GachaGroupViewModel group)
    {
        GachaGaugeViewModel.Value?.Dispose();
        GachaGaugeViewModel.Set(group.GachaGroupDataModel is { } gauge ? new(gauge) : null);
    }
}
