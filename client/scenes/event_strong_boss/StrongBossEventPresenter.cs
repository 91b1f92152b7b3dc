/*
 * Runs the event's screen, from loading to leaving it for a battle or a story. OnLoadStartAsync
 * keeps the load model, on which EventMaster and the later requests depend; OnLoadAsync then
 * builds the logic and binds views and popups to its view models; OnOpenFinishedAsync settles what
 * is due once the screen is open. Button presses travel through subjects in the view models, to
 * which this presenter subscribes. ReloadAsync sends the same load model down the whole path
 * again.
 */
using Kelm.Core.Utils;
using Kelm.Popup.EventRanking;
using Kelm.Popup.EventRewardListPopup;
using Kelm.Popup.GroupedDescription;
using Kelm.Presentation;
using Kelm.Scene.Event;
using Kelm.Scene.Event.View;
using Kelm.Scene.EventStrongBossResult;
using Kelm.Scene.Mission;
using Kelm.Scene.Mission.View;
using Kelm.Scene.QuestMain;
using Kelm.Scene.StrongBossEvent.Model;
using Kelm.Scene.StrongBossEvent.View;
using Kelm.Scene.StrongBossEvent.ViewModel;
using Kelm.Scene.UnitEditPopup;
using Kelm.Scene.UnitEditPopup.Model;
using Kelm.UIParts.Popup;
using Kelm.UseCase.Event;
using Vintrel.Input;

namespace Kelm.Scene.StrongBossEvent
{
    /// <summary>The library at night, where a strong boss is challenged on three difficulties.</summary>
    public sealed class StrongBossEventPresenter : EventPresenterBase<StrongBossEventPresenter, StrongBossEventPresenterLoadModel>, IGlobalUIHolder
    {
        readonly StrongBossEventTopView _topView = null!;
        readonly StrongBossEventOverlayCoverView _overlayCoverView = null!;
        readonly StrongBossEventBossView _bossView = null!;
        readonly StrongBossEventRankingView _rankingView = null!;
        readonly EventRewardView _rewardView = null!;
        readonly EventEpisodesButtonView _episodesButtonView = null!;
        StrongBossEventPresenterLoadModel _loadModel = null!;
        StrongBossEventLogic _logic = null!;

        /// <summary>
        /// Looked up through _loadModel at each use, so it can't be read before OnLoadStartAsync
        /// has run.
        /// </summary>
        EventMaster EventMaster => EventMaster.Get(_loadModel.EventId);

        public void SetupGlobalUI(GlobalUISettingModel setting)
        {
            setting.TipsKeyName = EventMaster.TipsKeyName;
            setting.EnableForceTips = EventMaster.IsPlayTerm();
            setting.EnableGlobalMenu(withHome: true);
            setting.EnableBackButton();
        }

        /// <summary>A story leaves this screen, which is opened anew when it has ended.</summary>
        public override async Task OnOpenFinishedAsync()
        {
            var (top, ofEvent) = (_logic.TopViewModel, EventMaster);
            try
            {
                // This comes before everything else because it brings new standings, and the
                // ranking rewards at the end of this method are read from them.
                if (_logic.BossListViewModel.IsNeedShowBossResult) await ShowBossResultAsync(isGiveUp: false);
            }
            catch (OperationCanceledException) { } // the server refused it; the challenge button asks again
            // The screen can be gone after any wait, and nothing may be opened from it then.
            if (!this) return;
            if (ofEvent.IsPlayTerm())
            {
                // A missing story, one already seen and one not yet open all fail this pattern,
                // and the method goes on to the popups.
                if (top.StartAdvStageData is { IsClear: false, IsOpen: true } opening)
                {
                    await PlayADVAsync(opening);
                    // Returning here skips the popups and the subscription below; they get their
                    // turn when the screen is opened again after the story.
                    return;
                }
                // Each of these is awaited, so the tips appear only when the appeals are done.
                await ShowAppealsAsync(ofEvent);
                await GlobalUI.CurrentScope.ShowForceTipsAsync();
            }
            else if (ofEvent.IsFinishedPlayTerm() && top.EndAdvStageData is { IsClear: false, IsOpen: true } closing)
            {
                await PlayADVAsync(closing);
                return;
            }
            await base.OnOpenFinishedAsync();
            if (!this) return;
            // Take(1) allows one reload for each opening, and the reloaded screen subscribes for
            // itself. Subscribing this late also keeps the reload from starting among the popups
            // above.
            _logic.BossListViewModel.OnChallengeCountRecoverTime.Take(1).Subscribe(_ => ReloadAsync()).RegisterTo(DestroyToken);
            if (_logic.RankingViewModel.RankingInfo.Value is { IsRankingConfirmed: true } ranking)
                await EventRankingRewardHelper.ShowEventRankingRewardsResultAsync(_loadModel.EventId, ranking);
        }

        protected override Task OnLoadStartAsync(StrongBossEventPresenterLoadModel model)
        {
            _loadModel = model;
            return Task.CompletedTask;
        }

        protected override async Task OnLoadAsync(StrongBossEventPresenterLoadModel model)
        {
            _logic = new();
            // Registered before the first request, so a load that fails or is broken off still
            // gets its logic disposed. That is why Dispose has to cope with view models that are
            // still null.
            _logic.RegisterTo(DestroyToken);
            await _logic.InitializeAsync(model.EventId);
            GlobalUI.CurrentScope.SetDefaultBackButton().RegisterTo(DestroyToken);

            var (top, bosses, ranking, reward) = (_logic.TopViewModel, _logic.BossListViewModel, _logic.RankingViewModel, _logic.RewardViewModel);
            await _topView.InitializeAsync(top);
            _episodesButtonView.Initialize(model.EventId);
            _overlayCoverView.Initialize(bosses);
            await _bossView.InitializeAsync(bosses);
            await _rankingView.InitializeAsync(ranking);
            await _rewardView.InitializeAsync(reward.RewardEventResourceMaster);
            // The reward is looked up anew for each score, so the goal on show moves on as soon as
            // it has been reached.
            reward.CumulativeScore.Subscribe(score => _rewardView.UpdateView(score, reward.ViewRewardMaster)).RegisterTo(DestroyToken);
            _rewardView.OnClick.Subscribe(reward.OnRewardPopup.OnNext).RegisterTo(DestroyToken);

            // These subscriptions are not registered with DestroyToken. Those on the ranking,
            // reward and top subjects end when the logic disposes the view models that own them.
            bosses.OnBossChallenge.Subscribe(_ => OnClickBossChallengeAsync());
            bosses.OnBossDetail.Subscribe(_ => StrongBossInfoPopup.ShowAsync(new(bosses.SelectingBoss.Value)));
            bosses.OnBossGiveUpConfirmPopup.Subscribe(_ => OnClickBossGiveUpAsync());
            // The popup model is read at the press, not captured here, because UpdateStandings
            // replaces it after each challenge.
            ranking.OnRankingPopup.Subscribe(_ => EventRankingPopup.ShowAsync(_logic.EventRankingPopupViewModel));
            reward.OnRewardPopup.Subscribe(_ => EventRewardListPopup.ShowAsync(reward.PopupViewModel));
            top.OnCautionPopup.Subscribe(_ => ShowCautionPopupAsync());
            // The rank text depends on the play term as well as on the ranking info. At the end of
            // the play the info is still the same, so it is sent once more to have the text worked
            // out again.
            top.EventOpenStatus.Changes.Subscribe(_ => ranking.RankingInfo.Resend()); // when the play ends the ranks are counted
            top.OnShowMission.Subscribe(static _ => MissionPresenter.ShowModuleAsync(new(ShowType.Special)));
        }

        /// <summary>
        /// Only the boss list is told; score, rank and rewards stay as they were loaded.
        /// </summary>
        protected override Task OnNewDayAsync()
        {
            _logic.BossListViewModel.OnNewDay();
            return Task.CompletedTask;
        }

        static Task PlayADVAsync(QuestStageData stage) => QuestMainPresenter.LoadAsync(new() { QuestStageMaster = stage.QuestStageId.GetMaster() });

        /// <summary>A challenge that has ended is settled before the next one.</summary>
        Task OnClickBossChallengeAsync()
        {
            var bosses = _logic.BossListViewModel;
            // The press is used up by showing the result. Starting the next challenge takes
            // another one.
            if (bosses.IsNeedShowBossResult) return ShowBossResultAsync(isGiveUp: false);
            var (boss, isChallenging) = (bosses.SelectingBoss.Value, bosses.IsChallenging.Value);
            var stage = boss.StageListItemViewModel;
            // The boss's state goes along only while a challenge is running; otherwise null tells
            // the popup that there is no fight to resume.
            return UnitEditPopupPresenter.ShowModuleAsync(new(stage.Master, stage.IsEnableAutoBattle, stage.IsClear, new StrongBossEventInfoModel
            {
                IsChallenging = isChallenging,
                RemainCount = bosses.BossChallengeCount.Remain,
                StrongBossInfo = isChallenging ? boss.BossInfo : null,
            }, null));
        }

        /// <summary>
        /// Giving up needs the confirming button. With any other answer nothing is sent and the
        /// challenge goes on.
        /// </summary>
        async Task OnClickBossGiveUpAsync()
        {
            if (await CommonPopup.ShowConfirmAsync(StrongBossEventStrings.GiveUpPopupTitle, StrongBossEventStrings.GiveUpPopupBody,
                PopupButtonData.Decision(StrongBossEventStrings.GiveUpPopupYes))) await ShowBossResultAsync(isGiveUp: true);
        }

        /// <summary>Once the server has settled the challenge it is over here too, whatever becomes of its result.</summary>
        async Task ShowBossResultAsync(bool isGiveUp)
        {
            // If this fails, nothing below runs: the boss list still counts the result as due, and
            // the next press on the challenge button asks again.
            var settled = await StrongBossResultUseCaseFactory.Create().GetAsync(_loadModel.EventId, isGiveUp);
            // Marked straight after the server's answer and before the ranking is fetched, so
            // trouble with the ranking can't cause the same challenge to be settled twice.
            _logic.BossListViewModel.OnBossResultDisplayed();
            // The list already held serves as the fallback if the new one can't be fetched.
            var users = _logic.EventRankingPopupViewModel.RankingUserInfos;
            try { users = (await EventRankingUseCaseFactory.Create().GetAsync(_loadModel.EventId)).RankingUsers; }
            catch (OperationCanceledException) { } // what was won is shown all the same
            // Done before the result opens, so this screen already shows the new score and rank
            // when the player comes back to it.
            _logic.UpdateStandings(settled.UserEventInfo.RankingInfo, users, settled.CumulativePoint);
            await EventStrongBossResultPresenter.ShowModuleAsync(new(settled, null, users, null, null, null));
        }

        Task ShowCautionPopupAsync() => GroupedDescriptionPopup.ShowAsync(new GroupedDescriptionViewModel(StrongBossEventStrings.CautionPopupTitle)
            .AddDescriptionGroup(StrongBossEventStrings.CautionPopupInnerTitle, _logic.TopViewModel.StrongBossEventMaster.Caution));

        /// <summary>A new day brings new challenges. Whoever puts his unit together or reads a result does that first.</summary>
        async Task ReloadAsync()
        {
            await OpenScreens.WaitUntilOnTopAsync(this, DestroyToken);
            await CommonPopup.ShowNoticeAsync(StrongBossEventStrings.DateChangedPopupMessage);
            // The player may have left while the notice was open, and a reload would then pull him
            // back.
            if (!this) return;
            // Held until the load has ended, so no press can start anything on a screen that is
            // about to be replaced.
            using var hold = InputBlockController.BlockWithUsing();
            await LoadAsync(_loadModel);
        }
    }

    /// <summary>
    /// Tells the base class which type of event it stands for, and opens the event it is handed by
    /// id alone, just as the game does.
    /// </summary>
    public sealed class StrongBossEventDebugStarter : EventDebugStarterBase
    {
        protected override EventType EventType => EventType.StrongBoss;

        protected override Task LoadAsync(EventMaster eventMaster) => StrongBossEventPresenter.LoadAsync(new(eventMaster.Id));
    }
}

namespace Kelm.Scene.StrongBossEvent.Model
{
    public sealed class StrongBossEventPresenterLoadModel(uint eventId) : EventPresenterLoadModelBase(eventId)
    {
        /// <summary>
        /// Creation without an event id is refused. The 0 only satisfies the main constructor; the
        /// throw comes before anyone can get hold of the object.
        /// </summary>
        public StrongBossEventPresenterLoadModel() : this(0) => throw new NotSupportedException("StrongBossEventPresenterの初期化にはEventIdが必要です");
    }
}
