/*
 * Sends claims to the mock server that a player has no right to make, and checks that each is
 * refused with the expected reason and leaves the stored state as it was. The constructor makes a
 * player who owns enough for the reason under test to be the one that stops him. The small helpers
 * at the end build the requests, and State turns the server's tables and the preferences file into
 * one text for comparison. The second test turns to the other side: odd but allowed starts that
 * must go through.
 */
using System.Reflection;
using System.Text.Json;
using Kelm.AbilityBoard;
using Kelm.Core;
using Kelm.Network;
using MockServer.Database;
using MockServer.Local;
using MockServer.Logic;
using Vintrel.Network;

namespace Tests;

/// <summary>What a player might tell the server who wants more than he has earned, with the game's own rules.</summary>
public sealed class ClaimsTests : IDisposable
{
    /// <summary>
    /// Card and OtherCard both belong to King, which the claim of a King in two places depends on.
    /// The three items are of different kinds, so each can be offered where another kind is wanted.
    /// </summary>
    const uint King = 1, Stranger = 4, Card = 102, OtherCard = 101, StrangersCard = 401, Polish = 120001, Medal = 30001, Paper = 60001;
    /// <summary>
    /// Ids of recovery offers, each for another purpose: stamina, plays of a stage, and going on
    /// after a defeat. The claims use them crosswise.
    /// </summary>
    const uint FreeStamina = 1, FreePlay = 6, Continue = 5;

    static readonly QuestStageId s_story = Id(QuestStageType.Main, 1), s_material = Id(QuestStageType.Material, 101), s_ruins = Id(QuestStageType.Ruins, 101);
    /// <summary>
    /// The serializer leaves out public fields by default, and a change kept in a field would then
    /// escape the comparison of states.
    /// </summary>
    static readonly JsonSerializerOptions s_all = new() { IncludeFields = true };
    readonly ServedDevice _device = new();
    readonly ulong _piece;

    public ClaimsTests()
    {
        // Make is static and has to be set before the login below, which is where the player comes
        // into being. The rules are fetched before the lines that look up cards, items and
        // equipment in the tables.
        NewPlayer.Make = NewPlayer.MakeOurs;
        _device.FetchRules();
        _device.Ask(new Api.User.Login.Request());
        MockLogicUserCard.AddData(CardMaster.Get(OtherCard));
        // With 100,000 of each item no claim can fail for lack of stock, so a refusal is about the
        // kind of item.
        foreach (var item in (uint[])[Polish, Medal, Paper]) MockLogicUserItem.AddItemData(ItemMaster.Get(item), 100_000);
        // Both stages are opened by hand, so that refusals there concern the offer or the unit and
        // not a closed stage.
        foreach (var stage in (QuestStageId[])[s_material, s_ruins])
            MockDatabaseQuestStage.Instance.Insert(new() { QuestType = stage.Type, QuestId = stage.Id, IsOpened = true });
        var piece = new RewardData { RewardType = RewardType.Equipment, RewardId = EquipmentMaster.Table.All.First().Id, RewardNum = 1 };
        // The id is given out when the piece is granted, so it is taken from the answer. Adding
        // 1000 to it later serves as the id of a piece that the player does not own.
        _piece = Grant.Of([piece]).UserEquipmentList[0].UserEquipmentId;
        // A birthday is on record from here on, so the claim with an earlier year is an attempt to
        // change it and is refused with a message about the birthday.
        _device.Ask(new Api.Purchase.Register.Request { Birthday = "2012-4-1" });
    }

    public void Dispose() => _device.Dispose();

    [Fact]
    public void What_is_not_the_players_not_open_not_meant_for_it_or_named_twice_is_refused_and_changes_nothing()
    {
        const string offer = "この回復は利用できません", unit = "この編成は登録できません";
        // A real, open battle, started before the claims because several of them must name a valid
        // one to be refused for another reason. It stays unfinished until the last line of the
        // test.
        var battle = Start(s_story).LogBattleId;
        // The panels that can be opened next on a board where none is open yet, so the claim about
        // their price is wrong in its payment and not in its choice of panels.
        AbilityBoardCardPanelMaster[] panels = [.. new UserAbilityBoard { CardMasterId = Card, OpenPanelIds = [] }.GetNextPanels()];
        // Filled by the helper with the item ids and amounts due. The claim sends as many entries
        // as there are items here but repeats the first: a price of 3 A and 2 B is sent as 3 A and
        // 3 A, which a mere count of entries would let pass.
        var price = new OrderedDictionary<uint, uint>();
        AbilityBoardHelper.CalculateNeedItems(panels, price);
        (string Claim, string Why, Func<Response> Call)[] claims =
        [
            ("one King fought twice", Refusal.OtherState, () => Win(battle, new() { KingMasterId = King }, new() { KingMasterId = King })),
            ("the strong boss fell in a story", Refusal.OtherState, () => _device.Ask(new Api.Quest.Battle.Result.Request
            {
                LogBattleId = battle, IsWin = true, EventId = 3, EventStrongBossStatusInfo = new(),
            })),
            ("stamina as plays", offer, () => Replay(FreeStamina)),
            ("plays as stamina", offer, () => _device.Ask(new Api.User.Recovery.Stamina.Request { RecoveryMasterId = FreePlay, RecoveryCount = 1 })),
            ("plays as a continue", offer, () => _device.Ask(new Api.Quest.Battle.Continue.Request { LogBattleId = battle, RecoveryMasterId = FreePlay })),
            ("a continue as plays", offer, () => Replay(Continue)),
            ("one price twice in place of two", Refusal.OtherState, () => _device.Ask(new Api.User.AbilityBoard.Open.Request
            {
                CardMasterId = Card,
                OpenPanelIds =
                    [.. panels.Select(static panel => new OpenPanelId { PatternArrayIndex = panel.PatternArrayIndex, PanelId = panel.PatternPanelId })],
                ConsumeItemList = [.. price.Select(_ => Pay(price.First().Key, price.First().Value))],
            })),
            ("a trait for a medal", Refusal.WrongItem, () => _device.Ask(new Api.User.Equipment.Option.Lottery.Request
            {
                UserEquipmentId = _piece, ConsumeItems = [Pay(Medal)],
            })),
            ("polish for a King", Refusal.WrongItem, () => _device.Ask(new Api.User.King.LevelUp.Request
            {
                KingMasterId = King, ConsumeItemList = [Pay(Polish)],
            })),
            ("a medal for a piece of equipment", Refusal.WrongItem, () => _device.Ask(new Api.User.Equipment.LevelUp.Request
            {
                UserEquipmentId = _piece, ConsumeItemList = [Pay(Medal)],
            })),
            ("a medal as a gift", Refusal.WrongItem, () => _device.Ask(new Api.User.King.ClosenessLevelUp.Request
            {
                KingMasterId = King, ConsumeItemList = [Pay(Medal)],
            })),
            ("a medal as a piece of a card", Refusal.WrongItem, () => _device.Ask(new Api.PieceTrade.Trade.Request { ConsumeItemList = [Pay(Medal)] })),
            ("a medal as an offering", Refusal.WrongItem, () => Start(s_story, Pay(Medal))),
            ("money as an offering", Refusal.WrongItem, () => Start(s_story, Pay((uint)ItemId.Money))),
            ("another's King", Refusal.OtherState, () => _device.Ask(new Api.User.King.LevelUp.Request { KingMasterId = Stranger, ConsumeItemList = [] })),
            ("another's card in the unit", Refusal.OtherState, () => Save(new UserUnitCharacter { MainCardId = StrangersCard })),
            ("another's card behind one's own", Refusal.OtherState, () => Save(new UserUnitCharacter { MainCardId = Card, SubCardIds = [StrangersCard] })),
            ("another's equipment", Refusal.OtherState, () => Save(new UserUnitCharacter { MainCardId = Card, UserEquipmentIds = [_piece + 1000] })),
            ("a card in two places", Refusal.OtherState, () =>
                Save(new UserUnitCharacter { MainCardId = Card }, new UserUnitCharacter { MainCardId = 202, SubCardIds = [0, Card] })),
            ("a King in two places", unit, () => Save(new UserUnitCharacter { MainCardId = Card }, new UserUnitCharacter { MainCardId = OtherCard })),
            ("a fifth place", unit, () => Save(new UserUnitCharacter { MainCardId = Card }, null, null, null, new UserUnitCharacter { MainCardId = 202 })),
            ("more cards than a King can carry", unit, () => Save(new UserUnitCharacter { MainCardId = Card, SubCardIds = [202, 302] })),
            ("cards behind nobody", unit, () => Save(new UserUnitCharacter { SubCardIds = [202] })),
            ("a piece of equipment in another slot", unit, () => Save(new UserUnitCharacter { MainCardId = Card, UserEquipmentIds = [0, _piece] })),
            ("rules for another's card", Refusal.OtherState, () => _device.Ask(new Api.User.Gambit.Save.Request
            {
                Gambit = new() { CardMasterId = StrangersCard, GambitJson = "[]" },
            })),
            ("another's picture", Refusal.OtherState, () => _device.Ask(new Api.User.Data.Update.Request { UserName = "a", ProfileCardId = StrangersCard })),
            ("an age that grows", "誕生日", () => _device.Ask(new Api.Purchase.Register.Request { Birthday = "1990-1-1" })),
            ("a story that nobody wrote", Refusal.OtherState, () => _device.Ask(new Api.Scenario.Record.Read.Request { ScenarioId = 77 })),
            ("a memory of no story", Refusal.OtherState, () => _device.Ask(new Api.Scenario.Record.Read.Request
            {
                UpdateFlags = [new() { FlagId = 77, Value = 1 }],
            })),
            ("a stage that nobody built", Refusal.OtherState, () => Start(Id(QuestStageType.Main, 77))),
            ("a stage that is closed", "開放されていません", () => Start(Id(QuestStageType.Main, 2))),
            ("Kings whom the ruins don't take", "この編成では", () => Start(s_ruins)),
            ("no unit where the stage lends none", "この編成では", () => _device.Ask(new Api.Quest.Battle.Start.Request { QuestStageId = s_ruins })),
            ("a dungeon below a story", Refusal.OtherState, () => _device.Ask(new Api.Event.Top.Dungeon.Request { EventId = 1 })),
            ("a guide who never came", Refusal.OtherState, () => _device.Ask(new Api.PlayGuide.Update.Request { FinishedPlayGuideIds = [7777] })),
        ];
        // Taken after the battle has begun, so that its own changes belong to the starting point.
        var before = State();
        // Assert.All goes through the whole list even after a failure and reports the failing
        // entries, with the text in Claim telling which they were.
        Assert.All(claims, claim =>
        {
            // Throws accepts exactly RequestException, so a crash of another type inside the
            // server does not pass as a refusal. The message has to contain the reason, which
            // keeps a claim from being turned down for something else unnoticed.
            Assert.Contains(claim.Why, Assert.Throws<RequestException>(claim.Call).Message);
            // Compared after each claim and not once at the end, so a change is pinned to the
            // claim that made it. State finds the tables by their direct base class, so a new
            // table derived from it is covered without a change here.
            Assert.Equal(before, State());
        });
        // The battle can still be won honestly, and as a first win: the refused results have
        // neither closed nor used it.
        Assert.True(Win(battle, new KingActionResult { KingMasterId = King }).IsFirstWin);
    }

    [Fact]
    public void Where_nobody_fights_the_first_unit_comes_along_whatever_has_become_of_it()
    {
        const uint dungeon = 4;
        // Four empty places leave unit 1 without anybody, yet stages without a battle must still
        // start with it.
        Save(null, null, null, null);
        // Takes in events that have ended as well, so that no stage without a battle is passed
        // over because of the current date.
        foreach (var story in Stages.All.Concat(EventQuestStageMaster.Table.AllWithEnded).Where(static stage => !stage.HasBattle()))
        {
            var id = story.ToQuestStageId();
            // A stage that already has a row is left alone; the others are added as opened, or the
            // start would be refused as closed.
            if (MockDatabaseQuestStage.Instance.FindByKey(id) == null)
                MockDatabaseQuestStage.Instance.Insert(new() { QuestType = id.Type, QuestId = id.Id, IsOpened = true });
            // Four rounds also cover the plays after the first win. Each start gives a battle id
            // of its own, which the win then names, without results for any King.
            for (var i = 0; i < 4; i++) Win(Start(id).LogBattleId);
        }

        Save(new UserUnitCharacter { MainCardId = Card });
        var run = Dungeons.Get(dungeon);
        // With all Kings of the party out of action a fight would be impossible, but reward panels
        // hold none and must still open.
        foreach (var king in run.Party.KingStateList) king.IsInvalid = true;
        foreach (var panel in run.Floor.Panels.Where(static panel => panel.PanelType.IsReward()))
        {
            // The start request does not say which panel was entered, so the quest is put into the
            // party's state first, and Keep has to store it before the request is sent.
            run.Party.CurrentQuestInfo = DungeonFloors.MakeQuest(run.Floor, panel);
            Dungeons.Keep(run);
            // The number of a dungeon stage is the type of its panel, and EventId tells which
            // dungeon it is. No assertion follows, because Ask throws when the server refuses.
            _device.Ask(new Api.Quest.Battle.Start.Request { QuestStageId = Id(QuestStageType.Dungeon, (uint)panel.PanelType), UnitId = 1, EventId = dungeon });
        }
    }

    static QuestStageId Id(QuestStageType type, uint id) => new() { Type = type, Id = id };

    /// <summary>
    /// Every start names unit 1, the one that Save writes. Without items the list is empty, not
    /// null.
    /// </summary>
    Api.Quest.Battle.Start.Response Start(QuestStageId stage, params ConsumeItem[] items) =>
        _device.Ask(new Api.Quest.Battle.Start.Request { QuestStageId = stage, UnitId = 1, ConsumeItemList = items });

    Api.Quest.Battle.Result.Response Win(ulong battle, params KingActionResult[] kings) =>
        _device.Ask(new Api.Quest.Battle.Result.Request { LogBattleId = battle, IsWin = true, KingActionResults = kings });

    /// <summary>
    /// Asks for one more play of the material stage with whatever offer is given, so the offer is
    /// the one thing that can be wrong.
    /// </summary>
    Response Replay(uint offer) =>
        _device.Ask(new Api.User.Recovery.Quest.TimesRemain.Request { QuestStageId = s_material, RecoveryMasterId = offer, RecoveryCount = 1 });

    /// <summary>
    /// The position in the array is the place in the unit, and null leaves a place empty. Three
    /// nulls between two characters thus put the second one into the fifth place.
    /// </summary>
    Response Save(params UserUnitCharacter?[] characters) =>
        _device.Ask(new Api.User.Unit.Save.Request { SaveUnitList = [new() { UnitId = 1, UnitName = "先鋒", ShieldId = 1, Characters = characters }] });

    static ConsumeItem Pay(uint item, uint number = 1) => new() { ItemMasterId = item, Number = number };

    /// <summary>All that the server remembers, in memory and on the disk.</summary>
    static string State() => string.Join('\n', typeof(MockDatabase).Assembly.GetTypes()
        .Select(static type => type.BaseType)
        .Where(static table => table is { IsGenericType: true } && table.GetGenericTypeDefinition() == typeof(MockDatabaseSaveData<,,>))
        .Select(static table => table!.GetProperty("Instance", BindingFlags.Static | BindingFlags.Public | BindingFlags.DeclaredOnly)!.GetValue(null))
        .Select(static table => JsonSerializer.Serialize(((dynamic)table!).All(), s_all))
        .Append(File.ReadAllText(Path.Combine(Folders.Persistent, "preferences.json"))));
}
