/*
 * Fills and shows the panel for one stage. InitializeAsync wires the lists and the star condition
 * window once. UpdateViewAsync then takes a stage's view model, keeps it in _viewModel and copies
 * its data into the texts, lists, icons and stars. ShowQuestType and ShowStars read that field, so
 * they run at the end of UpdateViewAsync. Show and Hide only fade the panel and share _leaving.
 * The press of the ready button goes out through OnClickReadyButton, and the owner decides what
 * follows.
 */
using Kelm.Presentation;
using Kelm.Presentation.UIParts.Quest;
using Kelm.ResourceTables;
using Kelm.Scene.QuestSelect.ViewModel;
using Kelm.Sound;
using Kelm.SpriteTables;
using Kelm.UIParts.Button;
using Kelm.UIParts.Enemy;
using Kelm.UIParts.Icon.AttributeIcon;
using Kelm.UIParts.Reward;

namespace Kelm.Scene.QuestSelect.View;

/// <summary>Everything about a stage before the player sets out: what it costs, who waits there, and what it brings.</summary>
public sealed class QuestSelectStageInfoView : Component
{
    const float LeavingSeconds = 0.15f;

    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly CanvasGroup _canvasGroup = null!;
    readonly QuestStageInfoViewBase _stageInfoView = null!;
    readonly RewardInfoListViewHorizontal _rewardListView = null!;
    readonly EnemyInfoListViewHorizontal _enemyListView = null!;
    readonly RichLabel _needStaminaText = null!;
    readonly ButtonView _readyButtonView = null!;

    /// <summary>Why the player can't go on.</summary>
    readonly SceneObject _noPlaysLeft = null!;
    readonly GradientImage _backgroundUIGradient = null!;
    readonly Image _questTypeImage = null!;
    readonly Sprite _medalSprite = null!, _goldSprite = null!, _abilityBoardSprite = null!;
    readonly Image _recommendAttributeIcon = null!;
    readonly RichLabel _recommendPowerText = null!;
    readonly SceneObject _unitLimitObj = null!;
    readonly RichLabel _unitLimitText = null!;
    readonly SceneObject _starConditionView = null!, _noStarConditionView = null!;
    readonly SceneObject[] _stars = [];
    readonly QuestSelectStarConditionInfoView _starConditionInfoView = null!;
    readonly ButtonView _missionButtonView = null!;
    /// <summary>
    /// Holds what opening the star condition window creates in the global UI. Clear releases it
    /// each time the window hides and leaves the collection usable for the next opening; Dispose
    /// ends it with the view.
    /// </summary>
    readonly CompositeDisposable _starListScope = [];
    QuestSelectStageListItemViewModel? _viewModel;
    Tween? _leaving;

    public Observable<Unit> OnClickReadyButton => _readyButtonView.OnClick();

    public Task InitializeAsync()
    {
        _canvasHolder.UpdateOrder(CanvasSortOrder.StageInfo);
        _enemyListView.Initialize(Unit.Default);
        _rewardListView.Initialize(Unit.Default);
        _missionButtonView.OnClick(SE.OpenWindow).Subscribe(_ =>
        {
            _starConditionInfoView.Show();
            _starListScope.Add(GlobalModulesPresenter.Instance!.GlobalUI.CreateScope(new()));
        });
        _starConditionInfoView.OnHide.Subscribe(_ => _starListScope.Clear()).RegisterTo(DestroyToken);
        _starConditionInfoView.Hide();
        return Task.CompletedTask;
    }

    public void Show()
    {
        // A fade still under way would switch the object off at its end, even after Show has
        // switched it on, so it is stopped first.
        _leaving?.Kill();
        (_canvasGroup.Alpha, _canvasGroup.CatchesTouches) = (1, true);
        Object.IsOn = true;
    }

    public void Hide()
    {
        _leaving?.Kill();
        // Touches stop at once, while the object itself stays on until the fade has run, or the
        // panel would vanish without fading.
        _canvasGroup.CatchesTouches = false;
        _leaving = _canvasGroup.FadeTo(0, LeavingSeconds).LinkTo(this).OnComplete(() => Object.IsOn = false);
    }

    public async Task UpdateViewAsync(QuestSelectStageListItemViewModel viewModel)
    {
        _viewModel = viewModel;
        var master = viewModel.Master;
        await _starConditionInfoView.UpdateAsync(new(master, viewModel.StarConditionRewards));
        // The same number fits both texts: HasCampaign is true only when it differs from the
        // master's NeedStamina, so without a campaign it is the plain cost.
        _needStaminaText.Text = (viewModel.HasCampaign ? QuestSelectStrings.NeedStaminaWithCampaign : QuestSelectStrings.NeedStamina)
            .Format(viewModel.NeedStaminaWithCampaign);
        _unitLimitText.Text = master.GetUnitLimitText();
        _unitLimitObj.IsOn = _unitLimitText.Text != "";
        await _stageInfoView.SetStageInfoAsync(viewModel.StageInfoViewModel);
        _backgroundUIGradient.Color2 = RecommendAttributeColor.GetRecommendAttributeColor(master);
        // Three enemies with the same EnemyId give one entry, made from the first of them.
        _enemyListView.SetList([.. viewModel.Enemies.DistinctBy(static enemy => enemy.Master.EnemyId)]);
        // Clear rewards count as received once the stage is cleared, so a cleared stage lists its
        // drops alone.
        _rewardListView.SetList([.. viewModel.ClearRewards.Where(static reward => !reward.IsReceived), .. viewModel.DropRewards]);
        // Without a record, StageData is null and both comparisons are false: the button is off,
        // yet the notice about used-up plays stays hidden too. The notice needs a record that says
        // none remain.
        _readyButtonView.Interactable = viewModel.StageData?.IsPlayTimesRemains() == true;
        _noPlaysLeft.IsOn = viewModel.StageData?.IsPlayTimesRemains() == false;
        _recommendAttributeIcon.Sprite = BattleAttributeIconSpriteTable.Get()[master.RecommendAttribute];
        _recommendPowerText.Text = QuestSelectStrings.RecommendPower.Format(master.RecommendPower);
        ShowQuestType();
        ShowStars();
    }

    protected override void OnDestroyed() => _starListScope.Dispose();

    void ShowQuestType()
    {
        var sprite = _viewModel!.QuestType switch
        {
            QuestType.MaterialExpQuest => _medalSprite,
            QuestType.MaterialGoldQuest => _goldSprite,
            QuestType.MaterialAbilityBoardQuest => _abilityBoardSprite,
            QuestType.Event => EventQuestGroupTypeSpriteTable.Get()[_viewModel.EventQuestGroupType],
            _ => QuestStageTypeSpriteTable.Get()[_viewModel.Master.ToQuestStageType()],
        };
        // The sprite itself serves as the condition: when there is none, the image is hidden
        // instead of drawn empty.
        _questTypeImage.Object.IsOn = sprite;
        _questTypeImage.Sprite = sprite;
        _questTypeImage.FitSprite();
    }

    /// <summary>A stage without stars has no list of them either: it would be that of the stage before.</summary>
    void ShowStars()
    {
        _starConditionView.IsOn = _missionButtonView.Object.IsOn = _viewModel!.HasClearStar;
        _noStarConditionView.IsOn = !_viewModel.HasClearStar;
        // Slots beyond the last condition get null and go dark. With three stars and two
        // conditions, the third is always off, whatever the stage before had lit.
        for (var i = 0; i < _stars.Length; i++) _stars[i].IsOn = _viewModel.StarConditionRewards.ElementAtOrDefault(i)?.IsReceived == true;
    }
}
