/*
 * Gives the view its texts, picture paths and panels for one sheet, all derived from the missions
 * and the master data.
 */
using Kelm.UIParts.Reward;

namespace Kelm.Scene.PanelMission;

/// <summary>One sheet. The first of its missions says which.</summary>
public sealed class PanelMissionSceneViewModel(MissionData[] missions)
{
    /// <summary>
    /// Needs a non-empty array, which the presenter ensures, and takes for granted that all
    /// missions belong to the same sheet.
    /// </summary>
    public PanelMissionPanelMaster Master { get; } = PanelMissionMaster.Get(missions[0].MissionMasterId).Panel;
    public int TotalPanelNum => PanelMissionPanelMaster.Table.FindByGroupId(Master.GroupId).Count;
    /// <summary>
    /// The path is built from the group, so all sheets of a group share this picture and the one
    /// below.
    /// </summary>
    public string TitleImagePath => PanelMissionStrings.TitleImagePath.Format(Master.GroupId);
    public string CompleteRewardImagePath => PanelMissionStrings.CompleteRewardImagePath.Format(Master.GroupId);
    public PanelMissionListItemViewModel[] Missions { get; } = Array.ConvertAll(missions, static mission => new PanelMissionListItemViewModel(mission));
}

public sealed class PanelMissionListItemViewModel(MissionData missionData)
{
    public MissionData MissionData { get; } = missionData;
    /// <summary>
    /// Only the first reward of a mission is shown; First throws if the master data has none.
    /// </summary>
    public RewardInfoViewModel Reward { get; } =
        new(PanelMissionMaster.Get(missionData.MissionMasterId).MissionRewards.First().ToRewardData(), forceShowOnlyNum: true);
}
