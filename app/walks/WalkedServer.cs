using Kelm.MockServer;
using Loopback;
using Walking;

namespace App;

/// <summary>For walks on which the server goes away or is too busy: the one on the device, reached over the network as any other.</summary>
sealed class WalkedServer : IDisposable
{
    const string Busy = "ただいま混み合っています";

    static readonly Func<string, string?> s_noRefusal = static _ => null;
    static readonly Func<string, Reply, Reply> s_wholeReply = static (_, reply) => reply;

    readonly GameServer _server = new(new LocalServer());

    static WalkedServer? s_current;

    public WalkedServer() => s_current = this;

    public static bool IsWanted(string walk) => $"\n{walk}".Contains("\nserver ", StringComparison.Ordinal);

    public string Url => _server.Url;

    public void Dispose() => _server.Dispose();

    [WalkCommand("server")]
    static void Change(WalkLine line)
    {
        bool IsMeant(string path) => line.Words.Count == 1 || path == line.Word(1);
        var server = s_current!._server;
        (server.Refusal, server.Wire) = line.Word(0) switch
        {
            "away" => (s_noRefusal, (path, reply) => reply with { IsCutOff = IsMeant(path) }),
            "busy" => (path => IsMeant(path) ? Busy : null, s_wholeReply),
            "moody" => BeMoody(),
            "back" => (s_noRefusal, s_wholeReply),
            _ => throw line.Wrong("a server is \"away\", \"busy\", \"moody\" or \"back\""),
        };
    }

    /// <summary>Now and then a call is refused, and now and then an answer gets lost.</summary>
    static (Func<string, string?> Refusal, Func<string, Reply, Reply> Wire) BeMoody()
    {
        const int oneOf = 10;
        var chance = new Random(Dice.Next(0, int.MaxValue));
        return (_ => chance.Next(oneOf) == 0 ? Busy : null, (_, reply) => reply with { IsCutOff = chance.Next(oneOf) == 0 });
    }
}
