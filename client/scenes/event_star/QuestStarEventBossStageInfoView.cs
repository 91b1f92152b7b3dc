/*
 * Shows a boss stage of the star event with its extra challenge and a button for the next
 * difficulty. The view model joins the general boss data with the challenge and its state, and
 * InitializeViewAsync writes them into the view, which can be filled again for another stage. Show
 * and Hide only handle visibility and touches. Two tweens live side by side, one scrolling a long
 * challenge text and one fading the view out, and each is killed before it is replaced.
 */
using Kelm.EventBoss;
using Kelm.EventBoss.View;
using Kelm.ResourceTables;
using Kelm.Scene.QuestSelect.ViewModel;
using Kelm.Scene.QuestStarEvent.Model;
using Kelm.SpriteTables;
using Kelm.UIParts.Button;
using Vintrel.Extensions;

namespace Kelm.Scene.QuestStarEvent.Model
{
    public sealed class QuestStarEventBossStageInfoViewModel(EventBossStageInfoLoadModel loadModel, QuestSelectStageListItemViewModel stageViewModel)
    {
        /// <summary>
        /// The stage must be an event quest stage, or this cast throws.
        /// </summary>
        public EventQuestStageMaster EventStageMaster { get; } = (EventQuestStageMaster)stageViewModel.Master;
        public EventBossStageInfoViewModel EnemyBossInfoViewModel { get; } = new(loadModel, stageViewModel);
        public string ChallengeText => EventStageMaster.ChallengeCondition.Description;
        public bool IsChallengeClear => stageViewModel.IsAllReceivedChallengeRewards;
        /// <summary>
        /// Throws for a stage whose group is not normal, hard or extra, so a new difficulty needs
        /// its own arm in GetNextButtonText.
        /// </summary>
        public string NextButtonText => GetNextButtonText();

        /// <summary>The difficulty that is shown; a tap leads to the next.</summary>
        public string GetNextButtonText() => EventStageMaster.EventQuestGroupType switch
        {
            EventQuestGroupType.QuestNormal => QuestStarEventStrings.NextButtonTextWithNormal,
            EventQuestGroupType.QuestHard => QuestStarEventStrings.NextButtonTextWithHard,
            EventQuestGroupType.QuestExtra => QuestStarEventStrings.NextButtonTextWithExtra,
            var group => throw new ArgumentOutOfRangeException(nameof(EventStageMaster), group, null),
        };
    }
}

namespace Kelm.Scene.QuestStarEvent.View
{
    /// <summary>A boss whom the stars have called, what he asks for besides, and the way to his harder forms.</summary>
    public sealed class QuestStarEventBossStageInfoView : EventBossStageInfoView
    {
        const float TextScrollSpeed = 100, RestSeconds = 2, LeavingSeconds = 0.15f;

        readonly CanvasGroup _canvasGroup = null!;
        readonly GradientImage _backgroundUIGradient = null!;
        readonly Image _questTypeImage = null!;
        readonly SceneObject _challengeView = null!, _challengeClear = null!;
        readonly UiRect _challengeViewContent = null!;
        readonly RichLabel _challengeLabel = null!, _challengeText = null!, _nextButtonText = null!;
        readonly ButtonView _nextButton = null!;
        Tween? _sequence, _leaving;

        public Observable<Unit> OnNext => _nextButton.OnClick();

        public async Task InitializeViewAsync(QuestStarEventBossStageInfoViewModel viewModel)
        {
            // Stops the scrolling of the previous stage first, or it would go on moving the
            // content while the new boss loads and after the position is set back to 0.
            _sequence?.Kill();
            var stage = viewModel.EventStageMaster;
            // Showing a boss is enough to remember its difficulty; no battle has to be started.
            EventSaveData.Instance.SetLastPlayedBossDifficulty(stage.EventId, (uint)stage.EventQuestGroupType);
            await InitializeAsync(viewModel.EnemyBossInfoViewModel);
            _backgroundUIGradient.Color2 = RecommendAttributeColor.GetRecommendAttributeColor(viewModel.EnemyBossInfoViewModel.BossEnemyMaster.Attribute);
            _challengeView.IsOn = viewModel.ChallengeText != "";
            _challengeClear.IsOn = viewModel.IsChallengeClear;
            _challengeLabel.Text = QuestStarEventStrings.ChallengeLabel;
            _challengeText.Text = (viewModel.IsChallengeClear ? QuestStarEventStrings.ClearedChallengeMessage : QuestStarEventStrings.ChallengeMessage)
                .Format(viewModel.ChallengeText);
            _challengeViewContent.SetAnchoredPositionX(0);
            _nextButtonText.Text = viewModel.NextButtonText;
            var sprite = EventQuestGroupTypeSpriteTable.Get()[stage.EventQuestGroupType];
            _questTypeImage.Object.IsOn = sprite;
            _questTypeImage.Sprite = sprite;
            _questTypeImage.FitSprite();
            PlayBossAnimation();
            // A challenge already met keeps its text still. The scroll is not awaited, so the view
            // counts as ready before it begins.
            if (!viewModel.IsChallengeClear) ScrollWhenLaidOutAsync().Forget();
        }

        public void Show()
        {
            // Ends a fade-out that is still running, which would otherwise lower the alpha again
            // and switch the view off when complete.
            _leaving?.Kill();
            (_canvasGroup.Alpha, _canvasGroup.CatchesTouches) = (1, true);
            Object.IsOn = true;
            SetActiveBoss(true);
        }

        public void Hide()
        {
            _leaving?.Kill();
            // Touches are cut off at once, while the boss and the object stay on until the fade is
            // over. A tap during those 0.15 seconds thus does nothing.
            _canvasGroup.CatchesTouches = false;
            _leaving = _canvasGroup.FadeTo(0, LeavingSeconds).LinkTo(this).OnComplete(() =>
            {
                SetActiveBoss(false);
                Object.IsOn = false;
            });
        }

        /// <summary>What is longer than its frame passes by, again and again.</summary>
        public void ChallengeViewContentAnimation()
        {
            // The width delta is taken as the part that sticks out of the frame; zero or less
            // means that the text fits and stays still. The time grows with the length to keep the
            // speed even: 250 takes 2.5 seconds, and with the rests one round lasts 6.5.
            var overflow = _challengeViewContent.SizeDelta.X;
            if (overflow <= 0) return;
            _sequence?.Kill();
            var run = _challengeViewContent.MoveXTo(-overflow, overflow / TextScrollSpeed).With(Ease.Linear);
            _sequence = new Sequence().Pause(RestSeconds).Append(run).Pause(RestSeconds).Repeat().LinkTo(this);
        }

        async Task ScrollWhenLaidOutAsync()
        {
            // The new text gets its size only when the layout has run, so the overflow is read a
            // frame later. The view may be gone by then, hence the check.
            await Wait.NextFrame();
            if (this) ChallengeViewContentAnimation();
        }
    }
}
