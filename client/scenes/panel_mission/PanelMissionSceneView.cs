/*
 * Draws one sheet: its number and colour, its title, the reward for completing it and a row for
 * each mission. The presenter calls UpdateViewAsync again for every change, so rows come from a
 * pool and are filled afresh each time. Taps in the rows go back through the context that is
 * passed along.
 */
using Kelm.Core.AssetLoader;
using Kelm.Core.Utility;
using Kelm.Scene.Mission.View;
using Kelm.UIParts.Reward;

namespace Kelm.Scene.PanelMission;

/// <summary>A sheet with its panels, and what waits at its end.</summary>
public sealed class PanelMissionSceneView : Component
{
    readonly Image _panelCountImage = null!;

    /// <summary>Each sheet has its colour; after the last one they begin anew.</summary>
    readonly Color[] _panelCountColors = [];

    readonly RichLabel _panelCountText = null!;
    readonly Image _titleImage = null!;
    readonly Image _completeRewardImage = null!;
    readonly PanelMissionListItemView _listItemViewBase = null!;
    OrderedComponentPool<PanelMissionListItemView>? _items;

    /// <summary>Ends when its pictures are there.</summary>
    public Task UpdateViewAsync(PanelMissionSceneViewModel viewModel, MissionDataView.Context context)
    {
        // With four colours, Order 3 takes index 3, Order 4 index 0 and Order 5 index 1. At least
        // one colour must be set, as a remainder by zero throws.
        _panelCountImage.Color = _panelCountColors[viewModel.Master.Order % _panelCountColors.Length];
        _panelCountText.Text = PanelMissionStrings.PanelCount.Format(viewModel.Master.Order, viewModel.TotalPanelNum);
        // Returns the rows of the previous sheet before new ones are taken; without this, old
        // panels would stay beside the new. The pool is passed by reference because the field is
        // still null at the first call.
        _listItemViewBase.ReturnClones(ref _items);
        foreach (var mission in viewModel.Missions) _items.Get().UpdateView(mission, context);
        // Both pictures load side by side, while texts and rows are already in place.
        return Task.WhenAll(
            _titleImage.AssetLoadAndSetSpriteAsync(new(viewModel.TitleImagePath)),
            _completeRewardImage.AssetLoadAndSetSpriteAsync(new(viewModel.CompleteRewardImagePath)));
    }
}

/// <summary>
/// One panel. Both marks are set on every update because the row may have shown another mission
/// before; for a mission that is not yet cleared, both are off.
/// </summary>
public sealed class PanelMissionListItemView : Component
{
    readonly MissionDataView _missionDataView = null!;
    readonly RewardInfoView _rewardInfoView = null!;
    readonly SceneObject _clearNotReceived = null!;
    readonly SceneObject _clearReceived = null!;

    public void UpdateView(PanelMissionListItemViewModel viewModel, MissionDataView.Context context)
    {
        _missionDataView.UpdateData(viewModel.MissionData, context);
        _rewardInfoView.UpdateView(viewModel.Reward);
        _clearNotReceived.IsOn = viewModel.MissionData.MissionStatus == MissionStatus.ClearNotReceived;
        _clearReceived.IsOn = viewModel.MissionData.MissionStatus == MissionStatus.ClearReceived;
    }
}
