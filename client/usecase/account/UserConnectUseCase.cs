/*
 * Asks the server for the addresses of the game and hands them to the network core, the web views
 * and the crash report. ConnectAsync awaits the hook in UserConnectUseCaseSetting, if one is set,
 * then resets the HMAC key, sends the request and spreads the answer.
 */
using Api.User.Connect;
using Kelm.Core.CrashReport;
using Kelm.WebView;

namespace Kelm.UseCase.Login;

/// <summary>Asks where the game's server and its pages are. Nothing else may call a server before.</summary>
public interface IUserConnectUseCase
{
    Task ConnectAsync();
}

public static class UserConnectUseCaseFactory
{
    public static IUserConnectUseCase Create() => new UserConnectInteractor();
}

public static class UserConnectUseCaseSetting
{
    /// <summary>Awaited before the call.</summary>
    public static Func<Task>? ReadyAsyncFunc { get; set; }
}

sealed class UserConnectInteractor : UseCaseBase, IUserConnectUseCase
{
    public async Task ConnectAsync()
    {
        if (UserConnectUseCaseSetting.ReadyAsyncFunc is { } readyAsync) await readyAsync();
        var core = Network.Request.Core;
        core.ResetHmacKey();
        var response = await new Request().ConnectAsync();
        core.UpdateBaseURL(response.ServerUrl);
        // An address that is missing or empty in the answer leaves the one in use as it is.
        if (response.WebViewUrl is { Length: > 0 } pages) WebViewManager.Instance.WebViewUrl = pages;
        if (response.WebViewResUrl is { Length: > 0 } resources) WebViewManager.Instance.WebViewResUrl = resources;
        if (response.ServerUrl is { Length: > 0 } server) CrashReportMetaDataSetter.SetEnvironment(server);
    }
}
