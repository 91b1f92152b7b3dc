/*
 * Forwards the repository's updates and removals to the shared models in
 * ReactiveEquipmentDataModel.
 */
using Kelm.Repository;

namespace Kelm.UseCase.Equipment;

/// <summary>Keeps the reactive equipment up to date.</summary>
sealed class UserEquipmentInitializer : UseCaseBase
{
    [Repository] readonly IUserEquipmentRepository _userEquipmentRepository = null!;

    /// <summary>
    /// Both subscriptions end together when the returned object is disposed.
    /// </summary>
    public IDisposable Initialize() => new CompositeDisposable(
        _userEquipmentRepository.OnUpdate.Subscribe(ReactiveEquipmentDataModel.UpdateOrCreate),
        _userEquipmentRepository.OnRemove.Subscribe(ReactiveEquipmentDataModel.Remove));
}
