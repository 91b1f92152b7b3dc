/*
 * Shows the missions of the pass as a vertical list. The list view takes a MissionListViewModel,
 * which also becomes the Context of its items, and the items read the pass points from the master
 * of the mission.
 */
using Kelm.Scene.Mission.View;
using Kelm.Scene.Mission.ViewModel;
using Kelm.UIParts.Scroll;
using Vintrel.List;

namespace Kelm.Scene.MissionPass.View;

public sealed class MissionPassMissionListView : VerticalGridListManager<MissionPassMissionListItemView, MissionData, MissionListViewModel>
{
    public Task InitializeAsync(MissionListViewModel viewModel)
    {
        Initialize(viewModel);
        // The order is worked out once, here. After a mission's status has changed, this method
        // must run again to move it to its new place.
        SetList(viewModel.GetOrderedList(isMissionPass: true));
        return Task.CompletedTask;
    }
}

/// <summary>A mission, and how far it brings the player on the pass.</summary>
public sealed class MissionPassMissionListItemView : ListItemViewAnimation<MissionData, MissionListViewModel>
{
    readonly MissionDataView _missionDataView = null!;
    readonly RichLabel _pointText = null!;
    readonly MissionRemainingTimeTextView _remainingTimeTextView = null!;

    public override void UpdateData(MissionData data)
    {
        // The context comes from the list's view model, where the scene view listens for taps.
        _missionDataView.UpdateData(data, Context.MissionDataContext);
        _pointText.Text = MissionPassMissionListItemViewStrings.MissionPassPoint.Format(MissionPassMissionMaster.Get(data.MissionMasterId).PassPoint);
        _remainingTimeTextView.UpdateText(data.EndAt);
    }
}
