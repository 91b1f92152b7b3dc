/*
 * Pairs each production with the data it needs, so that a caller can hand any of them to
 * DungeonEventProductionView.PlayAsync. The view uses Type as an index into its productions, and
 * the production found there casts the model to its own record type. A record's Type, the enum's
 * number and the place in the view's list must therefore agree, or the cast fails.
 */
using Kelm.DataModel.Dungeon;

namespace Kelm.Scene.DungeonEvent;

/// <summary>In the order in which the productions stand in their view.</summary>
public enum ProductionType
{
    /// <summary>
    /// Not an index: the view returns a completed task for it and plays nothing.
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
    public sealed record FloorStart(DungeonFloorDataModel FloorDataModel) : IDungeonEventProductionModel
    {
        public ProductionType Type => ProductionType.FloorStart;
    }

    public sealed record FloorGoal(DungeonFloorDataModel FloorDataModel) : IDungeonEventProductionModel
    {
        public ProductionType Type => ProductionType.FloorGoal;
    }

    public sealed record SelectedBuff(DungeonBuffDataModel BuffDataModel) : IDungeonEventProductionModel
    {
        public ProductionType Type => ProductionType.SelectedBuff;
    }

    public sealed record HighTension(KingMaster KingMaster) : IDungeonEventProductionModel
    {
        public ProductionType Type => ProductionType.HighTension;
    }

    public sealed record BadTension(KingMaster KingMaster) : IDungeonEventProductionModel
    {
        public ProductionType Type => ProductionType.BadTension;
    }
}
