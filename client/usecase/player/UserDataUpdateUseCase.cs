/*
 * Changes the player's profile on the server and stores the profile that comes back. Each public
 * method only says which fields differ; UpdateAsync fills a request from the repository, applies
 * the change, sends it and saves the answer. Await one update before starting the next, because
 * the stored profile that the next request is built from is renewed only after the answer.
 */
using Api.User.Data.Update;
using Kelm.Repository;

namespace Kelm.UseCase.UserData;

/// <summary>Changes parts of the profile on the server. The player must be logged in.</summary>
public interface IUserDataUpdateUseCase
{
    /// <summary>The birthday goes out as it is given: "2020-7-3".</summary>
    Task UpdateUserProfileDataAsync(string name, Gender gender, string birth);
    Task UpdateNameAsync(string name);
    Task UpdateGenderAsync(Gender gender);
    Task UpdateOpenMessageAsync(string message);
    Task UpdateBirthDateAsync(string birth);
    Task UpdateMyPageCardAsync(uint cardId);
    Task UpdateProfileCardAsync(uint cardId, uint mode);
}

public static class UserDataUpdateUseCaseFactory
{
    public static IUserDataUpdateUseCase Create() => new UserDataUpdateInteractor();
}

sealed class UserDataUpdateInteractor : UseCaseBase, IUserDataUpdateUseCase
{
    [Repository] readonly IUserDataRepository _userDataRepository = null!;

    /// <summary>
    /// All three fields go out in one request, so they need just one answer.
    /// </summary>
    public Task UpdateUserProfileDataAsync(string name, Gender gender, string birth) =>
        UpdateAsync(request => (request.UserName, request.UserGender, request.BirthDate) = (name, gender, birth));

    public Task UpdateNameAsync(string name) => UpdateAsync(request => request.UserName = name);
    public Task UpdateGenderAsync(Gender gender) => UpdateAsync(request => request.UserGender = gender);
    public Task UpdateOpenMessageAsync(string message) => UpdateAsync(request => request.OpenMessage = message);
    public Task UpdateBirthDateAsync(string birth) => UpdateAsync(request => request.BirthDate = birth);
    public Task UpdateMyPageCardAsync(uint cardId) => UpdateAsync(request => request.MyPageCardId = cardId);

    /// <summary>
    /// The card and its image mode are set together, so the old mode isn't sent with a new card.
    /// </summary>
    public Task UpdateProfileCardAsync(uint cardId, uint mode) =>
        UpdateAsync(request => (request.ProfileCardId, request.ProfileCardImageMode) = (cardId, mode));

    /// <summary>The server takes the whole profile; only a missing birthday means that it stays.</summary>
    async Task UpdateAsync(Action<Request> modify)
    {
        var data = _userDataRepository.Get();
        // BirthDate is left out on purpose: it is set only by the methods that are given a
        // birthday. A new field of the request that the server expects in full must be copied
        // here, or each update would send it unset.
        var request = new Request
        {
            UserName = data.UserName,
            UserGender = data.UserGender,
            OpenMessage = data.OpenMessage,
            MyPageCardId = data.MyPageCardId,
            ProfileCardId = data.ProfileCardId,
            ProfileCardImageMode = data.ProfileCardImageMode,
        };
        // Must follow the copying, so that the new values win: UpdateNameAsync sends the new name
        // with the stored gender, message and cards.
        modify(request);
        // Stores the server's profile, not the request. If the request throws, the old profile
        // stays.
        _userDataRepository.Update((await request.ConnectAsync()).UserData);
    }
}
