using Kelm.Core.Property;
using Kelm.MockServer;
using Kelm.Scene.Boot;
using Loopback;
using MockServer.Database;
using Vintrel;
using Vintrel.SaveData;

namespace App;

/// <summary>
/// The server on the device, for a game beside this one that talks to it as to any other server. It has a player of its own.
/// </summary>
static class GameHost
{
    public static int Run(string? data)
    {
        Folders.Persistent = data ?? Path.Combine(Folders.Persistent, "server");
        if (!Folders.TryTakePersistent())
        {
            Console.Error.WriteLine(Game.InUse);
            return 1;
        }
        PackedContent.LoadRules();
        ProjectInitializer.InitializeSaveDataSettings();
        if (MockDatabase.Check() == Damage.Lost)
        {
            Console.Error.WriteLine($"The player's progress in {Folders.Persistent} is damaged and has no copy. "
                + "Delete preferences.json and preferences.json.last there to begin anew.");
            return 1;
        }
        Preferences.Approve();
        GameLoop.Start();
        using var server = new GameServer(new LocalServer());
        Console.WriteLine($"./play --server {server.Url}");
        const float frame = 1 / 60f;
        while (true)
        {
            GameLoop.Step(frame);
            Thread.Sleep(TimeSpan.FromSeconds(frame));
        }
    }
}
