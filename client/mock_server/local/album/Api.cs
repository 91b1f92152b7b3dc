using Kelm.MockServer;
using MockServer.Local;

namespace Api.Album.Top
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request) =>
            new() { EventStageList = [.. EventMaster.Table.AllWithEnded.SelectMany(static ofEvent => EventStages.GetArray(ofEvent.Id))] };
    }
}
