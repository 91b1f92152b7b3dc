#nullable disable

using Kelm.Core.Reboot;

namespace Kelm.Network;

public abstract class Request
{
    /// <summary>Deals with an error of this one call. True ends the call without a response.</summary>
    public delegate Task<bool> HandleErrorDelegate(uint errorCode);

    [IgnoreMember] public static RequestCore Core { get; } = new();

    /// <summary>Filled in just before sending.</summary>
    [Key(0)] public CommonRequest CommonRequest { get; set; }

    [IgnoreMember] public HandleErrorDelegate ErrorHandler { get; set; }

    /// <summary>The path of an endpoint is the namespace of its request: Api.Quest.Battle.Start is "quest/battle/start".</summary>
    public static string PathOf(Type request) => request.Namespace["Api.".Length..].Replace('.', '/').ToLowerInvariant();

    /// <summary>For whoever can't go on without: what was refused, of which the player was told, is asked again until he leaves.</summary>
    public static async Task InsistAsync(Func<Task> ask, CancellationToken ct = default)
    {
        while (true)
            try
            {
                await ask();
                return;
            }
            catch (OperationCanceledException) when (!ct.IsCancellationRequested && !RebootApplicationHandler.IsRebooting) { }
    }

    protected Task<TResponse> ConnectAsync<TRequest, TResponse>(string apiName)
        where TRequest : Request where TResponse : Response =>
        Core.ConnectAsync<TRequest, TResponse>(apiName, (TRequest)this);
}

/// <summary>A request of one endpoint.</summary>
public abstract class Request<TSelf, TResponse> : Request where TSelf : Request where TResponse : Response
{
    static readonly string s_path = PathOf(typeof(TSelf));

    /// <summary>Sends the request. The result is null when <see cref="Request.ErrorHandler"/> dealt with an error.</summary>
    public Task<TResponse> ConnectAsync() => ConnectAsync<TSelf, TResponse>(s_path);
}

public abstract class Response
{
    [Key(0)] public CommonResponse CommonResponse { get; set; }
}
