using Kelm.MockServer;
using Loopback;

namespace App;

/// <summary>For walks on which the server goes away or is too busy: the one on the device, reached over the network as any other.</summary>
sealed class WalkedServer : IDisposable
{
    readonly GameServer _server = new(new LocalServer());

    public WalkedServer() => Commands = new()
    {
        ["server away"] = () => _server.Wire = static reply => reply with { IsCutOff = true },
        ["server busy"] = () => _server.Refusal = "ただいま混み合っています",
        ["server back"] = () => (_server.Wire, _server.Refusal) = (static reply => reply, null),
    };

    public static bool IsWanted(string walk) => File.ReadLines(walk).Any(static line => line.StartsWith("server ", StringComparison.Ordinal));

    public string Url => _server.Url;
    public Dictionary<string, Action> Commands { get; }

    public void Dispose() => _server.Dispose();
}
