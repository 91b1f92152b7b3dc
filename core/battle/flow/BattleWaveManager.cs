namespace Kelm.Scene.Battle.Manager;

/// <summary>The waves of enemies, one after the other.</summary>
public sealed class BattleWaveManager
{
    public BattleWaveManager(BattleStageWaveData[] waveDataArray, BattleContinueModel? continueModel)
    {
        // From the last to the first: each wave knows the next.
        for (var waveNum = waveDataArray.Length; waveNum > 0; waveNum--)
            CurrentWave = new(waveDataArray[waveNum - 1], waveNum, CurrentWave,
                continueModel?.IsClearedWave(waveNum) == true, continueModel?.GetEnemyContinueStatuses(waveNum));
        MaxWaveNum = waveDataArray.Length;
    }

    /// <summary>Null after the last wave, and in a battle without waves, which only tools start.</summary>
    public BattleStageWaveModel? CurrentWave { get; set; }
    public int MaxWaveNum { get; }

    public bool IsClearAll() => CurrentWave is { NextWave: null, IsCleared: true };

    public BattleStageWaveModel? ToNextWave() => CurrentWave = CurrentWave?.NextWave;
}
