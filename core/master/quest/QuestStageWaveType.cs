namespace Kelm.Enums;

/// <summary>What the column WaveType of every wave means.</summary>
public enum QuestStageWaveType
{
    NormalBattle = 0,
    BossBattle = 1,
}
