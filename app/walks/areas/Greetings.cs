using MockServer.Local;

namespace App;

static class Greetings
{
    /// <summary>Never again.</summary>
    [ReadyPlayer("greetings")]
    static void See() => Player.Change(static row => row.GreetedAt = long.MaxValue);
}
