/*
 * Sets GreetedAt to Never, unless the walk says "but greetings".
 */
using MockServer.Local;

namespace App;

static class Greetings
{
    [ReadyPlayer("greetings")]
    static void See() => Player.Change(static row => row.GreetedAt = MockServer.Local.Greetings.Never);
}
