/*
 * Fights one battle with a fixed seed and judges its result by the conditions that award stars.
 * The expected limits are measured from that result, so most checks sit right at the edge between
 * met and missed and do not depend on how the fight went. Make builds a condition from a bare
 * master row, and the local Check compares its verdict. A second, lost result without a unit shows
 * that conditions about the unit fail quietly instead of throwing.
 */
using Kelm.MasterData.Extensions;
using Kelm.Repository;
using Kelm.Scene.Battle;
using Kelm.Scene.Battle.Model;
using Kelm.Scene.QuestMain.Enum;
using Kelm.Scene.QuestMain.Extensions;
using Kelm.UseCase.UnitEdit;

namespace Tests;

public sealed class ConditionTests
{
    [Fact]
    public void Each_of_the_fifteen_kinds_of_stars_is_judged_by_a_real_battle()
    {
        using var home = new HomeStage();
        Dice.Seed(1);
        var stage = MainQuestStageMaster.Get(1);
        var start = BattleRunner.CreateStartData(stage); // red, blue, green and yellow: カガリ, ミオ, コダマ, ヒナタ
        var stored = UnitEditUseCaseFactory.Create().Get(1)!;
        // Ties the battle to the stored unit, whose total battle value is the limit in the
        // TotalBattleValue checks below.
        start.PlayerUnit.UnitId = stored.UnitId;
        using var battle = new UnseenBattle(start, stage);
        // With all actions automatic the battle can run to its end without input.
        battle.Provider.UserInputState.AutoMode.Set(BattleAutoModeType.AllAuto);
        battle.Start();
        battle.Run();
        var data = battle.Provider.GetBattleResultData();
        data.UnitModel!.Guardian!.Status.SetHp(data.UnitModel.Guardian.Status.MaxHp / 2); // hurt, whatever the battle has done
        var power = stored.FrameListTotalBattleValue;
        // Both casts cut off fractions. A clear time of 42.7 becomes 42, so a limit of 43 is met
        // and one of 42 is missed.
        var (seconds, hp) = ((uint)data.ClearTime, (uint)(100f * data.UnitModel!.Guardian!.Status.Hp / data.UnitModel.Guardian.Status.MaxHp));
        var attacks = (uint)data.UnitModel.KingModels.Sum(static king => king.ActionTypeCounts.GetValueOrDefault(BattleActionType.NormalAttack));
        var shield = (uint)data.UnitModel.Guardian.ShieldMaster!.Attribute;
        // The checks below subtract 1 from unsigned numbers. From 0 that would wrap to the largest
        // uint, and a limit meant to be missed would be met.
        Assert.True(power > 0 && attacks > 0 && hp is > 0 and < 100, $"{power} {attacks} {hp}");
        var lost = new BattleResultData(isWin: false);

        Check(true, StarConditionType.BattleWin);
        Check(true, StarConditionType.NoContinue);
        Check(true, StarConditionType.ClearInValueTime, seconds + 1);
        Check(false, StarConditionType.ClearInValueTime, seconds);
        Check(true, StarConditionType.RemainHp, hp);
        Check(false, StarConditionType.RemainHp, hp + 1);
        // Targets and counts are read in pairs, and a count of 0 demands that there be none. Red 1
        // with White 0 holds; Red 1 with Blue 0 fails because of the one blue member.
        Check(true, StarConditionType.Attribute, 0, [(uint)BattleAttribute.Red, (uint)BattleAttribute.White], [1, 0]);
        Check(false, StarConditionType.Attribute, 0, [(uint)BattleAttribute.Red, (uint)BattleAttribute.Blue], [1, 0]);
        // A target without a count fails the condition, and so do empty lists, which are not taken
        // as met.
        Check(false, StarConditionType.Attribute, 0, [(uint)BattleAttribute.Red, (uint)BattleAttribute.Blue], [1]);
        Check(false, StarConditionType.Attribute, 0, [], []);
        Check(true, StarConditionType.Gender, 0, [1, 2], [2, 2]);
        Check(false, StarConditionType.Gender, 0, [1], [3]);
        Check(true, StarConditionType.Rarity, 0, [(uint)CardRarity.R], [3]);
        Check(false, StarConditionType.Rarity, 0, [(uint)CardRarity.R], [0]);
        Check(true, StarConditionType.BattleCalcType, 0, [(uint)BattleCalcType.Physical], [1]);
        Check(false, StarConditionType.BattleCalcType, 0, [(uint)BattleCalcType.Physical], [5]);
        Check(true, StarConditionType.TotalBattleValueHigh, power);
        Check(false, StarConditionType.TotalBattleValueHigh, power + 1);
        Check(true, StarConditionType.TotalBattleValueLow, power);
        Check(false, StarConditionType.TotalBattleValueLow, power - 1);
        Check(true, StarConditionType.ShieldAttribute, shield);
        Check(false, StarConditionType.ShieldAttribute, shield + 1);
        Check(true, StarConditionType.Maker, 0, [(uint)KingMaster.Get(1).Maker], [2]);
        Check(false, StarConditionType.Maker, 0, [(uint)KingMaster.Get(1).Maker], [3]);
        // All the Kings listed must be in the unit, but the unit may hold others too.
        Check(true, StarConditionType.King, 0, [1, 5]);
        Check(false, StarConditionType.King, 0, [1, 4]);
        Check(false, StarConditionType.King, 0, []);
        // The value is compared with the sum over all Kings of the unit, and the limit itself
        // still counts, both here and for SkillLow.
        Check(true, StarConditionType.SkillHigh, attacks, [(uint)BattleActionType.NormalAttack]);
        Check(false, StarConditionType.SkillHigh, attacks + 1, [(uint)BattleActionType.NormalAttack]);
        Check(true, StarConditionType.SkillLow, attacks, [(uint)BattleActionType.NormalAttack]);
        Check(false, StarConditionType.SkillLow, attacks - 1, [(uint)BattleActionType.NormalAttack]);
        // None has no strategy to call, and the other two can be judged without a unit.
        StarConditionType[] withoutUnit = [StarConditionType.None, StarConditionType.NoContinue, StarConditionType.ClearInValueTime];
        foreach (var kind in Enum.GetValues<StarConditionType>().Except(withoutUnit))
            Assert.False(Make(kind, 1, [1], [1])!.Check(lost), $"{kind} without a unit");
        Assert.Null(Make(StarConditionType.None, 0, [], []));
        Assert.Throws<ArgumentOutOfRangeException>(() => Make((StarConditionType)16, 0, [], []));

        void Check(bool expected, StarConditionType type, uint value = 0, uint[]? targets = null, uint[]? counts = null) =>
            Assert.True(expected == Make(type, value, targets, counts)!.Check(data),
                $"{type} {value} [{string.Join(", ", targets ?? [])}] should be {expected}");
    }

    static Kelm.Scene.QuestMain.Calculator.ICheckQuestConditionStrategy? Make(StarConditionType type, uint value, uint[]? targets, uint[]? counts) =>
        StarConditionTypeExtension.CreateCheckStrategy(new StarConditionMaster(1, value, (uint)type, "", 0, RewardType.None, 0, targets, counts));
}
