/*
 * Runs an account transfer through an outside provider, once by way of a web page and once by the
 * device's own sign-in. The constructor sets the server's replies: the begin request yields a
 * transaction and an address, and the callback returns the parameters it received as the password,
 * so a test can read there what was passed on. SigningDevice plays the device's part and gives its
 * answer in a later Update.
 */
using Kelm.UseCase.Inherit;

namespace Tests;

public sealed class OauthTests : IDisposable
{
    readonly PlayedDevice _device = new();

    public OauthTests() => _device.Answer = static request => request switch
    {
        Api.Inherit.Oauth.Inherit.Begin.Request =>
            new Api.Inherit.Oauth.Inherit.Begin.Response { TransactionId = 5, AuthUrl = "https://provider.example/?nonce=n&state=s" },
        Api.Inherit.Oauth.Inherit.Callback.Request { TransactionId: 5 } callback =>
            new Api.Inherit.Oauth.Inherit.Callback.Response { InheritPassword = string.Join(",", callback.ParamMap) },
        _ => null,
    };

    public void Dispose()
    {
        // The sign-in is static and would stay in place for later tests.
        IAppleSignIn.OfDevice = null;
        _device.Dispose();
    }

    [Fact]
    public void The_provider_s_answer_reaches_who_asked_and_a_closed_page_gives_up()
    {
        var transfer = InheritOauthUseCaseFactory.Create(InheritType.Twitter).InheritAsync();
        PopupStage.Settle();
        // The answer is given to a new use case, not to the one that is waiting, so the wait must
        // be shared between instances.
        InheritOauthUseCaseFactory.Create(InheritType.Twitter).OnCallback(new() { ["code"] = "1" });
        GameLoop.Run(transfer);
        Assert.Equal("[code, 1]", transfer.Result.InheritPassword);
        PopupStage.Tap("閉じる");

        transfer = InheritOauthUseCaseFactory.Create(InheritType.Twitter).InheritAsync();
        // Here the page is closed before an answer comes, and the task ends as cancelled instead
        // of waiting on.
        PopupStage.Tap("閉じる");
        PopupStage.Settle();
        Assert.True(transfer.IsCanceled);
    }

    [Theory]
    [InlineData("token", 0, null)]
    [InlineData(null, 1001, null)]
    [InlineData(null, 1000, "Apple連携に失敗しました")]
    public void A_device_that_can_sign_in_by_itself_does(string? token, int errorCode, string? text)
    {
        var device = new SigningDevice(token, errorCode);
        IAppleSignIn.OfDevice = device;
        PlayedDevice.ReturnToTitle();
        var transfer = InheritOauthUseCaseFactory.Create(InheritType.SignInWithApple).InheritAsync();
        PopupStage.Settle();
        Assert.Equal(token == null, transfer.IsCanceled);
        if (token != null) Assert.Equal("[id_token, token]", transfer.Result.InheritPassword);
        Assert.Equal(text != null, PopupStage.Texts.Contains(text));
        // The nonce and the state are those in the query of the address from the begin reply, so
        // they were read out of it and handed to the device.
        Assert.Equal(("n", "s"), device.Asked);
    }

    sealed class SigningDevice(string? token, int errorCode) : IAppleSignIn
    {
        Action? _answer;

        public (string?, string?) Asked { get; private set; }

        /// <summary>
        /// Needs a SignIn before it, since there is no answer until then. Answering here and not
        /// inside SignIn makes the caller really wait.
        /// </summary>
        public void Update() => _answer!();

        public void SignIn(string? nonce, string? state, Action<string?> onSuccess, Action<int> onError)
        {
            Asked = (nonce, state);
            _answer = () =>
            {
                if (token != null) onSuccess(token);
                else onError(errorCode);
            };
        }
    }
}
