/*
 * Holds one wave of a battle and takes it through ReadyAsync, StartAsync and ExitAsync, in that
 * order. The constructor fixes the enemies, the field and the music; ReadyAsync hands the enemies
 * to the context, the view model and the character manager, and ExitAsync takes the same enemies
 * out of the manager. Waves form a chain through NextWave, by which a wave that ends can start the
 * music of a boss that follows.
 */
using Kelm.Common.Sound;
using Kelm.Core.Sound;

namespace Kelm.Scene.Battle.Model;

/// <summary>One wave of enemies, with its field and its music.</summary>
public sealed class BattleStageWaveModel : IBattleWaveModel
{
    readonly BattleProvider _provider = Internal.Provider;
    readonly BattleEnemyModel[] _enemies;
    readonly QuestFieldMaster _field;
    readonly string _bgmName;

    /// <param name="isSkipWave">Won already in an earlier attempt: there is nobody left.</param>
    public BattleStageWaveModel(BattleStageWaveData data, int waveNum, BattleStageWaveModel? nextWave, bool isSkipWave,
        IEnumerable<BattleEnemyContinueStatusModel>? enemyContinueStatusModels)
    {
        // An enemy finds its saved status by its place in data.Enemies: the third takes the status
        // whose Index is 2, or null if none matches. A skipped wave gets an empty array, so
        // IsCleared is true for it at once.
        _enemies = isSkipWave ? [] : [.. data.Enemies.Select((enemy, i) =>
            new BattleEnemyModel(enemy, enemyContinueStatusModels?.FirstOrDefault(status => status.Index == i)))];
        _field = QuestFieldMaster.Get(data.FieldId);
        _bgmName = string.IsNullOrEmpty(data.BgmResourceName) ? _field.GetDefaultBgmName((QuestStageWaveType)data.WaveType) : data.BgmResourceName;
        NextWave = nextWave;
        WaveNum = waveNum;
        IsBossBattle = (QuestStageWaveType)data.WaveType == QuestStageWaveType.BossBattle;
        IsSkipWave = isSkipWave;
    }

    public BattleStageWaveModel? NextWave { get; }
    public int WaveNum { get; }
    public bool IsBossBattle { get; }
    public bool IsSkipWave { get; }

    public bool IsCleared => !IsExistAliveEnemy();
    public bool IsExistAliveEnemy() => Array.Exists(_enemies, static enemy => !enemy.Status.IsDead);

    public void StartBGM()
    {
        if (SoundManager.Instance?.BGMPlayer is { } player) SoundHelper.Play(player, _bgmName);
    }

    /// <summary>Brings the field and the enemies.</summary>
    public async Task ReadyAsync(CancellationToken token)
    {
        _provider.Logger?.Add(new BattleLog.WaveChange { FieldId = _field.FieldId, WaveNum = WaveNum });
        _provider.Context.UpdateOnChangeWave(_enemies);
        // A plain later wave starts no music of its own and leaves the current track running.
        if (IsBossBattle || WaveNum == 1) StartBGM();
        _provider.ViewModel.UpdateEnemies(_enemies);
        _provider.ViewModel.UpdateField(_field);
        // Runs before the new enemies are added, so OnWaveChange reaches just the characters who
        // were there already.
        foreach (var chara in _provider.CharaManager.GetCharacterModelList().ToArray()) chara.Status.OnWaveChange();
        foreach (var enemy in _enemies) _provider.CharaManager.AddCharacter(enemy);
        await WaitForScreen(_provider.ViewModel.WaitForLoading(), token);
    }

    public Task StartAsync(CancellationToken token, Action onEnemyAppear) => WaitForScreen(_provider.ViewModel.StartWaveAsync(new()
    {
        WaveModel = this,
        MaxWaveNum = _provider.WaveManager.MaxWaveNum,
        OnEnemyAppearCallback = onEnemyAppear,
    }), token);

    /// <summary>Takes the enemies away. The music of a boss begins before he is seen.</summary>
    public async Task ExitAsync(CancellationToken token, bool isPlayAnimation)
    {
        if (NextWave?.IsBossBattle == true) NextWave.StartBGM();
        if (isPlayAnimation) await WaitForScreen(_provider.ViewModel.ExitWaveAsync(NextWave), token);
        // Comes after the animation, so that the enemies stay registered while they are still
        // seen.
        foreach (var enemy in _enemies) _provider.CharaManager.RemoveCharacter(enemy);
        await WaitForScreen(_provider.ViewModel.WaitForLoading(), token);
    }

    /// <summary>The screen doesn't know when the battle is given up.</summary>
    static async Task WaitForScreen(Task shown, CancellationToken token)
    {
        // The token can't cut the wait short. A cancellation surfaces as an exception once the
        // screen has finished.
        await shown;
        token.ThrowIfCancellationRequested();
    }
}
