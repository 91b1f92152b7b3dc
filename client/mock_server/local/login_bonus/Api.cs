/*
 * Receives every login bonus that is waiting; the list is empty when none is.
 */
using Kelm.MockServer;
using MockServer.Local;

namespace Api.LoginBonus.Receive
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request) =>
            new() { LoginBonusList = [.. LoginBonuses.Waiting.ToArray().Select(static bonus => bonus.Receive())] };
    }
}
