/// <summary>The skill slots of an enemy.</summary>
public enum EnemyActionIndex
{
    /// <summary>
    /// Explicit numbers let a member be added or moved without changing those of the others.
    /// </summary>
    NormalAttack = 0,
    SkillAttack1 = 1, SkillAttack2 = 2, SkillAttack3 = 3, SkillAttack4 = 4, SkillAttack5 = 5,
    /// <summary>
    /// Numbering resumes at 10, so 6 to 9 name no member; a cast from int accepts them all the
    /// same, and only a check such as Enum.IsDefined tells.
    /// </summary>
    Special1 = 10, Special2 = 11, Special3 = 12,
}

public enum TriggerSkillType
{
    None = 0,
    ChaosSkill = 1,
    BossSpecialSkill = 11, BossWeakness = 12, BossModeChange = 13,
    /// <summary>
    /// These nine run without a gap, so General1 + n names a member only for n from 0 to 8.
    /// </summary>
    General1 = 101, General2 = 102, General3 = 103, General4 = 104, General5 = 105,
    General6 = 106, General7 = 107, General8 = 108, General9 = 109,
}

public enum TriggerSkillCountType
{
    /// <summary>
    /// Being 0, this is also what a field of the type holds before it is set.
    /// </summary>
    None = 0,
    CharaDefeat = 101, CharaAppear = 102,
    ActionAny = 200, ActionAttack = 201,
    /// <summary>
    /// The numbers run in blocks with holes between them, such as 218 to 220, so go through them
    /// with Enum.GetValues and not by counting up.
    /// </summary>
    Damage = 211, DamageWithCritical = 212, DamageWithWeak = 213, DamageWithResist = 214,
    DamageWithAttribute = 215, DamageWithTension = 216, DamageWithCalcType = 217,
    GrantStateClassification = 221, GrantState = 222,
    RecoverHp = 231,
    InvokeActiveSkill = 301, InvokeAutoSkill = 302, InvokeChaosSkill = 303, InvokeUltSkill = 304,
    InvokeQuirky = 311, InvokeKingSkill = 321,
    AttackToSameTarget = 401, AttackToOtherTarget = 402,
    TimeInterval = 501,
    ReadyKingAction = 601,
    TensionUp = 901, TensionDown = 902, ConsumeItem = 903, BattleEnd = 911,
}

public enum TriggerSkillAdditionalCondition
{
    None = 0,
    Random = 1,
    GuardianHP = 101, GuardianState = 102,
    SacredField = 201,
    OwnerHP = 301, OwnerState = 302,
    OwnerTensionEq = 401, OwnerTensionGe = 402, OwnerTensionLe = 403,
}

/// <summary>Who must cause or undergo an event for it to count.</summary>
public enum TriggerSkillCharaCategory { None = 0, Own = 1, Guardian = 2, SameTeam = 3, SameTeamWithoutOwn = 4, OpponentTeam = 5 }

public enum GambitType { None = 0, Param = 1, Status = 2, TensionUnderNormal = 3, TensionUp = 4, TensionDown = 5 }

public enum GambitTargetParamType
{
    None = 0, PhysicAttack = 1, PhysicDefense = 2, MagicAttack = 3, MagicDefense = 4, Speed = 5, MaxHp = 6, CurrentHp = 7, CurrentHpRate = 8,
}
