using Kelm.DataModel.EditUnit;

namespace Kelm.UseCase.UnitEdit;

/// <summary>The player's units, in the form in which they are edited and fight.</summary>
public interface IUnitEditUseCase
{
    EditUnitDataModel? Get(uint unitId);
    IEnumerable<EditUnitDataModel> GetListAll();

    /// <summary>The units that are meant for one kind of quest.</summary>
    IEnumerable<EditUnitDataModel> GetList(QuestType questType);

    /// <summary>The unit that a stage lends or prescribes.</summary>
    EditUnitDataModel Get(QuestFixedUnitMaster master);

    /// <summary>The unit with which the player cleared a stage, as he has its cards now, and when. Without frames when none was kept.</summary>
    Task<(EditUnitDataModel Unit, long RegisteredAt)> LoadClearUnitAsync(QuestStageId stageId);
    Task SendSaveAsync(UserUnit userUnit);

    /// <summary>Changes a unit on this device only.</summary>
    void UpdateLocal(UserUnit userUnit);
}

public static class UnitEditUseCaseFactory
{
    public static IUnitEditUseCase Create() => new UnitEditInteractor();
}

[MasterStringHolder]
public static class UnitStrings
{
    public static readonly MasterString FixedUnitName = "編成1";
}
