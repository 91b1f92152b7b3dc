/*
 * Gathers the figures of Kings and guardian while the battle runs. The character models write into
 * it as things happen; readers get the counts as live views but the logs as fresh arrays, which
 * don't grow afterwards.
 */
namespace Kelm.Scene.Battle;

/// <summary>What a King did in a battle.</summary>
public sealed class BattleReportKing
{
    readonly Dictionary<uint, uint> _kingSkillCounts = [];
    readonly Dictionary<uint, uint> _chaosSkillCounts = [];
    readonly List<uint> _tensionLog = [];
    readonly List<uint> _defeatLog = [];

    public int TotalHitDamageValue { get; set; }
    public int TotalRecoveredValue { get; set; }
    /// <summary>Of one skill use.</summary>
    public int MaxDamage { get; set; }
    /// <summary>By skill id.</summary>
    public IReadOnlyDictionary<uint, uint> KingSkillCounts => _kingSkillCounts;
    public IReadOnlyDictionary<uint, uint> ChaosSkillCounts => _chaosSkillCounts;
    /// <summary>The tension at the entrance and after every change.</summary>
    public uint[] TensionLog => [.. _tensionLog];
    public uint[] DefeatedEnemyIds => [.. _defeatLog];

    /// <summary>
    /// The concrete type decides where a skill is counted. Null and skills of other types are left
    /// out.
    /// </summary>
    public void AddSkillCount(IBattleCharacterSkill? skill)
    {
        if (skill is KingSkillMaster king) Count(_kingSkillCounts, king.SkillId);
        else if (skill is TriggerSkillMaster trigger) Count(_chaosSkillCounts, trigger.SkillId);

        // An id not seen before starts from 0, so its first use stores 1.
        static void Count(Dictionary<uint, uint> counts, uint id) => counts[id] = counts.GetValueOrDefault(id) + 1;
    }

    public void AddDefeatEnemy(EnemyMaster enemy) => _defeatLog.Add(enemy.EnemyId);
    /// <summary>
    /// Expects a tension of zero or more, since uint holds no negative value.
    /// </summary>
    public void AddTensionLog(int tension) => _tensionLog.Add((uint)tension);

    /// <summary>Adds the totals of another attempt or King.</summary>
    public void JoinReportValues(BattleReportKing report)
    {
        // Only these two totals are joined; maximum, skill counts and logs stay this report's own.
        TotalHitDamageValue += report.TotalHitDamageValue;
        TotalRecoveredValue += report.TotalRecoveredValue;
    }
}

public sealed class BattleReportGuardian
{
    public int TotalTookDamageValue { get; set; }
    public void Join(BattleReportGuardian report) => TotalTookDamageValue += report.TotalTookDamageValue;
}
