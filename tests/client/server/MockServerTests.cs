/*
 * Checks the mock server by itself, without the LocalServer that otherwise stands around it.
 * Requests go through a ServedDevice straight to the mock's handlers, and the tests compare the
 * answers with small sets of rules. Many of them change rows of the MockDatabase tables in place
 * and then log in again, because the login is what brings stored rows into line with the master
 * data. Battles and the dungeon need no login first.
 */
using Kelm.MockServer;
using Kelm.Network;
using MockServer.Database;
using static Tests.Master.MasterRows;

namespace Tests;

public sealed class MockServerTests : IDisposable
{
    readonly ServedDevice _device = new();

    /// <summary>
    /// Replaces the server around the mock with the mock itself, so that its own answers and
    /// exceptions reach the tests.
    /// </summary>
    public MockServerTests() => _device.Server = _device.Mock;

    public void Dispose() => _device.Dispose();

    Api.User.Login.Response LogIn() => _device.Ask(new Api.User.Login.Request());

    [Fact]
    public void Only_calls_with_a_handler_for_the_type_of_server_are_answered_here()
    {
        var heard = new List<(Request, Response)>();
        try
        {
            // The first argument turns the connection on and the second decides which handlers
            // answer: with true the login is heard, with false just calls such as those of the
            // dungeon.
            MockServerInitializer.Initialize(true, true, (request, response) => heard.Add((request, response)));
            _device.Server = Request.Core.ExtraConnection!;
            var request = new Api.User.Login.Request();
            var answer = _device.Ask(request);
            // The listener gets each request together with the very answer that the caller
            // received.
            Assert.Equal([(request, answer)], heard);
            Assert.All([answer.CommonResponse.MasterDataVersion, answer.CommonResponse.AssetBundleVersion, answer.CommonResponse.ExtraResourceVersion],
                version => Assert.NotEqual(0u, version));
            // A call without a handler gives null in place of a task, which tells it apart from a
            // call that failed.
            Assert.Null(_device.Server.ConnectAsync<Api.Present.Top.Request, Api.Present.Top.Response>("", new()));

            MockServerInitializer.Initialize(true, false, null);
            Assert.Null(Request.Core.ExtraConnection!.ConnectAsync<Api.User.Login.Request, Api.User.Login.Response>("", new()));
            Assert.NotNull(
                Request.Core.ExtraConnection!.ConnectAsync<Api.Event.Dungeon.Buff.Choose.Request, Api.Event.Dungeon.Buff.Choose.Response>("", new()));
        }
        finally { MockServerInitializer.Initialize(false, true, null); }
        // The connection is static; turned off in the finally block, it cannot catch the requests
        // of other tests.
        Assert.Null(Request.Core.ExtraConnection);
    }

    [Fact]
    public void The_first_login_makes_a_player_and_later_ones_bring_him_up_to_date()
    {
        var first = LogIn();
        Assert.Equal(("アルファ", Gender.Men, 10u, 20u),
            (first.UserData.UserName, first.UserData.UserGender, first.UserStatus.Stamina.Current, first.UserStatus.Stamina.Max));
        Assert.Equal([101u, 201u], first.UserCards.Select(card => card.CardMasterId)); // the rare ones
        Assert.Equal([1u, 2u], first.UserKings.Select(king => king.KingMasterId));
        Assert.Equal(7u, Assert.Single(first.UserShields).BattleParameter.PhysicDefense);
        Assert.Equal(["編成1", "編成2"], first.UserUnits.Select(unit => unit.UnitName));
        Assert.All(first.UserItems, item => Assert.Equal(20u, item.Number));
        // The scenario has not been read yet, so a new player is made to play it.
        Assert.Equal(900u, Assert.Single(_device.Ask(new Api.Mypage.Request()).ForcePlayScenarios).ScenarioId);

        // The master data loses an item, a card, a shield and a unit.
        MockDatabaseUserItem.Instance.Insert(new() { ItemMasterId = 77, Number = 1 });
        MockDatabaseUserCard.Instance.Insert(new() { CardMasterId = 77 });
        MockDatabaseUserKing.Instance.Insert(new() { KingMasterId = 77 });
        MockDatabaseUserShield.Instance.Insert(new() { ShieldId = 77, Level = 1 });
        MockDatabaseUserUnit.Instance.Insert(new() { UnitId = 77 });
        MockDatabaseQuestStage.Instance.Insert(new() { QuestType = QuestStageType.King, QuestId = 77, IsOpened = true });
        // Each row numbered 77 is unknown to the rules. After the restart the login has to work
        // with them still in the tables.
        _device.Restart();
        var later = LogIn();
        Assert.Equal([101u, 201u], later.UserCards.Select(card => card.CardMasterId));
        // The numbers are those of the first login, so each unknown row is left out of the answer.
        Assert.Equal((first.UserItems.Length, 2, 1, 2), (later.UserItems.Length, later.UserKings.Length, later.UserShields.Length, later.UserUnits.Length));
        Assert.DoesNotContain(_device.Ask(new Api.Quest.List.Request()).StageList, stage => stage.QuestStageId.Id == 77);
        // The row itself stays in the table: the card is hidden from the player, not deleted.
        Assert.NotNull(MockDatabaseUserCard.Instance.FindByKey(77));
    }

    [Fact]
    public void What_an_older_version_stored_of_the_player_is_deleted_but_not_his_progress()
    {
        LogIn();
        // A record of a scenario belongs to the progress and must outlive the change of version,
        // unlike the level set below.
        MockDatabaseScenarioRecord.Instance.Insert(new() { ScenarioId = 1, ReadTime = 5 });
        MockDatabaseUserStatus.Instance.Row()!.Level = 2;
        // Sets the stored version back, so that the next login takes the player's rows for old
        // ones and makes them anew at level 1.
        MockDatabaseVersion.Instance.Update(new() { Version = 2 });
        Assert.Equal(1u, LogIn().UserStatus.LevelAndExp.Level);
        Assert.Equal(5, MockDatabaseScenarioRecord.Instance.FindByKey(1)!.ReadTime);
    }

    [Fact]
    public void Levels_that_have_grown_dearer_since_stay()
    {
        LogIn();
        // Raises the level in the row itself and leaves the experience at 0, as if the level now
        // cost more than the player once paid.
        MockDatabaseUserStatus.Instance.Row()!.Level = 2;
        MockDatabaseUserKing.Instance.FindByKey(1)!.Level = 3;
        var later = LogIn();
        // The level is kept and the experience lifted to the least it needs: 100 for level 2 and,
        // for the King, 200 for level 3. Within the level he therefore stands at 0.
        Assert.Equal((2u, 100u, 0u),
            (later.UserStatus.LevelAndExp.Level, later.UserStatus.LevelAndExp.Exp, UserLevelMaster.ToLevelData(later.UserStatus.LevelAndExp).CurrentLevelExp));
        Assert.Equal([(3u, 200u), (1u, 0u)], later.UserKings.Select(king => (king.LevelAndExp.Level, king.LevelAndExp.Exp)));
    }

    [Fact]
    public void A_table_keeps_its_order_and_survives_a_restart()
    {
        var table = MockDatabaseUserAbilityBoard.Instance;
        table.Insert(new() { CardMasterId = 2 });
        table.Insert(new() { CardMasterId = 1 });
        // An update of a row that exists keeps its place, and one with a new key is added at the
        // end. Insert refuses a key that is already there.
        table.Update(new() { CardMasterId = 2, OpenPanelIds = [new() { PatternArrayIndex = 3, PanelId = 4 }] });
        table.Update(new() { CardMasterId = 3 });
        Assert.Contains("MockDatabaseUserAbilityBoard:key=1", Assert.Throws<InvalidOperationException>(() => table.Insert(new() { CardMasterId = 1 })).Message);
        table.Remove(1);
        _device.Restart();
        // The instance is fetched again, since the rows are to be read from storage and not from
        // the table used before the restart.
        table = MockDatabaseUserAbilityBoard.Instance;
        Assert.Equal([2u, 3u], table.All().Select(row => row.CardMasterId));
        Assert.Equal(4u, table.FindByKey(2)!.OpenPanelIds[0].PanelId);
    }

    [Fact]
    public void Each_family_of_stages_opens_the_next_one_when_the_last_is_cleared()
    {
        LogIn();
        (QuestStageType, uint)[] List() =>
            [.. _device.Ask(new Api.Quest.List.Request()).StageList.Select(stage => (stage.QuestStageId.Type, stage.QuestStageId.Id))];
        // Marks a stage as cleared in the table without a battle; what this opens is seen when the
        // list is next asked for.
        void Clear(QuestStageType type, uint id) =>
            MockDatabaseQuestStage.Instance.Update(new() { QuestType = type, QuestId = id, IsOpened = true, IsCleared = true });

        Assert.Equal([(QuestStageType.Main, 1), (QuestStageType.King, 21), (QuestStageType.Sub, 1), (QuestStageType.Ruins, 1)], List());
        Assert.Equal(4, List().Length);
        Clear(QuestStageType.Main, 1);
        Clear(QuestStageType.Sub, 1);
        Clear(QuestStageType.Ruins, 1);
        // The families differ: a cleared main stage stays in the list beside the next one, the
        // cleared ruins give way to theirs, and the sub stage has no successor here.
        Assert.Equal([(QuestStageType.Main, 1), (QuestStageType.Main, 2), (QuestStageType.King, 21), (QuestStageType.Sub, 1), (QuestStageType.Ruins, 2)],
            List());
        Clear(QuestStageType.Main, 2);
        // Clearing the second main stage opens a stage of another family.
        Assert.Contains((QuestStageType.Area, 1u), List());
    }

    [Fact]
    public void A_battle_has_the_waves_of_its_stage_and_each_an_id_of_its_own()
    {
        Api.Quest.Battle.Start.Response Start() =>
            _device.Ask(new Api.Quest.Battle.Start.Request { QuestStageId = new() { Type = QuestStageType.Main, Id = 1 }, UnitId = 1 });
        var battle = Start();
        Assert.Equal(180u, battle.TimeLimitSec);
        // Level and health of each enemy, wave by wave: three in the first and one in the second.
        Assert.Equal([[(4u, 10u), (9u, 50u), (9u, 50u)], [(1u, 10u)]],
            battle.Waves.Select(wave => wave.Enemies.Select(enemy => (enemy.Level, enemy.BattleParameter.MaxHp))));
        // The same stage started again gets the next id, so a result can be matched to its own
        // battle.
        Assert.Equal(battle.LogBattleId + 1, Start().LogBattleId);
    }

    [Fact]
    public void A_King_is_trained_up_to_the_last_level_of_his_grade_and_nobody_spends_more_than_he_has()
    {
        LogIn();
        Api.User.King.LevelUp.Response Train(uint medals) =>
            _device.Ask(new Api.User.King.LevelUp.Request { KingMasterId = 1, ConsumeItemList = [new() { ItemMasterId = Rules.Medal, Number = medals }] });
        Api.User.King.GradeUp.Response Promote() =>
            _device.Ask(new Api.User.King.GradeUp.Request
            {
                KingMasterId = 1, Grade = 9, ConsumeItemList = [new() { ItemMasterId = Rules.Thread, Number = 15 }],
            });
        (uint, uint, uint) State(UserKing king) => (king.Grade, king.LevelAndExp.Level, king.LevelAndExp.Exp);

        // One medal is worth 100 of experience, which is exactly level 2.
        Assert.Equal((1u, 2u, 100u), State(Train(1).UserKing));
        // Promotion before the last level of the grade throws nothing here: the King comes back
        // unchanged with no items spent.
        var refused = Promote();
        Assert.Equal((1u, 2u, 100u), State(refused.UserKing));
        Assert.Empty(refused.UserItemList);
        var trained = Train(5);
        // Five medals would bring 500, but the grade ends at 200. All five are spent all the same:
        // 20 - 1 - 5 = 14.
        Assert.Equal((1u, 3u, 200u), State(trained.UserKing));
        Assert.Equal(14u, trained.UserItemList[0].Number);
        // Grade 9 was asked for, yet the King rises by one grade.
        Assert.Equal((2u, 3u, 200u), State(Promote().UserKing));
        // Fourteen medals are left, one too few.
        Assert.Contains("アイテムが足りません", Assert.Throws<Vintrel.Network.RequestException>(() => Train(15)).Message);
    }

    [Fact]
    public void Open_panels_make_a_card_stronger_and_those_that_are_gone_are_left_out()
    {
        LogIn();
        var opened = _device.Ask(new Api.User.AbilityBoard.Open.Request
        {
            CardMasterId = 101, OpenPanelIds = [new() { PanelId = 2 }], ConsumeItemList = [new() { ItemMasterId = Rules.Thread, Number = 15 }],
        });
        // The open panel adds to the card's health at once, and 20 - 15 = 5 threads remain.
        Assert.Equal((105u, 5u), (opened.UserCard.BattleParameter.MaxHp, opened.UserItemList[0].Number));
        // Adds a panel that the rules do not know. The login must neither count it nor return it.
        MockDatabaseUserAbilityBoard.Instance.FindByKey(101)!.OpenPanelIds = [.. MockDatabaseUserAbilityBoard.Instance.FindByKey(101)!.OpenPanelIds,
            new() { PanelId = 77 }];
        var login = LogIn();
        Assert.Equal(105u, login.UserCards[0].BattleParameter.MaxHp);
        Assert.Single(login.UserAbilityBoards[0].OpenPanelIds);
    }

    [Fact]
    public void A_draw_costs_free_crystals_first_and_an_owned_card_turns_into_a_piece()
    {
        Rules.Load(Row<GachaMaster>(new { GachaId = 1, CostType = CostType.FreeDia, Cost = 3500, LotteryCount = 10 }));
        LogIn();
        var drawn = _device.Ask(new Api.Gacha.Execute.Request { GachaId = 1 }).GachaResult;
        // The draw costs 3500: the 3000 free crystals go first and the remaining 500 come out of
        // the 3000 paid ones.
        Assert.Equal((2500u, 0u), (drawn.UserCurrency.PaymentCurrency, drawn.UserCurrency.FreeCurrency));
        Assert.Equal(3, drawn.RewardResults.Select(result => result.Reward.RewardId).Distinct().Count());
        Assert.Equal(Rules.Piece, drawn.RewardResults.Single(result => result.Reward.RewardId == 101).Converted.RewardId);
        // Card 101 was owned and became a piece, so just the new card is listed here.
        Assert.Equal([102u], drawn.UserCards.Select(card => card.CardMasterId));
        Assert.Equal(21u, Assert.Single(drawn.UserItems).Number);

        Assert.Throws<Vintrel.Network.RequestException>(() => _device.Ask(new Api.Gacha.Execute.Request { GachaId = 1 }));
        // A second draw would need 3500. It is refused, and the 2500 stay untouched.
        Assert.Equal(2500u, LogIn().UserCurrency.PaymentCurrency);
    }

    [Fact]
    public void The_dungeon_is_walked_panel_by_panel_and_a_victory_may_cheer_or_upset_a_King()
    {
        // Floors and moods are drawn by chance. The fixed seed makes each run alike, which the
        // counts of cheered and upset Kings below rely on.
        Dice.Seed(1);
        Rules.Load(
        [
            Row<DungeonPanelPatternMaster>(new { PatternId = 1, MaxDepth = 40 }),
            Row<DungeonQuestStageMaster>(new { Id = 1 }), Row<DungeonQuestStageMaster>(new { Id = 2, WaveNum = 2 }),
            Row<DungeonBuffMaster>(new { BuffId = 8 }), Row<QuestFieldMaster>(new { FieldId = 2 }),
            .. Enumerable.Range(0, 40).Select(i => Row<DungeonPanelMaster>(new { PatternId = 1, PanelId = i, Depth = i })),
        ]);
        var start = _device.Ask(new Api.Event.Dungeon.Restart.Request());
        Assert.Equal([1u, 2u], start.PartyState.KingStateList.Select(king => king.KingId));
        var panels = start.FloorInfo.Panels;
        Assert.Equal((DungeonPanelType.Start, DungeonPanelType.End), (panels[0].PanelType, panels[^1].PanelType));

        DungeonPartyState GoTo(DungeonPanel panel) => _device.Ask(new Api.Event.Dungeon.NextPanel.Request { NextPanelId = panel.PanelId }).PartyState;
        var healed = GoTo(panels.First(panel => panel.PanelType.IsRecover()));
        Assert.All(healed.KingStateList, king => Assert.True(!king.IsInvalid && king.Tension >= (uint)Tension.Normal));
        // Health is counted in millionths: the panel gives back a fifth of the whole, and never
        // more than is lost.
        Assert.Equal(Math.Min(start.PartyState.RestHpPpm + 200_000, 1_000_000), healed.RestHpPpm);

        Assert.Equal(8u, GoTo(panels.First(panel => panel.PanelType.IsBuff())).ChoosingBuffs[0].BuffId);
        // While a choice of buffs is open, no other panel can be entered. Choosing one ends it and
        // adds the buff to the party.
        Assert.Throws<InvalidOperationException>(() => GoTo(panels[^1]));
        Assert.Equal(8u, Assert.Single(_device.Ask(new Api.Event.Dungeon.Buff.Choose.Request { BuffId = 8 }).PartyState.BuffList).BuffId);

        var (cheered, upset) = (0, 0);
        foreach (var panel in panels.Where(panel => panel.PanelType.IsBattle()))
        {
            var quest = GoTo(panel).CurrentQuestInfo;
            Assert.Equal((2u, 2, 5), (quest.StageId, quest.Waves.Length, quest.Waves[0].Enemies.Length));
            // Ends the battle directly for stage 2, the stage that each battle panel gave out.
            var result = Kelm.UseCase.Quest.MockDungeonQuestConnectionInteractor.Win(2)!.DungeonResult;
            var after = _device.Ask(new Api.Event.Top.Dungeon.Request()).PartyState;
            Assert.Null(after.CurrentQuestInfo);
            // New buffs are offered exactly when the victory cheered a King.
            Assert.Equal(result.HighTensionKingId != 0, after.ChoosingBuffs != null);
            if (result.HighTensionKingId != 0) cheered++;
            if (result.BadTensionKingId != 0)
            {
                upset++;
                // On floor 1 an upset King drops out and may fight again from floor 3.
                Assert.Equal((true, 3u),
                    after.KingStateList.Where(king => king.KingId == result.BadTensionKingId).Select(king => (king.IsInvalid, king.EnableFloorNo)).Single());
            }
            // Sent after each battle without a buff, so that a choice left open cannot block the
            // way to the next panel.
            _device.Ask(new Api.Event.Dungeon.Buff.Choose.Request());
        }
        // Makes sure that the seed produced both outcomes; otherwise the checks inside the loop
        // might never have run.
        Assert.True(cheered > 0 && upset > 0);
        // With no battle under way there is nothing to win, and the answer is null.
        Assert.Null(Kelm.UseCase.Quest.MockDungeonQuestConnectionInteractor.Win(2));
        Assert.Equal(2u, _device.Ask(new Api.Event.Dungeon.NextFloor.Request()).FloorInfo.FloorNo);

        // The health measured after the healing panel still holds here, since nothing since then
        // has changed it.
        var (king1, hp) = (_device.Ask(new Api.Event.Dungeon.RecoverTension.Request { KingId = 1 }).PartyState.KingStateList[0].Tension, healed.RestHpPpm);
        var tired = _device.Ask(new Api.Event.Dungeon.RecoverHp.Request { TensionDownKingIds = [1, 1, 1, 1, 1] }).PartyState;
        // King 1 gives up tension five times. He had at most 4, so the last step would pass below
        // zero, and the count has to stop at 0. Health rises by half of the whole, up to the full
        // million.
        Assert.Equal((0u, Math.Min(hp + 500_000, 1_000_000)), (tired.KingStateList[0].Tension, tired.RestHpPpm));
        Assert.InRange(king1, 2u, 4u);
    }
}
