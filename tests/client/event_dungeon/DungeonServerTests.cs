/*
 * Runs dungeon play against the mock server through a device that sends the same kinds of requests
 * as the game: stepping on panels, fighting, choosing buffs, trading moods and changing floors.
 * The small helpers wrap one request each, and Finish combines them to settle whatever a panel
 * demands, because the server refuses the next step until that is done. Run state lives on the
 * server, so tests read it again with Look after a change. The last two tests skip the requests
 * and examine generated floors and simulated battles directly.
 */
using Kelm.DataModel.Dungeon;
using Kelm.Network;
using Kelm.Scene.Battle;
using Kelm.Scene.Battle.Model;
using MockServer.Database;
using MockServer.Local;
using MockServer.Logic;
using Vintrel.Network;
using static DungeonPanelType;

namespace Tests;

/// <summary>A party's run through the prop room, with the game's own floors.</summary>
public sealed class DungeonServerTests : IDisposable
{
    const uint Event = 4, King = 1, Offering = 90001;
    /// <summary>
    /// One connected way over floor 1, from its first panel to its End. Each id must be reachable
    /// from the one before it, or the server refuses the step.
    /// </summary>
    static readonly uint[] s_road = [10, 21, 30, 41, 51, 60, 71, 81, 90, 100, 110];
    readonly ServedDevice _device = new();

    public DungeonServerTests()
    {
        // Set before the login, the first request that concerns a player. The rules are fetched
        // before it as well.
        NewPlayer.Make = NewPlayer.MakeOurs;
        _device.FetchRules();
        _device.Ask(new Api.User.Login.Request());
        // Steps cost stamina, 3 for the first alone, so the extra amount keeps a long walk from
        // failing for lack of it.
        Player.AddStamina(1000);
    }

    public void Dispose() => _device.Dispose();

    Api.Event.Top.Dungeon.Response Look() => _device.Ask(new Api.Event.Top.Dungeon.Request { EventId = Event });
    DungeonPartyState Step(uint panel) => _device.Ask(new Api.Event.Dungeon.NextPanel.Request { EventId = Event, NextPanelId = panel }).PartyState;
    DungeonPartyState Choose(uint buff) => _device.Ask(new Api.Event.Dungeon.Buff.Choose.Request { EventId = Event, BuffId = buff }).PartyState;
    /// <summary>
    /// Passes only if the server rejects the call and its message contains the given text, so a
    /// refusal for another reason fails the test.
    /// </summary>
    void Refuse(Func<object> call, string why) => Assert.Contains(why, Assert.Throws<RequestException>(call).Message);

    /// <summary>
    /// Needs a party with a pending battle, as the stage comes from CurrentQuestInfo. The returned
    /// id is what End reports the result under.
    /// </summary>
    ulong Start(DungeonPartyState party) => _device.Ask(new Api.Quest.Battle.Start.Request
    {
        QuestStageId = new() { Type = QuestStageType.Dungeon, Id = party.CurrentQuestInfo.StageId }, EventId = Event, UnitId = 1,
    }).LogBattleId;

    Api.Quest.Battle.Result.Response End(ulong battle, bool isWin = true, uint ppm = 700_000, params uint[] moods) =>
        _device.Ask(new Api.Quest.Battle.Result.Request
        {
            LogBattleId = battle, EventId = Event, IsWin = isWin, RestHpPpm = ppm, KingActionResults = [new() { KingMasterId = King, Tensions = moods }],
        });

    /// <summary>Does whatever the panel asks for.</summary>
    void Finish(DungeonPartyState party)
    {
        if (party.HasBattle) End(Start(party));
        // Looks again instead of using the party passed in, because a battle just won can itself
        // bring a choice of buffs. Answering with 0 settles the choice without naming an offered
        // buff.
        if (Look().PartyState.HasChooseBuff) Choose(0);
    }

    [Fact]
    public void One_road_over_the_first_floor_meets_every_kind_of_panel_and_pays()
    {
        var floor = Look().FloorInfo;
        var met = s_road.Select(id => floor.Panels.First(panel => panel.PanelId == id)).ToArray();
        Assert.Equal([Battle1, Reward1, Buff, Battle2, Empty, Recover, Battle3, Reward2, Recover, Battle4, DungeonPanelType.End],
            met.Select(static panel => panel.PanelType));
        Assert.Equal([51u, 90u], met.Where(static panel => panel.CoverPanelType == Happening).Select(static panel => panel.PanelId));
        // Panel 21 is the second on the road and cannot be entered from the start. After the step
        // to 10 it is refused for another reason: the battle there is still open.
        Refuse(() => Step(21), "道はありません");
        var stamina = MockLogicUserStatus.Get().Stamina.Current;
        var party = Step(10);
        Assert.Equal(stamina - 3, MockLogicUserStatus.Get().Stamina.Current);
        Refuse(() => Step(21), "することがあります");

        var battle = Start(party);
        // A lost battle pays nothing and stays pending, even across a restart of the device, so it
        // can be started again.
        Assert.Null(End(battle, isWin: false).QuestReward);
        _device.Restart();
        Assert.Equal(Battle1, (DungeonPanelType)Look().PartyState.CurrentQuestInfo.StageId);
        battle = Start(party);
        var won = End(battle);
        Assert.Contains(won.QuestReward.RewardResults, static result => result.Reward.RewardId == 10003);
        // The result is sent a second time for the same battle. The stored item count must still
        // equal the one in the first answer, so the reward is paid only once.
        Assert.Same(won.QuestReward.GetType(), End(battle).QuestReward.GetType()); // asked again, it answers again
        Assert.Equal(won.QuestReward.UserItems.Single(static item => item.ItemMasterId == 10003).Number,
            MockDatabaseUserItem.Instance.FindByKey(10003)!.Number);
        Assert.Equal((700_000u, false), (Look().PartyState.RestHpPpm, Look().PartyState.HasBattle));

        foreach (var panel in s_road[1..]) Finish(Step(panel));
        Assert.Equal(2u, _device.Ask(new Api.Event.Dungeon.NextFloor.Request { EventId = Event }).FloorInfo.FloorNo);
        // The tuple is evaluated from left to right: the restart goes back to floor 1 first, and
        // the highest floor reached is still 2 afterwards.
        Assert.Equal((1u, 2u), (_device.Ask(new Api.Event.Dungeon.Restart.Request { EventId = Event }).FloorInfo.FloorNo, Look().MaxFloorNo));
    }

    [Fact]
    public void Moods_last_from_battle_to_battle_and_can_be_traded()
    {
        DungeonKingState StateOf() => Look().PartyState.KingStateList.Single(static king => king.KingId == King);
        // The last mood, 4, is the one the King keeps. Reaching it makes him the high-tension
        // King, and the three buffs offered carry his id.
        var high = End(Start(Step(10)), ppm: 400_000, moods: [2, 3, 4]);
        Assert.Equal(King, high.EventQuestResultData.DungeonResult.HighTensionKingId);
        var buffs = Look().PartyState.ChoosingBuffs;
        Assert.Equal((3, true), (buffs.Length, buffs.All(static buff => buff.KingMasterId == King)));
        Assert.Equal(buffs[1].BuffId, Assert.Single(Choose(buffs[1].BuffId).BuffList).BuffId);
        // Naming the King twice spends two steps of his tension. They raise HP from 400,000 to
        // 600,000 ppm, so each is worth 100,000, and bring him from 4 down to Normal, where a
        // third step is refused.
        Assert.Equal(600_000u,
            _device.Ask(new Api.Event.Dungeon.RecoverHp.Request { EventId = Event, TensionDownKingIds = [King, King] }).PartyState.RestHpPpm);
        Assert.Equal((uint)Tension.Normal, StateOf().Tension);
        Refuse(() => _device.Ask(new Api.Event.Dungeon.RecoverHp.Request { EventId = Event, TensionDownKingIds = [King] }), "テンションが足りません");

        Finish(Step(21));
        Finish(Step(30));
        // A mood that ends at 0 puts the King out of action on floor 1 until floor 3.
        End(Start(Step(41)), moods: [1, 0]);
        Assert.True(StateOf() is { IsInvalid: true, EnableFloorNo: 3 });
        // The offering must be in stock before it can be spent. Two of the items bring the King
        // back at once with tension 2, without waiting for floor 3.
        var held = MockLogicUserItem.AddItemData(ItemMaster.Get(Offering), 3).Number;
        var offered = _device.Ask(new Api.Event.Dungeon.RecoverTension.Request
        {
            EventId = Event, KingId = King, ConsumeItem = new() { ItemMasterId = Offering, Number = 2 },
        });
        Assert.Equal((held - 2, false, 2u), (offered.UserItem.Number, StateOf().IsInvalid, StateOf().Tension));
    }

    [Fact]
    public void What_a_later_version_no_longer_has_keeps_nobody_out()
    {
        const uint gone = 777;
        Step(10);
        // Unknown buffs are dropped singly: buff 3 survives, the emptied choice no longer counts
        // as one, and the battle on panel 10 stays open.
        Change(static run => run.Party.BuffList = [new() { BuffId = gone, FloorNo = 1 }, new() { BuffId = 3, FloorNo = 1 }]);
        Change(static run => run.Party.ChoosingBuffs = [new() { BuffId = gone, FloorNo = 1 }]);
        var party = Look().PartyState;
        Assert.Equal((3u, false, true), (Assert.Single(party.BuffList).BuffId, party.HasChooseBuff, party.HasBattle));
        // An unknown pattern, panel or enemy cannot be dropped singly, so the whole floor is
        // replaced. Each round ends with a new step to 10, which gives the next change a pending
        // battle; the third needs its waves and enemies.
        foreach (var change in (Action<DungeonRow>[])[static run => run.Floor.PanelPatternId = gone, static run => run.Floor.Panels[3].PanelId = gone,
            static run => run.Party.CurrentQuestInfo.Waves[0].Enemies[0].EnemyId = gone])
        {
            Change(change);
            Assert.False(Look().PartyState.HasBattle); // the floor has been made anew
            Assert.True(Step(10).HasBattle);
        }

        static void Change(Action<DungeonRow> change)
        {
            var run = Dungeons.Get(Event);
            change(run);
            Dungeons.Keep(run);
        }
    }

    [Fact]
    public void Two_hundred_floors_can_be_walked_to_their_ends()
    {
        for (var floorNo = 2u; floorNo <= 200; floorNo++)
        {
            var floor = DungeonFloors.Make(floorNo);
            var pattern = DungeonPanelPatternMaster.Get(floor.PanelPatternId);
            // Panel 0 is the starting point and needs no road to it. Going by depth means that all
            // panels that could lead to one have been handled before it is checked, since roads go
            // exactly one depth further.
            HashSet<uint> reached = [0];
            foreach (var panel in pattern.Panels.OrderBy(static panel => panel.Depth))
            {
                Assert.True(reached.Contains(panel.PanelId), $"{floor.PanelPatternId}: nothing leads to {panel.PanelId}");
                Assert.All(panel.NextPanelIds, next => Assert.Equal(panel.Depth + 1, pattern.Panels.Single(other => other.PanelId == next).Depth));
                reached.UnionWith(panel.NextPanelIds);
            }
            // Single does the checking here: it throws unless the floor has exactly one End.
            Assert.Equal(DungeonPanelType.End, floor.Panels.Single(static panel => panel.PanelType == DungeonPanelType.End).PanelType);
            foreach (var panel in floor.Panels.Where(static panel => panel.PanelType.IsBattle()))
            {
                var enemies = DungeonFloors.MakeQuest(floor, panel).Waves.SelectMany(static wave => wave.Enemies).ToArray();
                Assert.NotEmpty(enemies);
                // Where the floor's attribute is Undefined, enemies of any attribute are accepted.
                if (floor.FloorAttribute != BattleAttribute.Undefined)
                    Assert.All(enemies, enemy => Assert.Equal(floor.FloorAttribute, EnemyMaster.Get(enemy.EnemyId).Attribute));
            }
            // On every fifth floor, all panels two depths before the deepest must be Battle4; with
            // a MaxDepth of 10 that would be depth 8.
            if (floorNo % 5 == 0)
                Assert.All(floor.Panels.Where(panel => pattern.Panels.First(master => master.PanelId == panel.PanelId).Depth == pattern.MaxDepth - 2),
                    static panel => Assert.Equal(Battle4, panel.PanelType));
        }
    }

    [Fact]
    public void A_party_of_the_power_that_a_floor_asks_for_wins_there()
    {
        // DistinctBy keeps one battle of each panel type per floor, which limits the number of
        // full battles to simulate.
        foreach (var floor in ((uint[])[1, 5, 10, 15, 24]).Select(DungeonFloors.Make))
            foreach (var panel in floor.Panels.Where(static panel => panel.PanelType.IsBattle()).DistinctBy(static panel => panel.PanelType))
            {
                // Seeded anew for each battle, so that a result does not depend on how many dice
                // the battles before it have used.
                Dice.Seed(1);
                using var battle = new UnseenBattle(new()
                {
                    Waves = DungeonFloors.MakeQuest(floor, panel).Waves, TimeLimitSec = 180,
                    PlayerUnit = BattleUnits.OfPower(panel.RecommendPower, BattleUnits.First),
                });
                // Nobody gives input in an unseen battle, so full auto mode is set before the
                // start.
                battle.Provider.UserInputState.AutoMode.Set(BattleAutoModeType.AllAuto);
                battle.Start();
                battle.Run();
                Assert.True(battle.Result == BattleResultType.Win, $"{floor.FloorNo} {panel.PanelType} {panel.PanelAttribute}: {battle.Result}");
            }
    }
}
