using System.Security.Cryptography;
using System.Text;
using Kelm.Network;
using MessagePack;
using Vintrel;
using Vintrel.Network;

namespace Loopback;

/// <summary>
/// The game server's protocol, encrypted and signed, around whoever answers the calls. That one sees plain requests, and
/// refuses a call with a <see cref="RequestException"/>. It serves one player.
/// </summary>
public sealed class GameServer : IDisposable
{
    static readonly NetworkConfig s_config = new();

    /// <summary>Always the same: the client keeps it, and finds the server again after both were started anew.</summary>
    public static readonly byte[] AccountKey = SHA256.HashData("The player of this machine"u8);

    readonly IExtraConnection _server;
    readonly NetworkCrypto _crypto = new(s_config.CryptoKey);
    readonly WebHost _host;
    byte[] _sessionKey = [];

    /// <summary>All calls since the login. When an answer gets lost, the client sends the same message again, and the player must not pay twice.</summary>
    readonly Dictionary<(string Path, string? Signature), Task<Response?>> _answers = [];
    (string Path, string? Signature) _last;

    public GameServer(IExtraConnection server)
    {
        _server = server;
        _host = new(AnswerAsync);
    }

    public string Url => _host.Url;

    /// <summary>Changes what goes over the wire after a call to this path, for tests of what can go wrong there.</summary>
    public Func<string, Reply, Reply> Wire { get; set; } = static (_, reply) => reply;

    /// <summary>The text for the player with which a call to this path is refused, or null.</summary>
    public Func<string, string?> Refusal { get; set; } = static _ => null;

    public void Dispose() => _host.Dispose();

    async Task<Reply> AnswerAsync(Call call)
    {
        // What developers may do to their player is nothing for others on the wire.
        if (!Endpoint.All.TryGetValue(call.Path, out var endpoint) || call.Path.StartsWith("debug/", StringComparison.OrdinalIgnoreCase))
            return Wire(call.Path, new(404, []));
        try
        {
            var message = _crypto.Decrypt(call.Body);
            if (Array.Find(KeysOf(call.Path), key => Sign(key, message) == call.Headers[s_config.HmacName]) is not { } key)
                throw new RequestException((uint)ErrorCode.InvalidRequestHash, "InvalidRequestHash", null);
            if (Refusal(call.Path) is { } refusal) throw new RequestException((uint)ErrorCode.Cancel, "Refusal", refusal);
            if (await AnswerOnceAsync(endpoint, (call.Path, call.Headers[s_config.HmacName]), message) is not { } response)
                return Wire(call.Path, new(404, []));
            Complete(response);
            var answer = endpoint.Write(response);
            return Wire(call.Path, new(200, _crypto.Encrypt(answer)) { Headers = [(s_config.HmacName, Sign(key, answer))] });
        }
        catch (RequestException e)
        {
            var refusal = new ErrorResponse { Code = e.Code, Message = e.Message, DisplayMessage = e.DisplayMessage, Common = new() { UnixTime = Now } };
            return Wire(call.Path, new(400, _crypto.Encrypt(MessagePackSerializer.Serialize(refusal))));
        }
        catch (Exception e)
        {
            Log.Exception(e);
            return Wire(call.Path, new(500, Encoding.UTF8.GetBytes(e.Message)));
        }
    }

    /// <summary>What was refused is tried again.</summary>
    Task<Response?> AnswerOnceAsync(Endpoint endpoint, (string Path, string? Signature) call, byte[] message)
    {
        if (call.Path == "user/login" && call != _last) _answers.Clear(); // the new session's messages are signed with another key
        _last = call;
        if (!_answers.TryGetValue(call, out var answer) || answer.IsFaulted || answer.IsCanceled)
            _answers[call] = answer = endpoint.AnswerAsync(_server, call.Path, message);
        return answer;
    }

    /// <summary>A walk and a test have a clock of their own, for the game and its server alike.</summary>
    static long Now => UnixTime.Device.GetUtcNow().ToUnixTimeSeconds();

    static string Sign(byte[] key, byte[] message) => Convert.ToBase64String(HMACSHA256.HashData(key, message));

    byte[][] KeysOf(string path) => path switch
    {
        "user/connect" or "user/create" => [StartKey],
        // An account is taken over at the title, by a device that may have logged in before.
        "inherit/confirm" or "inherit/execute" or "inherit/oauth/inherit/begin" or "inherit/oauth/inherit/callback" => [StartKey, AccountKey, SessionKey],
        "user/login" => [AccountKey],
        _ => [SessionKey],
    };

    byte[] SessionKey => [.. AccountKey, .. _sessionKey];
    static byte[] StartKey => Convert.FromBase64String(s_config.HmacKey);

    /// <summary>What only a server on the wire has to say.</summary>
    void Complete(Response response)
    {
        (response.CommonResponse ??= new()).UnixTime = Now;
        switch (response)
        {
            case Api.User.Connect.Response connect: connect.ServerUrl = Url; break;
            case Api.User.Create.Response create: create.HmacKey = AccountKey; break;
            case Api.Inherit.Execute.Response inherit: inherit.HmacKey = AccountKey; break;
            case Api.User.Login.Response login: login.SessionHmacKey = _sessionKey = RandomNumberGenerator.GetBytes(32); break;
        }
    }
}
