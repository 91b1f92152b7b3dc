using Api.User.Create;

namespace Kelm.UseCase.Login;

/// <summary>The account that this device plays.</summary>
public interface IUserAccountUseCase
{
    /// <summary>0 while there is no account.</summary>
    ulong GetUserId();

    /// <summary>The id that the player sees.</summary>
    string? GetOpenUserId();

    /// <summary>Asks the server for an account, unless the device has one.</summary>
    Task CreateAsync();
}

public static class UserAccountUseCaseFactory
{
    public static IUserAccountUseCase Create() => new UserAccountInteractor();
}

sealed class UserAccountInteractor : UseCaseBase, IUserAccountUseCase
{
    public ulong GetUserId() => UserAccountSaveData.Instance.UserId;

    public string? GetOpenUserId() => UserAccountSaveData.Instance.OpenUserId;

    public async Task CreateAsync()
    {
        var account = UserAccountSaveData.Instance;
        if (account.UserId != 0) return;
        var response = await new Request().ConnectAsync();
        (account.UserId, account.HmacKey, account.OpenUserId, account.Uuid) = (response.UserId, response.HmacKey, response.OpenUserId, response.Uuid);
        account.Save();
    }
}
