/*
 * Fills the panel from which a stage's battle is started and offers the clicks on its buttons as
 * streams. Initialize runs for each stage and needs logic.StageInfo; it clears the old
 * subscriptions and then sets up item, start button, cost, auto battle and event bonus in turn.
 * The cost is one of three kinds: times left for a material quest, tries or time left for a strong
 * boss, stamina for the rest. The choice of auto battle is written to logic.IsAuto, and
 * UpdateEventBonusTotal can be called later when the unit changes.
 */
using Kelm.Core.AssetLoader;
using Kelm.DataModel.EditUnit;
using Kelm.Popup.EventCardBonus;
using Kelm.Presentation;
using Kelm.Scene.UnitEditPopup.ViewModel;
using Kelm.Sound;
using Kelm.UIParts.Button;
using Kelm.UIParts.Icon.AttributeIcon;
using Kelm.UIParts.Reward;

namespace Kelm.Scene.UnitEditPopup.View;

/// <summary>What the stage is like and costs, and the button that leads into the battle.</summary>
public sealed class UnitEditPopupQuestView : Component
{
    const float PulseAlpha = 0.6f, PulseSeconds = 1;
    static readonly TimeSpan s_littleTime = TimeSpan.FromMinutes(10);

    readonly Color _onAutoBattleFrameColor, _offAutoBattleFrameColor;
    readonly Sprite _onAutoBattle = null!, _offAutoBattle = null!;
    readonly Image _battleStartButtonImage = null!, _battleStartButtonFrameImage = null!;
    readonly SceneObject _battleStartButtonConsumeView = null!;
    readonly RichLabel _battleActionPointText = null!;
    readonly ButtonView _battleStartButton = null!;
    readonly Toggle _autoBattleToggle = null!;

    /// <summary>Seen until all stars are won.</summary>
    readonly SceneObject _disableAutoBattleToggle = null!;
    readonly ButtonView _clearUnitButtonView = null!, _tensionItemButtonView = null!;
    readonly RewardIconView _tensionItemIconView = null!;
    readonly AttributeIconView _enemyAttributeIconView = null!;
    readonly RichLabel _enemyRecommendPowerText = null!, _unitLimitText = null!, _currentStaminaText = null!, _nextStaminaText = null!;
    readonly SceneObject _fixedUnitCaution = null!;
    readonly ButtonView _eventBonusButton = null!;
    readonly SceneObject _eventBonusTotal = null!;
    readonly RichLabel _eventBonusTotalText = null!;
    readonly Image _eventBonusIcon = null!;
    readonly ButtonView _strongBossMockBattleStartButton = null!;
    readonly Image _strongBossBattleTimeView = null!;
    readonly RichLabel _remainTimeText = null!;
    readonly Color _strongBattleTimeColorRemainPlenty, _strongBattleTimeColorRemainLittle;

    /// <summary>These lie over the start button.</summary>
    readonly SceneObject _battleStartButtonNoRemainCountView = null!, _battleStartButtonFinishedView = null!;
    readonly ButtonView _recoverHpButtonView = null!;
    readonly CompositeDisposable _disposable = [];
    [Live] Sequence? _startButtonSequence;

    public Observable<Unit> OnBattleStart => _battleStartButton.OnClick(SE.None);
    public Observable<Unit> OnMockBattleStart => _strongBossMockBattleStartButton.OnClick(SE.None);
    public Observable<Unit> OnLoadUnit => _clearUnitButtonView.OnClick();
    public Observable<Unit> OnChangeItem => _tensionItemButtonView.OnClick();
    public Observable<Unit> OnRecoverHp => _recoverHpButtonView.OnClick(SE.None);

    public void Initialize(UnitEditPopupPresenterLogic logic)
    {
        var stage = logic.StageInfo!;
        // The helpers below subscribe again; without this each further stage would add another set
        // of handlers to those of the last one.
        _disposable.Clear();
        InitializeTensionItem(logic);
        // Comes before InitializeAutoBattle, whose SetAuto keeps the alpha it finds on the
        // button's frame.
        Pulse();
        InitializeCost(logic, stage);
        InitializeAutoBattle(logic, stage);
        // Offered only for the player's own units, and only on a stage already cleared.
        _clearUnitButtonView.Object.IsOn = stage.IsClear && logic.UnitType == UnitType.Own;
        _enemyAttributeIconView.UpdateView(stage.RecommendAttribute);
        _enemyRecommendPowerText.Text = UnitEditPopupStrings.EnemyRecommendPowerText.Format(stage.RecommendPower);
        // The parent is switched, not just the text, so that what surrounds it goes too when there
        // is no limit to tell of.
        _unitLimitText.Transform.Parent!.Object.IsOn = logic.UnitLimitText.Length > 0;
        _unitLimitText.Text = logic.UnitLimitText;
        _fixedUnitCaution.IsOn = logic.UnitType == UnitType.Fixed;
        InitializeEventBonus(logic);
    }

    /// <summary>How much more of the event's points the unit brings.</summary>
    public void UpdateEventBonusTotal(UnitEditPopupPresenterLogic logic)
    {
        // InitializeEventBonus switches the total off if the event has no bonuses, and then
        // nothing needs to be worked out.
        if (_eventBonusTotal.IsOn) _eventBonusTotalText.Text = $"{logic.CurrentUnit.GetTotalEventBonusRate(logic.EventId)}";
    }

    protected override void OnDestroyed()
    {
        _disposable.Dispose();
        _startButtonSequence?.Kill();
    }

    void InitializeTensionItem(UnitEditPopupPresenterLogic logic)
    {
        _tensionItemButtonView.Interactable = UnitEditPopupPresenterLogic.HasTensionUpItem && logic.UnitType == UnitType.Own;
        logic.TensionUpItem.Subscribe(item =>
        {
            // Without an item the icon is hidden and left as it is, for there is no id to make
            // reward data from.
            _tensionItemIconView.Object.IsOn = item != null;
            if (item != null) _tensionItemIconView.UpdateView(new RewardData { RewardType = RewardType.Item, RewardId = item.Id });
        }).AddTo(_disposable);
    }

    void Pulse()
    {
        _startButtonSequence?.Complete();
        _battleStartButtonFrameImage.Color = _battleStartButtonFrameImage.Color.WithAlpha(1);
        // Down to 0.6 and back to 1, a second each way, so one beat takes two seconds.
        _startButtonSequence = new Sequence().Append(_battleStartButtonFrameImage.FadeTo(PulseAlpha, PulseSeconds))
            .Append(_battleStartButtonFrameImage.FadeTo(1, PulseSeconds));
        _startButtonSequence.Repeat(-1);
    }

    /// <summary>The panel is used for all stages in turn: whatever one of them showed must not stay for the next.</summary>
    void InitializeCost(UnitEditPopupPresenterLogic logic, UnitEditPopupStageInfoViewModel stage)
    {
        // The plain state, from which the branches below depart. These lines must stay ahead of
        // them, or they would undo what a dungeon or a strong boss has switched on.
        _battleStartButtonConsumeView.IsOn = true;
        _strongBossMockBattleStartButton.Object.IsOn = _strongBossBattleTimeView.Object.IsOn = false;
        _battleStartButtonNoRemainCountView.IsOn = _battleStartButtonFinishedView.IsOn = false;
        _recoverHpButtonView.Object.IsOn = false;
        if (stage.IsMaterialQuest)
        {
            ShowTimes(stage.StageTimesRemain);
            // The count is read from the stage again when a day begins, so a panel left open
            // follows it.
            NewDay.Follow(() =>
            {
                ShowTimes(stage.StageTimesRemain);
                return Task.CompletedTask;
            }).AddTo(_disposable);
        }
        else if (stage.IsStrongBossEvent) InitializeStrongBossEventViews(logic);
        else
        {
            // A dungeon only adds its recovery button; it is still paid for in stamina, so the
            // lines below apply to it as well.
            if (logic.CurrentUnit.DungeonEventInfo is { } dungeon) InitializeDungeonEventViews(dungeon);
            // A stage that costs nothing shows no cost at all, rather than a zero.
            _battleStartButtonConsumeView.IsOn = stage.NeedStaminaWithCampaign > 0;
            _battleActionPointText.Text = UnitEditPopupStrings.BattleStartButtonTextAP;
            // Missing stamina data counts as 0.
            logic.UserStatusModel.Stamina.Subscribe(stamina => ShowStamina(stamina?.Current ?? 0, stage)).AddTo(_disposable);
        }
    }

    void ShowStamina(uint current, UnitEditPopupStageInfoViewModel stage)
    {
        // Taken as long because the result may be negative: 5 stamina for a stage that needs 8
        // gives -3, where uint would wrap to a huge number. Below zero the minus text wins, even
        // during a campaign.
        var next = (long)current - stage.NeedStaminaWithCampaign;
        _currentStaminaText.Text = $"{current}";
        _nextStaminaText.Text = (next < 0 ? UnitEditPopupStrings.NextStaminaMinus
            : stage.HasCampaign ? UnitEditPopupStrings.NextStaminaWithCampaign
            : UnitEditPopupStrings.NextStamina).Format(next);
    }

    /// <summary>
    /// Serves both material quests and the tries at a strong boss. With 3 left it shows 3 and 2;
    /// with 0 left, Max lifts the value to 1 first, so the second number is 0 and doesn't wrap.
    /// </summary>
    void ShowTimes(uint remaining)
    {
        _battleActionPointText.Text = UnitEditPopupStrings.BattleStartButtonTextQuestTimes;
        _currentStaminaText.Text = $"{remaining}";
        _nextStaminaText.Text = $"{Math.Max(remaining, 1) - 1}";
    }

    void InitializeAutoBattle(UnitEditPopupPresenterLogic logic, UnitEditPopupStageInfoViewModel stage)
    {
        _autoBattleToggle.Object.IsOn = stage is { IsVisibleAutoBattle: true, IsEnableAutoBattle: true };
        _disableAutoBattleToggle.IsOn = stage is { IsVisibleAutoBattle: true, IsEnableAutoBattle: false };
        // Set silently and before Changed is subscribed, so that no sound is played. Nothing else
        // would then tell the logic and the button, which is why SetAuto is called by hand.
        _autoBattleToggle.SetSilently(false);
        SetAuto(false);
        _autoBattleToggle.Changed.Subscribe(isOn =>
        {
            SE.Toggle.Play();
            SetAuto(isOn);
        }).AddTo(_disposable);

        void SetAuto(bool isOn)
        {
            logic.IsAuto = isOn;
            _battleStartButtonImage.Sprite = isOn ? _onAutoBattle : _offAutoBattle;
            // Only the hue is exchanged. The alpha belongs to the running pulse, and setting it
            // here would make the beat jump.
            _battleStartButtonFrameImage.Color = (isOn ? _onAutoBattleFrameColor : _offAutoBattleFrameColor).WithAlpha(_battleStartButtonFrameImage.Color.A);
        }
    }

    void InitializeEventBonus(UnitEditPopupPresenterLogic logic)
    {
        var bonuses = EventCardBonusMaster.Table.FindByEventId(logic.EventId);
        _eventBonusButton.Object.IsOn = _eventBonusTotal.IsOn = bonuses.Count > 0;
        if (bonuses.Count == 0) return;
        _eventBonusButton.OnClick().Subscribe(_ => EventCardBonusPopup.ShowAsync(bonuses)).AddTo(_disposable);
        // The first bonus supplies the icon; it surely exists, since an empty list has returned
        // above.
        _eventBonusIcon.AssetLoadAndSetSprite(EventResourceMaster.Get(bonuses[0].EventResourceId).SpriteAssetPath).AddTo(_disposable);
        // Works only because _eventBonusTotal has been switched on a few lines before.
        UpdateEventBonusTotal(logic);
    }

    /// <summary>
    /// Needs StrongBossEventInfo. While a challenge runs, the clock is shown and no cost; with 2
    /// tries left the cost reads 2 and 1; with none left the cost gives way to the view that says
    /// so.
    /// </summary>
    void InitializeStrongBossEventViews(UnitEditPopupPresenterLogic logic)
    {
        var info = logic.CurrentUnit.StrongBossEventInfo!;
        _strongBossMockBattleStartButton.Object.IsOn = true;
        _battleStartButtonConsumeView.IsOn = !info.IsChallenging && info.RemainChallengeCount > 0;
        _battleStartButtonNoRemainCountView.IsOn = info is { IsChallenging: false, RemainChallengeCount: 0 };
        _strongBossBattleTimeView.Object.IsOn = info.IsChallenging;
        if (info.IsChallenging) logic.BossStageOpenTimer.Subscribe(ShowRemainingTime).AddTo(_disposable);
        else ShowTimes(info.RemainChallengeCount);
    }

    void ShowRemainingTime(long seconds)
    {
        // Switched both ways on each tick, so a timer that becomes positive again takes the view
        // away. At zero the last time stays in the text.
        _battleStartButtonFinishedView.IsOn = seconds <= 0;
        if (seconds <= 0) return;
        var time = TimeSpan.FromSeconds(seconds);
        // The whole hours are passed on their own because the hours part of a TimeSpan starts over
        // each day: 90000 seconds are 25 hours, but Hours would give 1.
        _remainTimeText.Text = UnitEditPopupStrings.StrongBossRemainTimeText.Format((int)time.TotalHours, time);
        // Exactly ten minutes already count as little.
        _strongBossBattleTimeView.Color = time > s_littleTime ? _strongBattleTimeColorRemainPlenty : _strongBattleTimeColorRemainLittle;
    }

    void InitializeDungeonEventViews(EditUnitDataDungeonEventInfoModel eventInfo)
    {
        _recoverHpButtonView.Object.IsOn = true;
        // At full HP the button can be seen but not pressed.
        _recoverHpButtonView.Interactable = !eventInfo.IsMaxHp;
    }
}
