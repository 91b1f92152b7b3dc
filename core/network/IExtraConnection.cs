namespace Kelm.Network;

/// <summary>May answer calls in the server's place.</summary>
public interface IExtraConnection
{
    /// <summary>Null leaves the call to the network.</summary>
    Task<TResponse>? ConnectAsync<TRequest, TResponse>(string apiName, TRequest request)
        where TRequest : Request where TResponse : Response;

    /// <summary>May change what the server has answered.</summary>
    void OverrideResponse<TResponse>(TResponse response) where TResponse : Response;
}
