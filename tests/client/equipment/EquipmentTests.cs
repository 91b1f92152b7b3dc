/*
 * Checks the tuning of equipment from both sides: the view models that show prices and previews,
 * and the use cases that send requests to the mock server. Load sets up small rules with round
 * numbers, Own and Held write and read the items in the mock database, and Receive grants a piece.
 * The client gets to know such changes through a login, so a test writes first, logs in, and then
 * builds its view models. Expected prices follow from the costs and campaigns in Load; a change
 * there shifts the numbers in several tests.
 */
using Kelm.DataModel;
using Kelm.Scene.EquipmentTuneUp;
using Kelm.Scene.SelectEquipment;
using Kelm.Scene.SelectEquipment.View;
using Kelm.UIParts.Equipment;
using Kelm.UseCase;
using Kelm.UseCase.Equipment;
using MockServer.Database;
using MockServer.Local;
using Vintrel.Network;
using static Tests.Master.MasterRows;
using static Tests.PopupStage;
using static Tests.PlayedDevice;

namespace Tests;

/// <summary>Pieces of two grades: the first has two places for traits and ends at level 2, the second has three and ends at 3.</summary>
public sealed class EquipmentTests : IDisposable
{
    const uint Lot = 61, Feather = 60, Money = 10003;

    readonly PlayedDevice _device = new();
    readonly IDisposable _useCases = UseCaseInitializer.Initialize();

    /// <summary>
    /// Undone in reverse order of creation, so the use cases go while the device still stands.
    /// </summary>
    public void Dispose()
    {
        _useCases.Dispose();
        _device.Dispose();
    }

    /// <summary>
    /// Hides the imported Load, so that each test here starts from the same rules. The money
    /// campaign leaves 80 percent of a price: a draw costs 800 instead of 1000, a point of
    /// experience 40 instead of 50. Raising the grade is not among its targets and keeps its full
    /// price. The experience campaign makes a feather worth 5 (3 × 1.5 = 4.5, rounded up).
    /// </summary>
    static void Load(params IEnumerable<object> more) => Rules.Load([
        Row<CommonValueMaster>(new { Id = CommonValueType.KingTrainingCost, Value = "50" }),
        Row<CommonValueMaster>(new { Id = CommonValueType.EquipmentLotteryCost, Value = "1000" }),
        Row<CommonValueMaster>(new { Id = CommonValueType.EquipmentFilterSaveDataVersion, Value = "0" }),
        Row<CampaignMaster>(new
        {
            Id = 1, Category = CampaignCategory.EquipmentMoney, DecreaseConsumeMoneyValue = 80,
            TrainingTargets = new[] { TrainingTargetType.LevelUp, TrainingTargetType.Lottery },
        }),
        Row<CampaignMaster>(new { Id = 2, Category = CampaignCategory.EquipmentExp, IncreaseExpValue = 150 }),
        .. Enumerable.Range(1, 4).Select(static slot => Row<EquipmentMaster>(
            new { Id = slot, Rarity = 1, Slot = slot, StatusGroupId = 1, ConfirmedOptionId1 = slot == 4 ? 7 : 0 })),
        .. Enumerable.Range(1, 3).Select(static level => Row<EquipmentLevelMaster>(
            new { Rarity = 1, Level = level, NeedExp = (level - 1) * 10, NeedGrade = level < 3 ? 1 : 2 })),
        Row<EquipmentGradeMaster>(new { Rarity = 1, Grade = 1, OptionLotteryNum = 2 }),
        Row<EquipmentGradeMaster>(new { Rarity = 1, Grade = 2, OptionLotteryNum = 3, NeedMoney = 3, __ItemId1__ = Lot, NeedCount1 = 1 }),
        Row<EquipmentStatusMaster>(new { GroupId = 1, Grade = 1, Level = 1, Hp = 10, Speed = 5 }),
        Row<EquipmentStatusMaster>(new { GroupId = 1, Grade = 1, Level = 2, Hp = 30, Speed = 4 }),
        Row<ItemMaster>(new { Id = Feather, ItemType = ItemType.EquipmentExp, Value1 = 3 }),
        Row<ItemMaster>(new { Id = Lot, ItemType = ItemType.EquipmentOptionLottery }),
        .. more,
    ]);

    /// <summary>
    /// Writes past the client, which needs a login before its view models can count the item.
    /// </summary>
    static void Own(uint item, uint number) => MockDatabaseUserItem.Instance.Update(new() { ItemMasterId = item, Number = number });
    static uint Held(uint item) => MockDatabaseUserItem.Instance.FindByKey(item)?.Number ?? 0;

    /// <summary>
    /// The piece is granted in the mock server, and the login comes before the lookup because the
    /// result is taken from the client's own data.
    /// </summary>
    static UserEquipmentDataModel Receive(uint master)
    {
        var id = Grant.Of([new() { RewardType = RewardType.Equipment, RewardId = master, RewardNum = 1 }]).UserEquipmentList[0].UserEquipmentId;
        LogIn();
        return ReactiveEquipmentDataModel.GetOrDefault(id)!.Current;
    }

    static object Trait(uint id, EquipmentRarity rarity) => Row<EquipmentOptionMaster>(new { Id = id, Rarity = rarity });

    [Theory]
    [InlineData(5, 2500, 3, 2400)]
    [InlineData(2, 2500, 2, 1600)]
    [InlineData(5, 799, 1, 800)] // for no draw at all
    public void Draws_are_paid_one_by_one_or_together(uint held, uint money, uint most, uint price)
    {
        Load();
        LogIn();
        Own(Lot, held);
        Own(Money, money);
        LogIn();
        var choice = new EquipmentLotteryPopupViewModel(new() { ItemMasterId = Lot, Number = 1 });
        // The count is bounded by the lots held and by the money: 2500 / 800 gives 3 although 5
        // are held, and 2 held give 2. With 799 it stays at 1, with a price of 800 that cannot be
        // paid.
        choice.ItemModel.MaxSelectCount();
        Assert.Equal((most, price, money >= price), (choice.LotteryCount, choice.ConsumeMoney, choice.IsEnoughMoney));
        // Before a pattern is chosen the cost is that of a single draw; pattern 1 turns it into
        // the cost of all of them.
        Assert.Equal([(Lot, 1), (Money, 800)], choice.ConsumeItems.Select(static item => (item.ItemMasterId, item.Number)));
        choice.SetLotteryConfirmPattern(1);
        Assert.Equal([(Lot, most), (Money, price)], choice.ConsumeItems.Select(static item => (item.ItemMasterId, item.Number)));
    }

    [Theory]
    [InlineData(EquipmentRarity.SR, 4, 1, 1800)]
    [InlineData(EquipmentRarity.SSR, 1, 4, 4200)]
    public void One_of_the_rarest_traits_ends_the_draws_and_only_those_made_are_paid(EquipmentRarity rarity, uint draws, uint lotsLeft, uint moneyLeft)
    {
        // Only the rarity of 8 and 9 differs between the cases, as trait 7 is fixed to the piece.
        Load(Trait(7, EquipmentRarity.SSR), Trait(8, rarity), Trait(9, rarity));
        LogIn();
        Own(Lot, 5);
        Own(Money, 5000);
        var piece = Receive(4); // its first trait is always 7, which ends nothing
        // Four draws are offered and paid for in advance. With SR all four are made: 5 - 4 = 1 lot
        // and 5000 - 3200 = 1800 money remain. With SSR the first one ends them: 4 lots and 5000 -
        // 800 = 4200 remain.
        var answer = Finish(UserEquipmentLotteryUseCaseFactory.Create().DoAsync(
            piece, [new() { ItemMasterId = Lot, Number = 4 }, new() { ItemMasterId = Money, Number = 3200 }]));
        Assert.Equal((draws, 7u, lotsLeft, moneyLeft), (answer.LotteryCount, answer.UserEquipment.OptionId1, Held(Lot), Held(Money)));
    }

    [Fact]
    public void A_grade_keeps_the_traits_adds_one_and_costs_what_was_shown()
    {
        Load(Trait(7, EquipmentRarity.SR), Trait(8, EquipmentRarity.SR), Trait(9, EquipmentRarity.SR));
        LogIn();
        Own(Lot, 1);
        Own(Money, 1000);
        Own(Feather, 9);
        var piece = Receive(1);
        ConsumeItem[] price = [new() { ItemMasterId = Lot, Number = 1 }, new() { ItemMasterId = Money, Number = 3 }];
        // At level 1 the piece has not reached the end of its grade, so the request fails, and
        // neither lot nor money may be taken.
        Assert.Throws<RequestException>(() => Finish(UserEquipmentGradUpUseCaseFactory.Create().DoAsync(piece, price)));
        Assert.Equal((1u, 1000u), (Held(Lot), Held(Money)));

        var choice = new EquipmentTuneUpSceneViewModel(piece).LevelUpViewModel;
        choice.LevelUpItemListViewModel.ItemList[0].SetSelectCount(3); // 15, of which the piece takes 10
        // Level 2 is the end of grade 1 and needs 10 points, which cost 10 × 40 = 400. The 1000
        // held would pay for 1000 / 40 = 25.
        Assert.Equal((10u, 400u, 25u), (choice.GetTotalExp(), choice.ConsumeMoney, choice.UsableExp));
        var (before, traits) = (piece.Data.Grade, new[] { piece.Data.OptionId1, piece.Data.OptionId2 });
        Finish(UserEquipmentLevelUpUseCaseFactory.Create().DoAsync(piece, choice.GetConsumeUserItems()));
        var grown = Finish(UserEquipmentGradUpUseCaseFactory.Create().DoAsync(piece, price));
        // The sum 24 is 7 + 8 + 9, so the three traits must all differ. The money is 1000 - 400 -
        // 3 = 597.
        Assert.Equal((before + 1, 2u, 24u, 597u), (grown.Grade, grown.LevelAndExp.Level, grown.OptionId1 + grown.OptionId2 + grown.OptionId3, Held(Money)));
        Assert.Equal((traits[0], traits[1]), (grown.OptionId1, grown.OptionId2));
        Assert.Equal(3u, new EquipmentTuneUpSceneViewModel(new(grown)).GradeUpViewModel.GetSubPortraitReleaseCount());
    }

    [Fact]
    public void A_preview_shows_what_rises_and_nothing_that_isnt_known()
    {
        Load();
        LogIn();
        var status = new EquipmentTuneUpStatusInfoViewModel(Receive(1));
        List<uint> hp = [], speed = [];
        status.DiffMaxHp.Subscribe(hp.Add);
        status.DiffSpeed.Subscribe(speed.Add);
        status.UpdateDemoExp(10);
        status.UpdateDemoGrade(2);
        // Subscribing reports the first 0. Ten points reach level 2, where Hp rises from 10 to 30.
        // For grade 2 there is no status row, so the preview falls back to 0.
        Assert.Equal([0, 20, 0], hp);
        // Speed falls from 5 to 4 at level 2; the unsigned difference must show 0 and not wrap
        // round.
        Assert.Equal([0, 0, 0], speed);
    }

    [Fact]
    public void A_piece_that_can_be_won_shows_its_own_trait_a_free_place_and_a_shut_one()
    {
        Load(Trait(7, EquipmentRarity.SR));
        // 7 is the confirmed trait, 0 the second place that grade 1 opens, and null the third,
        // which needs grade 2.
        Assert.Equal([7u, 0, null], new EquipmentViewModel(EquipmentMaster.Get(4)).OptionList.Select(static trait => trait?.Id));
    }

    [Fact]
    public void For_a_place_of_a_King_only_its_kind_is_offered_beginning_with_what_he_wears()
    {
        Load();
        LogIn();
        var pieces = new uint[] { 1, 2, 1, 3 }.Select(Receive).ToArray();
        var offer = new SelectEquipmentListViewModel(new()
        {
            SelectSlotType = EquipmentSlot.Slot1, SelectedId = pieces[0].UserEquipmentId, EquippedList = [pieces[0], pieces[2]],
        });
        // Masters 1, 2, 1 and 3 were received, so the pieces at index 0 and 2 fit slot 1. Both are
        // worn, but one is selected.
        Assert.Equal([(pieces[0].UserEquipmentId, true, true), (pieces[2].UserEquipmentId, false, true)],
            offer.DataList.Value.Select(static row => (row.EquipmentData.UserEquipmentId, row.IsSelect, row.IsEquipped)));
        Assert.True(offer.SlotListViewModal.HideReset);

        var store = new SelectEquipmentListViewModel(new());
        Assert.Equal(4, store.DataList.Value.Length);
        // The entries 0 and 2 stand for slots 1 and 3; the list changes when their filter is
        // handed over below, and master 2 drops out.
        foreach (var slot in (int[])[0, 2]) store.SlotListViewModal.UpdateSelectData(store.SlotListViewModal.DataList[slot]);
        store.SetSlotFilter(store.SlotListViewModal.GetSlotFilterList());
        Assert.Equal([1u, 1, 3], store.DataList.Value.Select(static row => row.EquipmentData.Master.Id).Order().ToArray());
    }
}
