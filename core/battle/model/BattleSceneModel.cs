namespace Kelm.Scene.Battle.Model;

/// <summary>What belongs to the battle and to no character: the ultimate gauges of both teams.</summary>
public sealed class BattleSceneModel
{
    readonly ReactiveValue<float> _kingGauge;
    readonly ReactiveValue<float> _enemyGauge = new();

    public BattleSceneModel(BattleProvider provider, BattleContinueModel? continueModel)
    {
        ContinueCount = continueModel?.ContinueCount ?? 0;
        _kingGauge = new(continueModel?.InitialUltGauge ?? provider.Context.UltGaugeDefault);
    }

    public uint ContinueCount { get; }
    public ReadOnlyReactiveValue<float> KingGaugeValue => _kingGauge;

    public bool IsMax(BattleTeam team) => GetGauge(team).Value >= BattleConstants.MaxUltGauge;

    /// <summary>Empties a full gauge. False when it wasn't full.</summary>
    public bool UseUltGauge(BattleTeam team)
    {
        if (!IsMax(team)) return false;
        GetGauge(team).Set(0);
        return true;
    }

    public void AddUltGauge(BattleTeam team, float value)
    {
        var gauge = GetGauge(team);
        gauge.Set(Math.Min(gauge.Value + value, BattleConstants.MaxUltGauge));
    }

    ReactiveValue<float> GetGauge(BattleTeam team) => team == BattleTeam.Antagonist ? _enemyGauge : _kingGauge;
}
