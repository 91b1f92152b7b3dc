using Kelm.Network;
using MessagePack;

namespace Loopback;

/// <summary>Reads and writes the messages of one call.</summary>
abstract class Endpoint
{
    /// <summary>By path, one for each request that the client knows.</summary>
    public static readonly IReadOnlyDictionary<string, Endpoint> All = typeof(Request).Assembly.GetTypes()
        .Where(static t => !t.IsAbstract && t.IsSubclassOf(typeof(Request)))
        .ToDictionary(Request.PathOf, static t => (Endpoint)Activator.CreateInstance(typeof(Of<,>).MakeGenericType(t.BaseType!.GenericTypeArguments))!);

    /// <summary>None when nobody answers this call.</summary>
    public abstract Task<Response?> AnswerAsync(IExtraConnection server, string path, byte[] message);

    public abstract byte[] Write(Response response);

    sealed class Of<TRequest, TResponse> : Endpoint where TRequest : Request where TResponse : Response
    {
        public override async Task<Response?> AnswerAsync(IExtraConnection server, string path, byte[] message) =>
            server.ConnectAsync<TRequest, TResponse>(path, CheckedSerializer.Deserialize<TRequest>(message)) is { } answer ? await answer : null;

        public override byte[] Write(Response response) => MessagePackSerializer.Serialize((TResponse)response);
    }
}
