namespace Kelm.Network;

/// <summary>The one client of the game server.</summary>
public sealed class RequestCore
{
    internal RequestCore() { }

    /// <summary>The block that every request carries.</summary>
    public readonly CommonRequest CommonRequestCache = new();

    /// <summary>Asked before the network.</summary>
    public IExtraConnection? ExtraConnection { get; set; }

    public Task<TResponse> ConnectAsync<TRequest, TResponse>(string apiName, TRequest request)
        where TRequest : Request where TResponse : Response =>
        ExtraConnection?.ConnectAsync<TRequest, TResponse>(apiName, request)
        ?? throw new NotSupportedException($"No server answers {apiName}.");
}

/// <summary>May answer calls in the server's place.</summary>
public interface IExtraConnection
{
    /// <summary>Null leaves the call to the network.</summary>
    Task<TResponse>? ConnectAsync<TRequest, TResponse>(string apiName, TRequest request)
        where TRequest : Request where TResponse : Response;
}
