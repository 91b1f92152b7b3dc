/*
 * Checks the logic behind three dungeon popups without showing them: trading the Kings' tension
 * for HP, choosing a buff, and confirming the AP cost of a panel. Each test loads only the master
 * rows it needs, builds the data models from them and then drives the popup's view model or logic
 * object directly. The rows must be loaded before the models, which look them up by id.
 */
using Kelm.DataModel.Dungeon;
using Kelm.DataModel.EditUnit;
using Kelm.Popup.DungeonEventChooseBuff;
using Kelm.Popup.DungeonEventPanelConfirmPopup;
using Kelm.Popup.DungeonRecoverHpPopup;
using Kelm.Scene.DungeonEvent;
using Kelm.UseCase.UserStatus;
using static Tests.Master.MasterRows;

namespace Tests;

/// <summary>What the popups of the dungeon know and decide, before anybody sees them.</summary>
public sealed class DungeonPopupTests
{
    /// <summary>Each step is worth 20 % of 12,000; 45 % are left. The first King is in the best of moods, the second in a good one.</summary>
    [Fact]
    public void Good_spirits_become_hp_until_all_of_it_is_back()
    {
        Load(
        [
            Row<CommonValueMaster>(new { Id = (uint)CommonValueType.DungeonRecoverHpPerTension, Value = "20" }),
            Row<DungeonPanelPatternMaster>(new { PatternId = 1, BackgroundPath = "" }), Row<DungeonPanelMaster>(new { PatternId = 1, PanelId = 1 }),
            .. Enumerable.Range(1, 3).Select(static id => Row<KingMaster>(new { Id = id })),
        ]);
        // The event is null because only the floor and the party state are used here. UpdateFloor
        // needs pattern 1 and panel 1 from the rows above.
        var dungeon = new DungeonDataModel(null!);
        dungeon.UpdateFloor(new() { PanelPatternId = 1, Panels = [new() { PanelId = 1 }] });
        DungeonKingState[] moods = [new() { KingId = 1, Tension = 4 }, new() { KingId = 2, Tension = 3 }, new() { KingId = 3, Tension = 2 }];
        dungeon.UpdatePartyState(new() { RestHpPpm = 450_000, KingStateList = moods });
        var unit = new EditUnitDataModel(new UserUnit(), [], null!, Row<UserLevelMaster>(new { Level = 1, Hp = 12_000 }));
        unit.SetEventInfo(new EditUnitDataDungeonEventInfoModel(dungeon));
        using var rest = new DungeonRecoverHpPopupViewModel(unit);
        var shown = new List<(uint, int)>();
        // Zip pairs the nth HP with the nth percentage, so the list matches only if each accepted
        // step publishes both values once and a refused step publishes neither.
        using var _ = rest.RestHp.Zip(rest.RecoverPercent, static (hp, percent) => (hp, percent)).Subscribe(shown.Add);

        // Select is lazy, so the steps are taken while this assertion runs, and the next one
        // depends on that. A King can give only the tension he has above 2: King 1 gives two
        // steps, King 2 one and King 3 none.
        Assert.Equal([true, false, true, true, false, false], new uint[] { 1, 3, 2, 1, 1, 2 }.Select(id => rest.AddUseCount(KingMaster.Get(id))));
        // One step is 2,400 HP. The third would reach 12,600 and is cut to 12,000, while the
        // percentage still counts the full 60.
        Assert.Equal([(5_400u, 0), (7_800, 20), (10_200, 40), (12_000, 60)], shown);
        Assert.True(rest.IsMax());
        Assert.True(rest.DecUseCount(KingMaster.Get(1)));
        Assert.False(rest.DecUseCount(KingMaster.Get(3)));
        // The uses were 1, 2, 1; taking King 1 back removes his earlier use and leaves 2, 1.
        Assert.Equal([2u, 1], rest.UseKingIds);
        rest.Reset();
        Assert.Equal((5_400u, 0), shown[^1]);
    }

    [Fact]
    public void A_choice_begins_with_what_was_picked_before()
    {
        (int Id, int Group)[] buffs = [(1, 0), (2, 5), (3, 5), (4, 6)];
        // Buffs 2 and 3 share group 5, so the held buff 3 and the offered buff 2 belong together
        // below.
        Load([.. buffs.Select(static buff => Row<DungeonBuffMaster>(new { BuffId = buff.Id, BuffGroupId = buff.Group, Description = "" }))]);
        DungeonBuff[] offered = [new() { BuffId = 1 }, new() { BuffId = 2 }, new() { BuffId = 4 }];
        // With nothing held and nothing picked before, the first buff on offer is selected.
        Assert.Equal(1u, new DungeonEventChooseBuffPopupLogic(offered, null, null).SelectedBuff.Value.BuffId);
        var again = new DungeonEventChooseBuffPopupLogic(offered, [new() { BuffId = 3 }], new(new() { BuffId = 2 }));
        Assert.Equal(2u, again.SelectedBuff.Value.BuffId);
        Assert.Equal([false, true, false], again.ChoosingBuffs.Select(again.IsActive));
    }

    [Theory]
    [InlineData(3, 0, true)]
    [InlineData(6, -3, false)]
    public void The_way_to_a_panel_costs_ap(uint cost, int after, bool isEnough)
    {
        // The user status is a shared instance, so it is set to 3 AP before the popup is built. A
        // cost of 6 then gives -3: the remainder is not cut off at zero.
        ReactiveUserStatusModel.Instance.InternalUpdate(new UserStatus { LevelAndExp = new() { Level = 1 }, Stamina = new() { Current = 3 } });
        var data = new DungeonPanel { PanelType = DungeonPanelType.Battle1, NeedStamina = cost };
        var panel = new DungeonEventPanelViewModel(new(data, Row<DungeonPanelMaster>(new { Depth = 2 })), isFinishedPlayTerm: false);
        var way = new DungeonEventPanelConfirmPopupViewModel(panel, null);
        // CanSelect stays true even when the AP do not suffice; only IsEnough tells the two cases
        // apart. MaxHp is 0 because no unit is passed.
        Assert.Equal((after, isEnough, true, false, 0u), (way.AfterStamina, way.IsEnough, way.CanSelect, way.IsActioned, way.MaxHp));
        // A panel in fog must not give away its kind: a popup built after this reports Unknown,
        // although the data says Battle1.
        panel.SetHidden(true);
        Assert.Equal(DungeonPanelType.Unknown, new DungeonEventPanelConfirmPopupViewModel(panel, null).PanelType);
    }
}
