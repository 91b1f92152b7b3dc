using Kelm.Extensions;
using Vintrel.Extensions;

namespace Kelm.Scene.Battle.Model;

/// <summary>A joint skill that Kings of the unit can make of one King's active skill.</summary>
/// <param name="kingModels">In the order of the master's rows; the starter is one of them.</param>
public sealed class BattleUnionSkillModel(UnionSkillMaster master, BattleKingModel[] kingModels)
{
    /// <summary>Kings who can play more roles than this take no part.</summary>
    const int MaxEnableRoles = 4;

    /// <summary>Whether it happens this time.</summary>
    public bool CheckExecutable() =>
        (BattleDebug.IsUnionSkillDebugMode || Dice.Next(0f, 1f) <= master.HappenRate)
        && Array.TrueForAll(kingModels, static king => !king.Status.IsDead && !king.Status.Freeze.Value && !king.Status.TyrantMode.Value);

    public Executor Ready(BattleKingModel starter) => new(this, starter);

    void StartSkillActions(BattleKingModel starter)
    {
        foreach (var (roleId, kings) in CalcKingsByRoleId(starter))
        {
            if (UnionSkillRoleMaster.GetOrDefault((master.UnionSkillId, roleId)) is not { } role) continue;
            // Only some of them take effect when the role asks for fewer.
            var isShared = role.ActiveQuota < role.Quota && kings.Count > 1;
            var active = 0;
            foreach (var king in isShared ? [.. kings.RandomSort()] : kings) king.StartUnionSkillRole(role, isEnable: !isShared || active++ < role.ActiveQuota);
        }
    }

    /// <summary>Who plays what. The fewer roles a King can play, the earlier he chooses.</summary>
    List<(uint RoleId, List<BattleKingModel> Kings)> CalcKingsByRoleId(BattleKingModel starter)
    {
        List<(uint RoleId, List<BattleKingModel> Kings)> cast = [];
        var quotas = master.Roles.ToDictionary(role => role.UnionSkillRole, role => role.Quota);
        for (var count = 1; count <= MaxEnableRoles && (count == 1 || quotas.Values.Any(quota => quota > 0)); count++)
            foreach (var row in master.Kings)
            {
                if (row.KingId == starter.KingId || row.EnableRoles.Length != count) continue;
                var roleId = count == 1 ? row.EnableRoles[0] : row.EnableRoles.Where(id => quotas.GetValueOrDefault(id) > 0).ToArray().RandomOrDefault();
                if (quotas.GetValueOrDefault(roleId) > 0) quotas[roleId]--;
                else Log.Error("UnionSkillRoleの数が不足しています。割り当て数を確認してください。"
                    + $"UnionSkillId={master.UnionSkillId}, KingId={starter.KingId}");

                if (!cast.Exists(part => part.RoleId == roleId)) cast.Add((roleId, []));
                cast.Find(part => part.RoleId == roleId).Kings.Add(Array.Find(kingModels, king => king.KingId == row.KingId)!);
            }
        return cast;
    }

    /// <summary>One use of the joint skill.</summary>
    public sealed class Executor(BattleUnionSkillModel parent, BattleKingModel king)
    {
        /// <summary>The other Kings drop what they are doing and join in.</summary>
        public void Start() => parent.StartSkillActions(king);

        /// <summary>The starter first.</summary>
        public IEnumerable<BattleKingModel> GetMember() => parent.GetMember(king);
    }

    IEnumerable<BattleKingModel> GetMember(BattleKingModel starter) => kingModels.Where(king => king.KingId != starter.KingId).Prepend(starter);
}
