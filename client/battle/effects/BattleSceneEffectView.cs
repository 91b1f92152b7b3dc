/*
 * Passes effects on the whole stage to their views and decides which of them run. Cut-ins go
 * through PlayCutInAsync, which counts them for IsPlayingAnyCutIn and cuts them short when the
 * battle's camera is hidden. WaveStartAsync chooses between the opening banner and the wave
 * change, and PlayBattleResultAnimationAsync picks the view for the outcome. InitializeAsync
 * prepares the views that are switched on by these calls, so it has to come first.
 */
using Kelm.UseCase.GameOption;
using Vintrel.Extensions;

namespace Kelm.Scene.Battle.View;

/// <summary>Hands each effect on the whole stage to the view that plays it.</summary>
public sealed class BattleSceneEffectView : Component, IBattleSceneEffectView
{
    const string WaveChangeLayer = "BattleField_WaveChange";
    const float AspectRatio_16_9 = 16 / 9f, AspectRatio_4_3 = 4 / 3f;

    /// <summary>On a narrow screen the cut-in stands this much nearer to the middle.</summary>
    const float AdjustPositionValue = 1;

    readonly BattleWaveChangeEffectView _waveChangeEffectView = null!;
    /// <summary>
    /// The nullable views may be absent from a scene. Initialization skips them, and their methods
    /// have a way to go on without them.
    /// </summary>
    readonly BattleActiveSkillCutInView? _activeSkillCutInView;
    readonly BattleUnionSkillCutInView? _unionSkillCutInView;
    readonly BattleUltSkillCutInView? _ultVelorinCutInView, _ultSacredCutInView, _ultTyrantCutInView;
    readonly BattleTyrantSkillCutInView? _tyrantSkillCutInView;
    readonly BattleUltSkillFieldEffectView _ultSkillFieldEffectView = null!;
    readonly BattleFullScreenEffectView? _fullScreenEffectView;
    readonly BattleFieldSpotlightView _spotlightView = null!;
    readonly BattleStartAnimationView _startAnimationView = null!;
    readonly BattleWinAnimationView _winAnimationView = null!;
    readonly BattleLoseAnimationView _loseAnimationView = null!;
    /// <summary>
    /// The same class as for a defeat, but a separate object with its own clip.
    /// </summary>
    readonly BattleLoseAnimationView _timeUpAnimationView = null!;
    readonly BattleScreenColorEffectView _screenColorEffectView = null!;
    readonly BattleScreenCrisisView _crisisView = null!;
    readonly BattleUltSkillSelectionView _ultSkillSelectionView = null!;
    /// <summary>
    /// A count and not a flag, as cut-ins can overlap: when two play and one ends, 1 is left and
    /// IsPlayingAnyCutIn stays true.
    /// </summary>
    int _playingCutInCount;

    /// <summary>
    /// Read anew for each cut-in, so a changed option holds from the next one on. Active and union
    /// skills heed it; ultimate and tyrant skills don't.
    /// </summary>
    static bool ShowsSkillCutIns => GameOptionUseCaseFactory.Create().BattleSettings.IsSkillCutin.Value;

    public bool IsPlayingAnyCutIn() => _playingCutInCount > 0;

    /// <summary>
    /// Starts the views' initialization together and completes when the last one is done.
    /// </summary>
    public Task InitializeAsync(BattleSceneViewModel viewModel) => Wait.All(
        _waveChangeEffectView.InitializeAsync(),
        _activeSkillCutInView.OrNull()?.InitializeAsync() ?? Task.CompletedTask,
        _unionSkillCutInView.OrNull()?.InitializeAsync() ?? Task.CompletedTask,
        _tyrantSkillCutInView.OrNull()?.InitializeAsync() ?? Task.CompletedTask,
        _ultSkillFieldEffectView.InitializeAsync(viewModel),
        _fullScreenEffectView.OrNull()?.InitializeAsync() ?? Task.CompletedTask,
        _spotlightView.InitializeAsync(),
        _startAnimationView.InitializeAsync(),
        _winAnimationView.InitializeAsync(),
        _loseAnimationView.InitializeAsync(),
        _timeUpAnimationView.InitializeAsync(),
        _screenColorEffectView.InitializeAsync(),
        _crisisView.InitializeAsync(viewModel),
        _ultSkillSelectionView.InitializeAsync());

    public void RehearseWaveChange() => _waveChangeEffectView.Rehearse();

    public void InitializeOnDebug() => _startAnimationView.Hide();

    public Task ActiveSkillCutInAsync(IBattleCharacterViewModel viewModel, IBattleCharacterSkill skill, CancellationToken ct)
    {
        if (!ShowsSkillCutIns) return Task.CompletedTask;
        // With cut-ins switched on but no view for them, a second's pause takes the place of the
        // cut-in.
        if (!_activeSkillCutInView) return Wait.Seconds(1, ct);
        // Done before each play, so a changed screen size is taken into account.
        PositionAdjustByAspectRatio(_activeSkillCutInView.Transform);
        return PlayCutInAsync(token => _activeSkillCutInView.PlayAsync(viewModel, skill, token), ct);
    }

    /// <summary>
    /// The type selects one of three views. Without one it completes at once, with no pause in its
    /// place.
    /// </summary>
    public Task UltimateSkillCutInAsync(IBattleCharacterViewModel viewModel, BattleActionTimelineType type, CancellationToken ct) =>
        type.Choose(_ultVelorinCutInView, _ultSacredCutInView, _ultTyrantCutInView).OrNull() is { } view
            ? PlayCutInAsync(token => view.PlayAsync(viewModel, BattleUltSkillCutInType.ReadyEffect, token), ct)
            : Task.CompletedTask;

    public Task TyrantSkillCutInAsync(BattleCharacterView target, CancellationToken ct) =>
        _tyrantSkillCutInView ? PlayCutInAsync(token => _tyrantSkillCutInView.PlayAsync(target, token), ct) : Wait.Seconds(1, ct);

    public Task UnionSkillCutInAsync(BattleUnionSkillModel.Executor unionSkill, CancellationToken ct) =>
        !ShowsSkillCutIns ? Task.CompletedTask
        : _unionSkillCutInView ? PlayCutInAsync(token => _unionSkillCutInView.PlayAsync(unionSkill, token), ct) : Wait.Seconds(1, ct);

    public Task ShowFullScreenEffectAsync(Color fadeOut, Func<Task> backgroundTask, Color fadeIn, CancellationToken ct) =>
        _fullScreenEffectView ? _fullScreenEffectView.PlayAsync(fadeOut, backgroundTask, fadeIn, ct) : Task.CompletedTask;

    public Task WaveStartAsync(BattleWaveStartData data)
    {
        // The first wave, or none at all, opens with the start banner; a missing wave counts as a
        // normal start. From the second wave on the banner is hidden and the wave change view
        // takes over.
        if (data.WaveModel is not { WaveNum: > 1 } wave) return data.WaveModel is { IsBossBattle: true } ? BossStartAsync(data) : NormalStartAsync(data);
        _startAnimationView.Hide();
        return wave.IsBossBattle ? _waveChangeEffectView.WaveStartBossAsync(data) : _waveChangeEffectView.WaveStartAsync(data);
    }

    public Task WaveExitAsync(IBattleWaveModel? waveModel, int waveMax) => _waveChangeEffectView.WaveExitAsync(waveModel, waveMax);
    public void SetSpotlight(SpotlightViewOption option, BattleCharacterView[] targets) => _spotlightView.SetTargets(option, targets);
    public void ClearSpotlight() => _spotlightView.Clear();

    public Task PlayBattleResultAnimationAsync(BattleResultType resultType)
    {
        // The music info goes first, so that it doesn't stand beside the result.
        ActiveMusicInfo(false);
        _winAnimationView.Object.IsOn = _loseAnimationView.Object.IsOn = _timeUpAnimationView.Object.IsOn = false; // a story may have shown another
        return resultType switch
        {
            BattleResultType.Win => _winAnimationView.ShowAsync(),
            BattleResultType.GameOver => _loseAnimationView.ShowAsync(),
            BattleResultType.Timeout => _timeUpAnimationView.ShowAsync(),
            _ => Task.CompletedTask,
        };
    }

    public Task ColorEffectAsync(ScreenColorEffectProperties properties, CancellationToken ct) => _screenColorEffectView.ShowAsync(properties, ct);

    public Task<CardMaster.UltimateSkillData> SelectUltimateSkillAsync(BattleKingViewModel kingViewModel) => _ultSkillSelectionView.SelectAsync(kingViewModel);
    public void ActiveMusicInfo(bool active) => _ultSkillFieldEffectView.ActiveMusicInfo(active);

    /// <summary>
    /// Slides the cut-in between X 0 at 16:9 or wider and X 1 at 4:3 or narrower. At 3:2 the width
    /// is (1.5 - 1.333) / 0.444 = 0.375, so X becomes 0.625. X is set, not added to, so repeated
    /// calls don't shift it further.
    /// </summary>
    static void PositionAdjustByAspectRatio(Transform transform)
    {
        var width = Math.Clamp(((float)Screen.Width / Screen.Height - AspectRatio_4_3) / (AspectRatio_16_9 - AspectRatio_4_3), 0, 1);
        transform.LocalPosition = transform.LocalPosition with { X = AdjustPositionValue * (1 - width) };
    }

    async Task NormalStartAsync(BattleWaveStartData data)
    {
        await _startAnimationView.ShowAsync(withFocus: true);
        // The enemies are announced after the banner has gone.
        data.OnEnemyAppearCallback?.Invoke();
    }

    /// <summary>The banner drops before the blur behind which the boss waits.</summary>
    async Task BossStartAsync(BattleWaveStartData data)
    {
        // Remembers the layer of the banner's root, which is given to the whole banner again at
        // the end.
        var layer = _startAnimationView.Object.Layer;
        _startAnimationView.Object.SetLayerRecursively(WaveChangeLayer);
        try
        {
            // Comes before the banner, so that the boss's entrance is prepared while the banner
            // plays.
            _waveChangeEffectView.ReadyBattleStartBossAppear();
            await _startAnimationView.ShowAsync(withFocus: false);
            await Wait.Delay(500);
            // The data goes along whole; the callback for the enemies' appearance isn't invoked
            // here.
            await _waveChangeEffectView.WaveStartBossAsync(data);
        }
        finally
        {
            // The layer is put back even if a step throws. The view may have been destroyed during
            // the waits, hence the check.
            if (_startAnimationView) _startAnimationView.Object.SetLayerRecursively(layer);
        }
    }

    /// <summary>
    /// Counts as a cut-in on the screen as long as it lasts. It ends when the battle's camera is switched off: what hangs on the camera
    /// stands still then, and the battle would wait for it.
    /// </summary>
    async Task PlayCutInAsync(Func<CancellationToken, Task> play, CancellationToken ct)
    {
        // Cancelled by the caller's token or by the hidden camera. The catch below swallows a
        // cancellation as long as the caller's token isn't cancelled; when it is, the exception
        // goes on to the caller.
        using var seen = CancellationTokenSource.CreateLinkedTokenSource(ct);
        // Declared after the source and so disposed before it: the subscription can't cancel a
        // source that is already disposed.
        using var camera = BattleConfig.HideBattleCamera.Where(static isHidden => isHidden).Subscribe(_ => seen.Cancel());
        // Raised right before the try, so the finally lowers it once whether the cut-in ends, is
        // cancelled or fails.
        _playingCutInCount++;
        try { await play(seen.Token); }
        catch (OperationCanceledException) when (!ct.IsCancellationRequested) { }
        finally { _playingCutInCount--; }
    }
}
