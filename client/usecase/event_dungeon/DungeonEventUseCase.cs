using Kelm.DataModel.Dungeon;

namespace Kelm.UseCase.Event;

/// <summary>A party's way through the floors of a dungeon event. The server decides what waits on each panel.</summary>
public interface IDungeonEventUseCase
{
    DungeonDataModel GetDataModel();
    bool HasBattle();

    /// <summary>Of the unit that the player chose last, with what the dungeon has given it.</summary>
    (uint RestHp, uint MaxHp) GetPartyHp();

    /// <summary>Asks where the party is. Must come first, unless there is a model already.</summary>
    Task InitializeAsync();

    /// <summary>What happened on the new panel, in the order in which it is shown.</summary>
    Task<List<IDungeonPanelResult>> NextPanelAsync(uint panelId);
    Task NextFloorAsync();
    Task ChooseBuffAsync(uint buffId);

    /// <summary>What was in the box; none when the server doesn't say.</summary>
    Task<RewardResult[]?> OpenTreasureBoxAsync();

    /// <summary>The party wins back HP. These Kings pay for it with their good spirits.</summary>
    Task RecoverHpAsync(uint[] kingIds);
    Task RecoverTensionAsync(uint kingId, ConsumeItem consumeItem);
    Task RestartAsync();
}

public static class DungeonEventUseCaseFactory
{
    public static IDungeonEventUseCase Create(uint eventId) => new DungeonEventInteractor(eventId);

    /// <summary>For whoever acts in a dungeon that is shown already.</summary>
    public static IDungeonEventUseCase Create(DungeonDataModel dataModel) => new DungeonEventInteractor(dataModel.EventMaster.Id, dataModel);
}

public interface IDungeonPanelResult;

/// <summary>The panel was covered, and turned out to be this.</summary>
public sealed class DungeonHappeningPanelResult : IDungeonPanelResult
{
    public DungeonPanelType Type;
}

/// <summary>The party rested.</summary>
public sealed class DungeonRecoverPanelResult : IDungeonPanelResult
{
    public uint MaxHp { get; set; }
    public uint RestHp { get; set; }
    public uint[] RecoveredKingIds { get; set; } = [];
}
