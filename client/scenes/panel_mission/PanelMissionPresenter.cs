/*
 * Runs a sheet of missions from loading to leaving. ReadyAsync fetches the missions of a group,
 * WaitForResult holds the screen until the back button, and meanwhile taps in the panels reach
 * ReceiveAsync through the shared context. _viewModel is the sheet on display; it is null when the
 * group has no missions, and is replaced when rewards bring the next sheet or the player returns
 * from elsewhere. The result is therefore judged by the sheet shown last, not by the one first
 * opened.
 */
using Kelm.Core.Utils;
using Kelm.Presentation;
using Kelm.Scene.Mission.View;
using Kelm.Scene.RewardReceived;
using Kelm.Sound;
using Kelm.UIParts.Animation;
using Kelm.UIParts.Popup;
using Kelm.UseCase.ApiConnection.MyPage;
using Kelm.UseCase.Mission;

namespace Kelm.Scene.PanelMission;

[MasterStringHolder]
public static class PanelMissionStrings
{
    public static readonly MasterString PanelCount = "{0}<size=-5>/{1}枚目";
    public static readonly MasterString TitleImagePath = "PanelMission/panel_mission_title_{0}";
    public static readonly MasterString CompleteRewardImagePath = "PanelMission/panel_mission_complete_reward_{0}";
    public static readonly MasterString NoMissions = "いまは、あたらしい手習いがありません";
}

/// <summary>Sheets of missions, one after another. True when the player has received everything of the sheet that he leaves.</summary>
public sealed class PanelMissionPresenter : PopupModulePresenterBase<PanelMissionPresenter, uint, bool>, IGlobalUIHolder
{
    [Module] readonly GlobalModulesPresenter _globalModules = null!;
    readonly PanelMissionSceneView _view = null!;
    readonly InOutAnimationView _completeAnimationView = null!;
    readonly MissionDataView.Context _context = new();
    [Live] IPanelMissionUseCase _panelMissionUseCase = null!;
    PanelMissionSceneViewModel? _viewModel;

    public GlobalUIPresenter GlobalUI => _globalModules.GlobalUI;

    public void SetupGlobalUI(GlobalUISettingModel setting) => setting.EnableBackButton();

    /// <summary>
    /// The subscriptions are made here once and last until destruction. Made in ReadyAsync, they
    /// would pile up with each run, and one tap would claim the reward twice.
    /// </summary>
    public override async Task OnLoadAsync()
    {
        await base.OnLoadAsync();
        _panelMissionUseCase = PanelMissionUseCaseFactory.Create();
        _context.OnReceive.Subscribe(ReceiveAsync).RegisterTo(DestroyToken);
        _context.OnChallenge.Subscribe(static condition => InnerLinkManager.Instance.EvalAsync(condition.InnerLink)).RegisterTo(DestroyToken);
    }

    protected override async Task ReadyAsync(uint groupId)
    {
        var missions = await _panelMissionUseCase.GetMissionListAsync(groupId);
        // A null answer and an empty one are treated alike, because the view model needs at least
        // one mission to find its sheet.
        _viewModel = missions is { Length: > 0 } ? new(missions) : null;
        _view.Object.IsOn = _viewModel != null;
        if (_viewModel != null) await _view.UpdateViewAsync(_viewModel, _context);
    }

    protected override async Task<bool> WaitForResult(CancellationToken ct)
    {
        if (_viewModel == null)
        {
            await CommonPopup.ShowNoticeAsync(PanelMissionStrings.NoMissions);
            return false;
        }
        await GlobalUI.CurrentScope.OnClickBackButtonAsync(ct);
        // Evaluated only after the back button. Nine panels with eight received give false; a
        // mission that is cleared but not yet claimed counts as open.
        return _viewModel.Missions.All(static panel => panel.MissionData.MissionStatus == MissionStatus.ClearReceived);
    }

    protected override async Task OnReturnAsync()
    {
        // The conditions depend on their order: no request is sent without a sheet, and the test
        // of this comes last because the presenter may have been destroyed during the wait. An
        // empty answer leaves the old sheet on display.
        if (_viewModel == null || await _panelMissionUseCase.GetMissionListAsync(_viewModel.Master.GroupId) is not { Length: > 0 } missions || !this) return;
        _viewModel = new(missions);
        await _view.UpdateViewAsync(_viewModel, _context);
    }

    async Task ReceiveAsync(MissionData mission)
    {
        var response = await _panelMissionUseCase.ReceiveRewardAsync(mission);
        // Splits the rewards into those of the mission (false) and those for completing the sheet
        // (true). A lookup gives an empty sequence for a missing key, so neither side needs a
        // check for existence.
        var results = response.ReceivedRewards.RewardResults.ToLookup(static result => result.RewardGetType == RewardGetType.PanelMissionComplete);
        await RewardReceivedPresenter.ShowModuleAsync(new(results[false]));
        if (results[true].Any())
        {
            SE.MissionComplete.Play();
            await _completeAnimationView.PlayAsync();
            await RewardReceivedPresenter.ShowModuleAsync(new(results[true]));
        }
        // When the server sends missions, they become the new sheet. Otherwise the sheet remains
        // and only the tapped mission is marked as received, so that the redraw below shows it
        // without another request. This happens after the reward screens, which thus still lie
        // over the old sheet.
        if (response.Missions is { Length: > 0 } next) _viewModel = new(next);
        else mission.MissionStatus = MissionStatus.ClearReceived;
        await _view.UpdateViewAsync(_viewModel!, _context);
    }
}

public sealed class PanelMissionDebugStarter : PresenterDebugStarterBase
{
    protected override async Task LoadAsync()
    {
        var response = await MyPageUseCaseFactory.Create().ConnectAsync();
        await MyPage.MyPagePresenter.LoadAsync();
        // The pattern fails for a missing list as well as for an empty one; both end in the log
        // message.
        if (response.PanelMissionGroupIds is [var first, ..]) PanelMissionPresenter.ShowModuleAsync(first).Forget();
        else Log.Info("表示可能なパネルミッションがない");
    }
}
