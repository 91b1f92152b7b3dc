using Kelm.MockServer;
using MockServer.Local;

namespace Api.Event.Dungeon.NextFloor
{
    public sealed class Completion : LocalCompletion<Request, Response>
    {
        public override void Complete(Request request, Response response) =>
            Missions.Note(new(MissionConditionType.DungeonFloor, response.FloorInfo.FloorNo) { EventId = request.EventId });
    }
}
