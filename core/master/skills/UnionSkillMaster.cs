/*
 * Holds union skills, the Kings they need and the roles in them. Each role is a battle skill of
 * its own, which finds its actions by union skill and role.
 */
#nullable disable

/// <summary>A joint skill of several Kings of one unit.</summary>
[Master, Many("Roles", typeof(UnionSkillRoleMaster), "UnionSkillId", "UnionSkillId"),
 Many("Kings", typeof(UnionSkillKingMaster), "UnionSkillId", "UnionSkillId"),
 Needs(typeof(UnionSkillActionMaster))]
public sealed partial class UnionSkillMaster(uint UnionSkillId, string SkillName, float HappenRate, string Description, DateTime StartAt, DateTime EndAt)
{
    /// <summary>
    /// The key is the pair, since a role number means something only within its union skill.
    /// </summary>
    public UnionSkillRoleMaster GetRole(uint roleId) => UnionSkillRoleMaster.Get(UnionSkillId, roleId);
}

/// <summary>The part that one or more of the Kings play in it.</summary>
[Master("UnionSkillId", "UnionSkillRole")]
public sealed partial class UnionSkillRoleMaster(uint UnionSkillId, uint UnionSkillRole, uint Quota, BattleActionType ActionType, uint ActiveQuota)
    : IBattleCharacterSkill
{
    /// <summary>
    /// A role has no name or text column; those of the whole skill are on the UnionSkillMaster row.
    /// </summary>
    public string SkillName => "";
    public string Description => "";

    /// <summary>
    /// Uses the first two parts of a three-part key and so gets each Index: of the keys (3,1,1),
    /// (3,1,2) and (3,2,1), role 1 of skill 3 gets the first two.
    /// </summary>
    public IEnumerable<IBattleCharacterAction> GetActions() =>
        UnionSkillActionMaster.Table.FindByUnionSkillIdAndUnionSkillRole(UnionSkillId, UnionSkillRole);
}

[Master("UnionSkillId", "UnionSkillRole", "Index")]
public sealed partial class UnionSkillActionMaster(uint UnionSkillId, uint UnionSkillRole, uint Index, int Hierarchy, int TargetFilterId, uint TargetNum,
    uint[] CondFlags, uint[] SetFlags, int EffectId, uint ActionCount) : IBattleCharacterAction;

[Master("UnionSkillId", "KingId")]
public sealed partial class UnionSkillKingMaster(uint UnionSkillId, uint KingId, uint[] EnableRoles);
