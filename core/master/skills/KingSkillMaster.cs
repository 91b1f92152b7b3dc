/*
 * Holds the skills of Kings and their actions, tied together by SkillId. One row serves the battle
 * as IBattleCharacterSkill and the skill screens as ISkillMaster.
 */
#nullable disable

[Master, Many("Actions", typeof(KingSkillActionMaster), "SkillId", "SkillId")]
public sealed partial class KingSkillMaster(uint SkillId, string SkillName, string Description, BattleActionType ActionType, string IconName)
    : IBattleCharacterSkill, ISkillMaster
{
    public IEnumerable<IBattleCharacterAction> GetActions() => Actions;
    /// <summary>
    /// The column holds only the last part of the path: IconName "a1" gives "Icons/SkillIcon/a1".
    /// </summary>
    public string GetSkillIconPath() => "Icons/SkillIcon/" + IconName;

    /// <summary>
    /// The three active skills share one label, while each ultimate has its own. A type without an
    /// arm, such as NormalAttack, gives "---" rather than an exception.
    /// </summary>
    public string GetSkillTypeName() => ActionType switch
    {
        BattleActionType.AutoSkill1 => MasterExtensionsStrings.BattleAutoSkill1,
        BattleActionType.AutoSkill2 => MasterExtensionsStrings.BattleAutoSkill2,
        BattleActionType.ActiveSkill1 or BattleActionType.ActiveSkill2 or BattleActionType.ActiveSkill3 => MasterExtensionsStrings.BattleActiveSkill,
        BattleActionType.UltimateVelorin => MasterExtensionsStrings.BattleUltimateVelorin,
        BattleActionType.UltimateSacred => MasterExtensionsStrings.BattleUltimateSacred,
        BattleActionType.UltimateTyrant => MasterExtensionsStrings.BattleUltimateTyrant,
        _ => "---",
    };
}

[Master("SkillId", "Index")]
public sealed partial class KingSkillActionMaster(uint SkillId, uint Index, int Hierarchy, int TargetFilterId, uint TargetNum,
    uint[] CondFlags, uint[] SetFlags, int EffectId, uint ActionCount) : IBattleCharacterAction;
