/*
 * Checks the dungeon's model: the panels of a floor, the party's state, and the buffs it has
 * gathered. The constructor loads master rows and then gives the model floor 5 with four panels;
 * xUnit makes a new instance for each test, so changes to the model do not carry over. UpdateFloor
 * has to come before UpdatePartyState, since a state without a floor is dropped. The tests then
 * read the results from the model itself, from the event info that an edited unit asks, or from
 * single buffs.
 */
using Kelm.DataModel;
using Kelm.DataModel.Dungeon;
using Kelm.DataModel.EditUnit;
using static Tests.Master.MasterRows;

namespace Tests.Data;

public class DungeonTests
{
    readonly DungeonDataModel _dungeon = new(null!);

    public DungeonTests()
    {
        // The rows must be there before UpdateFloor: the panels sent to it carry only ids and
        // types, and their depths come from here. Panel 1 has depth 0, panels 2 and 3 depth 1, and
        // panel 4 depth 2.
        Load(
        [
            Row<DungeonPanelPatternMaster>(new { PatternId = 1, BackgroundPath = "floor_{0}", MaxDepth = 3 }),
            .. from panel in new[] { (1, 0), (2, 1), (3, 1), (4, 2) }
                select Row<DungeonPanelMaster>(new { PatternId = 1, PanelId = panel.Item1, Depth = panel.Item2, NextPanelIds = new uint[] { 2, 3 } }),
            Row<DungeonBuffMaster>(new { BuffId = 1, Description = "攻撃+{0}", EffectType = DungeonBuffEffectType.ParameterAdd,
                EffectTargetId = (int)DungeonBuffTargetParameter.PhysicAttack, EffectValueBase = 10f, EffectValuePerFloor = 2f,
                EffectValueForHighTension = 1.5f, EffectValueMax = 25f }),
            Row<DungeonBuffMaster>(new { BuffId = 2, Description = "", EffectType = DungeonBuffEffectType.ParameterCoef,
                EffectTargetId = (int)DungeonBuffTargetParameter.PhysicAttack, EffectValueBase = 12.5f, EffectValueMax = 100f,
                ConditionType = DungeonBuffActivateConditionType.TargetAttribute, ConditionId = 1, ConditionNeedCont = 2 }),
            Row<DungeonBuffMaster>(new { BuffId = 3, Description = "", EffectType = DungeonBuffEffectType.ConditionalState, EffectTargetId = 8,
                EffectValueBase = 5f, EffectValueMax = 100f, ConditionType = 1 }),
            Row<DungeonBuffConditionalStateMaster>(new { SkillId = 8, AttachTarget = DungeonBuffAttachTarget.Kings, SolidValue = 10,
                ValueMultiplier = 0.5f, ConditionId = 1, StateId = 1 }),
            Row<BattleMonitoringConditionMaster>(new { Id = 1 }), Row<BattleStateMaster>(new { Id = 1 }),
            Row<KingMaster>(new { Id = 1 }), Row<KingMaster>(new { Id = 2 }),
            .. from card in Enumerable.Range(1, 3) select Row<CardMaster>(new { Id = card, __KingId__ = 1, Attribute = card < 3 ? 1 : 2 }),
        ]);
        _dungeon.UpdateFloor(new()
        {
            FloorNo = 5, PanelPatternId = 1, FloorAttribute = BattleAttribute.Blue,
            Panels =
            [
                new() { PanelId = 3, CoverPanelType = DungeonPanelType.Happening, PanelType = DungeonPanelType.Recover },
                new() { PanelId = 1 }, new() { PanelId = 2 }, new() { PanelId = 4 },
            ],
        });
    }

    [Fact]
    public void The_party_stands_on_the_deepest_panel_reached()
    {
        var floor = _dungeon.Floor.Value!;
        Assert.Equal("floor_2", floor.BackgroundPath);
        var stands = new List<uint?>();
        // Subscribing delivers the present value at once, so the list begins with panel 1, the
        // start at depth 0, though nothing has been reached.
        floor.CurrentPanel.Subscribe(x => stands.Add(x?.PanelId));

        var covered = floor.GetPanel(3)!;
        Assert.Equal(DungeonPanelType.Happening, covered.PanelType);
        covered.SetReached();
        // Reaching a panel twice must not announce it twice; 3 stands only once in the list below.
        covered.SetReached();
        Assert.Equal(DungeonPanelType.Recover, covered.PanelType);
        floor.GetPanel(2)!.SetReached(); // as deep, but later in the list
        floor.GetPanel(4)!.SetReached();
        Assert.Equal([1u, 3, 4], stands);
        // Two panels lie at depth 1. A depth without panels gives an empty array, not an error.
        Assert.Equal((2, 0), (floor.GetPanels(1).Length, floor.GetPanels(9).Length));
    }

    [Fact]
    public void A_state_without_a_floor_is_left_out()
    {
        var empty = new DungeonDataModel(null!);
        empty.UpdatePartyState(new());
        Assert.Null(empty.PartyState.Value);
    }

    [Fact]
    public void The_partys_state_reaches_the_edited_unit()
    {
        // RestHpPpm counts in millionths, so 500,000 is half.
        _dungeon.UpdatePartyState(new()
        {
            RestHpPpm = 500_000,
            ChoosingBuffs = [new()],
            KingStateList = [new() { KingId = 1, IsInvalid = true, EnableFloorNo = 12, Tension = (uint)Tension.Minus }],
        });
        // A choice of buffs is still open, which keeps the current panel busy. Buffs on offer are
        // not yet owned, so BuffList stays empty.
        Assert.True(_dungeon.Floor.Value!.CurrentPanel.Value!.IsActioning);
        Assert.Empty(_dungeon.BuffList);

        using var info = new EditUnitDataDungeonEventInfoModel(_dungeon);
        // Half of 1 would be 0.5, but the party is left with 1 and not 0.
        Assert.Equal((26500u, 1u), (info.GetRestHp(53000), info.GetRestHp(1)));
        var unit = new EditUnitDataModel(new UserUnit(), [new(0)], new(), Row<UserLevelMaster>(new { Level = 1 }));
        unit.SetEventInfo(info);
        Assert.Equal(new DisableByDungeon(12), unit.GetDisableReason(KingMaster.Get(1), isMain: true));
        // King 2 is not in the state list and so has normal tension.
        Assert.Equal((500_000u, Tension.Minus, Tension.Normal),
            (unit.GetInitHpPpm(), unit.GetInitTension(KingMaster.Get(1)), unit.GetInitTension(KingMaster.Get(2))));

        // The same info object sees the new state, so it follows the model and holds no copy. King
        // 1 is missing from this state and is free again.
        _dungeon.UpdatePartyState(new() { RestHpPpm = 1_000_000 });
        Assert.True(info.IsMaxHp);
        Assert.Null(unit.GetDisableReason(KingMaster.Get(1), isMain: true));
    }

    /// <summary>
    /// The value is 10 + 2 × floor, times 1.5 if a King is given, and the limit of 25 comes last.
    /// Floor 5 gives 20, or 30 cut to 25; floor 1 with a King gives 12 × 1.5 = 18.
    /// </summary>
    [Theory]
    [InlineData(5, 0, 20)]
    [InlineData(5, 3, 25)] // 30, but 25 at most
    [InlineData(1, 3, 18)]
    public void A_buff_grows_with_the_floor_and_the_Kings_tension(uint floor, uint king, uint value)
    {
        var buff = new DungeonBuffDataModel(new() { BuffId = 1, FloorNo = floor, KingMasterId = king });
        Assert.Equal(value, buff.GetBuffParameter(new BattleParameter())!.PhysicAttack);
        Assert.Equal($"攻撃+{value}", buff.Description);
        Assert.Null(buff.GetConditionalState(CardMaster.Get(1)));
    }

    [Fact]
    public void Buffs_work_for_units_that_meet_their_condition()
    {
        static UserCardDataModel Card(uint id) => new(new() { CardMasterId = id });
        _dungeon.UpdatePartyState(new() { BuffList = [new() { BuffId = 1 }, new() { BuffId = 2 }, new() { BuffId = 3 }] });
        // Buff 2 needs two cards of attribute 1. Cards 1 and 2 have it and card 3 does not, so the
        // second unit falls one short. Empty places are passed over.
        Assert.Equal([1u, 2], _dungeon.GetActiveBuffList([Card(1), Card(2), Card(3), null]).Select(x => x.BuffId));
        Assert.Equal([1u], _dungeon.GetActiveBuffList([Card(1), Card(3), null, null]).Select(x => x.BuffId));

        // A share of the values as they are without buffs, cut to a whole number.
        var added = _dungeon.BuffList.CalcBuffParameter(new BattleParameter { PhysicAttack = 999 })!;
        // 12.5 % of 999 is 124.875, cut to 124. Taken after the 10 of buff 1 it would be 126. Buff
        // 1 gives its bare 10 because no floor is set.
        Assert.Equal(10u + 124, added.PhysicAttack);
    }

    [Fact]
    public void A_state_is_for_those_whom_it_names()
    {
        // The buff's EffectTargetId 8 leads to the conditional state row with SkillId 8. That row
        // is attached to Kings, so a card gets the state and a shield does not.
        var buff = new DungeonBuffDataModel(new() { BuffId = 3 });
        Assert.Equal(12, buff.GetConditionalState(CardMaster.Get(1))!.EffectValue); // 10 and half of 5, rounded to the even 2
        Assert.Null(buff.GetConditionalState(Row<ShieldMaster>(new { ShieldId = 1 })));
        Assert.Null(buff.GetBuffParameter(new BattleParameter()));
    }
}
