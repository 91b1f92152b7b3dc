/*
 * Lets code read a wave's enemies whatever family its stage has.
 */
#nullable disable

public interface IQuestWaveEnemiesMaster
{
    uint WaveType { get; }
    uint[] EnemyIds { get; }
}
