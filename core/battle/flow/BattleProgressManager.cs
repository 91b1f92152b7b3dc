/*
 * Drives a battle with two loops that share the result and the provider's pause state. Start opens
 * both: Tick moves the clock and the characters' waiting on each frame, while ProgressAsync runs
 * the opening, then a loop that ends the battle, changes the wave or starts an action, and last
 * the ending. Both loops work while the result is Running, so a result set from outside stops them
 * at their next check. Steps inside PauseWithUsing hold back Tick and new actions. Destroy cancels
 * the token, and then the ending is skipped.
 */
using Kelm.Extensions;

namespace Kelm.Scene.Battle.Manager;

/// <summary>Runs a battle: its clock, its waves and its end. At most one action starts in a frame.</summary>
public sealed partial class BattleProgressManager(BattleProvider provider, uint timeLimitSec) : IBattleProgressManager
{
    readonly ReactiveValue<float> _battleTime = new();
    readonly CancellationTokenSource _cts = new();
    BattleResultType _battleResult;

    public ReadOnlyReactiveValue<float> BattleTime => _battleTime;
    public uint TimeLimitSec { get; } = timeLimitSec;
    public CancellationToken CancellationToken => _cts.Token;

    public BattleResultType GetResult() => _battleResult;
    public void SetResult(BattleResultType result) => _battleResult = result;
    /// <summary>
    /// Asks for no pause, so a script can move the clock while Tick stands still. With a limit of
    /// 90, adding 1 at 89.5 gives 90.5, and the next pass ends in Timeout.
    /// </summary>
    public void AddTime(float addSeconds) => _battleTime.Set(_battleTime.Value + addSeconds);

    /// <summary>Ends everything that still waits in this battle.</summary>
    public void Destroy() => _cts.Cancel();

    public Task ReadyAsync() => provider.WaveManager.CurrentWave?.ReadyAsync(CancellationToken) ?? Task.CompletedTask;

    /// <param name="isDebugMode">Only the clock and the characters' waiting run.</param>
    public void Start(bool isDebugMode)
    {
        // The streams of the frame come before waiting tasks: the clock moves first, then the battle looks at it.
        Observable.EveryUpdate().Subscribe(_ => Tick(Time.Delta)).AddTo(provider.Disposable);
        // Runs within this call up to its first unfinished await, so the view model has to be
        // injected before.
        if (!isDebugMode) ProgressAsync(CancellationToken).Forget();
    }

    void Tick(float deltaTime)
    {
        if (provider.IsActionPending() || _battleResult != BattleResultType.Running) return;
        AddTime(deltaTime);
        var characters = provider.GetCharacterModelList();
        // By index, so a change of the list during Update doesn't throw as an enumerator would.
        for (var i = 0; i < characters.Count; i++) characters[i].Update(deltaTime);
    }

    async Task ProgressAsync(CancellationToken token)
    {
        provider.ViewModel.BattleStart();
        try
        {
            await MainProgressAsync(token);
        }
        catch (Exception e) when (!token.IsCancellationRequested)
        {
            Log.Exception(e);
            // The main loop is gone, so something outside, such as Retire, has to set a result
            // before BattleEnd is reported. If one is already set, this passes at once.
            await Wait.While(() => _battleResult == BattleResultType.Running, token);
        }
        provider.ViewModel.BattleEnd(_battleResult);
    }

    async Task MainProgressAsync(CancellationToken token)
    {
        await StartBattleAsync(token);
        while (_battleResult == BattleResultType.Running)
        {
            // Checked before the win: when the last wave is cleared but the time is over in the
            // same pass, the result is Timeout. Exactly the limit isn't over yet.
            if (_battleTime.Value > TimeLimitSec)
            {
                _battleResult = BattleResultType.Timeout;
                break;
            }
            _extraTasks.RemoveAll(static task => task.IsCompleted);
            if (!provider.IsActionPending())
            {
                // Comes before the wave change, which needs a next wave. Without a current wave
                // this is false, and the battle runs until the time or a result from outside ends
                // it.
                if (provider.WaveManager.IsClearAll())
                {
                    _battleResult = BattleResultType.Win;
                    break;
                }
                if (provider.WaveManager.CurrentWave is { IsCleared: true } cleared)
                {
                    await ChangeWaveAsync(cleared, token);
                    continue; // a script may have paused or ended the battle meanwhile
                }
                provider.CharaManager.GetNextActionChara()?.StartNextAction();
            }
            await Wait.NextFrame();
            // NextFrame gets no token, so without this the loop would go on after Destroy.
            token.ThrowIfCancellationRequested();
        }
        await EndBattleAsync(token);
    }

    async Task StartBattleAsync(CancellationToken token)
    {
        var waves = provider.WaveManager;
        while (waves.CurrentWave is { IsSkipWave: true } skipped)
        {
            // True for the skipped wave right before one that is fought. With waves 1 and 2
            // skipped and 3 fought it is false, then true, and wave 3 is made ready here because
            // ReadyAsync saw wave 1.
            var isLastSkipWave = skipped.NextWave is { IsSkipWave: false };
            await skipped.ExitAsync(token, isLastSkipWave);
            var next = waves.ToNextWave();
            if (isLastSkipWave) await next!.ReadyAsync(token);
        }
        using (provider.PauseWithUsing()) await waves.CurrentWave!.StartAsync(token, () => ExecuteEnemyPassiveSkill(token));
        using (provider.PauseWithUsing()) await HandleEventAsync(new BattleControlEventBattleReady(), token);
        if (!provider.Rule.IsSkipBattleStart)
            using (provider.PauseWithUsing()) await ExecuteKingPassiveSkillAsync(token);
        provider.EventManager.BattleStart.Observer?.OnNext(Unit.Default);
        await HandleEventAsync(new BattleControlEventWaveStart(1), token);
        InitializeFirstWaitTime();
    }

    async Task ChangeWaveAsync(BattleStageWaveModel cleared, CancellationToken token)
    {
        BattleStageWaveModel next;
        using (provider.PauseWithUsing())
        {
            await WaitAllCharaActions();
            BattleStaticEventHandler.OnWaveChange();
            await HandleEventAsync(new BattleControlEventWaveEnd(cleared.WaveNum), token);
            await cleared.ExitAsync(token, true);
            // Not null: the main loop has already sent a cleared wave without a successor to the
            // win.
            next = provider.WaveManager.ToNextWave()!;
            await next.ReadyAsync(token);
            await next.StartAsync(token, () => ExecuteEnemyPassiveSkill(token));
            provider.QuirkyManager.OnWaveStart();
        }
        // Outside the pause, so the clock can run again while the controller handles this.
        await HandleEventAsync(new BattleControlEventWaveStart(next.WaveNum), token);
    }

    async Task EndBattleAsync(CancellationToken token)
    {
        provider.EventManager.BattleEnd.Observer?.OnNext(Unit.Default);
        await WaitAllCharaActions();
        if (provider.WaveManager.CurrentWave is { } wave) await HandleEventAsync(new BattleControlEventWaveEnd(wave.WaveNum), token);
        await HandleEventAsync(new BattleControlEventBattleEnd(), token);
    }

    /// <summary>The entrance of the unit: one King calls out, the guardians enter one by one, then all Kings together.</summary>
    async Task ExecuteKingPassiveSkillAsync(CancellationToken token)
    {
        var characters = provider.CharaManager;
        characters.Kings.Random()?.PlayVoice(SystemVoiceTiming.BattleStart);
        // A copy, because the list may change while an entrance is awaited.
        foreach (var guardian in characters.Guardians.ToArray()) await guardian.DoAppearAsync(token);
        await Wait.All(characters.Kings.ConvertAll(king => king.DoAppearAsync(token)));
    }

    /// <summary>The entrance of the wave's enemies, which the battle doesn't wait for.</summary>
    void ExecuteEnemyPassiveSkill(CancellationToken token) => AddExtraTask(Wait.All(
        provider.CharaManager.Enemies.FindAll(static enemy => !enemy.Status.IsDead && enemy.ViewModel != null)
            .ConvertAll(enemy => enemy.DoAppearAsync(token))));

    /// <summary>The fastest begin.</summary>
    void InitializeFirstWaitTime()
    {
        SetFirstWaitTimes(provider.CharaManager.Kings, BattleConstants.FirstWtKingStart, BattleConstants.FirstWtKingSpan);
        SetFirstWaitTimes(provider.CharaManager.Enemies, BattleConstants.FirstWtEnemyStart, BattleConstants.FirstWtEnemySpan);
    }

    /// <summary>
    /// Equal speeds keep the order of the list. From 1 with a span of 0.5, speeds of 30, 20 and 10
    /// wait 1, 1.5 and 2.
    /// </summary>
    static void SetFirstWaitTimes(IEnumerable<BattleCharacterModelBase> characters, float waitTime, float span)
    {
        foreach (var chara in characters.OrderByDescending(static chara => chara.Status.FinalParameter.Speed))
        {
            chara.SetFirstWaitTime(waitTime);
            waitTime += span;
        }
    }

    Task HandleEventAsync(IBattleControlEvent ev, CancellationToken token) =>
        provider.ExternalController?.HandleEventAsync(ev, token) ?? Task.CompletedTask;
}
