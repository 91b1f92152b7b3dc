using Kelm.MockServer;
using Loopback;

namespace App;

/// <summary>For walks on which the server goes away: the one on the device, reached over the network as any other.</summary>
sealed class WalkedServer : IDisposable
{
    const string Away = "server away", Back = "server back";

    readonly GameServer _server = new(new LocalServer());

    public WalkedServer() => Commands = new()
    {
        [Away] = () => _server.Wire = static reply => reply with { IsCutOff = true },
        [Back] = () => _server.Wire = static reply => reply,
    };

    public static bool IsWanted(string walk) => File.ReadLines(walk).Contains(Away);

    public string Url => _server.Url;
    public Dictionary<string, Action> Commands { get; }

    public void Dispose() => _server.Dispose();
}
