using Kelm.MockServer;
using MockServer.Local;

namespace Api.Album.Top
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        /// <summary>Of an event that is over everybody may read what nobody had to earn.</summary>
        protected override Response Answer(Request request)
        {
            EventMaster[] events = [.. EventMaster.Table.AllWithEnded];
            foreach (var over in events.Where(static ofEvent => ofEvent.IsEndTerm())) EventStages.OpenNext(over.Id);
            return new() { EventStageList = [.. events.SelectMany(static ofEvent => EventStages.GetArray(ofEvent.Id))] };
        }
    }
}
