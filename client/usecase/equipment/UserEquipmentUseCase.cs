/*
 * Gives access to the shared reactive equipment models and works out which pieces are free for a
 * unit. Lists and lookups come from ReactiveEquipmentDataModel, while the update stream comes
 * straight from the repository.
 */
using Kelm.DataModel;
using Kelm.DataModel.EditUnit;
using Kelm.Repository;

namespace Kelm.UseCase.Equipment;

/// <summary>The equipment that the player holds.</summary>
public interface IUserEquipmentUseCase
{
    ReactiveEquipmentDataModel? GetOrDefault(ulong userEquipmentId);
    IEnumerable<ReactiveEquipmentDataModel> GetList();
    Observable<UserEquipment> OnUpdateAsObservable();

    /// <summary>What no King of the unit wears.</summary>
    UserEquipmentDataModel[] GetAvailableEquipments(EditUnitDataModel unit);
}

public static class UserEquipmentUseCaseFactory
{
    public static IUserEquipmentUseCase Create() => new UserEquipmentInteractor();
}

sealed class UserEquipmentInteractor : UseCaseBase, IUserEquipmentUseCase
{
    [Repository] readonly IUserEquipmentRepository _userEquipmentRepository = null!;

    public ReactiveEquipmentDataModel? GetOrDefault(ulong userEquipmentId) => ReactiveEquipmentDataModel.GetOrDefault(userEquipmentId);
    /// <summary>
    /// A live view of the shared dictionary, not a copy: adding a piece while looping over it
    /// breaks the loop.
    /// </summary>
    public IEnumerable<ReactiveEquipmentDataModel> GetList() => ReactiveEquipmentDataModel.Instance.Values;
    public Observable<UserEquipment> OnUpdateAsObservable() => _userEquipmentRepository.OnUpdate;

    public UserEquipmentDataModel[] GetAvailableEquipments(EditUnitDataModel unit)
    {
        // Pieces are matched by id, so it doesn't matter whether the unit holds the same model
        // objects. With 1, 2 and 3 held and 2 worn, the result is 1 and 3.
        var worn = unit.GetEquipped().Select(static equipment => equipment.UserEquipmentId).ToHashSet();
        return [.. GetList().Select(static model => model.Current).Where(equipment => !worn.Contains(equipment.UserEquipmentId))];
    }
}
