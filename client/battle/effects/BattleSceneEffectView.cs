using Vintrel.Extensions;

namespace Kelm.Scene.Battle.View;

/// <summary>Hands each effect on the whole stage to the view that plays it.</summary>
public sealed class BattleSceneEffectView : Component, IBattleSceneEffectView
{
    const string WaveChangeLayer = "BattleField_WaveChange";

    readonly BattleWaveChangeEffectView _waveChangeEffectView = null!;
    readonly BattleFieldSpotlightView _spotlightView = null!;
    readonly BattleStartAnimationView _startAnimationView = null!;
    readonly BattleWinAnimationView _winAnimationView = null!;
    readonly BattleLoseAnimationView _loseAnimationView = null!;
    readonly BattleLoseAnimationView _timeUpAnimationView = null!;
    readonly BattleScreenColorEffectView _screenColorEffectView = null!;
    readonly BattleScreenCrisisView _crisisView = null!;
    int _playingCutInCount;

    public bool IsPlayingAnyCutIn() => _playingCutInCount > 0;

    public Task InitializeAsync(BattleSceneViewModel viewModel) => Wait.All(
        _waveChangeEffectView.InitializeAsync(), _spotlightView.InitializeAsync(), _startAnimationView.InitializeAsync(), _winAnimationView.InitializeAsync(),
        _loseAnimationView.InitializeAsync(), _timeUpAnimationView.InitializeAsync(), _screenColorEffectView.InitializeAsync(), _crisisView.InitializeAsync(viewModel));

    public void InitializeOnDebug() => _startAnimationView.Hide();

    public Task ActiveSkillCutInAsync(IBattleCharacterViewModel viewModel, IBattleCharacterSkill skill, CancellationToken ct) => Wait.Seconds(1, ct);
    public Task UltimateSkillCutInAsync(IBattleCharacterViewModel viewModel, BattleActionTimelineType type, CancellationToken ct) => Task.CompletedTask;
    public Task TyrantSkillCutInAsync(BattleCharacterView target, CancellationToken ct) => Wait.Seconds(1, ct);
    public Task UnionSkillCutInAsync(BattleUnionSkillModel.Executor unionSkill, CancellationToken ct) => Wait.Seconds(1, ct);
    public Task ShowFullScreenEffectAsync(Color fadeOut, Func<Task> backgroundTask, Color fadeIn, CancellationToken ct) => Task.CompletedTask;

    public Task WaveStartAsync(BattleWaveStartData data)
    {
        if (data.WaveModel is not { WaveNum: > 1 } wave) return data.WaveModel is { IsBossBattle: true } ? BossStartAsync(data) : NormalStartAsync(data);
        _startAnimationView.Hide();
        return wave.IsBossBattle ? _waveChangeEffectView.WaveStartBossAsync(data) : _waveChangeEffectView.WaveStartAsync(data);
    }

    public Task WaveExitAsync(IBattleWaveModel? waveModel, int waveMax) => _waveChangeEffectView.WaveExitAsync(waveModel, waveMax);
    public void SetSpotlight(SpotlightViewOption option, BattleCharacterView[] targets) => _spotlightView.SetTargets(option, targets);
    public void ClearSpotlight() => _spotlightView.Clear();

    public Task PlayBattleResultAnimationAsync(BattleResultType resultType) => resultType switch
    {
        BattleResultType.Win => _winAnimationView.ShowAsync(),
        BattleResultType.GameOver => _loseAnimationView.ShowAsync(),
        BattleResultType.Timeout => _timeUpAnimationView.ShowAsync(),
        _ => Task.CompletedTask,
    };

    public Task ColorEffectAsync(ScreenColorEffectProperties properties, CancellationToken ct) => _screenColorEffectView.ShowAsync(properties, ct);

    public Task<CardMaster.UltimateSkillData> SelectUltimateSkillAsync(BattleKingViewModel kingViewModel) => Task.FromResult(kingViewModel.KingModel.EnableUltimateSkills.First!);
    public void ActiveMusicInfo(bool active) { }

    async Task NormalStartAsync(BattleWaveStartData data)
    {
        await _startAnimationView.ShowAsync(withFocus: true);
        data.OnEnemyAppearCallback?.Invoke();
    }

    /// <summary>The banner drops before the blur behind which the boss waits.</summary>
    async Task BossStartAsync(BattleWaveStartData data)
    {
        var layer = _startAnimationView.Object.Layer;
        _startAnimationView.Object.SetLayerRecursively(WaveChangeLayer);
        try
        {
            _waveChangeEffectView.ReadyBattleStartBossAppear();
            await _startAnimationView.ShowAsync(withFocus: false);
            await Wait.Delay(500);
            await _waveChangeEffectView.WaveStartBossAsync(data);
        }
        finally
        {
            if (_startAnimationView) _startAnimationView.Object.SetLayerRecursively(layer);
        }
    }

    /// <summary>Counts as a cut-in on the screen as long as it lasts.</summary>
    async Task WrapCutInTask(Task task)
    {
        _playingCutInCount++;
        try { await task; }
        finally { _playingCutInCount--; }
    }
}
