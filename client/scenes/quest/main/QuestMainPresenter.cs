/*
 * Plays one run of a quest from loading to the scene that follows. OnLoadAsync prepares the story
 * or the battle, and OpenAsync starts PlayAsync without waiting for it. PlayAsync goes through the
 * initial story, the fights and the sending of the result, then returns a WayOut for ToNextScene,
 * or null when a story was left. An automatic run loops in FightAsync, where
 * CheckStartNextBattleAsync sends each won round and loads the next battle. The steps share
 * _battleModule, which InitializeAsync replaces between rounds, and _lastAutoBattleResult, which
 * tells whether a won round still has to be shown.
 */
using Kelm.ADV;
using Kelm.Common.Sound;
using Kelm.Core.Reboot;
using Kelm.Core.Sound;
using Kelm.Presentation;
using Kelm.Presentation.ADV;
using Kelm.Scene.AutoBattle;
using Kelm.Scene.Battle;
using Kelm.Scene.Battle.Manager;
using Kelm.Scene.Battle.View;
using Kelm.Scene.BattleResult;
using Kelm.Scene.BattleResult.Model;
using Kelm.Scene.QuestMain.BattleControl;
using Kelm.Scene.RewardReceived;
using Kelm.UIParts.Popup;
using Vintrel.ADV;

namespace Kelm.Scene.QuestMain;

[MasterStringHolder]
public static class QuestMainStrings
{
    public static readonly MasterString CampaignStatusChangedPopupTitle = "確認";
    public static readonly MasterString CampaignStatusChangedPopupText = "キャンペーンの終了、または変更を検知しました\nオート出撃を終了します";
    /// <summary>
    /// For SendAsync: yes sends the result again, no lets the cancellation through, and the run
    /// ends by the other way of Begin.
    /// </summary>
    public static readonly MasterString ResendTitle = "結果の送信";
    public static readonly MasterString ResendMessage = "結果をまだ送れていません。\n送らないと、なかったことになります。";
    public static readonly MasterString ResendYes = "もう一度送る";
    public static readonly MasterString ResendNo = "あきらめる";
}

/// <summary>A quest being played: its story, its battles, which the story may lead, and the way out of them.</summary>
public sealed partial class QuestMainPresenter : OutGameScenePresenterBase<QuestMainPresenter, QuestMainSceneLoadModel>, IADVExternalScriptManager
{
    /// <summary>Closed as long as there is no battle to see.</summary>
    readonly SceneObject _curtain = null!;
    [Live] QuestMainPresenterLogic _logic = null!;
    /// <summary>
    /// Null until a battle is loaded. It stays loaded after its end, because the result is still
    /// read from it.
    /// </summary>
    [Live] BattlePresenter? _battleModule;
    [Live] ADVController? _initADVController;
    [Live] QuestMainBattleController? _battleController;
    [Live] DefaultScriptExecutor? _scriptExecutor;
    [Live] AutoBattlePresenter? _autoBattleModule;

    /// <summary>Of the last round that was won and sent, until it is shown.</summary>
    [Live] BattleResultSceneLoadModel? _lastAutoBattleResult;
    bool _hasLockedSound;

    public enum CheckNextBattleStatus
    {
        /// <summary>
        /// The result isn't sent yet; FinishBattleAsync does it.
        /// </summary>
        NoAutoBattle = 0,
        DisableBattle = 1,
        EnableBattle = 2,
        EndCampaign = 99,
    }

    public override Task OpenAsync(bool showAnimation)
    {
        // Not awaited: the screen opens while the run goes on, and Begin handles its failures.
        Begin(async () => ToNextScene(await PlayAsync(DestroyToken)));
        return Task.CompletedTask;
    }

    protected override async Task OnLoadAsync(QuestMainSceneLoadModel model)
    {
        _logic = new(model);
        await _logic.InitializeAsync(resetData: false, afterData: null);
        if (_logic.AutoBattleSettings is not { } settings)
        {
            await InitializeAsync();
            return;
        }
        _hasLockedSound = true;
        SoundManager.Instance?.BGMPlayer.ChangePlayerBGMMode(BGMPriority.Lock);
        await InitializeAsync();
        _autoBattleModule = await PresenterLoader.GetOrAddModuleAsync<AutoBattlePresenter>(this, module => module.InitializeAsync(settings));
        _autoBattleModule!.OnRetire.Subscribe(_ => _battleModule.OrNull()?.Retire()).RegisterTo(DestroyToken);
        _autoBattleModule.OnNextBattle(_battleModule!.GetViewModel());
    }

    protected override void OnDestroyed()
    {
        // EndBattles has cleared the flag for a run that came to its end; this is for one cut off
        // in between.
        if (_hasLockedSound) ResetBattleSettings();
        base.OnDestroyed();
    }

    /// <summary>Makes the next run ready: its story, or else its battle.</summary>
    async Task InitializeAsync()
    {
        if (_battleModule is { } before)
        {
            await PresenterLoader.UnloadModuleSceneAsync(before);
            // WaitForBattleAsync and PlayAsync test this field, so it must not point to the battle
            // of the old round.
            _battleModule = null;
            _curtain.IsOn = true;
        }
        // With a story, no battle is loaded here: a script of the story does it, or PlayAsync once
        // the story is over.
        if (_logic.InitialStory is not { } story)
        {
            await LoadBattleModuleAsync();
            return;
        }
        _initADVController = new(this, story);
        await _initADVController.WaitForInitialized;
    }

    async Task LoadBattleModuleAsync()
    {
        // Both a story's script and PlayAsync can lead here. A second load is logged and dropped,
        // so the run keeps its battle.
        if (_battleModule)
        {
            Debug.LogError("バトルはすでに開始しています");
            return;
        }
        _battleModule = await PresenterLoader.GetOrAddModuleAsync<BattlePresenter>(this,
            battle => battle.InitializeAsync(_logic.StageMaster, _logic.IsMockBattle, _logic.StartData, _logic.IsAutoBattle));
        _curtain.IsOn = false;
    }

    /// <summary>One run from its story to the way out. None: the player has left a story, and with it the run.</summary>
    async Task<WayOut?> PlayAsync(CancellationToken ct)
    {
        if (_initADVController is { } story && !await PlayInitialStoryAsync(story, ct)) return null;
        // The story may have loaded the battle itself, and a quest may have none.
        if (!_battleModule && _logic.HasSubstantialBattle) await LoadBattleModuleAsync();
        if (_battleModule && await FightAsync(ct) is { } early) return early;
        ct.ThrowIfCancellationRequested();
        return _logic.HasSubstantialBattle ? await FinishBattleAsync() : await FinishStoryAsync();
    }

    /// <summary>The story and the battle that it has begun go side by side. False: the story was left.</summary>
    async Task<bool> PlayInitialStoryAsync(ADVController story, CancellationToken ct)
    {
        story.PlayStart();
        // Ends the wait that loses the race, and both of them when ct is cancelled.
        using var race = CancellationTokenSource.CreateLinkedTokenSource(ct);
        var telling = story.WaitUntilFinished(race.Token);
        var fighting = WaitForBattleAsync(race.Token);
        var first = await Task.WhenAny(telling, fighting);
        // The controller belongs to this story's battle; one that is loaded from here on isn't led
        // by it.
        _logic.StartData.ExternalController = null;
        if (first == telling)
        {
            race.Cancel();
            await Wait.While(static () => PresenterLoader.IsLoading.Value, ct); // one that only counts as told is over before the screen is open
            return await IsToldAsync(telling);
        }
        try
        {
            // ExitClear leaves the rest of the story to be told. After other results the story is
            // cut short, and FightAsync decides what follows.
            if (await fighting == BattleResultType.ExitClear) await IsToldAsync(telling);
            return true;
        }
        finally
        {
            race.Cancel();
            if (this) await ADVInstanceManager.ExitCurrentAsync(); // beside a battle that has failed, too
        }
    }

    async Task<BattleResultType> WaitForBattleAsync(CancellationToken ct)
    {
        // A story that begins no battle keeps this waiting until the race is cancelled.
        await Wait.Until(() => _battleModule, ct);
        return await _battleModule!.WaitAndGetBattleResult(ct);
    }

    /// <summary>One battle, or all rounds of an automatic run. None: it was won, or the story has ended it.</summary>
    async Task<WayOut?> FightAsync(CancellationToken ct)
    {
        while (true)
        {
            // Read from the field in each pass, as CheckStartNextBattleAsync puts a new battle
            // there. If rounds 1 and 2 of an automatic run are won and round 3 is lost, the loop
            // runs three times: two results are sent on the way, and the third goes to LoseAsync.
            var result = await _battleModule!.WaitAndGetBattleResult(ct);
            // Comes before the switch, so that lost and retired battles are added to the report
            // too.
            _logic.AddReportData(_battleModule.GetBattleResultData());
            switch (result)
            {
                case BattleResultType.ExitClear: return null;
                case BattleResultType.Retire: return await RetireAsync();
                case BattleResultType.Timeout or BattleResultType.GameOver: return await LoseAsync(result);
            }
            var next = await CheckStartNextBattleAsync();
            if (next == CheckNextBattleStatus.EnableBattle) continue;
            EndBattles();
            if (next == CheckNextBattleStatus.EndCampaign)
                await CommonPopup.ShowNoticeAsync(QuestMainStrings.CampaignStatusChangedPopupText, QuestMainStrings.CampaignStatusChangedPopupTitle);
            await PlayBattleResultBGMAndAnimation(result);
            return null;
        }
    }

    async Task<WayOut> RetireAsync()
    {
        EndBattles();
        await _logic.SendGiveUpAsync(); // each round of an automatic run has cost AP, too
        if (_lastAutoBattleResult is not { } won) return new(NextSceneName.QuestSelect);
        await PlayBattleResultBGMAndAnimation(BattleResultType.Win);
        return await ShowBattleResultViewAsync(won);
    }

    async Task<WayOut> LoseAsync(BattleResultType result)
    {
        EndBattles();
        await PlayBattleResultBGMAndAnimation(result);
        // A strong boss offers no way to go on: the defeat is sent at once, and its own result
        // module is shown.
        if (!_logic.IsStrongBoss) return await ChooseAfterDefeatAsync();
        var lost = await SendAsync(() => _logic.SendResultAsync(_battleModule!.GetBattleResultData()));
        await ShowStrongBossEventResult(lost);
        return new(NextSceneName.QuestSelect, lost);
    }

    /// <summary>As long as the player can still pay to go on, the server hears of no result.</summary>
    async Task<WayOut> ChooseAfterDefeatAsync()
    {
        var hasWonBefore = _lastAutoBattleResult != null;
        var next = await ShowBattleLoseAsync(hasWonBefore);
        if (next == NextSceneName.Continue) return new(next);
        var model = await _logic.SendResultAsync(_battleModule!.GetBattleResultData());
        return hasWonBefore ? await ShowBattleResultViewAsync(model) : new(next, model);
    }

    async Task<WayOut?> FinishBattleAsync()
    {
        // An automatic run has sent this result in CheckStartNextBattleAsync; sending it here
        // again would report one battle twice.
        var model = _lastAutoBattleResult ?? await SendAsync(() => _logic.SendResultAsync(_battleModule!.GetBattleResultData()));
        return await ShowAfterScenarioAsync() ? await ShowBattleResultViewAsync(model) : null;
    }

    async Task<WayOut?> FinishStoryAsync()
    {
        // There was no battle, so the story counts as a win.
        var model = await SendAsync(() => _logic.SendResultAsync(new(isWin: true)));
        if (!await ShowAfterScenarioAsync()) return null;
        await CloseCurtain();
        if (model.RewardResultModel.All.Any()) await RewardReceivedPresenter.ShowModuleAsync(new(model.RewardResultModel.All));
        return new(NextSceneName.QuestSelect, model);
    }

    /// <summary>After each round that was won: whether another one has begun.</summary>
    async Task<CheckNextBattleStatus> CheckStartNextBattleAsync()
    {
        if (_autoBattleModule is not { } auto) return CheckNextBattleStatus.NoAutoBattle;
        // Kept before the checks below, so that a retreat, defeat or failure in a later round
        // knows that one was won.
        _lastAutoBattleResult = await SendAsync(() => _logic.SendResultAsync(_battleModule!.GetBattleResultData()));
        if (!auto.IsEnableNextBattle(_lastAutoBattleResult)) return CheckNextBattleStatus.DisableBattle;
        AutoBattleStaticEventSubject.Send(AutoBattleStaticEvent.BattleEnd);
        if (!_logic.IsStillCampaign()) return CheckNextBattleStatus.EndCampaign;
        await _logic.InitializeAsync(resetData: false, _lastAutoBattleResult.AfterData);
        await InitializeAsync();
        // InitializeAsync has replaced the battle, so the view model has to be fetched anew.
        auto.OnNextBattle(_battleModule!.GetViewModel());
        return CheckNextBattleStatus.EnableBattle;
    }

    /// <summary>False: the story was left, and with it the run. Its result is sent already.</summary>
    async Task<bool> ShowAfterScenarioAsync()
    {
        if (_logic.AfterStory is not { } master) return true;
        var story = new ADVController(this, master);
        // The battle stays in view until the story is ready to take its place.
        await story.WaitForInitialized;
        await CloseCurtain();
        story.PlayStart();
        return await IsToldAsync(story.WaitUntilFinished());
    }

    /// <summary>False: the story was left. One that a busy server hasn't heard of was told all the same: nobody reads it twice for that.</summary>
    async Task<bool> IsToldAsync(Task<ADVPlayResult> telling)
    {
        // A cancellation counts as told while the player stays; when the screen is gone or a
        // reboot runs, it goes on to the caller.
        try { return await telling == ADVPlayResult.Finish; }
        catch (OperationCanceledException) when (IsStaying) { return true; }
    }

    /// <summary>
    /// Hides the battle without unloading it, as ChooseAfterDefeatAsync still reads its result
    /// behind the curtain. InitializeAsync unloads it before the next run.
    /// </summary>
    Task CloseCurtain()
    {
        if (_battleModule) _battleModule.Object.IsOn = false;
        _curtain.IsOn = true;
        return Task.CompletedTask;
    }

    async Task PlayBattleResultBGMAndAnimation(BattleResultType resultType)
    {
        // Null without a battle, which can be so when a story's script asks for the jingle; then
        // the voice is left out.
        var card = _battleModule.OrNull()?.GetViewModel().GetRandomMainCard();
        switch (resultType)
        {
            case BattleResultType.Timeout or BattleResultType.GameOver:
                Play(BgmNames.BattleJingleLose, SystemVoiceTiming.BattleLose, 0);
                break;
            case BattleResultType.Win:
                Play(BgmNames.BattleJingleWin, SystemVoiceTiming.BattleWin, 1);
                break;
        }
        if (_battleModule && BattleSceneView.Manager is { } manager) await manager.SceneEffect.PlayBattleResultAnimationAsync(resultType);

        void Play(string jingle, SystemVoiceTiming voice, uint condition)
        {
            if (SoundManager.Instance is { } sound) SoundHelper.Play(sound.BGMPlayer, jingle);
            if (card != null) SystemVoiceHelper.Play(voice, card, new(SystemVoiceCharaCondition.None, condition));
        }
    }

    /// <summary>
    /// Called before the jingle on the ways out that play one, so that the lock on the music
    /// doesn't hold it back.
    /// </summary>
    void EndBattles()
    {
        ResetBattleSettings();
        _autoBattleModule.OrNull()?.BattleEnd();
    }

    /// <summary>The player hears and sees everything again.</summary>
    void ResetBattleSettings()
    {
        // Cleared so that OnDestroyed doesn't do all this a second time.
        _hasLockedSound = false;
        _autoBattleModule.OrNull()?.StopUpdate();
        BattleConfig.HideBattleCamera.Set(false);
        SoundManager.Instance?.ResetPlayerSettings();
    }
}

/// <summary>
/// Opens main stage 1 directly for debugging; the load is started and not waited for.
/// </summary>
public sealed class QuestMainDebugStarter : PresenterDebugStarterBase
{
    protected override Task LoadAsync()
    {
        QuestMainPresenter.LoadAsync(new() { QuestStageMaster = MainQuestStageMaster.Get(1) }).Forget(); // until its story has been read
        return Task.CompletedTask;
    }
}
