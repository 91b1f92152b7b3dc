using Kelm.Network;

namespace Kelm.MockServer;

/// <summary>A handler of our own list, which answers what the mock server leaves open.</summary>
public interface ILocalApi : IMockApi;

/// <summary>
/// How a screen gets its endpoint: a class of this kind anywhere in this project, with nothing but <c>Answer</c>. It refuses by
/// throwing a refusal, whose text the player reads.
/// </summary>
public abstract class LocalApi<TRequest, TResponse> : MockApiBase<TRequest, TResponse>, ILocalApi
    where TRequest : Request where TResponse : Response;

public interface ILocalCompletion
{
    Type GetResponseType();
}

/// <summary>Keeps what the mock server drops of a request, and adds to its answer what it leaves out.</summary>
public abstract class LocalCompletion<TRequest, TResponse> : ILocalCompletion where TRequest : Request where TResponse : Response
{
    public Type GetResponseType() => typeof(TResponse);

    public abstract void Complete(TRequest request, TResponse response);
}
