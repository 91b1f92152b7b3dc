/*
 * Checks what cards, skills and ability boards work out from the master tables. The tables are
 * static and shared, so a test that needs them first loads its own rows and then asks the master
 * classes, which find one another by id. Most rows are partial ones made by Row from an anonymous
 * object that names just the fields that matter to the test.
 */
using Model.Card;
using static Tests.Master.MasterRows;

namespace Tests.Master;

public class CardMasterTests
{
    /// <summary>
    /// Makes a card and one skill reference for each slot, with the slot's number as the skill's
    /// id. As s_skills holds a skill for every slot, named after it, a skill's name in a result
    /// tells which slot it came from.
    /// </summary>
    static IEnumerable<object> Card(uint id, params KingActionIndex[] slots) =>
        [Row<CardMaster>(new { Id = id }), .. slots.Select(slot => new CardSkillReferenceMaster(id, (uint)slot, (uint)slot))];

    static readonly object[] s_skills =
        [.. Enum.GetValues<KingActionIndex>()
            .Select(slot => Row<KingSkillMaster>(new { SkillId = (uint)slot, SkillName = slot.ToString(), Description = "" }))];

    /// <summary>
    /// Once Sacred has a level, Velorin is left out whatever its own level. Tyrant stands beside
    /// them, and level 0 opens nothing.
    /// </summary>
    [Theory]
    [InlineData(3, 2, 0, "Sacred 2")]
    [InlineData(3, 0, 0, "Velorin 3")]
    [InlineData(3, 0, 1, "Velorin 3, Tyrant 1")]
    [InlineData(0, 0, 0, "")]
    [InlineData(null, 0, 0, "Velorin 1")]
    public void SacredTakesThePlaceOfVelorin(int? velorin, int sacred, int tyrant, string enabled)
    {
        Load([.. Card(1, KingActionIndex.UltimateVelorin, KingActionIndex.UltimateSacred, KingActionIndex.UltimateTyrant), .. s_skills]);
        // A null velorin means that there is no user card at all. Velorin then counts as level 1,
        // and the other two levels aren't used.
        var levels = velorin is { } level
            ? new UserCard { UltimateVelorinSkillLevel = (uint)level, UltimateSacredSkillLevel = (uint)sacred, UltimateTyrantSkillLevel = (uint)tyrant }
            : null;

        var skills = CardMaster.Get(1).GetEnableUltimateSkills(levels);
        CardMaster.UltimateSkillData[] open = [.. new[] { skills.Velorin, skills.Sacred, skills.Tyrant }.Where(s => s != null)];
        // The names come from the enum and begin with Ultimate, which is cut off to match the
        // short expected text.
        Assert.Equal(enabled, string.Join(", ", open.Select(s => $"{s.SkillMaster.SkillName} {s.Level}").Select(s => s.Replace("Ultimate", ""))));
        Assert.Equal(open.Length, skills.Length);
    }

    [Fact]
    public void WithoutVelorinThereIsNoUltimateSkill()
    {
        // The card has no Velorin skill, and without it even a Sacred level of 1 opens nothing.
        Load([.. Card(1, KingActionIndex.UltimateSacred), .. s_skills]);
        Assert.Equal(0, CardMaster.Get(1).GetEnableUltimateSkills(new UserCard { UltimateSacredSkillLevel = 1 }).Length);
    }

    [Fact]
    public void PassiveSkillsBecomeOne()
    {
        // The actions belong to the skills 10 and 11, which must be the numbers of Passive1 and
        // Passive2, since skill ids are slot numbers here.
        Load([.. Card(1), .. Card(2, KingActionIndex.Passive2), .. Card(3, KingActionIndex.Passive1, KingActionIndex.Passive2), .. s_skills,
            Row<KingSkillActionMaster>(new { SkillId = 10, Index = 1 }), Row<KingSkillActionMaster>(new { SkillId = 11, Index = 0 }),
            Row<KingSkillActionMaster>(new { SkillId = 11, Index = 5 })]);

        Assert.Null(CardMaster.Get(1).MakeCompositePassiveSkill());
        Assert.Equal("Passive2", CardMaster.Get(2).MakeCompositePassiveSkill().SkillName);
        var both = CardMaster.Get(3).MakeCompositePassiveSkill();
        Assert.Equal("Passive1\nPassive2", both.SkillName);
        // Actions are strung together skill by skill and not sorted by Index: 1 of the first
        // skill, then 0 and 5 of the second.
        Assert.Equal([1u, 0u, 5u], both.GetActions().Cast<KingSkillActionMaster>().Select(a => a.Index));
    }

    [Fact]
    public void ACardBearsTheNameOfItsKing()
    {
        // The king is found through __KingId__; his name follows the card's without a space, and
        // the rarity goes in front.
        Load(Row<CardMaster>(new { Id = 1, __KingId__ = 2, CardName = "【春】", Rarity = CardRarity.SSR }), Row<KingMaster>(new { Id = 2, CharacterName = "王" }));
        Assert.Equal(("【春】王", "SSR【春】王"), (CardMaster.Get(1).CardAndKingName, CardMaster.Get(1).CardAndKingNameIncludeRarity));
    }

    [Theory]
    [InlineData(BattleActionType.AutoSkill2, "オート２"), InlineData(BattleActionType.ActiveSkill3, "ロイヤル")]
    [InlineData(BattleActionType.UltimateTyrant, "タイラント"), InlineData(BattleActionType.Passive, "---")]
    public void ASkillTellsItsKind(BattleActionType type, string name) =>
        Assert.Equal(name, Row<KingSkillMaster>(new { ActionType = type }).GetSkillTypeName());

    [Fact]
    public void TheNormalAttackFollowsTheMasterData()
    {
        // NormalAttack gives the same object on repeated calls, but the second load must not leave
        // the skill of the first behind. With a single load, a stale object would go unnoticed.
        foreach (var name in new[] { "打", "斬" })
        {
            Load(Row<BattleExtraSkillMaster>(new { SkillId = 100001, SkillName = name }));
            Assert.Equal(name, BattleExtraSkillMaster.NormalAttack.SkillName);
            Assert.Same(BattleExtraSkillMaster.NormalAttack, BattleExtraSkillMaster.NormalAttack);
        }
    }

    [Fact]
    public void TheStartOfABranchIsNoPanelToOpen()
    {
        // Card 1 has four rows, and GetAllPanelNum counts them all. GetPanelNum leaves out the row
        // with uint.MaxValue, the start of a branch, so pattern 1 has one panel and pattern 0 two.
        // The row of card 2 must not be counted.
        Load(Row<AbilityBoardCardPanelMaster>(new { CardId = 1, PatternArrayIndex = 0, PatternPanelId = 1 }),
            Row<AbilityBoardCardPanelMaster>(new { CardId = 1, PatternArrayIndex = 0, PatternPanelId = 2 }),
            Row<AbilityBoardCardPanelMaster>(new { CardId = 1, PatternArrayIndex = 1, PatternPanelId = 1 }),
            Row<AbilityBoardCardPanelMaster>(new { CardId = 1, PatternArrayIndex = 1, PatternPanelId = uint.MaxValue }),
            Row<AbilityBoardCardPanelMaster>(new { CardId = 2 }));

        Assert.Equal((4, 2, 1),
            (AbilityBoardCardPanelMaster.GetAllPanelNum(1), AbilityBoardCardPanelMaster.GetPanelNum(1, 0), AbilityBoardCardPanelMaster.GetPanelNum(1, 1)));
    }
}
