/*
 * Runs the mission popup: it loads the missions, shows them in tabs, collects rewards and follows
 * links until the back button is tapped. MissionPresenterLogic is both the holder of the present
 * view model and the Context whose subjects the rows write to. OnLoadAsync subscribes to those
 * subjects; ReadyAsync and RefreshAsync only exchange the view model, so the subscriptions stay
 * valid. Collected rewards are marked as received locally, without a new fetch.
 */
using Kelm.Core.Utils;
using Kelm.Presentation;
using Kelm.Scene.Mission.View;
using Kelm.Scene.Mission.ViewModel;
using Kelm.Scene.RewardReceived;
using Kelm.UseCase.Mission;

namespace Kelm.Scene.Mission;

public sealed class MissionPresenterLoadModel(ShowType initShowType)
{
    public ShowType InitShowType { get; } = initShowType;
}

/// <summary>Fetches the missions, and is told by their rows what was tapped.</summary>
public sealed class MissionPresenterLogic : MissionDataView.Context
{
    public IMissionUseCase MissionUseCase => field ??= MissionUseCaseFactory.Create();
    public MissionSceneViewModel MissionSceneViewModel { get; private set; } = null!;

    public async Task LoadDataFromServerAsync() => MissionSceneViewModel = new(await MissionUseCase.GetMissionListAsync(), this);
}

/// <summary>What can be done today, this week, at any time and for an event.</summary>
public sealed class MissionPresenter : PopupModulePresenterBase<MissionPresenter, MissionPresenterLoadModel, Unit>, IGlobalUIHolder
{
    [Module] readonly GlobalModulesPresenter _globalModules = null!;
    readonly MissionSceneView _view = null!;
    readonly MissionPresenterLogic _logic = new();

    public GlobalUIPresenter GlobalUI => _globalModules.GlobalUI;
    protected override CanvasSortOrder BottomCanvasSortOrder => _view.SortOrder;

    public void SetupGlobalUI(GlobalUISettingModel setting) => setting.EnableBackButton();

    public override async Task OnLoadAsync()
    {
        await base.OnLoadAsync();
        _logic.OnReceive.Subscribe(mission => ReceiveRewardAsync([mission])).RegisterTo(DestroyToken);
        _logic.OnChallenge.Subscribe(ChallengeAsync).RegisterTo(DestroyToken);
        // The view model is looked up at the tap, since each load replaces it.
        _view.OnAllReceiveReward.Subscribe(type => ReceiveRewardAsync(_logic.MissionSceneViewModel.GetClearNotReceivedList(type))).RegisterTo(DestroyToken);
        await _view.InitializeAsync();
    }

    protected override async Task ReadyAsync(MissionPresenterLoadModel model)
    {
        await _logic.LoadDataFromServerAsync();
        await _view.UpdateViewAsync(_logic.MissionSceneViewModel, model.InitShowType);
        // Reached only when loading and showing have succeeded; an exception before it leaves the
        // notices.
        _globalModules.MissionNotices.Drop();
    }

    protected override async Task<Unit> WaitForResult(CancellationToken ct)
    {
        await GlobalUI.CurrentScope.OnClickBackButtonAsync(ct);
        return Unit.Default;
    }

    protected override Task OnReturnAsync() => RefreshAsync();
    protected override Task OnNewDayAsync() => RefreshAsync();

    async Task ReceiveRewardAsync(MissionData[] missions)
    {
        // An empty list ends here, without a request or an empty reward popup.
        if (missions.Length == 0) return;
        Api.Mission.Reward.Receipt.Response response;
        // A cancelled request with an ended mission in it means that the list is out of date, so
        // it is loaded anew. With none ended, or with the popup destroyed, the exception goes on
        // to the caller.
        try { response = await _logic.MissionUseCase.ReceiveRewardAsync(missions); }
        catch (OperationCanceledException) when (this && Array.Exists(missions, static mission => mission.HasEnded()))
        {
            await RefreshAsync();
            return;
        }
        // The status is set here first, because the redrawn rows choose their buttons and marks
        // from it.
        foreach (var mission in missions) mission.MissionStatus = MissionStatus.ClearReceived;
        _logic.MissionSceneViewModel.UpdateMissionDataListCount();
        await _view.UpdateViewAsync(_logic.MissionSceneViewModel);
        // Not awaited, so collecting ends here while the reward popup is still open.
        RewardReceivedPresenter.ShowModuleAsync(new(response.ReceivedRewards)).Forget();
    }

    /// <summary>A link that leads nowhere has mostly told the player why; what he sees here may be old then.</summary>
    async Task ChallengeAsync(IMissionConditionMaster condition)
    {
        if (!await InnerLinkManager.Instance.EvalAsync(condition.InnerLink) && this) await RefreshAsync();
    }

    async Task RefreshAsync()
    {
        await _logic.LoadDataFromServerAsync();
        // The popup may be gone by the time the answer comes, and then there is no view left to
        // fill.
        if (this) await _view.UpdateViewAsync(_logic.MissionSceneViewModel);
    }
}

public sealed class MissionDebugStarter : PresenterDebugStarterBase
{
    protected override async Task LoadAsync()
    {
        await MyPage.MyPagePresenter.LoadAsync();
        MissionPresenter.ShowModuleAsync(new(ShowType.Daily)).Forget();
    }
}
