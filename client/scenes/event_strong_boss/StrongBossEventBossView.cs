/*
 * Shows the boss of the selected difficulty with his background, the challenges left, the
 * challenge button and the state of a running challenge. StrongBossEventBossView initializes its
 * child views from one StrongBossEventBossListViewModel and subscribes to it. An arrow click
 * changes the selection there, and the new selection comes back through SelectingBoss to
 * SwitchAsync, which swaps figure and background behind a fade. IsChallenging drives the rest: it
 * hides the arrows and shows the countdown and the boss information.
 */
using Kelm.Core.AssetLoader;
using Kelm.EventBoss.View;
using Kelm.Presentation.UIParts.Quest;
using Kelm.Scene.Event;
using Kelm.Scene.StrongBossEvent.ViewModel;
using Kelm.UIParts.Button;
using Kelm.UIParts.Gauge;
using Kelm.UIParts.Icon.AttributeIcon;
using Vintrel.Input;

namespace Kelm.Scene.StrongBossEvent.View;

/// <summary>The boss of the chosen difficulty among his shelves, and the way to him.</summary>
public sealed class StrongBossEventBossView : Component
{
    const float FadeSeconds = 0.3f;

    readonly StrongBossChallengingBossInfoView _challengingBossInfoView = null!;
    readonly ButtonView _detailButtonView = null!;
    readonly StrongBossChallengeButtonView _challengeButtonView = null!;
    readonly RichLabel _challengeCountRemainText = null!, _challengeCountMaxText = null!;
    readonly QuestDifficultyView _largeDifficultyView = null!, _smallDifficultyView = null!;
    readonly StrongBossDifficultyChangeButtonView _leftButtonView = null!, _rightButtonView = null!;

    /// <summary>Night falls over the shelves while one boss goes and another comes.</summary>
    readonly Image _fadeImage = null!;
    readonly StrongBossBackgroundView _backgroundView = null!;
    readonly StrongBossEnemyView _bossEnemyView = null!;

    public async Task InitializeAsync(StrongBossEventBossListViewModel viewModel)
    {
        // Figures and backgrounds have to be ready before SelectingBoss is subscribed to below,
        // since SwitchAsync looks both up in maps that these two calls fill.
        await _bossEnemyView.InitializeAsync(viewModel);
        await _backgroundView.InitializeAsync(viewModel.EventMaster);
        _challengingBossInfoView.Initialize(viewModel);
        _challengeButtonView.Initialize(viewModel);
        viewModel.EventOpenStatus.Subscribe(status => ShowCount(viewModel, status == EventOpenStatusType.Playable)).RegisterTo(DestroyToken);
        viewModel.SelectingBoss.Subscribe(boss => SwitchAsync(boss.StageMaster.EventQuestGroupType)).RegisterTo(DestroyToken);
        // The arrows vanish during a challenge, in step with TryChangeDifficulty, which refuses to
        // change the selection then.
        viewModel.IsChallenging.Subscribe(isChallenging => _leftButtonView.Object.IsOn = _rightButtonView.Object.IsOn = !isChallenging)
            .RegisterTo(DestroyToken);
        _leftButtonView.OnClick.Subscribe(_ => viewModel.TryChangeDifficulty(-1));
        _rightButtonView.OnClick.Subscribe(_ => viewModel.TryChangeDifficulty(1));
        _detailButtonView.OnClick().Subscribe(viewModel.OnBossDetail.OnNext);
    }

    void ShowCount(StrongBossEventBossListViewModel viewModel, bool canPlay)
    {
        // The pair is fixed when the view model is built, so only a change of the open status
        // redraws it.
        var (perDay, remain) = viewModel.BossChallengeCount;
        _challengeCountRemainText.Object.IsOn = canPlay;
        // Zero gets a format of its own, while 3 is written plainly as "3".
        _challengeCountRemainText.Text = remain == 0 ? StrongBossEventStrings.ChallengeCountRed.Format(remain) : $"{remain}";
        _challengeCountMaxText.Text = canPlay ? StrongBossEventStrings.RemainChallengeCountMax.Format(perDay)
            : (string)StrongBossEventStrings.RemainChallengeCountInvalid;
    }

    /// <summary>
    /// Fades to dark, swaps everything that depends on the difficulty, and fades back.
    /// </summary>
    async Task SwitchAsync(EventQuestGroupType type)
    {
        // Held until the method ends, both fades included, so input is blocked for about 0.6
        // seconds and no second arrow click can start a switch in between.
        using var hold = InputBlockController.BlockWithUsing();
        await _fadeImage.FadeTo(1, FadeSeconds);
        // The view may have been destroyed during the fade.
        if (!this) return;
        try
        {
            _largeDifficultyView.SetEventQuestStageType(type);
            _smallDifficultyView.SetEventQuestStageType(type);
            _leftButtonView.UpdateView(type.GetPrevious());
            _rightButtonView.UpdateView(type.GetNext());
            _bossEnemyView.UpdateView(type);
            _backgroundView.UpdateView(type);
        }
        finally { await _fadeImage.FadeTo(0, FadeSeconds); }
    }
}

/// <summary>One figure for each difficulty, of which one is seen. When the event is over they stand still.</summary>
public sealed class StrongBossEnemyView : Component
{
    readonly EventBossEnemyView _enemyViewNormal = null!, _enemyViewHard = null!, _enemyViewExtra = null!;

    /// <summary>Nobody is left to be fought.</summary>
    readonly SceneObject _defeat = null!;
    readonly SerialDisposable _statusDisposable = new();
    /// <summary>
    /// Filled by InitializeAsync. UpdateView needs an entry for the type it is given.
    /// </summary>
    Dictionary<EventQuestGroupType, EventBossEnemyView> _viewMap = [];
    ObservableEventOpenStatus _eventOpenStatus = null!;

    public Task InitializeAsync(StrongBossEventBossListViewModel viewModel)
    {
        _eventOpenStatus = viewModel.EventOpenStatus;
        _viewMap = new()
        {
            [EventQuestGroupType.QuestNormal] = _enemyViewNormal,
            [EventQuestGroupType.QuestHard] = _enemyViewHard,
            [EventQuestGroupType.QuestExtra] = _enemyViewExtra,
        };
        // All figures are hidden while they load together. UpdateView later turns on the one that
        // is wanted.
        foreach (var view in _viewMap.Values) view.Object.IsOn = false;
        return Task.WhenAll(viewModel.BossViewModelList.Select(
            boss => _viewMap[boss.StageMaster.EventQuestGroupType].InitializeAsync(boss.BossEnemyData.Master)));
    }

    public void UpdateView(EventQuestGroupType type)
    {
        foreach (var (of, view) in _viewMap) view.Object.IsOn = of == type;
        var shown = _viewMap[type];
        // Reduced to playable or not, so a change between two statuses that both forbid play
        // doesn't set the figure's pose again.
        var isPlayed = _eventOpenStatus.Select(static status => status == EventOpenStatusType.Playable).DistinctUntilChanged();
        // Assigning to the SerialDisposable ends the subscription of the figure shown before, so
        // only the visible one follows the event status.
        _statusDisposable.Disposable = isPlayed.Subscribe(isPlayable =>
        {
            _defeat.IsOn = !isPlayable;
            shown.SetGrayOut(!isPlayable);
            if (isPlayable) shown.PlayIdleAnimation();
            else shown.SetFreeze();
        });
    }

    protected override void OnDestroyed() => _statusDisposable.Dispose();
}

public sealed class StrongBossBackgroundView : Component
{
    static readonly EventQuestGroupType[] s_difficulties = [EventQuestGroupType.QuestNormal, EventQuestGroupType.QuestHard, EventQuestGroupType.QuestExtra];

    readonly Image _bgImage = null!;
    readonly Dictionary<EventQuestGroupType, Sprite?> _bgSpriteMap = [];

    /// <summary>
    /// Loads the three backgrounds side by side. Each enters the map when its own load is done, so
    /// the returned task must complete before UpdateView, where a missing key would throw.
    /// </summary>
    public Task InitializeAsync(EventMaster eventMaster) => Task.WhenAll(s_difficulties.Select(async type =>
        _bgSpriteMap[type] = await CommonAssetLoader.LoadAsync<Sprite>(eventMaster.GetQuestListBackgroundPath(type))));

    public void UpdateView(EventQuestGroupType type) => _bgImage.Sprite = _bgSpriteMap[type];
}

/// <summary>Begins a challenge, or goes on with the one that is running.</summary>
public sealed class StrongBossChallengeButtonView : Component
{
    readonly ButtonView _buttonView = null!;
    readonly SceneObject[] _challengingObjects = [];
    readonly RichLabel _timerText = null!;
    readonly SceneObject _grayOutImage = null!;
    readonly SerialDisposable _timerDisposable = new();

    public void Initialize(StrongBossEventBossListViewModel viewModel)
    {
        _buttonView.OnClick().Subscribe(viewModel.OnBossChallenge.OnNext);
        viewModel.EventOpenStatus.Subscribe(status =>
        {
            _buttonView.Interactable = status == EventOpenStatusType.Playable;
            _grayOutImage.IsOn = !_buttonView.Interactable;
        }).RegisterTo(DestroyToken);
        viewModel.IsChallenging.Subscribe(isChallenging =>
        {
            foreach (var item in _challengingObjects) item.IsOn = isChallenging;
            // The selection can't change during a challenge, and the list view model selects the
            // challenged boss at the start, so the selected boss is the one whose time runs. Null
            // ends the countdown when the challenge is over.
            _timerDisposable.Disposable = isChallenging ? viewModel.SelectingBoss.Value.RemainChallengeTimeSeconds.Subscribe(ShowTime) : null;
        }).RegisterTo(DestroyToken);
    }

    protected override void OnDestroyed() => _timerDisposable.Dispose();

    void ShowTime(long seconds)
    {
        // 100000 seconds are 27:46:40. TotalHours keeps the 27, where TimeSpan.Hours would give 3.
        var time = TimeSpan.FromSeconds(seconds);
        _timerText.Text = StrongBossEventStrings.RemainTimeFormat.Format((int)time.TotalHours, time);
    }
}

/// <summary>An arrow with the difficulty to which it leads.</summary>
public sealed class StrongBossDifficultyChangeButtonView : Component
{
    readonly ButtonView _buttonView = null!;
    readonly RichLabel _difficultyText = null!;

    public Observable<Unit> OnClick => _buttonView.OnClick();

    /// <summary>
    /// Takes the difficulty the arrow leads to, not the current one. The caller works it out with
    /// GetPrevious or GetNext.
    /// </summary>
    public void UpdateView(EventQuestGroupType type) => _difficultyText.Text = type.ToViewName();
}

/// <summary>How far the running challenge has come.</summary>
public sealed class StrongBossChallengingBossInfoView : Component
{
    readonly AttributeIconView _attributeIconView = null!;
    readonly RectGaugeView _hpGauge = null!;
    readonly RichLabel _hpPercentText = null!, _playtimeText = null!;
    readonly ButtonView _giveUpButtonView = null!;

    public void Initialize(StrongBossEventBossListViewModel viewModel)
    {
        _giveUpButtonView.OnClick().Subscribe(viewModel.OnBossGiveUpConfirmPopup.OnNext);
        // Set up with 1 to match HpRate, which is never above 1.
        _hpGauge.Initialize(1);
        viewModel.IsChallenging.Subscribe(isChallenging =>
        {
            Object.IsOn = isChallenging;
            // Values are read when the challenge state arrives and aren't followed afterwards.
            if (isChallenging) Show(viewModel.SelectingBoss.Value);
        }).RegisterTo(DestroyToken);
    }

    void Show(StrongBossEventBossViewModel boss)
    {
        _attributeIconView.UpdateView(boss.BossEnemyData.Master.Attribute);
        _hpGauge.Value = boss.HpRate;
        // The rate is a fraction, so 0.25 is passed on as 25.
        _hpPercentText.Text = StrongBossEventStrings.HpPercentFormat.Format(boss.HpRate * 100);
        // BossInfo isn't null here: a boss is only challenging if he was built with it, and
        // ClearBossInfo ends the challenge before it drops the information.
        var seconds = boss.BossInfo!.PlayTimeSeconds;
        // Minutes are counted past the hour: 3720 seconds give 62, where TimeSpan.Minutes would
        // give 2.
        _playtimeText.Text = StrongBossEventStrings.BossPlayTimeFormat.Format(seconds / 60, TimeSpan.FromSeconds(seconds));
    }
}
