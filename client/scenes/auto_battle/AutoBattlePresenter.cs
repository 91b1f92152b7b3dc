/*
 * Ties the songs, the display and the player's controls to a series of automatic battles.
 * InitializeAsync has to come first: it creates the logic, waits for the first song and then binds
 * the views to the view model. OnNextBattle follows for each round, IsEnableNextBattle judges a
 * round's result, and BattleEnd closes the run, while OnUpdate drives the logic each frame.
 * Pausing opens the options and then applies or reverts them. Giving up is only reported through
 * OnRetire; nothing here ends the battle itself.
 */
using Framework.Utility;
using Kelm.Common.Sound;
using Kelm.Core;
using Kelm.Presentation;
using Kelm.Scene.AutoBattle.Model;
using Kelm.Scene.AutoBattle.View;
using Kelm.Scene.AutoBattle.ViewModel;
using Kelm.Scene.Battle.Popup;
using Kelm.Scene.BattleResult.Model;
using Kelm.UIParts.Button;
using Kelm.UIParts.Popup;

namespace Kelm.Scene.AutoBattle;

/// <summary>The show over a battle that is fought again and again without the player: its songs, how far it is, and the way out.</summary>
public sealed class AutoBattlePresenter : Component, IModulePresenter
{
    /// <summary>
    /// Real seconds, whatever the time scale is.
    /// </summary>
    const float AwakeAfterEndSeconds = 60;

    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly AutoBattleHeaderView _autoBattleHeaderView = null!;
    readonly BattleMusicLyricsView _autoBattleFooterView = null!;
    readonly AutoBattleOptionBindingView _autoBattleOptionBindingView = null!;
    readonly AutoBattleProductionPresenter _productionView = null!;
    readonly ButtonView _cameraSwitchButton = null!;
    [Live] readonly Subject<Unit> _onRetire = new();
    [Live] IDisposable? _sleepDisposable;
    [Live] AutoBattlePresenterLogic _logic = null!;
    [Live] AutoBattleViewModel _viewModel = null!;
    [Live] AutoBattleSettings _settings = null!;
    /// <summary>
    /// The first keeps the options from opening by themselves after the run; the second keeps a
    /// second popup from opening over the first.
    /// </summary>
    bool _isBattleEnd, _isPausing;

    /// <summary>The player has given up the run.</summary>
    public Observable<Unit> OnRetire => _onRetire;

    /// <summary>The battle that is being fought, from 1.</summary>
    public int Round => _logic?.ViewModel.LoopCount.Value ?? 0;

    /// <summary>Ends when the first song can be heard.</summary>
    public async Task InitializeAsync(AutoBattleSettings settings)
    {
        _settings = settings;
        _canvasHolder.UpdateOrder(CanvasSortOrder.AutoBattle);
        // Held from here until a while after BattleEnd, or until the object is destroyed if that
        // comes sooner.
        _sleepDisposable = ScreenSleepTimeoutController.SetNeverSleepWithUsing();
        // Silences sound effects and voices during the run but leaves the music alone. OnDestroyed
        // resets the players.
        if (SoundManager.Instance is { } sound) sound.SEPlayer.AudioPlayer.ScriptVolume = sound.VoicePlayer.ScriptVolume = 0;

        _logic = new(settings);
        _viewModel = _logic.ViewModel;
        // Awaited before the views are bound, so that they find a song at once. CurrentMusic may
        // still be null afterwards, when no song could be played.
        await _logic.ToNextMusicAsync();
        _autoBattleHeaderView.Initialize(_viewModel);

        // This setting is static and outlives the scene, so it is put to a known state here and
        // again in OnDestroyed.
        BattleConfig.HideBattleCamera.Set(false);
        _cameraSwitchButton.OnClick().Subscribe(static _ => BattleConfig.HideBattleCamera.Set(!BattleConfig.HideBattleCamera.Value)).RegisterTo(DestroyToken);
        _productionView.Initialize(_viewModel);
        _viewModel.CurrentMusic.Subscribe(music =>
        {
            if (music != null) _autoBattleFooterView.UpdateView(music.MusicPlayback);
        }).RegisterTo(DestroyToken);
        // Only leaving the app pauses; coming back doesn't resume, since the popup waits for an
        // answer. Once the run is over, leaving opens nothing.
        GameLoop.Paused.Where(isAway => isAway && !_isBattleEnd).Subscribe(_ => PauseAsync()).RegisterTo(DestroyToken);
        _autoBattleHeaderView.OnClickAutoBattleOptionButton.Subscribe(_ => PauseAsync()).RegisterTo(DestroyToken);
        _autoBattleOptionBindingView.Initialize(_logic.BattleSettings);
    }

    /// <summary>Another round has begun. The battle's own display makes room for the show's.</summary>
    public void OnNextBattle(BattleSceneViewModel viewModel)
    {
        BattleSceneView.Manager?.HideUIWithUsing(BattleUIGroup.All);
        _logic.OnNextBattle(viewModel);
    }

    /// <summary>Whether one more round may follow the one with this result.</summary>
    public bool IsEnableNextBattle(BattleResultSceneLoadModel lastResult) => !_viewModel.IsEnding
        && !(_settings.StopWhenEventBossAppear && lastResult.EventQuestResultData?.EventBossQuestStageOpenData != null);

    public void StopUpdate() => _logic.StopUpdate();

    /// <summary>The run is over; the screen may sleep in a while.</summary>
    public void BattleEnd()
    {
        // Set at once, not after the wait, so that leaving the app during the last minute no
        // longer opens the options.
        _isBattleEnd = true;
        ReleaseSleepAsync().Forget();
    }

    public Task OnLoadAsync() => Task.CompletedTask;
    public Task OnInjectAsync(IScenePresenter? scenePresenter) => Task.CompletedTask;
    public Task OpenAsync(bool showAnimation) => Task.CompletedTask;

    public Task CloseAsync(bool showAnimation)
    {
        Object.IsOn = false;
        return Task.CompletedTask;
    }

    /// <summary>The battle stands still behind the options; the show goes on.</summary>
    public async Task PauseAsync()
    {
        // Leaving the app and the option button both lead here, and either can happen while the
        // popup is open.
        if (_isPausing) return;
        _isPausing = true;
        try
        {
            // The scope also covers HandleAsync, so the battle still stands while the player is
            // asked whether to retire.
            using var stop = TimeScaleController.CreateScope(0);
            using var end = DestroyToken.Register(stop.Dispose); // the run may go while its popup is open
            await HandleAsync(await AutoBattleOptionPopup.ShowAsync(new()
            {
                TotalRewardResults = [.. _settings.RewardsResultModel.TotalDropRewardResults],
                IsWaitingLoopBreak = _viewModel.IsWaitingLoopBreak.Value,
                IsFullCount = _viewModel.IsFullCount,
                BattleSettings = _logic.BattleSettings,
                SoundSettings = _logic.SoundSettings,
            }));
        }
        finally { _isPausing = false; }
    }

    /// <summary>
    /// Frames can pass before InitializeAsync has created the logic.
    /// </summary>
    protected override void OnUpdate() => _logic?.Update();

    protected override void OnDestroyed()
    {
        // Covers a scene that is left before the wait in ReleaseSleepAsync is over.
        _sleepDisposable?.Dispose();
        BattleConfig.HideBattleCamera.Set(false);
        SoundManager.Instance?.ResetPlayerSettings(); // however the scene has ended
    }

    async Task HandleAsync(AutoBattleOptionPopup.PopupResult result)
    {
        // Only SaveOption returns early and keeps the changed settings. Whatever else comes back
        // reaches RevertOption: a player who switches the lyrics off and then chooses
        // EndAutoBattle gets the stop, but the lyrics setting goes back.
        switch (result)
        {
            case AutoBattleOptionPopup.PopupResult.SaveOption:
                _logic.ApplyOption();
                return;
            case AutoBattleOptionPopup.PopupResult.EndAutoBattle:
                // A toggle, so choosing it a second time takes the wish to stop back.
                _logic.ToggleWaitingLoopBreak();
                break;
            case AutoBattleOptionPopup.PopupResult.Retire:
                var question = _settings.QuestType == QuestStageType.Material
                    ? AutoBattleStrings.ConfirmRetireTextInMaterialQuest
                    : AutoBattleStrings.ConfirmRetireText;
                // After a no the run simply goes on.
                if (await CommonPopup.ShowConfirmAsync(AutoBattleStrings.ConfirmRetireTitle, question)) _onRetire.OnNext(Unit.Default);
                break;
        }
        _logic.RevertOption();
    }

    async Task ReleaseSleepAsync()
    {
        // Unscaled, so a stopped time scale can't hold the wait up. Destruction cancels it, and
        // OnDestroyed then does the release.
        await Wait.Seconds(AwakeAfterEndSeconds, DestroyToken, unscaled: true);
        _sleepDisposable?.Dispose();
        // Cleared so that OnDestroyed doesn't release it a second time.
        _sleepDisposable = null;
    }
}
