/*
 * Sends one reset request for each board in the local repository, each after the reply to the one
 * before.
 */
using Kelm.Repository;

namespace Kelm.UseCase.AbilityBoard;

/// <summary>For developers: closes all panels on the server. The next login shows it.</summary>
public interface IDebugResetUseCase
{
    Task ResetAsync();
}

public static class DebugResetUseCaseFactory
{
    public static IDebugResetUseCase Create() => new DebugResetUseCaseInteractor();
}

sealed class DebugResetUseCaseInteractor : UseCaseBase, IDebugResetUseCase
{
    [Repository] readonly IUserAbilityBoardRepository _userAbilityBoardRepository = null!;

    public async Task ResetAsync()
    {
        // The replies aren't stored, so the repository keeps its open panels until it is filled
        // anew.
        foreach (var board in _userAbilityBoardRepository.GetAll())
            await new Api.Debug.AbilityBoard.Reset.Request { CardId = board.CardMasterId }.ConnectAsync();
    }
}
