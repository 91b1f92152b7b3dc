/*
 * Shows four mission lists behind tabs, with a badge for the count on each tab and one button that
 * collects the rewards of the open tab. UpdateViewAsync is run for every new view model: it drops
 * the old subscriptions, links counts to badges, fills the lists one after another and then ties
 * the button to the tab. Tabs are addressed by number, and ShowType gives those numbers.
 */
using Kelm.Core.AssetLoader;
using Kelm.Presentation;
using Kelm.Rule.AssetPathDefines;
using Kelm.Scene.Mission.ViewModel;
using Kelm.UIParts.Button;

namespace Kelm.Scene.Mission.View;

/// <summary>The tabs, in their order.</summary>
public enum ShowType
{
    /// <summary>
    /// The values are cast to and from TabIndex, so they must match the order of the tabs and of
    /// the counts in UpdateViewAsync.
    /// </summary>
    Daily = 0,
    Weekly = 1,
    Normal = 2,
    Special = 3,
}

/// <summary>The old storyteller keeps the book in which all deeds are written.</summary>
public sealed class MissionSceneView : Component
{
    const uint StorytellerId = 9003;

    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly Image _characterImage = null!;
    readonly TabButtonListView _tabButtonListView = null!;
    readonly MissionListView _dailyMissionListView = null!;
    readonly MissionListView _weeklyMissionListView = null!;
    readonly MissionListView _mainMissionListView = null!;
    readonly MissionListView _eventMissionListView = null!;
    readonly ButtonView _allReceiveButton = null!;
    readonly CompositeDisposable _disposables = [];

    public CanvasSortOrder SortOrder => _canvasHolder.CanvasSortOrder.Value;
    /// <summary>
    /// The tab is read at each tap, not when somebody subscribes.
    /// </summary>
    public Observable<ShowType> OnAllReceiveReward => _allReceiveButton.OnClick().Select(_ => (ShowType)_tabButtonListView.TabIndex.Value);

    public Task InitializeAsync()
    {
        _canvasHolder.UpdateOrder(CanvasSortOrder.Mission);
        return _characterImage.AssetLoadAndSetSpriteAsync(new(AssetPathUser.GetUserImagePath(StorytellerId, UserImageType.Large)));
    }

    /// <param name="initShowType">The present tab stays when none is named.</param>
    public async Task UpdateViewAsync(MissionSceneViewModel viewModel, ShowType? initShowType = null)
    {
        _disposables.Clear();
        ReadOnlyReactiveValue<int>[] counts =
        [
            viewModel.DailyMissionDataListCount, viewModel.WeeklyMissionDataListCount,
            viewModel.NormalMissionDataListCount, viewModel.EventMissionDataListCount,
        ];
        for (var i = 0; i < counts.Length; i++)
        {
            // Each callback needs its own copy: i is shared by the whole loop and would be 4 by
            // the time a later count comes in.
            var index = i;
            counts[i].Subscribe(count => UpdateDataListCount(index, count)).AddTo(_disposables);
        }
        await ShowListAsync(ShowType.Daily, _dailyMissionListView, viewModel.DailyMissionListViewModel);
        await ShowListAsync(ShowType.Weekly, _weeklyMissionListView, viewModel.WeeklyMissionListViewModel);
        await ShowListAsync(ShowType.Normal, _mainMissionListView, viewModel.NormalMissionListViewModel);
        await ShowListAsync(ShowType.Special, _eventMissionListView, viewModel.EventMissionListViewModel);
        _tabButtonListView.TabIndex
            .Subscribe(tab => _allReceiveButton.Interactable = viewModel.GetClearNotReceivedList((ShowType)tab).Length > 0).AddTo(_disposables);
        // Comes last, so that the change of tab reaches the subscription above and the button is
        // set for the tab that opens.
        if (initShowType is { } type) _tabButtonListView.TabIndex.Set((int)type);
    }

    public void UpdateDataListCount(int index, int count)
    {
        _allReceiveButton.Interactable = count > 0;
        _tabButtonListView.SetBadge(index, count);
    }

    protected override void OnDestroyed() => _disposables.Dispose();

    async Task ShowListAsync(ShowType type, MissionListView list, MissionListViewModel viewModel)
    {
        await list.InitializeAsync(viewModel);
        // A tab without missions is disabled; with one or more it is enabled again.
        _tabButtonListView.ToggleEnabled((int)type, viewModel.DataCount > 0);
    }
}
