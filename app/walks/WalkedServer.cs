using Kelm.MockServer;
using Loopback;
using Walking;

namespace App;

/// <summary>For walks on which the server goes away or is too busy: the one on the device, reached over the network as any other.</summary>
sealed class WalkedServer : IDisposable
{
    const string Busy = "ただいま混み合っています";

    readonly GameServer _server = new(new LocalServer());

    static WalkedServer? s_current;

    public WalkedServer() => s_current = this;

    public static bool IsWanted(string walk) => $"\n{walk}".Contains("\nserver ", StringComparison.Ordinal);

    public string Url => _server.Url;

    public void Dispose() => _server.Dispose();

    [WalkCommand("server")]
    static void Change(WalkLine line)
    {
        var server = s_current!._server;
        (server.Wire, server.Refusal) = line.Word(0) switch
        {
            "away" => ((Func<string, Reply, Reply>)((path, reply) => reply with { IsCutOff = line.Words.Count == 1 || path == line.Word(1) }), (string?)null),
            "busy" => (static (_, reply) => reply, Busy),
            "moody" => (BeMoody(server), null),
            "back" => (static (_, reply) => reply, null),
            _ => throw line.Wrong("a server is \"away\", \"busy\", \"moody\" or \"back\""),
        };
    }

    /// <summary>Now and then an answer gets lost, and now and then the next call is refused.</summary>
    static Func<string, Reply, Reply> BeMoody(GameServer server)
    {
        const int oneOf = 10;
        var chance = new Random(Dice.Next(0, int.MaxValue));
        return (_, reply) =>
        {
            server.Refusal = chance.Next(oneOf) == 0 ? Busy : null;
            return reply with { IsCutOff = chance.Next(oneOf) == 0 };
        };
    }
}
