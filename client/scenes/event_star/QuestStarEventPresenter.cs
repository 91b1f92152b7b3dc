/*
 * Loads the star event screen and decides what each choice of the player leads to. OnLoadAsync has
 * QuestStarEventLogic build the view model, fills the views and then connects their events. A
 * chosen stage goes into SelectingStage, and OnChangeSelectingStageAsync answers with a caution, a
 * story or one of two info panels, whose ready button opens the unit editor. Once the screen is
 * open, OnOpenFinishedAsync may lead away to a story before anything else is shown. Subscriptions
 * end with DestroyToken.
 */
using Kelm.Core.AssetLoader;
using Kelm.EventBoss;
using Kelm.Popup.EventRewardAllGetPopup;
using Kelm.Popup.QuestStarEventRewardPopup;
using Kelm.Presentation;
using Kelm.Scene.Event;
using Kelm.Scene.Mission;
using Kelm.Scene.Mission.View;
using Kelm.Scene.QuestMain;
using Kelm.Scene.QuestSelect.View;
using Kelm.Scene.QuestSelect.ViewModel;
using Kelm.Scene.QuestStarEvent.Model;
using Kelm.Scene.QuestStarEvent.View;
using Kelm.Scene.QuestStarEvent.ViewModel;
using Kelm.Scene.UnitEditPopup;
using Kelm.UseCase.Quest;
using Vintrel.Input;

namespace Kelm.Scene.QuestStarEvent.Model
{
    /// <summary>Which event to open, and at which stage.</summary>
    public sealed class QuestStarEventPresenterLoadModel : EventPresenterLoadModelBase
    {
        /// <summary>
        /// Throws on every call, since an event id is needed: use the other constructor.
        /// </summary>
        public QuestStarEventPresenterLoadModel() : this(0, null) => throw new NotSupportedException("QuestStarEventPresenterの初期化にはEventIdが必要です");

        public QuestStarEventPresenterLoadModel(uint eventId, IQuestStageMaster? focusStageMaster) : base(eventId)
        {
            FocusStageMaster = focusStageMaster;
            // Without a stage in focus there is nothing to look up, and FocusStageData stays null.
            if (focusStageMaster != null) FocusStageData = QuestStageDataUseCaseFactory.Create().Get(focusStageMaster);
        }

        public IQuestStageMaster? FocusStageMaster { get; }
        public QuestStageData? FocusStageData { get; }
    }
}

namespace Kelm.Scene.QuestStarEvent
{
    /// <summary>Stages in which stars are gathered. Enough of them call the event's bosses.</summary>
    public sealed class QuestStarEventPresenter : EventPresenterBase<QuestStarEventPresenter, QuestStarEventPresenterLoadModel>, IGlobalUIHolder
    {
        /// <summary>
        /// The null! only quiets the compiler: the views must be filled in before OnLoadAsync uses
        /// them.
        /// </summary>
        readonly QuestStarEventView _view = null!;
        readonly QuestSelectStageInfoView _stageInfoView = null!;
        readonly QuestStarEventBossStageInfoView _bossStageInfoView = null!;
        readonly QuestStarEventLogic _logic = new();
        /// <summary>
        /// Null until OnLoadAsync has its answer from the logic. SetupGlobalUI allows for that,
        /// while the handlers connected later rely on its being set.
        /// </summary>
        QuestStarEventViewModel? _viewModel;

        /// <summary>The one whose panel is open.</summary>
        QuestSelectStageListItemViewModel? _shownStage;

        public void SetupGlobalUI(GlobalUISettingModel setting)
        {
            // With no view model yet, the key is null and forced tips stay off, as null is not
            // equal to true.
            setting.TipsKeyName = _viewModel?.TipsKeyName;
            setting.EnableForceTips = _viewModel?.EventMaster.IsPlayTerm() == true;
            setting.EnableGlobalMenu(withHome: true);
            setting.EnableBackButton();
            setting.EnablePlayerStatus();
        }

        public override async Task OnOpenFinishedAsync()
        {
            var ofEvent = _viewModel!.EventMaster;
            var isPlayed = ofEvent.IsPlayTerm();
            // The opening story belongs to the play term and the closing one to the time after it.
            // Before the play term there is neither.
            var story = isPlayed ? _viewModel.FirstAccessStoryStageModel : ofEvent.IsFinishedPlayTerm() ? _viewModel.FirstAccessAfterEndStoryStageModel : null;
            if (story is { IsOpen: true, IsClear: false })
            {
                try { await QuestMainPresenter.LoadAsync(new() { QuestStageMaster = story.Master }); }
                catch (ScreenRefusedException) { await PresenterLoader.LoadBackAsync(); } // all stages wait for it, and no button here begins it
                // Leaves out the appeals, the tips and the base call, because another screen is
                // being loaded.
                return;
            }
            if (isPlayed)
            {
                await ShowAppealsAsync(ofEvent);
                await GlobalUI.CurrentScope.ShowForceTipsAsync();
            }
            await base.OnOpenFinishedAsync();
        }

        protected override async Task OnLoadAsync(QuestStarEventPresenterLoadModel model)
        {
            // SetupGlobalUI reads the field, so it is set before the scope is created below.
            var viewModel = _viewModel = await _logic.CreateViewModelAsync(model.EventId);
            viewModel.RegisterTo(DestroyToken);
            ((IGlobalUIHolder)this).CreateScope().RegisterTo(DestroyToken);
            await _view.InitializeAsync(viewModel);
            await _stageInfoView.InitializeAsync();
            _stageInfoView.Object.IsOn = _bossStageInfoView.Object.IsOn = false; // without being seen to leave
            if (await viewModel.EventMaster.BackgroundPrefabPath.LoadAsync() is { } decoration) decoration.Apply(Object);

            GlobalUI.CurrentScope.OnClickBackButton().Subscribe(static _ => PresenterLoader.LoadBackAsync()).RegisterTo(DestroyToken);
            // Both panels share one handler, which takes the stage from _shownStage.
            _stageInfoView.OnClickReadyButton.Merge(_bossStageInfoView.OnClickReady).Subscribe(_ => ShowUnitEditViewAsync()).RegisterTo(DestroyToken);
            viewModel.RewardViewModel.OnClickList.Subscribe(_ => QuestStarEventRewardPopup.ShowAsync(viewModel.RewardPopupViewModel))
                .RegisterTo(DestroyToken);
            // Choices are dropped outside the play term, which is checked at each choice because
            // it can end while the screen is open. Setting SelectingStage then runs
            // OnChangeSelectingStageAsync.
            viewModel.StageViewModel.OnSelect.Where(_ => viewModel.EventMaster.IsPlayTerm()).Subscribe(stage =>
            {
                _logic.SaveLastPlayedStageId(model.EventId, stage.Master.Id);
                viewModel.SelectingStage.Set(stage);
            }).RegisterTo(DestroyToken);
            // Sets SelectingStage directly and not through OnSelect, so opening the bosses this
            // way doesn't save a last played stage.
            _view.OnChallenge.Where(_ => viewModel.EventMaster.IsPlayTerm()).Subscribe(_ => Challenge(viewModel)).RegisterTo(DestroyToken);
            viewModel.SelectingStage.Subscribe(OnChangeSelectingStageAsync).RegisterTo(DestroyToken);
            // Each panel follows its own flag: others set the flag, and only this subscription
            // calls Show and Hide.
            FollowPanel(viewModel.IsShowStageInfo, _stageInfoView.Show, _stageInfoView.Hide);
            FollowPanel(viewModel.IsShowBossStageInfo, _bossStageInfoView.Show, _bossStageInfoView.Hide);
            viewModel.RewardPopupViewModel.OnReceive.Subscribe(ReceiveAsync).RegisterTo(DestroyToken);
            viewModel.OnShowMission.Subscribe(static _ => MissionPresenter.ShowModuleAsync(new(ShowType.Special))).RegisterTo(DestroyToken);
            _bossStageInfoView.OnNext.Subscribe(_ => ShowNextBoss(viewModel)).RegisterTo(DestroyToken);

            // Comes last because a Subject doesn't repeat a value for those who subscribe later.
            // The stage takes the same way as a tap, so it is also saved, and dropped outside the
            // play term. A boss is looked up in the list first; for other stages an item is made
            // here.
            if (model.FocusStageMaster is { } focus)
                viewModel.StageViewModel.OnSelect.OnNext(viewModel.BossStageViewModel.StageListViewModel.Get(focus) ?? new(focus, model.FocusStageData));
        }

        async Task OnChangeSelectingStageAsync(QuestSelectStageListItemViewModel? stage)
        {
            // Null means that nothing is chosen, as after closing a panel.
            if (stage == null) return;
            if (!stage.IsOpen)
            {
                var conditions = QuestStageOpenConditionUseCaseFactory.Create();
                if (stage.StageData != null) GlobalUIHelper.ShowCaution(conditions.GetOpenConditionMessage(stage.StageData));
                return;
            }
            // A stage without a battle is only a story and has no panel, so it begins at once.
            if (!stage.HasBattle)
            {
                _viewModel!.SelectingStage.Set(null); // or it couldn't be chosen again if it doesn't begin
                QuestMainPresenter.LoadAsync(new() { QuestStageMaster = stage.Master }).Forget();
                return;
            }
            var isBoss = stage.QuestType == QuestType.EventBoss;
            // The panel is filled before it is shown, with input blocked meanwhile, so that the
            // player doesn't see the previous stage in it or tap another.
            await (isBoss
                ? _bossStageInfoView.InitializeViewAsync(new(new(null, IsShowEventQuestTransitionButton: false, IsShowBackButton: true), stage))
                : _stageInfoView.UpdateViewAsync(stage)).WithInputBlock();
            // Set only after the filling, so that the ready button opens the editor for the stage
            // on the panel. A new boss replaces the old one here while the panel stays open.
            _shownStage = stage;
            (isBoss ? _viewModel!.IsShowBossStageInfo : _viewModel!.IsShowStageInfo).Set(true);
        }

        /// <summary>While a panel is open, the back button closes it.</summary>
        void FollowPanel(ReactiveValue<bool> isPanelShown, Action show, Action hide) => isPanelShown.Subscribe(isShown =>
        {
            if (!isShown)
            {
                hide();
                return;
            }
            show();
            GlobalUI.CreateUntilBackButtonClickScope(() =>
            {
                // The choice is cleared first, so that the same stage can be chosen again. Setting
                // the flag then runs this subscription once more, which hides the panel.
                _viewModel!.SelectingStage.Set(null);
                isPanelShown.Set(false);
            }).RegisterTo(DestroyToken);
        }).RegisterTo(DestroyToken);

        /// <summary>The editor leads into the battle by itself.</summary>
        Task ShowUnitEditViewAsync() => _shownStage is { } stage
            ? UnitEditPopupPresenter.ShowModuleAsync(
                new(stage.Master, stage.IsEnableAutoBattle, stage.IsClear, strongBossEventInfoModel: null, dungeonDataModel: null))
            : Task.CompletedTask;

        /// <summary>Opens the boss in the form in which the player has looked at him last.</summary>
        static void Challenge(QuestStarEventViewModel viewModel)
        {
            var last = (EventQuestGroupType)EventSaveData.Instance.GetLastPlayedBossDifficulty(viewModel.EventMaster.Id);
            // If FindBoss gives null, OnChangeSelectingStageAsync ignores it and no panel opens.
            viewModel.SelectingStage.Set(FindBoss(viewModel, last));
        }

        static void ShowNextBoss(QuestStarEventViewModel viewModel)
        {
            // Adding 1 asks for the next difficulty. Past the hardest one, FindBoss goes back to
            // the first. The result goes through OnSelect, so this boss is saved as last played.
            if (viewModel.SelectingStage.Value is { } shown && FindBoss(viewModel, shown.EventQuestGroupType + 1) is { } next)
                viewModel.StageViewModel.OnSelect.OnNext(next);
        }

        /// <summary>An event needn't have all difficulties: the next harder one will do, or else the easiest.</summary>
        static QuestSelectStageListItemViewModel? FindBoss(QuestStarEventViewModel viewModel, EventQuestGroupType difficulty)
        {
            var bosses = viewModel.BossStageViewModel.StageListViewModel;
            var groups = bosses.GetGroupTypeList();
            // Relies on the groups being in rising order. If their values were 1, 2 and 4, asking
            // for 3 would give 4, and asking for 5 would find none and give 1.
            return bosses.Get(groups.FirstOrDefault(group => group >= difficulty, groups.FirstOrDefault()));
        }

        async Task ReceiveAsync(IEnumerable<QuestStarEventRewardItemViewModel> rewards)
        {
            // If the request throws, nothing below runs. Otherwise the rewards are marked by now,
            // so IsAllReceived already counts them.
            await _logic.ReceiveRewardAsync(rewards);
            if (_viewModel!.IsAllReceived) await EventRewardCompletePopup.ShowAsync(new(_viewModel.EventMaster.Id));
        }
    }
}
