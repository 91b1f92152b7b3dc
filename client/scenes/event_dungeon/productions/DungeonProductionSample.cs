/*
 * Plays a single production on start, with a model built from the component's fields and a few
 * fixed values. Initialize has to come before PlayAsync, because it hides all productions and sets
 * the canvas order.
 */
using Kelm.DataModel.Dungeon;

namespace Kelm.Scene.DungeonEvent;

/// <summary>Plays a production of the dungeon alone, to look at it.</summary>
public sealed class DungeonProductionSample : Component
{
    readonly DungeonEventProductionView _view = null!;
    readonly ProductionType _type;
    readonly uint _kingId = 1;
    readonly BattleAttribute _attribute;

    protected override void OnStart()
    {
        _view.Initialize();
        // BadTension is the fallback, so None plays it as well. Only the tension productions use
        // _kingId, and only the floor ones _attribute.
        _view.PlayAsync(_type switch
        {
            ProductionType.FloorStart => new DungeonEventProductionModel.FloorStart(MakeFloor()),
            ProductionType.FloorGoal => new DungeonEventProductionModel.FloorGoal(MakeFloor()),
            ProductionType.SelectedBuff => new DungeonEventProductionModel.SelectedBuff(new(new() { BuffId = 8, FloorNo = 40 })),
            ProductionType.HighTension => new DungeonEventProductionModel.HighTension(KingMaster.Get(_kingId)),
            _ => new DungeonEventProductionModel.BadTension(KingMaster.Get(_kingId)),
        }).Forget();
    }

    DungeonFloorDataModel MakeFloor() => new(new() { FloorNo = 128, FloorAttribute = _attribute, PanelPatternId = 1, Panels = [] });
}
