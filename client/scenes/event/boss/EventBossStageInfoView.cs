/*
 * Brings a boss's stage onto the screen. EventBossStageInfoViewModel joins the load model with the
 * stage's list item and takes boss, level and power from the stage master.
 * EventBossStageInfoView.InitializeAsync loads the figure and writes these values into its labels,
 * and the view hands its clicks out as observables. The reward list, the calc type and two of the
 * buttons are optional, so a layout may do without them. The figure must be loaded before
 * PlayBossAnimation, which has no motion to play otherwise.
 */
using Kelm.Presentation;
using Kelm.Scene.QuestSelect.ViewModel;
using Kelm.UIParts.Button;
using Kelm.UIParts.Campaign;
using Kelm.UIParts.Enemy;
using Kelm.UIParts.Icon.AttributeIcon;
using Kelm.UIParts.Reward;

namespace Kelm.EventBoss
{
    /// <summary>A boss's stage. Without open data it has no time of its own.</summary>
    public sealed class EventBossStageInfoViewModel
    {
        public EventBossStageInfoViewModel(EventBossStageInfoLoadModel loadModel, QuestSelectStageListItemViewModel stageViewModel)
        {
            // May be null here; nothing in this class reads into it.
            EventBossQuestStageOpenData = loadModel.EventBossQuestStageOpenData;
            StageViewModel = stageViewModel;
            // The cast throws for a stage that isn't an event's. It has to come before GetBossInfo
            // below, which reads this property.
            EventQuestStageMaster = (EventQuestStageMaster)stageViewModel.Master;
            IsShowEventQuestTransitionButton = loadModel.IsShowEventQuestTransitionButton;
            IsShowBackButton = loadModel.IsShowBackButton;
            (BossEnemyMaster, BossLevel) = EventQuestStageMaster.GetBossInfo();
        }

        public EventBossQuestStageOpenData? EventBossQuestStageOpenData { get; }
        public QuestSelectStageListItemViewModel StageViewModel { get; }
        public EventQuestStageMaster EventQuestStageMaster { get; }
        public bool IsShowEventQuestTransitionButton { get; }
        public bool IsShowBackButton { get; }
        public uint BossLevel { get; }
        public EnemyMaster BossEnemyMaster { get; }
        /// <summary>
        /// Read from the master at each call, not stored like the level.
        /// </summary>
        public long BossPower => EventQuestStageMaster.RecommendPower;

        /// <summary>What the player can still get.</summary>
        public RewardInfoViewModel[] Rewards =>
        [
            .. StageViewModel.ClearRewards.Where(static reward => !reward.IsReceived), .. StageViewModel.DropRewards,
            .. StageViewModel.ChallengeRewards.Where(static reward => !reward.IsReceived),
        ];
    }
}

namespace Kelm.EventBoss.View
{
    /// <summary>The boss in the light, with his values on a sheet beside him.</summary>
    public class EventBossStageInfoView : Component
    {
        readonly ManagedCanvasHolder _canvasHolder = null!;
        readonly RichLabel _bossNameText = null!, _bossLevelText = null!, _bossTotalPowerText = null!, _needStaminaText = null!;
        readonly AttributeIconView _attributeIconView = null!;
        /// <summary>
        /// Null where the layout has no reward list; InitializeAsync then skips it.
        /// </summary>
        readonly RewardInfoListViewHorizontal? _rewardListViewHorizontal;
        readonly EventBossEnemyView _eventBossEnemyView = null!;
        readonly CalcTypeView? _calcTypeView;
        readonly ButtonView _readyButtonView = null!;
        /// <summary>
        /// Either may be missing, unlike the ready button.
        /// </summary>
        readonly ButtonView? _giveUpButtonView, _toEventQuestButtonView;

        /// <summary>
        /// A missing button gives a stream that ends without a click, so subscribers need no check
        /// of their own.
        /// </summary>
        public Observable<Unit> OnClickGiveUp => _giveUpButtonView.OrNull()?.OnClick() ?? Observable.Empty<Unit>();
        public Observable<Unit> OnClickToEventQuest => _toEventQuestButtonView.OrNull()?.OnClick() ?? Observable.Empty<Unit>();
        public Observable<Unit> OnClickReady => _readyButtonView.OnClick();

        public async Task InitializeAsync(EventBossStageInfoViewModel viewModel)
        {
            _canvasHolder.UpdateOrder(CanvasSortOrder.EventBossStageInfo);
            _needStaminaText.Text = $"{viewModel.StageViewModel.Master.GetNeedStaminaWithCampaign()}";
            var boss = viewModel.BossEnemyMaster;
            // The name and the values below are written only after the figure has loaded; until
            // then the labels keep what they had.
            await _eventBossEnemyView.InitializeAsync(boss);
            _bossNameText.Text = boss.GetName();
            _bossLevelText.Text = EventBossStageInfoStrings.BossLevel.Format(viewModel.BossLevel);
            _bossTotalPowerText.Text = EventBossStageInfoStrings.BossTotalPowerText.Format(viewModel.BossPower);
            _attributeIconView.UpdateView(boss.Attribute);
            // OrNull lets the call be skipped where the layout lacks this part.
            _calcTypeView.OrNull()?.UpdateView(boss);
            if (_rewardListViewHorizontal)
            {
                // The list is initialized before it gets its rows.
                _rewardListViewHorizontal.Initialize(default);
                // Clear rewards come first, then drops, then challenge rewards. Those already
                // received are left out, except among the drops, which aren't filtered. The array
                // is built anew at each read, so it is read just once here.
                _rewardListViewHorizontal.SetList(viewModel.Rewards);
            }
            // Without the button nothing is assigned. With it, the load model decides whether it
            // is seen.
            _toEventQuestButtonView.OrNull()?.Object.IsOn = viewModel.IsShowEventQuestTransitionButton;
        }

        /// <summary>
        /// Touches only the figure; the labels and buttons stay as they are.
        /// </summary>
        public void SetActiveBoss(bool active) => _eventBossEnemyView.Object.IsOn = active;
        /// <summary>
        /// Doesn't switch the figure on. The caller does that with SetActiveBoss.
        /// </summary>
        public void PlayBossAnimation() => _eventBossEnemyView.PlayAppearAnimation();
    }
}
