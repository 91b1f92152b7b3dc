/*
 * Sets the lock on the server first, then copies it into the repository, whose update event
 * refreshes the reactive models. A single piece takes the same path as an array of one.
 */
using Kelm.DataModel;
using Kelm.Repository;

namespace Kelm.UseCase.Equipment;

/// <summary>Keeps pieces of equipment from being given away by mistake.</summary>
public interface IUserEquipmentLockUseCase
{
    Task DoAsync(UserEquipmentDataModel userEquipment, bool isLocked);
    Task DoAsync(UserEquipmentDataModel[] userEquipments, bool isLocked);
}

public static class UserEquipmentLockUseCaseFactory
{
    public static IUserEquipmentLockUseCase Create() => new UserEquipmentLockInteractor();
}

sealed class UserEquipmentLockInteractor : UseCaseBase, IUserEquipmentLockUseCase
{
    [Repository] readonly IUserEquipmentRepository _userEquipmentRepository = null!;

    public Task DoAsync(UserEquipmentDataModel userEquipment, bool isLocked) => DoAsync([userEquipment], isLocked);

    public async Task DoAsync(UserEquipmentDataModel[] userEquipments, bool isLocked)
    {
        var ids = Array.ConvertAll(userEquipments, static equipment => equipment.UserEquipmentId);
        await new Api.User.Equipment.Lock.Request { UserEquipmentIds = ids, IsLocked = isLocked }.ConnectAsync();
        // Reached only when the request hasn't thrown, so a failure leaves the local state alone.
        // The pieces are looked up afresh by id, and OfType drops the nulls of those that the
        // repository doesn't hold.
        foreach (var equipment in ids.Select(_userEquipmentRepository.GetOrDefault).OfType<UserEquipment>())
        {
            equipment.IsLocked = isLocked;
            _userEquipmentRepository.Update(equipment);
        }
    }
}
