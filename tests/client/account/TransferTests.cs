/*
 * Moves an account from one device to another by transfer code, and checks the rules for transfers
 * vouched for by a provider. Two data folders play the two devices: Start returns to the title,
 * switches the folder and boots, while Enter only switches. In the first test the requests travel
 * to a GameServer, which passes them to ServerElsewhere with a third folder for its own data. The
 * second test asks the device directly and needs no folders.
 */
using Kelm.Core.Reboot;
using Kelm.Network;
using Kelm.Popup.Inherit;
using Kelm.Scene.Boot;
using Kelm.UseCase.Boot;
using Kelm.UseCase.Inherit;
using Kelm.UseCase.Login;
using Kelm.UseCase.UserData;
using Loopback;
using Vintrel;
using Vintrel.Network;
using Vintrel.SaveData;

namespace Tests;

public sealed class TransferTests : IDisposable
{
    readonly PlayedDevice _device = new();
    /// <summary>
    /// Read after the device has been created, since the initializers run in order, so it is the
    /// folder the device works with.
    /// </summary>
    readonly string _folder = Folders.Persistent;

    public void Dispose()
    {
        // A test may end in another folder, so the first one is put back before the device is
        // disposed.
        Enter(_folder);
        _device.Dispose();
    }

    /// <summary>From now on these data are the device's.</summary>
    static void Enter(string folder)
    {
        Folders.Persistent = Directory.CreateDirectory(folder).FullName;
        // Save data already loaded would otherwise outlive the switch and carry one folder's
        // account into the other.
        SaveDataBase.DiscardAll();
    }

    [Fact]
    public void An_account_moves_from_one_data_folder_to_another_and_its_code_opens_it_once()
    {
        var (old, next) = (Path.Combine(_folder, "old"), Path.Combine(_folder, "next"));
        _device.Allow("リソースが見つかりませんでした"); // these rules name no pictures
        using var server = new GameServer(new ServerElsewhere(_device, Path.Combine(_folder, "server")));
        // Without an extra connection the requests go out to the base address, here the local
        // server's.
        Request.Core.ExtraConnection = null;
        Request.Core.UpdateBaseURL(server.Url);

        Start(old);
        Do(UserAccountUseCaseFactory.Create().CreateAsync());
        Do(UserLoginUseCaseFactory.Create().LoginAsync());
        Do(UserDataUpdateUseCaseFactory.Create().UpdateNameAsync("ナギ"));
        Assert.True(InheritCodeUseCaseFactory.Create().ReissueAsync().RunToEnd().Result);
        Assert.False(InheritCodeUseCaseFactory.Create().ReissueAsync().RunToEnd().Result);
        // Keeps the object itself, so the code can still be read after the switch to the next
        // folder has discarded the loaded data.
        var (code, uuid) = (InheritCodeSaveData.Instance, UserAccountSaveData.Instance.Uuid);

        Start(next);
        Assert.Equal(0u, UserAccountSaveData.Instance.UserId);
        Task TransferAsync() => InheritPopup.ExecuteAsync(new() { InheritCode = code.InheritCode, InheritPassword = code.InheritPassword });

        // Neither before nor after the code is used up may a full disk lose the account.
        var inTheWay = Directory.CreateDirectory(Path.Combine(next, "preferences.json.new"));
        var transfer = TransferAsync();
        TapWhenSeen("ナギ", "OK");
        TapWhenSeen(StorageErrors.Message, "閉じる");
        Do(transfer);
        inTheWay.Delete();
        transfer = TransferAsync();
        WaitFor("ナギ");
        // This time the folder appears as the reply comes in, when the server has already used up
        // the code. The save fails, and after the obstacle is removed and the message closed, the
        // transfer must still finish with the account it was given.
        server.Wire = (_, reply) =>
        {
            inTheWay.Create();
            return reply;
        };
        PopupStage.Tap("OK");
        WaitFor(StorageErrors.Message);
        inTheWay.Delete();
        PopupStage.Tap("閉じる");
        TapWhenSeen(InheritPopupStrings.NoticeInheritFinishedMessage, "閉じる");
        // A finished transfer ends by throwing the request to reboot, so a fault of this type is
        // the success here.
        Assert.IsType<RebootApplicationException>(transfer.RunToEnd().Exception!.InnerException);

        server.Wire = static (_, reply) => reply;
        Start(next); // nothing stays but what is stored
        Assert.NotEqual(uuid, UserAccountSaveData.Instance.Uuid);
        Do(UserLoginUseCaseFactory.Create().LoginAsync());
        Assert.Equal("ナギ", UserDataUseCaseFactory.Create().Get().UserName.Value);

        // Only the folder is switched. The old device still stores its code, which has been used
        // by now, and the cleanup sets it to 0.
        Enter(old);
        Do(InheritCodeUseCaseFactory.Create().DeleteInvalidCodeAsync());
        Assert.Equal(0u, InheritCodeSaveData.Instance.InheritCode);
    }

    [Fact]
    public void A_provider_vouches_only_for_whom_it_is_linked_to_and_once_for_each_sign_in()
    {
        const InheritType type = InheritType.Twitter;
        var server = _device.Device;
        Assert.Throws<RequestException>(() => server.Ask(new Api.Inherit.Oauth.Inherit.Begin.Request { InheritType = type }));
        Assert.Throws<RequestException>(() => server.Ask(new Api.Inherit.Oauth.Register.Callback.Request { InheritType = type }));
        var begun = server.Ask(new Api.Inherit.Oauth.Register.Begin.Request { InheritType = type });
        var callback = new Api.Inherit.Oauth.Register.Callback.Request { InheritType = type, TransactionId = begun.TransactionId };
        server.Ask(callback);
        // The same callback worked a moment ago. A transaction counts once, so repeating it is
        // refused.
        Assert.Throws<RequestException>(() => server.Ask(callback));
        Assert.Equal([type], server.Ask(new Api.Inherit.Top.Request()).RegisteredTypes);

        var transfer = server.Ask(new Api.Inherit.Oauth.Inherit.Begin.Request { InheritType = type });
        var code = server.Ask(new Api.Inherit.Oauth.Inherit.Callback.Request { InheritType = type, TransactionId = transfer.TransactionId });
        Api.Inherit.Execute.Request Take(InheritType by) => new() { InheritType = by, InheritCode = code.InheritCode, InheritPassword = code.InheritPassword };
        // A code gained through a provider is refused as a normal one. This refusal does not use
        // it up, since the next line still succeeds with it; the one after fails because it is
        // spent.
        Assert.Throws<RequestException>(() => server.Ask(Take(InheritType.Normal)));
        Assert.NotEmpty(server.Ask(Take(type)).Uuid);
        Assert.Throws<RequestException>(() => server.Ask(Take(type)));
    }

    /// <summary>The game begins with these data.</summary>
    static void Start(string folder)
    {
        PlayedDevice.ReturnToTitle();
        Enter(folder);
        Do(ApplicationBootUseCaseFactory.Create().BootAsync());
    }

    /// <summary>
    /// GetResult throws the task's own exception and not an AggregateException, so a failure shows
    /// its real cause.
    /// </summary>
    static void Do(Task task) => task.RunToEnd().GetAwaiter().GetResult();

    static void TapWhenSeen(string text, string button)
    {
        WaitFor(text);
        PopupStage.Tap(button);
    }

    static void WaitFor(string text)
    {
        // The limit is in real milliseconds, because replies come over a connection and not by
        // game time. When the twenty seconds are over it returns without an error, and the step
        // after it has to notice.
        var limit = Environment.TickCount64 + 20_000;
        for (; !PopupStage.Texts.Contains(text) && Environment.TickCount64 < limit; Thread.Yield()) GameLoop.Step(1 / 60f);
    }

    /// <summary>The server on the device, with its data in another folder than the game's.</summary>
    sealed class ServerElsewhere(PlayedDevice device, string folder) : IExtraConnection
    {
        public Task<TResponse>? ConnectAsync<TRequest, TResponse>(string apiName, TRequest request) where TRequest : Request where TResponse : Response
        {
            return AnswerAsync();

            async Task<TResponse> AnswerAsync()
            {
                // Game and server share one process and one static folder, so the server's is
                // entered for the length of a request and the game's is restored even when the
                // request fails.
                var game = Folders.Persistent;
                Enter(folder);
                // The await has to stay inside the try: handing the task back unawaited would
                // restore the game's folder while the server was still at work.
                try { return await device.Device.Server.ConnectAsync<TRequest, TResponse>(apiName, request)!; }
                finally { Enter(game); }
            }
        }

        public void OverrideResponse<TResponse>(TResponse response) where TResponse : Response { }
    }
}
