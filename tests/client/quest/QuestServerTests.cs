/*
 * Plays quests against the local server through its requests and checks stamina, daily plays,
 * rewards and stage lists. The constructor loads the rules that the tests share, and some tests
 * load further rows before they log in. A battle runs from Start, which returns its LogBattleId,
 * to End or a give-up with that id. Time stands still unless a test sets the clock, so recovery
 * and opening days can be checked to the second.
 */
using Kelm.Network;
using MockServer.Local;
using Vintrel.Network;
using static Tests.Master.MasterRows;

namespace Tests;

/// <summary>What playing a stage costs, how often it can be played, and what its result brings.</summary>
public sealed class QuestServerTests : IDisposable
{
    readonly ServedDevice _device = new();
    readonly DateTime _noon = new(2024, 4, 10, 12, 0, 0);

    /// <summary>
    /// Stage 5 carries the numbers for stamina and quirks. Stage 6 has a day of its own that lies
    /// before the opening of its chapter. Stages that are fought have a star condition; in the
    /// tests below, those without one are stories.
    /// </summary>
    public QuestServerTests() => Rules.Load(
        Row<UserLevelMaster>(new { Level = 3, NeedExp = 100_000, MaxStamina = 25 }),
        Row<MainQuestStageMaster>(new
        {
            Id = 5, __ChapterId__ = 1, __StarConditionId__ = 1, NeedStamina = 8, TimeLimitSeconds = 90, QuirkyTotalCountLimit = 4,
        }),
        Row<MainQuestStageMaster>(new { Id = 6, __ChapterId__ = 2, ForceOpenStartAt = new DateTime(2024, 4, 20) }),
        Row<MainQuestChapterMaster>(new { Id = 2, OpenAt = new DateTime(2024, 5, 1) }),
        Row<MainQuestDropRewardMaster>(new { StageId = 5, Index = 1, RewardType = RewardType.Item, RewardId = 10003, RewardNum = 500, FixedFlag = true }),
        Row<MainQuestDropRewardMaster>(new { StageId = 5, Index = 2, RewardType = RewardType.Item, RewardId = Rules.Medal, RewardNum = 1, FixedFlag = true }),
        Row<AreaQuestStageMaster>(new { Id = 7, __ChapterId__ = 1, __StarConditionId__ = 1 }),
        Row<MaterialQuestStageMaster>(new { Id = 101, QuestType = QuestType.MaterialExpQuest, __StarConditionId__ = 1 }),
        Row<MaterialQuestStageMaster>(new { Id = 201, QuestType = QuestType.MaterialGoldQuest, __StarConditionId__ = 1 }),
        Row<KingQuestStageMaster>(new { Id = 12, KingId = 1, RequiredClosenessLevel = 2, __StarConditionId__ = 1 }),
        Row<ShieldLevelMaster>(new { ShieldId = 1, Level = 2, PhysicDefense = 9 }),
        Row<RecoveryMaster>(new { Id = 3, Category = RecoveryCategory.AreaQuest, CostType = CostType.Free, RecoveryAmount = 2 }),
        Row<KingQuirkyMaster>(new { Id = 11, KingId = 1, Type = QuirkyType.GoldUp, MaxCount = 2, Values = new uint[] { 20 } }),
        Row<KingQuirkyMaster>(new { Id = 12, KingId = 1, Type = QuirkyType.ItemUp, MaxCount = 1, Values = new uint[] { 1 } }),
        Row<KingQuirkyMaster>(new { Id = 13, KingId = 1, Type = QuirkyType.KingExpUp, MaxCount = 1, Values = new uint[] { 100 } }),
        Row<KingQuirkyMaster>(new { Id = 21, KingId = 2, Type = QuirkyType.GoldUp, MaxCount = 1, Values = new uint[] { 20 } }));

    public void Dispose() => _device.Dispose();

    static QuestStageId Id(QuestStageType type, uint id) => new() { Type = type, Id = id };

    Api.Quest.Battle.Start.Response Start(QuestStageId stage) => _device.Ask(new Api.Quest.Battle.Start.Request { QuestStageId = stage, UnitId = 1 });

    Api.Quest.Battle.Result.Response End(ulong battle, bool isWin = true, params KingActionResult[] kings) =>
        _device.Ask(new Api.Quest.Battle.Result.Request { LogBattleId = battle, IsWin = isWin, KingActionResults = kings });

    /// <summary>
    /// Seconds are counted from noon and not from the last log-in, so LogIn() after LogIn(29) turns
    /// the clock back, and two calls with the same number see the same moment.
    /// </summary>
    Stamina LogIn(int secondsLater = 0)
    {
        _device.Clock.Set(_noon.AddSeconds(secondsLater));
        return _device.Ask(new Api.User.Login.Request()).UserStatus.Stamina;
    }

    /// <summary>
    /// The server must refuse with a RequestException. The text is checked too, so that a refusal
    /// for another reason does not pass.
    /// </summary>
    static void Refuse(Func<Response> call, string why) => Assert.Contains(why, Assert.Throws<RequestException>(call).Message);

    /// <summary>
    /// Saves unit 1, the one that Start fights with. Card 101 belongs to King 1 and 201 to King 2;
    /// a second card of 0 leaves that place empty.
    /// </summary>
    void FormUnit(uint second = 0) => _device.Ask(new Api.User.Unit.Save.Request
    {
        SaveUnitList = [new() { UnitId = 1, UnitName = "先鋒", ShieldId = 1, Characters = [new() { MainCardId = 101 }, new() { MainCardId = second }] }],
    });

    [Fact]
    public void Stamina_is_spent_at_the_start_and_comes_back_even_while_the_game_is_closed()
    {
        LogIn();
        Player.AddStamina(10);
        var stage = Id(QuestStageType.Main, 5);
        var battle = Start(stage);
        // Stage 5 costs 8, so 20 becomes 12. Defeat gives nothing back, and the second start
        // leaves 4, too little for a third.
        Assert.Equal(12u, battle.UserStatus.Stamina.Current);
        End(battle.LogBattleId, isWin: false);
        battle = Start(stage);
        End(battle.LogBattleId, isWin: false);
        var spent = battle.UserStatus.Stamina;
        Assert.Equal((4u, 20u, 30u, Kelm.Core.Utils.TimeUtility.ToUnixTime(_noon) + 30),
            (spent.Current, spent.Max, spent.SecondPerRecover, spent.NextRecoverAt));
        Refuse(() => Start(stage), "APが足りません");
        Assert.Equal(4u, LogIn(29).Current);
        _device.Restart();
        // One point returns every 30 seconds: 100 seconds bring 3 points, 4 + 3 = 7. The 10
        // seconds left over are kept, so the next point is due at 120 and not at 130.
        Assert.Equal(7u, LogIn(100).Current);
        Assert.Equal(Kelm.Core.Utils.TimeUtility.ToUnixTime(_noon) + 120, LogIn(100).NextRecoverAt);
        Assert.Equal(20u, LogIn(100_000).Current);
        End(Start(stage).LogBattleId, isWin: false);
        // Time that passes while stamina is full is not saved up: 20 - 8 = 12, and 31 seconds add
        // a single point.
        Assert.Equal(13u, LogIn(100_031).Current);
    }

    [Fact]
    public void Giving_up_costs_one_point_of_stamina()
    {
        LogIn();
        Player.AddStamina(10);
        var battle = Start(Id(QuestStageType.Main, 5)).LogBattleId;
        for (var i = 0; i < 2; i++) _device.Ask(new Api.Quest.Battle.GiveUp.Request { LogBattleId = battle });
        // Of the 8 points paid, 7 come back: 20 - 8 + 7 = 19. The repeated request must not pay
        // again.
        Assert.Equal(19u, LogIn().Current);
        End(battle = Start(Id(QuestStageType.Main, 5)).LogBattleId, isWin: false);
        _device.Ask(new Api.Quest.Battle.GiveUp.Request { LogBattleId = battle });
        // A battle that has ended cannot be given up for a refund, so 19 - 8 = 11 stays.
        Assert.Equal(11u, LogIn().Current);
    }

    [Fact]
    public void Whoever_closes_the_game_in_a_battle_has_given_it_up()
    {
        LogIn();
        Player.AddStamina(10);
        var battle = Start(Id(QuestStageType.Main, 5)).LogBattleId;
        _device.Restart();
        // The restart leaves the battle open, and it is settled like a give-up. The second log-in
        // must not settle it again.
        for (var i = 0; i < 2; i++) Assert.Equal(19u, LogIn().Current);
        Refuse(() => End(battle), "終了しています");
    }

    [Fact]
    public void Whoever_begins_another_battle_has_given_up_the_one_before()
    {
        LogIn();
        Player.AddStamina(10);
        var battle = Start(Id(QuestStageType.Main, 5)).LogBattleId;
        var next = Start(Id(QuestStageType.Main, 5));
        // The refund for the first battle is already in the answer to the second start: 20 - 8 + 7
        // - 8 = 11.
        Assert.Equal(11u, next.UserStatus.Stamina.Current);
        Refuse(() => End(battle), "終了しています");
        End(next.LogBattleId);
        Assert.Equal(11u, LogIn().Current);
    }

    [Fact]
    public void The_list_names_every_stage_but_the_closed_ones_of_Kings()
    {
        LogIn();
        string[] List() =>
            [.. _device.Ask(new Api.Quest.List.Request()).StageList
                .Select(static stage => $"{stage.QuestStageId.Type} {stage.QuestStageId.Id} {stage.IsOpen}")];
        // King 12 asks for closeness level 2 and is left out altogether, while closed main stages
        // are listed with False.
        Assert.Equal(
            [
                "Main 1 True", "Main 2 False", "Main 5 True", "Main 6 False", "Area 1 True", "Area 7 True", "King 21 True", "Sub 1 True",
                "Material 101 True", "Material 201 True", "Ruins 1 True", "Ruins 2 True",
            ],
            List());
        Refuse(() => Start(Id(QuestStageType.Main, 2)), "開放されていません");
        // The closeness lets King 12 appear, and the new date opens the chapter of stage 6. The
        // filter below keeps just these two, so either one missing fails the comparison.
        Kings.AddCloseness(MockServer.Logic.MockLogicUserKing.Get(1), 50);
        _device.Clock.Set(new(2024, 5, 1));
        Assert.Equal(["Main 6 True", "King 12 True"], List().Where(static stage => stage is "Main 6 True" or "King 12 True"));
    }

    [Fact]
    public void A_stage_opens_on_its_day_whatever_it_asks_for()
    {
        LogIn();
        QuestStageData[] Open() => _device.Ask(new Api.Quest.Force.Open.Request { QuestStageIds = [Id(QuestStageType.Main, 6)] }).OpenedQuestStages;
        // On 10 April the stage's own day has not come. On the 20th it opens although its chapter
        // waits until May, and asking again gives the same answer.
        Assert.Empty(Open());
        _device.Clock.Set(new(2024, 4, 20));
        for (var i = 0; i < 2; i++) Assert.True(Assert.Single(Open()).IsOpen);
        Start(Id(QuestStageType.Main, 6));
    }

    [Fact]
    public void Only_who_fights_wins_and_nobody_learns_in_a_unit_that_the_stage_has_chosen()
    {
        Rules.Load(
            Row<SubQuestStageMaster>(new { Id = 3, __StarConditionId__ = 1, KingExp = 150, KingClosenessExp = 50 }),
            Row<SubQuestStageMaster>(new { Id = 4 }), // a story
            Row<QuestFixedUnitMaster>(new { StageType = QuestStageType.Sub, StageId = 3, CardId1 = 101 }),
            Row<MissionConditionMaster>(new { MissionConditionId = 1, MissionConditionType = MissionConditionType.QuestWinCount, ClearCount = 9 }),
            Row<MissionMaster>(new { MissionId = 1, MissionConditionId = 1, MissionType = MissionType.NormalMission }));
        LogIn();
        FormUnit();
        var king = MockServer.Logic.MockLogicUserKing.Get(1);
        // The stage's fixed unit holds card 101, as the player's own does. King 1 still gains
        // nothing from the 150 and 50 that the stage offers.
        Assert.Empty(End(Start(Id(QuestStageType.Sub, 3)).LogBattleId, true, new KingActionResult { KingMasterId = 1 }).KingList);
        Assert.Equal((0u, 0u), (king.LevelExp, king.ClosenessLevelExp));
        End(Start(Id(QuestStageType.Sub, 4)).LogBattleId);
        // Two stages were finished, but the story does not count as a victory, so progress is 1.
        Assert.Equal(1u, Assert.Single(_device.Ask(new Api.Mission.List.Request()).Missions).Progress);
    }

    [Fact]
    public void A_story_without_a_battle_teaches_only_whoever_reads_it_first()
    {
        Rules.Load(Row<MainQuestStageMaster>(new { Id = 8, __ChapterId__ = 1, UserExp = 60 }));
        LogIn();
        uint Read() => End(Start(Id(QuestStageType.Main, 8)).LogBattleId).UserStatus.LevelAndExp.Exp;
        // Both numbers are totals after reading, not gains. A second reward would make the latter
        // 120.
        Assert.Equal((60u, 60u), (Read(), Read()));
    }

    [Fact]
    public void The_story_behind_a_victory_waits_at_home_for_whoever_closed_the_game_before_it()
    {
        Rules.Load(Row<MainQuestStageMaster>(new { Id = 8, __ChapterId__ = 1, __StarConditionId__ = 1, AfterScenarioId = 82 }),
            Row<ScenarioMaster>(new { ScenarioId = 82 }));
        uint[] Waiting()
        {
            // The scenarios are asked for after the log-in and the login bonus, in the order in
            // which a player comes home.
            LogIn();
            _device.Ask(new Api.LoginBonus.Receive.Request());
            return [.. _device.Ask(new Api.Mypage.Request()).ForcePlayScenarios.Select(static story => story.ScenarioId)];
        }
        // 900 is what home lists while story 82 is not due. Defeat does not change that, victory
        // puts 82 in its place until it is recorded as read, and a later victory does not bring it
        // back.
        Assert.Equal([900], Waiting());
        End(Start(Id(QuestStageType.Main, 8)).LogBattleId, isWin: false);
        Assert.Equal([900], Waiting());
        End(Start(Id(QuestStageType.Main, 8)).LogBattleId);
        _device.Restart();
        Assert.Equal([82], Waiting());
        _device.Ask(new Api.Scenario.Record.Read.Request { ScenarioId = 82 });
        Assert.Equal([900], Waiting());
        End(Start(Id(QuestStageType.Main, 8)).LogBattleId);
        Assert.Equal([900], Waiting());
    }

    [Fact]
    public void A_level_that_a_mission_asks_for_is_told_once_and_by_the_battle_that_reached_it()
    {
        Rules.Load(
            Row<MissionConditionMaster>(new { MissionConditionId = 1, MissionConditionType = MissionConditionType.KingLevel, ClearCount = 3 }),
            Row<MissionMaster>(new { MissionId = 1, MissionConditionId = 1, MissionType = MissionType.NormalMission }));
        LogIn();
        FormUnit();
        // The first victory leaves the King below level 3, the second reaches it, and the third
        // must not report it again.
        foreach (var told in (int[])[0, 1, 0]) Assert.Equal(told, Tell(End(Start(Id(QuestStageType.Main, 1)).LogBattleId)));

        // In a game saved before battles told of levels, only the King himself shows it. Another one rises behind him.
        Counts.Set(CountKind.Mission, Counts.Key((uint)MissionType.NormalMission, 1), 0);
        var medal = new ConsumeItem { ItemMasterId = Rules.Medal, Number = 1 };
        // King 1 already fulfils the mission, so the first level-up of King 2 brings the report
        // although King 2 is not the one who reached the level.
        foreach (var told in (int[])[1, 0])
            Assert.Equal(told, Tell(_device.Ask(new Api.User.King.LevelUp.Request { KingMasterId = 2, ConsumeItemList = [medal] })));

        // Counts missions that are cleared, not yet collected and moved by this very answer; an
        // update without progress is not news.
        static int Tell(Response answer) => answer.CommonResponse.CommonGameStatus.MissionUpdates
            .Count(static mission => mission is { MissionStatus: MissionStatus.ClearNotReceived, AddProgress: not 0 });
    }

    [Fact]
    public void Victories_use_up_the_plays_of_a_day_and_more_can_be_won_back()
    {
        LogIn();
        var (hard, other) = (Id(QuestStageType.Area, 7), Id(QuestStageType.Area, 1));
        // A defeat does not use up a play, so the first victory still leaves 2 of 3.
        End(Start(hard).LogBattleId, isWin: false);
        // Runs for 2, 1 and 0. The next decrement wraps the unsigned number to its largest value,
        // which ends the loop.
        for (var left = 2u; left < 3; left--) Assert.Equal(left, End(Start(hard).LogBattleId).ResultQuestStage.TimesRemain);
        Refuse(() => Start(hard), "挑戦回数");
        Assert.Equal((3u, 3u), (Stages.Get(other).TimesRemain, Stages.Get(other).TimesLimit));
        // Two recoveries of 2 plays each give 4, which may exceed the daily limit of 3.
        Assert.Equal(4u,
            _device.Ask(new Api.User.Recovery.Quest.TimesRemain.Request { QuestStageId = hard, RecoveryMasterId = 3, RecoveryCount = 2 }).TimesRemain);
        Assert.Equal(3u, End(Start(hard).LogBattleId).ResultQuestStage.TimesRemain);
        _device.Clock.Set(_noon.AddDays(1));
        // A new day does not add its plays to the 3 that are left.
        Assert.Equal(3u, Stages.Get(hard).TimesRemain);

        var material = End(Start(Id(QuestStageType.Material, 101)).LogBattleId);
        // The answer also names stage 201, which is of another quest type, with the same number of
        // plays left as the stage just won.
        Assert.Equal([(101u, 9u), (201, 9)], material.StageList.Select(static stage => (stage.QuestStageId.Id, stage.TimesRemain)));
    }

    [Fact]
    public void A_battle_ends_once()
    {
        LogIn();
        var stage = Id(QuestStageType.Main, 1);
        var first = Start(stage).LogBattleId;
        var crystals = End(first).QuestReward.UserCurrency.FreeCurrency;
        // A repeated result gets the first answer again, with IsFirstWin still true, but pays no
        // second reward and counts no second play. This keeps a resent request harmless.
        var again = End(first);
        Assert.True(again.IsFirstWin);
        Assert.Equal((crystals, 1u), (again.QuestReward.UserCurrency.FreeCurrency, again.ResultQuestStage.PlayCount));
        Assert.Equal(crystals, MockServer.Logic.MockLogicUserStatus.Row.FreeCurrency);

        var given = Start(stage).LogBattleId;
        _device.Ask(new Api.Quest.Battle.GiveUp.Request { LogBattleId = given });
        Refuse(() => End(given), "終了しています");
        Refuse(() => _device.Ask(new Api.Quest.Battle.Continue.Request { LogBattleId = given, RecoveryMasterId = 2 }), "終了しています");
        // The second start gives up the battle of the first, so that one can no longer be ended.
        // The stage was won above, hence no first win.
        var (left, open) = (Start(stage).LogBattleId, Start(stage).LogBattleId);
        Refuse(() => End(left), "終了しています");
        Assert.False(End(open).IsFirstWin);
    }

    [Fact]
    public void Quirks_that_fired_bring_more_and_no_more_than_they_may()
    {
        LogIn();
        Player.AddStamina(10);
        FormUnit();
        foreach (var quirk in (uint[])[11, 12, 13, 21]) QuirkyTable.Instance.Update(new() { KingQuirkyMasterId = quirk, Level = 1 });
        var start = Start(Id(QuestStageType.Main, 5));
        Assert.Equal((90u, 4u), (start.TimeLimitSec, start.QuirkyTotalCountLimit));
        // Quirk 21 belongs to King 2, who is not in this unit, and so gets no limit.
        Assert.Equal([(11u, 2u), (12, 1), (13, 1)], start.QuirkyCountLimits.Select(static limit => (limit.Key, limit.Value)));
        var result = End(start.LogBattleId, true, new KingActionResult { KingMasterId = 1, QuirkyCounts = new() { [11] = 9, [12] = 1, [13] = 9, [21] = 1 } });
        // The reported 9, 1 and 9 are cut to the limits 2, 1 and 1. Quirk 11 adds 20 percent of
        // 500 for each of its 2 times, which makes 200; quirk 12 adds one medal.
        Assert.Equal([(10003u, 200u), (Rules.Medal, 1)],
            result.QuestReward.RewardResults.Where(static reward => reward.RewardGetType == RewardGetType.QuestRewardQuirkyEffectAdd)
            .Select(static reward => (reward.Reward.RewardId, reward.Reward.RewardNum)));
        Assert.Equal(100u, Assert.Single(result.KingList).LevelAndExp.Exp);

        FormUnit(201);
        // King 1 alone uses up the stage's total of 4 with 2 + 1 + 1. The quirk of King 2 would be
        // the fifth and must not raise the 200.
        result = End(Start(Id(QuestStageType.Main, 5)).LogBattleId, true, new() { KingMasterId = 1, QuirkyCounts = new() { [11] = 2, [12] = 1, [13] = 1 } },
            new KingActionResult { KingMasterId = 2, QuirkyCounts = new() { [21] = 1 } });
        Assert.Equal(200u,
            result.QuestReward.RewardResults.First(static reward => reward.RewardGetType == RewardGetType.QuestRewardQuirkyEffectAdd).Reward.RewardNum);
    }

    [Fact]
    public void The_first_victory_in_the_ruins_raises_their_shield_and_keeps_the_unit()
    {
        LogIn();
        FormUnit();
        var floor = Id(QuestStageType.Ruins, 1);
        // Level 2 and its defense of 9 come from the ShieldLevelMaster row loaded above.
        Assert.Equal((2u, 9u), End(Start(floor).LogBattleId).UserShield is var shield ? (shield.Level, shield.BattleParameter.PhysicDefense) : default);
        Assert.Equal(101u, _device.Ask(new Api.Quest.ClearUnit.Load.Request { QuestStageId = floor }).UnitCards[0].MainCardId);
        // A later victory on the same floor raises no shield, and the answer says so with null.
        Assert.Null(End(Start(floor).LogBattleId).UserShield);
    }
}
