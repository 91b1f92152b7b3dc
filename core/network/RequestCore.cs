using System.Security.Cryptography;
using System.Text;
using Kelm.Core.Reboot;
using Vintrel;
using Vintrel.Input;
using Vintrel.Network;

namespace Kelm.Network;

/// <summary>
/// The one client of the game server. Touches are blocked during a call, and one call is on the wire at a time. What goes
/// wrong is put to the handler of its <see cref="ErrorCode"/>, which decides whether to give up, to try again or to return to
/// the title.
/// </summary>
public sealed class RequestCore
{
    public delegate Task HandleResponseDelegate(Response? response);

    /// <summary>The block that every request carries.</summary>
    public readonly CommonRequest CommonRequestCache = new();

    readonly NetworkConfig _config = new();
    readonly NetworkCrypto _crypto;
    readonly ReactiveValue<int> _connectingCount = new();
    readonly Dictionary<uint, ErrorHandler> _errorHandlers = new()
    {
        [(uint)ErrorCode.UnknownError] = static _ => Task.FromResult(ErrorActionType.Cancel),
    };
    readonly HashSet<long> _takenTimes = [];
    byte[] _hmacKey = [];
    string _baseURL;
    int _openCalls;

    internal RequestCore()
    {
        _crypto = new(_config.CryptoKey);
        _baseURL = _config.BaseURL;
        ResetHmacKey();
    }

    /// <summary>Asked before the network.</summary>
    public IExtraConnection? ExtraConnection { get; set; }

    /// <summary>Runs after each call, before the caller goes on. A call whose error was dealt with has no response.</summary>
    public HandleResponseDelegate? ResponseHandler { private get; set; }

    public Observable<bool> IsConnecting => _connectingCount.Select(static count => count > 0);

    /// <summary>A caller waits for his answer, also while the player is asked whether to try again.</summary>
    public bool HasOpenCall => _openCalls > 0;

    /// <summary>When the last call was answered, in <see cref="Time.UnscaledNow"/>.</summary>
    public double AnsweredAt { get; private set; }

    /// <summary>Signs the messages.</summary>
    public byte[] HmacKey => _hmacKey;

    /// <summary>The handler of <see cref="ErrorCode.UnknownError"/> also serves every code without one.</summary>
    public void AddErrorHandler(uint errorCode, ErrorHandler handler) => _errorHandlers[errorCode] = handler;

    /// <summary>Calls go to this address from now on. An empty one changes nothing.</summary>
    public void UpdateBaseURL(string? baseURL)
    {
        if (!string.IsNullOrEmpty(baseURL)) _baseURL = baseURL;
    }

    /// <summary>Back to the key that signs messages while no account is known.</summary>
    public void ResetHmacKey() => UpdateHmacKey(Convert.FromBase64String(_config.HmacKey));

    public void UpdateHmacKey(byte[] hmacKey) => _hmacKey = hmacKey;

    /// <summary>The signature of a message, before it is encrypted.</summary>
    public string GetHash(byte[] bytes) => Convert.ToBase64String(HMACSHA256.HashData(_hmacKey, bytes));

    /// <summary>The response is null when the request's own handler dealt with an error.</summary>
    public async Task<TResponse?> ConnectAsync<TRequest, TResponse>(string apiName, TRequest request)
        where TRequest : Request where TResponse : Response
    {
        using var block = InputBlockController.BlockWithUsing();
        _openCalls++;
        try
        {
            var response = await ConnectServerAsync<TRequest, TResponse>(apiName, request);
            if (response != null) AnsweredAt = Time.UnscaledNow;
            if (ResponseHandler != null) await ResponseHandler(response);
            return response;
        }
        finally { _openCalls--; }
    }

    async Task<TResponse?> ConnectServerAsync<TRequest, TResponse>(string apiName, TRequest request)
        where TRequest : Request where TResponse : Response
    {
        if (ExtraConnection?.ConnectAsync<TRequest, TResponse>(apiName, request) is { } local) return await local;

        var unixTime = TakeTime();
        while (true)
        {
            var message = Write(request, unixTime);
            var (body, hash) = (_crypto.Encrypt(message), GetHash(message));
            Exception failure;
            try
            {
                var answer = await SendAsync(apiName, body, hash);
                if (Read<TResponse>(answer) is { } response) return response;
                unixTime = TakeTime();
                continue;
            }
            catch (Exception e) { failure = e; }

            if (failure is not RequestException error)
            {
                Log.Exception(failure);
                error = new((uint)ErrorCode.UnknownError, failure.Message, null);
            }
            if (request.ErrorHandler != null && await request.ErrorHandler(error.Code)) return null;
            var handler = _errorHandlers.GetValueOrDefault(error.Code) ?? _errorHandlers[(uint)ErrorCode.UnknownError];
            switch (await handler(error))
            {
                case ErrorActionType.Retry: continue;
                case ErrorActionType.Reboot: throw RebootApplicationHandler.Reboot();
                default: throw new OperationCanceledException(failure.Message);
            }
        }
    }

    /// <summary>
    /// The time for a new message, which no other has had. A server knows a call that is repeated by its message, the same to the last
    /// byte: no new call may look like an earlier one.
    /// </summary>
    long TakeTime()
    {
        var time = UnixTime.Now;
        while (!_takenTimes.Add(time)) time++;
        return time;
    }

    byte[] Write<TRequest>(TRequest request, long unixTime) where TRequest : Request
    {
        request.CommonRequest = CommonRequestCache;
        CommonRequestCache.ApplicationVersion = Device.AppVersion;
        CommonRequestCache.OS = (OS)Vintrel.Helpers.OperatingSystem.PlatformID;
        CommonRequestCache.UnixTime = unixTime;
        return MessagePackSerializer.Serialize(request);
    }

    /// <summary>Waits until the wire is free. A failure shows in the answer's status, which is 0 without an answer.</summary>
    async Task<HttpTransfer> SendAsync(string apiName, byte[] body, string hash)
    {
        if (_connectingCount.Value > 0) Log.Error("通信処理が同時に実行されています");
        while (_connectingCount.Value > 0) await Wait.NextFrame();
        _connectingCount.Set(_connectingCount.Value + 1);
        try { return await Http.PostAsync($"{_baseURL}/{apiName}", body, [(_config.HmacName, hash)], _config.Timeout); }
        finally { _connectingCount.Set(_connectingCount.Value - 1); }
    }

    /// <summary>Sets the clock from every answer that tells the time. Null when that is all the server asked for: the call goes out again.</summary>
    TResponse? Read<TResponse>(HttpTransfer answer) where TResponse : Response
    {
        if (answer.Status is not (200 or 400)) throw new RequestException((uint)answer.Status, Encoding.UTF8.GetString(answer.Body), null);
        var message = _crypto.Decrypt(answer.Body);
        if (answer.Status == 400)
        {
            var error = CheckedSerializer.Deserialize<ErrorResponse>(message);
            if (error.Code != (uint)ErrorCode.TimeLag) throw new RequestException(error.Code, error.Message, error.DisplayMessage);
            if (error.Common is { UnixTime: > 0 } common) UnixTime.Now = common.UnixTime;
            return null;
        }
        if (GetHash(message) != answer.Header(_config.HmacName)) throw new RequestException((uint)ErrorCode.InvalidResponseHash, "InvalidResponseHash", null);
        var response = CheckedSerializer.Deserialize<TResponse>(message);
        UnixTime.Now = response.CommonResponse.UnixTime;
        ExtraConnection?.OverrideResponse(response);
        return response;
    }
}
