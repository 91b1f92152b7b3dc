/*
 * Runs the use cases for training Kings, cards, units and equipment on a PlayedDevice and checks
 * what the player has afterwards. A test that needs its own master rows loads them before it logs
 * in, then drives its requests one after another with GameLoop.Run. Later steps build on what
 * earlier ones stored, so state is mostly read again instead of kept. The device records its
 * calls, which shows what was sent and what was held back.
 */
using Kelm.DataModel;
using Kelm.UseCase;
using Kelm.UseCase.AbilityBoard;
using Kelm.UseCase.Card;
using Kelm.UseCase.Character.King;
using Kelm.UseCase.CommonCondition;
using Kelm.UseCase.Equipment;
using Kelm.UseCase.Gambit;
using Kelm.UseCase.Item;
using Kelm.UseCase.King;
using Kelm.UseCase.Reward;
using Kelm.UseCase.UnitEdit;
using static Tests.Master.MasterRows;
using static Tests.PopupStage;
using static Tests.PlayedDevice;

namespace Tests;

public sealed class GrowthTests : IDisposable
{
    readonly PlayedDevice _device = new();
    /// <summary>
    /// Fields are set up in this order, so the use cases start when the device exists, and Dispose
    /// takes them down the other way round.
    /// </summary>
    readonly IDisposable _useCases = UseCaseInitializer.Initialize();

    public void Dispose()
    {
        _useCases.Dispose();
        _device.Dispose();
    }

    static ConsumeItem[] Pay(uint item, uint number) => [new() { ItemMasterId = item, Number = number }];

    [Fact]
    public void A_King_grows_by_what_the_player_gives_him_and_thanks_him_once()
    {
        // Training costs no money here, so medals are the whole price. The row for grade 2 names
        // no materials, and the grade-up below is sent with an empty list.
        Rules.Load(
            Row<CommonValueMaster>(new { Id = CommonValueType.KingTrainingCost, Value = "0" }), Row<KingGradeMaster>(new { KingId = 1, Grade = 2 }));
        LogIn();
        var items = UserItemUseCaseFactory.Create();
        var (medals, gifts) = (items.GetNumber(Rules.Medal), items.GetNumber(Rules.Gift));
        // Looks the King up anew on each call, so each request starts from the result of the one
        // before.
        UserKing King() => UserKingUseCaseFactory.Create().GetOrDefault(KingMaster.Get(1))!;
        GameLoop.Run(UserKingTrainingUseCaseFactory.Create().SendTrainingResultAsync(King(), Pay(Rules.Medal, 2)));
        GameLoop.Run(UserKingGradUpUseCaseFactory.Create().SendGradeUpResultAsync(King(), []));
        GameLoop.Run(UserKingClosenessUseCaseFactory.Create().SendClosenessResultAsync(King(), Pay(Rules.Gift, 1)));
        Assert.Equal((3u, 2u, 2u), (King().LevelAndExp.Level, King().Grade, King().ClosenessLevelAndExp.Level));
        // Exactly what was handed over is gone: two medals and one gift, with nothing taken for
        // the grade.
        Assert.Equal((medals - 2, gifts - 1), (items.GetNumber(Rules.Medal), items.GetNumber(Rules.Gift)));

        Assert.True(UserKingBadgeUseCaseFactory.Create().CanReceiveClosenessReward(King()));
        var crystals = RewardStateUseCaseFactory.Create(RewardType.FreeDia, 0)!;
        var before = crystals.GetHavingNum();
        GameLoop.Run(KingClosenessUseCaseFactory.Create().ReceiveRewardAsync([11]));
        Assert.Equal(before + 30, crystals.GetHavingNum());
        // The badge was on before the reward was fetched and must be off now, or the player would
        // be called to a reward he already has.
        Assert.False(UserKingBadgeUseCaseFactory.Create().CanReceiveClosenessReward(King()));
    }

    [Fact]
    public void A_card_opens_its_panels_and_keeps_its_rules_of_battle()
    {
        LogIn();
        var boards = UserAbilityBoardUseCaseFactory.Create();
        GameLoop.Run(boards.OpenAsync(101, [new() { PanelId = 2 }], Pay(Rules.Thread, 15)));
        // Read from the card's reactive data and not from the board, so opening a panel has to
        // refresh the card's battle values as well.
        Assert.Equal(105u, UserCardUseCaseFactory.Create().GetReactiveData(101)!.DataModel.Value.BattleParameter.MaxHp);
        Assert.Equal((1u, 33), (boards.GetCardOpenedPanelCount(101, 0), boards.GetCardPatternArrayProgress(101, 0)));

        var gambits = UserGambitUseCaseFactory.Create();
        UserGambitConfig[] rules = [new() { ActionIndex = KingActionIndex.ActiveSkill, Team = BattleFilterTargetTeam.OpponentTeam, GambitId = 7 },
            new() { GambitId = 0 }];
        // This slice holds only the rule with gambit 0, which leaves nothing to save, and 999 is
        // no card of the player's. Neither save may send a request.
        GameLoop.Run(gambits.SaveAsync(101, rules[1..]));
        GameLoop.Run(gambits.SaveAsync(999, rules));
        Assert.Empty(_device.Calls.OfType<Api.User.Gambit.Save.Request>());
        GameLoop.Run(gambits.SaveAsync(101, rules));
        // Saves the same rules again. Single below fails if an unchanged save is sent a second
        // time.
        GameLoop.Run(gambits.SaveAsync(101, rules));
        // One row is left of two: the rule with gambit 0 is dropped, and the last number of the
        // other is its gambit, 7.
        Assert.Equal("[[3,1,7]]", _device.Calls.OfType<Api.User.Gambit.Save.Request>().Single().Gambit.GambitJson);
        Assert.Equal(7u, Assert.Single(gambits.GetOrEmpty(101)).GambitId);
    }

    [Fact]
    public void Whatever_the_player_lacks_leaves_a_hole_in_his_unit()
    {
        LogIn();
        var units = UnitEditUseCaseFactory.Create();
        // Mixes the ways a place can be empty: a null character, a card id of 0, the id 999 that
        // the player lacks, and a fourth frame that is not given at all.
        units.UpdateLocal(new()
        {
            UnitId = 1, ShieldId = 77,
            Characters =
            [
                null, new() { MainCardId = 101, SubCardIds = [0, 201, 999, 0], UserEquipmentIds = [5] },
                new() { MainCardId = 999, SubCardIds = [102, 0, 0, 0] },
            ],
        });
        units.UpdateLocal(new() { UnitId = 90 });
        var unit = Assert.Single(units.GetList(QuestType.None), unit => unit.UnitId == 1);
        // Card 101 belongs to King 1 and keeps the second frame. Holes stay where they are, with
        // King 0, and the list is filled up to four frames; closing the gaps would move Kings to
        // other places.
        Assert.Equal([0u, 1, 0, 0], unit.FrameList.Select(frame => frame.KingId));
        Assert.Equal([null, 201u, null, null], unit.FrameList[1].SubCards.Select(card => card?.MasterId));
        // The player has no shield 77, so the unit falls back to shield 1 and is not left without
        // one.
        Assert.Equal(1u, unit.Shield.ShieldId);
        // Updating unit 90 raises no error, but the unit must not turn up in this list.
        Assert.DoesNotContain(units.GetList(QuestType.None), unit => unit.UnitId == 90);

        // Only the first and third cards are set, so frames two and four stay empty.
        var lent = units.Get(Row<QuestFixedUnitMaster>(new { CardId1 = 201, CardId3 = 101 }));
        Assert.Equal([2u, 0, 1, 0], lent.FrameList.Select(frame => frame.KingId));
        Assert.Equal("編成1", lent.UnitName);
    }

    [Fact]
    public void Equipment_shows_its_new_traits_only_when_the_player_keeps_them()
    {
        // The numbers fit the steps below: one item 60 gives the 100 points that level 2 needs,
        // and grade 2 allows two options, for which exactly two, 8 and 9, exist.
        Rules.Load(
            Row<CommonValueMaster>(new { Id = CommonValueType.EquipmentLotteryCost, Value = "0" }),
            Row<CommonValueMaster>(new { Id = CommonValueType.KingTrainingCost, Value = "0" }), Row<EquipmentMaster>(new { Id = 1, Rarity = 1 }),
            Row<EquipmentLevelMaster>(new { Rarity = 1, Level = 1, NeedGrade = 1 }),
            Row<EquipmentLevelMaster>(new { Rarity = 1, Level = 2, NeedExp = 100, NeedGrade = 1 }),
            Row<EquipmentGradeMaster>(new { Rarity = 1, Grade = 1, OptionLotteryNum = 1 }),
            Row<EquipmentGradeMaster>(new { Rarity = 1, Grade = 2, OptionLotteryNum = 2 }),
            Row<EquipmentOptionMaster>(new { Id = 8 }), Row<EquipmentOptionMaster>(new { Id = 9 }),
            Row<ItemMaster>(new { Id = 60, ItemType = ItemType.EquipmentExp, Value1 = 100 }),
            Row<ItemMaster>(new { Id = 61, ItemType = ItemType.EquipmentOptionLottery }),
            Row<KingClosenessLevelRewardMaster>(new
            {
                Id = 13, KingId = 2, ClosenessLevel = 1, RewardType = RewardType.Equipment, RewardId = 1, RewardNum = 1,
            }));
        LogIn();
        GameLoop.Run(KingClosenessUseCaseFactory.Create().ReceiveRewardAsync([13]));
        // The reward brings the player's only piece. This holder stays the same while its Current
        // is replaced, so the steps below read Current again each time.
        var piece = Assert.Single(UserEquipmentUseCaseFactory.Create().GetList());
        GameLoop.Run(UserEquipmentLevelUpUseCaseFactory.Create().DoAsync(piece.Current, Pay(60, 1)));
        GameLoop.Run(UserEquipmentGradUpUseCaseFactory.Create().DoAsync(piece.Current, []));
        GameLoop.Run(UserEquipmentRenameUseCaseFactory.Create().DoAsync(piece.Current, "形見"));
        GameLoop.Run(UserEquipmentLockUseCaseFactory.Create().DoAsync(piece.Current, isLocked: true));
        Assert.True(piece.Current is { IsLocked: true, Grade: 2, DisplayName: "形見", LevelDataModel.Level: 2, Data: { OptionId1: > 0, OptionId2: > 0 } });

        GameLoop.Run(UserEquipmentLockUseCaseFactory.Create().DoAsync(piece.Current, isLocked: false));
        var (before, lottery) = (piece.Current, UserEquipmentLotteryUseCaseFactory.Create());
        var drawn = Finish(lottery.DoAsync(piece.Current, Pay(61, 1))).UserEquipment;
        // The draw comes back as a result of its own and leaves the piece alone; SaveLotteryResult
        // is what puts it in place.
        Assert.Same(before, piece.Current);
        lottery.SaveLotteryResult(drawn);
        Assert.NotSame(before, piece.Current);
        // With options 8 and 9 only, a sum of 17 means one of each: the same one twice would give
        // 16 or 18.
        Assert.Equal(17u, piece.Current.Data.OptionId1 + piece.Current.Data.OptionId2);
    }

    [Theory]
    [InlineData(CommonConditionType.None, 99, true)]
    [InlineData(CommonConditionType.UserLevel, 1, true)]
    [InlineData(CommonConditionType.UserLevel, 2, false)]
    [InlineData(CommonConditionType.KingLevel, 2, false)]
    [InlineData(CommonConditionType.KingClosenessLevel, 1, true)]
    [InlineData(CommonConditionType.ClearMainQuest, 1, false)]
    [InlineData(CommonConditionType.QuestStageType, (int)QuestStageType.Main, true)]
    [InlineData(CommonConditionType.QuestStageType, (int)QuestStageType.Event, false)]
    [InlineData(CommonConditionType.EquipmentNum, 0, true)]
    [InlineData(CommonConditionType.EquipmentNum, 1, false)]
    public void Guides_and_tips_wait_until_the_player_has_come_so_far(CommonConditionType type, uint value, bool isValid)
    {
        LogIn();
        // Brings in the quest data before the conditions are asked. The cases describe a new
        // player at level 1 without equipment: a level condition of 1 holds and 2 does not, an
        // equipment count of 0 holds and 1 does not, and None holds whatever its value.
        GameLoop.Run(Kelm.UseCase.Quest.QuestStageDataUseCaseFactory.Create().UpdateQuestDataRepositoryAsync(isEmptyCheck: false));
        Assert.Equal(isValid, CommonConditionUseCaseFactory.Create().IsValid(Row<TipsDetailMaster>(new { ConditionType = type, ConditionValue = value })));
    }
}
