/*
 * Checks the rules that LocalServer keeps for a player who is stored on the device: rewards,
 * costs, daily limits, presents, and refusals that leave nothing behind. Tests send requests
 * through a ServedDevice, and some reach into the tables directly to set up or inspect a state.
 * Most start with a login, which makes the player. The device's clock is moved to cross days, and
 * a restart shows whether a change was really stored and not just held in memory.
 */
using System.Text.Json.Nodes;
using Kelm.MockServer;
using Kelm.Network;
using MockServer.Local;
using Vintrel.Network;
using static Tests.Master.MasterRows;

namespace Tests;

public sealed class LocalServerTests : IDisposable
{
    /// <summary>
    /// The item that training and promotion are paid with.
    /// </summary>
    const uint Money = 10003;

    readonly ServedDevice _device = new();

    public void Dispose() => _device.Dispose();

    Api.User.Login.Response LogIn() => _device.Ask(new Api.User.Login.Request());

    static QuestStageId Stage(uint id) => new() { Type = QuestStageType.Main, Id = id };

    /// <summary>
    /// Starts a battle with unit 1 and reports it as won under the id that the start gave out. Each
    /// star is told by its position, so true, false, true claims the first and the third.
    /// </summary>
    Api.Quest.Battle.Result.Response Win(QuestStageId stage, params bool[] stars)
    {
        var battle = _device.Ask(new Api.Quest.Battle.Start.Request { QuestStageId = stage, UnitId = 1 });
        return _device.Ask(new Api.Quest.Battle.Result.Request { LogBattleId = battle.LogBattleId, IsWin = true, ClearStars = stars });
    }

    /// <summary>
    /// Assert.Throws takes just RequestException itself, so a call that breaks in some other way
    /// does not pass for a refusal. The text tells which rule refused.
    /// </summary>
    void Refuse(Func<Response> call, string why) => Assert.Contains(why, Assert.Throws<RequestException>(call).Message);

    /// <summary>A unit with the card of the first King.</summary>
    void FormUnit()
    {
        // The piece is put into the table before the unit that wears it is saved.
        MockServer.Local.EquipmentTable.Instance.Update(new() { UserEquipmentId = 5 });
        // The first place is left empty and card 101 stands in the second, which lets tests see
        // that places keep their positions when a unit is stored.
        _device.Ask(new Api.User.Unit.Save.Request
        {
            SaveUnitList =
                [new() { UnitId = 1, UnitName = "先鋒", ShieldId = 1,
                    Characters = [null, new() { MainCardId = 101, SubCardIds = [201], UserEquipmentIds = [5, 0, 0, 0] }] }],
        });
    }

    [Fact]
    public void A_new_player_finds_everything_again_that_he_told_the_server()
    {
        Assert.StartsWith("file://", _device.Ask(new Api.User.Connect.Request()).WebViewUrl);
        var created = _device.Ask(new Api.User.Create.Request());
        Assert.True(created is { UserId: > 0, OpenUserId.Length: > 0, HmacKey: null });
        // The same open id shows that the login found the player just created and did not make
        // another.
        Assert.Equal(created.OpenUserId, LogIn().UserData.OpenUserId);
        _device.Ask(new Api.Scenario.Record.Read.Request { ScenarioId = 900, UpdateFlags = [new() { FlagId = 4, Value = -1 }] });
        // Writes the same flag a second time; the single flag of value 7 after the restart shows
        // that it replaced the -1.
        Assert.True(_device.Ask(new Api.Scenario.Record.Read.Request { ScenarioId = 900, UpdateFlags = [new() { FlagId = 4, Value = 7 }] }).IsSuccess);
        _device.Ask(new Api.User.Data.Update.Request { UserName = "ナギ", UserGender = Gender.Women, BirthDate = "2020-7-3" });
        // This update names no birth date. The one sent before must stay, and it is checked after
        // the restart.
        _device.Ask(new Api.User.Data.Update.Request
        {
            UserName = "ナギ", UserGender = Gender.Women, OpenMessage = "よろしく", MyPageCardId = 101, ProfileCardId = 201, ProfileCardImageMode = 1,
        });
        _device.Ask(new Api.Tutorial.Status.Request { Progress = 9999 });
        FormUnit();
        _device.Ask(new Api.User.Gambit.Save.Request { Gambit = new() { CardMasterId = 101, GambitJson = "[]" } });

        // One minute into the next day is enough for the login below to count as the second day.
        _device.Clock.Set(new(2024, 4, 11, 0, 1, 0));
        _device.Restart();
        var login = LogIn();
        var data = login.UserData;
        Assert.Equal(("ナギ", "よろしく", 101u, 201u, 1u, 9999u, 2u),
            (data.UserName, data.OpenMessage, data.MyPageCardId, data.ProfileCardId, data.ProfileCardImageMode, data.TutorialProgress, data.TotalLoginDays));
        Assert.Equal(new(2020, 7, 3), Kelm.Core.Utils.TimeUtility.FromUnixTimeToLocalTime(data.BirthDate));
        Assert.Equal(7, Assert.Single(login.ScenarioFlags).Value);
        Assert.Equal("[]", Assert.Single(login.UserGambits).GambitJson);
        Assert.Equal([null, 101u], login.UserUnits[0].Characters.Select(character => character?.MainCardId));
        Assert.Equal((201u, 5ul), (login.UserUnits[0].Characters[1].SubCardIds[0], login.UserUnits[0].Characters[1].UserEquipmentIds[0]));
        // Scenario 900 is forced on a new player until it is read, which happened above.
        Assert.Empty(_device.Ask(new Api.Mypage.Request()).ForcePlayScenarios);

        _device.Ask(new Api.User.Delete.Request());
        // After the deletion a login makes a new player with the default name. Three logins on one
        // day still count as one day.
        Assert.Equal(("アルファ", 0u, 1u), (LogIn().UserData.UserName, LogIn().UserData.MyPageCardId, LogIn().UserData.TotalLoginDays));
    }

    [Fact]
    public void Cards_are_numbered_as_they_were_won_and_what_the_rules_forget_shuts_nobody_out()
    {
        LogIn();
        // Leaves 201 as the first row; 102 and then 101 are added behind it. The ids follow that
        // order from 1, so 101 comes back as number 3 and does not regain its old place.
        MockServer.Database.MockDatabaseUserCard.Instance.Remove(101);
        MockServer.Logic.MockLogicUserCard.AddData(CardMaster.Get(102));
        MockServer.Logic.MockLogicUserCard.AddData(CardMaster.Get(101));
        // The rules know no shield 77, so the login has to leave it out and still succeed.
        MockServer.Database.MockDatabaseUserShield.Instance.Insert(new() { ShieldId = 77, Level = 1 });
        _device.Restart();
        Assert.Equal([(201u, 1ul), (102, 2), (101, 3)], LogIn().UserCards.Select(static card => (card.CardMasterId, card.UserCardId)));
        Assert.Equal(1u, Assert.Single(LogIn().UserShields).ShieldId);
        // Card 77 is unknown too, yet a unit that holds it must still be able to fight.
        MockServer.Database.MockDatabaseUserUnit.Instance.Update(new() { UnitId = 1, Characters = [new() { MainCardId = 77 }, new() { MainCardId = 101 }] });
        Assert.True(Win(Stage(1)).IsFirstWin);
    }

    [Fact]
    public void A_victory_opens_the_next_stage_and_brings_rewards_and_experience()
    {
        LogIn();
        FormUnit();
        _device.Ask(new Api.Quest.List.Request());
        var first = Win(Stage(1), true, false, true);
        Assert.True(first.IsFirstWin);
        Assert.Equal([true, false, true], first.ResultQuestStage.ClearStars);
        // Just the newly opened stage is returned, not the whole list.
        Assert.Equal([Stage(2)], first.StageList.Select(stage => stage.QuestStageId));
        Assert.Equal([(10u, RewardGetType.QuestClear), (1, RewardGetType.QuestStar), (3, RewardGetType.QuestStar)],
            first.QuestReward.RewardResults.Select(result => (result.Reward.RewardNum, result.RewardGetType)));
        // The player starts with 3000 free crystals: 3000 + 10 for the clear + 1 and 3 for the two
        // stars = 3014.
        Assert.Equal(3014u, first.QuestReward.UserCurrency.FreeCurrency);
        // The unit holds a card of one King, so he alone gains experience and trust.
        Assert.Equal((2u, 2u), (Assert.Single(first.KingList).LevelAndExp.Level, first.KingList[0].ClosenessLevelAndExp.Level));

        var again = Win(Stage(1), true, true, true);
        Assert.False(again.IsFirstWin);
        // A repeated win pays neither for the clear nor for stars already held. Just the second
        // star is new, and it brings 2.
        Assert.Equal([2u], again.QuestReward.RewardResults.Select(result => result.Reward.RewardNum));
        Assert.Equal((2u, 35u), (again.UserStatus.LevelAndExp.Level, again.UserStatus.Stamina.Current));
        var stage = _device.Ask(new Api.Quest.List.Request()).StageList[0];
        Assert.True(stage is { IsClear: true, PlayCount: 2, IsReadBeforeScenario: true });

        var lost = _device.Ask(new Api.Quest.Battle.Start.Request { QuestStageId = Stage(2), UnitId = 1 });
        Assert.Equal(1u, _device.Ask(new Api.Quest.Battle.Continue.Request { LogBattleId = lost.LogBattleId, RecoveryMasterId = 2 }).RecoveryCount);
        // The first continuation used up what the player could pay with, so the second is refused
        // for lack of crystals.
        Refuse(() => _device.Ask(new Api.Quest.Battle.Continue.Request { LogBattleId = lost.LogBattleId, RecoveryMasterId = 2 }), "クリスタルが足りません");
        // IsWin is left out and so false: the battle ends as a defeat and the stage stays
        // uncleared.
        Assert.False(_device.Ask(new Api.Quest.Battle.Result.Request { LogBattleId = lost.LogBattleId }).ResultQuestStage.IsClear);
        // Battle ids rise by one, so the id before this one is the repeated win above, which has
        // already ended.
        Refuse(() => _device.Ask(new Api.Quest.Battle.Result.Request { LogBattleId = lost.LogBattleId - 1, IsWin = true }), "終了しています");

        Assert.Null(_device.Ask(new Api.Quest.ClearUnit.Load.Request { QuestStageId = Stage(2) }).UnitCards);
        // The unit is found through the battle id, even though that battle is over and was lost.
        _device.Ask(new Api.Quest.ClearUnit.Save.Request { LogBattleId = lost.LogBattleId });
        _device.Restart();
        Assert.Equal(5ul, _device.Ask(new Api.Quest.ClearUnit.Load.Request { QuestStageId = Stage(2) }).UnitCards[1].UserEquipmentIds[0]);
    }

    [Fact]
    public void Free_recovery_comes_back_the_next_day()
    {
        LogIn();
        Api.User.Recovery.Stamina.Response Recover() => _device.Ask(new Api.User.Recovery.Stamina.Request { RecoveryMasterId = 1, RecoveryCount = 1 });
        Assert.Equal(20u, Recover().UserStatus.Stamina.Current);
        // Refused for the limit of one recovery a day; the count of 1 is what the next login
        // reports.
        Refuse(Recover, "上限");
        Assert.Equal(1u, LogIn().RecoveryCounts[1]);
        _device.Clock.Set(new(2024, 4, 11));
        // The login already shows 0 on the new day, before anything has been recovered again.
        Assert.Equal(0u, LogIn().RecoveryCounts[1]);
        Assert.Equal(1u, Recover().RecoveryCount);
    }

    [Fact]
    public void A_King_grows_for_exactly_what_was_shown_and_for_nothing_else()
    {
        TrainingTargetType[] both = [TrainingTargetType.LevelUp, TrainingTargetType.GradeUp];
        // Experience costs 2 each and the campaign halves it, so 200 of experience comes to 200 ×
        // 2 × 50% = 200. The promotion to grade 2 costs 15 threads and, at half price, 50 instead
        // of 100.
        Rules.Load(
            Row<CommonValueMaster>(new { Id = CommonValueType.KingTrainingCost, Value = "2" }),
            Row<CampaignMaster>(new { Id = 1, Category = CampaignCategory.TrainingMoney, DecreaseConsumeMoneyValue = 50, TrainingTargets = both }),
            Row<KingGradeMaster>(new { KingId = 1, Grade = 2, NeedMoney = 100, __ItemId1__ = Rules.Thread, NeedCount1 = 15 }));
        LogIn();
        // Tops the purse up to exactly 1000. The difference is unsigned, so the player must not
        // hold more than that beforehand.
        MockServer.Logic.MockLogicUserItem.AddItemData(ItemMaster.Get(Money), 1000 - Held(Money));
        // Hands in three medals every time; just the money offered varies.
        Response Train(uint money) => _device.Ask(new Api.User.King.LevelUp.Request { KingMasterId = 1, ConsumeItemList = Pay(Rules.Medal, 3, money) });
        Response Promote(uint threads, uint money) =>
            _device.Ask(new Api.User.King.GradeUp.Request { KingMasterId = 1, Grade = 2, ConsumeItemList = Pay(Rules.Thread, threads, money) });

        // The price is right here, so the refusal can only come from the King not having reached
        // the last level of his grade.
        Refuse(() => Promote(15, 50), "まだ");
        // Three medals are worth 300 of experience and would cost 300, but the grade has room for
        // 200, and just that is charged.
        Refuse(() => Train(300), "費用"); // his grade takes 200 of experience, at half the price
        Train(200);
        Refuse(() => Promote(15, 100), "費用");
        // The refused calls took nothing: 1000 - 200 of money, 20 - 3 medals, and the threads
        // untouched.
        Assert.Equal((800u, 17u, 20u), (Held(Money), Held(Rules.Medal), Held(Rules.Thread)));
        Promote(1, 50); // what a grade costs is the server's to say
        // One thread was offered but the 15 of the rule were taken: 20 - 15 = 5.
        Assert.Equal((750u, 5u), (Held(Money), Held(Rules.Thread)));
        // Five threads would not be enough either, but the level is what the refusal names.
        Refuse(() => Promote(15, 50), "まだ");

        static ConsumeItem[] Pay(uint item, uint number, uint money) =>
            [new() { ItemMasterId = item, Number = number }, new() { ItemMasterId = Money, Number = money }];
        // An item without a row counts as none held.
        static uint Held(uint item) => MockServer.Database.MockDatabaseUserItem.Instance.FindByKey(item)?.Number ?? 0;
    }

    [Fact]
    public void Gifts_win_trust_and_trust_is_rewarded_once()
    {
        LogIn();
        var king =
            _device.Ask(new Api.User.King.ClosenessLevelUp.Request { KingMasterId = 1, ConsumeItemList = [new() { ItemMasterId = Rules.Gift, Number = 1 }] });
        // One gift is worth 50 of trust and lifts the King to level 2.
        Assert.Equal((2u, 50u, 19u), (king.UserKing.ClosenessLevelAndExp.Level, king.UserKing.ClosenessLevelAndExp.Exp, king.UserItemList[0].Number));
        // Both ids are asked for, but just 11 is granted. 12 is passed over without making the
        // whole call fail.
        RewardResultGroup Receive() => _device.Ask(new Api.User.King.ClosenessLevelReward.Receive.Request { Ids = [11, 12] }).ReceivedRewards;
        Assert.Equal(3030u, Receive().UserCurrency.FreeCurrency);
        Assert.Empty(Receive().RewardResults);
        Assert.Equal([11u], LogIn().ReceivedKingClosenessRewardIds);
    }

    [Fact]
    public void A_call_that_is_refused_or_fails_or_cannot_be_stored_changes_nothing()
    {
        LogIn();
        (uint, uint) Medals() =>
            (MockServer.Database.MockDatabaseUserItem.Instance.FindByKey(Rules.Medal)!.Number,
            MockServer.Database.MockDatabaseUserKing.Instance.FindByKey(1)!.Level);
        Api.User.King.LevelUp.Response Train(params (uint Item, uint Number)[] items) => _device.Ask(new Api.User.King.LevelUp.Request
        {
            KingMasterId = 1,
            ConsumeItemList = [.. items.Select(item => new ConsumeItem { ItemMasterId = item.Item, Number = item.Number })],
        });
        // Started before the failures, so that the last line can show the battle outlived them and
        // the restarts.
        var battle = _device.Ask(new Api.Quest.Battle.Start.Request { QuestStageId = Stage(1), UnitId = 1 });

        // One more than the 20 held.
        Refuse(() => Train((Rules.Medal, 21)), "アイテムが足りません");
        Assert.Equal((20u, 1u), Medals());
        // The medals alone would be accepted. The second item makes the call fail, so whatever the
        // first one did has to be undone as well.
        Assert.ThrowsAny<Exception>(() => Train((Rules.Medal, 5), (Rules.Thread, 1))); // threads teach nothing
        Assert.Equal((20u, 1u), Medals());
        Assert.ThrowsAny<Exception>(() => _device.Ask(new Api.Quest.Battle.Start.Request { QuestStageId = Stage(77), UnitId = 1 }));
        // The battle cache must still name the stage of the battle begun before, not the unknown
        // stage 77.
        Assert.Equal(Stage(1), MockServer.Logic.MockBattleCache.StageId);

        // A directory under the name of the file that the store writes first makes the storing
        // fail, although the call itself keeps all the rules.
        var inTheWay = Directory.CreateDirectory(Path.Combine(Folders.Persistent, "preferences.json.new"));
        Assert.ThrowsAny<Exception>(() => Train((Rules.Medal, 5)));
        inTheWay.Delete();
        // Checked before the restart for the rows in memory and after it for those on disk.
        Assert.Equal((20u, 1u), Medals());
        _device.Restart();
        Assert.Equal((20u, 1u), Medals());

        // With the obstacle gone the very same call succeeds, so it was the storing that failed
        // before.
        Train((Rules.Medal, 5));
        _device.Restart();
        Assert.Equal((15u, 3u), Medals());
        _device.Ask(new Api.Quest.Battle.Result.Request { LogBattleId = battle.LogBattleId });
    }

    [Fact]
    public void A_refusal_leaves_tables_empty_that_were_empty()
    {
        LogIn();
        var refusal = new RequestException(1, "no", "no");
        // The exception has to come through as the same object, and the first row ever put into
        // the table has to vanish with it.
        Assert.Same(refusal, Assert.Throws<RequestException>(() => Transaction.Run<int>(() =>
        {
            GambitTable.Instance.Insert(new() { CardMasterId = 101 });
            throw refusal;
        })));
        Assert.Empty(LogIn().UserGambits);
    }

    [Fact]
    public void Units_that_are_saved_together_each_keep_their_equipment()
    {
        LogIn();
        // Builds a unit with one card and one piece of equipment in the first of its four places.
        UserUnit Unit(uint id, uint card, ulong equipment) => new()
        {
            UnitId = id, UnitName = "編成", ShieldId = 1, Characters = [new() { MainCardId = card, SubCardIds = [], UserEquipmentIds = [equipment, 0, 0, 0] }],
        };
        foreach (var piece in (ulong[])[5, 6]) EquipmentTable.Instance.Insert(new() { UserEquipmentId = piece });
        // Both units go in one call: saving the second must not take or overwrite the equipment of
        // the first.
        _device.Ask(new Api.User.Unit.Save.Request { SaveUnitList = [Unit(1, 101, 5), Unit(2, 201, 6)] });
        _device.Restart();
        Assert.Equal([5ul, 6], LogIn().UserUnits.Select(static unit => unit.Characters[0].UserEquipmentIds[0]));
    }

    /// <summary>
    /// The device's clock starts on 10 April 2024, a Wednesday. Each case gives the last second of
    /// the period around that day; a week runs to the end of Sunday.
    /// </summary>
    [Theory]
    [InlineData(Period.Day, "2024/04/10 23:59:59")]
    [InlineData(Period.Week, "2024/04/14 23:59:59")] // a Sunday
    [InlineData(Period.Month, "2024/04/30 23:59:59")]
    public void A_count_stands_to_the_last_second_of_its_day_week_or_month(Period period, string last)
    {
        LogIn();
        uint Count() => Counts.Get(CountKind.Draw, 1, period);
        Counts.Add(CountKind.Draw, 1, 3, period);
        var end = DateTime.Parse(last);
        _device.Clock.Set(end);
        Assert.Equal(3u, Count());
        // One second later a new period begins, and the count reads 0 without anything having
        // reset it.
        _device.Clock.Set(end.AddSeconds(1));
        Assert.Equal(0u, Count());

        _device.Clock.Set(end.AddYears(1)); // by mistake
        Assert.Equal(1u, Counts.Add(CountKind.Draw, 1, 1, period));
        _device.Clock.Set(end);
        // The count made a year ahead starts at 1 and leaves the earlier one alone: back in the
        // old period, 3 + 1 = 4.
        Assert.Equal(4u, Counts.Add(CountKind.Draw, 1, 1, period));
    }

    [Fact]
    public void A_present_waits_to_the_last_second_of_its_last_day()
    {
        LogIn();
        // Thirty days from 10 April is 10 May, and the present lasts through the whole of that
        // day, not just to the hour at which it was put there.
        Presents.Put(new() { RewardType = RewardType.FreeDia, RewardNum = 1 }, "", days: 30);
        int Waiting() => _device.Ask(new Api.Present.Top.Request()).PresentRewards.Length;
        _device.Clock.Set(new(2024, 5, 10, 23, 59, 59));
        Assert.Equal(1, Waiting());
        _device.Clock.Set(new(2024, 5, 11));
        Assert.Equal(0, Waiting());
    }

    [Fact]
    public void Damaged_progress_is_replaced_by_the_last_copy_of_all_tables()
    {
        LogIn();
        // Makes progress first, so that a restored copy can be told from a new player: 15 medals
        // left and level 3.
        _device.Ask(new Api.User.King.LevelUp.Request { KingMasterId = 1, ConsumeItemList = [new() { ItemMasterId = Rules.Medal, Number = 5 }] });
        Break();
        Assert.Equal(Damage.Restored, MockServer.Database.MockDatabase.Check());
        // Medals and level must come from the same copy. Restoring the damaged table alone could
        // give back the medals and keep the level.
        Assert.Equal((15u, 3u),
            (MockServer.Database.MockDatabaseUserItem.Instance.FindByKey(Rules.Medal)!.Number,
            MockServer.Database.MockDatabaseUserKing.Instance.FindByKey(1)!.Level));
        // A second check finds nothing, so the damage is reported once.
        Assert.Equal(Damage.None, MockServer.Database.MockDatabase.Check());

        Break(hasCopy: false);
        // With each copy damaged as well there is nothing to restore. The tables then have to be
        // deleted before a login can make a new player.
        Assert.Equal(Damage.Lost, MockServer.Database.MockDatabase.Check());
        MockServer.Database.MockDatabase.DeleteAll();
        Assert.Equal(1u, LogIn().UserStatus.LevelAndExp.Level);

        // Cuts the last nine characters off the stored item table, which leaves it unreadable, and
        // restarts the device so that the files are read again. The pattern with the star also
        // takes in the copies beside the main file.
        void Break(bool hasCopy = true) // in a file of before, which has no checksum
        {
            var key = MockServer.Database.MockDatabaseUserItem.SaveDataKey;
            foreach (var file in Directory.GetFiles(Folders.Persistent, hasCopy ? "preferences.json" : "preferences.json*"))
            {
                var values = JsonNode.Parse(File.ReadAllBytes(file))!.AsObject();
                values.Remove("Checksum");
                values[key] = Preferences.GetText(key)[..^9];
                File.WriteAllText(file, values.ToJsonString());
            }
            _device.Restart();
        }
    }

    [Fact]
    public void Nobody_writes_more_than_the_game_allows_and_counts_stop_at_their_maximum()
    {
        LogIn();
        var long1 = new string('あ', 1_000_000);
        Refuse(() => _device.Ask(new Api.User.Data.Update.Request { UserName = long1 }), "文字数");
        // The name is acceptable and just the message is too long. That the name stays the old one
        // below shows that nothing of the call was kept.
        Refuse(() => _device.Ask(new Api.User.Data.Update.Request { UserName = "a", OpenMessage = long1 }), "文字数");
        Refuse(() => _device.Ask(new Api.User.Unit.Save.Request { SaveUnitList = [new() { UnitId = 1, UnitName = long1, Characters = [] }] }), "文字数");
        Assert.Equal("アルファ", LogIn().UserData.UserName);

        MockServer.Logic.MockLogicUserItem.AddItemData(ItemMaster.Get(Rules.Medal), uint.MaxValue);
        // Twenty were held already, so the sum would pass the maximum; it stops there and does not
        // wrap round to 19.
        Assert.Equal(uint.MaxValue, LogIn().UserItems.Single(item => item.ItemMasterId == Rules.Medal).Number);
        const uint gifts = 85_899_346; // 50 of trust each: 4 more than a count can hold
        MockServer.Logic.MockLogicUserItem.AddItemData(ItemMaster.Get(Rules.Gift), gifts);
        ConsumeItem[] all = [new() { ItemMasterId = Rules.Gift, Number = gifts }];
        var king = _device.Ask(new Api.User.King.ClosenessLevelUp.Request { KingMasterId = 1, ConsumeItemList = all });
        // 50 × 85,899,346 = 4,294,967,300. Wrapped round, that would be 4 of trust; held at the
        // maximum it fills the last level, which ends at 100.
        Assert.Equal(100u, king.UserKing.ClosenessLevelAndExp.Exp);
        // The pattern is true for any number and just keeps the first result as few. The second
        // call adds enough to pass the maximum by one: from 5 it would reach 4,294,967,296.
        Assert.Equal(uint.MaxValue, Counts.Add(CountKind.Mission, 1, 5) is var few
            ? Counts.Add(CountKind.Mission, 1, uint.MaxValue - few + 1) : 0);
    }

    /// <summary>
    /// Collects the request types whose response type, the second type argument of their base, has
    /// a handler in neither the mock nor the local server, and compares their paths in sorted
    /// order. A new request without a handler fails here until it gets one or is listed. Paths
    /// under debug/ are left out.
    /// </summary>
    [Fact]
    public void Every_call_of_the_game_is_answered() => Assert.Equal(
        [
            "user/equipment/lottery", "user/unit/list", // nobody asks
        ],
        typeof(Request).Assembly.GetTypes().Where(type => !type.IsAbstract && type.IsSubclassOf(typeof(Request)))
            .ExceptBy([.. MockApis.Find<IMockApi>(api => api.GetResponseType()).Keys, .. MockApis.Find<ILocalApi>(api => api.GetResponseType()).Keys],
                request => request.BaseType!.GenericTypeArguments[1])
            .Select(Request.PathOf).Where(path => !path.StartsWith("debug/")).Order());

    [Fact]
    public void A_refusal_is_shown_to_the_player_and_ends_the_call_cancelled()
    {
        LogIn();
        var shown = new List<string>();
        // Wraps the same mock in a server that records what it shows. The showing takes three
        // frames, so the call has to wait for it before it ends.
        _device.Server = new LocalServer(_device.Mock, text =>
        {
            shown.Add(text);
            return Wait.Frames(3);
        });
        // The caller sees a cancelled call and no RequestException, because the player has already
        // been told.
        Assert.Throws<OperationCanceledException>(() => _device.Ask(new Api.Inherit.Oauth.Register.Begin.Request()));
        Assert.Single(shown);

        var inTheWay = Directory.CreateDirectory(Path.Combine(Folders.Persistent, "preferences.json.new"));
        // A failure to store has a text of its own, different from that of a broken call.
        Assert.Throws<OperationCanceledException>(() => _device.Ask(new Api.User.Data.Update.Request { UserName = "b" }));
        inTheWay.Delete();
        Assert.Equal((string)Kelm.Scene.Boot.StorageErrors.Message, shown[^1]);
        // Without a list of items to consume, the call breaks unexpectedly and the general text is
        // shown.
        Assert.Throws<OperationCanceledException>(() => _device.Ask(new Api.User.King.LevelUp.Request { KingMasterId = 1 }));
        Assert.Equal((string)LocalServerStrings.Failed, shown[^1]);
        _device.Clock.Set(new(1999, 12, 31));
        // The same broken call again: with the clock at 1999, the text about the clock takes the
        // place of the general one.
        Assert.Throws<OperationCanceledException>(() => _device.Ask(new Api.User.King.LevelUp.Request { KingMasterId = 1 }));
        Assert.Equal((string)LocalServerStrings.ClockLost, shown[^1]);
    }
}
