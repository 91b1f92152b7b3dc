/*
 * Opens one dungeon popup when the component starts, chosen by _kind and fed with made-up data, so
 * that it can be looked at without playing a run. ShowAsync builds a run and a unit for every
 * kind, even where the popup needs neither, and then picks the popup in one switch. The small Make
 * and Show helpers wrap the sample values into the models that the popups take. The rows
 * themselves come from the master tables, so these must be loaded and hold the ids used here.
 */
using Kelm.DataModel.Dungeon;
using Kelm.DataModel.EditUnit;
using Kelm.Popup.DungeonDisableCharaListPopup;
using Kelm.Popup.DungeonDisableCharaRecoverPopup;
using Kelm.Popup.DungeonEventBuffList;
using Kelm.Popup.DungeonEventChooseBuff;
using Kelm.Popup.DungeonEventOverrideBuff;
using Kelm.Popup.DungeonEventPanelConfirmPopup;
using Kelm.Popup.DungeonEventRecoveredPopup;
using Kelm.Popup.DungeonRecoverHpPopup;
using Kelm.UseCase.Event;
using Kelm.UseCase.UnitEdit;

namespace Kelm.Scene.DungeonEvent;

/// <summary>Opens a popup of the dungeon with something to show, to look at it.</summary>
public sealed class DungeonPopupSample : Component
{
    readonly Kind _kind;

    /// <summary>
    /// Refusing, ManyRefuse and NobodyRefuses have no arm of their own in ShowAsync: they fall
    /// through to the list of refusing Kings and differ only in how many MakeRun puts there. A new
    /// kind without an arm opens that list too.
    /// </summary>
    enum Kind
    {
        RecoverHp, Refusing, ManyRefuse, NobodyRefuses, Offering, Recovered, Rested, CheeredUp,
        ChooseBuff, OverrideBuff, Buffs, NoBuffs, BattlePanel, RecoverPanel, FarPanel,
    }

    protected override void OnStart() => ShowAsync().Forget();

    Task ShowAsync()
    {
        // NobodyRefuses gives 0 Kings for the empty list, ManyRefuse gives 7 for a long one, and
        // every other kind gets 3.
        var dungeon = MakeRun(refusing: _kind switch { Kind.NobodyRefuses => 0, Kind.ManyRefuse => 7, _ => 3 });
        var unit = UnitEditUseCaseFactory.Create().Get(1)!;
        unit.SetEventInfo(new EditUnitDataDungeonEventInfoModel(dungeon));
        var maxHp = unit.FrameListTotalHpValue;
        return _kind switch
        {
            Kind.RecoverHp => DungeonRecoverHpPopup.ShowAsync(unit),
            Kind.Offering => DungeonDisableCharaRecoverPopup.ShowAsync(KingMaster.Get(6)),
            Kind.Recovered => DungeonEventRecoveredPopup.ShowAsync(new(KingMaster.Get(6))),
            Kind.Rested => ShowRestAsync(maxHp),
            Kind.CheeredUp => ShowRestAsync(maxHp, 2, 6, 7),
            Kind.ChooseBuff => DungeonEventChooseBuffPopup.ShowAsync(new([MakeBuff(10), MakeBuff(8), MakeBuff(11)], [MakeBuff(3)], null)),
            Kind.OverrideBuff => DungeonEventOverrideBuffPopup.ShowAsync(new(new(MakeBuff(3)), new(MakeBuff(8)))),
            Kind.Buffs => DungeonEventBuffListPopup.ShowAsync(
                [.. DungeonBuffMaster.Table.All.Select(static buff => new DungeonBuffDataModel(MakeBuff(buff.BuffId)))]),
            Kind.NoBuffs => DungeonEventBuffListPopup.ShowAsync([]),
            Kind.BattlePanel => ShowPanelAsync(dungeon, DungeonPanelType.Battle3, PanelState.CanSelect),
            Kind.RecoverPanel => ShowPanelAsync(dungeon, DungeonPanelType.Recover, PanelState.CanSelect),
            Kind.FarPanel => ShowPanelAsync(dungeon, DungeonPanelType.Reward2, PanelState.Lock),
            _ => DungeonDisableCharaListPopup.ShowAsync(dungeon),
        };
    }

    /// <summary>
    /// Two thirds of the HP are left, in whole numbers: 1,000 gives 333 * 2 = 666. Dividing first
    /// keeps the steps in between below maxHp. Without kings the array is empty, and the popup
    /// shows the HP alone.
    /// </summary>
    static Task ShowRestAsync(uint maxHp, params uint[] kings) =>
        DungeonEventRecoveredPopup.ShowAsync(new(new DungeonRecoverPanelResult { MaxHp = maxHp, RestHp = maxHp / 3 * 2, RecoveredKingIds = kings }));

    static DungeonBuff MakeBuff(uint id) => new() { BuffId = id, FloorNo = 40 };

    static Task ShowPanelAsync(DungeonDataModel dungeon, DungeonPanelType type, PanelState state)
    {
        var panel = new DungeonEventPanelViewModel(new(
            new() { PanelType = type, PanelAttribute = BattleAttribute.Red, NeedStamina = 3, RecoverValue = 30, RecommendPower = 123_456 },
            DungeonPanelMaster.Table.All.First(static panel => panel.Depth > 0)), isFinishedPlayTerm: false);
        // The state is set before the popup's view model is built from the panel, so that the
        // popup opens with it.
        panel.SetState(state);
        return DungeonEventPanelConfirmPopup.ShowAsync(new(panel, dungeon));
    }

    /// <summary>A run on its seventh floor: some Kings are in high spirits, others refuse.</summary>
    static DungeonDataModel MakeRun(int refusing)
    {
        var run = new DungeonDataModel(EventMaster.Table.All.First(static row => row.EventType == EventType.DungeonEvent));
        var pattern = DungeonPanelPatternMaster.Table.All.First();
        run.UpdateFloor(new()
        {
            FloorNo = 7, PanelPatternId = pattern.PatternId, Panels = [new() { PanelId = pattern.Panels.First().PanelId, PanelType = DungeonPanelType.Start }],
        });
        // 450,000 ppm are 45% of the HP. Kings at even places get tension 4, the others 3. The
        // last ones, as many as refusing says, follow with a second entry that marks them invalid:
        // the first of these until floor 1,200, the others until floor 9, both beyond the run's
        // floor 7.
        run.UpdatePartyState(new()
        {
            RestHpPpm = 450_000,
            KingStateList =
            [
                .. KingMaster.Table.All.Select((king, i) => new DungeonKingState { KingId = king.Id, Tension = i % 2 == 0 ? 4u : 3 }),
                .. KingMaster.Table.All.TakeLast(refusing)
                    .Select(static (king, i) => new DungeonKingState { KingId = king.Id, IsInvalid = true, EnableFloorNo = i == 0 ? 1_200u : 9 }),
            ],
        });
        return run;
    }
}
