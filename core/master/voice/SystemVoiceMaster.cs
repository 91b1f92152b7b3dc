#nullable disable

/// <summary>Some recorded lines of a King, and where their files lie.</summary>
[Master, Index("CharaId", "Priority")]
public sealed partial class SystemVoiceCharaMaster(uint Id, uint CharaId, uint GroupId, string VoiceDirName, string VoiceFileFormat,
    SystemVoiceCharaCondition CharaCondition, uint CharaState, uint Priority);

[Master, Index("Timing", "GroupId")]
public sealed partial class SystemVoiceMaster(uint Id, uint GroupId, SystemVoiceTiming Timing, string VoiceId, uint ConditionValue);

public enum SystemVoiceCharaCondition
{
    None = 0,
    TyrantModeOff = 1,
    TyrantModeOn = 2,
}

public enum SystemVoiceTiming
{
    Undefined = 0,
    Title = 1,
    Sample = 2,
    BattleStart = 101,
    BattleNormalAttack = 102,
    BattleAutoSkill = 103,
    BattleActiveSkill = 104,
    BattleUnionSkill = 105,
    BattleTensionChaos = 107,
    BattleHit = 111,
    BattleWholeBarrier = 112,
    BattleWaveChange = 113,
    BattleWin = 121,
    BattleLose = 122,
    UnitEditChange = 201,
    UnitEditToBattle = 202,
    TrainingLevelUp = 211,
    TrainingGradeUp = 212,
    TrainingClosenessUp = 213,
}
