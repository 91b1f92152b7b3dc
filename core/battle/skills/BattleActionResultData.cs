namespace Kelm.Scene.Battle.Model;

public enum JudgeType
{
    Miss = 0,
    Hit = 1,
    /// <summary>The target takes no damage for the moment.</summary>
    Invalidate = 2,
    /// <summary>A King was hit: he may lose tension instead of HP.</summary>
    TensionDamaged = 3,
}

/// <summary>One thing that happened to one target. Ids only grow, so that the screen never goes back to an older HP.</summary>
public abstract class BattleActionResultDataBase(BattleSkillContext? context)
{
    public BattleSkillContext? Context { get; } = context;
    public int ResultId { get; } = ++Internal.Provider.LastActionResultId;
}

public sealed class BattleDamageData : BattleActionResultDataBase
{
    public BattleDamageData(BattleSkillContext? context, JudgeType judge, int value, int resultHp, BattleActionType actionType,
        BattleCalcType calcType, BattleAttribute attribute, BattleAttributeRelation attributeRelation, bool isCritical) : base(context)
    {
        Judge = judge;
        Value = value;
        ResultHp = resultHp;
        ActionType = actionType;
        CalcType = calcType;
        Attribute = attribute;
        AttributeRelation = attributeRelation;
        IsCritical = isCritical;
        TotalDamage = context == null ? value : context.TotalDamage += value;
    }

    /// <summary>What no attack has caused.</summary>
    public BattleDamageData(BattleSkillContext? context, JudgeType judge, int value, int resultHp) : this(context, judge, value, resultHp,
        BattleActionType.Invalid, BattleCalcType.None, BattleAttribute.Undefined, BattleAttributeRelation.None, isCritical: false)
    { }

    /// <summary>A new miss each time.</summary>
    public static BattleDamageData Miss => new(null, JudgeType.Miss, value: 0, resultHp: 0);

    public int Value { get; }
    public int ResultHp { get; }
    public BattleActionType ActionType { get; }
    public BattleCalcType CalcType { get; }
    public BattleAttribute Attribute { get; }
    public BattleAttributeRelation AttributeRelation { get; }
    public bool IsCritical { get; }
    public JudgeType Judge { get; }
    /// <summary>Of the whole skill use up to here.</summary>
    public int TotalDamage { get; }

    public bool IsMiss() => Judge == JudgeType.Miss;
    public bool IsInvalidate() => Judge == JudgeType.Invalidate;
}

public sealed class BattleRecoverData(BattleSkillContext? context, int value, int resultHp) : BattleActionResultDataBase(context)
{
    public int Value { get; } = value;
    public int ResultHp { get; } = resultHp;
}

public sealed class BattleEmitEffectData(BattleEffectViewMaster effectView) : BattleActionResultDataBase(null)
{
    public static BattleEmitEffectData Buff => new(BattleEffectViewMaster.Get(BattleConstants.BattleEffectViewMasterIdBuff));
    public static BattleEmitEffectData Debuff => new(BattleEffectViewMaster.Get(BattleConstants.BattleEffectViewMasterIdDebuff));

    public BattleEffectViewMaster EffectView { get; } = effectView;
}
