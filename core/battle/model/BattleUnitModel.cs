/*
 * Builds the player's side of a battle from its start data, in a fixed order: first the Kings,
 * then the guardian, whose strength includes the sum of theirs, and last the joint skills, which
 * need the finished Kings. Internal.Provider must have its Rule by then, as that decides whether
 * there is a guardian.
 */
using Kelm.DataModel.EditUnit;
using Kelm.Utility.Calculate;

namespace Kelm.Scene.Battle.Model;

/// <summary>The player's unit in battle.</summary>
public sealed class BattleUnitModel
{
    public BattleUnitModel(BattleStartData.BattleUnit unit, BattleContinueModel? continueModel)
    {
        UnitId = unit.UnitId;

        var kingParameters = new CompositeBattleParameter();
        List<BattleKingModel> kings = [];
        foreach (var chara in unit.Characters ?? [])
        {
            if (chara == null) continue; // an empty frame of a scripted unit
            var parameter = unit.BuffList.WithBuffParameter(chara.GetParameter());
            kingParameters += parameter;
            // A King without a matching saved status gets null here, as in a new battle.
            var before = continueModel?.KingStatusModels?.FirstOrDefault(status => status.KingMasterId == chara.King?.KingMasterId);
            kings.Add(new(chara, parameter, unit.BuffList, before));
        }
        KingModels = [.. kings];
        if (!Internal.Provider.Rule.IsExcludeGuardian) Guardian = CreateGuardian(unit, kingParameters, isContinue: continueModel != null);
        SetupUnionSkills(KingModels);
    }

    /// <summary>Null when the battle is fought without one.</summary>
    public BattleGuardianModel? Guardian { get; }
    public BattleKingModel[] KingModels { get; }
    public uint UnitId { get; }

    /// <summary>Gives the Kings the joint skills that they have together.</summary>
    public static void SetupUnionSkills(IReadOnlyList<BattleKingModel> unitKings)
    {
        // ToDictionary throws on a repeated key, so a KingId may occur just once in a unit.
        var kings = unitKings.ToDictionary(king => king.KingId);
        foreach (var master in UnionSkillMasterHelper.GetMatchList(kings.Keys))
        {
            // The members follow the order of master.Kings, and they share one skill object.
            BattleKingModel[] members = [.. master.Kings.Select(row => kings[row.KingId])];
            var unionSkill = new BattleUnionSkillModel(master, members);
            foreach (var king in members) king.AddEnableUnionSkill(unionSkill);
        }
    }

    static BattleGuardianModel CreateGuardian(BattleStartData.BattleUnit unit, CompositeBattleParameter kingParameters, bool isContinue)
    {
        var sum = CompositeBattleParameter.Sum(unit.Shield.BattleParameter, unit.UserLevel, kingParameters);
        var parameter = BattleParameter.Create(sum);
        parameter.MaxHp = Math.Max(1, parameter.MaxHp);
        var guardian = new BattleGuardianModel(unit.Shield, parameter, unit.BuffList);
        // A continued battle skips this. With MaxHp 5000 and 500000 millionths the guardian starts
        // at 2500; the product, 2.5 billion, needs the long. A share of 0 still leaves 1 HP.
        if (!isContinue && unit.InitHpPpm < MathUtility.PpmMax)
            guardian.Status.SetHp((int)Math.Max(1, (long)guardian.Status.MaxHp * unit.InitHpPpm / MathUtility.PpmMax));
        return guardian;
    }
}
