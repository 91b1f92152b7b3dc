using Kelm.DataModel.Dungeon;

namespace Kelm.Scene.UnitEditPopup.Model;

/// <summary>The stage for which a unit is put together.</summary>
/// <param name="master">None opens the editor without a battle to come.</param>
/// <param name="isEnableAutoBattle">All its stars are won.</param>
/// <param name="strongBossEventInfoModel">Only for a strong boss.</param>
/// <param name="dungeonDataModel">Only in a dungeon.</param>
public sealed class UnitEditPopupSceneLoadModel(
    IQuestStageMaster? master, bool isEnableAutoBattle, bool isClear, StrongBossEventInfoModel? strongBossEventInfoModel, DungeonDataModel? dungeonDataModel)
{
    public readonly IQuestStageMaster? Master = master;
    public readonly bool IsEnableAutoBattle = isEnableAutoBattle;
    public readonly bool IsClear = isClear;
    public readonly StrongBossEventInfoModel? StrongBossEventInfoModel = strongBossEventInfoModel;
    public readonly DungeonDataModel? DungeonDataModel = dungeonDataModel;
}

/// <summary>How the player stands with a strong boss.</summary>
public sealed class StrongBossEventInfoModel
{
    /// <summary>A timed challenge of this boss is running.</summary>
    public bool IsChallenging { get; set; }
    public uint RemainCount { get; set; }

    /// <summary>Only during a challenge.</summary>
    public EventStrongBossInfo? StrongBossInfo { get; set; }
}
