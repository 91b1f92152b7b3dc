/*
 * Sets the closeness level of the given Kings through a debug request and stores each King that
 * comes back. The requests run one after another, so an exception ends the loop while the Kings
 * before it stay changed.
 */
using Kelm.Repository;

namespace Kelm.UseCase.Character.King;

/// <summary>For developers: sets how much Kings trust the player.</summary>
public interface IDebugUserKingClosenessUseCase
{
    /// <summary>Whether the server has changed anybody.</summary>
    Task<bool> UpdateClosenessAsync(IEnumerable<UserKing> kings, uint level);
}

public static class DebugUserKingClosenessUseCaseFactory
{
    public static IDebugUserKingClosenessUseCase Create() => new DebugUserKingClosenessInteractor();
}

sealed class DebugUserKingClosenessInteractor : UseCaseBase, IDebugUserKingClosenessUseCase
{
    [Repository] readonly IUserKingRepository _userKingRepository = null!;

    public async Task<bool> UpdateClosenessAsync(IEnumerable<UserKing> kings, uint level)
    {
        var isChanged = false;
        foreach (var king in kings)
        {
            var response = await new Api.Debug.King.ClosenessLevelChange.Request { KingMasterId = king.KingMasterId, ClosenessLevel = level }.ConnectAsync();
            _userKingRepository.Update(response.UserKing);
            // One answer with a King is enough, and later answers without one don't reset it. An
            // empty sequence sends nothing and gives false.
            isChanged |= response.UserKing != null;
        }
        return isChanged;
    }
}
