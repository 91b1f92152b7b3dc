/*
 * Keeps missions in lists for display and counts those whose reward is still to be fetched.
 * MissionListViewModel wraps one array and answers with sorted or filtered copies.
 * MissionSceneViewModel looks up the master of a mission to choose its tab, builds a list per tab
 * and hands the same context to them, so a tap reaches the same listeners from whichever tab it
 * comes. The counts don't follow a mission's status by themselves: after a status changes,
 * UpdateMissionDataListCount has to be called.
 */
using Kelm.Scene.Mission.View;

namespace Kelm.Scene.Mission.ViewModel;

/// <summary>The missions of one list, and who is told when one of them is tapped.</summary>
public sealed class MissionListViewModel(MissionData[]? dataList = null, MissionDataView.Context? context = null)
{
    /// <summary>
    /// A missing array becomes an empty one, so the methods below need no null check.
    /// </summary>
    readonly MissionData[] _dataList = dataList ?? [];

    public MissionDataView.Context MissionDataContext { get; } = context ?? new();
    public int DataCount => _dataList.Length;

    /// <summary>What can be received comes first, what is over last.</summary>
    public MissionData[] GetOrderedList(bool isMissionPass = false) =>
        [.. _dataList.OrderBy(static data => RankOf(data.MissionStatus))
            .ThenBy(data => isMissionPass ? MissionPassMissionMaster.Get(data.MissionMasterId).Order : MissionMaster.Get(data.MissionMasterId).Order)];

    public MissionData[] GetClearNotReceivedList() => Array.FindAll(_dataList, static data => data.MissionStatus == MissionStatus.ClearNotReceived);

    /// <summary>
    /// A lower rank stands earlier in the list. A status not named here gets 99 and goes behind the
    /// received ones.
    /// </summary>
    static int RankOf(MissionStatus status) => status switch
    {
        MissionStatus.ClearNotReceived => 0,
        MissionStatus.Playing => 1,
        MissionStatus.ClearReceived => 2,
        _ => 99,
    };
}

/// <summary>All missions, sorted into the four tabs. Those of an event are listed with it alone.</summary>
public sealed class MissionSceneViewModel
{
    readonly MissionListViewModel[] _lists;
    /// <summary>
    /// Has one entry per list and is read with the same index, so a further ShowType needs a
    /// further entry here.
    /// </summary>
    readonly ReactiveValue<int>[] _counts = [new(), new(), new(), new()];

    public MissionSceneViewModel(MissionData[] missions, MissionDataView.Context context)
    {
        // The key is null for a mission that fits no tab. Such a mission is never asked for below
        // and so appears in no list.
        var tabs = missions.ToLookup(static mission => GetShowType(MissionMaster.Get(mission.MissionMasterId)));
        // The place in the array has to equal the number of the ShowType, because the properties
        // below index with it. A tab without missions gets an empty list, since a lookup gives an
        // empty sequence for an unknown key.
        _lists = [.. Enum.GetValues<ShowType>().Select(type => new MissionListViewModel([.. tabs[type]], context))];
        UpdateMissionDataListCount();
    }

    public MissionListViewModel DailyMissionListViewModel => _lists[(int)ShowType.Daily];
    public MissionListViewModel WeeklyMissionListViewModel => _lists[(int)ShowType.Weekly];
    public MissionListViewModel NormalMissionListViewModel => _lists[(int)ShowType.Normal];
    public MissionListViewModel EventMissionListViewModel => _lists[(int)ShowType.Special];

    /// <summary>How many rewards wait there.</summary>
    public ReadOnlyReactiveValue<int> DailyMissionDataListCount => _counts[(int)ShowType.Daily];
    public ReadOnlyReactiveValue<int> WeeklyMissionDataListCount => _counts[(int)ShowType.Weekly];
    public ReadOnlyReactiveValue<int> NormalMissionDataListCount => _counts[(int)ShowType.Normal];
    public ReadOnlyReactiveValue<int> EventMissionDataListCount => _counts[(int)ShowType.Special];

    /// <summary>
    /// A number outside the enum gives an empty array instead of an index error.
    /// </summary>
    public MissionData[] GetClearNotReceivedList(ShowType type) => Enum.IsDefined(type) ? _lists[(int)type].GetClearNotReceivedList() : [];

    public void UpdateMissionDataListCount()
    {
        for (var i = 0; i < _lists.Length; i++) _counts[i].Set(_lists[i].GetClearNotReceivedList().Length);
    }

    /// <summary>
    /// The event is tested first, so a daily mission with an EventId goes to Special and not to
    /// Daily.
    /// </summary>
    static ShowType? GetShowType(MissionMaster master) => master switch
    {
        { EventId: not 0 } => ShowType.Special,
        { MissionType: MissionType.DailyMission } => ShowType.Daily,
        { MissionType: MissionType.WeeklyMission } => ShowType.Weekly,
        { MissionType: MissionType.NormalMission } => ShowType.Normal,
        _ => null,
    };
}
