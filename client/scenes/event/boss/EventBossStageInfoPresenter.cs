/*
 * Runs the screen of a waiting boss and returns how the player has left it. ReadyAsync builds the
 * view model from the open data and fills the view while the figure is hidden. WaitForResult then
 * shows the figure and ties the buttons to one TaskCompletionSource, whose first result ends the
 * wait. Giving up asks for a confirmation and goes through EventBossStageInfoLogic, while the
 * ready button opens the unit edit popup, or ends the wait if the boss's time is over.
 */
using Kelm.Core.Utils;
using Kelm.EventBoss.View;
using Kelm.Presentation;
using Kelm.Scene.QuestSelect.ViewModel;
using Kelm.Scene.UnitEditPopup;
using Kelm.UIParts.Popup;
using Kelm.UseCase.Event;
using Kelm.UseCase.Quest;

namespace Kelm.EventBoss;

/// <summary>How the player has left the boss.</summary>
public enum ResultType
{
    /// <summary>
    /// Left by the back button; the boss isn't given up.
    /// </summary>
    None = 0,
    /// <summary>
    /// Set only after the player has confirmed and the use case has finished.
    /// </summary>
    GiveUp = 1,

    /// <summary>He wants to see the event's quests.</summary>
    QuestTop = 2,
}

/// <summary>
/// EventBossStageInfoPresenter needs the open data for the stage id and the end time, though the
/// type lets it be null.
/// </summary>
public sealed record EventBossStageInfoLoadModel(
    EventBossQuestStageOpenData? EventBossQuestStageOpenData, bool IsShowEventQuestTransitionButton, bool IsShowBackButton);

public sealed class EventBossStageInfoLogic
{
    /// <summary>The boss leaves, and waits no longer.</summary>
    public Task GiveUpAsync(uint eventId) => EventBossUseCaseFactory.Create().GiveUpAsync(eventId);
}

/// <summary>The boss whom a victory has called: to fight, to let go, or to keep waiting for a while.</summary>
public sealed class EventBossStageInfoPresenter
    : PopupModulePresenterBase<EventBossStageInfoPresenter, EventBossStageInfoLoadModel, ResultType>, IGlobalUIHolder
{
    [Module] readonly GlobalModulesPresenter _globalModules = null!;
    readonly EventBossStageInfoView _view = null!;
    /// <summary>
    /// The button subscriptions of the current wait.
    /// </summary>
    readonly CompositeDisposable _disposable = [];
    EventBossStageInfoLogic _logic = null!;
    /// <summary>
    /// Null until ReadyAsync has run; the click handlers rely on it being set.
    /// </summary>
    EventBossStageInfoViewModel? _viewModel;

    public GlobalUIPresenter GlobalUI => _globalModules.GlobalUI;

    public void SetupGlobalUI(GlobalUISettingModel setting)
    {
        // Before ReadyAsync there is no view model, and so no back button either.
        if (_viewModel?.IsShowBackButton == true) setting.EnableBackButton();
        setting.EnablePlayerStatus();
    }

    public override async Task OnLoadAsync()
    {
        await base.OnLoadAsync();
        _logic = new();
    }

    protected override Task ReadyAsync(EventBossStageInfoLoadModel input)
    {
        _view.SetActiveBoss(false);
        var id = input.EventBossQuestStageOpenData!.BossQuestStageId;
        // The id is looked up together with its quest type, here Event.
        var data = QuestStageDataUseCaseFactory.Create().Get(new QuestStageId { Type = QuestStageType.Event, Id = id });
        _viewModel = new(input, new QuestSelectStageListItemViewModel(EventQuestStageMaster.Get(id), data));
        return _view.InitializeAsync(_viewModel);
    }

    protected override async Task<ResultType> WaitForResult(CancellationToken ct)
    {
        // The motion is started and given a frame while the figure is still off; only then is it
        // switched on.
        _view.PlayBossAnimation();
        await Wait.NextFrame(); // the figure is seen only in its first pose
        _view.SetActiveBoss(true);
        // Drops the subscriptions of an earlier wait, which would still point to its finished
        // result.
        _disposable.Clear();
        // Several clicks may try to end the wait. TrySetResult lets the first one win and ignores
        // the others, where SetResult would throw.
        var result = new TaskCompletionSource<ResultType>();
        _view.OnClickGiveUp.Subscribe(_ => GiveUpAsync(result)).AddTo(_disposable);
        _view.OnClickToEventQuest.Subscribe(_ => result.TrySetResult(ResultType.QuestTop)).AddTo(_disposable);
        _view.OnClickReady.Subscribe(_ => OnClickReadyAsync(result)).AddTo(_disposable);
        GlobalUI.CurrentScope.OnClickBackButton().Subscribe(_ => result.TrySetResult(ResultType.None)).AddTo(_disposable);
        // A cancelled token makes the await below throw, so the lines after it don't run. Leaving
        // the block takes the registration back.
        await using (ct.Register(() => result.TrySetCanceled(ct)))
        {
            var how = await result.Task;
            _view.SetActiveBoss(false);
            return how;
        }
    }

    protected override void OnDestroyed() => _disposable.Dispose();

    async Task GiveUpAsync(TaskCompletionSource<ResultType> result)
    {
        // After a no the result stays open and the screen goes on waiting.
        if (await OnClickGiveUpAsync()) result.TrySetResult(ResultType.GiveUp);
    }

    async Task<bool> OnClickGiveUpAsync()
    {
        if (!await CommonPopup.ShowConfirmAsync(EventBossStageInfoStrings.GiveUpConfirmTitle, EventBossStageInfoStrings.GiveUpConfirmMessage)) return false;
        await _logic.GiveUpAsync(_viewModel!.EventQuestStageMaster.EventId);
        return true;
    }

    async Task OnClickReadyAsync(TaskCompletionSource<ResultType> result)
    {
        // The time can run out while the screen is open, so it is checked at the click. The end
        // itself already counts as over: with EndAt 1000, 999 still passes and 1000 doesn't.
        if (_viewModel!.EventBossQuestStageOpenData!.EndAt <= TimeUtility.UnixTimeNow)
        {
            await CommonPopup.ShowErrorAsync(EventBossStageInfoStrings.NoticeErrorBossExpired);
            result.TrySetResult(ResultType.QuestTop); // there is nobody to see any more
            return;
        }
        var stage = _viewModel.StageViewModel;
        // Sets no result: once this popup is done, the boss's screen is still waiting.
        await UnitEditPopupPresenter.ShowModuleAsync(
            new(_viewModel.EventQuestStageMaster, stage.IsEnableAutoBattle, stage.IsClear, null, null));
    }
}

[MasterStringHolder]
public static class EventBossStageInfoStrings
{
    public static readonly MasterString GiveUpConfirmTitle = "撤退確認";
    public static readonly MasterString GiveUpConfirmMessage = "このボスとの戦闘を諦めてよろしいですか?\n※OKを選択すると、現在のボスは消失します";
    public static readonly MasterString NoticeErrorBossExpired = "ボスの出現時間を過ぎています";
    public static readonly MasterString BossLevel = "Lv.{0}";
    public static readonly MasterString BossTotalPowerText = "{0:#,##0}";
}
