#nullable disable

namespace Kelm.Network;

public abstract class Request
{
    /// <summary>Deals with an error of this one call. True ends the call without a response.</summary>
    public delegate Task<bool> HandleErrorDelegate(uint errorCode);

    [IgnoreMember] public static RequestCore Core { get; } = new();

    /// <summary>Filled in just before sending.</summary>
    [Key(0)] public CommonRequest CommonRequest { get; set; }

    [IgnoreMember] public HandleErrorDelegate ErrorHandler { internal get; set; }

    protected Task<TResponse> ConnectAsync<TRequest, TResponse>(string apiName)
        where TRequest : Request where TResponse : Response =>
        Core.ConnectAsync<TRequest, TResponse>(apiName, (TRequest)this);
}

/// <summary>A request of one endpoint. The endpoint's path is the namespace: Api.Quest.Battle.Start is "quest/battle/start".</summary>
public abstract class Request<TSelf, TResponse> : Request where TSelf : Request where TResponse : Response
{
    static readonly string s_path = typeof(TSelf).Namespace["Api.".Length..].Replace('.', '/').ToLowerInvariant();

    /// <summary>Sends the request. The result is null when <see cref="Request.ErrorHandler"/> dealt with an error.</summary>
    public Task<TResponse> ConnectAsync() => ConnectAsync<TSelf, TResponse>(s_path);
}

public abstract class Response
{
    [Key(0)] public CommonResponse CommonResponse { get; set; }
}
