/*
 * Checks what an equipment option adds to a card's battle values and which cards it applies to.
 * The first test runs through the option types in step with the list that Values makes, so a bonus
 * landing on the wrong value is noticed. The second tries each condition on a card whose king is
 * available and on one whose king isn't.
 */
using static Tests.Master.MasterRows;

namespace Tests.Master;

public class EquipmentOptionMasterTests
{
    /// <summary>
    /// The order here must match the types array below, because index i stands for the same value
    /// in both.
    /// </summary>
    static uint[] Values(IBattleParameter p) =>
        [p.MaxHp, p.PhysicAttack, p.PhysicDefense, p.MagicAttack, p.MagicDefense, p.Speed, p.ResistRed, p.ResistBlue, p.ResistYellow,
            p.ResistGreen, p.ResistWhite, p.ResistBlack];

    [Fact]
    public void AnOptionAddsToOneValueOnly()
    {
        // The values all differ, so a mix-up shows. 599 tests rounding: a tenth of it must come
        // out as 59.
        var mainCard = new CompositeBattleParameter
        {
            MaxHp = 100, PhysicAttack = 200, PhysicDefense = 300, MagicAttack = 400, MagicDefense = 599, Speed = 600,
            ResistRed = 700, ResistBlue = 800, ResistYellow = 900, ResistGreen = 1000, ResistWhite = 1100, ResistBlack = 1200,
        };
        // These numbers are added to 1000 for a fixed bonus and to 2000 for a percentage of the
        // main card's value.
        var types = new[] { 1, 2, 3, 4, 5, 6, 11, 12, 13, 14, 15, 16 };
        for (var i = 0; i < types.Length; i++)
        {
            // A fixed bonus is worked out without the main card, so null is accepted here.
            Assert.Equal(Only(i, 10), Values(Row<EquipmentOptionMaster>(new { OptionType = 1000 + types[i], Value = 10 }).CalcBattleParameter(null!)));
            Assert.Equal(Only(i, Values(mainCard)[i] / 10),
                Values(Row<EquipmentOptionMaster>(new { OptionType = 2000 + types[i], Value = 10 }).CalcBattleParameter(mainCard)));
        }
        // An option that brings a trigger skill has no battle values and gives null, not a row of
        // zeros.
        Assert.Null(Row<EquipmentOptionMaster>(new { OptionType = EquipmentOptionType.TriggerSkill }).CalcBattleParameter(mainCard));

        static uint[] Only(int index, uint value) => [.. Enumerable.Range(0, 12).Select(i => i == index ? value : 0)];
    }

    [Theory]
    [InlineData(EquipmentActivateConditionType.None, 0, true, true)]
    [InlineData(EquipmentActivateConditionType.TargetMaker, (int)Npc.Anoixi, true, false)]
    [InlineData(EquipmentActivateConditionType.TargetGender, 2, true, false)]
    [InlineData(EquipmentActivateConditionType.TargetGender, 0, false, false)]
    [InlineData(EquipmentActivateConditionType.TargetKing, 7, true, false)]
    [InlineData(EquipmentActivateConditionType.TargetAttribute, (int)BattleAttribute.Blue, true, true)]
    [InlineData(EquipmentActivateConditionType.TargetCalcType, (int)BattleCalcType.Physical, false, false)]
    [InlineData((EquipmentActivateConditionType)9, 0, false, false)]
    public void AnOptionCanWantACertainCard(EquipmentActivateConditionType type, int id, bool matches, bool matchesWithoutKing)
    {
        // King 8 never begins, so conditions on maker, gender or king fail for his card, while the
        // card's own attribute still matches.
        Load(Row<KingMaster>(new { Id = 7, Gender = 2, Maker = Npc.Anoixi }), Row<KingMaster>(new { Id = 8, StartAt = DateTime.MaxValue }));

        bool Matches(uint king) => Row<EquipmentOptionMaster>(new { ConditionType = type, ConditionId = id })
            .IsMatchCondition(Row<CardMaster>(new { __KingId__ = king, Attribute = BattleAttribute.Blue, CalcType = BattleCalcType.Magical }));
        Assert.Equal((matches, matchesWithoutKing), (Matches(7), Matches(8)));
    }
}
