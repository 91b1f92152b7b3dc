/*
 * Checks what cards, ability boards, Kings and stages work out from a player's record together
 * with the master data. The constructor loads one card with three connected board patterns and one
 * King with three grades, and the tests read their expected numbers off those rows. Panel
 * describes what a place on the card's board gives, Place describes which places touch each other,
 * and the two must agree on their positions.
 */
using Tests.Master;
using static Tests.Master.MasterRows;

namespace Tests.Data;

public class UserRecordTests
{
    const uint Card = 10;
    const uint King = 1;

    /// <summary>
    /// The pattern is an index into the card's PatternArray, so index 1 means pattern 71, whereas
    /// Place takes the pattern id itself.
    /// </summary>
    static AbilityBoardCardPanelMaster Panel(uint pattern, uint id, AbilityBoardPanelType type, uint value = 0, uint leadsTo = 0) =>
        Row<AbilityBoardCardPanelMaster>(new
        {
            CardId = Card, PatternArrayIndex = pattern, PatternPanelId = id, PanelType = type, Value = value, ToConnectPatternArrayIndex = leadsTo,
        });

    static AbilityBoardPanelMaster Place(uint pattern, uint id, params uint[] next) =>
        Row<AbilityBoardPanelMaster>(new { PatternId = pattern, PanelId = id, ToConnectPanelIds = next });

    /// <summary>
    /// Pattern 70 holds the start and two roots. The sacred root leads to pattern 71 and the tyrant
    /// root to pattern 72, each with an entry panel and one panel behind it.
    /// </summary>
    public UserRecordTests() => Load(
    [
        Row<CardLevelMaster>(new { Id = Card, Level = 1, Hp = 100, Speed = 5 }),
        Row<AbilityBoardCardGroupMaster>(new { CardId = Card, PatternArray = new uint[] { 70, 71, 72 } }),
        Place(70, 1, 2, 3), Place(70, 2, 1), Place(70, 3, 1), Place(71, 1, 2), Place(71, 2), Place(72, 1, 2), Place(72, 2),
        Panel(0, 1, AbilityBoardPanelType.Start),
        Panel(0, 2, AbilityBoardPanelType.RootSacred, leadsTo: 1),
        Panel(0, 3, AbilityBoardPanelType.RootTyrant, leadsTo: 2),
        Panel(1, 1, AbilityBoardPanelType.Speed, 7), Panel(1, 2, AbilityBoardPanelType.UltimateSacred, 99),
        Panel(2, 1, AbilityBoardPanelType.MaxHp, 50), Panel(2, 2, AbilityBoardPanelType.ActiveSkill),
        .. from grade in new[] { (1, 1), (2, 1), (3, 2) } select Row<KingGradeMaster>(new { KingId = King, Grade = grade.Item1, SubCardsCount = grade.Item2 }),
    ]);

    /// <summary>
    /// The sacred side adds 7 to speed 5. Its root and its ultimate panel make level 2, and the 99
    /// is not added to that. The tyrant side adds 50 to 100 health and raises the active skill to
    /// 2, but has just its root, hence level 1.
    /// </summary>
    [Theory]
    [InlineData(OpenPanelType.None, 100, 5, 0, 0, 1)]
    [InlineData(OpenPanelType.Sacred, 100, 12, 2, 0, 1)]
    [InlineData(OpenPanelType.Tyrant, 150, 5, 0, 1, 2)]
    [InlineData(OpenPanelType.All, 150, 12, 2, 1, 2)]
    public void A_card_that_nobody_owns_shows_what_open_panels_give(OpenPanelType type, uint hp, uint speed, uint sacred, uint tyrant, uint active)
    {
        var card = UserCard.Generate(Card, type);
        Assert.Equal((hp, speed, sacred, tyrant, active), (card.BattleParameter.MaxHp, card.BattleParameter.Speed,
            card.UltimateSacredSkillLevel, card.UltimateTyrantSkillLevel, card.ActiveSkillLevel));
    }

    [Fact]
    public void The_panels_beside_open_ones_are_next()
    {
        // The start panel counts as open even without any record, so its two neighbours are next.
        Assert.Equal([(0u, 2u), (0, 3)], Next(null));
        // The open sacred root makes the entry of pattern 1 count as open, so the panel behind it
        // is offered. The repeated id must not produce repeated results.
        Assert.Equal([(0u, 3u), (1, 2)], Next([(0, 2), (0, 2)]));
        Assert.Equal([(1u, 2u)], Next([(0, 2), (0, 3), (2, 2)]));
    }

    static IEnumerable<(uint, uint)> Next((uint Pattern, uint Panel)[]? open) =>
        new UserAbilityBoard
        {
            CardMasterId = Card, OpenPanelIds = open?.Select(x => new OpenPanelId { PatternArrayIndex = x.Pattern, PanelId = x.Panel }).ToArray(),
        }.GetNextPanels().Select(x => (x.PatternArrayIndex, x.PatternPanelId)).Order();

    [Fact]
    public void A_Kings_grade_opens_places_for_sub_cards()
    {
        var king = new UserKing { KingMasterId = King, Grade = 3, BattleParameter = new() { MaxHp = 1005 } };
        Assert.Equal((2u, true), (king.GetMaxSubCardNum(), king.IsGradeMax));
        // The first place opens at grade 1 and the second at grade 3. No grade opens a third,
        // which is answered with 0.
        Assert.Equal([1u, 3, 0], Enumerable.Range(0, 3).Select(king.GetNextOpenSubCardGrade));
        Assert.Equal(130u, king.GetTotalBattleValue());
        // There is no row for grade 9, and the number of places falls back to 1.
        king.Grade = 9;
        Assert.Equal(1u, king.GetMaxSubCardNum());
    }

    [Theory]
    [InlineData(QuestStageType.Main, false, 0, false, false)] // closed
    [InlineData(QuestStageType.Main, true, 0, false, true)]
    [InlineData(QuestStageType.Main, true, 3, false, true)] // played, its story unread
    [InlineData(QuestStageType.Main, true, 3, true, false)]
    [InlineData(QuestStageType.King, true, 3, true, true)] // new until cleared
    [InlineData(QuestStageType.Dungeon, true, 0, false, false)]
    public void A_stage_is_new_while_it_holds_something_unseen(QuestStageType type, bool isOpen, uint plays, bool isRead, bool isNew)
    {
        // Just the main stage is given a scenario, so reading matters there. The dungeon has no
        // row at all and is not new even when open and unplayed.
        Load(Row<MainQuestStageMaster>(new { Id = 5, BeforeScenarioId = 1 }), Row<KingQuestStageMaster>(new { Id = 5 }));
        Assert.Equal(isNew, new QuestStageData
        {
            QuestStageId = new() { Type = type, Id = 5 }, IsOpen = isOpen, PlayCount = plays, IsReadBeforeScenario = isRead, IsReadAfterScenario = isRead,
        }.IsSetBadge());
    }
}
