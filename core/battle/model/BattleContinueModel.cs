using Vintrel.Extensions;

namespace Kelm.Scene.Battle.Model;

/// <summary>What a battle goes on from: a lost attempt, or the strength that a boss has left.</summary>
public sealed class BattleContinueModel
{
    /// <summary>One short of the full gauge: whatever a King does fills it.</summary>
    const float ContinuedSkillGauge = BattleConstants.MaxSkillGauge - 1;

    readonly int _waveNum;
    readonly BattleEnemyContinueStatusModel[] _enemyStatusModels;

    /// <summary>Takes down the battle that has just been lost, before it is destroyed.</summary>
    public BattleContinueModel(IQuestStageMaster? stageMaster)
    {
        var provider = Internal.Provider;
        ContinueCount = provider.SceneModel.ContinueCount + 1;
        InitialUltGauge = BattleConstants.MaxUltGauge;
        _waveNum = provider.WaveManager.CurrentWave!.WaveNum;
        _enemyStatusModels = [.. provider.CharaManager.Enemies.Select(static (enemy, i) => new BattleEnemyContinueStatusModel(i, enemy.Status.Hp))];
        KingStatusModels = [.. provider.CharaManager.Kings.Select(king => new BattleKingContinueStatusModel(king.KingId, ContinuedSkillGauge,
            stageMaster is DungeonQuestStageMasterWrapper ? (Tension)king.Status.Tension.Value.Value : Tension.Normal))];
    }

    BattleContinueModel(int waveNum, BattleEnemyContinueStatusModel boss)
    {
        _waveNum = waveNum;
        _enemyStatusModels = [boss];
    }

    public uint ContinueCount { get; }
    /// <summary>Null is what every battle starts with.</summary>
    public float? InitialUltGauge { get; }
    /// <summary>Null when no battle was lost.</summary>
    public IReadOnlyList<BattleKingContinueStatusModel>? KingStatusModels { get; }

    /// <summary>Null unless the battle is against a boss who keeps his wounds.</summary>
    public static BattleContinueModel? Create(IBattleStartResponse response)
    {
        if (response.EventStrongBossInfo is not { } info) return null;
        int[] places = [.. response.Waves.Select(wave => wave.Enemies.FirstIndexOf(enemy => enemy.EnemyId == info.BossBattleEnemyData.EnemyId))];
        var wave = places.FirstIndexOf(place => place >= 0);
        return new(wave + 1, new(places[wave], (int)info.BossStatusInfo.BossRemainHp)
        {
            TriggerCount =
            {
                [TriggerSkillType.BossSpecialSkill] = info.BossStatusInfo.BossSpecialSkillGauge,
                [TriggerSkillType.BossWeakness] = info.BossStatusInfo.BossWeaknessGauge,
            },
        });
    }

    public bool IsClearedWave(int targetWaveNum) => targetWaveNum < _waveNum;
    public BattleEnemyContinueStatusModel[] GetEnemyContinueStatuses(int waveNum) => waveNum == _waveNum ? _enemyStatusModels : [];
}

public sealed record BattleKingContinueStatusModel(uint KingMasterId, float InitialSkillGauge, Tension InitialTension);

/// <param name="Index">The place in the wave, from 0.</param>
public sealed record BattleEnemyContinueStatusModel(int Index, int Hp)
{
    public Dictionary<TriggerSkillType, uint> TriggerCount { get; } = [];
}
