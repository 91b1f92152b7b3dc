#nullable disable

/// <summary>A skill that belongs to no card and no enemy: the common normal attack, what a state or a shield sets off.</summary>
[Master, Many("Actions", typeof(BattleExtraSkillActionMaster), "SkillId", "SkillId")]
public sealed partial class BattleExtraSkillMaster(uint SkillId, string SkillName, BattleActionType ActionType) : IBattleCharacterSkill
{
    public const uint ExtraSkillIdNormalAttack = 100001;

    static CompositeSkill s_normalAttack;

    static BattleExtraSkillMaster() => MasterConfig.OnClearCacheAll += () => s_normalAttack = null;

    /// <summary>What a character does whose action slot is empty.</summary>
    public static IBattleCharacterSkill NormalAttack => s_normalAttack ??= new(BattleActionType.NormalAttack, Get(ExtraSkillIdNormalAttack));

    public string Description => "";
    public IEnumerable<IBattleCharacterAction> GetActions() => Actions;
}

[Master("SkillId", "Index")]
public sealed partial class BattleExtraSkillActionMaster(uint SkillId, uint Index, int Hierarchy, int TargetFilterId, uint TargetNum,
    uint[] CondFlags, uint[] SetFlags, int EffectId, uint ActionCount) : IBattleCharacterAction;

/// <summary>Actions that a state adds to the skills of whoever holds it.</summary>
[Master("SkillId", "Index")]
public sealed partial class BattleAdditionalActionMaster(uint SkillId, uint Index, int Hierarchy, int TargetFilterId, uint TargetNum,
    uint[] CondFlags, uint[] SetFlags, int EffectId, uint ActionCount) : IBattleCharacterAction;
