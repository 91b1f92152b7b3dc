/*
 * Adds the play guide ids that a request reports as finished to the player's row, each kept once.
 */
using Kelm.MockServer;
using MockServer.Local;

namespace Api.PlayGuide.Update
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            Player.Change(row => row.FinishedPlayGuideIds = [.. row.FinishedPlayGuideIds.Union(request.FinishedPlayGuideIds)]);
            return new();
        }
    }
}
