using Kelm.Repository;

namespace Kelm.UseCase.UnitCreate;

/// <summary>Gives the player an empty unit in every place that has none.</summary>
sealed class UnitCreateInteractor : UseCaseBase
{
    [Repository] readonly IUserUnitRepository _userUnitRepository = null!;

    public void CreateEmptyUnits()
    {
        foreach (var master in UnitMaster.Table.All)
            if (_userUnitRepository.GetOrDefault(master.UnitId) == null)
                _userUnitRepository.Update(new() { UnitId = master.UnitId, UnitName = master.DefaultName });
    }
}
