/*
 * Checks the rules for editing a unit of four frames, each with a King, a main card, sub cards and
 * equipment. The constructor builds the same unit for each test, and Choose and the Update methods
 * change it. Cards writes all frames as one line of text, so a test sees both the frame it touched
 * and those that had to give something up. A King, a card or a piece of equipment stands in one
 * place at a time, so choosing one that is in use moves or swaps it. The other tests cover the
 * sums, event bonuses and limits computed from the frames.
 */
using Kelm.DataModel;
using Kelm.DataModel.Dungeon;
using Kelm.DataModel.EditUnit;
using static Tests.Master.MasterRows;

namespace Tests.Data;

public class EditUnitTests
{
    // Card 11 is the first card of King 1, card 22 the second of King 2.
    static uint KingOf(uint card) => card / 10;

    readonly EditUnitDataModel _unit;

    /// <summary>
    /// Grade 1 allows two sub cards, and a card's attribute has the same number as its King.
    /// Several expected values below rest on these two facts.
    /// </summary>
    public EditUnitTests()
    {
        Load(
        [
            .. from king in Enumerable.Range(1, 3) select Row<KingMaster>(new { Id = king }),
            .. from king in Enumerable.Range(1, 3) select Row<KingGradeMaster>(new { KingId = king, Grade = 1, SubCardsCount = 2 }),
            .. from king in Enumerable.Range(1, 3) from card in Enumerable.Range(1, 6)
                select Row<CardMaster>(new { Id = king * 10 + card, __KingId__ = king, Attribute = king }),
            .. from card in new[] { 11, 31 }
                select Row<EventCardBonusMaster>(new { EventId = 7, CardId = card, MainBonusRates = new uint[] { 10, 20 }, SubBonusRates = new uint[] { 1 } }),
            Row<EquipmentMaster>(new { Id = 1, Rarity = EquipmentRarity.R, Name = "剣" }),
            Row<EquipmentGradeMaster>(new { Rarity = EquipmentRarity.R, Grade = 1, OptionLotteryNum = 3 }),
            Row<EquipmentOptionMaster>(new { Id = 5, Rarity = EquipmentRarity.SSR, OptionType = EquipmentOptionType.SpeedAdd, Value = 4 }),
            Row<EquipmentOptionMaster>(new { Id = 6, OptionType = EquipmentOptionType.SpeedAdd, Value = 100,
                ConditionType = EquipmentActivateConditionType.TargetKing, ConditionId = 2 }),
        ]);
        // King 1 holds card 11 with 12 and 31, where 31 belongs to King 3. King 2 holds card 21
        // alone, and frames 2 and 3 are empty.
        _unit = new(new() { UnitId = 3, UnitName = "A" }, [Frame(0, 11, 12, 31), Frame(1, 21), new(2), new(3)],
            new() { ShieldId = 4, BattleParameter = new() { MaxHp = 30 } }, Row<UserLevelMaster>(new { Level = 1, Hp = 70 }));
    }

    static UserCard Card(uint id, uint hp = 0) => new() { CardMasterId = id, BattleParameter = new() { MaxHp = hp } };
    /// <summary>
    /// All Kings have 1000 HP and cards have 0 unless told otherwise, so sums can be checked by
    /// eye.
    /// </summary>
    static UserKing King(uint id) => new() { KingMasterId = id, Grade = 1, BattleParameter = new() { MaxHp = 1000 } };
    /// <summary>
    /// The blank default name makes DisplayName fall back to the name in the master row. OptionId1
    /// is left out on purpose of the list test: the two set options move up and the gap ends the
    /// list.
    /// </summary>
    static UserEquipment Equipment(ulong id, string name = " ") =>
        new() { UserEquipmentId = id, EquipmentMasterId = 1, Grade = 1, LevelAndExp = new(), EditedName = name, OptionId2 = 5, OptionId3 = 6 };

    /// <summary>
    /// Fills the sub cards up to four places with null and marks the frame as Tyrant.
    /// </summary>
    static EditUnitFrameDataModel Frame(int id, uint card, params uint[] subCards) => new(
        id, King(KingOf(card)), Card(card), [.. Enumerable.Range(0, 4).Select(i => i < subCards.Length ? Card(subCards[i]) : null)],
        null, UserUnitCharacterFlag.Tyrant);

    /// <summary>
    /// The King always follows from the card, so choosing a card may bring in another King.
    /// </summary>
    void Choose(int frame, uint card) => _unit.UpdateMainCard(frame, new(Card(card)), King(KingOf(card)));

    /// <summary>Main card and sub cards of each frame; T marks the Tyrant form.</summary>
    string Cards => string.Join(" | ", _unit.ToUserUnit().Characters.Select(
        x => $"{x.MainCardId}{(x.Flags == UserUnitCharacterFlag.Tyrant ? "T" : "")}:{string.Join(",", x.SubCardIds)}"));

    /// <summary>
    /// Frames swap when the King already stands elsewhere: with 12 for frame 1, King 2 goes to
    /// frame 0 and the old main card 11 takes the place that 12 leaves. With 31, the replaced card
    /// 21 fills the gap in the same way. The Tyrant mark stays with a King who keeps his main card
    /// and is lost when that card changes.
    /// </summary>
    [Theory]
    [InlineData(0, 11, "0:0,0,0,0 | 21T:0,0,0,0 | 0:0,0,0,0 | 0:0,0,0,0")] // the same card again: the frame empties
    [InlineData(2, 11, "0:0,0,0,0 | 21T:0,0,0,0 | 11T:12,31,0,0 | 0:0,0,0,0")] // the King moves with all he has
    [InlineData(1, 12, "21T:0,0,0,0 | 12:11,31,0,0 | 0:0,0,0,0 | 0:0,0,0,0")] // and fights with another of his cards
    [InlineData(1, 31, "11T:12,21,0,0 | 31:0,0,0,0 | 0:0,0,0,0 | 0:0,0,0,0")] // a sub card becomes a main card
    [InlineData(0, 13, "13:12,31,0,0 | 21T:0,0,0,0 | 0:0,0,0,0 | 0:0,0,0,0")]
    public void Choosing_a_main_card(int frame, uint card, string cards)
    {
        Choose(frame, card);
        Assert.Equal(cards, Cards);
    }

    [Fact]
    public void A_card_that_another_King_carries_leaves_him_when_its_own_King_moves_and_takes_it_up()
    {
        // Frame 0 now holds 22 and 31. When King 2 then moves to frame 2 with 22, his former main
        // card 21 takes its place in frame 0.
        _unit.UpdateSubCard(0, new(Card(22)), 0);
        Choose(2, 22);
        Assert.Equal("11T:21,31,0,0 | 0:0,0,0,0 | 22:0,0,0,0 | 0:0,0,0,0", Cards);
    }

    /// <summary>
    /// The first row picks the card already in that place, which takes it out. The second swaps two
    /// places of one frame. The third moves 12 to another frame and leaves a gap, since the target
    /// was empty.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 12, "11T:0,31,0,0 | 21T:0,0,0,0")]
    [InlineData(0, 0, 31, "11T:31,12,0,0 | 21T:0,0,0,0")]
    [InlineData(1, 1, 12, "11T:0,31,0,0 | 21T:0,12,0,0")]
    public void Choosing_a_sub_card(int frame, int index, uint card, string cards)
    {
        _unit.UpdateSubCard(frame, new(Card(card)), index);
        Assert.StartsWith(cards, Cards);
    }

    [Fact]
    public void Places_that_the_grade_does_not_allow_are_cleared()
    {
        // Puts cards 22 and 23 in places 2 and 3 through the frame itself, which accepts them.
        // Only the next choice of a main card applies the grade's limit of two.
        for (var i = 2; i < 4; i++) _unit.FrameList[0].UpdateSubCard(i, new(Card(20u + (uint)i)));
        Choose(0, 13);
        Assert.StartsWith("13:12,31,0,0", Cards);
    }

    [Fact]
    public void Equipment_changes_places_and_only_the_piece_itself_is_renewed()
    {
        _unit.UpdateEquipment(0, new(Equipment(100)), 0);
        _unit.UpdateEquipment(0, new(Equipment(101)), 1);
        _unit.UpdateEquipment(1, new(Equipment(100)), 2);
        // Piece 100 returns to a place that 101 holds, so 101 goes where 100 came from: frame 1,
        // place 2.
        _unit.UpdateEquipment(0, new(Equipment(100)), 1);
        Assert.Equal([0ul, 100, 0, 0], _unit.ToUserUnit().Characters[0].UserEquipmentIds);
        Assert.Equal([0ul, 0, 101, 0], _unit.ToUserUnit().Characters[1].UserEquipmentIds);

        // Both pieces are of the same kind.
        Assert.True(_unit.UpdateUserEquipment(Equipment(101, "新しい剣")));
        // Piece 102 shares the master row but is not equipped. The match is by UserEquipmentId, so
        // nothing is renewed.
        Assert.False(_unit.UpdateUserEquipment(Equipment(102)));
        Assert.Equal([(100, "剣"), (101, "新しい剣")], _unit.GetEquipped().Select(x => ((int)x.UserEquipmentId, x.DisplayName)));
    }

    [Fact]
    public void Traits_count_where_their_condition_holds()
    {
        var equipment = new UserEquipmentDataModel(Equipment(100));
        Assert.Equal([5u, 6, null], equipment.OptionList.Select(x => x?.Id));
        Assert.True(equipment.HasSSROption);
        Assert.Empty(equipment.ParameterTypes);
        // Option 5 has no condition and always gives 4; option 6 gives its 100 only to King 2.
        // Card 11 therefore gets 4 and card 21 gets 104. The empty third option does not stop a
        // full match.
        Assert.Equal((4u, false), (equipment.CalcOptionParameter(new(Card(11))).Speed, equipment.IsAllMatchOption(new(Card(11)))));
        Assert.Equal((104u, true), (equipment.CalcOptionParameter(new(Card(21))).Speed, equipment.IsAllMatchOption(new(Card(21)))));
    }

    /// <summary>
    /// A card of the unit's own King gives 30 %, so 15 gives 4.5 and 25 gives 7.5, which rounds to
    /// 8. Card 31 of another King gives 20 %: 200.2 becomes 200.
    /// </summary>
    [Theory]
    [InlineData(12, 15, 4)] // 4.5 goes to the even number
    [InlineData(12, 25, 8)]
    [InlineData(31, 1001, 200)]
    public void A_sub_card_gives_a_share_of_its_values(uint subCard, uint hp, uint added)
    {
        var parameter = UnitCalculator.CreateUnitParameter(King(1), new(Card(11, 500)), [new(Card(subCard, hp)), null], null);
        Assert.Equal(1500 + added, parameter.MaxHp);
    }

    [Fact]
    public void The_unit_adds_its_frames_to_level_and_shield()
    {
        // Level 70 and shield 30 make the 100; the two filled frames add 1000 each.
        Assert.Equal(100u + 2 * 1000, _unit.FrameListTotalHpValue);
        Assert.Equal(10u + 2 * (100 + 10), _unit.FrameListTotalBattleValue);
        _unit.SetShield(new() { BattleParameter = new() { MaxHp = 40 } });
        // 70 from the level and 40 from the new shield. The frames are not part of this value.
        Assert.Equal(110u, _unit.GetUserBattleParameter().MaxHp);
        Assert.Equal((1_000_000u, Tension.Normal), (_unit.GetInitHpPpm(), _unit.GetInitTension(KingMaster.Get(1))));
    }

    [Fact]
    public void Event_bonuses_grow_with_open_branches()
    {
        // Main card 11 gives 10 and sub card 31 gives 1. One open branch moves card 11 to its
        // second rate, 20; five branches go past the end of the list and keep the last rate.
        Assert.Equal(11u, _unit.GetTotalEventBonusRate(7));
        UserCardDataModel.UpdateAbilityBoardRootOpenNum(11, 1);
        Assert.Equal(21u, _unit.GetTotalEventBonusRate(7));
        UserCardDataModel.UpdateAbilityBoardRootOpenNum(11, 5);
        Assert.Equal(21u, _unit.GetTotalEventBonusRate(7));
        // The count is static and outlives this unit, so it is put back to 0 for the tests that
        // follow.
        UserCardDataModel.UpdateAbilityBoardRootOpenNum(11, 0);
        Assert.Equal(0u, _unit.GetTotalEventBonusRate(8));
    }

    [Fact]
    public void Stages_can_limit_the_unit()
    {
        Assert.True(_unit.CheckLimitedKing(KingMaster.Get(2)));
        // King 3 is present only through sub card 31, which does not count.
        Assert.False(_unit.CheckLimitedKing(KingMaster.Get(3)));
        Assert.False(_unit.CheckLimitedAttribute(BattleAttribute.Red));
        // Choosing 21 again empties frame 1. Only card 11 is left as a main card, and sub card 31
        // with its other attribute does no harm.
        Choose(1, 21);
        Assert.True(_unit.CheckLimitedAttribute(BattleAttribute.Red));
        Assert.False(_unit.IsNullOrEmptyFrameList());
        _unit.ResetFrameList();
        Assert.True(_unit.IsNullOrEmptyFrameList());
        // With no main card there is nothing to break the rule, so an empty unit passes; emptiness
        // needs its own check.
        Assert.True(_unit.CheckLimitedAttribute(BattleAttribute.Red));
    }

    [Fact]
    public void A_strong_boss_allows_each_King_once()
    {
        // King 1 is listed as used. That bars him as a main King only, and his cards may still
        // serve as sub cards.
        _unit.SetEventInfo(new EditUnitDataStrongBossEventInfoModel(null!, [1], 2, 0, false));
        Assert.IsType<DisableByStrongBoss>(_unit.GetDisableReason(KingMaster.Get(1), isMain: true));
        Assert.Null(_unit.GetDisableReason(KingMaster.Get(1), isMain: false));
        Assert.Null(_unit.GetDisableReason(KingMaster.Get(2), isMain: true));
    }

    [Fact]
    public void Copied_frames_take_the_normal_form()
    {
        // The cards stay where they are, but both filled frames lose the Tyrant mark.
        _unit.UpdateFrameList([.. _unit.FrameList]);
        Assert.StartsWith("11:12,31,0,0 | 21:", Cards);
    }
}
