using Framework.Utility;
using Kelm.UIParts.Popup;
using Kelm.WebView;

namespace Kelm.UseCase.Inherit;

/// <summary>Shows the player where to sign in. The answer goes into the completion source, which is cancelled when there will be none.</summary>
public interface IOauthUrlUseCase
{
    void Open(string url, TaskCompletionSource<Dictionary<string, string>> completionSource);
}

public static class IOauthUrlUseCaseFactory
{
    public static IOauthUrlUseCase Create(InheritType type) => type == InheritType.SignInWithApple && IAppleSignIn.OfDevice is { } apple
        ? new OauthUrlInteractorAppleNative(apple)
        : new OauthUrlInteractorWebView();
}

[MasterStringHolder]
public static class OauthUrlUseCaseStrings
{
    public static readonly MasterString NoticeFailedApple = "Apple連携に失敗しました";
}

/// <summary>In a popup. The page ends with a link into the game, which brings the answer before the popup closes.</summary>
sealed class OauthUrlInteractorWebView : IOauthUrlUseCase
{
    public void Open(string url, TaskCompletionSource<Dictionary<string, string>> completionSource)
    {
        OpenAsync().Forget();

        async Task OpenAsync()
        {
            try { await WebViewPopupHelper.OpenAsync("", url); }
            finally { completionSource.TrySetCanceled(); }
        }
    }
}

/// <summary>In the system's browser, while a popup waits.</summary>
sealed class OauthUrlInteractorExternalBrowser : IOauthUrlUseCase
{
    public void Open(string url, TaskCompletionSource<Dictionary<string, string>> completionSource)
    {
        VerticalLayoutPopupContent.ShowAsync(async content =>
        {
            content.PopupFrame.SetOutSideInteractable(false);
            await content.AddButtonAsync(PopupButtonData.Cancel, onHideAction: () => completionSource.TrySetCanceled());
        }).Forget();
        Device.Open(url);
    }
}

/// <summary>By the means of the device itself.</summary>
sealed class OauthUrlInteractorAppleNative(IAppleSignIn manager) : IOauthUrlUseCase
{
    const int UserCancelled = 1001;

    public void Open(string url, TaskCompletionSource<Dictionary<string, string>> completionSource)
    {
        var parameters = WebUtility.ParseQueryString(url).Parameters;
        var pumping = Observable.EveryUpdate().Subscribe(_ => manager.Update());
        manager.SignIn(parameters?.GetValueOrDefault("nonce"), parameters?.GetValueOrDefault("state"), idToken =>
        {
            pumping.Dispose();
            if (idToken != null) completionSource.TrySetResult(new() { ["id_token"] = idToken });
            else Fail();
        }, errorCode =>
        {
            pumping.Dispose();
            if (errorCode == UserCancelled) completionSource.TrySetCanceled();
            else Fail();
        });

        void Fail()
        {
            CommonPopup.ShowError(OauthUrlUseCaseStrings.NoticeFailedApple);
            completionSource.TrySetCanceled();
        }
    }
}

/// <summary>Sign in with Apple as a device offers it.</summary>
public interface IAppleSignIn
{
    /// <summary>None where the device has no such thing, as on a desktop.</summary>
    static IAppleSignIn? OfDevice { get; set; }

    /// <summary>Called once a frame during the sign-in.</summary>
    void Update();

    /// <summary>Succeeds with the identity token, or with none when the credential is of another kind; else fails with the service's error code.</summary>
    void SignIn(string? nonce, string? state, Action<string?> onSuccess, Action<int> onError);
}
