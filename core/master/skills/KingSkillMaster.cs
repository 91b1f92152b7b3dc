#nullable disable
using Kelm.MasterData.Extensions;

[Master, Many("Actions", typeof(KingSkillActionMaster), "SkillId", "SkillId")]
public sealed partial class KingSkillMaster(uint SkillId, string SkillName, string Description, BattleActionType ActionType, string IconName)
    : IBattleCharacterSkill, ISkillMaster
{
    public IEnumerable<IBattleCharacterAction> GetActions() => Actions;
    public string GetSkillIconPath() => "Icons/SkillIcon/" + IconName;
}

[Master("SkillId", "Index")]
public sealed partial class KingSkillActionMaster(uint SkillId, uint Index, int Hierarchy, int TargetFilterId, uint TargetNum,
    uint[] CondFlags, uint[] SetFlags, int EffectId, uint ActionCount) : IBattleCharacterAction;
