#nullable disable

/// <summary>An event about one strong boss.</summary>
[Master]
public sealed partial class StrongBossEventMaster(uint EventId, uint BossChallengeCountPerDay, uint ChallengeMinute,
    uint ScoreEventResourceId, uint NormalScoreRate, uint HardScoreRate, uint ExtraScoreRate, string Caution, uint TimeScoreMaxPlaySeconds,
    uint TimeScoreDifficultyBase, uint HpScoreBase, uint ClearScoreBase);
