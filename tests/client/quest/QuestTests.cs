/*
 * Drives the quest use cases from start to result against a PlayedDevice, which records the
 * requests in Calls and lets a test replace answers through Answer. A test first puts rules and
 * answers in place, then takes a use case from its factory and lets Finish or GameLoop.Run carry
 * the task to its end. What happened is read in three places: the returned data, the recorded
 * requests, and the client's repositories, reached through the nested Stored class. The connection
 * use case is made for one play, and the tests send its start before its result. The first test
 * goes the whole way from boot to a cleared stage, while the others hold one rule each.
 */
using Kelm.Core.Downloader;
using Kelm.DataModel;
using Kelm.MasterData.Extensions;
using Kelm.Repository;
using Kelm.Scene.Battle;
using Kelm.Scene.Battle.Model;
using Kelm.UseCase;
using Kelm.UseCase.Boot;
using Kelm.UseCase.Item;
using Kelm.UseCase.Quest;
using Kelm.UseCase.UnitEdit;
using static Tests.Master.MasterRows;
using static Tests.PopupStage;
using static Tests.PlayedDevice;

namespace Tests;

public sealed class QuestTests : IDisposable
{
    /// <summary>
    /// xUnit builds a new instance of the class for each test, so recorded calls and answers set in
    /// one test do not carry over to the next.
    /// </summary>
    readonly PlayedDevice _device = new();
    readonly Stored _stored = new();

    static IQuestStageDataUseCase Stages => QuestStageDataUseCaseFactory.Create();

    public void Dispose()
    {
        // This flag is static and outlives the test instance, so it has to be lowered here or a
        // later test could begin with it raised.
        MockDungeonQuestConnectionInteractor.IsEnable = false;
        _device.Dispose();
    }

    /// <summary>
    /// Takes the newest request of the type. Last throws when there is none, so a request that was
    /// not sent fails the test at this point.
    /// </summary>
    TRequest Sent<TRequest>() => _device.Calls.OfType<TRequest>().Last();

    [Fact]
    public void A_new_player_forms_a_unit_and_wins_the_first_stage_with_the_games_own_rules()
    {
        _device.Allow("リソースが見つかりませんでした"); // these rules name no pictures
        GameLoop.Run(ApplicationBootUseCaseFactory.Create().BootAsync());
        // The answer to connecting names the revision of the master data, and the download on the
        // next line asks for exactly that one. Connecting therefore comes before the download, and
        // the tables read further down come after it.
        var revision = Finish(new Api.User.Connect.Request().ConnectAsync()).CommonResponse.MasterDataVersion;
        BatchDownloader.CreateAsync([new() { Downloader = MasterDataDownloader.Instance!, Revision = revision }]).RunToEnd().Result!.DownloadAsync().RunToEnd();
        using var useCases = UseCaseInitializer.Initialize();
        LogIn();
        GameLoop.Run(Stages.UpdateQuestDataRepositoryAsync(isEmptyCheck: true));

        var units = UnitEditUseCaseFactory.Create();
        var unit = units.GetList(QuestType.None).First();
        // One card for each King, up to four, with the index from 0 serving as the frame.
        // DistinctBy has to stand before Take: were the first four cards all of one King, the
        // other order would leave a unit of one.
        foreach (var (frame, card) in _stored.Cards.GetAll().DistinctBy(card => card.KingId).Take(4).Index())
            unit.UpdateMainCard(frame, new(card), _stored.Kings.GetOrDefault(card.KingId)!);
        GameLoop.Run(units.SendSaveAsync(unit.ToUserUnit()));
        // The unit is read again by its id after saving, so the battle and the comparisons below
        // use what was stored and not the copy edited here.
        unit = units.Get(unit.UnitId)!;

        var stage = MainQuestStageMaster.Table.All.First;
        var connection = QuestConnectionUseCaseFactory.Create(new(null) { QuestStage = stage, Unit = unit });
        var start = Finish(connection.SendStartAsync());
        // The play is counted as soon as the start is answered, before anything is won or lost.
        Assert.Equal(1u, Stages.Get(stage)!.PlayCount);
        using var battle = new UnseenBattle(start, stage);
        // With every action set to automatic the battle needs no input, so Run can play it to its
        // end. The mode is set before Start so that it holds from the first moment.
        battle.Provider.UserInputState.AutoMode.Set(BattleAutoModeType.AllAuto);
        battle.Start();
        battle.Run();
        // The sum has to be taken before the result is sent, because the answer to it raises the
        // stored experience that is compared below.
        var exp = _stored.Kings.GetAll().Sum(king => king.LevelAndExp.Exp);
        var result = Finish(connection.SendResultAsync(battle.Provider.GetBattleResultData(), [true, true, true], isChallengeClear: false));

        var sent = Sent<Api.Quest.Battle.Result.Request>();
        // Sequence equality also checks the order: the Kings are reported as they stand in the
        // frames of the unit.
        Assert.Equal(unit.FrameList.Select(frame => frame.KingId), sent.KingActionResults.Select(king => king.KingMasterId));
        Assert.Contains(sent.KingActionResults, king => king.MaxDamage > 0 && king.DefeatedEnemyIds.Length > 0);
        // A won battle has to leave something, so 0 is out of range; 1,000,000 is the upper bound.
        Assert.InRange(sent.RestHpPpm, 1u, 1_000_000u);
        // The first win must show both in the server's answer and in the client's own stage data,
        // which the stage list reads.
        Assert.True(result.Response.IsFirstWin && Stages.Get(stage)!.IsClear);
        Assert.True(_stored.Kings.GetAll().Sum(king => king.LevelAndExp.Exp) > exp);
        Assert.NotEmpty(QuestStageOpenConditionUseCaseFactory.Create().GetOpenStages(stage));

        GameLoop.Run(connection.SaveUnitAsync());
        // Reads back from the server the unit that the line before saved for this stage; its
        // frames must name the same Kings in the same order.
        var (cleared, registeredAt) = Finish(units.LoadClearUnitAsync(stage.ToQuestStageId()));
        Assert.Equal(unit.FrameList.Select(frame => frame.KingId), cleared.FrameList.Select(frame => frame.KingId));
        // The time is compared exactly, so the registration and this line have to see the same
        // value of the clock.
        Assert.Equal(Kelm.Core.Utils.TimeUtility.UnixTimeNow, registeredAt);
    }

    [Fact]
    public void Items_are_spent_all_together_or_not_at_all()
    {
        const uint Sweets = 90001, Bouquet = 90002;
        Rules.Load(
            Row<ItemMaster>(new { Id = Sweets, ItemType = ItemType.TensionUp }), Row<ItemMaster>(new { Id = Bouquet, ItemType = ItemType.TensionUp }));
        LogIn();
        var items = UserItemUseCaseFactory.Create();
        // The number held is read and not assumed. The refused attempt comes first because the
        // accepted one uses up the stock: with 5 held, asking for 6 sends nothing, and asking for
        // 5 then leaves 0.
        var held = items.GetNumber(Bouquet);
        // One bouquet too many drops the sweets as well, though they could be paid. The list is
        // null and not empty, both in the start data and in the request that was sent.
        Assert.Null(Start(held + 1).ConsumeItemList);
        Assert.Null(Sent<Api.Quest.Battle.Start.Request>().ConsumeItemList);
        Assert.Equal(2, Start(held).ConsumeItemList!.Length);
        Assert.Equal(0u, items.GetNumber(Bouquet));

        // Each start offers one sweet beside the given number of bouquets, so the bouquets alone
        // decide whether the whole list goes through.
        static BattleStartData Start(uint bouquets)
        {
            ConsumeItem[] gifts = [new() { ItemMasterId = Sweets, Number = 1 }, new() { ItemMasterId = Bouquet, Number = bouquets }];
            return Finish(QuestConnectionUseCaseFactory.Create(new(gifts) { QuestStage = MainQuestStageMaster.Get(1) }).SendStartAsync());
        }
    }

    [Fact]
    public void A_strong_boss_reports_his_wounds_and_a_battle_only_tried_out_reports_nothing()
    {
        LogIn();
        // The boss enters with 7 hit points. The battle below is won, so 0 must be left in the
        // result, while the information received at the start is passed on unchanged.
        EventStrongBossInfo boss = new() { BossBattleEnemyData = new() { EnemyId = 5 }, BossStatusInfo = new() { BossRemainHp = 7 } };
        BattleStageWaveData[] waves = [new() { Enemies = [new() { EnemyId = 5 }] }];
        // The result is answered with an empty response, so the boss data checked below must come
        // from the client's own side. A trial battle has a start request of its own and no result
        // request in this list.
        _device.Answer = request => request switch
        {
            Api.Quest.Battle.Start.Request => new Api.Quest.Battle.Start.Response { Waves = waves, EventStrongBossInfo = boss },
            Api.Quest.MockBattle.Start.Request => new Api.Quest.MockBattle.Start.Response { Waves = waves, EventStrongBossInfo = boss },
            Api.Quest.Battle.Result.Request => new Api.Quest.Battle.Result.Response(),
            _ => null,
        };
        foreach (var isMock in (bool[])[false, true])
        {
            _device.Calls.Clear();
            var connection = QuestConnectionUseCaseFactory.Create(new(null) { QuestStage = MainQuestStageMaster.Get(1), IsMockBattle = isMock });
            Assert.NotNull(Finish(connection.SendStartAsync()).ContinueModel);
            var result = Finish(connection.SendResultAsync(new(isWin: true), [], isChallengeClear: false));
            Assert.Equal((0u, boss, isMock), (result.EventStrongBossStatusInfo!.BossRemainHp, result.EventStrongBossInfo, result.IsMockBattle));
            // A real battle sends its start and its result, which makes 2 calls; a trial sends its
            // start alone, which makes 1. Calls is cleared for each round so that the login and
            // the round before are not counted.
            Assert.Equal(isMock ? 1 : 2, _device.Calls.Count);
        }
    }

    [Fact]
    public void An_automatic_run_waits_for_nobody_to_close_a_notice()
    {
        LogIn();
        // The result says that something was added to the presents, which gives the client a
        // notice to show. Nothing here closes one, so there is no assertion at the end: the last
        // Finish returning is the proof.
        _device.Answer = static request => request switch
        {
            Api.Quest.Battle.Start.Request => new Api.Quest.Battle.Start.Response { Waves = [new() { Enemies = [new() { EnemyId = 5 }] }] },
            Api.Quest.Battle.Result.Request => new Api.Quest.Battle.Result.Response { QuestReward = new() { IsExistsPresentAdd = true } },
            _ => null,
        };
        var connection = QuestConnectionUseCaseFactory.Create(new(null) { QuestStage = MainQuestStageMaster.Get(1), IsAutoBattle = true });
        Finish(connection.SendStartAsync());
        Finish(connection.SendResultAsync(new(isWin: true), [], isChallengeClear: false));
    }

    [Fact]
    public void Stages_outside_the_tables_are_played_without_the_server()
    {
        // The stage carries its own start data, and SendStartAsync must hand back that very object
        // and not a copy. The test does not log in, so the list of calls is empty from the
        // beginning and can be checked as a whole.
        var prepared = new BattleStartData();
        var connection = QuestConnectionUseCaseFactory.Create(new(null) { QuestStage = new TempQuestStageMaster().AddData(prepared), IsMockBattle = true });
        Assert.Same(prepared, Finish(connection.SendStartAsync()));
        Assert.False(Finish(connection.SendResultAsync(new(isWin: true), [], isChallengeClear: false)).Response.IsFirstWin);
        Assert.Empty(_device.Calls);
    }

    [Fact]
    public void Of_the_stages_that_follow_only_the_open_ones_are_named()
    {
        // Stages 2 and 3 both wait for stage 1, but the stored data marks 3 alone as open. The
        // answer has to join both sources: the conditions by themselves would name 2 as well.
        Load(Row<MainQuestStageMaster>(new { Id = 1 }), Row<MainQuestStageMaster>(new { Id = 2 }), Row<MainQuestStageMaster>(new { Id = 3 }),
            Row<MainQuestOpenConditionMaster>(new { StageId = 2, RequiredQuestStageType = QuestStageType.Main, RequiredQuestStageId = 1 }),
            Row<MainQuestOpenConditionMaster>(new { StageId = 3, RequiredQuestStageType = QuestStageType.Main, RequiredQuestStageId = 1 }));
        _stored.Stages.UpdateRange(
            [.. new[] { 2u, 3u }.Select(static id => new QuestStageData { QuestStageId = new() { Type = QuestStageType.Main, Id = id }, IsOpen = id == 3 })]);
        Assert.Equal([3u], QuestStageOpenConditionUseCaseFactory.Create().GetOpenStages(MainQuestStageMaster.Get(1)).Select(stage => stage.Id));
    }

    [Fact]
    public void A_closed_stage_of_an_event_tells_how_it_opens()
    {
        // Stage 11 has no condition, stage 12 requires a clear of 11, and stage 13 opens by an
        // event reward. For 13 the message has to be found backwards: the reward row whose
        // RewardId is 13 gives the resource and the amount needed.
        Load(
            Row<EventQuestStageMaster>(new { EventId = 1, Id = 11, StageName = "花の門" }),
            Row<EventQuestStageMaster>(new { EventId = 1, Id = 12, StageNumber = 2 }),
            Row<EventQuestStageMaster>(new { EventId = 1, Id = 13, StageNumber = 3, OpenConditionType = EventQuestStageOpenConditionType.EventReward }),
            Row<EventQuestOpenConditionMaster>(new { EventId = 1, StageId = 12, RequiredQuestStageType = QuestStageType.Event, RequiredQuestStageId = 11 }),
            Row<EventResourceMaster>(new { Id = 5, Name = "花びら" }),
            Row<EventRewardMaster>(new
            {
                EventId = 1, Id = 1, EventResourceId = 5, NeedResourceNum = 1500, RewardType = RewardType.EventQuestStageOpen, RewardId = 13,
            }));
        string Message(uint stage) => QuestStageOpenConditionUseCaseFactory.Create()
            .GetOpenConditionMessage(new() { QuestStageId = new() { Type = QuestStageType.Event, Id = stage } });
        // No condition gives an empty text and not null. The others name the required stage or
        // resource, then the StageNumber of the closed stage; the 1500 of the reward row is
        // written with a thousands separator.
        Assert.Equal(["", "花の門 クリアで第2話がオープン", "花びら 1,500ptで第3話がオープン"], new uint[] { 11, 12, 13 }.Select(Message));
    }

    /// <summary>
    /// Deriving from UseCaseBase gets the fields marked with [Repository] filled, which lets a test
    /// read and write the repositories that the use cases work on. The null! merely quiets the
    /// compiler.
    /// </summary>
    sealed class Stored : UseCaseBase
    {
        [Repository] public readonly IUserCardRepository Cards = null!;
        [Repository] public readonly IUserKingRepository Kings = null!;
        [Repository] public readonly IQuestDataRepository Stages = null!;
    }
}
