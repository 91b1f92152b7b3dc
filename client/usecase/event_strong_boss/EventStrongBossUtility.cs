/*
 * Turns a finished battle into the boss's state for the next one, by looking for the boss among
 * the enemies that are left.
 */
using Kelm.Scene.Battle.Model;

namespace Kelm.UseCase.Quest;

public static class EventStrongBossUtility
{
    /// <summary>What the strong boss takes along into his next battle: nothing when he fell. None for a battle without one.</summary>
    public static EventStrongBossStatusInfo? CreateResultStrongBossInfo(uint strongBossEnemyId, BattleResultData resultData)
    {
        // 0 stands for no boss, which must stay apart from a fallen one: the first gives null, the
        // second an info with its default values.
        if (strongBossEnemyId == 0) return null;
        if (resultData.RestEnemies?.FirstOrDefault(enemy => enemy.EnemyMaster.EnemyId == strongBossEnemyId) is not { } boss) return new();
        return new()
        {
            BossRemainHp = (uint)boss.Status.Hp,
            BossSpecialSkillGauge = GaugeOf(boss.TriggerSpecialSkill),
            BossWeaknessGauge = GaugeOf(boss.TriggerWeakness),
        };
    }

    /// <summary>
    /// A missing boss becomes id 0 and so ends in null.
    /// </summary>
    internal static EventStrongBossStatusInfo? CreateResultStrongBossInfo(EventStrongBossInfo? boss, BattleResultData resultData) =>
        CreateResultStrongBossInfo(boss?.BossBattleEnemyData.EnemyId ?? 0, resultData);

    /// <summary>
    /// Only the first counter is read; no trigger, no list or an empty one gives 0.
    /// </summary>
    static uint GaugeOf(BattleTriggerModel? trigger) => trigger?.CounterList is [var counter, ..] ? counter.ViewValue.Value : 0;
}
