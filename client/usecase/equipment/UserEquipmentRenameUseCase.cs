/*
 * Renames a piece on the server and stores the piece that comes back, which also refreshes its
 * reactive model through the repository's update event.
 */
using Api.User.Equipment.Rename;
using Kelm.DataModel;
using Kelm.Repository;

namespace Kelm.UseCase.Equipment;

public interface IUserEquipmentRenameUseCase
{
    Task<UserEquipment> DoAsync(UserEquipmentDataModel userEquipment, string newName);
}

public static class UserEquipmentRenameUseCaseFactory
{
    public static IUserEquipmentRenameUseCase Create() => new UserEquipmentRenameInteractor();
}

sealed class UserEquipmentRenameInteractor : UseCaseBase, IUserEquipmentRenameUseCase
{
    [Repository] readonly IUserEquipmentRepository _userEquipmentRepository = null!;

    public async Task<UserEquipment> DoAsync(UserEquipmentDataModel userEquipment, string newName)
    {
        var response = await new Request { UserEquipmentId = userEquipment.UserEquipmentId, NewName = newName }.ConnectAsync();
        // Takes the server's piece rather than writing newName into the old one, so the local name
        // is the one the server settled on.
        _userEquipmentRepository.Update(response.UserEquipment);
        return response.UserEquipment;
    }
}
