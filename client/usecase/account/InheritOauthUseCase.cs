using Kelm.Core.Reboot;

namespace Kelm.UseCase.Inherit;

/// <summary>Takes an account to another device by way of the player's account with somebody else.</summary>
public interface IInheritOauthUseCase
{
    Task DeleteRegisterAsync();
    Task RegisterAsync();

    /// <summary>The answer holds the code and password with which the transfer goes on.</summary>
    Task<Api.Inherit.Oauth.Inherit.Callback.Response> InheritAsync();

    /// <summary>The provider's answer, as it came with the link that led back into the game.</summary>
    void OnCallback(Dictionary<string, string> paramMap);
}

/// <summary>One use case for each provider, so that the answer reaches the one that asked.</summary>
public static class InheritOauthUseCaseFactory
{
    static readonly Dictionary<InheritType, IInheritOauthUseCase> s_cache = [];

    public static IInheritOauthUseCase Create(InheritType type)
    {
        if (s_cache.Count == 0) RebootApplicationHandler.OnReboot += s_cache.Clear;
        if (!s_cache.TryGetValue(type, out var useCase)) s_cache.Add(type, useCase = new InheritOauthInteractor(type, IOauthUrlUseCaseFactory.Create(type)));
        return useCase;
    }
}

sealed class InheritOauthInteractor(InheritType type, IOauthUrlUseCase urlUseCase) : IInheritOauthUseCase
{
    TaskCompletionSource<Dictionary<string, string>>? _completionSource;

    public Task DeleteRegisterAsync() => new Api.Inherit.Oauth.Register.Cancel.Request { InheritType = type }.ConnectAsync();

    public async Task RegisterAsync()
    {
        var begun = await new Api.Inherit.Oauth.Register.Begin.Request { InheritType = type }.ConnectAsync();
        var paramMap = await OpenUrlAndWaitCallbackAsync(begun.AuthUrl);
        await new Api.Inherit.Oauth.Register.Callback.Request { InheritType = type, TransactionId = begun.TransactionId, ParamMap = paramMap }.ConnectAsync();
    }

    public async Task<Api.Inherit.Oauth.Inherit.Callback.Response> InheritAsync()
    {
        var begun = await new Api.Inherit.Oauth.Inherit.Begin.Request { InheritType = type }.ConnectAsync();
        var paramMap = await OpenUrlAndWaitCallbackAsync(begun.AuthUrl);
        return await new Api.Inherit.Oauth.Inherit.Callback.Request
        {
            InheritType = type, TransactionId = begun.TransactionId, ParamMap = paramMap,
        }.ConnectAsync();
    }

    public void OnCallback(Dictionary<string, string> paramMap) => _completionSource?.TrySetResult(paramMap);

    async Task<Dictionary<string, string>> OpenUrlAndWaitCallbackAsync(string url)
    {
        _completionSource?.TrySetCanceled();
        var answer = _completionSource = new();
        try
        {
            urlUseCase.Open(url, answer);
            return await answer.Task;
        }
        finally
        {
            if (_completionSource == answer) _completionSource = null;
        }
    }
}
