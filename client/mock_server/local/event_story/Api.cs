using Kelm.MockServer;
using MockServer.Local;

namespace Api.Event.Top.Story
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            EventStages.OpenNext(request.EventId);
            return new() { StageList = EventStages.GetArray(request.EventId), UserEventResources = EventResources.Of(request.EventId) };
        }
    }
}

namespace Api.Event.Boss.GiveUp
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        /// <summary>No boss has appeared in a story here yet.</summary>
        protected override Response Answer(Request request) => new();
    }
}
