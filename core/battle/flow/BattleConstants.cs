namespace Kelm.Scene.Battle;

public static class BattleConstants
{
    public const int MaxTension = 4;
    public const Tension InitTension = Tension.Normal;

    public const int PassiveSkillLevel = 5;
    public const int DefaultKingSkillLevel = 5;
    public const uint DefaultExtraSkillLevel = 5;

    public const int MaxEnemyNum = 5;

    public const float MaxUltGauge = 100;
    public const float MaxSkillGauge = 1000;

    public const float DefaultDamageRate = 1;
    public const float ResistDamageRate = 0.5f;
    public const float WeakDamageRate = 2;
    public const float FreezingDamageBonus = 1.2f;
    /// <summary>Percent.</summary>
    public const uint DefaultCriticalRate = 5;
    /// <summary>Percent on top of the damage.</summary>
    public const uint DefaultCriticalDamage = 50;

    public const int BattleActionEffectMasterIdKingsMagicCircle = 90000002;
    public const int BattleActionEffectMasterIdSacredField = 90000004;
    public const int BattleActionEffectMasterIdTensionUp = 90000101;
    public const int BattleActionEffectMasterIdTensionDown = 90000111;
    public const int BattleEffectViewMasterIdBuff = 101;
    public const int BattleEffectViewMasterIdDebuff = 201;

    /// <summary>From here on a number of targets means all of them.</summary>
    public const int WholeTargetNum = 99;
    /// <summary>Seconds that no battle lasts.</summary>
    public const float TimeAsEternal = 9999;
    /// <summary>Below this share of its HP a character is in danger.</summary>
    public const float HpRateForCrisis = 0.3f;

    public const float FirstWtKingStart = 0.5f;
    public const float FirstWtKingSpan = 1;
    public const float FirstWtEnemyStart = 1;
    public const float FirstWtEnemySpan = 1;
}
