using Kelm.MockServer;
using MockServer.Local;

namespace Api.Scenario.Record.Read
{
    public sealed class Completion : LocalCompletion<Request, Response>
    {
        /// <summary>A story that is read again still sets its flags, and the client keeps them only after a success. Without a number only
        /// flags come.</summary>
        public override void Complete(Request request, Response response)
        {
            foreach (var flag in request.UpdateFlags ?? [])
                StoryFlagTable.Instance.Update(new() { FlagId = flag.FlagId, Value = flag.Value, UpdateAt = flag.UpdateAt });
            if (response.IsSuccess && request.ScenarioId != 0) Missions.Note(new(MissionConditionType.Story));
            response.IsSuccess = true;
        }
    }
}
