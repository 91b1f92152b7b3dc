/*
 * Carries out the battle commands of a story and holds the battle while the story needs it.
 * ExecuteADVScriptAsync turns a command's name into a task, and HandleEventAsync takes the
 * battle's events from the other side. The two meet in shared fields: a wait command leaves a
 * predicate, the event that fits removes it and starts a pause, and BATTLE_RESUME or BATTLE_EXIT
 * lowers the flag that keeps the pause. Initialize has to come first, since the pauses and actions
 * go through the provider it stores.
 */
using Kelm.ADV;
using Kelm.Presentation;
using Kelm.Scene.Battle;
using Kelm.Scene.Battle.Manager;
using Kelm.Scene.Battle.View;
using Kelm.UIParts.Popup;
using Vintrel.ADV;
using Data = Kelm.Scene.QuestMain.BattleControl.QuestMainBattleScriptDataResolver;

namespace Kelm.Scene.QuestMain.BattleControl;

/// <summary>
/// The hand of a story in the battle that it has begun. What the story waits for holds the battle, until the story lets it go on.
/// </summary>
public sealed class QuestMainBattleController : IBattleExternalController
{
    /// <summary>
    /// Highest wave a wait command can name. "BATTLE_WAIT_WAVE6_END" matches no round of the loop
    /// and falls through to the lookups after it.
    /// </summary>
    const int MaxWave = 5;

    [Live] ADVProvider _advProvider = null!;
    [Live] IBattleProviderAccessor _battleProvider = null!;
    /// <summary>
    /// One flag for all pauses, so a single resume ends each PauseAsync that is still waiting.
    /// </summary>
    bool _isWaitingBattleResume;
    /// <summary>
    /// Null while no command waits for an event. There is one slot, so a later wait takes the place
    /// of an earlier one.
    /// </summary>
    Predicate<IBattleControlEvent>? _waitingEventPredicate;
    IDisposable? _hideUIDisposable;

    public void Initialize(IBattleProviderAccessor provider) => _battleProvider = provider;

    public Task HandleEventAsync(IBattleControlEvent ev, CancellationToken token)
    {
        // Without a waiting command the call gives null, which is not true either, so the battle
        // gets a finished task and isn't held.
        if (_waitingEventPredicate?.Invoke(ev) != true) return Task.CompletedTask;
        // Emptying the slot lets WaitEventAsync end. PauseAsync raises its flag within this same
        // call, before its first await, so the resume that the story sends next finds a pause to
        // end.
        _waitingEventPredicate = null;
        return PauseAsync(token);
    }

    /// <summary>The story goes on when the task has ended.</summary>
    public Task ExecuteADVScriptAsync(ADVProvider provider, string scriptName, string? scriptData, CancellationToken token)
    {
        _advProvider = provider;
        switch (scriptName)
        {
            case "BATTLE_PAUSE":
                // Not awaited, because the story must go on to reach its own BATTLE_RESUME;
                // awaiting the pause here would block both.
                PauseAsync(token).Forget();
                return Task.CompletedTask;
            case "BATTLE_RESUME":
                _isWaitingBattleResume = false;
                return Task.CompletedTask;
            case "BATTLE_HIDE_GUARDIAN": return ExecuteHideGuardian();
            case "BATTLE_SHOW_GUARDIAN": return ExecuteShowGuardian();
            case "BATTLE_WAIT_READY": return WaitEventAsync<BattleControlEventBattleReady>(null, token);
            case "BATTLE_WAIT_END": return WaitEventAsync<BattleControlEventBattleEnd>(null, token);
            case "BATTLE_WAIT_ACTION": return WaitAllActionsAsync();
            case "BATTLE_EXIT": return ExitBattleAsync();
        }
        for (var wave = 1; wave <= MaxWave; wave++)
        {
            // The predicate runs after this method has returned and keeps this copy.
            // "BATTLE_WAIT_WAVE3_END" passes two rounds, matches in the third and then waits for
            // WaveNum 3.
            var number = wave;
            if (scriptName == $"BATTLE_WAIT_WAVE{wave}_START") return WaitEventAsync<BattleControlEventWaveStart>(ev => ev.WaveNum == number, token);
            if (scriptName == $"BATTLE_WAIT_WAVE{wave}_END") return WaitEventAsync<BattleControlEventWaveEnd>(ev => ev.WaveNum == number, token);
        }

        // Tried only after the fixed names. The two checks below compare just the beginning, so a
        // name with a suffix still fits, and a name that nothing accepts ends in the error popup.
        if (Data.TryCreateAction(scriptName, scriptData, out var action)) return ExecuteActionAsyncWithHideADV(action);
        if (scriptName.StartsWith("BATTLE_CHANGE_VIEW", StringComparison.Ordinal)) return ExecuteChangeViewAsync(Data.CreateChangeViewData(scriptData));
        if (scriptName.StartsWith("BATTLE_UI_CONTROL", StringComparison.Ordinal)) return ExecuteUIControlAsync(Data.CreateUIControlData(scriptData));
        return CommonPopup.ShowErrorAsync(scriptName);
    }

    IDisposable? HideADVView() => _advProvider.Get<ADVRootView>()?.HideWithUsing();

    /// <summary>
    /// The story's view is hidden only while the action runs; the using brings it back even if the
    /// action throws.
    /// </summary>
    async Task ExecuteActionAsyncWithHideADV(IBattleControlAction? action)
    {
        using var hide = HideADVView();
        await _battleProvider.ExecuteActionAsync(action);
    }

    async Task WaitEventAsync<T>(Predicate<T>? fits, CancellationToken token) where T : IBattleControlEvent
    {
        using var hide = HideADVView();
        // Without a condition the type alone decides: null != false is true. With one, an event of
        // the right type but another wave number leaves the slot filled.
        Predicate<IBattleControlEvent> mine = ev => ev is T wanted && fits?.Invoke(wanted) != false;
        // Kept in a local too, so that the cleanup can tell this wait's predicate from one that a
        // later command has put there.
        _waitingEventPredicate = mine;
        try { await Wait.While(() => _waitingEventPredicate != null, token); }
        finally
        {
            // A story that has left can't let the battle go on any more.
            if (_waitingEventPredicate == mine) _waitingEventPredicate = null;
        }
    }

    async Task PauseAsync(CancellationToken token)
    {
        _isWaitingBattleResume = true;
        // Released when the method is left, whether by a resume or by a cancelled wait.
        using var pause = _battleProvider.PauseWithUsing();
        await Wait.While(() => _isWaitingBattleResume, token);
    }

    async Task WaitAllActionsAsync()
    {
        const float afterglow = 0.8f, instant = 0.001f;
        using var hide = HideADVView();
        // Held to the end of the method: the remaining actions, the 0.8 seconds and the tiny step
        // of battle time all pass before this pause is released.
        using var pause = _battleProvider.PauseWithUsing();
        await _battleProvider.ExecuteActionAsync(new BattleControlWaitAllActions());
        await Wait.Seconds(afterglow);
        await _battleProvider.ExecuteActionAsync(new BattleControlAddTime { AddSeconds = instant });
    }

    static Task ExecuteHideGuardian()
    {
        BattleSceneView.Manager?.ToggleCharacterView(BattleCharacterType.Guardian, false);
        return Task.CompletedTask;
    }

    async Task ExecuteShowGuardian()
    {
        const float duration = 1.2f, speed = 800;
        using var hide = HideADVView();
        // With no battle view there is nobody to show, and the command simply ends. Otherwise the
        // guardian is switched on first, and the story waits until he has run to his place.
        if (BattleSceneView.Manager is not { } manager) return;
        manager.ToggleCharacterView(BattleCharacterType.Guardian, true);
        if (manager.GetGuardianView() is { } guardian) await BattleWaveChangeEffectView.RunCharactersToInitPositionAsync(guardian, duration, speed);
    }

    static Task ExecuteChangeViewAsync(Data.ChangeView? data)
    {
        // Takes the first enemy with this id; others who share it stay unchanged.
        var enemy = data == null ? null : BattleSceneView.Manager?.GetCharacterViewListAll()
            .FirstOrDefault(view => view.ViewModel?.Model is BattleEnemyModel model && model.EnemyMaster.EnemyId == data.EnemyId);
        if (enemy == null) return Task.CompletedTask;
        // Data can't be null here, since null data finds no enemy. HpGauge -1 skips this, 0
        // switches the gauge off and 1 on. Inactive objects are searched too, or a gauge once
        // hidden couldn't be found again.
        if (data!.HpGauge >= 0 && enemy.Object.GetComponentBelow<BattleHpGaugeViewCanvas>(inactiveToo: true) is { } gauge)
            gauge.Object.IsOn = data.HpGauge > 0;
        if (data.SkeletonSkin is { SkinName.Length: > 0 } skin)
            foreach (var skeleton in enemy.GetComponentsBelow<SkeletonAnimation>(inactiveToo: true))
                if (skeleton.Object.Name == skin.ObjectName) skeleton.SkinName = skin.SkinName;
        return Task.CompletedTask;
    }

    Task ExecuteUIControlAsync(Data.UIControlData? data)
    {
        if (data == null || BattleSceneView.Manager is not { } manager) return Task.CompletedTask;
        manager.ActiveMusicInfo(data.ActiveMusicInfo);
        var before = _hideUIDisposable;
        // The new hiding begins before the old one is disposed, so the two overlap and a part
        // hidden by both has no gap between them.
        _hideUIDisposable = manager.HideUIWithUsing((data.HideHeaderLeft ? BattleUIGroup.HeaderLeft : 0)
            | (data.HideHeaderRight ? BattleUIGroup.HeaderRight : 0) | (data.HideFooter ? BattleUIGroup.Footer : 0));
        before?.Dispose();
        return Task.CompletedTask;
    }

    /// <summary>The battle is gone from the screen at once, and counts as neither won nor lost.</summary>
    async Task ExitBattleAsync()
    {
        PresenterHelper.GetLoadedPresenter<BattlePresenter>().Object.IsOn = false;
        await _battleProvider.ExecuteActionAsync(new BattleControlExit());
        // Ends a pause still waiting for a resume, which the story may no longer send after
        // leaving the battle.
        _isWaitingBattleResume = false;
    }
}
