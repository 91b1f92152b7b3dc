using MockServer.Local;

namespace App;

static class LoginBonus
{
    /// <summary>Today's is in the box already.</summary>
    [ReadyPlayer("bonus")]
    static void Receive()
    {
        foreach (var bonus in LoginBonuses.All) bonus.Receive();
    }
}
