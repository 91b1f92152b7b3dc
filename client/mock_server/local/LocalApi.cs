using Kelm.Network;

namespace Kelm.MockServer;

public interface ILocalApi
{
    Type GetResponseType();
}

/// <summary>
/// How a screen gets its endpoint: a class of this kind anywhere in this project, with nothing but <c>Answer</c>. It takes the
/// place of the mock server's handler where there is one. It refuses by throwing a refusal, whose text the player reads; what
/// it has changed until then, or until it fails, is taken back.
/// </summary>
public abstract class LocalApi<TRequest, TResponse> : ILocalApi where TRequest : Request where TResponse : Response
{
    public Type GetResponseType() => typeof(TResponse);

    internal TResponse AnswerAtOnce(TRequest request) => Answer(request);

    protected abstract TResponse Answer(TRequest request);
}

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
