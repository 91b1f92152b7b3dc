#nullable disable
using Vintrel.Helpers;

/// <summary>Some recorded lines of a King, and where their files lie.</summary>
[Master, Index("CharaId", "Priority")]
public sealed partial class SystemVoiceCharaMaster(uint Id, uint CharaId, uint GroupId, string VoiceDirName, string VoiceFileFormat,
    SystemVoiceCharaCondition CharaCondition, uint CharaState, uint Priority);

[Master, Index("Timing", "GroupId")]
public sealed partial class SystemVoiceMaster(uint Id, uint GroupId, SystemVoiceTiming Timing, string VoiceId, uint ConditionValue)
{
    /// <summary>Without a word, under the music of a battle: nothing to listen to.</summary>
    public bool IsBreath => VoiceId.Contains("breath");
}

public enum SystemVoiceCharaCondition
{
    None = 0,
    TyrantModeOff = 1,
    TyrantModeOn = 2,
}

/// <summary>When Kings say something. The names are what the player reads over the lines that he can listen to.</summary>
public enum SystemVoiceTiming
{
    [Name("用途未定")] Undefined = 0,
    [Name("タイトル画面")] Title = 1,
    [Name("サンプルサウンド")] Sample = 2,
    [Name("バトル：開始時")] BattleStart = 101,
    [Name("バトル：通常攻撃")] BattleNormalAttack = 102,
    [Name("バトル：オートスキル")] BattleAutoSkill = 103,
    [Name("バトル：ロイヤルスキル")] BattleActiveSkill = 104,
    [Name("バトル：ユニオンスキル")] BattleUnionSkill = 105,
    [Name("バトル：テンションカオス")] BattleTensionChaos = 107,
    [Name("バトル：被ダメージ")] BattleHit = 111,
    [Name("バトル：全体防御")] BattleWholeBarrier = 112,
    [Name("バトル：WAVE終了")] BattleWaveChange = 113,
    [Name("バトル：バトル勝利")] BattleWin = 121,
    [Name("バトル：バトル敗北")] BattleLose = 122,
    [Name("編成：メイン肖像画の変更")] UnitEditChange = 201,
    [Name("編成：出撃ボタン押下")] UnitEditToBattle = 202,
    [Name("育成：レベルアップ")] TrainingLevelUp = 211,
    [Name("育成：グレードアップ")] TrainingGradeUp = 212,
    [Name("育成：信頼度上昇")] TrainingClosenessUp = 213,
}
