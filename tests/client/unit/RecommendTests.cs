/*
 * Loads a small collection and checks what UnitEditRecommend proposes from it: main cards, the
 * cards behind them, and artifacts. The constructor loads the masters first, then stores the
 * player's cards, Kings and artifacts. Wish builds a view model that asks for nothing but the
 * given statuses; the tests add to it and compare the proposed ids. The expected ids rest on the
 * constructor's table, so a change to one card there can move the results of several tests.
 */
using Kelm.DataModel;
using Kelm.DataModel.EditUnit;
using Kelm.Popup.UnitEditRecommend;
using Kelm.Repository;
using Kelm.Scene.QuestMain.Enum;
using Kelm.UseCase;
using Kelm.UseCase.Equipment;
using static Tests.Master.MasterRows;

namespace Tests;

/// <summary>Proposals from a small collection: seven cards of six Kings, the last of whom the player has never met, and five artifacts.</summary>
public sealed class RecommendTests : IDisposable
{
    const BattleAttribute Any = BattleAttribute.None;

    readonly PlayedDevice _device = new();
    readonly Stored _stored;

    public RecommendTests()
    {
        (uint King, int Attribute, uint Hp, uint Attack)[] cards =
            [(1, 1, 100, 50), (1, 1, 80, 60), (2, 2, 200, 10), (3, 4, 150, 0), (4, 1, 90, 40), (5, 2, 100, 50), (6, 5, 999, 0)];
        // Kings with an odd id get Gender 2, the women of the wishes below: cards 2, 6 and 4
        // belong to Kings 1, 5 and 3.
        Load([
            .. Enumerable.Range(1, 6).Select(id => Row<KingMaster>(new { Id = id, Gender = 1 + id % 2, Maker = Npc.Anoixi })),
            .. cards.Select((card, i) => Row<CardMaster>(
                new { Id = i + 1, __KingId__ = card.King, card.Attribute, Rarity = i < 3 ? CardRarity.R : CardRarity.SR })),
            Row<KingGradeMaster>(new { KingId = 1, Grade = 0, SubCardsCount = 2 }),
            .. Enumerable.Range(1, 3).Select(id => Row<EquipmentMaster>(new { Id = id, Rarity = 1, Slot = id == 3 ? 2 : 1, StatusGroupId = id })),
            Row<EquipmentLevelMaster>(new { Rarity = 1, Level = 1 }), Row<EquipmentGradeMaster>(new { Rarity = 1, Grade = 1 }),
            Row<EquipmentStatusMaster>(new { GroupId = 1, Grade = 1, Level = 1, Hp = 5 }),
            Row<EquipmentStatusMaster>(new { GroupId = 2, Grade = 1, Level = 1, Hp = 3, Speed = 9 }),
            Row<EquipmentStatusMaster>(new { GroupId = 3, Grade = 1, Level = 1, Speed = 1 }),
        ]);
        // Stored takes its repositories from what PlayedDevice has bound, so it can't be made
        // before _device.
        _stored = new();
        for (var i = 0; i < cards.Length; i++)
            _stored.Cards.Update(new() { CardMasterId = (uint)i + 1, BattleParameter = new() { MaxHp = cards[i].Hp, PhysicAttack = cards[i].Attack } });
        // King 6 is left out. His card 7 has the most HP of all, but it can only stand behind
        // another King, never as a main card.
        for (var king = 1u; king <= 5; king++) _stored.Kings.Update(new() { KingMasterId = king });
        // Pieces 1 and 3 are the same artifact with equal values, so the tests below also show
        // that the earlier piece goes first.
        uint[] artifacts = [1, 2, 1, 3];
        for (var i = 0; i < artifacts.Length; i++)
            ReactiveEquipmentDataModel.UpdateOrCreate(new()
            {
                UserEquipmentId = (ulong)i + 1, EquipmentMasterId = artifacts[i], Grade = 1, LevelAndExp = new() { Level = 1 },
            });
    }

    public void Dispose() => _device.Dispose();

    // By power the cards stand 2 (68), 1 and 6 (60), 5 (49), 3 (30), 4 (15).
    public static TheoryData<string, uint[], StatusType[], Action<UnitEditRecommendPopupViewModel>> Wishes => new()
    {
        { "nothing", [2, 6, 5, 3], [], static _ => { } },
        { "HP", [3, 4, 1, 6], [StatusType.Hp], static _ => { } },
        { "attack and HP are multiplied; equals keep their order", [1, 6, 5, 3], [StatusType.PhysicAttack, StatusType.Hp], static _ => { } },
        { "the stage's King, then those of its stars", [4, 5, 2, 6], [],
            static wish => (wish.LimitEditKing, wish.RecommendKingIdList) = (KingMaster.Get(3), [4]) },
        { "red ruins", [2, 5], [], static wish => wish.RuinsAttribute = BattleAttribute.Red },
        { "blue ones", [6, 3], [], static wish => wish.AttributeTypeFilterEntityList = FilterEntityHelper.Create(BattleAttribute.Blue) },
        { "rare ones", [6, 5, 4], [], static wish => wish.RarityTypeFilterEntityList = FilterEntityHelper.Create(CardRarity.SR) },
        { "women", [2, 6, 4], [], static wish => wish.GenderTypeFilterEntityList = FilterEntityHelper.Create(Gender.Women) },
        { "another maker", [], [], static wish => wish.MakerTypeFilterEntityList = FilterEntityHelper.Create(Npc.Cheimonas) },
        { "whoever has not fought the boss yet", [6, 5, 3, 4], [],
            static wish => wish.SelectUnit.SetEventInfo(new EditUnitDataStrongBossEventInfoModel(null!, [1], 1, 0, true)) },
    };

    /// <summary>
    /// Power is HP / 10 + attack, so card 2 has 8 + 60 = 68. Chosen statuses replace it by their
    /// product: attack times HP gives cards 1 and 6 5000 each and card 2 only 4800, so King 1 is
    /// then proposed with card 1. No King comes twice, and no row names more than four cards.
    /// </summary>
    [Theory, MemberData(nameof(Wishes))]
    public void The_best_card_of_each_King_is_proposed(string wish, uint[] cards, StatusType[] statuses, Action<UnitEditRecommendPopupViewModel> set)
    {
        // The row's change has to come after Wish, because it may replace a default: the red ruins
        // overwrite Any.
        var viewModel = Wish(statuses);
        set(viewModel);
        var proposal = new UnitEditRecommend().SortUserCard(viewModel).MainCard.Select(card => card.CardMasterId);
        Assert.Equal((wish, string.Join(' ', cards)), (wish, string.Join(' ', proposal)));
    }

    /// <summary>The first green card is the weakest, and all but three are SR.</summary>
    [Theory]
    [InlineData(StarConditionType.Attribute, new uint[] { 4 }, new uint[] { 1 }, "4", "4 2 6 5")]
    [InlineData(StarConditionType.Attribute, new uint[] { 1, 4 }, new uint[] { 1, 1 }, "2 5 4", "2 4 6 5")]
    [InlineData(StarConditionType.Attribute, new uint[] { 2 }, new uint[] { 1 }, "6 3", "6 2 5 3")]
    [InlineData(StarConditionType.Rarity, new uint[] { 3 }, new uint[] { 0 }, "2 3", "2 3")]
    public void Whoever_takes_over_what_the_stars_want_gets_a_whole_unit_that_breaks_none(
        StarConditionType type, uint[] kinds, uint[] counts, string filtered, string filled)
    {
        var wish = Wish([]);
        wish.CreateRecommend([Row<StarConditionMaster>(new { Type = (uint)type, TypeTargets = kinds, TypeTargetValues = counts })]);
        var preset = Array.ConvertAll(wish.GetRecommendFilterList(type)!, static value => new FilterEntity(value, true, 0));
        if (type == StarConditionType.Attribute) wish.AttributeTypeFilterEntityList = preset;
        else wish.RarityTypeFilterEntityList = preset;
        Assert.Equal(filtered, Propose());
        // Up to here the preset is a plain filter, and green alone leaves only card 4. Now the
        // star is owed just its count, and the best of the others fill the unit: 4, then 2, 6, 5.
        // A count of 0 still keeps its kind out, so the rarity row stays at 2 and 3.
        wish.FollowsStars = true;
        Assert.Equal(filled, Propose());

        string Propose() => string.Join(' ', new UnitEditRecommend().SortUserCard(wish).MainCard.Select(static card => card.CardMasterId));
    }

    [Fact]
    public void For_the_stars_a_trained_King_comes_before_the_better_card_of_another()
    {
        // Cards 2 and 5 are both red, with 68 against 49. The King's 1000 HP turn that round for
        // the one red place; the others follow by the power of the cards alone: 68, 60, 30.
        _stored.Kings.Update(new() { KingMasterId = 4, BattleParameter = new() { MaxHp = 1000 } });
        var wish = Wish([]);
        wish.CreateRecommend(
            [Row<StarConditionMaster>(new { Type = (uint)StarConditionType.Attribute, TypeTargets = new[] { 1 }, TypeTargetValues = new[] { 1 } })]);
        wish.FollowsStars = true;
        Assert.Equal([5u, 2, 6, 3], new UnitEditRecommend().SortUserCard(wish).MainCard.Select(static card => card.CardMasterId));
    }

    [Fact]
    public void A_King_first_gets_his_own_cards_behind_him_then_the_best_that_are_left()
    {
        var proposal = new UnitEditRecommend().SortUserCard(Wish([]));
        // The shares come to 19.8, 18 and 3. Card 1, of the same King as main card 2, has the
        // larger fraction and still stays behind card 7.
        Assert.Equal([7u, 1, 4], proposal.SubCard.Select(card => card.CardMasterId)); // a fifth of 99, three tenths of 60, a fifth of 15
        // Handing out follows another order than the proposal: King 1 takes his own card 1 before
        // card 7, and card 4 goes on to main card 6. The null is an empty frame, which the method
        // has to bear.
        var shares = UnitEditRecommendPopup.CreateMainOfSubList([.. proposal.MainCard, null], proposal.SubCard);
        Assert.Equal(["1 7 - -", "4 - - -", "- - - -", "- - - -"],
            proposal.MainCard.Select(card => string.Join(' ', shares[card].Select(sub => sub?.CardMasterId.ToString() ?? "-"))));
    }

    [Fact]
    public void Artifacts_go_where_they_fit_and_to_the_first_King_first()
    {
        // The empty frame in the middle must give null, not four empty slots.
        UserCardDataModel?[] unit = [new(_stored.Cards.GetOrDefault(1)!), null, new(_stored.Cards.GetOrDefault(3)!)];
        Assert.Equal(("2 4 - -", null, "1 - - -"), Propose()); // 12, 5 and 5 in the first slot, 1 in the second
        // By HP, pieces 1 and 3 with 5 each beat the 3 of piece 2, and piece 4 has none. By speed
        // only pieces 2 (9) and 4 (1) count, so the last frame stays bare.
        Assert.Equal(("1 - - -", null, "3 - - -"), Propose(EquipmentStatusType.Hp));
        Assert.Equal(("2 4 - -", null, "- - - -"), Propose(EquipmentStatusType.Speed));

        (string?, string?, string?) Propose(params EquipmentStatusType[] statuses)
        {
            var viewModel = Wish([]);
            viewModel.EquipmentStatusTypeFilterEntityList = FilterEntityHelper.Create(statuses);
            var proposal = new UnitEditRecommend().GetRecommendEquipments(viewModel, unit);
            string? Slots(int frame) => proposal[frame] is { } slots ? string.Join(' ', slots.Select(piece => piece?.UserEquipmentId.ToString() ?? "-")) : null;
            return (Slots(0), Slots(1), Slots(2));
        }
    }

    /// <summary>
    /// The frames hold no cards. Any keeps the ruins from limiting the attribute, and with empty
    /// statuses power decides.
    /// </summary>
    static UnitEditRecommendPopupViewModel Wish(StatusType[] statuses)
    {
        var frames = Enumerable.Range(0, EditUnitDataModel.MaxEditFrameNum).Select(id => new EditUnitFrameDataModel(id)).ToArray();
        return new(new(new UserUnit(), frames, new UserShield(), Row<UserLevelMaster>(new { Level = 1 })), static _ => { }, null)
        {
            RuinsAttribute = Any,
            StatusTypeFilterEntityList = FilterEntityHelper.Create(statuses),
        };
    }

    sealed class Stored : UseCaseBase
    {
        /// <summary>
        /// Both fields are set by the constructor of UseCaseBase, which runs after these
        /// initializers, so null! doesn't undo it.
        /// </summary>
        [Repository] public readonly IUserCardRepository Cards = null!;
        [Repository] public readonly IUserKingRepository Kings = null!;
    }
}
