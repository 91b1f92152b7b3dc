namespace Kelm.UseCase.Inherit;

/// <summary>The code and password with which the player can take this account to another device.</summary>
public interface IInheritCodeUseCase
{
    /// <summary>Forgets a code that the server no longer takes.</summary>
    Task DeleteInvalidCodeAsync();

    /// <summary>False when it is too early for a new code; the old one then stays.</summary>
    Task<bool> ReissueAsync();
}

public static class InheritCodeUseCaseFactory
{
    public static IInheritCodeUseCase Create() => new InheritCodeInteractor();
}

sealed class InheritCodeInteractor : UseCaseBase, IInheritCodeUseCase
{
    public async Task DeleteInvalidCodeAsync()
    {
        var saved = InheritCodeSaveData.Instance;
        if (saved.InheritCode == 0) return;
        var response = await new Api.Inherit.PasswordCheck.Request { InheritPassword = saved.InheritPassword }.ConnectAsync();
        if (!response.IsSuccess) InheritCodeSaveData.Delete();
    }

    public async Task<bool> ReissueAsync()
    {
        var saved = InheritCodeSaveData.Instance;
        var response = await new Api.Inherit.Reissue.Request().ConnectAsync();
        if (response.IsSuccess) (saved.InheritCode, saved.InheritPassword) = (response.InheritCode, response.InheritPassword);
        saved.ReissueAt = response.ReissueAt;
        saved.Save();
        return response.IsSuccess;
    }
}
