namespace Kelm.Scene.Battle.Model;

/// <summary>All that a battle hands back.</summary>
public sealed class BattleResultData
{
    /// <summary>For a stage without a battle.</summary>
    public BattleResultData(bool isWin) => IsWin = isWin;

    public BattleResultData(BattleProvider provider)
    {
        IsWin = provider.ProgressManager.GetResult() == BattleResultType.Win;
        RestEnemies = [.. provider.CharaManager.Enemies.Where(static enemy => !enemy.Status.IsDead)];
        ClearTime = Math.Min(provider.BattleTime.Value, provider.ProgressManager.TimeLimitSec);
        ContinueCount = provider.SceneModel.ContinueCount;
        UnitModel = provider.UnitModel;
        QuirkyInvokeCounts = provider.QuirkyManager.GetInvokeCounts();
        BattleLog = provider.Logger?.Export();
        BattleDebug.SaveBattleLog(BattleLog);
    }

    public bool IsWin { get; }
    public uint ContinueCount { get; }
    /// <summary>Seconds, never more than the time limit.</summary>
    public float ClearTime { get; }
    public BattleUnitModel? UnitModel { get; }
    /// <summary>Those who are still alive.</summary>
    public BattleEnemyModel[]? RestEnemies { get; }
    /// <summary>By quirk master id; only those that fired.</summary>
    public IReadOnlyDictionary<uint, uint>? QuirkyInvokeCounts { get; }
    /// <summary>Null when no log was kept.</summary>
    public byte[]? BattleLog { get; }
}
