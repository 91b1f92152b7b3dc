/*
 * Runs RequestCore against a local GameServer and checks connecting, keys, faults, repeats and
 * order. A call goes through RequestCore to the server, which hands the request to this class as
 * its IExtraConnection; Answer records it, runs _beforeAnswer and returns an empty response. Tests
 * cause trouble in two places: _beforeAnswer delays or refuses a request, and the server's Wire
 * spoils the finished reply. RunToEnd then drives the call until its task is over, so tests can
 * look at the state of the task.
 */
using Kelm.Core.Reboot;
using Kelm.Network;
using Loopback;
using MessagePack;
using Vintrel;
using Vintrel.Input;
using Vintrel.Network;

namespace Tests;

/// <summary>The client against a server that speaks its protocol, and now and then does not.</summary>
public sealed class RequestCoreTests : IExtraConnection, IDisposable
{
    /// <summary>
    /// Holds the requests that reached Answer, in order. A repeat that the server recognises does
    /// not get this far, so the count shows how often something was really carried out.
    /// </summary>
    readonly List<Kelm.Network.Request> _received = [];
    readonly RequestCore _core = new();
    readonly TestClock _clock = new(new(2024, 4, 10, 12, 0, 0));
    readonly GameServer _server;
    /// <summary>
    /// Runs after the request is recorded and before the response is made. A RequestException
    /// thrown here becomes the server's refusal with that code.
    /// </summary>
    Func<string, Task> _beforeAnswer = static _ => Task.CompletedTask;

    public RequestCoreTests()
    {
        // The server's address exists only once it has been built, so the client is told its URL
        // last.
        GameLoop.Start();
        _server = new(this);
        _core.UpdateBaseURL(_server.Url);
    }

    public void Dispose()
    {
        _server.Dispose();
        _clock.Dispose();
        // Checked after each test: however its calls ended, none may leave touches blocked.
        Assert.False(InputBlockController.IsBlocking);
    }

    async Task<TResponse> Answer<TResponse>(string path, Kelm.Network.Request request)
    {
        // Recorded first, so that _beforeAnswer can look at the current request as the last of the
        // list.
        _received.Add(request);
        await _beforeAnswer(path);
        return Activator.CreateInstance<TResponse>();
    }

    Task<TResponse> IExtraConnection.ConnectAsync<TRequest, TResponse>(string apiName, TRequest request) => Answer<TResponse>(apiName, request);
    void IExtraConnection.OverrideResponse<TResponse>(TResponse response) { }

    Task<Api.User.Connect.Response?> Connect(Api.User.Connect.Request? request = null) =>
        _core.ConnectAsync<Api.User.Connect.Request, Api.User.Connect.Response>("user/connect", request ?? new());

    [Fact]
    public void A_player_connects_gets_an_account_logs_in_and_plays_on_under_new_keys()
    {
        var answered = new List<Response?>();
        _core.ResponseHandler = response =>
        {
            answered.Add(response);
            return Task.CompletedTask;
        };
        var busy = new List<bool>();
        // Subscribing reports the current value at once, hence the leading false in the list
        // expected below.
        using var _ = _core.IsConnecting.Subscribe(busy.Add);
        // Deliberately wrong: the first request still carries 1000, and its answer sets the time
        // to that of the test clock.
        UnixTime.Now = 1000;

        var connect = Connect().RunToEnd().Result!;
        Assert.Equal(_server.Url, connect.ServerUrl);
        Assert.Equal([false, true, false], busy);
        Assert.Equal(_clock.GetUtcNow().ToUnixTimeSeconds(), UnixTime.Now);

        var created = _core.ConnectAsync<Api.User.Create.Request, Api.User.Create.Response>("user/create", new()).RunToEnd().Result!;
        _core.CommonRequestCache.UserId = 7;
        // The order matters. Login is signed with the key from the account's creation, and later
        // calls with that key followed by the session key.
        _core.UpdateHmacKey(created.HmacKey);
        var login = _core.ConnectAsync<Api.User.Login.Request, Api.User.Login.Response>("user/login", new() { Uuid = "あ" }).RunToEnd().Result!;
        _core.UpdateHmacKey([.. created.HmacKey, .. login.SessionHmacKey]);
        Task<Api.Album.Top.Response?> OpenAlbum() => _core.ConnectAsync<Api.Album.Top.Request, Api.Album.Top.Response>("album/top", new());
        var album = OpenAlbum().RunToEnd().Result;

        Assert.Equal([connect, created, login, album], answered);
        var received = Assert.IsType<Api.User.Login.Request>(_received[2]);
        Assert.Equal(("あ", 7ul, OS.Android), (received.Uuid, received.CommonRequest.UserId, received.CommonRequest.OS));
        Assert.Equal(1000, _received[0].CommonRequest.UnixTime);

        // Back on the first key the server no longer accepts the call, and with no error handler
        // added it ends as canceled.
        _core.ResetHmacKey();
        Assert.True(OpenAlbum().RunToEnd().IsCanceled);
    }

    /// <summary>
    /// Pairs a fault with the code that the error handler must see. "refused" stands for an error
    /// the server reports itself, so there the code is also the one thrown.
    /// </summary>
    public static TheoryData<string, uint> Faults => new()
    {
        { "server error", 500 },
        { "cut off", 0 },
        { "wrong hash", 101 },
        { "no hash", 101 },
        { "garbage", 100 },
        { "refused", (uint)ErrorCode.InvalidRequestHash },
        { "refused", (uint)ErrorCode.CommonServerError },
        { "refused", (uint)ErrorCode.RequireReboot },
        { "refused", (uint)ErrorCode.Cancel },
        { "refused", (uint)ErrorCode.RequireRetry },
        { "refused", (uint)ErrorCode.RequireAppUpdate },
        { "refused", (uint)ErrorCode.RequireResourceUpdate },
    };

    /// <summary>
    /// The false hash is as long as the Base64 form of 32 bytes, so it fails by its content and not
    /// by its length. "refused" falls through to the unchanged reply, because that error arises
    /// before the reply is made.
    /// </summary>
    static Reply Spoil(string fault, Reply reply) => fault switch
    {
        "server error" => new(500, "out of order"u8.ToArray()),
        "cut off" => reply with { IsCutOff = true },
        "wrong hash" => reply with { Headers = [("Check-Hash", new string('A', 43) + "=")] },
        "no hash" => reply with { Headers = [] },
        "garbage" => reply with { Body = [.. reply.Body.Reverse()] },
        _ => reply,
    };

    [Theory, MemberData(nameof(Faults))]
    public void Whatever_goes_wrong_ends_as_its_handler_decides_and_touches_are_free_again(string fault, uint code)
    {
        var isFaulty = true;
        _server.Wire = (_, reply) => isFaulty ? Spoil(fault, reply) : reply;
        _beforeAnswer = _ => isFaulty && fault == "refused" ? throw new RequestException(code, "full", "混雑しています") : Task.CompletedTask;
        var decision = ErrorActionType.Cancel;
        var errors = new List<RequestException>();
        // The handler for UnknownError also receives codes that have no handler of their own,
        // which is why one is enough for the whole list of faults.
        _core.AddErrorHandler((uint)ErrorCode.UnknownError, error =>
        {
            Assert.True(InputBlockController.IsBlocking);
            errors.Add(error);
            // Ends the fault before the decision is carried out, so that a retry succeeds instead
            // of asking again without end.
            isFaulty = false;
            return Task.FromResult(decision);
        });
        Task Call()
        {
            isFaulty = true;
            return ((Task)Connect()).RunToEnd();
        }

        Assert.True(Call().IsCanceled);
        Assert.False(InputBlockController.IsBlocking);

        decision = ErrorActionType.Reboot;
        Assert.Equal("", Assert.IsType<RebootApplicationException>(Call().Exception!.InnerException).Message);
        Assert.False(InputBlockController.IsBlocking);

        decision = ErrorActionType.Retry;
        Assert.True(Call().IsCompletedSuccessfully);
        // One error per call: the retried request met no fault and added none.
        Assert.Equal([code, code, code], errors.Select(e => e.Code));
        if (fault == "refused") Assert.Equal("混雑しています", errors[0].DisplayMessage);
        if (fault == "server error") Assert.EndsWith("out of order", errors[0].Message);
    }

    [Fact]
    public void A_call_whose_answer_got_lost_is_carried_out_once_and_the_same_wish_in_the_same_second_again()
    {
        var isLost = true;
        _server.Wire = (_, reply) => reply with { IsCutOff = isLost };
        _core.AddErrorHandler((uint)ErrorCode.UnknownError, _ =>
        {
            // The first request arrives but its answer is cut off. By the time the handler runs
            // one request is recorded, so the retry's answer gets through, and the server must
            // answer it without carrying it out again.
            isLost = _received.Count == 0;
            return Task.FromResult(ErrorActionType.Retry);
        });
        Assert.Equal(_server.Url, Connect().RunToEnd().Result!.ServerUrl);
        Assert.Single(_received);

        // Equal calls made anew are no retries: five rounds of two, plus the first call, make 11.
        for (var i = 0; i < 5; i++)
        {
            Connect().RunToEnd();
            _core.ConnectAsync<Api.User.Create.Request, Api.User.Create.Response>("user/create", new()).RunToEnd();
        }
        Assert.Equal(11, _received.Count);
    }

    [Fact]
    public void A_message_that_somebody_sends_once_more_is_answered_but_not_carried_out()
    {
        var crypto = new NetworkCrypto(new NetworkConfig().CryptoKey);
        foreach (var time in (long[])[1, 2, 1])
        {
            var message = MessagePackSerializer.Serialize(new Api.User.Connect.Request { CommonRequest = new() { UnixTime = time } });
            // The hash is taken from the plain message, not from the encrypted body. Encryption
            // gives other bytes each time, so the server has to know the third message by its
            // content.
            var answer = Http.PostAsync(_server.Url + "/user/connect", crypto.Encrypt(message), [(new NetworkConfig().HmacName, _core.GetHash(message))], 5);
            Assert.Equal(200, answer.RunToEnd().Result.Status);
        }
        Assert.Equal([1L, 2], _received.Select(static request => request.CommonRequest.UnixTime));
    }

    [Fact]
    public void A_code_with_a_handler_of_its_own_goes_there_and_a_request_may_deal_with_its_errors_itself()
    {
        _beforeAnswer = _ => throw new RequestException(7, "", "");
        _core.AddErrorHandler(7, _ => Task.FromResult(ErrorActionType.Reboot));
        Assert.IsType<RebootApplicationException>(Connect().RunToEnd().Exception!.InnerException);

        var hooked = 0;
        _core.ResponseHandler = response =>
        {
            Assert.Null(response);
            hooked++;
            return Task.CompletedTask;
        };
        // The request's own handler returns true for 7, so the error is settled there and the
        // Reboot handler is not asked. The call gives null, and ResponseHandler still runs once,
        // with null.
        Assert.Null(Connect(new() { ErrorHandler = code => Task.FromResult(code == 7) }).RunToEnd().Result);
        Assert.Equal(1, hooked);
    }

    [Fact]
    public void A_device_whose_clock_is_wrong_takes_the_servers_and_sends_again_at_once()
    {
        const long wrong = 1000;
        UnixTime.Now = wrong;
        // Refuses whatever carries the wrong time. The client must take over the server's time and
        // send again without a handler, which makes two requests for the first call.
        _beforeAnswer = _ => _received[^1].CommonRequest.UnixTime == wrong ? throw new RequestException((uint)ErrorCode.TimeLag, "", "") : Task.CompletedTask;
        Assert.NotNull(Connect().RunToEnd().Result);
        Assert.Equal(2, _received.Count);
        Assert.NotNull(Connect().RunToEnd().Result);
        Assert.Equal(3, _received.Count); // not taken for the second one once more
    }

    [Fact]
    public void Calls_go_out_one_after_another()
    {
        var (running, most) = (0, 0);
        // Holds each answer for three frames, long enough for a second request to overlap if the
        // client let it out; most would then rise above 1.
        _beforeAnswer = async _ =>
        {
            most = Math.Max(most, ++running);
            await Wait.Frames(3);
            running--;
        };
        var warnings = new List<string>();
        void Listen(LogEntry entry) => warnings.Add(entry.Message);
        Log.Written += Listen;
        // Log.Written is static, so the listener has to go even when the calls fail, or it would
        // hear later tests.
        try { Task.WhenAll(Connect(), Connect(), Connect()).RunToEnd(); }
        finally { Log.Written -= Listen; }
        Assert.Equal((1, 3), (most, _received.Count));
        // The second and third call each find another one under way; the first gives no warning.
        Assert.Equal(["通信処理が同時に実行されています", "通信処理が同時に実行されています"], warnings);
    }

    [Fact]
    public void A_message_is_never_sent_twice_alike_and_any_change_on_its_way_is_noticed()
    {
        var crypto = new NetworkCrypto(new NetworkConfig().CryptoKey);
        var body = crypto.Encrypt([1, 2, 3]);
        // Encryption adds 28 bytes, whatever the message.
        Assert.Equal(3 + 28, body.Length);
        Assert.NotEqual(body, crypto.Encrypt([1, 2, 3]));
        Assert.Equal([1, 2, 3], crypto.Decrypt(body));
        // Flips one bit in each byte in turn, the added ones included, and sets it back so that
        // just one byte is ever wrong.
        for (var i = 0; i < body.Length; i++)
        {
            body[i] ^= 1;
            Assert.ThrowsAny<System.Security.Cryptography.CryptographicException>(() => crypto.Decrypt(body));
            body[i] ^= 1;
        }
        // One byte less than the 28 added ones must fail as a cryptographic error too, not as an
        // index out of range.
        Assert.ThrowsAny<System.Security.Cryptography.CryptographicException>(() => crypto.Decrypt(new byte[27]));
    }
}
