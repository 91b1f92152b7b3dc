using Kelm.Network;

namespace Kelm.MockServer;

/// <summary>Answers the calls of one endpoint. Whatever it has to remember lies in the tables: it keeps nothing itself.</summary>
public interface IMockApi
{
    Type GetResponseType();

    /// <summary>The highest type of server in which it answers.</summary>
    MockServerType TargetServerType { get; }
}

/// <summary>May change what the real server has answered.</summary>
public interface IMockApiOverride<TResponse> where TResponse : Response
{
    void Override(TResponse response);
}

public abstract class MockApiBase<TRequest, TResponse> : IMockApi where TRequest : Request where TResponse : Response
{
    public virtual Type GetResponseType() => typeof(TResponse);
    public virtual MockServerType TargetServerType => MockServerType.Standalone;

    /// <summary>As from a real server, the answer never comes in the frame of the call.</summary>
    public virtual async Task<TResponse> ConnectAsync(string apiName, TRequest request)
    {
        await Wait.NextFrame();
        using var _ = Preferences.Hold(); // many tables may change: the disk sees all of it or nothing
        return Answer(request);
    }

    internal TResponse AnswerAtOnce(TRequest request) => Answer(request);

    /// <summary>Without any waiting, so that two calls never mix what they store.</summary>
    protected abstract TResponse Answer(TRequest request);
}

static class MockApis
{
    /// <summary>One of each class of this kind, by the response that it deals with.</summary>
    public static Dictionary<Type, T> Find<T>(Func<T, Type> responseOf) where T : class => typeof(MockApis).Assembly.GetTypes()
        .Where(static type => !type.IsAbstract && type.IsAssignableTo(typeof(T)))
        .Select(static type => (T)Activator.CreateInstance(type)!)
        .ToDictionary(responseOf);
}
