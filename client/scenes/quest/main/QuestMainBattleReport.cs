using Kelm.Scene.Battle;
using Kelm.Scene.Battle.Model;

namespace Kelm.Scene.QuestMain;

/// <summary>What the unit did in all battles of a run together.</summary>
public sealed class QuestMainBattleReport
{
    public BattleReportGuardian Guardian { get; } = new();

    /// <summary>By the King's id, in the order in which they first fought.</summary>
    public Dictionary<uint, BattleReportKing> Kings { get; } = [];
    public uint BattleCount { get; set; }

    public void AddResult(BattleUnitModel? unitModel)
    {
        if (unitModel == null) return;
        BattleCount++;
        if (unitModel.Guardian is { } guardian) Guardian.Join(guardian.Report);
        foreach (var king in unitModel.KingModels)
        {
            if (!Kings.TryGetValue(king.KingId, out var report)) Kings[king.KingId] = report = new();
            report.JoinReportValues(king.Report);
        }
    }
}
