/*
 * Holds the format of a boss's level: 30 reads Lv.30.
 */
namespace Kelm.EventBoss;

[MasterStringHolder]
public static class EventBossStageInfoStrings
{
    public static readonly MasterString BossLevel = "Lv.{0}";
}
