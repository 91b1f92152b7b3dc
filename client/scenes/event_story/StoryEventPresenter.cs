/*
 * Runs the scene of a story event: it loads the logic and the views, ties their buttons to state,
 * and redraws when that state changes. Two values drive it. Setting Logic.ShowType makes ShowPage
 * switch the views, and setting Common.SelectingStage makes OnChangeSelectingStageAsync warn, open
 * the stage panel or start an episode. OnLoadAsync has to come first, since Logic and Common are
 * unusable before it; OnOpenFinishedAsync may then go straight to an uncleared episode. Trades and
 * the boss have handlers of their own, and CloseAsync releases the logic and the page's own
 * subscriptions.
 */
using Kelm.Core.AssetLoader;
using Kelm.EventBoss;
using Kelm.Popup.EventRewardListPopup;
using Kelm.Popup.EventTradeCountSelect;
using Kelm.Presentation;
using Kelm.Scene.Event;
using Kelm.Scene.Mission;
using Kelm.Scene.QuestMain;
using Kelm.Scene.QuestSelect.View;
using Kelm.Scene.QuestSelect.ViewModel;
using Kelm.Scene.RewardReceived;
using Kelm.Scene.StoryEvent.View;
using Kelm.Scene.StoryEvent.ViewModel;
using Kelm.Scene.UnitEditPopup;
using Kelm.UseCase.Quest;
using Vintrel.Input;
using InitialViewType = Kelm.Scene.StoryEvent.StoryEventPresenterLoadModel.InitialViewType;

namespace Kelm.Scene.StoryEvent;

/// <summary>A festival with its own story, stages, shop, and now and then a boss.</summary>
public sealed class StoryEventPresenter : EventPresenterBase<StoryEventPresenter, StoryEventPresenterLoadModel>, IGlobalUIHolder
{
    readonly StoryEventTopView _eventTopView = null!;
    readonly StoryEventSelectStageView _stageView = null!;
    readonly StoryEventTradeView _tradeView = null!;
    readonly StoryEventStoryListView _storyEventStoryListView = null!;
    readonly QuestSelectStageInfoView _stageInfoView = null!;

    /// <summary>What belongs to the page that is seen.</summary>
    readonly CompositeDisposable _showTypeDisposable = [];
    StoryEventLogic? _logic;

    /// <summary>The one whose panel is filled. It needn't have been chosen by the player.</summary>
    QuestSelectStageListItemViewModel? _shownStage;

    StoryEventLogic Logic => _logic!;
    StoryEventCommonViewModel Common => Logic.CommonViewModel;

    public void SetupGlobalUI(GlobalUISettingModel setting)
    {
        // Tolerates a missing logic, unlike Common, so the tips key is simply null while nothing
        // is loaded.
        setting.TipsKeyName = _logic?.CommonViewModel?.TipsKeyName;
        setting.EnableBackButton();
    }

    public override async Task CloseAsync(bool showAnimation)
    {
        // The base closes first, so the views keep their view models until the closing is over.
        await base.CloseAsync(showAnimation);
        _logic?.Dispose();
        _showTypeDisposable.Dispose();
    }

    /// <summary>
    /// An open, uncleared episode goes before all else: the opening during the play term, the
    /// ending after it. Either one skips the appeals, the forced tips and the base's own step.
    /// </summary>
    public override async Task OnOpenFinishedAsync()
    {
        var master = Common.EventMaster;
        if (master.IsPlayTerm() && Common.FirstAccessStoryStageModel is { IsOpen: true, IsClear: false } opening)
        {
            await OnChangeSelectingStageAsync(opening);
            return;
        }
        if (master.IsFinishedPlayTerm() && Common.FirstAccessAfterEndStoryStageModel is { IsOpen: true, IsClear: false } ending)
        {
            // As long as no stage has the id 0, the next load finds neither episode nor quest
            // stage in FindLastPage and, with the play over, stays on Top.
            Logic.SaveLastPlayedStageId(0);
            await OnChangeSelectingStageAsync(ending);
            return;
        }
        if (master.IsPlayTerm())
        {
            await ShowAppealsAsync(master);
            await GlobalUI.CurrentScope.ShowForceTipsAsync();
        }
        await base.OnOpenFinishedAsync();
    }

    /// <summary>
    /// The order matters: Common exists only after the logic is initialized, and FollowButtons
    /// listens to SelectingStage before ChooseFirstPage may set it, so that a stage in focus gets
    /// opened.
    /// </summary>
    protected override async Task OnLoadAsync(StoryEventPresenterLoadModel model)
    {
        _logic = new();
        await _logic.InitializeAsync(model.EventId);
        await _stageInfoView.InitializeAsync();
        if (await Common.EventMaster.BackgroundPrefabPath.LoadAsync() is { } background) background.Apply(Object);
        FollowButtons();
        await _storyEventStoryListView.InitializeAsync(Common.StoryEventStoryListViewModel);
        _storyEventStoryListView.SetList([.. Common.StoryEventStoryListViewModel.ViewStageList]);
        _eventTopView.OnShowQuest.Subscribe(_ => Logic.ShowType.Set(ShowType.SelectStage)).RegisterTo(DestroyToken);
        await _eventTopView.InitializeAsync(Common);
        await _stageView.InitializeAsync(Logic.StageViewModel, Common);
        Logic.StageViewModel.OnSelect.Subscribe(Choose).RegisterTo(DestroyToken);
        await _tradeView.InitializeAsync(Logic.TradeViewModel, Common);
        Logic.TradeViewModel.OnSelect.Subscribe(OnClickTradeAsync).RegisterTo(DestroyToken);
        Common.OnShowBoss.Subscribe(_ =>
        {
            ShowBossStageInfoAsync().Forget();
            Logic.SaveLastPlayedStageId(Common.StoryEventBossViewModel.BossQuestStageOpenData!.BossQuestStageId);
        }).RegisterTo(DestroyToken);
        // Chosen before ShowPage listens, so that Top isn't drawn first when the scene is to open
        // on another page.
        ChooseFirstPage(model);
        Logic.ShowType.Subscribe(ShowPage).RegisterTo(DestroyToken);
    }

    void FollowButtons()
    {
        Common.OnShowRewardList.Subscribe(_ =>
            EventRewardListPopup.ShowAsync(new(Common.EventMaster.Id, Common.RewardPt.Value)).Forget()).RegisterTo(DestroyToken);
        Common.OnShowMission.Subscribe(static _ => MissionPresenter.ShowModuleAsync(new(Mission.View.ShowType.Special))).RegisterTo(DestroyToken);
        Common.OnShowTrade.Subscribe(_ => Logic.ShowType.Set(ShowType.Trade)).RegisterTo(DestroyToken);
        Common.OnShowStory.Subscribe(_ => Logic.ShowType.Set(ShowType.StoryList)).RegisterTo(DestroyToken);
        Common.StoryEventStoryListViewModel.OnSelect.Subscribe(Choose).RegisterTo(DestroyToken);
        Common.SelectingStage.Subscribe(OnChangeSelectingStageAsync).RegisterTo(DestroyToken);
        _stageInfoView.OnClickReadyButton.Subscribe(_ => ShowUnitEditViewAsync()).RegisterTo(DestroyToken);
    }

    /// <summary>
    /// Setting the value is what opens the stage, through OnChangeSelectingStageAsync.
    /// </summary>
    void Choose(QuestSelectStageListItemViewModel stage)
    {
        Common.SelectingStage.Set(stage);
        Logic.SaveLastPlayedStageId(stage.Master.Id);
    }

    void ChooseFirstPage(StoryEventPresenterLoadModel model)
    {
        switch (model.InitialViewTypeValue)
        {
            // ShowType already starts as Top, its zero value.
            case InitialViewType.Top: break;
            case InitialViewType.SelectStage: Logic.ShowType.Set(FindLastPage()); break;
            case InitialViewType.Trade: Logic.ShowType.Set(ShowType.Trade); break;
            case InitialViewType.StageInfo:
                if (model.FocusStageMaster is not { } focus) break;
                // The list has to be set before the panel, as leaving SelectStage is what puts it
                // on the back stack; back from the panel then leads to the list.
                Logic.ShowType.Set(ShowType.SelectStage);
                Common.SelectingStage.Set(Logic.StageViewModel.StageListViewModel.Get(focus));
                Logic.SaveLastPlayedStageId(focus.Id);
                break;
            default: throw new NotImplementedException($"{model.InitialViewTypeValue}");
        }
    }

    /// <summary>Whoever read an episode comes back to the episodes, whoever fought to the stages.</summary>
    ShowType FindLastPage()
    {
        var story = Common.StoryEventStoryListViewModel.ViewStageList.FirstOrDefault(row => row.Master.Id == Common.LastPlayedStageId);
        var quest = Logic.StageViewModel.StageListViewModel.Find(Common.LastPlayedStageId);
        // In the play term a last stage found among the quests, or nowhere, gives SelectStage, and
        // one found only among the episodes gives StoryList. Outside the term an episode still
        // gives StoryList, and all else gives Top.
        return Common.EventMaster.IsPlayTerm() && (quest != null || story == null) ? ShowType.SelectStage
            : story != null ? ShowType.StoryList
            : ShowType.Top;
    }

    void ShowPage(ShowType page)
    {
        // Disposes the last page's scope and its back handler before new ones are made; without it
        // one press of back would be handled once for each page seen.
        _showTypeDisposable.Clear();
        if (page != ShowType.StageInfo) Common.SelectingStage.Set(null); // so that the same stage can be chosen again
        _eventTopView.EnableView(page == ShowType.Top);
        _storyEventStoryListView.EnableView(page == ShowType.StoryList);
        _stageView.EnableView(page is ShowType.SelectStage or ShowType.StageInfo);
        if (page == ShowType.StageInfo) _stageInfoView.Show();
        else _stageInfoView.Hide();
        _tradeView.EnableView(page == ShowType.Trade);
        if (page != ShowType.StageInfo && Common.StoryEventStoryListViewModel.NewStoryModel is { } story
            && EventSaveData.Instance.ShowedKeys.Add(story.Master.Id))
            EventSaveData.Instance.Save();

        var setting = new GlobalUISettingModel(this) { TipsKeyName = Common.TipsKeyName };
        setting.EnableBackButton();
        if (page is ShowType.Top or ShowType.SelectStage) setting.EnablePlayerStatus();
        if (page != ShowType.StageInfo) setting.EnableGlobalMenu(withHome: true);
        var scope = GlobalUI.CreateScope(setting).AddTo(_showTypeDisposable);
        scope.OnClickBackButton().Subscribe(_ => GoBack()).AddTo(_showTypeDisposable);
    }

    void GoBack()
    {
        if (Logic.GetBackPage() is { } page) Logic.ShowType.Set(page);
        else PresenterLoader.LoadBackAsync().Forget();
    }

    async Task OnChangeSelectingStageAsync(QuestSelectStageListItemViewModel? stage)
    {
        // Null arrives here whenever ShowPage or a branch below clears the choice.
        if (stage == null) return;
        if (!stage.IsOpen)
        {
            GlobalUIHelper.ShowCaution(QuestStageOpenConditionUseCaseFactory.Create().GetOpenConditionMessage(stage.StageData!));
            // Cleared so that a second tap on the locked stage warns again.
            Common.SelectingStage.Set(null);
        }
        else if (stage.HasBattle)
        {
            // The panel is filled before the page changes, with input blocked meanwhile, so that
            // the page doesn't open on old contents and no second stage is picked halfway.
            using (InputBlockController.BlockWithUsing()) await _stageInfoView.UpdateViewAsync(stage);
            _shownStage = stage;
            Logic.ShowType.Set(ShowType.StageInfo);
        }
        else
        {
            Common.SelectingStage.Set(null); // or it couldn't be chosen again if it doesn't begin
            await QuestMainPresenter.LoadAsync(new() { QuestStageMaster = stage.Master });
        }
    }

    /// <summary>
    /// Works on the stage in the panel, not on SelectingStage; before any panel was filled it does
    /// nothing.
    /// </summary>
    Task ShowUnitEditViewAsync() => _shownStage is { } stage
        ? UnitEditPopupPresenter.ShowModuleAsync(
            new(stage.Master, stage.IsEnableAutoBattle, stage.IsClear, strongBossEventInfoModel: null, dungeonDataModel: null))
        : Task.CompletedTask;

    async Task ShowBossStageInfoAsync()
    {
        var boss = Common.StoryEventBossViewModel;
        // Also stops here when there is no boss, as the timer then stays at 0.
        if (boss.BossStageOpenTimer.Value <= 0) return;
        var result = await EventBossStageInfoPresenter.ShowModuleAsync(
            new(boss.BossQuestStageOpenData, IsShowEventQuestTransitionButton: false, IsShowBackButton: true));
        // Giving up closes the boss on the event's pages at once, without waiting for his time to
        // run out.
        if (result == ResultType.GiveUp) boss.OnBossGiveUp();
    }

    async Task OnClickTradeAsync(StoryEventTradeListItemViewModel row)
    {
        if (row.IsLock || !row.CanTrade.Value) return;
        var choice = await EventTradeCountSelectPopup.ShowAsync(new(Common.TradeEventResource.Entity, row));
        // A cancelled popup yields IsTrade false, and a trade of nothing is not sent.
        if (!choice.IsTrade || choice.TradeCount == 0) return;
        var rewards = await StoryEventLogic.DoTradeAsync(row, choice.TradeCount);
        // Reached only when the trade went through; the list is redrawn while the rewards are
        // shown.
        await Task.WhenAll(_tradeView.SetListAsync(), RewardReceivedPresenter.ShowModuleAsync(new(rewards)));
    }
}

/// <summary>
/// Starts a story event for debugging, on its top page and with no stage in focus.
/// </summary>
public sealed class StoryEventDebugStarter : EventDebugStarterBase
{
    protected override EventType EventType => EventType.StoryEvent;

    protected override Task LoadAsync(EventMaster eventMaster) => StoryEventPresenter.LoadAsync(new(eventMaster.Id, InitialViewType.Top, null));
}
