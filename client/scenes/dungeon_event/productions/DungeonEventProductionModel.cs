/*
 * Describes the productions that a dungeon event can play, each as a small read-only object. A
 * model pairs its ProductionType with the one thing that the production shows: a floor, a buff or
 * a King. Code that holds only the interface can go by Type, while a production takes its own
 * model class and so gets its data without a cast.
 */
using Kelm.DataModel.Dungeon;

namespace Kelm.Scene.DungeonEvent;

/// <summary>In the order in which the productions stand in their view.</summary>
public enum ProductionType
{
    /// <summary>
    /// Lies before the first place, 0, so that it can't be taken for a production in the view.
    /// </summary>
    None = -1,
    FloorStart = 0,
    FloorGoal = 1,
    SelectedBuff = 2,
    HighTension = 3,
    BadTension = 4,
}

public interface IDungeonEventProductionModel
{
    ProductionType Type { get; }
}

/// <summary>What each production is about.</summary>
public abstract class DungeonEventProductionModel
{
    public sealed class FloorStart(DungeonFloorDataModel floor) : IDungeonEventProductionModel
    {
        public ProductionType Type => ProductionType.FloorStart;
        public DungeonFloorDataModel FloorDataModel => floor;
    }

    public sealed class FloorGoal(DungeonFloorDataModel floor) : IDungeonEventProductionModel
    {
        public ProductionType Type => ProductionType.FloorGoal;
        public DungeonFloorDataModel FloorDataModel => floor;
    }

    public sealed class SelectedBuff(DungeonBuffDataModel buff) : IDungeonEventProductionModel
    {
        public ProductionType Type => ProductionType.SelectedBuff;
        public DungeonBuffDataModel BuffDataModel => buff;
    }

    public sealed class HighTension(KingMaster king) : IDungeonEventProductionModel
    {
        public ProductionType Type => ProductionType.HighTension;
        public KingMaster KingMaster => king;
    }

    public sealed class BadTension(KingMaster king) : IDungeonEventProductionModel
    {
        public ProductionType Type => ProductionType.BadTension;
        public KingMaster KingMaster => king;
    }
}
