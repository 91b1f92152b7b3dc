/*
 * Fetches the player's invitation data for a campaign and enters a friend's code there. Callers
 * get the interactor from the factory as an interface; it keeps no state, so both calls go
 * straight to the server.
 */
using Kelm.Core.Reboot;

namespace Kelm.UseCase.FriendInvitation;

/// <summary>Codes with which players invite each other.</summary>
public interface IFriendInvitationUseCase
{
    Task<Api.FriendInvitation.Top.Response> GetAsync(uint campaignId);

    /// <summary>Enters a friend's code. False whatever goes wrong.</summary>
    Task<bool> RegisterSerialCodeAsync(uint campaignId, string code);
}

public static class FriendInvitationUseCaseFactory
{
    public static IFriendInvitationUseCase Create() => new FriendInvitationInteractor();
}

sealed class FriendInvitationInteractor : UseCaseBase, IFriendInvitationUseCase
{
    public Task<Api.FriendInvitation.Top.Response> GetAsync(uint campaignId) => new Api.FriendInvitation.Top.Request { CampaignId = campaignId }.ConnectAsync();

    public async Task<bool> RegisterSerialCodeAsync(uint campaignId, string code)
    {
        // The method returns true once the request completes without an exception; the answer
        // itself isn't read. RebootApplicationException passes the filter and reaches the caller.
        try
        {
            await new Api.FriendInvitation.SerialCode.Register.Request { CampaignId = campaignId, SerialCode = code }.ConnectAsync();
            return true;
        }
        catch (Exception e) when (e is not RebootApplicationException) { return false; }
    }
}
