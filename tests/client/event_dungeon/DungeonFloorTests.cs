/*
 * Checks how a dungeon floor looks to the player: which panels are open, selectable, locked or
 * passed, which lie in fog, and how the roads between them are drawn. The constructor loads the
 * rules of one ten-panel floor and builds a data model on them. Stand writes a walked road and a
 * party state into that model and returns a new view model, which States, Fog and Road reduce to
 * plain values. Stand overwrites the same model on each call, so a test reads one view model
 * before it asks for the next.
 */
using Kelm.DataModel.Dungeon;
using Kelm.Scene.DungeonEvent;
using Kelm.UIParts.Icon.ExclamationIcon;
using static Kelm.Scene.DungeonEvent.PanelState;
using static Tests.Master.MasterRows;

namespace Tests;

/// <summary>What the player sees of a floor, wherever he stands on it.</summary>
public sealed class DungeonFloorTests : IDisposable
{
    /// <summary>Each panel with its depth and where its roads lead.</summary>
    static readonly (uint Id, int Depth, uint[] Next)[] s_floor =
    [
        (1, 0, [2, 3]), (2, 1, [4]), (3, 1, [5]), (4, 2, [6]), (5, 2, [6, 7]), (6, 3, [8]), (7, 3, [8, 9]), (8, 4, [10]), (9, 4, [10]), (10, 5, []),
    ];
    readonly StartedGame _game = new();
    readonly DungeonDataModel _dungeon;

    public DungeonFloorTests()
    {
        // EventMaster.Get(4) below depends on these rows. PlayEndAt lies in 2050 so that a test
        // can end the event by setting the clock to 2051.
        Rules.Load(
        [
            Row<EventMaster>(new { Id = 4, EventType = EventType.DungeonEvent, PlayEndAt = new DateTime(2050, 1, 1) }),
            Row<DungeonPanelPatternMaster>(new { PatternId = 1, MaxDepth = 10, BackgroundPath = "" }), Row<DungeonQuestStageMaster>(new { Id = 10 }),
            .. s_floor.Select(static panel => Row<DungeonPanelMaster>(new { PatternId = 1, PanelId = panel.Id, panel.Depth, NextPanelIds = panel.Next })),
        ]);
        _dungeon = new(EventMaster.Get(4));
    }

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// The road is a params list behind an optional icon, so a caller without an icon still has to
    /// pass null before the panel ids.
    /// </summary>
    DungeonEventViewModel Stand(DungeonPartyState party, ExclamationIconViewModel? icon = null, params uint[] road)
    {
        // State 1 marks a panel on the walked road, 0 one that is not. This update must come
        // first, because Floor.Value is read as non-null below.
        _dungeon.UpdateFloor(new()
        {
            PanelPatternId = 1,
            Panels = [.. s_floor.Select(panel => new DungeonPanel
            {
                PanelId = panel.Id, PanelType = panel.Id == 10 ? DungeonPanelType.End : DungeonPanelType.Battle1, State = road.Contains(panel.Id) ? 1u : 0,
            })],
        });
        _dungeon.UpdatePartyState(party);
        return new(_dungeon.EventMaster, _dungeon.Floor.Value!, _dungeon, icon);
    }

    static PanelState[] States(DungeonEventViewModel floor) => [.. floor.PatternViewModel.PanelViewModels.Select(static panel => panel.State.Value)];
    static uint[] Fog(DungeonEventViewModel floor) =>
        [.. floor.PatternViewModel.PanelViewModels.Where(static panel => panel.IsHidden.Value).Select(static panel => panel.PanelId)];

    /// <summary>
    /// Relies on the road's state arriving during Subscribe itself; without a value by then,
    /// state!.Value throws.
    /// </summary>
    static RoadState Road(DungeonEventViewModel floor, uint from, uint to)
    {
        RoadState? state = null;
        using var _ = floor.PatternViewModel.RoadViewModels
            .First(road => (road.Panel1.PanelId, road.Panel2.PanelId) == (from, to)).State.Subscribe(x => state = x);
        return state!.Value;
    }

    [Fact]
    public void Roads_that_were_not_taken_close_and_the_rest_lies_in_fog()
    {
        var floor = Stand(new(), null, 1, 2, 4);
        Assert.Equal([Open, Open, Pass, Open, Pass, CanSelect, Pass, PanelState.Lock, Pass, PanelState.Lock], States(floor)); // 9 could only be reached over 7
        // The party stands on 4 at depth 2. Fog begins two depths on, at depth 4, and covers 9
        // although it is already passed.
        Assert.Equal([8u, 9], Fog(floor)); // the way out can be seen from afar
        Assert.Equal(DungeonPanelType.Unknown, floor.PatternViewModel.GetPanelViewModel(_dungeon.Floor.Value!.GetPanel(8)!).PanelType);
        Assert.Equal([RoadState.Open, RoadState.Pass, RoadState.Unlock, RoadState.Lock, RoadState.Pass],
            [Road(floor, 1, 2), Road(floor, 1, 3), Road(floor, 4, 6), Road(floor, 6, 8), Road(floor, 7, 8)]);

        // Once the play term is over, panel 6 can no longer be chosen, so road 4 to 6 turns from
        // Unlock to Pass.
        _game.Clock.Set(new DateTime(2051, 1, 1));
        floor = Stand(new(), null, 1, 2, 4);
        Assert.Equal([RoadState.Open, RoadState.Pass], [Road(floor, 1, 2), Road(floor, 4, 6)]);
        Assert.Equal([false, true], floor.PatternViewModel.PanelViewModels.Skip(3).Take(2).Select(static panel => panel.IsForceHide));
    }

    [Fact]
    public void Whoever_is_busy_sees_no_further()
    {
        // Index 5 is panel 6, where the party stands, and index 7 is panel 8, the next one. An
        // unfinished battle keeps 8 locked and in fog.
        var battle = Stand(new() { CurrentQuestInfo = new() { StageId = 10, Waves = [] } }, null, 1, 2, 4, 6);
        Assert.Equal((Actioning, PanelState.Lock), (States(battle)[5], States(battle)[7]));
        Assert.Equal([8u, 9], Fog(battle));

        var buffs = Stand(new() { ChoosingBuffs = [new() { BuffId = 1 }] }, null, 1, 2, 4, 6);
        Assert.Equal((BattleAfter, PanelState.Lock), (States(buffs)[5], States(buffs)[7]));

        var free = Stand(new() { ChoosingBuffs = [] }, null, 1, 2, 4, 6);
        Assert.Equal((Open, CanSelect), (States(free)[5], States(free)[7]));
        Assert.Empty(Fog(free));
        // The given state replaces only that of the panel the party stands on; 8 stays selectable.
        free.UpdatePanelViewModel(null, Actioning);
        Assert.Equal((Actioning, CanSelect), (States(free)[5], States(free)[7]));

        // With an Actioned icon that is not initial, the fog waits for UpdatePanelViewModel,
        // although the party has nothing left to do.
        var justWon = Stand(new(), new(DungeonPanelType.Battle1, ExclamationIconType.Actioned, isInit: false), 1, 2, 4, 6);
        Assert.Equal([8u, 9], Fog(justWon));
        justWon.UpdatePanelViewModel(null);
        Assert.Empty(Fog(justWon));
    }
}
